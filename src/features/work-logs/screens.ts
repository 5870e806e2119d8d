/*
 * Declares the screens for logs, plans, tasks and the meeting reminder, each under its path with a
 * title and the short names that open it. A view is imported only when its function is called, so
 * this table loads none of them by itself.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Code navigates by these keys and names: the tests open 'fullScreen' and wait for paths, so
 * renaming one breaks its callers.
 */
export default screens({
  '/pages/logsManagement/logsCreate': { view: () => import('./form/CreateLog.vue'), title: '发布日志', names: ['logsCreate'] },
  '/pages/logsManagement/logsList': { view: () => import('./published/PublishedList.vue'), title: '我发布的日志', names: ['logsList'] },
  '/pages/logsManagement/logsDetail': { view: () => import('./published/LogDetail.vue'), title: '日志详情', names: ['logsDetail'] },
  '/pages/logsManagement/fullScreen': { view: () => import('./reminder/MeetingReminder.vue'), title: '会议通知', names: ['fullScreen'] },
  '/pages/logsManagement/planCreate': { view: () => import('./plans/PlanForm.vue'), title: '创建计划', names: ['planCreate'] },
  '/pages/logsManagement/planList': { view: () => import('./plans/PlanList.vue'), title: '我的计划', names: ['planList'] },
  '/pages/logsManagement/planDetail': { view: () => import('./plans/PlanDetail.vue'), title: '计划详情', names: ['planDetail'] },
  '/pages/logsManagement/taskDetail': { view: () => import('./tasks/TaskScreen.vue'), title: '任务详情', names: ['taskDetail'] },
})
