import type { Code } from '@/api/codes/code'
import { chartSteps } from '@/api/codes/dashboards'
import type { ChartSeries } from '@/controls/figures/chart/options'

export type Step = Code<typeof chartSteps>

/** One period, under its label. */
export type Figures = Record<string, Record<string, number> | undefined>

/** Names of the series and the figures that they are drawn from. */
export type Lines = Record<string, string>

export const trendColours = ['#4e89f6', '#fc9c5b', '#4fbc70', '#8f66fb', '#70d8ea']

interface Trend {
  labels: string[]
  series: ChartSeries[]
}

const beforeColon = (key: string) => key.split(':')[0]!

/** A label that is followed by a full-width colon. */
export const wholeLabel = (key: string): string => key.split('：')[0]!

/** What stands below a period whose key begins with its day: "10-07", else what its label says. */
export const periodLabel = (key: string, step: Step): string =>
  step === chartSteps.day && /^\d{4}-\d\d-\d\d/.test(key) ? key.slice(5, 10) : beforeColon(key)

/** Months are written with their year. */
export const monthLabel = (key: string, step: Step): string =>
  step === chartSteps.month && /^\d{4}-\d\d/.test(key) ? `${key.slice(5, 7)}月` : periodLabel(key, step)

/** Columns keep a place free after the last period. */
export const withRoom = ({ labels, series }: Trend): Trend => ({
  labels: [...labels, ''],
  series: series.map(({ name, data }) => ({ name, data: [...data, null] })),
})

export function trendOf(periods: Figures[], lines: Lines, label: (key: string) => string): Trend {
  const figures = periods.flatMap((period) => Object.entries(period))
  return {
    labels: figures.map(([key]) => label(key)),
    series: Object.entries(lines).map(([name, field]) => ({ name, data: figures.map(([, values]) => values?.[field] ?? 0) })),
  }
}
