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

/** A project whose figures are looked at or filled in. */
export interface FilledProject extends ProjectChoice {
  grade: number | null
  buildTypeList: { buildType: string | null }[] | null
  charge: string | null
}

/** A project that the charts can be narrowed down to. */
export type ChartableProject = ProjectChoice & Record<'buildType' | 'spoterName', string | null>

/** A project's figures of a period, by platform and by day. */
export interface PeriodFigures {
  platformData: Record<'platformName' | 'visisCountTotal' | 'dealCountTotal', Value>[] | null
  dayData: (Counts & Record<'date' | 'updateTime' | 'name', string | null>)[] | null
}

/** One platform's figures of one day, none before they are saved. They go back with whatever else they came with. */
export type NewHousePlatformDay = Partial<Counts> & { id?: number | null; submitTime?: string | null; newHousePlatformName: string | null }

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
