import { daysOf } from '@/controls/figures/periods'
import type { Value } from '@/runtime/text/values'

/** Parties that came, and units that were sold. */
export type Counts = Record<'visitCount' | 'dealCount', Value>

/** The stock of one building type. It goes back to the server with whatever else it came with. */
export type NewHouseVolume = { type: string | null } & Record<'total' | 'averge' | 'onSale' | 'left' | 'value', Value>

export interface ProjectChoice {
  id: number
  name: string | null
  status: string | null
  city: string | null
  areaName: string | null
}

/** Visits for one deal, as a whole number; nothing unless there were both. */
export const visitsPerDeal = (visits: Value, deals: Value): number | undefined =>
  Number(visits) && Number(deals) ? Math.round(Number(visits) / Number(deals)) : undefined

export type DateRange = [startDate: string, endDate: string]

export function thisMonth(): DateRange {
  const { startTime, endTime } = daysOf('本月')
  return [startTime, endTime]
}
