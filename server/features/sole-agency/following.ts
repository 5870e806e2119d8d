/*
 * Serves the lists of sole agencies, the record of a single one, and the two changes that its
 * agent can make. Both lists go through `list`, which parts open contracts from closed ones,
 * sorts, cuts out a page and turns it into rows. They differ in whose contracts they let in: the
 * agent's own, or those of departments within the caller's reach.
 */
import { agencyLists, contractStates, runningAgencies } from '../../../src/api/codes/contracts'
import { reachedDepartment } from '../../common/departments/reach'
import { employees } from '../../common/people/people'
import { askedContract } from '../../common/signing/signing'
import { answer, doing, newest, pageOf, refuse, type Call } from '../../core'
import { isOwnerAgency, lastDayOf, ownerAgencies, type OwnerAgency } from './agencies'
import { markSold, refuseRenewal } from './agency-work'
import { agencyRecord, agencyRow, tipOf } from './agency.view'

function askedAgency(call: Call): OwnerAgency {
  const contract = askedContract(call, 'fddUnilateralRecordId')
  return isOwnerAgency(contract) ? contract : refuse('该合同不是单边代理合同')
}

/** Those being signed come first, then those that end next. */
const mostPressing = (one: OwnerAgency, other: OwnerAgency) =>
  one.contractType - other.contractType || (one.contractType ? lastDayOf(one).localeCompare(lastDayOf(other)) : other.id - one.id)

function list(call: Call, wanted: (contract: OwnerAgency) => boolean) {
  const history = call.number('performFlag') === agencyLists.history
  // `closeTime` alone parts the two: a contract still being signed, or sold but without a report,
  // is not in the history.
  const found = ownerAgencies().filter((one) => Boolean(one.closeTime) === history && wanted(one))
  return pageOf(found.sort(history ? newest('closeTime') : mostPressing), call.data, (one) => agencyRow(one, call.today))
}

/** One that was sold early is found by that day, and by the last day that its row shows. */
function endsInRange(contract: OwnerAgency, call: Call): boolean {
  // Times are compared as texts, so "9999" comes after any date and leaves the range open at its
  // end.
  const [from, to] = [call.day('startTime'), call.day('endTime') || '9999']
  return [contract.closeTime, `${lastDayOf(contract)} 23:59:59`].some((end) => end && end >= from && end <= to)
}

answer({
  getEmpInitUnilateralContract(call) {
    // A filter that is empty or 0 lets everything through, and so does a tab that is neither of
    // the two known ones.
    const [tab, mode, delayFlag] = [call.number('contractTodoFlag'), call.text('unilateralType'), call.number('delayFlag')]
    return list(
      call,
      (one) =>
        one.employeeId === call.me.id &&
        (tab !== runningAgencies.toDo || tipOf(one, call.today) !== '') &&
        (tab !== runningAgencies.signed || one.contractType === contractStates.archived) &&
        (!mode || one.form.unilateralType === mode) &&
        (!delayFlag || one.delayFlag === delayFlag) &&
        endsInRange(one, call),
    )
  },

  getUnilateralContractListByDeptIds(call) {
    // Each department is checked against the caller's reach, so one foreign id turns down the
    // whole request instead of being left out.
    const deptIds = call.list('deptIds').map((id) => reachedDepartment(call.me, Number(id)).id)
    if (!deptIds.length) refuse('请选择要查看的架构')
    return list(call, (one) => deptIds.includes(employees.the(one.employeeId).employeeDept))
  },

  getFddUnilateralRecordInfoById: (call) => agencyRecord(askedAgency(call)),

  changeUnilateralContract(call) {
    const contract = askedAgency(call)
    // Being able to read a contract is not enough to change it: heads see those of their staff,
    // yet only the agent who drew one up gets past here.
    if (contract.employeeId !== call.me.id) refuse('只能操作自己发起的合同')
    const type = call.text('type')
    if (type === 'sold') markSold(contract, doing(call))
    else if (type === 'nonDelay') refuseRenewal(contract)
    else refuse('不支持该操作')
  },
})
