import { pick } from '@/runtime/questions'
import { storage } from '@/runtime/storage/storage'
import { agencyNow } from '@/runtime/text/agency-time'
import { keepCalendar, type CalendarTable, type Period, type Quarter } from '@/runtime/text/calendar'

/** Two wheels, the year and its periods, that stand on today's. Another year begins with its first period. */
async function pickPeriod<P extends Period>(table: 'weeks' | 'quarters'): Promise<P | undefined> {
  keepCalendar()
  const [[years, periods], [place = 0, number = 1]] = storage.get<CalendarTable<P>>(table)!
  const columns = years.map((year, index) => ({
    text: year,
    value: year,
    children: periods[index]!.map(({ name, startTime }) => ({ text: name, value: startTime })),
  }))
  const picked = await pick(columns, { value: [years[place]!, periods[place]![number - 1]!.startTime] })
  return periods.flat().find(({ startTime }) => startTime === picked?.[1]?.value)
}

export const pickWeek = () => pickPeriod<Period>('weeks')
export const pickQuarter = () => pickPeriod<Quarter>('quarters')

/** The years that targets can be looked at and set for. */
export const targetYears = { from: 2022, to: agencyNow().getFullYear() + 5 }
