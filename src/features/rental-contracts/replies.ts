import type { Certificate } from '@/controls/papers/certificates'
import type { Value } from '@/runtime/text/values'
import type { StoredLease } from './lease/lease'
import type { ContractInfo, EsignContract, RelatedContract } from './mine/contracts'
import type { Address } from './mine/signing'
import type { Payer } from './payment/ChooseParties.vue'

declare module '@/api/replies' {
  interface Replies {
    /** JSON text with the address of its page. */
    viewRentHouseContract: string | null
    getAccountInfoByCityId: { companyName?: string | null } | null
    getCommissionReceipt: string | null
    getContractInfo: ContractInfo | null
    getPropertyCertificateListByHouseId: Certificate[] | null
    getSigningRentHouseNew: StoredLease | null
    toSignUp: Address
    userAuthenticationType: Address
    userToSignUp: Address
    downLoadContract: { downloadUrl: string | null } | null
    toPersonalSignUp: Address
    viewContract: string | null
    getSignatureByEmployeeUuid: (Page<EsignContract> & { endRow: number | null }) | null
    getContractByEmployee: Page<RelatedContract> | null
    getSignList: Payer[] | null
    saveCustomerCommissionOrder: PlacedOrder | null
    saveWechatCustomerCommissionOrder: PlacedOrder | null
    /** How the order stands: "TRADE_SUCCESS" once it is paid. */
    getCustomerCommissionOrderNew: string | null
    getWechatPayOrderStatus: string | null
    getOrderInfoByRecordId: CollectedPayments | null
  }
}

/** What the payer scans, and what the order is asked after by. */
export type PlacedOrder = Record<'url' | 'orderNo', string | null>

export interface CollectedPayments {
  list: CustomerCommissionOrder[] | null
  /** What the parties owe by kind of money, and what of it is open. */
  receivables?: ({ moneyType: string | null } & Record<'receiptAmount' | 'openAmount', Value>)[] | null
  /** Somebody was given a code that he may still pay. */
  isAwaited?: boolean | null
}

export interface CustomerCommissionOrder extends Record<'tradeNo' | 'createDate' | 'moneyType' | 'source' | 'tradeStatus', string | null> {
  id: number
  receiptAmount: Value
}
