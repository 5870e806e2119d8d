import { dayText, monday } from './time'

/** A midnight is a day that is really over: until then everybody can still do his part. Skipping a day brings none about. */
type Step = 'minute' | 'day' | 'midnight' | 'week'
const rules: { step: Step; run: (now: Date) => void }[] = []
let last: Date | undefined

/** What time does by itself: `run` is called once for each of these steps that has begun since the last look. */
export function passing(step: Step, run: (now: Date) => void): void {
  rules.push({ step, run })
}

const begun: Record<Step, (date: Date) => string> = {
  minute: (date) => `${dayText(date)} ${date.getHours()}:${date.getMinutes()}`,
  day: dayText,
  midnight: dayText,
  week: (date) => dayText(monday(date)),
}

/** Runs before each request. Days when nobody looked are caught up one by one, thirty at most. */
export function catchUp(now: Date): void {
  const before = last ?? now
  last = now
  if (begun.minute(before) === begun.minute(now)) return
  const days: Date[] = []
  for (let day = new Date(before.getTime() + 86_400_000); day < now; day = new Date(day.getTime() + 86_400_000)) days.push(day)
  let from = before
  for (const moment of [...days.slice(-30), now]) {
    pass(from, moment)
    from = moment
  }
}

function pass(from: Date, to: Date, skipped?: Step) {
  for (const { step, run } of rules) if (step !== skipped && begun[step](from) !== begun[step](to)) run(to)
}

let ahead: Date | undefined

/** Brings about now what the next day would, without moving the clock; once more, what the day after would. */
export function skipDay(now: Date): Date {
  const from = ahead && ahead > now ? ahead : now
  ahead = new Date(from.getTime() + 86_400_000)
  pass(from, ahead, 'midnight')
  return ahead
}

export function startClock(at: Date | undefined): void {
  last = at
  ahead = undefined
}
