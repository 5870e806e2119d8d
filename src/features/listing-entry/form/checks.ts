/*
 * Builds the rules that the two entry screens check a listing form by. A rule is `true` when it is
 * kept, or else ties a complaint to a field. The order of a list matters: the place comes first,
 * and a missing value is listed ahead of the rule for its range, so that the plainer complaint is
 * found first.
 */
import { about, type Rule } from '@/controls/forms/check'
import { isGiven, type Value } from '@/runtime/text/values'
import { choosesMaintainer, forRent, forSale, type ListingForm, type Owner } from './listing-form'

const given = (field: string, value: Value, missing: string): Rule => about(field, isGiven(value) || missing)

/** In 万元. An empty price counts as 0. */
export const isPrice = (typed: Value, highest = 9999): boolean => Number(typed) >= 9 && Number(typed) <= highest

/**
 * Blank text passes, because the text is optional; otherwise spaces at the ends don't count.
 */
const emptyOrLong = (text: string, least: number) => text.trim() === '' || text.trim().length >= least

/**
 * `end` closes each text: "!" for `entryRules`, nothing for `addHouseRules`.
 */
const placeRules = (form: ListingForm, end: string): Rule[] => [
  given('city', form.cityName || form.cityId, `请选择城市${end}`),
  given('estate', form.estateId, `请选择小区${end}`),
  given('building', form.ridgeId, `请选择栋座${end}`),
  given('unit', form.unitId, `请选择单元${end}`),
  given('floor', form.floor, `请选择楼层${end}`),
  given('room', form.houseId, `请选择房号${end}`),
  given('dealType', form.dealType, `请选择交易权属${end}`),
]

/**
 * The index ties a complaint to its owner, so the second one's phone is `ownerPhone1`. An empty
 * phone breaks both phone rules and is listed as missing first.
 */
const ownerRules = ({ name, phone }: Owner, index: number): Rule[] => [
  given(`ownerName${index}`, name.trim(), '请填写业主信息！'),
  given(`ownerPhone${index}`, phone, '请填写业主电话！'),
  about(`ownerPhone${index}`, /^1.{10}$/.test(phone) || '请正确填写11位业主电话！'),
]

const rentRules = (form: ListingForm, end: string): Rule[] => [
  given('rentPrice', form.rentPrice, `请填写租价${end}`),
  given('rentPriceUnit', form.rentPriceUnit, `请填写租价单位${end}`),
]

/** What the owner settles for is no more than he asks. */
export const isLowest = ({ floorPrice, sellPrice }: Pick<ListingForm, 'floorPrice' | 'sellPrice'>): boolean =>
  !isGiven(sellPrice) || Number(floorPrice) <= Number(sellPrice)

/**
 * A selling price of 9 with a lowest price of 20000 breaks only the comparison, as 20000 is still
 * within 99999.
 */
const saleRules = (form: ListingForm): Rule[] => [
  given('sellPrice', form.sellPrice, '请填写售价!'),
  about('sellPrice', isPrice(form.sellPrice) || '售价不得低于9，不得高于9999!'),
  given('floorPrice', form.floorPrice, '请填写售底价!'),
  about('floorPrice', isLowest(form) || '售底价不能高于售价!'),
  about('floorPrice', isPrice(form.floorPrice, 99_999) || '售底价不得低于9，不得高于99999!'),
  given('sellPriceUnit', form.sellPriceUnit, '请填写售价单位!'),
]

/**
 * Only a pure 出租 needs the type; 租售 passes without one.
 */
const rentTypeRule = (form: ListingForm, end: string) =>
  form.tradeType !== '出租' || given('rentType', form.rentType, `请填选择出租类型${end}`)

/** A text that is stored already, say by an inspection, stands as it is. */
export const entryRules = (form: ListingForm, stored: Partial<ListingForm> = {}): Rule[] => [
  ...placeRules(form, '!'),
  ...form.owners.flatMap(ownerRules),
  about('countRoom', Number(form.countRoom) !== 0 || '房间数不能为0!'),
  given('square', form.square, '请填写建筑面积!'),
  given('internalSquare', form.internalSquare, '请填写使用面积!'),
  rentTypeRule(form, '!'),
  ...(forRent(form) ? rentRules(form, '!') : []),
  ...(forSale(form) ? saleRules(form) : []),
  about('content', form.content === stored.content || emptyOrLong(form.content, 20) || '房评评论不得少于20字！'),
  about('title', form.title === stored.title || emptyOrLong(form.title, 10) || '房评标题不得少于10字！'),
]

/**
 * Asks less than `entryRules`: no owners, no texts and no price range, so 10000 passes. An empty
 * lowest price counts as 0 and passes too.
 */
export const addHouseRules = (form: ListingForm): Rule[] => [
  ...placeRules(form, ''),
  !choosesMaintainer(form) || given('maintainer', form.maintainer?.id, '请选择维护人'),
  about('countRoom', Number(form.countRoom) !== 0 || '房间数不能为0'),
  given('square', form.square, '请填写面积'),
  given('internalSquare', form.internalSquare, '请填写使用面积'),
  rentTypeRule(form, ''),
  ...(forRent(form) ? rentRules(form, '') : []),
  !forSale(form) || given('sellPrice', form.sellPrice, '请填写售价'),
  !forSale(form) || given('sellPriceUnit', form.sellPriceUnit, '请填写售价单位'),
  !forSale(form) || about('floorPrice', isLowest(form) || '售底价不能高于售价'),
]
