import { html } from 'hono/html'
import { todoStates } from '../../../src/api/codes/approvals'
import { todosOf } from '../../common/approvals/duties'
import { extendedTodos, finishTodos, todos, type Todo } from '../../common/approvals/todos'
import { employees, type Employee } from '../../common/people/people'
import { answer, outside, outsideButton, page, refuse, type Call } from '../../core'

const isUrgent = ({ importance }: Todo) => importance === 'A'

/** He sees nothing but his to-dos as long as one of them is urgent. */
const isHeld = ({ id, todosFirst }: Employee) =>
  todosFirst === true && todos.find((one) => one.employeeId === id && one.complete === todoStates.open && isUrgent(one)) !== undefined

/** What is due by now comes first, the more important before the rest; then what is due next. */
const mine = (call: Call, complete: number) => {
  const order = ({ importance, timeLimitDate, timeLimit }: Todo) =>
    (timeLimitDate <= call.today ? importance : 'later') + timeLimitDate + timeLimit
  return todosOf(call.me, call.now)
    .filter((one) => !complete || one.complete === complete)
    .sort((a, b) => order(a).localeCompare(order(b)))
}

answer({
  /** With `flag` 0 the app shows the to-dos before anything else. */
  getEmployeeTodoListA: (call) => ({ list: mine(call, 1), flag: isHeld(call.me) ? 0 : 1 }),
  saveEmployeeTodoFlag(call) {
    if (mine(call, 1).some(isUrgent)) refuse('请先处理紧急待办')
    call.me.todosFirst = undefined
  },

  getAllTodoList: (call) => page(mine(call, call.number('complete')), call.data),
  getEmployeeTodoList(call) {
    // This list alone gives the day under the name of the hour.
    const list = mine(call, 1).map((one) => ({ ...one, empTodoId: extendedTodos.of(one.id), timeLimit: one.timeLimitDate }))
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
        finishTodos((todo) => todo.employeeId === one.id && isUrgent(todo))
        one.todosFirst = undefined
      }
      return '待办已处理'
    },
  },
})
