import dayjs from 'dayjs'
import { computed, reactive, toRef, type Ref } from 'vue'
import { useLoad, type Loaded } from '@/controls/lists/load'
import type { Occurrence } from '@/features/work-logs'
import { marksOf } from './calendar-marks'
import { loadLogs, loadPlans } from './work-day'

/** A part of what was loaded, loading and failing with the whole. */
export const partOf = <Whole, Part>(whole: Loaded<Whole>, pick: (data: Whole) => Part | undefined): Loaded<Part> =>
  reactive({
    data: computed(() => (whole.data === undefined ? undefined : pick(whole.data))),
    loading: toRef(whole, 'loading'),
    error: toRef(whole, 'error'),
    reload: whole.reload,
  }) as Loaded<Part>

const options = { changed: 'work-logs', now: false } as const

/** What `load` finds on the chosen day. What belongs to another day is never shown. */
export const useDay = (day: Ref<string>, load: (day: string) => Promise<Occurrence[]>): Loaded<Occurrence[]> =>
  useLoad(() => load(day.value), { ...options, watch: day, clears: true })

/** What takes place in a month and on the days beside it that its calendar shows, and the dots for it. */
export function useMonth(month: Ref<string>) {
  return useLoad(
    async () => {
      const first = dayjs(month.value).startOf('month').startOf('week')
      const days = Array.from({ length: 42 }, (_, index) => first.add(index, 'day').format('YYYY-MM-DD'))
      const span = [days[0]!, days.at(-1)!] as const
      const [logs, plans] = await Promise.all([loadLogs(...span), loadPlans(...span)])
      return { logs, plans, marks: marksOf(logs, plans, days) }
    },
    { ...options, watch: month },
  )
}
