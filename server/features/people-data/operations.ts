/*
 * Answers the charts of a department's business and its standing in points and attendance. The
 * three trend handlers are built by trendOf and differ only in what they count for a range. The
 * other two take the period that is running and the people asked for as of today, and split them,
 * or their days, into those that meet the mark and those that do not.
 */
import type { FieldOf } from '../../../src/api/requests'
import { rounded, sum } from '../../../src/runtime/text/money'
import { askedDepartment } from '../../common/departments/reach'
import { periods, trend } from '../../common/figures/figures'
import { everBelow } from '../../common/people/people'
import { answer, count, counted, groupBy, type Call, type People } from '../../core'
import { limits } from '../../limits'
import { datesIn } from '../attendance/days.view'
import type { PointRecord } from '../me/points'
import { tally, verdictsOfDays } from './attendance'
import { askedPeople, type Days } from './units'
import { owesPoints } from './work-points'

const trendOf =
  <Value>(value: (range: Days & { who: People }) => Value) =>
  (call: Call<FieldOf<'queryHousingData'>>) => {
    const who = everBelow(askedDepartment(call).id)
    return trend(call, ({ from, to }) => value({ from, to, who }))
  }

/** The day, week or month that is running, up to today. */
const running = (call: Call): Days => ({ from: periods(call.number('type'), call.now).at(-1)!.from, to: call.today })

/**
 * Names the point entries of the house side. An entry with any other name falls to the customer
 * side, so a new kind of house work has to be added here.
 */
const houseSide = new Set<PointRecord['fractionName']>(['踩二手', '踩新盘', '拍视频', '陪带看', '售房成交', '租房成交'])

answer({
  queryHousingData: trendOf((range) => ({ secondHand: count('saleIn', range), rent: count('rentIn', range) })),
  queryCustomerSourceData: trendOf((range) => count('customerIn', range)),
  queryLeDonationData: trendOf((range) => rounded(count('donation', range))),

  /** Each side is to bring half of a week's points; of a shorter or longer time, as much for each day. */
  queryWorkPointData(call) {
    const days = running(call)
    // The due grows with the number of days: if starPoints were 70, a side would owe 35 for seven
    // days and 15 for three.
    const due = ((limits.starPoints / 2) * datesIn([days.from, days.to]).length) / 7
    const agents = askedPeople(call, call.today).filter((one) => owesPoints(one, days))
    // Grouped once for both sides, so that each agent's entries are a lookup and not another pass
    // over all points.
    const entries = groupBy(counted<PointRecord>('points', days), (one) => one.employeeId)
    function side(isHouseSide: boolean) {
      // The comparison puts each entry on exactly one side. An agent without entries gets an empty
      // list.
      const pointsOf = (id: number) => (entries.get(id) ?? []).filter((one) => houseSide.has(one.fractionName) === isHouseSide)
      // Reaching the due exactly is enough.
      const stand = agents.filter(({ id }) => sum(...pointsOf(id).map((one) => one.fraction)) >= due).length
      // Taken as the remainder, so on either side the two numbers add up to the same agents.
      return { stand, unStand: agents.length - stand }
    }
    return { housingResource: side(true), passengerSource: side(false) }
  },

  /** Everybody counts once for each of his working days. */
  queryAttendanceData(call) {
    const days = running(call)
    // The verdicts of all people go into one flat list before the tally, so the result counts days
    // of work and not people.
    const { qualifiedNum, unQualifiedNum } = tally(askedPeople(call, call.today).flatMap((one) => verdictsOfDays(one, days, call.moment)))
    return { normal: qualifiedNum, unNormal: unQualifiedNum }
  },
})
