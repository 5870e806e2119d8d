import { computed, ref } from 'vue'
import type { Department } from '@/controls/figures/department'
import { asDates, daysOf, sameDays, type Days, type Preset } from '@/controls/figures/periods'
import { told, useLoad, type Loaded } from '@/controls/lists/load'
import type { Topic } from '@/runtime/changes'
import { setTitle, useScreen } from '@/runtime/navigation/screen'
import type { Gaps } from '@/runtime/text/values'

/** Somebody in a list behind a figure. */
export type Member = { employeeId: number } & Gaps<{ name: string; url: string; type: number; star: number; deptName: string }>

/** Whatever the screen was opened with goes along with its department, which has no name to send where it came without one. */
export const openedWith = ({ deptName, ...place }: Department) => ({ ...useScreen().options, ...place, ...(deptName && { deptName }) })

/** A chart as it travels: every key of every record is a period. */
export type Periods<Value> = Record<string, Value | null>[]

export const periodsIn = <Value>(reply: Periods<Value> | null | undefined) => (reply ?? []).flatMap((one) => Object.entries(one ?? {}))

export const totalOf = <Row>(rows: readonly Row[], figure: (row: Row) => number | null | undefined): number =>
  rows.reduce((total, row) => total + (figure(row) ?? 0), 0)

/** The rate at each date, the earliest first. */
export function rateChart<Row extends { date?: string | null }>(rows: Row[], rate: (row: Row) => number | string | null | undefined) {
  const sorted = rows.toSorted((one, other) => (one.date ?? '').localeCompare(other.date ?? ''))
  const data = sorted.map((row) => parseFloat(String(rate(row)))).map((value) => (Number.isNaN(value) ? null : value))
  return { labels: sorted.map(({ date }) => date ?? ''), series: [{ name: '合格率', data }] }
}

/** A chart that is asked for by a `type`. The `marked` one is that of the chart in sight: after a failure, the one before. */
export function useSteppedChart<Row>(first: number, load: (type: number) => Promise<{ data: Row[] | null }>) {
  const asked = ref(first)
  const chart = useLoad(async () => {
    const type = asked.value
    return { type, rows: (await told(load(type))).data ?? [] }
  })
  const marked = computed(() => (chart.error && !chart.loading && chart.data ? chart.data.type : asked.value))

  function choose(type: number) {
    asked.value = type
    return chart.reload()
  }
  return { chart, marked, choose }
}

/** A screen's title, with the name that it was opened for: "考勤数据 - 锦江店". */
export function titleFor(word: string, name: string | undefined): void {
  if (name) setTitle(`${word} - ${name}`)
}

export const weekPresets = ['本周', '上周', '上上周'] as const

/** The days that a screen was opened on, with the place of their preset; without any, those of the first preset. */
export function useOpeningDays(presets: readonly Preset[], { whole = false } = {}) {
  const { Timecurrent, startDate, endDate, startTime = Timecurrent && startDate, endTime = endDate } = useScreen().options
  const preset = Number(Timecurrent) || 0
  if (!startTime) return { days: ref(daysOf(presets[0]!, { whole })), preset: ref(preset) }
  const days = { startTime, endTime: endTime || startTime }
  const place = presets.findIndex((name) => sameDays(daysOf(name, { whole }), days))
  return { days: ref(days), preset: ref(preset || Math.max(0, place)) }
}

/** The figures of some days. Those of other days go at once, so that no figure stands over a list that isn't its own. */
export const useSummary = <T>(days: () => Days, load: (asked: ReturnType<typeof asDates>) => Promise<T>, changed?: Topic): Loaded<T> =>
  useLoad(() => load(asDates(days())), { watch: days, clears: true, changed })
