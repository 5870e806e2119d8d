export {
  dayOf,
  isReminderDue,
  overdue,
  timeOf,
  whole,
  type Listed,
  type Occurrence,
  type PlanDay,
  type TaskDetail,
  type WorkLog,
  type WorkTask,
} from './occurrence'
export { colourOf } from './plans/colours'
export { dayTags, isActivityRange } from './plans/date-box'
export { default as PlanCard } from './plans/PlanCard.vue'
export { default as LeaveSheet } from './reminder/LeaveSheet.vue'
export { partStates } from './tasks/task-rows'
