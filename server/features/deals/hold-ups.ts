import { changingSplit, confirmedAtStep, dealStages, dealStates } from '../../../src/api/codes/deals'
import { departmentTypes } from '../../../src/api/codes/people'
import { waitingApplications } from '../../common/approvals/applications'
import { departments, standing } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { distributionsOf, type TransactionReport } from '../../common/records/deals'
import { openMonthsOf } from './invoices/invoices'

/** What somebody has against the split of a report. */
export interface Objection {
  reportId: number
  pictures: string[]
}
export const objectionKind = '成交报告业绩异议审批'

export const objectionsTo = ({ id }: TransactionReport) =>
  waitingApplications<Objection>(objectionKind).filter(({ about }) => about.reportId === id)

/** Its split is being objected to, or was so with success and still has to be made anew. */
export const isDisputed = (deal: TransactionReport): boolean => deal.toBeSharedAnew === true || objectionsTo(deal).length > 0

/** Its sharers may give their word: at its step, or where there is none, from the beginning on. */
export const awaitsSharers = (deal: TransactionReport): boolean =>
  deal.status === dealStates.underWay &&
  (!confirmedAtStep(deal) || deal.detailStatus === dealStages.confirming) &&
  deal.auditStatus !== changingSplit &&
  !isDisputed(deal)

function disputes(deal: TransactionReport) {
  const waiting = objectionsTo(deal).map(({ applyEmployeeId }) => ({ employeeName: nameOf(applyEmployeeId), progress: '审批中' }))
  return deal.toBeSharedAnew ? [...waiting, { employeeName: '', progress: '异议已通过，待办公室重新分成' }] : waiting
}

/** The months before a deal for which a store has written no invoice. The network's own departments write none. */
const monthsToInvoice = (deptId: number, { signingTime }: TransactionReport) => openMonthsOf(deptId, signingTime.slice(0, 7))

/** What stands between a report whose money has come in and its payout. An objection is told from its first day. */
export function unpaidReasons(deal: TransactionReport) {
  const waits = deal.status === dealStates.underWay && deal.detailStatus >= dealStages.confirming && deal.detailStatus < dealStages.paid
  const shares = waits ? distributionsOf(deal.id) : []
  // What an ended store still owed, the one that took it over sees to.
  const stores = [...new Set(shares.flatMap(({ deptId }) => (departments.get(deptId) ? standing(deptId) : [])))].filter(
    ({ deptType }) => deptType === departmentTypes.franchiseStore,
  )
  return {
    deptNotInvoicedList: stores.flatMap(({ id, deptName }) => monthsToInvoice(id, deal).map((changeDate) => ({ deptName, changeDate }))),
    deptAlipayList: stores.filter((one) => one.withoutAlipay).map(({ id, deptName }) => ({ id, deptName })),
    notConfirmedList: shares.filter((one) => !one.confirmFlag).map(({ employeeId, employeeName }) => ({ employeeId, employeeName })),
    disputeList: disputes(deal),
  }
}

export const mayBePaid = (deal: TransactionReport): boolean => Object.values(unpaidReasons(deal)).every((reasons) => !reasons.length)
