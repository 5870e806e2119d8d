import { joined, type Value } from '@/runtime/text/values'

/** A shift may have no times. */
export const shiftHours = (from: Value, to: Value): string => joined([hourText(from), hourText(to)], ' 至 ') || '不限'

/** "09:00" of "09:00:00" */
export const hourText = (time: Value): string => String(time ?? '').replace(/(\d\d:\d\d):\d\d$/, '$1')
