/*
 * Reads and writes the facts kept for the upkeep of a listing, in one set for sale and one for
 * rent. A single table of readers per set serves both ways: stored takes its keys for the reply,
 * and sentFields uses its readers for what was sent. The fields in common are the same ones on the
 * listing, so saving either form changes what the other shows.
 */
import { houseFacts, yearsHeld } from '../../../src/api/codes/listings'
import type { HouseListing } from '../../common/records/listings'
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { amount, sentFields, text, type Readers } from './sent-listing'

/** The sale form says 0 for a missing parking place; it is kept as every other no. */
const fact = (call: Call, name: string) =>
  call.text(name) === '' ? undefined : call.number(name) === houseFacts.yes ? houseFacts.yes : houseFacts.no
/**
 * A blank becomes undefined, which Object.assign writes over the old value, so the field is
 * cleared; a sent 0 is kept as 0.
 */
const figure = (call: Call, name: string) => (call.text(name) === '' ? undefined : amount(call, name))
/**
 * A number that is not in yearsHeld gives undefined and clears the field.
 */
const years = (call: Call, name: string) => Object.values(yearsHeld).find((held) => held === call.number(name))

const common: Readers = {
  dealType: text,
  rentVisitTime: text,
  houseState: text,
  paymentDemand: text,
  decoration: text,
  decorationYear: text,
  isOwner: fact,
  parkingPlace: fact,
}

const saleFacts: Readers = {
  ...common,
  fullYearDesc: years,
  sellVisitTime: text,
  certificateStatus: text,
  sellReason: text,
  household: text,
  mortgage: text,
  expectedSellTime: text,
  maritalStatus: text,
  schoolArea: text,
  deliveryTime: text,
  purchaseLimit: fact,
  propertyRight: fact,
  originalReceipt: fact,
  signAble: fact,
  onlyHouse: fact,
  initialPrice: figure,
  guidancePrice: figure,
  freeSquare: figure,
  decorationCost: figure,
}

const furniture = ['bed', 'wardrobe', 'airConditioning', 'refrigerator', 'heater', 'washer', 'broadband', 'gas', 'TV'] as const
const rentalFacts: Readers = { ...common, ...Object.fromEntries(furniture.map((name) => [name, fact])) }

/**
 * JSON leaves out undefined, so unset fields go as null to keep every name in the reply.
 */
const stored = (listing: HouseListing, facts: Readers) =>
  Object.fromEntries(Object.keys(facts).map((name) => [name, listing[name as keyof HouseListing] ?? null]))

answer({
  getMaintenanceInfo: (call) => ({ id: call.number('houseId'), ...stored(askedListing(call), saleFacts) }),
  // void keeps the changed listing out of the reply.
  updateMaintenanceInfo: (call) => void Object.assign(askedListing(call, 'id'), sentFields(call, saleFacts)),

  returnByHouseId: (call) => ({ houseId: call.number('houseId'), ...stored(askedListing(call), rentalFacts) }),
  ReturnInfoToHouseRentInfoAndHouse: (call) => void Object.assign(askedListing(call), sentFields(call, rentalFacts)),

  updateComment(call) {
    const listing = askedListing(call)
    const [title, comment] = [call.need('title', '请输入房源标题'), call.need('comment', '请输入房源评论')]
    if (title.length > 35 || comment.length > 150) refuse('房源标题或评论过长')
    Object.assign(listing, { title, comment })
  },
})
