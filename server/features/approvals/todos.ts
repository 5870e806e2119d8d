import { html } from 'hono/html'
import { routes } from '../../../src/runtime/navigation/routes'
import { employees, type Employee } from '../../common/people/people'
import { answer, on, outside, outsideButton, page, refuse, table, type Call, type Row } from '../../core'
import { forSale, type HouseListing } from '../listing/listings'

/** Something that an employee has to do. */
export interface Todo extends Row {
  employeeId: number
  /** 42 file a deal report; 4, 5 and 8 concern a franchise store; 27 opens its screen even when done. */
  type: number
  content: string
  /** Address of the screen that deals with it, with its query. */
  pagePath: string
  /** A urgent, B important, C the rest */
  importance: 'A' | 'B' | 'C'
  /** The deadline: a day, and a time of day or "00:00" for none. */
  timeLimitDate: string
  timeLimit: string
  /** 1 open, 2 done */
  complete: 1 | 2
  /** The record that it is about; work on that finishes it. */
  about?: number
  /** What its screen needs to know beside the address. */
  remark?: string
}

const { secondDetailNew: secondDetail, rentHouse: rentalDetail } = routes

export const todoKinds = {
  verify: 12,
  expenses: 16,
  invoice: 30,
  review: 31,
  questionnaire: 33,
  salary: 32,
  makeUp: 51,
  leave: 52,
  dealReport: 42,
  depositRefund: 43,
} as const

export const todos = table<Todo>('todos', { from: 600_001 })

/** Marks the open to-dos that `which` names as done. */
export function finishTodos(which: (todo: Todo) => boolean): void {
  for (const todo of todos.where((one) => one.complete === 1 && which(one))) todo.complete = 2
}

/** Whoever enters a listing verifies it with its owner. */
export const verifyTodo = (listing: HouseListing): Omit<Todo, 'id'> => ({
  employeeId: listing.createBy,
  type: todoKinds.verify,
  content: `验真房源${listing.propertyNo}`,
  pagePath: `${forSale(listing) ? secondDetail : rentalDetail}?id=${listing.id}`,
  importance: 'A',
  timeLimitDate: listing.checkRealTime.slice(0, 10),
  timeLimit: listing.checkRealTime.slice(11, 16),
  complete: 1,
  about: listing.id,
})
on('listing.entered', ({ listing }) => todos.add(verifyTodo(listing)))
on('listing.verified', ({ listing }) => finishTodos((one) => one.type === todoKinds.verify && one.about === listing.id))

const finishReviews = ({ id }: Row, but?: number) =>
  finishTodos((one) => one.type === todoKinds.review && one.about === id && one.employeeId !== but)
on('application.waiting', ({ application, reviewer }) => finishReviews(application, reviewer.id))
on('application.decided', ({ application }) => finishReviews(application))

/** He sees nothing but his to-dos as long as one of them is urgent. */
const isHeld = ({ id, todosFirst }: Employee) =>
  todosFirst === true && todos.find((one) => one.employeeId === id && one.complete === 1 && one.importance === 'A') !== undefined

/** What is urgent and due comes first, then what is due next. */
const mine = (call: Call, complete: number) => {
  const order = ({ importance, timeLimitDate, timeLimit }: Todo) =>
    (importance === 'A' && timeLimitDate <= call.today ? '0' : '1') + timeLimitDate + timeLimit
  return todos
    .where((one) => one.employeeId === call.me.id && (!complete || one.complete === complete))
    .sort((a, b) => order(a).localeCompare(order(b)))
}

answer({
  /** With `flag` 0 the app shows the to-dos before anything else. */
  getEmployeeTodoListA: (call) => ({ list: mine(call, 1), flag: isHeld(call.me) ? 0 : 1 }),
  saveEmployeeTodoFlag(call) {
    if (mine(call, 1).some((one) => one.importance === 'A')) refuse('请先处理紧急待办')
    call.me.todosFirst = undefined
  },

  getAllTodoList: (call) => page(mine(call, call.number('complete')), call.data),
  getEmployeeTodoList(call) {
    // This list alone gives the day under the name of the hour.
    const list = mine(call, 1).map((one) => ({ ...one, empTodoId: one.id, timeLimit: one.timeLimitDate }))
    return { list }
  },
  calendarTodoList(call) {
    const [from, to] = [call.day('startTime'), call.day('endTime') || '9999']
    return mine(call, 0).filter((one) => one.timeLimitDate >= from && one.timeLimitDate <= to)
  },
})

outside({
  title: '待办',
  show() {
    const held = employees.where(isHeld)
    return held.length
      ? html`<p>${held.map((one) => one.name).join('、')}须先处理待办，才能看到其他待办页面。</p>
          ${outsideButton('todosDone', '待办已处理')}`
      : html`<p class="soft">没有人须先处理待办。</p>`
  },
  actions: {
    todosDone() {
      for (const one of employees.where(isHeld)) {
        finishTodos((todo) => todo.employeeId === one.id)
        one.todosFirst = undefined
      }
      return '待办已处理'
    },
  },
})
