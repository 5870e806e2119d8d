/*
 * Lays out the rows below the owners for both entry screens, as groups computed from the form. The
 * trade type decides which price and rent rows appear, and an id brings the status row into
 * `entryRows`. There the price rows carry refusals built on the same `isPrice` and `isLowest` as
 * the rules; in `addHouseRows` they carry none.
 */
import { api } from '@/api'
import { asOptions } from '@/runtime/text/lists'
import type { Value } from '@/runtime/text/values'
import { shown, type Row } from '../fields/rows'
import { isLowest, isPrice } from './checks'
import { forRent, forSale, type ListingForm, type TextField } from './listing-form'

type EntryRow = Row<TextField>

export const loadValues = async (soleCode: string) => (await api.getParameterByCode1({ soleCode })).data

const count = (field: TextField, label: string): EntryRow => ({ kind: 'count', field, label, required: true })

/**
 * `as const` keeps `kind` the literal 'amount', which `lowestPrice` demands of its row.
 */
const amount = (field: TextField, label: string, unit: string) =>
  ({ kind: 'amount', field, label, unit, placeholder: `请填写${label}`, required: true }) as const

const price = (field: TextField, label: string) => ({
  ...amount(field, label, '万元'),
  refusal: (typed: Value) => (isPrice(typed) ? undefined : `${label}不得低于9，不得高于9999`),
})

/**
 * With a selling price of 120, a typed 130 is refused by the comparison, 5 falls through to the
 * row's own range, and 110 passes. The form is read when the refusal runs, so the selling price it
 * holds by then counts.
 */
const lowestPrice = (row: EntryRow & { kind: 'amount' }, form: ListingForm): EntryRow => ({
  ...row,
  refusal: (typed: Value) => (isLowest({ ...form, floorPrice: String(typed) }) ? row.refusal?.(typed) : '售底价不能高于售价'),
})

const layout = [
  count('countRoom', '房型-房数'),
  count('countHall', '房型-厅数'),
  count('countToilet', '房型-卫数'),
  count('countBalcony', '房型-阳台数'),
  amount('square', '建筑面积', '㎡'),
  amount('internalSquare', '使用面积', '㎡'),
]

const direction: EntryRow = {
  kind: 'list',
  field: 'direction',
  label: '房屋朝向',
  soleCode: 'biulding_direction_house',
  placeholder: '请选择朝向',
}
const dealType = { field: 'dealType', label: '交易权属', placeholder: '请选择交易权属', required: true } as const
const term = amount('tenancyTerm', '租期', '月')
/**
 * The unit is empty because `rentUnit` is a row of its own.
 */
const rent = amount('rentPrice', '租价', '')
const rentUnit: EntryRow = {
  kind: 'choice',
  field: 'rentPriceUnit',
  label: '租价单位',
  options: asOptions(['元/月', '元/季', '元/年']),
  placeholder: '请选择租价单位',
  required: true,
}

export const status: EntryRow = {
  kind: 'list',
  field: 'tradeStatus',
  label: '房源状态',
  soleCode: 'addUnit_status',
  placeholder: '请填写状态',
  required: true,
}

/** The groups of rows below the owners. */
export const entryRows = (form: ListingForm): EntryRow[][] => [
  [...layout, direction],
  shown(
    form.tradeType === '出租' && term,
    forRent(form) && rent,
    forRent(form) && rentUnit,
    forSale(form) && price('sellPrice', '售价'),
    forSale(form) && lowestPrice(price('floorPrice', '售底价'), form),
    { ...dealType, kind: 'list', soleCode: 'biulding_deal', fresh: true },
    form.id !== '' && status,
  ),
]

/**
 * Prices are plain amounts here, so leaving a field never empties it; a wrong lowest price is told
 * when the form is checked.
 */
export const addHouseRows = (form: ListingForm): EntryRow[][] => [
  layout,
  shown(
    forRent(form) && rent,
    forRent(form) && rentUnit,
    forSale(form) && amount('sellPrice', '售价', ''),
    forSale(form) && { kind: 'fixed', field: 'sellPriceUnit', label: '售价单位', placeholder: '请选择售价单位' },
    form.tradeType === '出租' && term,
    forSale(form) && amount('floorPrice', '售底价', '万元'),
  ),
  [
    direction,
    { kind: 'list', field: 'entrustSource', label: '委托来源', soleCode: 'biulding_entrust_source', placeholder: '请选择委托来源' },
    { ...dealType, kind: 'list', soleCode: 'biulding_deal' },
  ],
]
