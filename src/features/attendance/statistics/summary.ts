/*
 * Turns a month's attendance answer into titled sections of ready-made text lines, and loads such
 * answers for a changing period. `useSummary` passes its period to `useOfPeriod`, which stamps
 * each answer with the period it was asked for and hands it out only while that period is still
 * the current one. `sectionsOf` then works on the answer alone and accepts one with gaps.
 */
import { computed, reactive } from 'vue'
import { api } from '@/api'
import type { DataFor } from '@/api/requests'
import { useLoad, type Loaded } from '@/controls/lists/load'
import { shiftHours } from '../punch/shift-hours'

type Days = { date: string | null }[] | null

export interface MonthlyPunchSummary {
  attendanceDaysNum: number | null
  attendanceDays: { shiftTime: string | null }[] | null
  absenteeismNum: number | null
  absenteeismDays: Days
  attendanceShift: Record<'shift_name' | 'work_shift' | 'closing_time', string | null>[] | null
  /** Despite their names: `down…` lacks the clock-in, `up…` the clock-out. */
  downMissingCardDays: Days
  upMissingCardDays: Days
  lateSum: number | null
  lateDays: Days
  happyNum: number | null
  happyDays: Days
  sleepNum: number | null
  sleepDays: Days
}

export interface Section {
  title: string
  count?: { value: number; unit: string }
  lines: string[]
}

function sectionsOf(summary: Partial<MonthlyPunchSummary>): Section[] {
  // A missing number counts as 0 and a missing list gives no lines, so a section keeps its title
  // and count even when the server left both out.
  const counted = (title: string, value: number | null | undefined, unit: string, label: string, days: Days | undefined) => ({
    title,
    count: { value: value ?? 0, unit },
    lines: (days ?? []).map(({ date }) => `${label} ：${date ?? ''}`),
  })
  const { downMissingCardDays: noClockIn, upMissingCardDays: noClockOut } = summary
  // Renames `shiftTime` to `date` so that worked days fit the same helper as the other lists.
  const worked = summary.attendanceDays?.map(({ shiftTime }) => ({ date: shiftTime }))
  const shifts = (summary.attendanceShift ?? []).flatMap((shift) => [
    `班次 ：${shift.shift_name ?? ''}`,
    `时间 ：${shiftHours(shift.work_shift, shift.closing_time)}`,
  ])
  return [
    counted('正常上班', summary.attendanceDaysNum, '天', '日期', worked),
    counted('旷工次数', summary.absenteeismNum, '次', '日期', summary.absenteeismDays),
    { title: '考勤班次', lines: shifts },
    counted('未打上班卡', noClockIn?.length, '次', '时间', noClockIn),
    counted('未打下班卡', noClockOut?.length, '次', '时间', noClockOut),
    counted('迟到天数', summary.lateSum, '天', '迟到', summary.lateDays),
    counted('休假天数', summary.happyNum, '天', '日期', summary.happyDays),
    counted('请假天数', summary.sleepNum, '天', '日期', summary.sleepDays),
  ]
}

/** Loads what belongs to a period. What belongs to another one is never shown, not even while this one loads or has failed. */
export function useOfPeriod<Period, T>(
  period: () => Period,
  load: (period: Period) => Promise<T>,
  words: () => string = () => '',
): Loaded<T> {
  // Periods are compared as JSON text, because a getter may build a new object on each call and
  // equal objects would then look different.
  const key = () => JSON.stringify(period())
  // The key is taken before the wait. Taken afterwards, an answer for April that arrives once May
  // is chosen would be stamped as May and shown there.
  const loaded = useLoad(async () => ({ key: key(), found: await load(period()) }), { watch: [key, words] })
  return reactive({
    data: computed(() => (loaded.data?.key === key() ? loaded.data.found : undefined)),
    loading: computed(() => loaded.loading),
    error: computed(() => loaded.error),
    reload: loaded.reload,
  }) as Loaded<T>
}

export const useSummary = (period: () => DataFor<'attendanceRecord'>): Loaded<Section[]> =>
  useOfPeriod(period, async (asked) => sectionsOf((await api.attendanceRecord(asked)).data ?? {}))
