import { applicationStates, stepStates, todoStates } from '../../../../src/api/codes/approvals'
import { outboundKinds, outboundStates } from '../../../../src/api/codes/services'
import { applications, draftOf, stepOf } from '../../../common/approvals/applications'
import { applicants, decided } from '../../../common/approvals/examples'
import { todoKinds, todos } from '../../../common/approvals/todos'
import { employees, type Employee } from '../../../common/people/people'
import { accounts, mainAgent } from '../../../common/seeding/accounts'
import { dayIn, hoursAgo } from '../../../common/seeding/moments'
import { supplyOrders } from './orders'
import { filingOf, outboundRecords } from './outbound'
import { optionsOf, supplies, type Goods } from './supplies'

const { storeOwner } = accounts

/** Of the item's first option. */
const goods = (name: string, num = 1): Goods => ({ optionId: optionsOf(supplies.find((one) => one.name === name)!.id)[0]!.id, num })

// Two boxes of cards at 12 yuan and one umbrella at 22, each in its first option, come to 46 yuan.
supplyOrders.seed(({ now, empty }) =>
  empty ? [] : [{ employeeId: mainAgent, goods: [goods('个人名片', 2), goods('品牌雨伞')], createTime: hoursAgo(now, 20) }],
)

/** The main agent has something on every tab. */
outboundRecords.seed(({ now, empty }) => {
  if (empty) return []
  const { bought, received, borrowed, ownUse } = outboundKinds
  const { toCollect, collected, toReturn, returned } = outboundStates
  // Days become hours, so 30 days are 720 hours ago. The last record below leaves this out,
  // because goods that wait to be collected haven't gone out yet.
  const out = (days: number) => ({ outBoundDate: hoursAgo(now, days * 24) })
  // For the camera, returnDate is the day it came back, four days after it went out; for the range
  // finder, still lent, it is the day it is due.
  return [
    { ...goods('全景相机'), outboundType: borrowed, status: returned, ...out(30), returnDate: dayIn(-26, now) },
    { ...goods('女士长袖衬衫', 2), outboundType: bought, status: collected, ...out(21) },
    { ...goods('资料手提袋', 20), outboundType: ownUse, status: collected, ...out(9) },
    { ...goods('激光测距仪'), outboundType: borrowed, status: toReturn, ...out(2), returnDate: dayIn(5, now) },
    { ...goods('宣传单页', 500), outboundType: received, status: toCollect },
  ].map((record) => ({ ...record, employeeId: mainAgent }))
})

/** Each kind waits for the store owner and for the director, was passed for the main agent, and refused once. */
applications.seedMore('supplies', ({ now, empty }) => {
  if (empty) return []
  const { agents, owners } = applicants()
  // The keys are used as application types, so they must match the names that outbound.ts
  // registers.
  const asked = {
    物资借用: { ...goods('激光测距仪'), returnDate: dayIn(5, now) },
    物资出库: { ...goods('宣传单页', 500), note: '周末社区活动用' },
  }
  return Object.entries(asked).flatMap(([type, about]) => {
    // Builds a draft that was filed the given number of hours ago.
    const filed = (applicant: Employee, hours: number) => draftOf(type, applicant, filingOf(about), hoursAgo(now, hours))
    // Kept in a variable because its own steps are needed to pass it: as many decisions are made
    // as it has steps, however many the type asks for.
    const own = filed(employees.the(mainAgent), 72)
    return [
      filed(agents[0]!, 7),
      filed(owners[0]!, 9),
      decided(
        own,
        own.steps.map(() => stepStates.passed),
      ),
      decided(filed(agents.at(-1)!, 120), [stepStates.refused]),
    ]
  })
})

todos.seedMore('supplies', ({ now }) =>
  applications
    .where((one) => one.type === '物资出库' && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === storeOwner)
    .map(({ id, type, status }) => ({
      employeeId: storeOwner,
      type: todoKinds.review,
      content: '审批物资出库',
      pagePath: `/pages/productShow/goodsDetail/goodsApprove?id=${id}&type=${type}&status=${status}`,
      importance: 'B' as const,
      timeLimitDate: dayIn(1, now),
      timeLimit: '18:00',
      complete: todoStates.open,
      about: id,
    })),
)
