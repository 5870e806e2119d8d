/*
 * Answers the requests that list, add, remove and mark as shown the houses a customer is
 * interested in. Listings ('second') and projects ('new') share one function for each action, with
 * the kind as its first argument, and `prefixes` turns that kind into the field names of a row.
 * Whichever way a request names the customer, he is looked up through `askedCustomer` or
 * `readableCustomer` before the stored intentions are changed.
 */
import { intentionStates } from '../../../src/api/codes/customers'
import { intentionOf, intentions, intentionsOf, type CustomerRecord, type Intention } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { viewingsOf } from '../../common/records/viewings'
import { answer, pageOf, refuse, type Call } from '../../core'
import { newHouses } from '../new-houses/new-houses'
import { askedCustomer, readableCustomer } from './customer-detail'
import { listingOffer, projectOffer, type Offer } from './offers'

type Kind = Intention['kind']

/** The fields of an intention begin with the letters of its kind. */
const prefixes = { second: 'cish', new: 'cinh' }

/**
 * The id is looked up only among the houses of its kind. Without a match the result is undefined,
 * which makes `list` drop the row and `add` refuse the request.
 */
function offerOf(kind: Kind, houseId: number, customer: CustomerRecord): Offer | undefined {
  const listing = kind === 'second' ? listings.get(houseId) : undefined
  const project = kind === 'new' ? newHouses.get(houseId) : undefined
  return listing ? listingOffer(listing, customer) : project && projectOffer(project)
}

/** By a viewing, or because the agent says so. */
const wasShown = ({ kind, houseId, customerId, status }: Intention) =>
  status === intentionStates.shown || (kind === 'second' && viewingsOf(houseId).some((look) => look.customerId === customerId))

/** The last one added comes first. */
function list(kind: Kind, call: Call) {
  const customer = askedCustomer(call)
  const found = intentionsOf(customer.id).flatMap((intention) => {
    const offer = intention.kind === kind ? offerOf(kind, intention.houseId, customer) : undefined
    return offer?.words.includes(call.text('searchCondition')) ? { intention, offer } : []
  })
  // Reversing in place leaves the stored order alone, because `flatMap` has made a new array.
  return pageOf(found.reverse(), call.data, ({ intention, offer }) => ({
    ...offer.card(),
    [`${prefixes[kind]}Id`]: intention.id,
    [`${prefixes[kind]}Status`]: intentionStates[wasShown(intention) ? 'shown' : 'open'],
  }))
}

/** A house that he is interested in already stays there once. */
function add(kind: Kind, customer: CustomerRecord, houseId: number): void {
  if (!offerOf(kind, houseId, customer)) refuse('该房源不存在')
  if (!intentionOf(customer.id, kind, houseId)) intentions.add({ customerId: customer.id, kind, houseId, status: intentionStates.open })
}

/**
 * The request names the house and not the intention, so the record is found by customer, kind and
 * house first.
 */
function remove(kind: Kind, customer: CustomerRecord, houseId: number): void {
  intentions.remove(intentionOf(customer.id, kind, houseId)?.id)
}

/** The request carries the status that the intention had; what it asks for is always "shown". */
function markShown(kind: Kind, call: Call): void {
  const intention = intentions.get(call.number(`${prefixes[kind]}Id`))
  // An unknown id gives undefined, which differs from either kind, so a missing intention is
  // refused together with one of the other kind.
  if (intention?.kind !== kind) refuse('该意向房源不存在')
  // Called for its refusal alone: the request names no customer, so the one to check comes from
  // the intention. It has to stay ahead of the change of status.
  readableCustomer(call, intention.customerId)
  intention.status = intentionStates.shown
}

answer({
  selectSecondHouseInfo: (call) => list('second', call),
  insertSecondSelective: (call) => add('second', askedCustomer(call, 'cishCustomerId'), call.number('cishSecondHouseId')),
  deleteSecondByPrimaryKey: (call) => remove('second', askedCustomer(call, 'cishCustomerId'), call.number('cishSecondHouseId')),
  updateSelectSelective: (call) => markShown('second', call),

  selectCustomerIntentionNewHouseInfo: (call) => list('new', call),
  insertNewSelective: (call) => add('new', askedCustomer(call, 'cinhCustomerId'), call.number('cinhNewHouseId')),
  deleteNewByPrimaryKey: (call) => remove('new', askedCustomer(call), call.number('cinhNewHouseId')),
  updateNewSelective: (call) => markShown('new', call),
})
