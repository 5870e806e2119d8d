import type { Days } from '@/controls/figures/periods'
import type { Options } from '@/runtime/navigation/stack'

/** The period that such a screen was opened with; where an end is missing, that of `usual`. */
export const passedDays = ({ startDate, endDate }: Options, usual: Days): Days => ({
  startTime: startDate || usual.startTime,
  endTime: endDate || usual.endTime,
})

/** From the first second to the last, as their operations want it. */
export const wholeDays = ({ startTime, endTime }: Days) => ({ startDate: `${startTime} 00:00:00`, endDate: `${endTime} 23:59:59` })
