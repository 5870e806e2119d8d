import type { reportStates } from '@/api/codes/new-houses'
import type { Value } from '@/runtime/text/values'

export type TodayStep = 'report' | 'effective' | 'visit' | 'deal'

/** How many reports took a step today. With the 1 it is this project's, without it that of all projects. */
export type TodayCounts = Record<`${TodayStep}Count${'' | 1}`, Value>

export type TodayReport = { reportId: number } & Record<
  'agentName' | 'newHouseName' | 'company' | 'visitTime' | 'totalPrice' | 'commissionTotal',
  Value
>

/** The steps whose reports can be looked at. */
export type ListedStep = typeof reportStates.visited | typeof reportStates.subscribed
export type TodayReports = Record<`${'newHouseId' | 'allNewHouse'}${ListedStep}`, TodayReport[] | null>
