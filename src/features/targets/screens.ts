/*
 * Declares the target pages: for a path, the component to load, the title and the names by which
 * navigation finds it. The views are functions around dynamic imports, so a component is fetched
 * when its page is first needed. Paths under `pages/index` belong to the target hub and those
 * under `newHouseData` to the data centre, and several components serve both. Such a component has
 * to tell from its surroundings which of its pages it is showing.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * This loader and the three below are shared by more than one path. Views that serve a single path
 * are imported in place.
 */
const hub = () => import('./hub/TargetHub.vue')
const year = () => import('./periods/YearTarget.vue')
const periods = () => import('./periods/PeriodTargets.vue')
const completion = () => import('./completion/WeeklyGoals.vue')

/**
 * The names are what the hub entries give as `path`, so renaming one here means changing the entry
 * too. A name can differ from the end of its path: `yearTarget1` opens
 * `/pages/newHouseData/target/yearTarget`.
 */
export default screens({
  '/pages/index/target/index': { view: hub, title: '目标管理', names: ['target'] },
  '/pages/index/target/yearTarget': { view: year, title: '年度目标', names: ['yearTarget'] },
  '/pages/index/target/addYearTarget': { view: () => import('./periods/AddYearTarget.vue'), title: '年度目标', names: ['addYearTarget'] },
  '/pages/index/target/quarterTarget': { view: periods, title: '季度目标', names: ['quarterTarget'] },
  '/pages/index/target/monthTarget': { view: periods, title: '月度目标', names: ['monthTarget'] },
  '/pages/index/target/addMonthTarget': {
    // The forms that set targets are declared under `pages/index` alone. The data centre has no
    // counterparts.
    view: () => import('./periods/AddMonthTarget.vue'),
    title: '月度目标',
    names: ['addMonthTarget'],
  },
  '/pages/index/target/targetDetail': { view: () => import('./personal/TargetDetail.vue'), title: '我的目标', names: ['targetDetail'] },
  '/pages/index/target/addWeekTarget': {
    view: () => import('./agent-week/AddWeekTarget.vue'),
    title: '周目标设置',
    names: ['addWeekTarget'],
  },
  '/pages/index/target/personalGoals': {
    view: () => import('./agent-week/PersonalGoals.vue'),
    title: '个人周目标',
    names: ['personalGoals'],
  },
  '/pages/index/target/tikTok': { view: () => import('./agent-week/VideoEvidence.vue'), title: '抖音凭证', names: ['tikTok'] },
  '/pages/index/target/departmentWeekTarget': {
    view: () => import('./franchise-week/DepartmentWeekTarget.vue'),
    title: '加盟店周目标',
    names: ['departmentWeekTarget'],
  },
  '/pages/index/target/addDepartmentWeekTarget': {
    view: () => import('./franchise-week/AddDepartmentWeekTarget.vue'),
    title: '加盟店周目标设置',
    names: ['addDepartmentWeekTarget'],
  },
  '/pages/index/target/completionDetails': {
    view: () => import('./completion/CompletionDetails.vue'),
    title: '完成详情',
    names: ['completionDetails'],
  },
  '/pages/index/target/mothGoals': { view: completion, title: '周目标完成情况', names: ['mothGoals'] },

  '/pages/newHouseData/target/index': { view: hub, title: '目标数据', names: ['targetDate'] },
  '/pages/newHouseData/target/yearTarget': { view: year, title: '年度目标', names: ['yearTarget1'] },
  '/pages/newHouseData/target/quarterTarget': { view: periods, title: '季度目标', names: ['quarterTarget1'] },
  '/pages/newHouseData/target/monthTarget': { view: periods, title: '月度目标', names: ['monthTarget1'] },
  '/pages/newHouseData/target/departmentWeekTarget': {
    // Unlike the other data centre pages here, this one has a component of its own and doesn't
    // share the one of the `pages/index` page with the same title.
    view: () => import('./franchise-week/DepartmentWeekData.vue'),
    title: '加盟店周目标',
    names: ['departmentWeekTarget1'],
  },
  '/pages/newHouseData/target/weeklyGoals1': { view: completion, title: '周目标数据', names: ['weeklyGoals1'] },
})
