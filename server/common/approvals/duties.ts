import { todoStates } from '../../../src/api/codes/approvals'
import type { Employee } from '../people/people'
import { todos, type Todo } from './todos'

/** What is to be done now: `about` tells several of a kind apart. Without a time of day the deadline is the day. */
type Owed = Pick<Todo, 'content' | 'pagePath' | 'importance' | 'timeLimitDate' | 'about'> & Partial<Pick<Todo, 'timeLimit'>>

interface Duty {
  owed: (employee: Employee, now: Date) => Owed[]
  /** Whether a to-do that is no longer owed was done. Else it goes without a trace: somebody else has it now, or nobody. */
  isDone: (todo: Todo) => boolean
}

/** By the kind of to-do. Several features may give the same, each for its own records. */
const duties = new Map<number, Duty[]>()

/** To-dos that follow from how records stand: they come, change hands and end with them, whoever changes them. */
export function duty(type: number, owed: Duty['owed'], isDone: Duty['isDone'] = () => true): void {
  duties.set(type, [...(duties.get(type) ?? []), { owed, isDone }])
}

/** All that somebody has to do, and has done. */
export function todosOf(employee: Employee, now: Date): Todo[] {
  for (const [type, given] of duties) settle(type, given, employee, now)
  return todos.where(({ employeeId }) => employeeId === employee.id)
}

function settle(type: number, given: Duty[], employee: Employee, now: Date): void {
  const open = todos.where((one) => one.employeeId === employee.id && one.type === type && one.complete === todoStates.open)
  for (const task of given.flatMap(({ owed }) => owed(employee, now))) {
    const known = open.findIndex(({ about }) => about === task.about)
    if (known < 0) todos.add({ timeLimit: '00:00', ...task, employeeId: employee.id, type, complete: todoStates.open })
    else Object.assign(open.splice(known, 1)[0]!, task)
  }
  for (const todo of open) {
    if (given.some(({ isDone }) => isDone(todo))) todo.complete = todoStates.done
    else todos.remove(todo.id)
  }
}
