/*
 * Holds the state of the new-house list's filters and the choices that its panels offer. A list
 * starts from newHouseSearch, the choices overwrite fields of that query, and sentNewHouseQuery
 * turns the result into what is sent. The filters read the same query to tell whether they are on.
 * The empty values therefore have to agree in all these places: 0 for the ends of a range, an
 * empty string for the rest.
 */
import { buildingTypes as codes } from '@/api/codes/new-houses'
import { countOf, type Choice, type Condition } from '@/controls/filters/conditions'
import type { Filter } from '@/controls/filters/FilterBar.vue'
import type { ParameterValue } from '@/store/profile'

/** The query of the new-house list. "No limit" is 0 and 0. */
export interface NewHouseQuery {
  areaName: string
  areaId: number | ''
  citySecondAreaId: number | ''
  secondAreaName: string
  /** Chosen room types and features, joined by "|". */
  houseModel: string
  characteristic: string
  buildType: number | ''
  /** 元 for a square metre */
  minSellPrice: number | string
  /**
   * Preset choices set numbers, but text is allowed as well; sentNewHouseQuery converts both.
   */
  maxSellPrice: number | string
  minSquare: number | string
  maxSquare: number | string
  searchText: string
  status: string
  decoration: string
  /** 1 to 4 for A to D. */
  grade: number | ''
  order: string
  direction: string
  districtName: string
  school: string
  requireNum: string
  isSecondNew: string
  minRentPrice: number
  maxRentPrice: number
}

/**
 * Builds a new object on each call, so a reset query shares nothing with the one before. The empty
 * values here must match the none entries of newHouseConditions and the comparisons in
 * newHouseFilters.
 */
export const newHouseSearch = (searchText = ''): NewHouseQuery => ({
  areaName: '',
  areaId: '',
  citySecondAreaId: '',
  secondAreaName: '',
  houseModel: '',
  characteristic: '',
  buildType: '',
  minSellPrice: 0,
  maxSellPrice: 0,
  minSquare: 0,
  maxSquare: 0,
  searchText,
  status: '',
  decoration: '',
  grade: '',
  order: '',
  direction: '',
  districtName: '',
  school: '',
  requireNum: '',
  isSecondNew: '',
  minRentPrice: 0,
  maxRentPrice: 0,
})

/**
 * The upper end of a range that has a lower end only, also used by presets such as 30000元以上.
 */
const noMaximum = 999_999
/**
 * Keeps a maximum that is given; otherwise the minimum decides. A maximum of 0 with a minimum of
 * 8000 becomes 999999, while 0 with 0 stays 0 and so means no limit.
 */
const filled = (max: number | string, min: number | string) => Number(max) || (Number(min) ? noMaximum : 0)

/** The query as it travels: any grade leaves the key out, and a range without an upper end reaches up to everything. */
export const sentNewHouseQuery = ({ grade, ...query }: NewHouseQuery) => ({
  ...query,
  ...(grade && { grade }),
  minSellPrice: Number(query.minSellPrice),
  maxSellPrice: filled(query.maxSellPrice, query.minSellPrice),
  minSquare: Number(query.minSquare),
  maxSquare: filled(query.maxSquare, query.minSquare),
})

export const roomTypes = ['套一', '套二', '套三', '套四', '套五', '跃层']

/** Building types with the value list of their own features. */
export const buildingTypes: { label: string; value: number | ''; features?: string }[] = [
  { label: '不限', value: '' },
  { label: '住宅', value: codes.home, features: 'residential' },
  { label: '别墅', value: codes.villa, features: 'villa' },
  { label: '商墅', value: codes.shopVilla, features: 'business' },
  { label: '公寓', value: codes.apartment, features: 'apartment' },
  { label: '商铺', value: codes.shop, features: 'store' },
  { label: '写字楼', value: codes.office, features: 'ffice-buildings' },
]

/** The features that a project of a building type can have. */
export function featuresOf(buildType: number | '', values: (code: string) => ParameterValue[]): ParameterValue[] {
  // 不限 has no list of its own, so an empty building type yields the common features alone; a villa
  // gets those first, then the villa list.
  const own = buildingTypes.find(({ value }) => value === buildType)?.features
  return [...values('building_features'), ...(own ? values(own) : [])]
}

/**
 * The empty value is the default order, which leaves the 排序 filter off.
 */
export const newHouseOrders = [
  { label: '默认排序', value: '' },
  { label: '最新开盘', value: 'sellDateDesc' },
  { label: '价格 (低 → 高)', value: 'price' },
  { label: '价格 (高 → 低)', value: 'priceDesc' },
  { label: '面积 (小 → 大)', value: 'measure' },
  { label: '面积 (大 → 小)', value: 'maxSquareDesc' },
]

type Query = NewHouseQuery
const price = (label: string, minSellPrice: number, maxSellPrice: number): Choice<Query> => ({ label, set: { minSellPrice, maxSellPrice } })
/**
 * Sets both ends together, so no end of an earlier choice is left behind.
 */
const square = (label: string, minSquare: number, maxSquare: number): Choice<Query> => ({ label, set: { minSquare, maxSquare } })

/**
 * The lowest steps start at 1, so their lower end differs from the 0 of no limit. Neighbouring
 * steps share a boundary: 5000 belongs to the first and the second price. Grades follow their
 * position, from 1 for A级 to 4 for D级.
 */
export const newHouseConditions: Condition<Query>[] = [
  {
    title: '价格',
    none: { minSellPrice: 0, maxSellPrice: 0 },
    choices: [
      price('5000元以下', 1, 5000),
      price('5000-7000元', 5000, 7000),
      price('7000-10000元', 7000, 10_000),
      price('10000-15000元', 10_000, 15_000),
      price('15000-20000元', 15_000, 20_000),
      price('20000-25000元', 20_000, 25_000),
      price('25000-30000元', 25_000, 30_000),
      price('30000元以上', 30_000, noMaximum),
    ],
    range: { min: 'minSellPrice', max: 'maxSellPrice', hints: ['最低单价', '最高单价'] },
  },
  {
    title: '面积',
    none: { minSquare: 0, maxSquare: 0 },
    choices: [
      square('50㎡以下', 1, 50),
      square('50-70㎡', 50, 70),
      square('70-90㎡', 70, 90),
      square('90-120㎡', 90, 120),
      square('120-150㎡', 120, 150),
      square('150-200㎡', 150, 200),
      square('200㎡以上', 200, noMaximum),
    ],
    range: { min: 'minSquare', max: 'maxSquare', hints: ['最小面积', '最大面积'] },
  },
  {
    title: '楼盘状态',
    none: { status: '' },
    choices: ['在售', '未开盘', '售罄'].map((status) => ({ label: status, set: { status } })),
  },
  {
    title: '等级',
    none: { grade: '' },
    choices: ['A级', 'B级', 'C级', 'D级'].map((label, index) => ({ label, set: { grade: index + 1 } })),
  },
  {
    title: '装修',
    none: { decoration: '' },
    choices: ['精装房', '清水房'].map((decoration) => ({ label: decoration, set: { decoration } })),
  },
]

/**
 * Titles stay the same whatever is chosen; on alone tells that a filter is in use. 类型 is on for a
 * building type or a feature, since either narrows the list.
 */
export const newHouseFilters: Filter<Query>[] = [
  { name: '区域', title: () => '区域', on: ({ areaName }) => areaName !== '' },
  { name: '户型', title: () => '户型', on: ({ houseModel }) => houseModel !== '' },
  { name: '类型', title: () => '类型', on: ({ buildType, characteristic }) => buildType !== '' || characteristic !== '' },
  { name: '排序', title: () => '排序', on: ({ order }) => order !== '' },
  { name: '更多', title: () => '更多', on: (query) => countOf(query, newHouseConditions) > 0, sheet: '更多' },
]
