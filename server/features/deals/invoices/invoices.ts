import { dealStates, invoiceStates } from '../../../../src/api/codes/deals'
import { departments } from '../../../common/departments/organisation'
import { distributions, transactionReports, type Distribution } from '../../../common/records/deals'
import { picture, table, type Row } from '../../../core'

/** The invoice by which a department gets back what was withheld from its shares of a month. */
interface RebateInvoice extends Row {
  deptId: number
  month: string
  pictures: string[]
}

export const rebateInvoices = table<RebateInvoice>('rebateInvoices', { from: 1_590_001 })

export const dealOf = (share: Distribution) => transactionReports.the(share.transactionReportId)

/** The month that a share was settled in, and is invoiced for. */
export const monthOf = ({ payTime = '' }: Distribution) => payTime.slice(0, 7)

export const lacksInvoice = ({ invoice }: Distribution) => !invoice || invoice.status === invoiceStates.open

const sharesBookedTo = distributions.by((one) => one.deptId)

/** Its own, and those of ended stores whose people it took over: it writes their invoices, too. */
const sharesOfDepartment = (deptId: number): Distribution[] => [
  ...sharesBookedTo(deptId),
  ...departments.where(({ mergedInto }) => mergedInto === deptId).flatMap(({ id }) => sharesOfDepartment(id)),
]

export const settledSharesOf = (deptId: number) => sharesOfDepartment(deptId).filter((one) => one.payTime)

/** Settled, and still to be invoiced. */
export const openSharesOf = (deptId: number) => settledSharesOf(deptId).filter(lacksInvoice)

/** The months before this one for which a department still has to write an invoice. */
export const openMonthsOf = (deptId: number, before: string): string[] =>
  [...new Set(openSharesOf(deptId).map(monthOf))].filter((month) => month < before).sort()

/** A store owner who has no account to play writes his invoices as soon as a month is over. */
export function invoiceMonthsBefore(today: string, deptId: number): void {
  for (const share of openSharesOf(deptId))
    if (monthOf(share) < today.slice(0, 7))
      share.invoice = { status: invoiceStates.handedIn, pictures: [picture('paper', share.id, '增值税发票')] }
}

/** Settled shares whose withheld part was not asked back by a rebate invoice. */
export const unrebatedSharesOf = (deptId: number) =>
  settledSharesOf(deptId).filter(
    ({ rebated, invoice, receiptAmount, paidPerformance }) =>
      !rebated && invoice?.status !== invoiceStates.rebated && receiptAmount > paidPerformance,
  )

/** Neither settled nor invoiced. */
export const unsettledSharesOf = (deptId: number) =>
  sharesOfDepartment(deptId).filter((one) => !one.payTime && lacksInvoice(one) && dealOf(one).status !== dealStates.voided)
