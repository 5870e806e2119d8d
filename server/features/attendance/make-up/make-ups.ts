/*
 * Corrects a punch that went wrong. Without a reason `makeUpCard` mends it at once, as often as
 * the month's limit allows; with one it files an application of the kind 补卡, which is carried out
 * when it passes. Both ways end in `mend`, which writes the day, closes the reminder and emits the
 * event that the fault counts no more. The make-up by field work shares the check for waiting
 * applications and the mending.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { closingStates, madeUp, punchFaults, shiftStates } from '../../../../src/api/codes/attendance'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { applications, file } from '../../../common/approvals/applications'
import { chosenReviewers } from '../../../common/approvals/processes'
import { finishTodos, todoKinds } from '../../../common/approvals/todos'
import { fileUrl, isOwnFile } from '../../../common/files/files'
import { answer, dayText, emit, own, refuse, type Call } from '../../../core'
import { limits } from '../../../limits'
import { attendanceDaysOf, attendanceOn, markDay, type AttendanceDay } from '../attendance-days'
import { clockInWentWrong, clockOutWentWrong, dayOf } from '../days.view'
import { sideNames, type Punch, type Side } from '../punching'

/** The punch that an application is to make up. */
export type MakeUp = Pick<Punch, 'date' | 'side'>

const normal = { shift: { shiftStatus: shiftStates.normal }, closing: { closingStatus: closingStates.normal } }

/**
 * Closes the to-do about a clock-in; a mended clock-out leaves it open. The to-do refers to the
 * day's record, so without a record there is nothing to close.
 */
function finishReminder(employeeId: number, { date, side }: MakeUp): void {
  const day = attendanceOn(employeeId, date)
  if (day && side === 'shift') finishTodos((one) => one.type === todoKinds.makeUp && one.about === day.id)
}

function mend(employeeId: number, { date, side }: MakeUp, now: Date): AttendanceDay {
  // A past day without a record was a normal one, and its other punch stays so.
  const wasNormal = date < dayText(now) && !attendanceOn(employeeId, date)
  // `wasNormal` is taken before this line, as the lookup would find the record once it is written.
  // Making up yesterday's clock-out without a record sets both punches to normal; for today just
  // the clock-out is set, and the clock-in stays open.
  const day = markDay(employeeId, date, { ...(wasNormal ? { ...normal.shift, ...normal.closing } : normal[side]), makeUpStatus: madeUp })
  // Comes after `markDay`, since the reminder is found through the day's record.
  finishReminder(employeeId, { date, side })
  emit('attendance.mended', { employeeId, date, side, now })
  return day
}

export const mendAsAsked = ({ applyEmployeeId, about }: Application<MakeUp>, now: Date): void => void mend(applyEmployeeId, about, now)

application<MakeUp>('补卡', {
  steps: ['head'],
  choice: true,
  // The reminder goes as soon as the application is filed, without waiting for the decision.
  filed: ({ applyEmployeeId, about }) => finishReminder(applyEmployeeId, about),
  passed: mendAsAsked,
})

/** Refuses while an application for the same punch waits. */
export function needNoneWaiting(employeeId: number, { date, side }: MakeUp): void {
  // The ending covers both kinds, 补卡 and 综合补卡, so a punch cannot wait in one while it is applied
  // for in the other. Both carry a date and a side, which the cast below relies on.
  const waiting = applications.where(
    (one) => one.applyEmployeeId === employeeId && one.status === applicationStates.waiting && one.type.endsWith('补卡'),
  )
  if ((waiting as Application<MakeUp>[]).some(({ about }) => about.date === date && about.side === side)) refuse('该班次的补卡正在审批中')
}

/** The address of a picture that the caller has uploaded; "" when he names none. */
export const sentPicture = (call: Call, field: string): string => (isOwnFile(call, call.number(field)) ? fileUrl(call.number(field)) : '')

const { late, absent, missing, clockOut } = punchFaults
/**
 * Three of the faults concern the clock-in and one the clock-out; a fault not listed gives no side
 * and is refused.
 */
const sides: Record<string, Side> = { [late]: 'shift', [absent]: 'shift', [missing]: 'shift', [clockOut]: 'closing' }

function askedPunch(call: Call): MakeUp {
  const [date, side] = [call.day('makeupTime').slice(0, 10), own(sides, call.text('abnormalType'))]
  if (!date || !side) refuse('请从考勤日历或待办选择要补的卡')
  // Judged by the day as the calendar shows it, not by the stored record alone, so a day without a
  // record can be made up too. If there is no such day, the punch is refused as well.
  const day = dayOf(call.me, date, call.moment)
  const wentWrong = day && (side === 'shift' ? clockInWentWrong(day) : clockOutWentWrong(day, call.today))
  if (!wentWrong) refuse('该班次无需补卡')
  needNoneWaiting(call.me.id, { date, side })
  return { date, side }
}

function makeUpAtOnce({ me, now }: Call, punch: MakeUp): void {
  // The month is that of the punch, not of the call: for 2024-04-30 the days starting with 2024-04
  // count, even if it is made up in May.
  const ofMonth = attendanceDaysOf(me.id).filter((one) => one.date.startsWith(punch.date.slice(0, 7)))
  // Adds up uses, not days, since both punches of one day may be made up. The check stands before
  // `mend`, so a refusal changes nothing.
  if (ofMonth.reduce((sum, one) => sum + (one.quickMakeUps ?? 0), 0) >= limits.quickMakeUps)
    refuse(`该月${limits.quickMakeUps}次补卡机会已用完`)
  const day = mend(me.id, punch, now)
  // Counted on the day itself. A make-up that went before a reviewer does not pass here and uses
  // up none of the month's chances.
  day.quickMakeUps = (day.quickMakeUps ?? 0) + 1
}

answer(
  {
    /** With a reason it goes before a reviewer. */
    makeUpCard(call) {
      const punch = askedPunch(call)
      const reason = call.text('remark')
      // An empty remark chooses the quick way, where no reviewer is needed and a picture is not
      // looked at.
      if (!reason) return makeUpAtOnce(call, punch)
      const reviewers = chosenReviewers('补卡', call.number('processId'), call.me, call.list('approveIdList').map(Number))
      const showData = { 补卡日期: punch.date, 补卡班次: sideNames[punch.side], 补卡原因: reason }
      const filed = file('补卡', call.me, { about: punch, showData, reviewers }, call.now)
      const url = sentPicture(call, 'img')
      // The reviewer finds it in the timeline.
      if (url) filed.remarks = [{ afterStep: 0, approveOpinion: '', attachment: [{ type: 'img', url }], approveTime: call.moment }]
    },
  },
  { sealedRefusals: true },
)
