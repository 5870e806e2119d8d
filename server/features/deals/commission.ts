import { deptName, levelOf } from '../../common/departments/organisation'
import { employees, headOf, type Employee } from '../../common/people/people'
import { commissionCosts, commissionShares } from '../../limits'
import type { Distribution, TransactionReport } from './deals'

type Share = Omit<Distribution, 'id'>

const cents = (amount: number) => Math.round(amount * 100) / 100

/** How the commission of a report is split when it is filed: first the costs, then each sharer with those above him. */
export function splitOf(report: TransactionReport): Share[] {
  const { totalCommission, commissionSharingRatio: tax, commissionMessage } = report
  const row = (performanceType: number, ratio: number, person?: Employee, distributionDescribe = ''): Share => ({
    transactionReportId: report.id,
    employeeId: person?.id ?? 0,
    employeeName: person?.name ?? '',
    deptName: person ? deptName(person.employeeDept) : '',
    performanceType,
    commissionSharingRatio: Number(ratio.toFixed(4)),
    confirmFlag: person ? 0 : 1,
    receiptAmount: cents(totalCommission * ratio),
    paidPerformance: 0,
    deductionAmount: 0,
    paidAmount: 0,
    issuedAmount: 0,
    thisActualIssue: 0,
    distributionDescribe,
  })
  const { platform, shared } = commissionCosts
  const left = 1 - tax - platform - shared
  return [
    row(9, tax, undefined, '税费'),
    row(10, platform, undefined, '平台费'),
    row(8, shared, undefined, '公摊费'),
    ...commissionMessage.flatMap(({ employeeId, ratio }) => {
      const agent = employees.get(employeeId)
      if (!agent) return []
      const above = [
        [4, commissionShares.storeOwner, headOf(levelOf(agent.employeeDept, 0)?.id)],
        [1, commissionShares.director, headOf(levelOf(agent.employeeDept, 2)?.id)],
        [21, commissionShares.deputy, headOf(levelOf(agent.employeeDept, 7)?.id)],
        [5, commissionShares.recruiter, employees.get(agent.masterId)],
      ] as const
      const sharers = above.filter(([, , person]) => person && person.id !== agent.id)
      const own = 1 - sharers.reduce((sum, [, share]) => sum + share, 0)
      return [row(6, left * ratio * own, agent), ...sharers.map(([type, share, person]) => row(type, left * ratio * share, person))]
    }),
  ]
}

/** The amounts of a share once it is paid: something is kept back, and the rest comes in two payouts. */
export function settled({ receiptAmount, employeeId }: Pick<Distribution, 'receiptAmount' | 'employeeId'>): Partial<Distribution> {
  if (!employeeId) return {}
  const part = (share: number) => cents(receiptAmount * share)
  return {
    confirmFlag: 1,
    paidPerformance: part(0.96),
    deductionAmount: part(0.04),
    paidAmount: part(0.92),
    issuedAmount: part(0.55),
    thisActualIssue: part(0.37),
  }
}
