/*
 * Turns stored deal reports and their split rows into the shape that clients read. The sums are
 * worked out on each call from the revenue and distribution rows, so none of them is kept on the
 * report. Nothing here changes a record: dealRecord and shareRow answer with copies that leave out
 * internal fields.
 */
import { changingSplit } from '../../../src/api/codes/deals'
import { employeeTypes } from '../../../src/api/codes/people'
import { sum } from '../../../src/runtime/text/money'
import { companies } from '../../common/departments/companies'
import { deptName } from '../../common/departments/organisation'
import { sumOf } from '../../common/figures/fen'
import { departmentAt, employees } from '../../common/people/people'
import { distributionsOf, revenuesOf, type Distribution, type Revenue, type TransactionReport } from '../../common/records/deals'
import { reports } from '../new-houses/new-houses'
import { moneyOfDeal } from '../rental-contracts/payments/receipts'
import { receivedInParts } from './developer-money'

const revenueSum = ({ id }: TransactionReport, kind: Revenue['receiptAndPaymentType'], field: 'receiptAmount' | 'paymentAmount') =>
  sumOf(revenuesOf(id, kind), field)

export const receivableOf = (deal: TransactionReport) => ({
  receiptAmount: revenueSum(deal, '应收', 'receiptAmount'),
  paymentAmount: revenueSum(deal, '应收', 'paymentAmount'),
})

/**
 * While the receipts add up to 0, the parts that the developer has paid so far stand in for them.
 * The amount paid in comes from the rows of money paid out.
 */
export const receivedOf = (deal: TransactionReport) => ({
  amount: sumOf(moneyOfDeal(deal).received, 'receiptAmount') || receivedInParts(deal),
  paidInAmount: revenueSum(deal, '实付', 'paymentAmount'),
})

/** The channel party invoices all that goes to people. */
export const channelAmount = ({ id }: TransactionReport) =>
  sumOf(
    distributionsOf(id).filter((one) => one.employeeId),
    'receiptAmount',
  )

/** Who signed the contract looks after the commission; else the staff function of its city. */
const examinerOf = ({ contractHandler, cityId }: TransactionReport) =>
  employees.get(contractHandler) ??
  employees.find((one) => one.type === employeeTypes.office && one.cityId === cityId && one.status === '在职')

/** A report as lists and details answer it. */
export function dealRecord(deal: TransactionReport) {
  // Invoices and change records stay inside. The mark for a pending new split is not sent either,
  // but overrides the audit status. Empty values go out as null where a client expects none, as
  // with a cost status of 0 or a blank transfer time, and the sharers go out as JSON text.
  const { channelInvoices: _pictures, changeRecords: _changes, toBeSharedAnew, ...facts } = deal
  // Also the fallback for the transaction phone, when the project's report names no known employee
  // on the spot.
  const examiner = examinerOf(deal)
  return {
    ...facts,
    auditStatus: toBeSharedAnew ? changingSplit : deal.auditStatus,
    costStatus: deal.costStatus || null,
    commissionMessage: JSON.stringify(deal.commissionMessage),
    signingTime: deal.signingTime.slice(0, 10),
    subscribeTime: deal.subscribeTime.slice(0, 10),
    transferTime: deal.transferTime.slice(0, 10) || null,
    dealCompany: companies.get(deal.companyId)?.companyName,
    employeeCompany: deptName(departmentAt(deal.employeeId, deal.signingTime)),
    commissionExaminePhone: examiner?.phoneNumber,
    transactionPhoneNumber: (employees.get(reports.get(deal.reportId)?.spoterInitialId) ?? examiner)?.phoneNumber,
  }
}

/** What was paid so far is the sum of all payouts, the last one included. */
export const shareRow = ({ invoice: _invoice, ...share }: Distribution) => ({
  ...share,
  issuedAmount: sum(share.issuedAmount, share.thisActualIssue),
  name: share.employeeName,
})
