/*
 * Ties the name of each deals request to the type of its reply, so that a call such as
 * `api.selectTaxRebate` gives typed data. It consists of types alone and does nothing at run time.
 * Most replies may be null, which makes callers provide for an empty answer.
 */
import type { PageReply } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'
import type { DeductionDetailRecord, DeductionRecord } from './deductions/deduction'
import type { SharerGroups, SplitBySides } from './detail/split-cards'
import type { Prefilled } from './filing/report-form'
import type { ChannelInvoicingInfo, InvoicedShare, InvoiceMonth, SettledCompany, UnsettledCompany } from './invoices/billing'
import type { Pictures } from './pictures'
import type { TransactionReport } from './report'
import type { CommissionDistribution } from './split/split'
import type { Lease } from './steps'

/**
 * Merges into the existing interface instead of replacing it. This works because the file has
 * imports and exports and so is a module itself; a name declared elsewhere in `Replies` needs the
 * same type here.
 */
declare module '@/api/replies' {
  interface Replies {
    // Reports
    getTransactionReportListForAgent: PageReply<TransactionReport>
    getTransactionReportForAgent: TransactionReport | null
    getTransactionReportByIdOld: TransactionReport | null
    getTransactionReportByIdLease: Lease | null
    getCommissionRevenueListForApp: { amountMap: Record<'receiptAmount' | 'paymentAmount', Value> | null } | null
    getCommissionRealListForApp: { amount: Record<'amount' | 'paidInAmount', Value> | null } | null
    getUnpaidReason: UnpaidReasons | null

    // Their split
    getCommissionDistributionListForAgent: CommissionDistribution[] | null
    getCommissionDistributionListByTenant: SplitBySides | null
    getCommissionDistributionPublicList: { commissionDistributionPublic: CommissionDistribution[] | null }[] | null
    getCommissionListForAgent: SharerGroups | null

    // Filing one
    getTransactionReportByFddContractId: Prefilled | null
    getUniTransactionReportByFddContractId: Prefilled | null
    isGroupPlateInTransport: number | null
    getHouseRatio: Value
    /** The id of the report. */
    saveTransactionReport: number | null
    /**
     * Filing chooses this one for a sale and the one above otherwise, and treats null as a
     * failure.
     */
    saveSecondTransactionReport: number | null
    getCustomerLists: { list: DealCustomer[] | null } | null

    // Invoices
    getChannelInvoicingInfo: ChannelInvoicingInfo | null
    channelInvoice: Pictures
    /**
     * The outer `list` is handed to the pager; `hashMap` and `taxRebateData` give the totals and
     * the rebate rows.
     */
    selectTaxRebate: InvoiceMonth | null
    selectTaxRebateListDetails: { list: InvoicedShare[] | null } | null
    getUnsettledNotInvoicedDetails: { list: InvoicedShare[] | null } | null
    getSettledNotInvoiced: SettledCompany[] | null
    getUnsettledNotInvoiced: UnsettledCompany[] | null

    // Deductions
    getDeductionRecordList: PageReply<DeductionRecord>
    getOwnDeductionRecordList: PageReply<DeductionRecord>
    getDeductionRecordDetails: DeductionRecord | null
    getDetailsRecordList: PageReply<DeductionDetailRecord>
  }
}

/** Why a payout has to wait. */
export interface UnpaidReasons {
  /**
   * Each of the three lists can be null as well as empty, so neither case may be read as a reason
   * to wait.
   */
  deptNotInvoicedList: { deptName: string | null; changeDate?: string | null }[] | null
  deptAlipayList: { deptName: string | null }[] | null
  /**
   * The rows are left untyped: they can be counted, but reading a field needs a check first.
   */
  notConfirmedList: unknown[] | null
  /** Objections to the split that are not settled. */
  disputeList?: { employeeName: string | null; progress: string | null }[] | null
}

/**
 * Only the id is sure to be there; the three texts can be null and need a fallback where they are
 * shown.
 */
export type DealCustomer = { customerId: number } & Record<'customerName' | 'customerPhone' | 'customerSource', string | null>
