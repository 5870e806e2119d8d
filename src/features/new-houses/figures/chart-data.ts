/*
 * Turns one VisualData answer into what the charts draw: a line and a share for each platform, a
 * ranking of projects, and visits set against deals with their tooltip. Every function derives its
 * result from the data it is given and keeps nothing. The dates and the trends both go through
 * linesOf and so skip the same empty platforms, whereas conversionOf counts its place in the raw
 * lineData.
 */
import type { ChartSeries } from '@/controls/figures/chart/options'
import type { TooltipLine } from '@/controls/figures/chart/tooltip'
import type { Counts } from './figures'

type OfPlatform = Counts & { platformName: string | null }
type Point = OfPlatform & { date: string | null }
type Ranked = Counts & { name: string | null; newHousePlatformId: number | null }

export interface VisualData {
  /** For each platform its days: all have the same. */
  lineData: (Point[] | null)[] | null
  pieData: OfPlatform[] | null
  groupList: (Ranked[] | null)[] | null
}

export interface NewHousePlatform {
  newHousePlatformId: number
  newHousePlatformName: string | null
}

/**
 * Leaves out platforms that are null or have no days, so [null, [a]] becomes [[a]] and places
 * shift. It is also what lets trendsOf read points[0] without a check.
 */
const linesOf = ({ lineData }: VisualData): Point[][] => (lineData ?? []).flatMap((points) => (points?.length ? [points] : []))
/**
 * A null count becomes 0 instead of being left out, which keeps the values in step with the dates.
 */
const valuesOf = (points: Counts[], field: keyof Counts) => points.map((point) => Number(point[field]))

export const datesOf = (data: VisualData): string[] => linesOf(data)[0]?.map(({ date }) => date ?? '') ?? []

export const trendsOf = (data: VisualData, field: keyof Counts): ChartSeries[] =>
  linesOf(data).map((points) => ({ name: points[0]!.platformName ?? '', data: valuesOf(points, field) }))

export const sharesOf = ({ pieData }: VisualData, field: keyof Counts): ChartSeries[] =>
  (pieData ?? []).map((one) => ({ name: one.platformName ?? '', data: valuesOf([one], field) }))

/** A platform's projects, most deals first; equal ones as they came. */
export const rankingOf = ({ groupList }: VisualData, platform: NewHousePlatform | undefined): Ranked[] =>
  (groupList ?? [])
    .flatMap((group) => group ?? [])
    .filter(({ newHousePlatformId }) => Number(newHousePlatformId) === Number(platform?.newHousePlatformId))
    .sort((one, other) => Number(other.dealCount) - Number(one.dealCount))

/**
 * The first colour belongs to visits and the second to deals; the tooltip picks them by place.
 */
export const conversionColours = ['#18a05e', '#fcc00b']

/** Visits against deals of the platform at this place, and what a tap on a day tells. */
export function conversionOf({ lineData }: VisualData, place: number) {
  // Nothing at this place, or null, gives two empty series.
  const points = lineData?.[place] ?? []
  const [visits, deals] = [valuesOf(points, 'visitCount'), valuesOf(points, 'dealCount')]
  return {
    series: [
      { name: '带访量', data: visits },
      { name: '成交量', data: deals },
    ],
    // With 3 visits and 2 deals the ratio reads 1.50; when either is 0 it reads 0, so nothing is
    // divided by zero.
    tooltip(day: number): TooltipLine[] {
      const [date, came = 0, bought = 0] = [points[day]?.date ?? '', visits[day], deals[day]]
      return [
        '带看转化比',
        { text: `${date} 带访量：${came}`, colour: conversionColours[0]! },
        { text: `${date} 成交量：${bought}`, colour: conversionColours[1]! },
        { text: `${date} 转化比：${came && bought ? (came / bought).toFixed(2) : 0}`, colour: '#dd001b' },
      ]
    },
  }
}
