import dayjs, { type Dayjs } from 'dayjs'
import { marketTrades } from '@/api/codes/market'
import { agencyNow } from '@/runtime/text/agency-time'
import { grouped, type Value } from '@/runtime/text/values'

export const cityAreas = ['全市', '中心城区', '郊区新城'] as const

/** Deals of one day in one part of the city. */
interface Deals {
  /** Number of flats. */
  suit?: number | string | null
  residenceArea?: number | string | null
  /** Area of one flat on average. */
  avgSuit?: number | string | null
}

export interface DealRow extends Deals {
  /** Whatever is no new house is second-hand. */
  tradeType: number | null
  area: string | null
}

/** The day asked for runs to the next one. */
export const dayQuery = (day: Dayjs) => ({ startTime: day.format('YYYY-MM-DD'), endTime: day.add(1, 'day').format('YYYY-MM-DD') })

/** Where a row names the same part of the city twice, the later one counts. */
export const dealsByArea = (rows: DealRow[], newHouse: boolean): Deals[] =>
  cityAreas.map((area) => rows.findLast((row) => (row.tradeType === marketTrades.newHouse) === newHouse && row.area === area) ?? {})

/** A figure with its unit; none and 0 are a stroke. */
export const unitOrStroke = (figure: Value, unit: string): string => (Number(figure) ? `${grouped(figure)}${unit}` : '—')

export const today = () => dayjs(agencyNow()).startOf('day')

export type CityValues = 'suitList' | 'residenceAreaList' | 'avgAreaList'
export type CityChart = { dateStr: string[] | null } & Record<CityValues | `${CityValues}2`, number[] | null>

export const cityTrends: { title: string; values: CityValues }[] = [
  { title: '成交套数（套）', values: 'suitList' },
  { title: '成交面积（万㎡）', values: 'residenceAreaList' },
  { title: '成交套均面积（㎡）', values: 'avgAreaList' },
]
