/*
 * Prepares the facts of a listing for display: the key figures, the average price and the tabs of
 * the maintenance and estate sections. Small helpers turn codes into words, and the page functions
 * put the results under their labels, mixed with fields that are passed on as they are. Nothing is
 * loaded or stored here. The order in which tabs and facts are written is the order in which they
 * are handed on.
 */
import Big from 'big.js'
import { keyStates } from '@/api/codes/keys'
import type { Fact } from '@/controls/records/facts'
import type { HouseListRow } from '@/features/house-lists'
import { own } from '@/runtime/own'
import { product } from '@/runtime/text/money'
import { joined, layoutText, type Value } from '@/runtime/text/values'
import type { HouseListing } from '../../listing'

/** Facts under their tabs. */
export type FactPages = Record<string, Fact[]>

/** Yuan for a square metre, with two decimals. */
export const averagePrice = ({ sellPrice, square }: Pick<HouseListing, 'sellPrice' | 'square'>): string =>
  Number(sellPrice) && Number(square) ? new Big(product(sellPrice, 10_000)).div(Number(square)).toFixed(2) : ''

/**
 * Only 出租 shows the rent; every other trade type, 租售 among them, shows the sale price in 万. The
 * fields of the full listing are optional, so a plain list row will do as well.
 */
export const keyFigures = (listing: HouseListRow & Partial<HouseListing>): Fact[] => [
  listing.tradeType === '出租'
    ? ['租金', listing.rentPrice, { unit: listing.rentPriceUnit, look: 'price' }]
    : ['售价', listing.sellPrice, { unit: '万', look: 'price' }],
  ['户型', layoutText(listing.countRoom, listing.countHall, listing.countToilet), { fallback: '' }],
  ['建筑面积', listing.square, { unit: '㎡' }],
]

/**
 * Numbers and numeric texts are treated alike, as the code goes through `Number` first. 1 is yes,
 * 0 and -1 are both no, and a code outside these gives "". For 有无车位 the words are replaced, so -1
 * reads 无.
 */
function yesOrNo(code: Value, yes = '是', no = '否'): string {
  if (code === null || code === undefined) return ''
  return own({ 1: yes, 0: no, '-1': no }, String(Number(code))) ?? ''
}

/**
 * 5 becomes 满5年 and -1 becomes 不满. Null and the number 0 end at the first check and give "".
 */
function fullYears(years: Value): string {
  if (!years) return ''
  return Number(years) <= 0 ? '不满' : `满${years}年`
}

/**
 * A missing status reads 暂无钥匙, while a status without a text gives "". A key in store is shown
 * with its shop: status 1 with 天府店 gives 在店-天府店.
 */
export function keyState({ keyStatus, storefront }: Pick<HouseListing, 'keyStatus' | 'storefront'>): string {
  if (!keyStatus) return '暂无钥匙'
  const texts = { [keyStates.inStore]: joined(['在店', storefront], '-'), [keyStates.lent]: '外借中', [keyStates.returned]: '已归还业主' }
  return own(texts, String(keyStatus)) ?? ''
}

/**
 * A count of 7 shows 7/15; null, 0 and text that is no number all show 0/15.
 */
export const completeness = ({ importantComplete: count }: HouseListing): string =>
  `重点信息完善${Number(count) ? `（${count}/15）` : '(0/15)'}`

/**
 * Codes have to pass through `yesOrNo`, `fullYears` or `keyState`, or the bare number would be
 * shown. The labels end in a colon that belongs to the text.
 */
export const maintenancePages = (listing: HouseListing): FactPages => ({
  重点字段: [
    ['看房时间：', listing.sellVisitTime],
    ['房屋现状：', listing.houseState],
    ['是否唯一：', yesOrNo(listing.onlyHouse)],
    ['满N年：', fullYears(listing.fullYearDesc)],
    ['户口情况：', listing.household],
    ['抵押情况：', listing.mortgage],
    ['产权是否共有：', yesOrNo(listing.propertyRight)],
    ['联系人是否为业主：', yesOrNo(listing.isOwner)],
    ['交易权属：', listing.dealType, { fallback: '' }],
    ['装修情况：', listing.decoration],
    ['学区名额：', listing.schoolArea],
    ['证件状态：', listing.certificateStatus],
    ['付款要求：', listing.paymentDemand],
    ['售房原因：', listing.sellReason],
  ],
  看房信息: [['钥匙状态：', keyState(listing), { fallback: '', wide: true }]],
  价格信息: [
    ['是否限购：', yesOrNo(listing.purchaseLimit)],
    ['售底价：', listing.floorPrice, { unit: '万元' }],
    ['原购价格：', listing.initialPrice, { unit: '万' }],
    ['过户指导：', listing.guidancePrice, { unit: '元/㎡' }],
    ['是否提供原始税票：', yesOrNo(listing.originalReceipt)],
  ],
  业主信息: [
    ['委托来源：', listing.entrustSource],
    ['是否随时可签：', yesOrNo(listing.signAble)],
    ['婚姻状况：', listing.maritalStatus],
    ['期望出售周期：', listing.expectedSellTime],
  ],
  特色信息: [
    ['有无车位：', yesOrNo(listing.parkingPlace, '有', '无')],
    ['装修时间：', listing.decorationYear],
    ['赠送面积：', listing.freeSquare, { unit: '㎡' }],
    ['装修成本：', listing.decorationCost, { unit: '万' }],
    ['交房时间：', listing.deliveryTime],
  ],
})

/**
 * Every value is handed on unchanged, null included; 有燃气, 有热水 and 有中水 are not translated by
 * `yesOrNo` as the yes-or-no facts above are.
 */
export const estatePages = (listing: HouseListing): FactPages => ({
  建筑信息: [
    ['所在区域：', listing.areaName],
    ['交易权属：', listing.dealType],
    ['建筑结构：', listing.architecture],
    ['产权年限：', listing.duration],
    ['房屋用途：', listing.purpose],
    ['建筑类型：', listing.architectureType],
    ['建造年代：', listing.architectureDate, { unit: '年' }],
  ],
  生活信息: [
    ['用水类型：', listing.waterType],
    ['用电类型：', listing.electricityType],
    ['是否有燃气：', listing.fuelGas],
    ['燃气费：', listing.fuelGasPrice],
    ['是否有热水：', listing.hotWater],
    ['热水费：', listing.hotWaterPrice],
    ['是否有中水：', listing.reclaimedWater],
    ['中水费：', listing.reclaimedWaterPrice],
    ['停车服务费：', listing.carportPrice],
  ],
})
