import { dayText } from '../../core'

/** "2026-05": the month that lies so many after that of the date. */
export const monthAfter = (date: Date, months: number): string =>
  dayText(new Date(date.getFullYear(), date.getMonth() + months)).slice(0, 7)
