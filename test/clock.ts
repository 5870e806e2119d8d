/**
 * Every file of tests begins at the same moment, so that the seeded day is the same whenever they run. The clock goes on from
 * there. `TEST_NOW=2027-03-01T08:00 npm test -- src` tries another one.
 */
export const beginning = new Date(process.env.TEST_NOW ?? '2026-05-20T10:00').getTime()

/** A clock that goes so many milliseconds ahead. It knows nothing from outside, so that it can be sent to a browser as text. */
export function dateAhead(RealDate: DateConstructor, ahead: number): DateConstructor {
  const now = () => RealDate.now() + ahead
  return new Proxy(RealDate, {
    construct: (target, given, made) => Reflect.construct(target, given.length ? given : [now()], made),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  })
}

export const testDate = (RealDate: DateConstructor): DateConstructor => dateAhead(RealDate, beginning - RealDate.now())
