/*
 * Fills the tables of points and of star changes with a past that fits the other seeded records.
 * Points are booked from viewings, customers, reports, check-ins, media and deals, at the time
 * each record bears. The star changes are then reckoned from the weekly sums of those points, so
 * the points have to be there first.
 */
import { dealTypes } from '../../../src/api/codes/deals'
import { reportStates } from '../../../src/api/codes/new-houses'
import { employeeTypes } from '../../../src/api/codes/people'
import { viewingTrades } from '../../../src/api/codes/viewings'
import { colleagues } from '../../common/people/people'
import { customerFollows, customers } from '../../common/records/customers'
import { transactionReports } from '../../common/records/deals'
import { takeLooks } from '../../common/records/viewings'
import { addDays, countEach, dayText, monday, timeText, type Seeding } from '../../core'
import { limits, workPoints } from '../../limits'
import { emptyLooks, houseMedia } from '../listing/listing-records'
import { miningDiscs, reports } from '../new-houses/new-houses'
import { pointRecords, starChanges, type PointRecord, type StarChange } from './points'

/** The points of all the work that the other seeds tell of, and of the daily rounds of those who look after a group of buildings. */
function seedPointRecords({ now, empty }: Seeding): Omit<PointRecord, 'id'>[] {
  const points: Omit<PointRecord, 'id'>[] = []
  // Skips work without an employee or a time, such as a viewing that nobody accompanied or that
  // hasn't finished. The callers can therefore pass on what they find unchecked.
  const book = (employeeId: number, fractionName: keyof typeof workPoints, time: string) => {
    if (employeeId && time) points.push({ employeeId, fractionName, fraction: workPoints[fractionName], time })
  }
  for (const one of takeLooks.all()) {
    book(one.employeeId, one.trade === viewingTrades.buy ? '二手带看' : '租赁带看', one.finishTime)
    book(one.accompanyId, '陪带看', one.finishTime)
  }
  for (const one of customers.all()) book(one.employeeId, '新增客户', one.enterTime)
  for (const one of customerFollows.all()) book(one.employeeId, '客源跟进', one.followTime)
  for (const one of reports.all()) if (one.status !== reportStates.notVisited) book(one.employeeId, '新房带看', one.confirmVisitTime)
  for (const disc of miningDiscs.all()) for (const one of disc.checkIns) book(one.employeeId, '踩新盘', one.time)
  for (const one of emptyLooks.all()) book(one.emptyLookEmp, '踩二手', one.createTime)
  // A house's media earn points only when there is a video among them.
  for (const one of houseMedia.all()) if (one.videoUrl) book(one.employeeId, '拍视频', one.uploadTime)
  for (const one of transactionReports.all()) {
    if (one.dealType === dealTypes.secondHand) book(one.employeeId, '售房成交', one.signingTime)
    if (one.dealType === dealTypes.rental) book(one.employeeId, '租房成交', one.signingTime)
  }
  // Covers 45 days, today included: even distances from today give 陪带看, odd ones 踩二手. In an empty
  // seeding the filter lets nobody through.
  for (const { id } of colleagues().filter((one) => one.type === employeeTypes.centreAgent && !empty))
    for (let days = 0; days < 45; days++) book(id, days % 2 ? '踩二手' : '陪带看', timeText(addDays(now, -days)))
  // The records were booked source by source, so they are put in order of time here. The times are
  // texts that sort as they read.
  return points.sort((one, other) => (one.time < other.time ? -1 : 1))
}

/** Half a year of weeks, told backwards from the star that each agent has now. */
function seedStarChanges({ now }: Seeding): Omit<StarChange, 'id'>[] {
  // Holds each agent's star as it stood at the end of the week being told, and moves back in time
  // with the loop. Who has no star takes no part.
  const stars = new Map(
    colleagues()
      .filter((one) => one.star > 0)
      .map((one) => [one.id, one.star]),
  )
  const changes: Omit<StarChange, 'id'>[] = []
  for (let weeks = 1; weeks <= 26; weeks++) {
    // Week 1 is the last full one, from Monday to Sunday, and higher numbers lie further back.
    const start = addDays(monday(now), -7 * weeks)
    const scores = countEach('points', { from: dayText(start), to: dayText(addDays(start, 6)) })
    for (const [employeeId, nowStar] of stars) {
      const score = scores.get(employeeId) ?? 0
      // Undoes the weekly step. With a star of 3 now, a week that reached `limits.starPoints` must
      // have begun at 2, and a poorer one at 4.
      const beforStar = score >= limits.starPoints ? nowStar - 1 : nowStar + 1
      // A good week can't have ended at one star, nor a poor one at five.
      if (beforStar < 1 || beforStar > 5) continue
      // The star before this week is the one that the next older week ended with. Weeks skipped
      // above leave it unchanged.
      stars.set(employeeId, beforStar)
      // Dated on the Monday after the week, as the weekly settling does it.
      changes.push({ employeeId, score, beforStar, nowStar, date: dayText(addDays(start, 7)) })
    }
  }
  // The loop ran from the newest week to the oldest; the table gets them oldest first.
  return changes.toReversed()
}

pointRecords.seed(seedPointRecords)
starChanges.seed(seedStarChanges)
