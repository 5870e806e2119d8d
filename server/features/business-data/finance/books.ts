import { applicationStates } from '../../../../src/api/codes/approvals'
import { dealStates } from '../../../../src/api/codes/deals'
import { difference, product, rounded, sum } from '../../../../src/runtime/text/money'
import type { Application } from '../../../common/approvals/application-kinds'
import { applications } from '../../../common/approvals/applications'
import { companyOf, type Company } from '../../../common/departments/companies'
import { sumOf } from '../../../common/figures/fen'
import { distributionsOf, transactionReports, type TransactionReport } from '../../../common/records/deals'
import { groupBy } from '../../../core'
import { reimbursements } from '../../approvals/expenses/reimbursements'
import { moneyOfDeal, type Receipt } from '../../rental-contracts/payments/receipts'

/** What is still open stands on the day of signing, what came in or went out on the day it did. */
export type Account =
  | 'commissionDue'
  | 'taxDue'
  | 'sharesDue'
  | 'commissionIn'
  | 'taxIn'
  | 'handoverDeposit'
  | 'sharesPaid'
  | 'customerCare'
  | 'services'
  | 'expenses'
  /** What was kept back of the shares that were paid. */
  | 'keptBack'

/** An amount in a company's books, and the paper that it comes from. */
export interface Booking {
  account: Account
  day: string
  amount: number
  deal?: TransactionReport
  application?: Application
}

/** Costs of a split, by `performanceType`. */
const costs = { tax: [9], customerCare: [16], services: [8, 10, 12] }

const isDeposit = ({ moneyType }: Receipt) => moneyType === '交房保证金'

/** The tax and a handover deposit are parts of what the parties pay; the commission is the rest. */
function bookingsOfDeal(deal: TransactionReport, today: string): Booking[] {
  const book = (account: Account, moment: string, amount: number): Booking => {
    const day = moment.slice(0, 10)
    return { account, day: day < today ? day : today, amount, deal }
  }
  const split = distributionsOf(deal.id)
  const cost = (kind: keyof typeof costs) =>
    sumOf(
      split.filter((one) => costs[kind].includes(one.performanceType)),
      'receiptAmount',
    )

  function takings(): Booking[] {
    const tax = cost('tax')
    /** The tax on the first so many yuan that come in. */
    const taxOn = (amount: number) => rounded(product(tax, Math.min(1, amount / deal.totalCommission)))
    let soFar = 0
    const days = [...groupBy(moneyOfDeal(deal).received, ({ time }) => time.slice(0, 10))]
    const received = days.flatMap(([day, receipts]) => {
      const before = soFar
      soFar = sum(soFar, sumOf(receipts, 'receiptAmount'))
      const [taxed, deposit] = [difference(taxOn(soFar), taxOn(before)), sumOf(receipts.filter(isDeposit), 'receiptAmount')]
      return [
        book('commissionIn', day, difference(soFar, before, deposit, taxed)),
        book('taxIn', day, taxed),
        book('handoverDeposit', day, deposit),
      ]
    })
    const open = difference(deal.totalCommission, soFar)
    if (open > 0) {
      const taxDue = difference(tax, taxOn(soFar))
      return [...received, book('commissionDue', deal.signingTime, difference(open, taxDue)), book('taxDue', deal.signingTime, taxDue)]
    }
    const [allIn = ''] = days.at(-1) ?? []
    return [...received, book('customerCare', allIn, cost('customerCare')), book('services', allIn, cost('services'))]
  }

  function payouts(): Booking[] {
    const shares = split.filter((one) => one.employeeId)
    const settled = shares.filter((one) => one.payTime)
    const day = settled[0]?.payTime ?? ''
    const paid = sum(sumOf(settled, 'issuedAmount'), sumOf(settled, 'thisActualIssue'))
    const keptBack = difference(sumOf(settled, 'receiptAmount'), sumOf(settled, 'paidAmount'))
    return [
      book('sharesDue', deal.signingTime, difference(sumOf(shares, 'receiptAmount'), paid, keptBack)),
      book('sharesPaid', day, paid),
      book('keptBack', day, keptBack),
    ]
  }

  return [...takings(), ...payouts()].filter(({ amount }) => amount !== 0)
}

const bookingOfExpense = (application: Application): Booking => ({
  account: 'expenses',
  day: application.steps.at(-1)!.approveTime.slice(0, 10),
  amount: sum(...(reimbursements.get(application.recordId)?.items ?? []).map(({ amount }) => amount)),
  application,
})

export const dealsOf = ({ id }: Company) => transactionReports.where((one) => one.companyId === id && one.status !== dealStates.voided)

/** Everything in a company's books. Nothing of it is stored: it is read from its deals and the passed expenses of its store. */
export function booksOf(company: Company, today: string): Booking[] {
  const expenses = applications.where(
    (one) => one.type === '报销' && one.status === applicationStates.passed && companyOf(one.deptId, one.applyTime) === company,
  )
  return [...dealsOf(company).flatMap((deal) => bookingsOfDeal(deal, today)), ...expenses.map(bookingOfExpense)]
}
