/*
 * Collects the colours of the dots for each day of a calendar; days without anything get no entry.
 */
import { endStates } from '@/api/codes/work-logs'
import { colourOf, dayOf, type Occurrence } from '@/features/work-logs'
import { activitiesOf, daysOfActivity, meetingsOf } from './work-day'

const [meeting, activity] = ['var(--link)', 'var(--good)']

/** Coloured dots by day: plans by their importance, then meetings, then activities on all their days. */
export function marksOf(logs: Occurrence[], plans: Occurrence[], days: string[]): Record<string, string[]> {
  const marks: Record<string, string[]> = {}
  const mark = (day: string, colour: string) => (marks[day] ??= []).push(colour)
  const order = 'ABC'
  // Sorts A, B, C as 0, 1, 2 and finished plans as 3, behind the open ones; a plan without a level
  // counts as C.
  const byLevel = (one: Occurrence) => (one.endState === endStates.over ? 3 : order.indexOf(one.employeeTodoLog.importantLevel ?? 'C'))
  // The copy keeps `sort` from reordering the caller's array.
  for (const plan of [...plans].sort((a, b) => byLevel(a) - byLevel(b))) mark(dayOf(plan.actualTime), colourOf(plan))
  for (const one of meetingsOf(logs)) mark(dayOf(one.actualTime), meeting)
  for (const one of activitiesOf(logs)) {
    const [first, last] = daysOfActivity(one)
    // Days compare correctly as text in the form YYYY-MM-DD.
    for (const day of days) if (day >= first && day <= last) mark(day, activity)
  }
  return marks
}
