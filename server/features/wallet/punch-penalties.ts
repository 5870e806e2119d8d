import { donationKinds } from '../../../src/api/codes/wallet'
import { on } from '../../core'
import { limits } from '../../limits'
import { sideNames } from '../attendance/punching'
import { donate, donationsOf } from './donations'

const faultNames = { late: '迟到', absent: '旷工', noPunch: '未打卡' }
const faults = ['late', 'absent', 'noPunch'] as const

on('attendance.irregular', ({ employeeId, date, side, fault, now }) => {
  const reason = `${date} ${sideNames[side]}${faultNames[fault]}`
  donate({ employeeId, date, kind: donationKinds[fault], amount: limits.punchPenalty[fault], reason }, now)
})

/** Gives back what is still paid for that punch, and nothing of the day's other one. */
on('attendance.mended', ({ employeeId, date, side, now }) => {
  const otherSide = sideNames[side === 'shift' ? 'closing' : 'shift']
  const ofPunch = donationsOf(employeeId).filter((one) => one.date === date && !one.hidden && !one.reason.includes(otherSide))
  for (const fault of side === 'shift' ? faults : (['noPunch'] as const)) {
    const kind = donationKinds[fault]
    const paid = ofPunch.reduce((sum, one) => sum + (one.kind === kind ? one.amount : 0), 0)
    if (paid > 0) donate({ employeeId, date, kind, amount: -paid, reason: `${date} ${sideNames[side]}${faultNames[fault]}退回` }, now)
  }
})
