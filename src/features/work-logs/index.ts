export { dayOf, isReminderDue, overdue, timeOf, type Occurrence, type TaskDetail, type WorkLog, type WorkTask } from './occurrence'
