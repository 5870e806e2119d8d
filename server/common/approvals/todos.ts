import { reopenedTodo, todoStates } from '../../../src/api/codes/approvals'
import type { Code } from '../../../src/api/codes/code'
import { on, ownNumbers, table, type Row } from '../../core'

/** Something that an employee has to do. */
export interface Todo extends Row {
  employeeId: number
  type: number
  content: string
  /** Address of the screen that deals with it, with its query. */
  pagePath: string
  /** A urgent, B important, C the rest */
  importance: 'A' | 'B' | 'C'
  /** The deadline: a day, and a time of day or "00:00" for none. */
  timeLimitDate: string
  timeLimit: string
  complete: Code<typeof todoStates>
  /** The record that it is about; work on that finishes it. */
  about?: number
  /** What its screen needs to know beside the address. */
  remark?: string
}

/** No two kinds share a number: what finishes one would finish the other. */
export const todoKinds = {
  followCustomers: 11,
  verify: 12,
  returnKey: 13,
  weekTarget: 14,
  completeEstates: 15,
  workPoints: reopenedTodo,
  expenses: 16,
  invoice: 30,
  review: 31,
  questionnaire: 33,
  salary: 32,
  signingHouseSide: 34,
  signingDrawUp: 35,
  signingResponse: 36,
  makeUp: 51,
  leave: 52,
  dealReport: 42,
  depositRefund: 43,
  confirmShare: 44,
  monthInvoice: 45,
  sign: 46,
} as const

export const todos = table<Todo>('todos', { from: 600_001 })
/** By these numbers a store asks for more time. */
export const extendedTodos = ownNumbers('empTodoId', 160_000_000)

/** Marks the open to-dos that `which` names as done. */
export function finishTodos(which: (todo: Todo) => boolean): void {
  for (const todo of todos.where((one) => one.complete === todoStates.open && which(one))) todo.complete = todoStates.done
}

const finishReviews = ({ id }: Row, but?: number) =>
  finishTodos((one) => one.type === todoKinds.review && one.about === id && one.employeeId !== but)
on('application.waiting', ({ application, reviewer }) => finishReviews(application, reviewer.id))
on('application.decided', ({ application }) => finishReviews(application))
