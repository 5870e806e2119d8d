export {
  dayOf,
  isReminderDue,
  overdue,
  timeOf,
  whole,
  type Listed,
  type Occurrence,
  type TaskDetail,
  type WorkLog,
  type WorkTask,
} from './occurrence'
