/*
 * Pairs owners with customers from an agent's finished viewings. Viewings are sorted by finishing
 * time, opened up into their listings, stripped of those without an owner or customer, and freed
 * of repeats last.
 */
import { viewingTrades, type ViewingTrade } from '../../../src/api/codes/viewings'
import { customers } from '../../common/records/customers'
import { landlordsOf, listings } from '../../common/records/listings'
import { isDone, takeLooks } from '../../common/records/viewings'
import { newest } from '../../core'
import { placeOf } from '../listing/listing.view'

/** For the seeds of contracts: who could sign what after an agent's finished viewings, the last first and each listing once. */
export function matchesOf(employeeId: number, trade: ViewingTrade) {
  const looks = takeLooks.where((one) => one.employeeId === employeeId && one.trade === trade && isDone(one)).sort(newest('finishTime'))
  // A purchase takes the first listing of a viewing, a rental the first two: of 7, 9 and 4 that is
  // 7, or 7 and 9.
  const matches = looks.flatMap((look) =>
    look.houseIds.slice(0, trade === viewingTrades.buy ? 1 : 2).flatMap((houseId) => {
      const listing = listings.the(houseId)
      const [owner, customer] = [landlordsOf(listing.houseId)[0], customers.get(look.customerId)]
      const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
      return owner && customer
        ? { look, listing, owner, customer, estateName, address: estateName + ridgepole + unitName + roomNumber }
        : []
    }),
  )
  // Keeps a listing's first match, which is that of its latest viewing.
  return matches.filter(({ listing }, index) => matches.findIndex((one) => one.listing === listing) === index)
}
