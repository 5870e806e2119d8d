/*
 * Turns a rental listing into labelled facts, ready for display, and its price into an amount with
 * a unit. `priceOf` goes by the trade type: 出售 gives the sale price in 万, anything else the rent
 * with the unit stored on the listing. A price that is zero or missing is handed to `grouped` as
 * "". The order of the entries matters, since the lists are laid out two to a line unless a fact
 * is marked `wide`.
 */
import type { Fact } from '@/controls/records/facts'
import { grouped, isGiven, layoutText } from '@/runtime/text/values'
import type { HouseListing } from '../listing'

/** The house book also shows here what was for sale. */
export const priceOf = ({ tradeType, sellPrice, rentPrice, rentPriceUnit }: HouseListing): [amount: string, unit: string | null] =>
  tradeType === '出售' ? [grouped(sellPrice || ''), '万'] : [grouped(rentPrice || ''), rentPriceUnit]

/**
 * An area or floor of 0 or "" becomes null, so it counts as missing and isn't shown as a figure of
 * its own.
 */
export const figuresOf = ({ square, countRoom, countHall, countToilet, decoration, floor }: HouseListing): Fact[] => [
  ['户型', layoutText(countRoom, countHall, countToilet)],
  ['面积', square || null, { unit: '㎡' }],
  ['装修', decoration],
  ['楼层', floor || null, { unit: '层' }],
]

/** Two to a line. */
export const termsOf = (listing: HouseListing): Fact[] => [
  ['租期', listing.tenancyTerm, { unit: '月' }],
  ['付款', listing.paymentDemand],
  ['朝向', listing.orientation],
  ['租赁', listing.rentWay],
  ['电梯', isGiven(listing.elevator) && Number(listing.elevator) === 0 ? '无电梯' : '有电梯'],
  ['类型', listing.dealType],
  ['发布', listing.createTime, { wide: true }],
  ['常规看房时间', listing.rentVisitTime, { wide: true }],
]

/** Two to a line. */
export const maintenanceOf = (listing: HouseListing): Fact[] => [
  ['所在区域', listing.areaName],
  ['建筑结构', listing.architecture],
  ['物业费', listing.propertyPrice],
  ['房屋用途', listing.mold],
  ['交易权益', listing.dealType],
  ['建造年代', listing.architectureDate],
  ['产权年限', listing.duration],
  ['用电类型', listing.electricityType],
  ['建筑类型', listing.architectureType],
  ['是否有燃气', listing.fuelGas],
  ['用水类型', listing.waterType],
  ['是否有热水', listing.hotWater],
  ['燃气费', listing.fuelGasPrice],
  ['是否有中水', listing.reclaimedWater],
  ['热水费', listing.hotWaterPrice],
  ['中水费', listing.reclaimedWaterPrice],
  ['停车服务', listing.carportPrice, { wide: true, fallback: '' }],
]
