/*
 * Gives employees points for their work and settles their stars by them. Events from other
 * features lead to `award`, which adds a record; the measure `points` sums these records by day
 * and person; and once a week those sums move each star up or down.
 */
import { dealTypes } from '../../../src/api/codes/deals'
import { viewingTrades } from '../../../src/api/codes/viewings'
import { reassign } from '../../common/departments/history'
import { colleagues } from '../../common/people/people'
import { addDays, countEach, dayText, measure, monday, on, passing, table, timeText, type Row } from '../../core'
import { limits, workPoints } from '../../limits'

export interface PointRecord extends Row {
  employeeId: number
  fractionName: keyof typeof workPoints
  /**
   * Copied from `workPoints` when the work is done, so a later change of the rates leaves earlier
   * records as they were.
   */
  fraction: number
  time: string
}

/** The star of an agent is settled once a week. */
export interface StarChange extends Row {
  employeeId: number
  /** Points of the week that counted. */
  score: number
  beforStar: number
  nowStar: number
  date: string
}

export const pointRecords = table<PointRecord>('pointRecords', { from: 1_000_001 })
export const starChanges = table<StarChange>('starChanges', { from: 1_100_001 })

/**
 * An employee id of 0 earns nothing, so callers needn't check whether, say, a viewing had a
 * companion.
 */
export function award(employeeId: number, fractionName: keyof typeof workPoints, now: Date): void {
  if (employeeId) pointRecords.add({ employeeId, fractionName, fraction: workPoints[fractionName], time: timeText(now) })
}

// Makes the records countable under the name `points`, which `count` and `countEach` ask for. It
// sums `fraction` rather than the number of records.
measure('points', {
  of: pointRecords,
  at: (one) => one.time,
  who: (one) => one.employeeId,
  worth: (one) => one.fraction,
})

/** On Monday every agent gains a star or loses one. */
passing('week', (now) => {
  // The week that has just ended: settled on Monday the 15th, it runs from the 8th to the 14th.
  const start = addDays(monday(now), -7)
  const scores = countEach('points', { from: dayText(start), to: dayText(addDays(start, 6)) })
  for (const employee of colleagues()) {
    const { id: employeeId, star: beforStar } = employee
    // Who has no star is not part of the system and doesn't get one here.
    if (!beforStar) continue
    const score = scores.get(employeeId) ?? 0
    // Stars stay between 1 and 5. A good week at 5 or a poor one at 1 changes nothing, yet is
    // still noted below with equal stars.
    const nowStar = score >= limits.starPoints ? Math.min(5, beforStar + 1) : Math.max(1, beforStar - 1)
    reassign(employee, { star: nowStar }, now)
    starChanges.add({ employeeId, score, beforStar, nowStar, date: dayText(monday(now)) })
  }
})

on('customer.entered', ({ by, now }) => award(by, '新增客户', now))
on('customer.followed', ({ by, now }) => award(by, '客源跟进', now))
// One viewing can earn twice: for the agent who led it, by its trade, and for whoever accompanied
// him.
on('viewing.finished', ({ look, now }) => {
  award(look.employeeId, look.trade === viewingTrades.buy ? '二手带看' : '租赁带看', now)
  award(look.accompanyId, '陪带看', now)
})
on('viewing.empty', ({ by, now }) => award(by, '踩二手', now))
on('report.visited', ({ report, now }) => award(report.employeeId, '新房带看', now))
on('visit.described', ({ by, now }) => award(by, '带看评价', now))
on('campaign.checkedIn', ({ by, now }) => award(by, '踩新盘', now))
// Deals of any other type earn no points.
on('deal.filed', ({ deal, now }) => {
  if (deal.dealType === dealTypes.secondHand) award(deal.employeeId, '售房成交', now)
  if (deal.dealType === dealTypes.rental) award(deal.employeeId, '租房成交', now)
})
