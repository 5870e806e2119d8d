/*
 * Gives the main agent field work dated today, so that the lists for making up a punch have
 * something to show. Both seedings copy older records of hers and replace the place and the times.
 * The work is dated 09:30 or earlier, which puts it in the morning's list as well as in the
 * afternoon's.
 */
import { verifications } from '../../../../src/api/codes/listings'
import { reportStates } from '../../../../src/api/codes/new-houses'
import { mainCity } from '../../../../src/api/codes/places'
import { viewingTrades } from '../../../../src/api/codes/viewings'
import { centre } from '../../../common/places/city-plan'
import { metres, type Point } from '../../../common/places/surroundings'
import { forSale, listings } from '../../../common/records/listings'
import { isDone, takeLooks } from '../../../common/records/viewings'
import { mainAgent } from '../../../common/seeding/accounts'
import { addDays, dayText, timeText } from '../../../core'
import { estates } from '../../estates/estates'
import { newHouses, reports, type Report } from '../../new-houses/new-houses'

/** The one nearest to where a browser without location stands, and the farthest. */
function nearAndFar<T>(all: T[], placeOf: (one: T) => Point): T[] {
  // Sorts a copy, so the caller's list keeps its order. A single place is returned twice, as
  // nearest and as farthest.
  const sorted = all.toSorted((a, b) => metres(placeOf(a), centre) - metres(placeOf(b), centre))
  return sorted.length ? [sorted[0]!, sorted.at(-1)!] : []
}

/** Half past nine today, or now if that is still to come. */
const thisMorning = (now: Date) => [timeText(now), `${dayText(now)} 09:30:00`].sort()[0]!

/** Today's field work of the main agent, after the pattern of her other records: visits near and far, and a customer who came back and signed. */
reports.seedMore('attendance', ({ now }) => {
  const [near, far] = nearAndFar(
    newHouses.where((one) => one.cityId === mainCity && one.status === '在售' && !!one.longitude),
    (one) => one as Point,
  )
  // At 08:10 `today` is 08:10, and from 09:30 on it stays 09:30, so no record lies in the future.
  const [today, before] = [thisMorning(now), timeText(addDays(now, -2))]
  // Copies the record at `nth` among hers with that status, counted from the end, and gives it
  // another house. The clone is deep, so changes to nested lists do not reach the pattern. `times`
  // comes last and wins over the usual ones.
  const like = (status: number, nth: number, { id, mangerList }: NonNullable<typeof near>, times: Partial<Report>) => ({
    ...structuredClone(reports.where((one) => one.employeeId === mainAgent && one.status === status).at(nth)!),
    id: undefined,
    newHouseId: id,
    spoterInitialId: mangerList[0]?.employeeId ?? 0,
    submitTime: before,
    confirmTime: before,
    feedbackTime: before,
    visitTime: today,
    confirmVisitTime: today,
    ...times,
  })
  // Without a house on sale that has a location there is nothing to place the work at, and `like`
  // must not be called.
  if (!near || !far) return []
  // Visited two days ago, decided and signed today: this one appears among the revisits and the
  // signings, but not among today's visits.
  const signed = { visitTime: before, confirmVisitTime: before, confirmIntentionTime: today, signTime: today }
  return [like(reportStates.visited, -1, near, {}), like(reportStates.visited, -2, far, {}), like(reportStates.signed, -1, near, signed)]
})

takeLooks.seedMore('attendance', ({ now }) => {
  const offers = listings.where(
    (one) => one.cityId === mainCity && one.tradeStatus === '有效' && one.checkReal === verifications.done && forSale(one),
  )
  // The patterns: at least two finished viewings of hers are expected, one for each place.
  const finished = takeLooks.where((one) => one.employeeId === mainAgent && isDone(one) && one.trade === viewingTrades.buy)
  const [lookDate, finishTime] = [dayText(now), thisMorning(now)]
  // Full hours around the finish: 09:30 gives 09:00 for `hour(0)` and 10:00 for `hour(1)`. The
  // padding keeps two digits, without which times compared as text would sort wrongly.
  const hour = (add: number) => `${lookDate} ${String(Number(finishTime.slice(11, 13)) + add).padStart(2, '0')}:00:00`
  // The nearest takes the last finished viewing as its pattern, the farthest the one before it.
  return nearAndFar(offers, (one) => estates.the(one.estateId)).map(({ id }, index) => ({
    ...structuredClone(finished.at(-1 - index)!),
    id: undefined,
    houseIds: [id],
    accompanyId: 0,
    lookDate,
    startTime: hour(0),
    endTime: hour(1),
    submitTime: timeText(addDays(now, -1)),
    finishTime,
  }))
})
