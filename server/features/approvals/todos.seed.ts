import { applicationStates, todoStates } from '../../../src/api/codes/approvals'
import { verifications } from '../../../src/api/codes/listings'
import { applications, stepOf } from '../../common/approvals/applications'
import { todoKinds, todos, verifyTodo, type Todo } from '../../common/approvals/todos'
import { listings } from '../../common/records/listings'
import { accounts } from '../../common/seeding/accounts'
import { addDays, dayText, type Seeding } from '../../core'
import { invoiceTodos } from './expenses/expense-work'
import { fileAgainTodo } from './salary-payments'

type Kind = [type: number, content: string, pagePath: string, importance: Todo['importance']]

const agentWork: Kind[] = [
  [11, '跟进到期的客户', '/pages/followPlan/followPlan', 'A'],
  [13, '归还借出的钥匙', '/pages/keyManage/keyList', 'C'],
  [14, '填写本周目标', '/pages/index/target/index', 'B'],
  [27, '查看本月工分', '/pages/personalCenter/detailsCenter', 'C'],
  [15, '完善小区信息', '/pages/estateDictionary/estateManage/estateList', 'C'],
]
const officeWork: Kind[] = [
  [todoKinds.expenses, '审批到期的报销申请', '/pages/submitAccount/submitAccountList', 'A'],
  [17, '确认本周会议名单', '/pages/logsManagement/logsList', 'B'],
  [18, '核对城市考勤数据', '/pages/data/totalAttendance', 'B'],
  [19, '安排片区维护人', '/pages/maintainPark/index', 'C'],
]

/** Most for the main agent: two pages of open ones, some of them due or overdue, and some that are done. */
function seedTodos({ random, now, empty }: Seeding): Omit<Todo, 'id'>[] {
  const { office: officeAccount, director: teamLeader, storeOwner, agent, channelAgent, centreHead: centreAgent } = accounts
  const some = (employeeId: number, kinds: Kind[], count: number, complete: Todo['complete']): Omit<Todo, 'id'>[] =>
    Array.from({ length: count }, (_, index) => {
      const [type, content, pagePath, importance] = kinds[index % kinds.length]!
      const days = complete === todoStates.open ? index - 1 - (index > 6 ? random.between(0, 5) : 0) : -random.between(1, 40)
      return {
        employeeId,
        type,
        content,
        pagePath,
        importance,
        timeLimitDate: dayText(addDays(now, days)),
        timeLimit: random.pick(['00:00', '12:00', '18:00']),
        complete,
      }
    })
  if (empty) return []
  const unverified = listings.where((one) => one.createBy === agent && one.checkReal === verifications.awaited && !one.hidden).slice(0, 3)
  return [
    ...unverified.map(verifyTodo),
    ...filedBy(agent, '报销', 2).flatMap((one) => invoiceTodos(one, now)),
    ...filedBy(storeOwner, '房源经纪人薪酬付款审批', 3).map((one) => fileAgainTodo(one, now)),
    ...reviewTodo(storeOwner, '个人异动', '审批部门变更', '/pages/submitAccount/changeDept', now),
    ...some(agent, agentWork, 20, 1),
    ...some(agent, agentWork, 21, 2),
    ...some(officeAccount, officeWork, 4, 1),
    ...some(teamLeader, officeWork.slice(1), 3, 1),
    ...some(teamLeader, agentWork, 4, 2),
    ...[channelAgent, centreAgent].flatMap((id) => some(id, agentWork.slice(3), 2, 1)),
  ]
}

const filedBy = (employeeId: number, type: string, status: number) =>
  applications.where((one) => one.applyEmployeeId === employeeId && one.type === type && one.status === status)

/** Leads a reviewer to an application of this kind that waits for him. */
function reviewTodo(employeeId: number, type: string, content: string, address: string, now: Date): Omit<Todo, 'id'>[] {
  const waiting = applications.find(
    (one) => one.type === type && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === employeeId,
  )
  if (!waiting) return []
  const deadline = { timeLimitDate: dayText(addDays(now, 1)), timeLimit: '18:00' }
  const pagePath = `${address}?id=${waiting.id}&type=${type}`
  return [
    { employeeId, type: todoKinds.review, content, pagePath, importance: 'B', ...deadline, complete: todoStates.open, about: waiting.id },
  ]
}

todos.seed(seedTodos)
