/*
 * Answers the app's questions about kinds of leave, the caller's own leaves and how far their
 * approval has come. A leave can have several applications: rows carry the id of the first, while
 * reviewers and timeline come from the newest.
 */
import { leaveCardStates, leaveStates } from '../../../../src/api/codes/attendance'
import { applications } from '../../../common/approvals/applications'
import { timelineOf } from '../../../common/approvals/timeline'
import { deptName } from '../../../common/departments/organisation'
import { employees, nameOf } from '../../../common/people/people'
import { answer, newest, pageOf } from '../../../core'
import { ownLeave } from './leave-work'
import { dayCount, isInForce, leavesOf, leaveTypeName, leaveTypes, type Leave } from './leaves'

function rowOf(leave: Leave) {
  const { id, employeeId, startTime, endTime, applyTime, status, applicationIds } = leave
  const { name, photoUrl } = employees.the(employeeId)
  return {
    id,
    processApply: applicationIds[0],
    avatarUrl: photoUrl,
    ename: name,
    vname: leaveTypeName(leave),
    startTime,
    endTime,
    applyTime,
    status,
  }
}

const newestApplication = ({ applicationIds }: Leave) => applications.the(applicationIds.at(-1))

/**
 * Being in force is asked first, whatever the exact status. What is neither in force, refused nor
 * waiting counts as rescinded, so a new status ends up there too.
 */
function cardStateOf(leave: Leave) {
  if (isInForce(leave)) return leaveCardStates.approved
  if (leave.status === leaveStates.refused) return leaveCardStates.refused
  return leave.status === leaveStates.waiting ? leaveCardStates.waiting : leaveCardStates.rescinded
}

answer({
  findNewVacationAdministration: (call) => pageOf([...leaveTypes], call.data, (type) => type),

  findLeaveRecordList(call) {
    const [leaveType, status] = [call.number('leaveType'), call.number('status')]
    // A filter of 0 lets everything through. Reversing before the stable sort puts the later of
    // two leaves with the same `applyTime` first.
    return leavesOf(call.me.id)
      .filter((one) => (!leaveType || one.leaveType === leaveType) && (!status || one.status === status))
      .toReversed()
      .sort(newest('applyTime'))
      .map(rowOf)
  },

  queryLeaveDetails(call) {
    const leave = ownLeave(call, call.number('vacationApprovalId'))
    // One row for each step of the newest application: the leave's fields repeat and just the
    // reviewer differs, so two reviewers make two rows.
    return newestApplication(leave).steps.map(({ approveEmployeeId }) => ({
      ...rowOf(leave),
      postion: deptName(call.me.employeeDept),
      days: dayCount(leave),
      approveAvatar: employees.get(approveEmployeeId)?.photoUrl,
      approvalName: nameOf(approveEmployeeId),
    }))
  },

  findLeaveRecord(call) {
    const leave = ownLeave(call, call.number('id'))
    const { id, startTime, endTime, remarks } = leave
    const name = `${call.me.name}的请假`
    const card = {
      id,
      name,
      approverStatus: cardStateOf(leave),
      days: dayCount(leave),
      startTime,
      endTime,
      leaveType: leaveTypeName(leave),
      remarks,
    }
    return { leaveRecord: { list: [card] }, applyStep: timelineOf(newestApplication(leave)) }
  },
})
