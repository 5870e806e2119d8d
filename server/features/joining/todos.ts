import { todoStates } from '../../../src/api/codes/approvals'
import type { Todo } from '../../common/approvals/todos'
import { addDays, dayText } from '../../core'

/** An open to-do that is due at the end of a working day, so many days from now. */
export const dueIn = (
  days: number,
  now: Date,
  todo: Pick<Todo, 'employeeId' | 'type' | 'content' | 'pagePath' | 'about'>,
): Omit<Todo, 'id'> => ({
  ...todo,
  importance: 'B',
  timeLimitDate: dayText(addDays(now, days)),
  timeLimit: '18:00',
  complete: todoStates.open,
})
