/*
 * Settles each month's work points into a salary, which its agent confirms with an invoice and
 * which is later paid into his wallet. The first day of a month creates the records for the month
 * before. Confirming books no money itself: it emits an event for the approval to follow, and
 * paySalary does the booking. The status guards the confirmation and paidTime guards the payment.
 */
import type { Code } from '../../../../src/api/codes/code'
import { employeeTypes } from '../../../../src/api/codes/people'
import { salaryStates, walletTypes } from '../../../../src/api/codes/wallet'
import { difference, product, rounded } from '../../../../src/runtime/text/money'
import { asOf, statesIn } from '../../../common/departments/history'
import { deptName } from '../../../common/departments/organisation'
import { monthAfter } from '../../../common/figures/figures'
import { ownPictures } from '../../../common/files/files'
import { colleagues, type Employee, type EmployeeType } from '../../../common/people/people'
import { answer, count, emit, newest, pageOf, passing, refuse, table, timeText, type Row } from '../../../core'
import { limits } from '../../../limits'
import { daysOf, monthOf } from '../../attendance/days.view'
import { bookAmount } from '../amount-records'

/** What an agent earned by the work points of a month. */
export interface Salary extends Row {
  employeeId: number
  date: string
  /**
   * Null, like netSalary, while the month is unfinished. The agent cannot confirm it in that
   * state.
   */
  attendanceDays: number | null
  totalPoint: number
  payrollPayable: number
  netSalary: number | null
  status: Code<typeof salaryStates>
  /** The id of its picture. */
  invoice: number | null
  /** When its money came into the agent's wallet. */
  paidTime?: string
}

declare module '../../../core/events' {
  interface Events {
    /** Its agent agrees to it: now his store's head is asked to have it paid. */
    'salary.confirmed': { salary: Salary; agent: Employee; now: Date }
  }
}

export const salaries = table<Salary>('salaries', { from: 2_350_001 })
export const salariesOf = salaries.by((one) => one.employeeId)

export const paidByPoints: EmployeeType[] = [
  employeeTypes.independentAgent,
  employeeTypes.freeAgent,
  employeeTypes.channelAgent,
  employeeTypes.centreAgent,
]
export const isPaidByPoints = ({ type }: Employee): boolean => paidByPoints.includes(type)

/** Settles a month that is over. */
export function salaryFor(employee: Employee, date: string): Omit<Salary, 'id'> {
  const [from, to] = monthOf(date)
  // Each point is judged by the type that the employee had when he earned it. An agent promoted on
  // the 20th keeps his points up to then, and later ones are left out.
  const totalPoint = count('points', {
    from,
    to,
    who: { has: (id, moment) => id === employee.id && isPaidByPoints(asOf(employee, moment)) },
  })
  const payrollPayable = product(totalPoint, limits.salary.perPoint)
  // Days without a shift punch do not count as attended.
  const attended = daysOf(employee, [from, to], '9999').filter(({ shiftTime }) => shiftTime)
  return {
    employeeId: employee.id,
    date,
    attendanceDays: attended.length,
    totalPoint,
    payrollPayable,
    netSalary: difference(payrollPayable, rounded(product(payrollPayable, limits.salary.tax))),
    status: salaryStates.toConfirm,
    invoice: null,
  }
}

/** The change of its agent's wallet. */
export const payoutOf = ({ employeeId, date, netSalary }: Salary) => ({
  employeeId,
  walletType: walletTypes.commission,
  type: '工分薪酬',
  remark: date,
  amount: netSalary ?? 0,
})

/** However many applications name it, its money comes once. */
export function paySalary(salary: Salary, now: Date): void {
  // The mark is set before the booking and even when there is nothing to book, so a second call
  // returns here.
  if (salary.paidTime) return
  salary.paidTime = timeText(now)
  const payout = payoutOf(salary)
  // A net salary of null becomes 0 in payoutOf, and neither null nor zero makes a wallet entry.
  if (payout.amount > 0) bookAmount(payout, now)
}

passing('day', (now) => {
  if (now.getDate() !== 1) return
  // On 1 June this is "2026-05". An agent who already has a record for that month is skipped, so
  // no month is settled twice.
  const date = monthAfter(now, -1)
  // Whoever has risen or stepped down meanwhile is paid for his time as an agent.
  for (const agent of colleagues().filter((one) => statesIn(one, ...monthOf(date)).some(isPaidByPoints)))
    if (!salariesOf(agent.id).some((one) => one.date === date)) salaries.add(salaryFor(agent, date))
})

/**
 * Shows the department he belongs to now, not the one of the salary's month.
 */
const rowFor = (me: Employee) => (salary: Salary) => ({ ...salary, name: me.name, deptName: deptName(me.employeeDept) })

answer({
  // Sorts a copy, since sorting in place would reorder the array that salariesOf hands out.
  houseBrokerSalary: ({ me, data }) => pageOf([...salariesOf(me.id)].sort(newest('date')), data, rowFor(me)),

  houseBrokerSalaryDetailByDate(call) {
    const salary = salariesOf(call.me.id).find(({ date }) => date === call.day('date'))
    return salary && rowFor(call.me)(salary)
  },

  houseBrokerSalaryConfirm(call) {
    const salary = salariesOf(call.me.id).find(({ id }) => id === call.number('id')) ?? refuse('没有这条薪酬记录')
    if (salary.status === salaryStates.confirmed) refuse('该月薪酬已确认')
    if (salary.status !== salaryStates.toConfirm) refuse('该月薪酬尚未完善，暂不能确认')
    const invoice = call.number('invoice') || refuse('请上传发票')
    // An invoice that is on the salary already is accepted as it is, while a new one must pass
    // ownPictures.
    if (invoice !== salary.invoice) ownPictures(call, [invoice])
    // The status changes before the event goes out, so listeners see a confirmed salary.
    Object.assign(salary, { invoice, status: salaryStates.confirmed })
    emit('salary.confirmed', { salary, agent: call.me, now: call.now })
  },
})
