import type { Code } from '../../../../src/api/codes/code'
import { supplyWays } from '../../../../src/api/codes/services'
import { answer, pageOf, refuse, table, type Call, type Row } from '../../../core'

/** A category of the catalogue, or with a `parentId` one of its sub-categories. */
interface SupplyType extends Row {
  parentId: number
  name: string
}

export interface Supply extends Row {
  /** Its sub-category. */
  typeId: number
  name: string
  image: string[]
  /** 1: can be bought before it is in stock. */
  preSale: 0 | 1
  notes: string
  outboundType: Code<typeof supplyWays>
  suppliesUnit: string
  /** What its options differ in. */
  propertyName: string
}

/** A size or colour of an item. */
interface SupplyOption extends Row {
  suppliesId: number
  propertyValue: string
  price: number
  /** Below 0 when more was sold in advance than there is. */
  stock: number
}

export const supplyTypes = table<SupplyType>('supplyTypes', { from: 29_300_001 })
export const supplies = table<Supply>('supplies', { from: 29_301_001 })
export const supplyOptions = table<SupplyOption>('supplyOptions', { from: 29_302_001 })

export const optionsOf = supplyOptions.by((option) => option.suppliesId)

/** So many pieces of one option. */
export interface Goods {
  optionId: number
  num: number
}

const optionOf = ({ optionId }: Goods) => supplyOptions.get(optionId) ?? refuse('该商品已下架')
const supplyOf = (goods: Goods) => supplies.the(optionOf(goods).suppliesId)

export const priceOf = (goods: Goods) => optionOf(goods).price

/** What carts, orders, records and applications tell of their goods. */
export function goodsView(goods: Goods) {
  const { name, image, typeId, suppliesUnit } = supplyOf(goods)
  const { propertyValue } = optionOf(goods)
  return { suppliesName: name, typeName: supplyTypes.the(typeId).name, image: image[0], propertyValue, num: goods.num, suppliesUnit }
}

/** The goods that a request names, with its option under `field`, if they can be had in this way. */
export function askedGoods(call: Call, field: string, way: Supply['outboundType']): Goods {
  const goods = { optionId: Number(call.need(field, '请选择商品规格')), num: call.number('num') }
  const supply = supplyOf(goods)
  if (supply.id !== call.number('suppliesId')) refuse('该商品没有这个规格')
  if (supply.outboundType !== way) refuse('该商品不支持此操作')
  if (!Number.isSafeInteger(goods.num) || goods.num < 1) refuse('请选择数量')
  return goods
}

export function mustBeInStock(goods: Goods): void {
  const { name, preSale, outboundType, suppliesUnit } = supplyOf(goods)
  const { stock } = optionOf(goods)
  if (goods.num > stock && !(preSale && outboundType === supplyWays.buy)) refuse(`${name}库存不足，仅剩${stock}${suppliesUnit}`)
}

/** All of them, or none. */
export function takeStock(list: Goods[]): void {
  list.forEach(mustBeInStock)
  for (const goods of list) optionOf(goods).stock -= goods.num
}

export function giveBack(list: Goods[]): void {
  for (const goods of list) optionOf(goods).stock += goods.num
}

answer({
  getSuppliesType: () =>
    supplyTypes
      .where(({ parentId }) => !parentId)
      .map(({ id, name }) => ({ id, name, suppliesTypeList: supplyTypes.where(({ parentId }) => parentId === id) })),

  getAllSupplies(call) {
    const found = supplies.where(({ typeId, name }) => typeId === call.number('propertyType') && name.includes(call.text('name')))
    return pageOf(found, call.data, (supply) => ({ ...supply, minPrice: Math.min(...optionsOf(supply.id).map(({ price }) => price)) }))
  },

  getSuppliesDetails(call) {
    const { id, name, preSale, suppliesUnit, outboundType, propertyName } = supplies.get(call.need('suppliesId')) ?? refuse('该商品已下架')
    const suppliesPropertyVos = optionsOf(id).map(({ id: propertyId, stock, ...option }) => ({
      ...option,
      propertyId,
      propertyName,
      stock: Math.max(0, stock),
    }))
    return { name, preSale, suppliesUnit, outboundType, suppliesPropertyVos }
  },
})
