import { dayText, monday } from './time'

type Step = 'minute' | 'day' | 'week'
const rules: { step: Step; run: (now: Date) => void }[] = []
let last: Date | undefined

/** What time does by itself: `run` is called once for each minute, day or week that has begun since the last look. */
export function passing(step: Step, run: (now: Date) => void): void {
  rules.push({ step, run })
}

const begun: Record<Step, (date: Date) => string> = {
  minute: (date) => `${dayText(date)} ${date.getHours()}:${date.getMinutes()}`,
  day: dayText,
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
    for (const { step, run } of rules) if (begun[step](from) !== begun[step](moment)) run(moment)
    from = moment
  }
}

export function startClock(at: Date | undefined): void {
  last = at
}
