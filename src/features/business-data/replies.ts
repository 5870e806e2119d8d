import type { Benchmark } from './rankings/benchmarks'
import type { Performance } from './rankings/performance'

declare module '@/api/replies' {
  interface Replies {
    selectDeptNewCommissionRanking: Performance | null
    /** The best by the kind of their work. */
    secondRankings: Record<string, Benchmark[] | null> | null
  }
}
