import { shallowReactive } from 'vue'
import { api } from '@/api'
import { reopenedTodo, todoStates } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import { flags } from '@/api/codes/flags'
import { currentTasks } from '@/api/codes/work-logs'
import { whole, type WorkTask } from '@/features/work-logs'
import { open, openLink } from '@/runtime/navigation/stack'
import { report } from '@/runtime/report'
import { appVersion } from '@/runtime/update'
import { store } from '@/store/fields'

/** One thing that an employee has to do. */
export interface EmployeeTodo {
  id: number
  type: number | null
  content: string | null
  /** Address of the screen that deals with it, with its query. */
  pagePath: string | null
  importance?: 'A' | 'B' | 'C' | '' | null
  /** The deadline day, and its time of day. */
  timeLimitDate?: string | null
  timeLimit?: string | null
  complete: Code<typeof todoStates> | null
}

export type TaskTodo = WorkTask & { type: '待办任务' }
export type Todo = EmployeeTodo | TaskTodo

export const isTask = (todo: Todo): todo is TaskTodo => todo.type === '待办任务'

/** Open to-dos, then the employee's tasks; without the tasks when only they fail. */
export async function loadTodos(): Promise<Todo[]> {
  const tasks = api.getTask({ status: currentTasks, isExeCute: flags.yes }).then(
    ({ data }) => whole(data),
    (error) => {
      report(error)
      return []
    },
  )
  const { data } = await api.getAllTodoList({ complete: todoStates.open, index: 1, pageSize: 100 })
  return [...(data?.list ?? []), ...(await tasks).map((task) => ({ ...task, type: '待办任务' as const }))]
}

/** Whether the server wants the to-dos dealt with before anything else. */
export async function areTodosDemanded(): Promise<boolean> {
  const { data } = await api.getEmployeeTodoListA({ employeeId: store.employeeId, appVersion })
  return Boolean(data?.list?.length) && data!.flag === flags.no
}

export const isUrgent = (todo: Todo, today: string): boolean =>
  !isTask(todo) && todo.importance === 'A' && Boolean(todo.timeLimitDate && todo.timeLimitDate <= today)

interface Badge {
  text: '紧急' | '重要' | '一般' | '普通'
  tag: 'red' | 'gold' | 'blue' | ''
}

export function badgeOf(todo: EmployeeTodo, today: string): Badge | undefined {
  switch (todo.importance) {
    case 'A':
      return isUrgent(todo, today) ? { text: '紧急', tag: 'red' } : { text: '重要', tag: 'red' }
    case 'B':
      return { text: '一般', tag: 'gold' }
    case 'C':
      return { text: '普通', tag: '' }
    default:
      return undefined
  }
}

export const listBadgeOf = ({ importance }: EmployeeTodo): Badge =>
  importance === 'A' ? { text: '紧急', tag: 'red' } : importance === 'B' ? { text: '重要', tag: 'gold' } : { text: '一般', tag: 'blue' }

const salaryPages = ['salaryForScoreApply', 'toPostApply/toPostApply'].map((name) => `/pages/submitAccount/salaryForScoreApply/${name}`)

/** By this text the server asks for the invoices of a reimbursement. */
const asksForInvoice = ({ content }: EmployeeTodo) => content === '通过代办重新上传发票'

/** The state of a screen's `InvoiceSheet`. */
export function useInvoiceRequest() {
  const request = shallowReactive({
    show: false,
    todo: undefined as EmployeeTodo | undefined,
    ask: (todo: EmployeeTodo): void => void Object.assign(request, { todo, show: true }),
  })
  return request
}

/** Opens what deals with a to-do. `askForInvoice` takes the ones that are done on the spot. */
export function openTodo(todo: Todo, askForInvoice: (todo: EmployeeTodo) => void): void {
  if (isTask(todo)) open('taskDetail', { taskId: todo.employeeTodoLog.id })
  else if (todo.complete === todoStates.done && todo.type !== reopenedTodo) return
  else if (asksForInvoice(todo)) askForInvoice(todo)
  else if (salaryPages.includes(todo.pagePath ?? '')) open('salaryForScoreApply', { ...todo })
  else openLink(todo.pagePath)
}
