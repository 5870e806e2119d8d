/*
 * Gives the operations of this feature their reply types by merging entries into the shared
 * Replies interface, keyed by operation name. Callers that name an operation thereby get its data
 * typed without a cast. The shapes come partly from the modules that use them and partly from the
 * interfaces below. Null is allowed widely, for whole replies as well as for lists and fields, so
 * callers have to handle it at each level.
 */
import type { PageReply } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'
import type { FinanceSeries, Sides } from './finance/statements'
import type { Benchmark } from './rankings/benchmarks'
import type { Performance } from './rankings/performance'
import type { SecondHandRecord } from './second-hand/records'

declare module '@/api/replies' {
  interface Replies {
    /**
     * The figures are keyed by name with no fixed set of keys, so the compiler can't catch a
     * misspelt one.
     */
    getNewHouseData: Record<string, number | null> | null
    getCustomerData: Record<string, number | null> | null
    getNewHouseDataChart: TrendPoint[] | null
    getCustomerChart: TrendPoint[] | null
    /**
     * People are grouped under string keys, and a group may be null instead of empty.
     */
    getNewHouseEmployeeDetails: Record<string, Person[] | null> | null
    getCustomerEmployeeDetails: Record<string, Person[] | null> | null
    getCompanyPropertyProfit: FinanceSeries | null
    getCompanyRevenueProfit: FinanceSeries | null
    getCompanyRealProfit: FinanceSeries | null
    /**
     * The three breakdowns share one shape, which lets a single screen show any statement.
     */
    getCompanyPropertyProfitDetails: Sides | null
    getCompanyReceivableProfitDetails: Sides | null
    getCompanyRealProfitDetails: Sides | null
    getTakeLookDateInfo: PageReply<SecondHandRecord>
    houseResourceDetailOperationData: PageReply<SecondHandRecord>
    shopDetailOperationData: PageReply<SecondHandRecord>
    buildingDetailOperationData: PageReply<SecondHandRecord>
    employeeCommentDetailOperationData: PageReply<SecondHandRecord>
    keyDetailOperationData: PageReply<SecondHandRecord>
    taskDetailOperationData: PageReply<SecondHandRecord>
    /**
     * One department's own totals, in contrast to getTotalCommissionRanking, which returns the
     * rows ranked below it.
     */
    selectDeptNewCommissionRanking: Performance | null
    /** The best by the kind of their work. */
    secondRankings: Record<string, Benchmark[] | null> | null
    getTotalCommissionRanking: RankedPerformance[] | null
    getTotalCreateAServant: CreatedAmounts | null
    getCompanyInfoByEmId: Company[] | null
    selectChildren: ChildDepartment[] | null
    getCommissionChart: TrendPoint[] | null
    getCharts: TrendPoint[] | null
  }
}

/** A department, or a person with his. */
export interface RankedPerformance {
  /**
   * Optional along with name and url, since departments and people share this row; deptName and
   * commission are present in both, though either may be null.
   */
  id?: number
  name?: string | null
  url?: string | null
  deptName: string | null
  commission: Value
}

type CreatedAmounts = Record<'newAmount' | 'secondAmount' | 'leaseAmount', number | null>

export interface Company {
  companyId: number
  companyName: string | null
  cityId: number | null
}

export interface ChildDepartment {
  id: number
  deptName: string | null
}

/** Of a department, with how many of something he has. */
export interface Person {
  url: string | null
  name: string | null
  role: string | null
  total: number | null
}

export interface TrendPoint {
  date: string | null
  /**
   * Up to four values for one date. A key can be absent or null, and the whole record can be null,
   * so a reader has to allow for all three.
   */
  data: Partial<Record<'a' | 'b' | 'c' | 'd', number | null>> | null
}
