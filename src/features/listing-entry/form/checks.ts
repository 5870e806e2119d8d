import { isGiven, type Value } from '@/runtime/text/values'
import { choosesMaintainer, forRent, forSale, type ListingForm, type Owner } from './listing-form'

/** As `check` takes them: true, or what to say. */
type Rule = true | string

const given = (value: Value, missing: string): Rule => isGiven(value) || missing
const lastFailing = (...rules: Rule[]): Rule => rules.findLast((rule) => rule !== true) ?? true

/** In 万元. An empty price counts as 0. */
export const isPrice = (typed: Value, highest = 9999): boolean => Number(typed) >= 9 && Number(typed) <= highest

const emptyOrLong = (text: string, least: number) => text.trim() === '' || text.trim().length >= least

const placeRules = (form: ListingForm, end: string): Rule[] => [
  given(form.cityName || form.cityId, `请选择城市${end}`),
  given(form.estateId, `请选择小区${end}`),
  given(form.ridgeId, `请选择栋座${end}`),
  given(form.unitId, `请选择单元${end}`),
  given(form.floor, `请选择楼层${end}`),
  given(form.houseId, `请选择房号${end}`),
  given(form.dealType, `请选择交易权属${end}`),
]

const ownerRule = ({ name, phone }: Owner): Rule =>
  lastFailing(
    given(name.trim(), '请填写业主信息！'),
    given(phone, '请填写业主电话！'),
    /^(1.{10})?$/.test(phone) || '请正确填写11位业主电话！',
  )

const rentRule = (form: ListingForm): Rule =>
  lastFailing(given(form.rentPrice, '请填写租价!'), given(form.rentPriceUnit, '请填写租价单位!'))

/** What the owner settles for is no more than he asks. */
export const isLowest = ({ floorPrice, sellPrice }: Pick<ListingForm, 'floorPrice' | 'sellPrice'>): boolean =>
  !isGiven(sellPrice) || Number(floorPrice) <= Number(sellPrice)

const saleRule = (form: ListingForm): Rule =>
  lastFailing(
    given(form.sellPrice, '请填写售价!'),
    given(form.floorPrice, '请填写售底价!'),
    isPrice(form.sellPrice) || '售价不得低于9，不得高于9999!',
    isLowest(form) || '售底价不能高于售价!',
    isPrice(form.floorPrice, 99_999) || '售底价不得低于9，不得高于99999!',
    given(form.sellPriceUnit, '请填写售价单位!'),
  )

/** A text that is stored already, say by an inspection, stands as it is. */
export const entryRules = (form: ListingForm, stored: Partial<ListingForm> = {}): Rule[] => [
  ...placeRules(form, '!'),
  ...form.owners.map(ownerRule),
  Number(form.countRoom) !== 0 || '房间数不能为0!',
  given(form.square, '请填写建筑面积!'),
  given(form.internalSquare, '请填写使用面积!'),
  form.tradeType !== '出租' || given(form.rentType, '请填选择出租类型!'),
  !forRent(form) || rentRule(form),
  !forSale(form) || saleRule(form),
  form.content === stored.content || emptyOrLong(form.content, 20) || '房评评论不得少于20字！',
  form.title === stored.title || emptyOrLong(form.title, 10) || '房评标题不得少于10字！',
]

export const addHouseRules = (form: ListingForm): Rule[] => [
  ...placeRules(form, ''),
  !choosesMaintainer(form) || given(form.maintainer?.id, '请选择维护人'),
  Number(form.countRoom) !== 0 || '房间数不能为0',
  given(form.square, '请填写面积'),
  given(form.internalSquare, '请填写使用面积'),
  form.tradeType !== '出租' || given(form.rentType, '请填选择出租类型'),
  !forRent(form) || given(form.rentPrice, '请填写租价'),
  !forRent(form) || given(form.rentPriceUnit, '请填写租价单位'),
  !forSale(form) || given(form.sellPrice, '请填写售价'),
  !forSale(form) || given(form.sellPriceUnit, '请填写售价单位'),
  !forSale(form) || isLowest(form) || '售底价不能高于售价',
]
