/*
 * Answers the requests that read deal reports: the searchable list, a single report, its shares in
 * several groupings, and the amounts and reasons around its commission. The list starts from the
 * caller's own deals and shares, while the other requests go through `askedDeal` and shape what it
 * returns. Nothing is changed here. Rows are built by the shared view functions, so the same share
 * looks alike in each grouping.
 */
import {
  commissionStates,
  confirmations,
  dealOrders,
  dealRelations,
  dealSides,
  dealStates,
  hasChannel,
  shareConfirmations,
} from '../../../src/api/codes/deals'
import type { FieldOf } from '../../../src/api/requests'
import { companies } from '../../common/departments/companies'
import { distributionsOf, transactionReports, type Distribution, type TransactionReport } from '../../common/records/deals'
import { answer, groupBy, newest, own, pageOf, type Call } from '../../core'
import { askedDeal, sharesOf } from './access'
import { channelAmount, dealRecord, receivableOf, receivedOf, shareRow } from './deal.view'
import { awaitsSharers, unpaidReasons } from './hold-ups'

type Order = (one: TransactionReport, other: TransactionReport) => number
/**
 * Swaps the two arguments, which turns an order round without touching the dates.
 */
const reversed =
  (order: Order): Order =>
  (one, other) =>
    order(other, one)
const orders: Record<string, Order> = {
  [dealOrders.signedLast]: newest('signingTime'),
  [dealOrders.signedFirst]: reversed(newest('signingTime')),
  [dealOrders.filedFirst]: reversed(newest('submitTime')),
}

/**
 * A deal is the caller's if he filed it or, unless `relation` asks for the agent's only, if he has
 * a share in it. A zero deal type or commission status sets no limit. Asking for a commission
 * status drops voided deals, which otherwise stay in the list. An unknown `order` falls back to
 * the latest submitted first, and an empty search text matches every name.
 */
function found(call: Call): TransactionReport[] {
  const [words, dealType, commissionStatus] = [call.text('searchText'), call.number('dealType'), call.number('commissionStatus')]
  const isMine = (deal: TransactionReport) =>
    deal.employeeId === call.me.id || (call.number('relation') !== dealRelations.agent && sharesOf(deal, call.me.id).length > 0)
  const settlement = ({ status }: TransactionReport) => (status === dealStates.settled ? commissionStates.settled : commissionStates.open)
  return transactionReports
    .where(
      (deal) =>
        isMine(deal) &&
        (!dealType || deal.dealType === dealType) &&
        (!commissionStatus || (deal.status !== dealStates.voided && settlement(deal) === commissionStatus)),
    )
    .filter(({ customerName, employeeName, estateName }) => [customerName, employeeName, estateName].some((name) => name.includes(words)))
    .sort(own(orders, call.text('order')) ?? newest('submitTime'))
}

/** Whether he has confirmed his shares, or should, in the two opposite codes of the lists. */
function confirmationOf(deal: TransactionReport, employeeId: number) {
  const shares = sharesOf(deal, employeeId)
  // `every` is true for an empty list, so the length must be checked as well. One share still
  // unconfirmed makes the whole answer "not given".
  const isGiven = shares.length > 0 && deal.status !== dealStates.voided && shares.every((one) => one.confirmFlag)
  // Both codes are null for someone without a share, and for a deal that isn't waiting for its
  // sharers.
  if (!isGiven && (!shares.length || !awaitsSharers(deal))) return { confirmFlag: null, shareConfirmation: null }
  const now = isGiven ? 'given' : 'awaited'
  return { confirmFlag: confirmations[now], shareConfirmation: shareConfirmations[now] }
}

const askedShares = (call: Call) => distributionsOf(askedDeal(call).id)

/** The rows of each sharer, and those of a side that are nobody's. */
const groupsOf = (shares: Distribution[]) =>
  [...groupBy(shares, (one) => `${one.tenant} ${one.belongingEmployeeId}`).values()].map((group) => group.map(shareRow))

/**
 * Two request names lead to this one answer. The deal's id comes in the field `id` here, which has
 * to be named to `askedDeal`.
 */
const report = (call: Call<FieldOf<'getTransactionReportForAgent'>>) => dealRecord(askedDeal(call, 'id'))

answer({
  getTransactionReportListForAgent: (call) =>
    pageOf(found(call), call.data, (deal) => ({ ...dealRecord(deal), ...confirmationOf(deal, call.me.id) })),
  getTransactionReportForAgent: report,
  getTransactionReportByIdOld: report,
  getTransactionReportByIdLease(call) {
    const { totalCommission, rentMoney } = askedDeal(call, 'id')
    return { totalCommission, rentMoney }
  },

  getCommissionRevenueListForApp: (call) => ({ amountMap: receivableOf(askedDeal(call)) }),
  getCommissionRealListForApp: (call) => ({ amount: receivedOf(askedDeal(call)) }),
  getUnpaidReason: (call) => unpaidReasons(askedDeal(call)),

  getCommissionDistributionListForAgent: (call) => askedShares(call).map(shareRow),
  // Only rows that derive from an employee are grouped here. The remaining rows are what
  // `getCommissionDistributionPublicList` gives.
  getCommissionListForAgent: (call) =>
    groupsOf(askedShares(call).filter((one) => one.belongingEmployeeId)).map((commissionDistributions) => ({ commissionDistributions })),
  getCommissionDistributionPublicList: (call) => [
    {
      commissionDistributionPublic: askedShares(call)
        .filter((one) => !one.belongingEmployeeId)
        .map(shareRow),
    },
  ],
  // Here the side decides, not the employee: a row is public only if it has no `tenant`. A row
  // that belongs to a side but to nobody stays with its side, though the public list above counts
  // it as public.
  getCommissionDistributionListByTenant(call) {
    const shares = askedShares(call)
    const of = (tenant: Distribution['tenant']) => shares.filter((one) => one.tenant === tenant)
    return { public: of(undefined).map(shareRow), house: groupsOf(of(dealSides.house)), tent: groupsOf(of(dealSides.customer)) }
  },

  // The answer is null if the deal has no channel or its company isn't found.
  getChannelInvoicingInfo(call) {
    const deal = askedDeal(call)
    const company = companies.get(deal.companyId)
    return hasChannel(deal) && company ? { ...company, name: company.companyName, amount: channelAmount(deal) } : null
  },
  channelInvoice: (call) => (askedDeal(call).channelInvoices ?? []).map((url) => ({ url })),
})
