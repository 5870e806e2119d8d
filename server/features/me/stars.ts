/*
 * Answers what the app asks about stars and points: an employee's role and star, his scores by day
 * and for the current week, his past star changes, and the rules of his city. Scores are counted
 * from the points afresh on each request. The rules are seeded per city and are only read here.
 */
import { weeklyTarget } from '../../../src/api/codes/careers'
import { starKindOf } from '../../../src/api/codes/stars'
import { cities } from '../../common/departments/organisation'
import { askedColleague } from '../../common/departments/reach'
import { addDays, answer, answerRequest, count, dayText, monday, newest, pageOf, table, type Row } from '../../core'
import { workPoints } from '../../limits'
import { roleName } from './careers/posts'
import { starChanges } from './points'

/** What a city gives for a piece of work on a house, or wants of a week. */
interface HousePointRule extends Row {
  cityId: number
  /**
   * From 1 for the kinds of work, or `weeklyTarget` for the row that holds the week's goal.
   */
  type: number
  filed: string
  point: number
}

interface PointsPayRule extends Row {
  cityId: number
  pointsStandard: number
  remunerationStandard: number
}

const housePointRules = table<HousePointRule>('housePointRules', { from: 2_610_001 })
const pointsPayRules = table<PointsPayRule>('pointsPayRules', { from: 2_620_001 })

/**
 * The order gives each kind its `type`: 踩二手 is 1 and 租房成交 is 7. Moving an entry would change these
 * codes.
 */
const houseWork = ['踩二手', '拍视频', '二手带看', '租赁带看', '陪带看', '售房成交', '租房成交'] as const
housePointRules.seed(() =>
  cities
    .all()
    .flatMap(({ id: cityId }) => [
      ...houseWork.map((filed, index) => ({ cityId, type: index + 1, filed, point: workPoints[filed] })),
      { cityId, type: weeklyTarget, filed: '每周工分目标', point: 12 },
    ]),
)
// Each city gets four steps at ten times the points, so 100 points stand beside 1000.
pointsPayRules.seed(() =>
  cities
    .all()
    .flatMap(({ id: cityId }) =>
      [100, 200, 300, 400].map((points) => ({ cityId, pointsStandard: points, remunerationStandard: points * 10 })),
    ),
)

answerRequest({
  findRole: ({ me: { type, star } }) => ({
    name: roleName(type),
    star,
    status: starKindOf(type),
  }),

  /** The last seven days, which end with today. */
  findEmployeeScore(call) {
    // Index 0 lies six days back and index 6 is today, so the list runs from the oldest day to the
    // newest.
    const days = Array.from({ length: 7 }, (_, index) => dayText(addDays(call.now, index - 6)))
    return pageOf(days, call.data, (date) => ({ date, todayScore: count('points', { from: date, to: date, who: call.me.id }) }))
  },

  // From this week's Monday up to now, so it starts again from nothing each Monday.
  getFractionByDate: (call) => count('points', { from: dayText(monday(call.now)), to: call.today, who: call.me.id }),
})

answer({
  findMessage(call) {
    const { id, name: employeeName, photoUrl: url } = askedColleague(call, 'employeeId')
    // Only settled weeks are listed; the running one has no row until the next Monday.
    const changes = starChanges.where((one) => one.employeeId === id).sort(newest('date'))
    return pageOf(changes, call.data, (one) => ({ ...one, employeeName, url }))
  },
  // Sent whole, whereas the pay rules below come in pages.
  getHousePointsSettingByCityId: (call) => housePointRules.where((one) => one.cityId === call.cityId),
  getPointsRemunerationSettingByCityId: (call) =>
    pageOf(
      pointsPayRules.where((one) => one.cityId === call.cityId),
      call.data,
      (one) => one,
    ),
})
