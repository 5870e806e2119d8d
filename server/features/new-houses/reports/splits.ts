/*
 * Shows and sets how the commission of a report is shared among employees. Reading gathers the
 * project's terms, the people around the agent and the split of the first subscription; writing
 * checks a new split and puts it on the report's subscriptions. Shares are stored as fractions and
 * travel as percent. The checks and the step come before the split is written, so a refusal there
 * leaves the old one in place.
 */
import { departmentTypes, type DepartmentType } from '../../../../src/api/codes/people'
import { product, sum } from '../../../../src/runtime/text/money'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { employees, headOf, nameOf } from '../../../common/people/people'
import { answer, refuse } from '../../../core'
import { subscriptionsOf, type Subscription } from '../new-houses'
import { dossierOf } from '../projects/dossiers'
import { askedReport, hasBought } from './access'
import { commissionTotal } from './reports.view'
import { takeStep } from './steps'
import { checkedShares, refuseOtherShares } from './subscriptions'

const dividedRow = ({ employeeId, ratio }: Subscription['partner'][number]) => ({
  employeeSelected: { employeeUuid: employeeId, name: nameOf(employeeId), deptName: deptName(employees.get(employeeId)?.employeeDept) },
  divided: product(ratio, 100),
})

answer({
  getNewHouseCommissionRatio(call) {
    const report = askedReport(call, 'id', 'reader')
    const terms = dossierOf(report.newHouseId)
    const agent = employees.get(report.employeeId)
    const head = (deptType: DepartmentType) => headOf(levelOf(agent?.employeeDept, deptType)?.id)
    // recruitment is the master of the team's head, not the head himself. Each key here becomes
    // two fields of the answer, as cityUuid and cityName, so renaming one changes what the client
    // receives.
    const people = {
      city: head(departmentTypes.city),
      recruitment: employees.get(head(departmentTypes.team)?.masterId),
      store: head(departmentTypes.franchiseStore),
      master: employees.get(agent?.masterId),
    }
    // While no commission can be counted, the amount from the project's terms stands in. An empty
    // split goes out as '' and not as '[]'.
    return {
      newHouseId: report.newHouseId,
      type: terms?.commissionType,
      total_price: sum(...subscriptionsOf(report.id).map(({ totalPrice }) => totalPrice)),
      commissionRatio: terms?.commissionRatio,
      commissionAmount: commissionTotal(report) || terms?.commissionAmount,
      ...Object.fromEntries(
        Object.entries(people).flatMap(([role, one]) => [
          [`${role}Uuid`, one?.id ?? null],
          [`${role}Name`, one?.name ?? null],
        ]),
      ),
      commissionDistribution: JSON.stringify(subscriptionsOf(report.id)[0]?.partner.map(dividedRow) ?? []).replace('[]', ''),
      deptName: deptName(agent?.employeeDept),
      employeeName: agent?.name,
      employeeUuid: agent?.id,
    }
  },

  /** All that its customer has bought is shared so. */
  updatePurchaseInfo(call) {
    const report = askedReport(call, 'id', 'agent')
    const split = call.listIn<{ employeeSelected?: { employeeUuid?: number }; divided?: string }>('commissionDistribution')
    const partner = checkedShares(
      split.map(({ employeeSelected, divided }) => ({
        employeeId: Number(employeeSelected?.employeeUuid),
        ratio: product(divided, 0.01),
      })),
    )
    // There is no tolerance: 30 and 70 become 0.3 and 0.7 and pass, 30 and 60 are refused.
    if (sum(...partner.map(({ ratio }) => ratio)) !== 1) refuse('请填写正确分成比例')
    const bought = subscriptionsOf(report.id)
    // All subscriptions are checked before any is changed.
    for (const one of bought) refuseOtherShares(one, partner)
    // A request with a status moves the report on as well; without one, the customer must have
    // bought already.
    if (call.number('status')) takeStep(call, call.number('status'))
    else if (!hasBought(report)) refuse('客户认购后才能分成')
    // The subscriptions now hold the same array, so replace a split whole and do not edit it in
    // place.
    for (const one of bought) one.partner = partner
  },
})
