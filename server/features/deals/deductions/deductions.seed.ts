import { deductionConfirmations, deductionKinds } from '../../../../src/api/codes/deals'
import { storeOwners } from '../../../../src/api/codes/type-groups'
import { donationKinds, donationStates } from '../../../../src/api/codes/wallet'
import { todos } from '../../../common/approvals/todos'
import { sumOf } from '../../../common/figures/fen'
import { colleagues, isFieldStaff } from '../../../common/people/people'
import { distributions, type Distribution } from '../../../common/records/deals'
import { accounts, mainAgent, otherAgents } from '../../../common/seeding/accounts'
import { momentOn } from '../../../common/seeding/moments'
import { addDays, newest, timeText, toDate } from '../../../core'
import { deductions, takings, type Deduction } from '../../wallet/deductions/deductions'
import { donations } from '../../wallet/donations'
import { refundTodo } from './refund-todo'

const { office, storeOwner } = accounts
const items = ['端口费', '培训费', '工装费', '社保代缴', '借款归还', '物料费', '客户投诉赔付']

/** His shares that something was taken from, the oldest first. */
const docked = (employeeId: number) =>
  distributions
    .where((one) => one.employeeId === employeeId && one.deductionAmount > 0)
    .sort(newest('payTime'))
    .reverse()

type Owed = Pick<Deduction, 'employeeId' | 'amount' | 'createTime'> & Partial<Deduction>
/**
 * `owed` is spread last, so whatever it brings replaces the defaults: a deposit keeps its own
 * type, name and remarks. `index` runs through the item names in turn, and every third entry gets
 * a remark.
 */
const entered = (owed: Owed, index: number): Omit<Deduction, 'id'> => ({
  type: deductionKinds.entered,
  deductionRecord: items[index % items.length]!,
  confirmFlag: deductionConfirmations.given,
  startTime: owed.createTime.slice(0, 10),
  remarks: index % 3 ? '' : '已与本人沟通，从佣金中分次扣除',
  createBy: office,
  ...owed,
})

/** The deductions that the paid shares were docked for: the main agent's last one and the deposits of store owners still run. */
function withTakings(): { owed: Owed; shares: Distribution[] }[] {
  // Makes one deduction from a group of shares, which must not be empty. With `open` 0 the amount
  // equals what was taken, so it is settled. Otherwise it is rounded up to a multiple of `open`
  // plus one more: 2300 taken with `open` 1000 gives 4000, leaving 1700 to take.
  const of = (shares: Distribution[], open: number, facts: Partial<Deduction> = {}) => {
    const { employeeId, payTime } = shares[0]!
    const taken = sumOf(shares, 'deductionAmount')
    const amount = open ? Math.ceil(taken / open) * open + open : taken
    return { shares, owed: { employeeId, amount, createTime: timeText(addDays(toDate(payTime!), -5)), ...facts } }
  }
  const own = docked(mainAgent)
  const owners = colleagues().filter(({ type }) => storeOwners.includes(type))
  // Every three shares in time order make one deduction: seven give groups of 3, 3 and 1, and only
  // the last stays open.
  const threes = Array.from({ length: Math.ceil(own.length / 3) }, (_, index) => own.slice(index * 3, index * 3 + 3))
  const deposit = { type: deductionKinds.deposit, deductionRecord: '品质保证金', remarks: '加盟期内从店东分成中留存' }
  return [
    ...threes.map((shares, index) => of(shares, index === threes.length - 1 ? 1000 : 0)),
    ...owners
      .map(({ id }) => docked(id))
      .filter((shares) => shares.length)
      .map((shares) => of(shares, 5000, deposit)),
  ]
}

deductions.seed(({ random, now, empty }) => {
  if (empty) return []
  const others = colleagues().filter((one) => isFieldStaff(one) && one.id !== mainAgent)
  // The main agent fills the first twelve places, so his own list is long enough to page through;
  // the last two colleagues are added whatever the draw gives.
  const debtors = [...Array<number>(12).fill(mainAgent), ...[...random.some(others, 10), ...others.slice(-2)].map(({ id }) => id)]
  const fresh = debtors.map((employeeId, index): Owed => {
    const createTime = momentOn(now, (index % 12) * 3 + 1, random)
    // Those that are confirmed begin later, since nothing was taken for them yet.
    const running = index % 3 ? { startTime: timeText(addDays(now, index)).slice(0, 10) } : { confirmFlag: deductionConfirmations.awaited }
    return { employeeId, amount: random.between(2, 30) * 50, createTime, ...running }
  })
  // Those with takings must stay in front, in the order of `withTakings`, because the takings find
  // their deduction by that index.
  const all = [...withTakings().map(({ owed }) => owed), ...fresh]
  // Gives each of the other agents who has no deduction yet one that waits for his confirmation.
  const unconfirmed = otherAgents
    .filter((id) => !all.some((one) => one.employeeId === id))
    .map((employeeId): Owed => ({
      employeeId,
      amount: 150,
      createTime: momentOn(now, 2, random),
      confirmFlag: deductionConfirmations.awaited,
    }))
  return [...all, ...unconfirmed].map(entered)
})

// Group `index` belongs to the deduction at the same place in the table. Each share becomes one
// taking, so the takings add up to the sum from which the amount was worked out.
takings.seed(() =>
  withTakings().flatMap(({ shares }, index) =>
    shares.map(({ transactionReportId, deductionAmount, payTime }) => ({
      deductionId: deductions.all()[index]!.id,
      transactionReportId,
      amount: deductionAmount,
      time: payTime!,
    })),
  ),
)

const deposits = () => deductions.where((one) => one.type === deductionKinds.deposit)

// The late fine and its return cancel out, 50 + 12.5 - 12.5, which leaves 50 in the fund and shows
// a negative entry.
donations.seedMore('deals', ({ random, now }) =>
  [storeOwner].flatMap((employeeId) =>
    [
      { kind: donationKinds.meetingMissed, amount: 50, reason: '周例会缺席' },
      { kind: donationKinds.meetingLate, amount: 12.5, reason: '周例会迟到' },
      { kind: donationKinds.meetingLate, amount: -12.5, reason: '周例会迟到退还' },
    ].map((given, index) => {
      const creatTime = momentOn(now, 6 - index, random)
      return { ...given, employeeId, creatTime, date: creatTime.slice(0, 10), withdrawal: donationStates.inFund }
    }),
  ),
)

todos.seedMore('deposits', ({ now }) => deposits().map((deposit) => refundTodo(deposit, now)))
