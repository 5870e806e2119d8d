/*
 * Charges store owners and the heads above them for meetings they came late to, were on leave from
 * or missed. Each minute the handler picks the meetings that have ended and are not settled,
 * `settle` goes through the paying members, and `dueOf` turns the answer of each into an amount
 * that is booked with `donate`.
 */
import { flags } from '../../../src/api/codes/flags'
import { type EmployeeType, employeeTypes } from '../../../src/api/codes/people'
import { donationKinds } from '../../../src/api/codes/wallet'
import { joinAnswers } from '../../../src/api/codes/work-logs'
import { employees } from '../../common/people/people'
import { passing, timeText } from '../../core'
import { donate } from '../wallet/donations'
import { answerOf, endOf, logOf, occurrences, takesPlace, type Answer, type Deductions, type Occurrence } from './work-logs'

/** Store owners and the heads above them. */
const { generalManager, deputy, director, storeOwner, channelOwner } = employeeTypes
const paying: EmployeeType[] = [generalManager, deputy, director, storeOwner, channelOwner]

/**
 * Signing in counts before leave, and leave before absence. With `shopLate` 5 and 12 minutes late
 * the amount is 60; a rate that was not set counts as 0.
 */
function dueOf({ isSign, minutesLate = 0, isJoin }: Answer, { shopLate = 0, shopRoleVacation = 0, shopRoleAbsent = 0 }: Deductions) {
  if (isSign) return { kind: donationKinds.meetingLate, amount: shopLate * minutesLate, word: '会议迟到' }
  if (isJoin === joinAnswers.onLeave) return { kind: donationKinds.meetingLeave, amount: shopRoleVacation, word: '会议请假' }
  return { kind: donationKinds.meetingMissed, amount: shopRoleAbsent, word: '会议缺席' }
}

function settle(occurrence: Occurrence, now: Date): void {
  // Set even if nobody owes anything; otherwise the meeting would be picked again each minute.
  occurrence.settled = true
  const { members, deductions = {}, logName } = logOf(occurrence)
  for (const employeeId of members.filter((id) => paying.includes(employees.the(id).type))) {
    const { kind, amount, word } = dueOf(answerOf(occurrence, employeeId), deductions)
    if (amount) donate({ employeeId, kind, amount, reason: `${word}：${logName}`, date: occurrence.actualTime.slice(0, 10) }, now)
  }
}

/** At its end a meeting with sign-in costs whoever missed it. The seeded ones, to which nobody was invited, cost nothing. */
passing('minute', (now) => {
  const moment = timeText(now)
  const over = occurrences.where((one) => {
    const log = logOf(one)
    return log.invitation === true && log.logSignState === flags.yes && !one.settled && endOf(log, one) < moment && takesPlace(one)
  })
  for (const one of over) settle(one, now)
})
