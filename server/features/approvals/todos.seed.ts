/*
 * Fills the to-do table with examples: a stock of finished ones, and a few open ones that the
 * standing duties would not produce. Several are derived from applications found by applicant,
 * kind and status, so the applications have to be there first; where none matches, that to-do is
 * simply left out. The fixed one for the office is urgent and a day overdue.
 */
import { applicationStates, todoStates } from '../../../src/api/codes/approvals'
import type { Application } from '../../common/approvals/application-kinds'
import { applications, stepOf } from '../../common/approvals/applications'
import { todoKinds, todos, type Todo } from '../../common/approvals/todos'
import { accounts } from '../../common/seeding/accounts'
import { addDays, dayText, type Seeding } from '../../core'
import { invoiceTodos } from './expenses/expense-work'
import { fileAgainTodo } from './salary-payments'

/**
 * The order matters, as `done` takes the four apart by position.
 */
type Kind = [type: number, content: string, pagePath: string, importance: Todo['importance']]

const agentWork: Kind[] = [
  [todoKinds.followCustomers, '跟进到期的客户', '/pages/followPlan/followPlan', 'B'],
  [todoKinds.returnKey, '归还借出的钥匙', '/pages/keyManage/keyList', 'C'],
  [todoKinds.weekTarget, '填写本周目标', '/pages/index/target/index', 'B'],
  [todoKinds.workPoints, '查看本月工分', '/pages/personalCenter/detailsCenter', 'C'],
  [todoKinds.completeEstates, '完善小区信息', '/pages/estateDictionary/estateManage/estateList', 'C'],
]

/** What was done in the last weeks: more than a page of it for the main agent. What is open follows from the records, but for a few. */
function seedTodos({ random, now, empty }: Seeding): Omit<Todo, 'id'>[] {
  if (empty) return []
  const { office, director, storeOwner, agent } = accounts
  // Goes round the kinds in `agentWork` by remainder. With five kinds, 21 to-dos give the first
  // kind five times and the others four times each.
  const done = (employeeId: number, count: number): Omit<Todo, 'id'>[] =>
    Array.from({ length: count }, (_, index) => {
      const [type, content, pagePath, importance] = agentWork[index % agentWork.length]!
      // The minus sign puts the deadline in the past, as befits finished work.
      const deadline = { timeLimitDate: dayText(addDays(now, -random.between(1, 40))), timeLimit: random.pick(['00:00', '12:00', '18:00']) }
      // No `about` is set, so a finished 查看本月工分 from here does not pass for this month's and the
      // duty can still ask for it.
      return { employeeId, type, content, pagePath, importance, ...deadline, complete: todoStates.done }
    })
  return [
    ...filedBy(agent, '报销', applicationStates.passed).flatMap((one) => invoiceTodos(one, now)),
    ...filedBy(storeOwner, '房源经纪人薪酬付款审批', applicationStates.refused).map((one) => fileAgainTodo(one, now)),
    ...reviewTodo(storeOwner, '个人异动', '审批部门变更', '/pages/submitAccount/changeDept', now),
    ...done(agent, 21),
    ...done(director, 4),
    {
      employeeId: office,
      type: todoKinds.expenses,
      content: '审批到期的报销申请',
      pagePath: '/pages/submitAccount/submitAccountList',
      importance: 'A',
      timeLimitDate: dayText(addDays(now, -1)),
      timeLimit: '18:00',
      complete: todoStates.open,
    },
  ]
}

/**
 * Returns all matches, or an empty list, which adds nothing where it is spread above.
 */
const filedBy = (employeeId: number, type: string, status: Application['status']) =>
  applications.where((one) => one.applyEmployeeId === employeeId && one.type === type && one.status === status)

/** Leads a reviewer to an application of this kind that waits for him. */
function reviewTodo(employeeId: number, type: string, content: string, address: string, now: Date): Omit<Todo, 'id'>[] {
  // It is not enough that the application waits: its current step must lie with this employee, or
  // the to-do would lead him to something that he cannot decide.
  const waiting = applications.find(
    (one) => one.type === type && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === employeeId,
  )
  if (!waiting) return []
  const deadline = { timeLimitDate: dayText(addDays(now, 1)), timeLimit: '18:00' }
  // The screen learns from the query which application to open: number 12 of kind 个人异动 gives
  // "/pages/submitAccount/changeDept?id=12&type=个人异动".
  const pagePath = `${address}?id=${waiting.id}&type=${type}`
  return [
    { employeeId, type: todoKinds.review, content, pagePath, importance: 'B', ...deadline, complete: todoStates.open, about: waiting.id },
  ]
}

// Stands at the end because `filedBy` is a constant, which cannot be used before its own line has
// run.
todos.seed(seedTodos)
