/*
 * Tells the type checker what the customer requests answer, by merging their names into the
 * `Replies` interface of the api. It holds types alone and does nothing at run time. The row types
 * come from the features that show them, so a changed row type is checked against its request as
 * well.
 */
import type { PageReply } from '@/controls/lists/load'
import type { CustomerChoice } from '@/controls/pickers/customers/customers'
import type { Customer, Wishes, CustomerFollow } from './customer'
import type { CustomerContract, CustomerOperationRecord, NewHouseReport, TakeLook } from './detail/records'
import type { Plate } from './matching/districts'
import type { HousePage } from './matching/houses'
import type { CustomerFollowPlan } from './plans/plan'
import type { PoolCustomerRow } from './pool/pool'

/**
 * The imports above make this a module, and so the block extends the existing interface instead of
 * declaring a module of its own.
 */
declare module '@/api/replies' {
  interface Replies {
    getCustomerResourceOfNeedFollow: DueByGrade | null
    getHouseResourceOfNeedFollow: DueByGrade | null
    getCustomerList: Page<Customer & CustomerChoice>
    /**
     * Unlike most of its neighbours, this answer is typed without null, so the compiler asks for
     * no check before its fields are read.
     */
    getCustomerDetail: Customer
    selectByCustomerId: Wishes
    getCustomerFollowByCustomerId: PageReply<CustomerFollow>
    getCustomerFollowPlanByCustomerId: PageReply<CustomerFollowPlan>
    getTakeLookByCustomerId: PageReply<TakeLook>
    getReportByCustomerId: PageReply<NewHouseReport>
    getCustomerDistributeRecord: PageReply<CustomerOperationRecord>
    getCityInfoByCityId: { list: { cityAreaId: number; cityAreaName: string | null }[] | null } | null
    getALLCustomerFollow: PageReply<CustomerFollow>
    getCustomerContractList: CustomerContract[] | null
    getCustomerFollowPlan: PageReply<CustomerFollowPlan>
    getCustomerFollowPlanById: CustomerFollowPlan | null
    getEffectiveCustomer: Record<string, number> | null
    getEmployeeDeptHierarchy: { id: number; deptName: string | null }[] | null
    /**
     * Four requests share `HousePage`, which lets both kinds in `houseKinds` offer the same
     * `load`.
     */
    getHouseByCustomerldAndRequires: HousePage
    getPlateInfoByCityAreaId: { list: Plate[] | null } | null
    /**
     * Null can stand for the whole answer or for its list alone; readers have to allow for both.
     */
    getPublicCustomerDeptList: { list: PoolCustomerRow[] | null; hasNextPage: boolean | null } | null
    selectAllHouseResourceNewCustomer: HousePage
    selectCustomerIntentionNewHouseInfo: HousePage
    selectSecondHouseInfo: HousePage
    /** The address of the draft. */
    viewCustomerContract: string | null
  }
}

/** A customer or a listing that is due for a follow-up. */
export interface DueFollowRow {
  id: number
  name: string | null
  avatarUrl: string | null
  /** Of the last follow-up. */
  followTime: string | null
}
/**
 * The key is the grade. A grade may hold null, and one that isn't in the answer reads as
 * undefined.
 */
export type DueByGrade = Record<string, DueFollowRow[] | null>
