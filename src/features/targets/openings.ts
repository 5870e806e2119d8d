/*
 * Lists, by page path, the account and the parameters with which a target page can be opened. A
 * path has one opening or an array of them, and the helpers above the list build the parameters
 * that several openings share. The parameters are functions, so week dates and department ids are
 * worked out when they are called and not when the module loads. `satisfies` checks the list
 * against `Openings` but keeps its own narrower type.
 */
import { getWeek, quartersOf } from '@/runtime/text/calendar'
import { departments } from '../../../server/common/departments/organisation'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { groupsOf } from '../../../server/features/targets/agent-weeks'
import type { Openings } from '../../../test/openings'

function department(deptName: string) {
  // A name that isn't in the organisation makes `find` return undefined, and the destructuring
  // then throws, so a misspelt department fails at once.
  const { id: deptId, deptType } = departments.find((one) => one.deptName === deptName)!
  return { deptId, deptName, deptType }
}

/**
 * Both dates get the same offset, so start and end belong to one week.
 */
const week = (offset = 0) => ({ startDate: getWeek(offset), endDate: getWeek(offset, true) })
const city = () => department('成都')
const franchise = () => department('春熙加盟店')
/**
 * Passes `city` itself without calling it, so the lookup waits until the opening is used.
 */
const inCity = { as: '1000', params: city }
const weekOfCity = { as: '1000', params: () => ({ ...city(), ...week() }) }
const weekOfFranchise = { as: '1004', params: () => ({ ...franchise(), ...week() }) }

export default {
  '/pages/index/target/index': [{ as: '1004' }, { as: '1000' }, inCity],
  '/pages/index/target/yearTarget': { as: '1000', params: () => ({ ...city(), niandu: city().deptId }) },
  '/pages/index/target/addYearTarget': {
    as: '1000',
    // The dates have to agree with `type`: the third quarter runs from 1 July to 30 September.
    params: () => ({
      id: '',
      deptId: city().deptId,
      type: 3,
      peopleNum: 0,
      commissionNum: 0,
      startDate: '2026-07-01',
      endDate: '2026-09-30',
    }),
  },
  '/pages/index/target/quarterTarget': inCity,
  '/pages/index/target/monthTarget': inCity,
  '/pages/index/target/addMonthTarget': {
    as: '1002',
    // Index 0 is the first quarter, which matches `currentQuarter: 1`. Its `date` holds the rows
    // for that quarter's months, the same rows a quarter without stored targets begins with.
    params: () => ({ ...department('锦江店'), type: 2, currentQuarter: 1, quarterMoth: quartersOf('2026')[0]!.date }),
  },
  '/pages/index/target/targetDetail': { params: () => ({ type: 1 }) },
  '/pages/index/target/addWeekTarget': [
    { params: () => week() },
    { as: '1004', params: () => ({ ...week(), employeeId: mainAgent, targetList: groupsOf({ 1: 3 }) }) },
  ],
  '/pages/index/target/personalGoals': [
    {},
    { params: () => ({ tabCurrent: 2 }) },
    { as: '1000', params: () => ({ employeeId: mainAgent, employeeName: '李思琪' }) },
  ],
  '/pages/index/target/tikTok': { params: () => week(-1) },
  '/pages/index/target/departmentWeekTarget': [weekOfCity, weekOfFranchise],
  '/pages/index/target/addDepartmentWeekTarget': { as: '1004', params: () => ({ deptId: franchise().deptId, dayTask: '[]' }) },
  '/pages/index/target/completionDetails': { as: '1000', params: () => ({ deptId: city().deptId, ...week(-1), current: 1 }) },
  '/pages/index/target/mothGoals': [weekOfCity, weekOfFranchise],
  '/pages/newHouseData/target/index': { as: '1000' },
  '/pages/newHouseData/target/yearTarget': inCity,
  '/pages/newHouseData/target/quarterTarget': inCity,
  '/pages/newHouseData/target/monthTarget': inCity,
  '/pages/newHouseData/target/departmentWeekTarget': weekOfCity,
  '/pages/newHouseData/target/weeklyGoals1': [weekOfCity, weekOfFranchise],
} satisfies Openings
