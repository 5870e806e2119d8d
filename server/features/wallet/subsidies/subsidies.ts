import type { Code } from '../../../../src/api/codes/code'
import { subsidyStates, walletTypes } from '../../../../src/api/codes/wallet'
import { difference, product, rounded } from '../../../../src/runtime/text/money'
import { monthAfter } from '../../../common/figures/figures'
import { groupBy, passing, table, toDate, type Row } from '../../../core'

/** A subsidy that so many store owners of a city can take. */
export interface SubsidyActivity extends Row {
  name: string
  cityId: number
  /** Who pays. */
  deptId: number
  /** The days on which it can be taken. */
  startTime: string
  endTime: string
  /** The day from which it is paid. */
  validTime: string
  monthNum: number
  num: number
  /** For all months together. */
  amount: number
}

/** One month of a store owner's subsidy. Whoever has months of an activity has taken it. */
export interface Subsidy extends Row {
  activityId: number
  employeeId: number
  date: string
  amount: number
  status: Code<typeof subsidyStates>
  invoices: string[]
}

export const subsidyActivities = table<SubsidyActivity>('subsidyActivities', { from: 2_360_001 })
export const subsidies = table<Subsidy>('subsidies', { from: 2_370_001 })
export const subsidiesOf = subsidies.by((one) => one.employeeId)
const monthsIn = subsidies.by((one) => one.activityId)

/** The months of each who took it. */
export const takersOf = ({ id }: SubsidyActivity): Subsidy[][] => [...groupBy([...monthsIn(id)], (one) => one.employeeId).values()]

export const placesLeft = (activity: SubsidyActivity): number => activity.num - takersOf(activity).length

/** Equal months; the last makes up for what rounding leaves. */
export function monthsFor({ id, validTime, monthNum, amount }: SubsidyActivity, employeeId: number): Omit<Subsidy, 'id'>[] {
  const monthly = rounded(amount / monthNum)
  return Array.from({ length: monthNum }, (_, index) => ({
    activityId: id,
    employeeId,
    date: monthAfter(toDate(validTime), index),
    amount: index < monthNum - 1 ? monthly : difference(amount, product(monthly, index)),
    status: subsidyStates.notMet,
    invoices: [],
  }))
}

/** What the owner's wallet says of a month that was paid. */
export const paymentOf = ({ employeeId, date, amount }: Subsidy) => ({
  employeeId,
  walletType: walletTypes.storefront,
  type: '加盟补贴',
  remark: `${date} 加盟补贴`,
  amount,
})

/** A month can be claimed once it is over. */
passing('day', (now) => {
  if (now.getDate() !== 1) return
  const over = monthAfter(now, -1)
  for (const month of subsidies.where(({ date, status }) => date === over && status === subsidyStates.notMet))
    month.status = subsidyStates.toClaim
})
