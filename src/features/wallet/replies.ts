import type { PageReply } from '@/controls/lists/load'
import type { DeductionDetailRecord } from '@/features/deals'
import type { HouseDepositRecord } from '@/features/listing-entry'
import type { Value } from '@/runtime/text/values'
import type { WalletAccount } from './account'
import type { AlipayBinding } from './balance/binding'
import type { DonationRecord } from './donations/donations'
import type { BrokerSalaryRecord } from './salary/salary'
import type { FranchiseSubsidyActivity, FranchiseSubsidyRecord } from './subsidies/subsidies'

declare module '@/api/replies' {
  interface Replies {
    getAmount: WalletAccount | null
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
    selectAmountRecordList: WithdrawalRecord[] | null
    shopOwnerList: StoreOwner[] | null
  }
}

export interface PayoutAccount {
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
