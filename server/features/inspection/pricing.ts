/*
 * Suggests prices for a listing from its surroundings and saves those the agent settles on. The
 * suggestion compares unit prices in the same estate and plate, and gives way to saved pricing
 * once there is any. Saving also copies the ratio to the listing and completes its pricing step.
 */
import { listings, unitPrice, type HouseListing } from '../../common/records/listings'
import { addDays, answer, refuse, timeText, type Call } from '../../core'
import { estates } from '../estates/estates'
import { askedListing } from '../listing/listing-detail'
import { findingsOf, finishStep, inspectionOf, type Pricing } from './inspections'

/**
 * No listings give 0 rather than NaN, and callers rely on that 0 being falsy.
 */
const averageOf = (some: HouseListing[]) => (some.length ? Math.round(some.reduce((sum, one) => sum + unitPrice(one), 0) / some.length) : 0)

/** By how many percent the listings of the last 30 days have moved the average price. */
function monthlyChange(some: HouseListing[], now: Date): number {
  const monthAgo = timeText(addDays(now, -30))
  // The average of all listings is set against that of the older ones: 20,500 against 20,000 gives
  // 2.5. Without older ones the change is 0.
  const before = averageOf(some.filter(({ createTime }) => createTime < monthAgo))
  return before && Math.round((averageOf(some) / before - 1) * 10_000) / 100
}

/** Deals close this much below what is asked. */
const usualDiscount = 0.97

function marketOf(listing: HouseListing, now: Date) {
  const plateOf = ({ estateId }: HouseListing) => estates.get(estateId)?.citySecondAreaId
  const inPlate = listings.where((one) => !one.hidden && unitPrice(one) > 0 && plateOf(one) === plateOf(listing))
  const inEstate = inPlate.filter(({ estateId }) => estateId === listing.estateId)
  const sold = inEstate.filter(({ tradeStatus }) => tradeStatus.endsWith('售'))
  return {
    plateChange: monthlyChange(inPlate, now),
    estateChange: monthlyChange(inEstate, now),
    unitPrice: averageOf(inEstate),
    historyAvgPrice: Math.round((averageOf(sold) || averageOf(inEstate)) * usualDiscount),
  }
}

/** The prices that go with two totals in 万元. */
export const pricingFrom = (showTotal: number, tranTotal: number, square: number): Pricing => ({
  showTotal,
  tranTotal,
  showPrice: unitPrice({ sellPrice: showTotal, square }),
  tranPrice: unitPrice({ sellPrice: tranTotal, square }),
  negotiatedRatio: tranTotal && Math.round((showTotal / tranTotal - 1) * 10_000) / 100,
})

function sentPricing(call: Call): Pricing {
  let prices: Call
  try {
    prices = call.inner(JSON.parse(call.text('priceStr')))
  } catch {
    // The refusal has to end the call here, since prices is unset when parsing fails.
    refuse('priceStr格式错误')
  }
  if (prices.number('showTotal') <= 0 || prices.number('tranTotal') <= 0) refuse('请填写建议挂牌价和预计成交价')
  return {
    showPrice: prices.number('showPrice'),
    showTotal: prices.number('showTotal'),
    tranPrice: prices.number('tranPrice'),
    tranTotal: prices.number('tranTotal'),
    negotiatedRatio: prices.number('negotiatedRatio'),
  }
}

answer({
  /** The market's suggestion, until the agent has set prices of his own. */
  competitorInquiry(call) {
    const listing = askedListing(call)
    const market = marketOf(listing, call.now)
    const totalAt = (price: number) => Math.round((price * listing.square) / 10_000)
    // The deal price stays at least 3% below the estate's average, even where sold homes fetched
    // more. With an average of 20,000 and a sold average of 21,000, 19,400 wins over 20,370; for
    // 100 square metres that means 200 asked and 194 expected, in 万元.
    const dealPrice = Math.min(market.historyAvgPrice, market.unitPrice * usualDiscount)
    const prices = findingsOf(listing).pricing ?? pricingFrom(totalAt(market.unitPrice), totalAt(dealPrice), listing.square)
    return { coveredArea: listing.square, ...market, ...prices }
  },

  saveHouseTotalRatio(call) {
    const listing = askedListing(call)
    const pricing = sentPricing(call)
    inspectionOf(listing).pricing = pricing
    listing.houseChangeRatio = pricing.negotiatedRatio
    // Prices saved again later replace the old ones without moving the listing on a second time.
    finishStep(listing, 'pricing')
  },
})
