import { onTestFinished, vi } from 'vitest'

/**
 * Every file of tests begins at the same moment, so that the seeded day is the same whenever they run. The clock goes on from
 * there. `TEST_NOW=2027-03-01T08:00 npm test -- src` tries another one.
 */
export const beginning = new Date(process.env.TEST_NOW ?? '2026-05-20T10:07').getTime()

/** A clock that goes so many milliseconds ahead. It knows nothing from outside, so that it can be sent to a browser as text. */
export function dateAhead(RealDate: DateConstructor, ahead: number): DateConstructor {
  const now = () => RealDate.now() + ahead
  return new Proxy(RealDate, {
    construct: (target, given, made) => Reflect.construct(target, given.length ? given : [now()], made),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  })
}

export const testDate = (RealDate: DateConstructor): DateConstructor => dateAhead(RealDate, beginning - RealDate.now())

/**
 * From here on the test needn't wait for what the app does later: time goes at its own pace, and on by what is asked for.
 * `const pass = turnClock(); … await pass(1600)`. What was begun before keeps its time.
 */
export function turnClock(): (milliseconds: number) => Promise<unknown> {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  return (milliseconds) => vi.advanceTimersByTimeAsync(milliseconds)
}
