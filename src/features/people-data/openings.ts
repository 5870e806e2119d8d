/*
 * Lists ways to open the screens of this area, by address: an `as` id where one is set, and a
 * function that makes the options. Departments and the main agent come from the server's own seed
 * data, so the ids match what that server knows. An address has one opening, or an array where the
 * screen is worth opening in several ways.
 */
import { departments } from '../../../server/common/departments/organisation'
import { weekOf } from '../../../server/common/figures/figures'
import { mainAgent } from '../../../server/common/seeding/accounts'
import type { Openings } from '../../../test/openings'

/**
 * Looks a department up by its exact name and renames `id` to `deptId`, as the screens expect it.
 * The `!` checks nothing at run time: a name that isn't in the list throws on destructuring.
 */
function department(name: string) {
  const { id: deptId, deptName, deptType, cityId } = departments.find((one) => one.deptName === name)!
  return { deptId, deptName, deptType, cityId }
}
/**
 * A function, so the search runs when an opening is used and not on import. It also fits as
 * `params` directly.
 */
const team = () => department('锦江一队')
const store = () => department('春熙加盟店')

/**
 * Reckoned once, on import; all openings with dates therefore share the same days.
 */
const { from, to } = weekOf(new Date(), 1)
const lastWeek = { startTime: from, endTime: to }

/**
 * Spread into the entries that add options, which leaves this shared object as it is.
 */
const director = { as: '1003' }
/**
 * The dates are empty strings and not left out, so a default for a missing option doesn't replace
 * them.
 */
const ever = (title: string, idx: number) => ({ params: () => ({ title, idx, startTime: '', endTime: '', deptId: 0 }) })

/**
 * `satisfies` checks the entries against `Openings` and still keeps their own narrower type.
 */
export default {
  '/pages/data/managementData': [director, { ...director, params: store }],
  '/pages/data/peopleSearch/peopleSearch': { ...director, params: team },
  '/pages/data/personnelTurnover/personnelTurnover': director,
  '/pages/data/operationalData/operationalData': director,
  '/pages/data/totalAttendance': [
    director,
    { ...director, params: () => ({ ...store(), startDate: from, endDate: from, Timecurrent: 1 }) },
  ],
  '/pages/index/target/attendanceDetailsTabs': { ...director, params: () => ({ ...team(), startDate: from, endDate: from, idx: 0 }) },
  '/pages/data/attendanceDetails': { ...director, params: () => ({ emId: mainAgent, ...lastWeek }) },
  '/pages/data/pointsStatistics': [director, { ...director, params: store }],
  '/pages/index/target/personalAttendanceDetails': {
    ...director,
    params: () => ({ title: '汇总', idx: 1, ...lastWeek, deptId: team().deptId }),
  },
  '/pages/data/personalDetais': { ...director, params: () => ({ emId: mainAgent, name: '李思琪' }) },
  '/pages/data/workpointDetails/workpointDetails': {},
  '/pages/data/mineData': {},
  '/pages/data/achievementDetails': ever('业绩', 1),
  '/pages/data/businessDetails': [1, 2].map((idx) => ever('二手业务', idx)),
  '/pages/data/customerDetails': ever('客户', 0),
  '/pages/data/newHouseDetails': ever('新房业务', 0),
  '/pages/data/personalWorkPoints': ever('工分', 0),
  '/pages/data/totalRecruitment': ever('招募', 2),
  '/pages/data/custemerData': [{}, { params: () => ({ flag: 4 }) }],
  '/pages/data/teamScore': director,
  '/pages/data/Teamdetails': { ...director, params: () => ({ ...team(), ...lastWeek }) },
  '/pages/data/Score': { as: '1000' },
} satisfies Openings
