import { departmentTypes, type DepartmentType } from '../../../../src/api/codes/people'
import { sum } from '../../../../src/runtime/text/money'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { employees, headOf } from '../../../common/people/people'
import { answer, refuse } from '../../../core'
import { subscriptionsOf } from '../new-houses'
import { dossierOf } from '../projects/dossiers'
import { askedReport, hasBought } from './access'
import { commissionTotal } from './reports.view'
import { takeStep } from './steps'

answer({
  getNewHouseCommissionRatio(call) {
    const report = askedReport(call, 'id', 'reader')
    const terms = dossierOf(report.newHouseId)
    const agent = employees.get(report.employeeId)
    const head = (deptType: DepartmentType) => headOf(levelOf(agent?.employeeDept, deptType)?.id)
    const people = {
      city: head(departmentTypes.city),
      recruitment: employees.get(head(departmentTypes.team)?.masterId),
      store: head(departmentTypes.franchiseStore),
      master: employees.get(agent?.masterId),
    }
    return {
      newHouseId: report.newHouseId,
      type: terms?.commissionType,
      total_price: sum(...subscriptionsOf(report.id).map(({ totalPrice }) => totalPrice)),
      commissionRatio: terms?.commissionRatio,
      commissionAmount: commissionTotal(report),
      ...Object.fromEntries(
        Object.entries(people).flatMap(([role, one]) => [
          [`${role}Uuid`, one?.id ?? null],
          [`${role}Name`, one?.name ?? null],
        ]),
      ),
      commissionDistribution: report.commissionDistribution ?? '',
      deptName: deptName(agent?.employeeDept),
      employeeName: agent?.name,
      employeeUuid: agent?.id,
    }
  },

  updatePurchaseInfo(call) {
    const report = askedReport(call, 'id', 'agent')
    const split = call.listIn<{ employeeSelected?: { employeeUuid?: number }; divided?: string }>('commissionDistribution')
    if (split.some(({ employeeSelected }) => !employees.get(employeeSelected?.employeeUuid))) refuse('请选择分成人')
    if (split.some(({ divided }) => Number(divided) < 0) || sum(...split.map(({ divided }) => divided)) !== 100)
      refuse('请填写正确分成比例')
    if (call.number('status')) takeStep(call, call.number('status'))
    else if (!hasBought(report)) refuse('客户认购后才能分成')
    report.commissionDistribution = JSON.stringify(split)
  },
})
