/*
 * Lets an agent verify a listing, or take it over by a bargain, with a code sent to the owner's
 * phone. Each of the two has one call that sends the code and one that redeems it. Both calls
 * rebuild listing, phone number and purpose through the same function, verification or bargain,
 * and redeem looks for a stored row with exactly these values. The checks in those functions
 * therefore run twice, and the purpose text must come out the same both times.
 */
import { refusals } from '../../../src/api/codes/refusals'
import { checkCode, sendCode } from '../../common/outside/messages'
import { forSale, landlordsOf, type HouseListing } from '../../common/records/listings'
import { answer, doing, refuse, table, toDate, type Call, type Row } from '../../core'
import { limits } from '../../limits'
import { askedListing } from './listing-detail'
import { grabByBargain, refuseIfProtected, verify } from './listing-work'

/** A code that an agent had sent to an owner, and that hasn't been used yet. */
interface OwnerCode extends Row {
  /**
   * Holds the listing's own id, not the listing.houseId by which landlordsOf finds the owners.
   */
  houseId: number
  employeeId: number
  phoneNumber: string
  /** What the owner was told that he agrees to. */
  purpose: string
  time: string
}

const ownerCodes = table<OwnerCode>('ownerCodes', { from: 470_001 })

function send(call: Call, listing: HouseListing, phoneNumber: string, purpose: string): void {
  if (!landlordsOf(listing.houseId).some(({ phone }) => phone === phoneNumber)) refuse('该号码不是此房源的业主电话', refusals.noOwner)
  // Sending comes first, so if it throws, no row is left for a code that never went out.
  sendCode(phoneNumber, purpose, call.moment)
  ownerCodes.add({ houseId: listing.id, employeeId: call.me.id, phoneNumber, purpose, time: call.moment })
}

/** A code counts once, for what it was sent for, and for the agent who asked for it. */
function redeem(call: Call, listing: HouseListing, phoneNumber: string, purpose: string, code: string): void {
  const sent = ownerCodes.where(
    (one) => one.houseId === listing.id && one.employeeId === call.me.id && one.phoneNumber === phoneNumber && one.purpose === purpose,
  )
  // The last row counts, so asking for another code starts the time limit afresh.
  const { time } = sent.at(-1) ?? refuse('请先发送验证码')
  if (call.now.getTime() - toDate(time).getTime() > limits.codeMinutes * 60_000) refuse('验证码已过期，请重新发送')
  checkCode(code)
  // Earlier codes for the same purpose go as well, or one of their rows could be redeemed after
  // this one.
  for (const { id } of sent) ownerCodes.remove(id)
}

function verification(call: Call) {
  const listing = askedListing(call)
  // Applies to redeeming too: once the listing is verified, a code still outstanding for it is
  // refused.
  if (listing.checkReal) refuse('该房源已经验真')
  return { listing, phoneNumber: call.secret('phoneNumber'), purpose: `验真房源${listing.propertyNo}` }
}

function bargain(call: Call) {
  const listing = askedListing(call)
  const price = call.number('price')
  refuseIfProtected(listing)
  if (listing.employeeUuid === call.me.id) refuse('您已经是该房源的维护人')
  if (!forSale(listing)) refuse('出租房源不能议价抢盘')
  if (price <= 0) refuse('请输入正确的价格')
  // The price is part of what the owner agrees to. A code requested at 300 has no matching row
  // when the bargain is redeemed at 310, so a new price needs a new code.
  return { listing, price, phoneNumber: call.text('phoneNumber'), purpose: `确认房源${listing.propertyNo}的售价为${price}万元` }
}

answer({
  getCheckRealCode(call) {
    const { listing, phoneNumber, purpose } = verification(call)
    send(call, listing, phoneNumber, purpose)
  },
  checkRealByCode(call) {
    const { listing, phoneNumber, purpose } = verification(call)
    redeem(call, listing, phoneNumber, purpose, call.secret('verificationCode'))
    verify(listing, doing(call))
  },

  getHouseResourceCheckTrueCode(call) {
    const { listing, phoneNumber, purpose } = bargain(call)
    send(call, listing, phoneNumber, purpose)
  },
  checkHouseResourceBargain(call) {
    const { listing, price, phoneNumber, purpose } = bargain(call)
    redeem(call, listing, phoneNumber, purpose, call.text('verificationCode'))
    grabByBargain(listing, price, doing(call))
  },
})
