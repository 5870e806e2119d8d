import type { PageReply } from '@/controls/lists/load'
import type { HouseFacts, SentRecord } from './form/sent'
import type { UnilateralContractRow } from './lists/rows'

declare module '@/api/replies' {
  interface Replies {
    getEmpInitUnilateralContract: PageReply<UnilateralContractRow>
    getUnilateralContractListByDeptIds: PageReply<UnilateralContractRow>
    getLandlordByHouseId:
      | (Record<'landlord1Phone' | 'landlordIdCardUrl' | 'authorizationUrl', string | null> & {
          /** The last day of the lease that the flat is under. */
          leasedUntil?: string | null
        })
      | null
    unilateralContractAuthority: { status: number | null; msg: string | null } | null
    /** JSON text with the address of its page. */
    viewUnilateralContract: string | null
    getFddUnilateralRecordInfoById: SentRecord & HouseFacts
    getDeptTreeByEmpId: DepartmentNode[] | null
  }
}

export interface DepartmentNode {
  id: number
  label: string | null
  children?: DepartmentNode[] | null
}
