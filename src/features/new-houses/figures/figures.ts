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

/** The figures of a project are asked for by days without leading zeros: "2026-12-1". */
export const sentRange = (range: DateRange) => {
  const [startDate, endDate] = range.map((day) => day.replaceAll('-0', '-'))
  return { startDate, endDate }
}

export function thisMonth(): DateRange {
  const { startTime, endTime } = daysOf('本月')
  return [startTime, endTime]
}
