/*
 * Charges employees for irregular punches as donations and gives the money back when a punch is
 * mended. Both directions go through donate with the same date, punch side and kind, and a refund
 * is a donation with a negative amount. That shared key is how a refund finds its charge.
 */
import { shiftStates } from '../../../src/api/codes/attendance'
import { donationKinds } from '../../../src/api/codes/wallet'
import { on } from '../../core'
import { limits } from '../../limits'
import type { AttendanceDay } from '../attendance/attendance-days'
import { sideNames, type Side } from '../attendance/punching'
import { donate, donationsOf } from './donations'

const faultNames = { late: '迟到', absent: '旷工', noPunch: '未打卡' }
const faults = ['late', 'absent', 'noPunch'] as const

const penaltyFor = (date: string, side: Side, fault: (typeof faults)[number]) => ({
  date,
  punch: side,
  kind: donationKinds[fault],
  amount: limits.punchPenalty[fault],
  reason: `${date} ${sideNames[side]}${faultNames[fault]}`,
})

/** What a day that is over has cost. */
export const penaltiesOf = ({ date, shiftStatus, closingStatus }: AttendanceDay) => [
  ...(shiftStatus === shiftStates.late ? [penaltyFor(date, 'shift', 'late')] : []),
  ...(shiftStatus === shiftStates.absent ? [penaltyFor(date, 'shift', 'absent')] : []),
  ...(shiftStatus === shiftStates.missing ? [penaltyFor(date, 'shift', 'noPunch')] : []),
  ...(closingStatus ? [] : [penaltyFor(date, 'closing', 'noPunch')]),
]

on('attendance.irregular', ({ employeeId, date, side, fault, now }) => donate({ employeeId, ...penaltyFor(date, side, fault) }, now))

/** Gives back what is still paid for that punch, and nothing of the day's other one. */
on('attendance.mended', ({ employeeId, date, side, now }) => {
  const ofPunch = donationsOf(employeeId).filter((one) => one.date === date && one.punch === side && !one.hidden)
  // A shift punch may have been charged under any of the three faults, so each is looked at.
  // penaltiesOf charges a closing punch just as noPunch.
  for (const fault of side === 'shift' ? faults : (['noPunch'] as const)) {
    const kind = donationKinds[fault]
    // Charges and refunds of one kind are netted. After 20 charged and 20 given back the sum is 0,
    // so mending the same punch again pays nothing.
    const paid = ofPunch.reduce((sum, one) => sum + (one.kind === kind ? one.amount : 0), 0)
    if (paid > 0)
      donate({ employeeId, date, punch: side, kind, amount: -paid, reason: `${date} ${sideNames[side]}${faultNames[fault]}退回` }, now)
  }
})
