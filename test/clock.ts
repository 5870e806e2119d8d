/**
 * Every file of tests begins at the same moment, so that the seeded day is the same whenever they run. The clock goes on from
 * there. `TEST_NOW=2027-03-01T08:00 npm test -- src` tries another one.
 */
export const beginning = new Date(process.env.TEST_NOW ?? '2026-05-20T10:00').getTime()

export function testDate(RealDate: DateConstructor): DateConstructor {
  const offset = beginning - RealDate.now()
  const now = () => RealDate.now() + offset
  return new Proxy(RealDate, {
    construct: (target, given, made) => Reflect.construct(target, given.length ? given : [now()], made),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  })
}
