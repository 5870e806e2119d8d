/*
 * Adds the wallet's replies to the shared `Replies` map, so that a call by one of these names has
 * typed data. Features that own a record export its type, and the records without such a home are
 * declared below. All of it is types: nothing is checked while the program runs, which is why so
 * many replies and fields admit null and leave the handling to their readers.
 */
import type { PageReply } from '@/controls/lists/load'
import type { DeductionDetailRecord } from '@/features/deals'
import type { HouseDepositRecord } from '@/features/listing-entry'
import type { Value } from '@/runtime/text/values'
import type { WalletAccount } from './account'
import type { AlipayBinding } from './balance/binding'
import type { DonationRecord, DonationSum } from './donations/donations'
import type { BrokerSalaryRecord } from './salary/salary'
import type { FranchiseSubsidyActivity, FranchiseSubsidyRecord } from './subsidies/subsidies'

/**
 * The imports above make the file a module, and only then does this block extend '@/api/replies'
 * rather than declare it afresh.
 */
declare module '@/api/replies' {
  interface Replies {
    getAmount: WalletAccount | null
    /**
     * Two ways of having no account: the whole reply is null, or it comes with a null
     * `alipayUserId`.
     */
    getAlipayBindAInfo: AlipayBinding | null
    getDepositJoining: Value
    getFranchiseSubsidyList: PageReply<FranchiseSubsidyActivity>
    getFranchiseSubsidyRecordList: FranchiseSubsidyRecord[] | null
    getHouseDepositRecord: PageReply<HouseDepositRecord>
    getHouseQualityMoney: { balance: Value } | null
    getQualityDetails: PageReply<DeductionDetailRecord>
    houseBrokerSalaryDetailByDate: BrokerSalaryRecord | null
    proposeDonateVoluntarilyList: PageReply<DonationRecord>
    getAlipayAccount: PayoutAccount[] | null
    /**
     * A plain array, unlike `getAmountRecordList` below, which comes in pages.
     */
    selectAmountRecordList: WithdrawalRecord[] | null
    shopOwnerList: StoreOwner[] | null
    getInvoicingCompanyInfo: InvoicingCompany | null
    getDonateVoluntarilyRecords: DonationStatistics | null
    getDonateVoluntarilyWallet: DonationFund | null
    getAmountRecordList: PageReply<AmountRecord>
    getFranchiseSubsidyEmList: PageReply<FranchiseSubsidyTaker>
  }
}

interface PayoutAccount {
  id: number
  companyName: string | null
  describe: string | null
}

/** It goes back to the server with whatever else it came with. */
export interface WithdrawalRecord {
  id: number
  amount: Value
  remark: string | null
  recordTime: string | null
}

export interface StoreOwner {
  id: number
  name: string | null
}

/**
 * A null reply means no company and a null field a missing detail, so a reader has to allow for
 * both.
 */
type InvoicingCompany = Record<
  'name' | 'socialCreditCode' | 'account' | 'ticketCategory' | 'depositBank' | 'address' | 'shortNumber',
  string | null
>

interface DonationStatistics {
  list: DonationSum[] | null
  /**
   * A sum of money and not the number of rows: 120.5 is shown as 120.50.
   */
  count: Value
  /** He may see the department's balance. */
  IsManager: boolean | number | null
}

interface DonationBalanceChange {
  id: number
  /**
   * The packed text that `readChange` takes apart; null gives three bare 元 and no description.
   */
  content: string | null
  creatTime: string | null
}

interface DonationFund {
  amount: Value
  donateVoluntarilyRecordsList: DonationBalanceChange[] | null
}

/** One change of the wallet's balance. */
export interface AmountRecord extends Record<'type' | 'remark' | 'recordTime', string | null> {
  walletType: number | null
  amount: Value
  transactionReportId?: number | null
}

/**
 * Two records in one, because the texts may be null while the sums are a `Value`.
 */
export type FranchiseSubsidyTaker = Record<'url' | 'deptName' | 'employeeName' | 'startTime' | 'endTime', string | null> &
  Record<'monthAmount' | 'receivedAmount' | 'totalAmount', Value>
