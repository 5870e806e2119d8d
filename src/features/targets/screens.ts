import { screens } from '@/runtime/navigation/declared'

const hub = () => import('./hub/TargetHub.vue')
const year = () => import('./periods/YearTarget.vue')
const periods = () => import('./periods/PeriodTargets.vue')
const completion = () => import('./completion/WeeklyGoals.vue')

export default screens({
  '/pages/index/target/index': { view: hub, title: '目标管理' },
  '/pages/index/target/yearTarget': { view: year, title: '年度目标' },
  '/pages/index/target/addYearTarget': { view: () => import('./periods/AddYearTarget.vue'), title: '年度目标' },
  '/pages/index/target/quarterTarget': { view: periods, title: '季度目标' },
  '/pages/index/target/monthTarget': { view: periods, title: '月度目标' },
  '/pages/index/target/addMonthTarget': { view: () => import('./periods/AddMonthTarget.vue'), title: '月度目标' },
  '/pages/index/target/targetDetail': { view: () => import('./personal/TargetDetail.vue'), title: '我的目标' },
  '/pages/index/target/addWeekTarget': { view: () => import('./agent-week/AddWeekTarget.vue'), title: '周目标设置' },
  '/pages/index/target/personalGoals': { view: () => import('./agent-week/PersonalGoals.vue'), title: '个人周目标' },
  '/pages/index/target/tikTok': { view: () => import('./agent-week/VideoEvidence.vue'), title: '抖音凭证' },
  '/pages/index/target/departmentWeekTarget': { view: () => import('./franchise-week/DepartmentWeekTarget.vue'), title: '加盟店周目标' },
  '/pages/index/target/addDepartmentWeekTarget': {
    view: () => import('./franchise-week/AddDepartmentWeekTarget.vue'),
    title: '加盟店周目标设置',
  },
  '/pages/index/target/completionDetails': { view: () => import('./completion/CompletionDetails.vue'), title: '完成详情' },
  '/pages/index/target/mothGoals': { view: completion, title: '本月目标' },

  '/pages/newHouseData/target/index': { view: hub, title: '目标数据' },
  '/pages/newHouseData/target/yearTarget': { view: year, title: '年度目标' },
  '/pages/newHouseData/target/quarterTarget': { view: periods, title: '季度目标' },
  '/pages/newHouseData/target/monthTarget': { view: periods, title: '月度目标' },
  '/pages/newHouseData/target/departmentWeekTarget': {
    view: () => import('./franchise-week/DepartmentWeekData.vue'),
    title: '加盟店周目标',
  },
  '/pages/newHouseData/target/weeklyGoals1': { view: completion, title: '周目标数据' },
})
