/*
 * Describes the filter bar above the second-hand and rental lists. For a given query, houseFilters
 * returns one entry per button, with functions for its title and its mark. Both go by the titles
 * table, which turns what is chosen into a short text and falls back to the button's name when
 * nothing is. The choices for ownership, room counts and order are kept here too, while the panel
 * behind 更多 takes its conditions from houseConditions.
 */
import { ascriptions, listingOrders } from '@/api/codes/listings'
import { countOf, isChosen, type Choice, type Condition } from '@/controls/filters/conditions'
import type { Filter } from '@/controls/filters/FilterBar.vue'
import type { HouseSearchQuery } from '@/store/search'
import { houseConditions } from './house-conditions'

type Query = HouseSearchQuery

/** Whose listings. The two keys are never both set. */
const belongs = (label: string, ascription: Query['ascription'], isCollection: 1 | '' = ''): Choice<Query> => ({
  label,
  set: { ascription, isCollection },
})
/**
 * The favourites leave ascription empty and set isCollection to 1; the other two do the reverse.
 */
const mine = [belongs('我录入的', ascriptions.entered), belongs('我维护的', ascriptions.maintained), belongs('我收藏的', '', 1)]
const ours = [belongs('我的组对盘', ascriptions.group), belongs('我的团队对盘', ascriptions.team), belongs('我的店对盘', ascriptions.store)]

/**
 * A tap on the choice that is on can go back to none, which empties both keys.
 */
export const ownership = (tradeType: Query['tradeType']): Condition<Query> => ({
  none: { ascription: '', isCollection: '' },
  choices: tradeType === '出租' ? mine : [...mine, ...ours],
})

/** Room counts; 6 stands for all above five. */
export const layouts = [
  { label: '一室', value: 1 },
  { label: '两室', value: 2 },
  { label: '三室', value: 3 },
  { label: '四室', value: 4 },
  { label: '五室', value: 5 },
  { label: '五室以上', value: 6 },
]

/**
 * The empty value is the server's default order and counts as no choice in the bar.
 */
export const orders: { label: string; value: number | '' }[] = [
  { label: '默认排序', value: '' },
  { label: '最新录入', value: listingOrders.newest },
  { label: '价格从低到高', value: listingOrders.cheapest },
  { label: '价格从高到低', value: listingOrders.dearest },
  { label: '面积从小到大', value: listingOrders.smallest },
  { label: '面积从大到小', value: listingOrders.largest },
  { label: '单价从小到大', value: listingOrders.cheapestPerMetre },
  { label: '单价从大到小', value: listingOrders.dearestPerMetre },
]

/**
 * Keeps two characters: 面积从小到大 becomes 面积...
 */
const more = (label: string) => `${label.slice(0, 2)}...`
/**
 * 眉山 stays whole, while 锦江区 becomes 锦江...
 */
const cut = (label: string) => (label.length > 2 ? more(label) : label)

/**
 * Each function returns the plain name when nothing is chosen; houseFilters relies on that to tell
 * whether a button is marked.
 */
const titles: Record<string, (query: Query) => string> = {
  归属(query) {
    // The choices for sales include those for rentals, so this lookup serves both.
    const chosen = ownership('出售').choices.find(({ set }) => isChosen(query, set))
    return chosen ? cut(chosen.label) : '归属'
  },
  区域: ({ areaName }) => (areaName ? cut(areaName) : '区域'),
  户型({ roomCout }) {
    // Follows the order of layouts, not of the taps: with [3, 1] chosen, the first is 一室 and the
    // title 一室...
    const [first, ...others] = layouts.filter(({ value }) => roomCout.includes(value))
    if (!first) return '户型'
    return others.length ? more(first.label) : cut(first.label)
  },
  排序({ order }) {
    // Compared as text, so 4 and "4" are the same order. The empty value is skipped; otherwise an
    // unsorted list would be titled 默认... and marked.
    const chosen = orders.find(({ value }) => value !== '' && String(value) === String(order))
    return chosen ? more(chosen.label) : '排序'
  },
  更多(query) {
    // The server's lists aren't needed for counting: a grade in the query counts even though its
    // condition has no choices here.
    const count = countOf(
      query,
      houseConditions(query.tradeType, () => []),
    )
    return count ? `更多(${count})` : '更多'
  },
}

/** The bar of a list. While a search has narrowed it to one estate, that estate's buildings stand in place of the districts. */
export function houseFilters({ tradeType, estateId }: Query): Filter<Query>[] {
  // The name is also the key into titles, so a name changed here has to change there.
  const names = ['归属', estateId ? '楼栋' : '区域', '户型', '排序', '更多']
  return names.map((name) => {
    // 楼栋 has no entry in titles and so shows its bare name.
    const title = titles[name] ?? (() => name)
    // Rentals show fixed names, but their marks still compare the title that a sale would have
    // with the name. For 楼栋 that comparison could never differ, so its mark looks at the chosen
    // buildings instead.
    return {
      name,
      title: tradeType === '出租' ? () => name : title,
      on: name === '楼栋' ? (query) => query.dicRidgepoleIds.length > 0 : (query) => title(query) !== name,
      sheet: name === '更多' ? '楼盘筛选' : undefined,
    }
  })
}
