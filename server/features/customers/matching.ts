/*
 * Answers which listings or projects suit a customer. Both requests look up the customer, pick the
 * houses of the call's city, turn them into offers and pass these to `ranked`, which filters,
 * scores, sorts and pages them. The match is worked out anew for each request, so edited wishes
 * count from the next one on.
 */
import { customerTrades } from '../../../src/api/codes/customers'
import type { FieldOf } from '../../../src/api/requests'
import { intentionOf, type CustomerRecord, type Intention } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { answer, pageOf, type Call } from '../../core'
import { newHouses } from '../new-houses/new-houses'
import { askedCustomer } from './customer-detail'
import { matchOf, type Span } from './match'
import { isOfTrade, listingOffer, projectOffer, type Offer } from './offers'

type Query = Call<FieldOf<'selectAllHouseResourceNewCustomer'>>

/** What fits less is offered to nobody. */
const leastMatch = 0.1

function passesFilters(offer: Offer, call: Query): boolean {
  // A filter of 0 lets every offer through. A project with several layouts passes if one of them
  // has the wanted number of bedrooms.
  const among = (name: 'areaId' | 'secondAreaId' | 'bedRoomNumber', values: number[]) =>
    !call.number(name) || values.includes(call.number(name))
  // Two spans need only overlap, limits included: sizes of 60 to 90 pass a search for 80 to 120,
  // as 90 >= 80 and 60 <= 120. A maximum of 0 means no upper limit.
  const within = (name: 'searchPrice' | 'searchSquare', [least, most]: Span) =>
    most >= call.number(`${name}Min`) && least <= (call.number(`${name}Max`) || Infinity)
  return (
    offer.words.includes(call.text('searchCondition')) &&
    among('areaId', [offer.areaId]) &&
    among('secondAreaId', [offer.secondAreaId]) &&
    among('bedRoomNumber', offer.bedRooms) &&
    within('searchPrice', [offer.askedPrice, offer.askedPrice]) &&
    within('searchSquare', offer.square)
  )
}

/** The offers that pass the filters, the best match first. */
function ranked(offers: Offer[], kind: Intention['kind'], customer: CustomerRecord, call: Query) {
  // A request can raise the least match but not lower it: 0.6 counts as asked, while 0.05 still
  // becomes 0.1.
  const matches = offers
    .filter((offer) => passesFilters(offer, call))
    .map((offer) => ({ offer, match: matchOf(customer, offer) }))
    .filter(({ match }) => match >= Math.max(leastMatch, call.number('matchPercentage')))
    .sort((one, other) => other.match - one.match)
  return pageOf(matches, call.data, ({ offer, match }) => ({
    ...offer.card(),
    matchPercentage: match,
    isIntentioned: intentionOf(customer.id, kind, offer.id) ? 1 : 0,
  }))
}

answer({
  selectAllHouseResourceNewCustomer(call) {
    const customer = askedCustomer(call)
    const offers = listings
      .where((one) => one.cityId === call.cityId && one.tradeStatus === '有效' && !one.hidden && isOfTrade(one, customer))
      .map((one) => listingOffer(one, customer))
    return ranked(offers, 'second', customer, call)
  },

  /** New houses are not let, so a tenant is offered none. */
  getHouseByCustomerldAndRequires(call) {
    const customer = askedCustomer(call)
    // With the trade tested inside the condition, a tenant gets an empty page and not a refusal.
    const projects = newHouses.where((one) => customer.trade === customerTrades.buy && one.cityId === call.cityId && one.status !== '售罄')
    return ranked(projects.map(projectOffer), 'new', customer, call)
  },
})
