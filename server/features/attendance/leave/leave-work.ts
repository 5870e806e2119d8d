/*
 * Takes an employee's wish for leave, checks it and files it as an application of the kind 休假,
 * then moves the leave along as that application is decided. `askForLeave` and `revokeLeave` are
 * the ways in; `apply` files, and the handlers registered with the kind answer the decision. A
 * leave and its applications are tied by the ids in `applicationIds`, which `leaveBehind`
 * searches, so a leave must be stored with its application's id before a decision can reach it.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { leaveProcesses, leaveStates, leaveTreats, revocations } from '../../../../src/api/codes/attendance'
import { departmentTypes } from '../../../../src/api/codes/people'
import { aboveTeams } from '../../../../src/api/codes/type-groups'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { applications, file } from '../../../common/approvals/applications'
import { chosenReviewers } from '../../../common/approvals/processes'
import { finishTodos, todoKinds } from '../../../common/approvals/todos'
import { notify } from '../../../common/chat/chat'
import { levelOf } from '../../../common/departments/organisation'
import { fileUrl, isOwnFile } from '../../../common/files/files'
import { headOf, type Employee } from '../../../common/people/people'
import { answer, datesFrom, dayText, emit, refuse, toDate, type Call } from '../../../core'
import { limits } from '../../../limits'
import {
  dayCount,
  follow,
  isInForce,
  leaveAskedBy,
  leaveBehind,
  leaveFiling,
  leaves,
  leavesOf,
  leaveTypeName,
  type Leave,
  type LeaveTerms,
  type Treat,
} from './leaves'

/**
 * Copies the outcome of an application to its leave and closes the to-dos about that leave.
 * `cancelNewest` calls it too, so a cancellation takes the same path as a refusal.
 */
function decided(one: Application<LeaveTerms>): void {
  const leave = leaveBehind(one)
  if (!leave) return
  follow(leave, one)
  finishTodos((todo) => todo.type === todoKinds.leave && todo.about === leave.id)
}

/** What a punch of such a day has cost is given back. */
function agreed(one: Application<LeaveTerms>, now: Date): void {
  // This has to come first: `isInForce` reads the state that `decided` has just set. After an
  // approved revocation the leave is no longer in force and nothing is given back; after an
  // approved change the days below are the new ones.
  decided(one)
  const leave = leaveBehind(one)
  if (!leave || !isInForce(leave)) return
  const { employeeId, startTime } = leave
  // Both punches of each day are mended, so a leave of 2 days emits 4 events.
  for (const date of datesFrom(startTime, dayCount(leave)))
    for (const side of ['shift', 'closing'] as const) emit('attendance.mended', { employeeId, date, side, now })
}

application<LeaveTerms>('休假', {
  steps: ['head'],
  processes: [
    { id: leaveProcesses.request, description: '休假流程' },
    { id: leaveProcesses.revocation, description: '休假撤销流程' },
    { id: leaveProcesses.change, description: '休假变更流程' },
  ],
  // The later keys win over those of `about`: `files` becomes a comma-separated text instead of a
  // list, and `id` is that of the leave, not of the application.
  detail(one) {
    const { about } = one
    const pictures = { files: about.files.join(), viewList: about.files.map(fileUrl) }
    return { detailList: { ...about, ...pictures, id: leaveBehind(one)?.id, name: leaveTypeName(about), days: dayCount(about) } }
  },
  passed: agreed,
  refused: decided,
})

/** Who decides a long leave of those below him. */
const deputyOf = ({ type, employeeDept }: Employee) =>
  aboveTeams.includes(type) ? undefined : headOf(levelOf(employeeDept, departmentTypes.store)?.id)

/**
 * Files an application and returns it, so that the caller can tie it to a new leave or, through
 * `follow`, to a standing one.
 */
function apply(treat: Treat, terms: LeaveTerms, call: Call): Application<LeaveTerms> {
  const filing = leaveFiling(treat, terms)
  const sent = call.list('approveIdList').map(Number)
  // A leave of exactly `longLeaveDays` is long already. A revocation is not treated as long here,
  // however many days it covers.
  const isLong = treat !== leaveTreats.revocation && dayCount(terms) >= limits.longLeaveDays
  const deputy = isLong ? deputyOf(call.me) : undefined
  // If the deputy heads the sent list, he is the sole reviewer, with a step name of his own.
  // Without a deputy the usual choice of reviewers applies.
  const reviewing =
    deputy && sent[0] === deputy.id
      ? { reviewers: [deputy.id], stepNames: ['副总审批'] }
      : { reviewers: chosenReviewers('休假', filing.processId, call.me, sent) }
  return file('休假', call.me, { ...filing, ...reviewing }, call.now) as Application<LeaveTerms>
}

/**
 * Builds the terms from what was sent and refuses them at the first check that fails, before
 * anything is filed.
 */
function sentTerms(call: Call): LeaveTerms {
  const [startTime, endTime] = [call.day('startTime'), call.day('endTime')]
  // A picture sent twice is kept once.
  const pictures = [...new Set(call.list('files').map(Number))]
  const terms = { leaveType: call.number('leaveType'), startTime, endTime, remarks: call.text('remarks'), files: pictures }
  if (!leaveTypeName(terms)) refuse('请选择请假类型')
  // A day that the calendar lacks, such as 2024-02-30, does not come back from the conversion
  // unchanged. The order of the two days is compared as text, which works because year, month and
  // day stand in that order.
  if ([startTime, endTime].some((day) => dayText(toDate(day)) !== day) || endTime < startTime) refuse('请假时间不正确')
  if (call.number('days') !== dayCount(terms)) refuse('请假天数与起止时间不符')
  if (pictures.some((id) => !isOwnFile(call, id))) refuse('图片不存在，请重新上传')
  return terms
}

/**
 * Searches among the caller's own leaves, so the id of somebody else's is answered just like an
 * unknown one.
 */
export const ownLeave = ({ me }: Call, id: number): Leave => leavesOf(me.id).find((one) => one.id === id) ?? refuse('没有这条请假记录')

function requestLeave(terms: LeaveTerms, call: Call): void {
  // Refused, cancelled and revoked leaves do not block their days for a new request.
  const standing = leavesOf(call.me.id).filter((one) => one.status === leaveStates.waiting || isInForce(one))
  // Both last days count: a leave from the 3rd to the 5th clashes with one from the 5th to the
  // 6th, but not with one from the 6th.
  const clash = standing.find((one) => one.startTime <= terms.endTime && terms.startTime <= one.endTime)
  if (clash) refuse(`与${clash.startTime}至${clash.endTime}的请假重叠`)
  leaves.add(leaveAskedBy(apply(leaveTreats.request, terms, call)))
}

function changeLeave(leave: Leave, terms: LeaveTerms, call: Call): void {
  if (leave.status !== leaveStates.approved || leave.endTime <= call.today) refuse('该请假不能修改')
  if (terms.startTime < leave.startTime || terms.endTime > leave.endTime) refuse('只能选择假期内的时间')
  // The leave keeps its type, whatever type was sent. Its days stay as they are until the change
  // has passed, since `follow` takes over the new terms at that point.
  follow(leave, apply(leaveTreats.change, { ...terms, leaveType: leave.leaveType }, call))
}

function cancelNewest(leave: Leave): void {
  // The last id belongs to the newest application, because `follow` appends. Its status is set
  // before `decided`, which derives the state of the leave from it.
  const newest = applications.get(leave.applicationIds.at(-1)) as Application<LeaveTerms>
  newest.status = applicationStates.cancelled
  decided(newest)
}

/** Takes back what was agreed to, and tells those who did. */
function revokeAtOnce(leave: Leave, { me, moment }: Call): void {
  // Set directly, not through `follow`: no application for a revocation is filed on this path.
  leave.status = leaveStates.revoked
  // The list is complete before the next line overwrites the status it was filtered by. The `Set`
  // below tells a reviewer of several steps once.
  const agreed = leave.applicationIds.map((id) => applications.the(id)).filter(({ status }) => status === applicationStates.passed)
  for (const one of agreed) one.status = applicationStates.cancelled
  const text = `${me.name}撤销了${leave.startTime}至${leave.endTime}的${leaveTypeName(leave)}。`
  for (const reviewer of new Set(agreed.flatMap(({ steps }) => steps.map((step) => step.approveEmployeeId))))
    notify(reviewer, { title: '休假撤销', text, open: 'submitAccountList' }, moment)
}

/** A request that still waits is cancelled, a short leave is revoked at once, a long one only with approval. */
function revoke(leave: Leave, call: Call): void {
  // The entry of his list is sent along: he may not know yet that it was decided.
  if (call.text('status') && call.number('status') !== leave.status) refuse('该请假的审批状态已变化，请刷新后再操作')
  // Compares the numbers of the states, so this check depends on their order in `leaveStates`.
  if (leave.status > leaveStates.approved) refuse('该请假不能撤销')
  // A leave that starts today counts as begun.
  if (leave.startTime <= call.today) refuse('假期已开始，不能撤销')
  if (leave.status === leaveStates.waiting) return cancelNewest(leave)
  if (dayCount(leave) <= limits.longLeaveDays) revokeAtOnce(leave, call)
  else {
    // Picks the terms one by one, so that the leave's own fields, such as its state, stay out of
    // the application. The remark is now the reason for the revocation.
    const { leaveType, startTime, endTime, files: pictures } = leave
    follow(leave, apply(leaveTreats.revocation, { leaveType, startTime, endTime, files: pictures, remarks: call.text('remarks') }, call))
  }
}

answer({
  findEmpType({ me }) {
    const deputy = deputyOf(me)
    return (
      deputy && { type: me.type, deputyGeneralManager: deputy.id, approveEmployeeName: deputy.name, approveEmployeeUrl: deputy.photoUrl }
    )
  },

  askForLeave(call) {
    const terms = sentTerms(call)
    // The process decides: that of a change needs the id of a leave, and with any other number the
    // call is a new request.
    if (call.number('processId') === leaveProcesses.change) changeLeave(ownLeave(call, call.number('id')), terms, call)
    else requestLeave(terms, call)
  },

  revokeLeave(call) {
    const leave = ownLeave(call, call.number('id'))
    // Withdrawing concerns a revocation that still waits; it is then the newest application, which
    // is the one `cancelNewest` ends.
    if (call.number('type') !== revocations.withdraw) revoke(leave, call)
    else if (leave.status === leaveStates.revocationWaiting) cancelNewest(leave)
    else refuse('没有待审批的撤销申请')
  },
})
