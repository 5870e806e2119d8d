import type { Certificate } from '@/controls/papers/certificates'
import type { Value } from '@/runtime/text/values'
import type { StoredLease } from './lease/lease'
import type { ContractInfo, EsignContract } from './mine/contracts'
import type { Address } from './mine/signing'

declare module '@/api/replies' {
  interface Replies {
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
    getOrderInfoByRecordId: { list: CustomerCommissionOrder[] | null } | null
  }
}

export interface CustomerCommissionOrder extends Record<'tradeNo' | 'createDate' | 'moneyType' | 'source' | 'tradeStatus', string | null> {
  id: number
  receiptAmount: Value
}
