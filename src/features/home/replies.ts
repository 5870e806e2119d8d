/*
 * Types the data that the home feature's server operations answer, by merging their names into the
 * Replies interface of '@/api/replies'. It exists for the compiler alone and leaves nothing at run
 * time. Where a type includes null, whoever reads the answer has to handle null too.
 */
import type { AppUpdate } from '@/runtime/update'
import type { CityChart, DealRow } from './figures/city'
import type { Entry } from './figures/leaders'
import type { ListingCounts, Personnel, ReportCounts } from './figures/overview'
import type { Achiever, CommissionPage } from './rankings/rankings'

declare module '@/api/replies' {
  interface Replies {
    findAchievementData: Record<string, Achiever[]>
    findBenchmarkingData: Record<string, Entry | null>
    findDeptByCityId: number | null
    newHomeReportingData: ReportCounts
    findUsedAndRented: ListingCounts
    findPersonnelData: Personnel[]
    getHouseTradeChart: CityChart
    getHouseTradeDataOfDay: DealRow[]
    getAPPVersion: AppUpdate | null
    getCommissionRank: CommissionPage[]
    findNewHousingData: HotEstate[]
  }
}

interface HotEstate {
  coverUrl?: string | null
  name: string | null
  areaName?: string | null
  reportNum: number | null
  lookNum: number | null
  successNum: number | null
}
