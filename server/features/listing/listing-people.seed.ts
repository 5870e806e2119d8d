/*
 * Gives the seeded listings their owners, their collectors and the status changes that colleagues
 * asked for. Each function returns rows without ids and is handed to the seed of its table at the
 * bottom. They read rooms and listings, so those tables must be filled by the time the functions
 * run. The main agent gets the larger share of favourites and requests.
 */
import { statusAnswers, verifications } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { colleagues } from '../../common/people/people'
import {
  favourites,
  landlords,
  statusRequests,
  forSale,
  listings,
  type Favourite,
  type Landlord,
  type StatusRequest,
} from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { spread } from '../../common/seeding/moments'
import { mobileNumber, person } from '../../common/seeding/names'
import { addDays, timeText, toDate, type Seeding } from '../../core'
import { rooms } from '../estates/estates'

/** The rooms that are on the market have owners, and every fifth of the others. */
function seedLandlords({ random }: Seeding): Omit<Landlord, 'id'>[] {
  // listing.houseId is the id of a room, not of the listing. The set makes a room with several
  // listings count once.
  const offered = new Set(listings.all().map((listing) => listing.houseId))
  // One room in five gets two owners, and the second is always noted as “配偶”.
  return rooms
    .where((room) => offered.has(room.id) || room.id % 5 === 0)
    .flatMap((room) =>
      Array.from({ length: random.chance(0.2) ? 2 : 1 }, (_, index) => ({
        dictionariesHouseId: room.id,
        landlordName: person(random).name,
        phone: mobileNumber(random),
        describe: index ? '配偶' : random.pick(['', '', '白天不方便接电话', '微信同号']),
        callNumber: random.between(0, 4),
      })),
    )
}

/** The main agent has collected every third listing of his city, the others a few each. */
function seedFavourites({ random, now }: Seeding): Omit<Favourite, 'id'>[] {
  const open = listings.where((listing) => listing.tradeStatus === '有效' && listing.checkReal === verifications.done)
  // A listing for sale with id 5 is taken (5 % 4 = 1) and one with id 7 is not, while a rental
  // with id 7 is (7 % 2 = 1).
  const mine = open.filter((listing) => listing.cityId === mainCity && (forSale(listing) ? listing.id % 4 === 1 : listing.id % 2 === 1))
  // The main agent is skipped here, because his rows come from mine.
  const others = colleagues(mainCity).flatMap(({ id }) =>
    id === mainAgent ? [] : random.some(open, 2).map((listing) => ({ id, listing })),
  )
  return [...mine.map((listing) => ({ id: mainAgent, listing })), ...others].map(({ id, listing }, index) => ({
    employeeId: id,
    houseId: listing.id,
    time: spread(index, now, random),
  }))
}

/** What colleagues asked the main agent to change, and one thing each of the other accounts. */
function seedStatusRequests({ random, now }: Seeding): Omit<StatusRequest, 'id'>[] {
  const keptBy = (id: number, most: number) => listings.where((one) => one.employeeUuid === id && one.tradeStatus === '有效').slice(0, most)
  const others = colleagues(mainCity).filter((one) => one.id !== mainAgent)
  return [...keptBy(mainAgent, 45), ...otherAgents.flatMap((id) => keptBy(id, 1))].map((listing, index) => {
    const createTime = spread(index, now, random)
    // The first 25 requests and those on other accounts' listings stay open. From index 25 on, the
    // main agent's are answered by turns: 25 is refused, 26 agreed.
    const waits = index < 25 || listing.employeeUuid !== mainAgent
    // An answer comes one day after the request, but is cut off at now so that none lies in the
    // future.
    const answered = addDays(toDate(createTime), 1)
    return {
      houseId: listing.id,
      employeeId: random.pick(others).id,
      statusOld: '有效',
      statusNew: random.pick(['暂缓', forSale(listing) ? '他售' : '他租'] as const),
      confirmStatus: waits ? statusAnswers.awaited : index % 2 ? statusAnswers.refused : statusAnswers.agreed,
      createTime,
      updataTime: waits ? createTime : timeText(answered < now ? answered : now),
    }
  })
}

landlords.seed(seedLandlords)
favourites.seed(seedFavourites)
statusRequests.seed(seedStatusRequests)
