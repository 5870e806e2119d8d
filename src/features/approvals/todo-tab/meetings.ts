/*
 * Picks the one action that a meeting card offers, from the state of the meeting, the member's
 * answer and the time. Signing is possible when the server says so, between the start of signing
 * and the start of the meeting, or while the meeting is under way.
 */
import { flags } from '@/api/codes/flags'
import { endStates, joinAnswers, repeats } from '@/api/codes/work-logs'
import { dayOf, type Occurrence } from '@/features/work-logs'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText } from '@/runtime/text/values'

/** What a meeting card offers at its end. */
type MeetingAction = 'ended' | 'none' | 'signed' | 'sign' | 'leaveAsked' | 'onLeave' | 'askLeave'

/** `past`: the day that is looked at is over. */
export function meetingAction(meeting: Occurrence, past: boolean, now = agencyNow()): MeetingAction {
  const { endState, isSign, isJoin = null, employeeTodoLog: log } = meeting
  // The order of these checks is the rule: an ended meeting hides everything else, and signing
  // comes before leave, so that a member who asked for leave can still sign in.
  if (endState === endStates.over || past) return 'ended'
  if (log.logSignState === flags.no) return 'none'
  if (isSign === flags.yes) return 'signed'
  if (canSign(meeting, now)) return 'sign'
  if (isJoin === joinAnswers.leaveAsked) return 'leaveAsked'
  if (isJoin === joinAnswers.onLeave) return 'onLeave'
  return 'askLeave'
}

const within = (now: Date, from?: string | null, to?: string | null) => {
  // A missing moment becomes an invalid date, whose time is NaN. Comparisons with NaN are false,
  // so an incomplete span contains no moment.
  const [start, end] = [from, to].map((moment) => new Date(moment?.replace(' ', 'T') ?? '').getTime())
  return now.getTime() >= start! && now.getTime() <= end!
}

const canSign = (meeting: Occurrence, now: Date) =>
  meeting.isAbleSign === flags.yes || within(now, meeting.startSignTime, meeting.actualTime) || isUnderWay(meeting, now)

function isUnderWay({ actualTime, employeeTodoLog: log }: Occurrence, now: Date): boolean {
  if (log.logTimeType === repeats.once) return within(now, log.logTimeSingleStart, log.logTimeSingleEnd)
  const today = dateText(now)
  // `% 7` turns a Sunday stored as 7 into the 0 of `getDay`; a missing week day becomes -1 and
  // matches no day.
  const isItsDay =
    dayOf(actualTime) === today &&
    ((log.logTimeType === repeats.weekly && (log.logTimeWeek ?? -1) % 7 === now.getDay()) ||
      (log.logTimeType === repeats.monthly && log.logTimeMonth === now.getDate()))
  return isItsDay && within(now, `${today}T${log.logTimeNoSingleStart}`, `${today}T${log.logTimeNoSingleEnd}`)
}
