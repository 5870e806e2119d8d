/**
 * The agency's wall clock: a date whose own fields read as they do in China, whatever zone the phone is set to. Moments of the
 * server are compared with this one.
 */
export function agencyNow(now = new Date()): Date {
  // China is eight hours ahead of UTC all year.
  const there = new Date(now.getTime() + 8 * 3_600_000)
  return new Date(there.toISOString().slice(0, -1))
}
