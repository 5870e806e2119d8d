import type { Value } from '@/runtime/text/values'
import type { Benchmark } from './rankings/benchmarks'
import type { Performance } from './rankings/performance'

declare module '@/api/replies' {
  interface Replies {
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
  id?: number
  name?: string | null
  url?: string | null
  deptName: string | null
  commission: Value
}

export type CreatedAmounts = Record<'newAmount' | 'secondAmount' | 'leaseAmount', number | null>

export interface Company {
  companyId: number
  companyName: string | null
  cityId: number | null
}

export interface ChildDepartment {
  id: number
  deptName: string | null
}

export interface TrendPoint {
  date: string | null
  data: Partial<Record<'a' | 'b' | 'c' | 'd', number | null>> | null
}
