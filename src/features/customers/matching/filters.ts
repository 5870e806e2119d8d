import type { Filter } from '@/controls/filters/FilterBar.vue'
import { pick } from '@/runtime/questions'
import { store } from '@/store/fields'
import { bedRooms } from '../customer'

/** What narrows the matches. A filter that was never confirmed has no key here, and so sends none. */
export interface MatchFilter {
  areaId?: number | null
  secondAreaId?: number | null
  /** Yuan; null until a range was tapped. */
  searchPriceMin?: number | null
  searchPriceMax?: number | null
  bedRoomNumber?: number | null
  searchSquareMin?: number | null
  searchSquareMax?: number | null
  /** The least match, from 0.1 to 1. */
  matchPercentage?: number
}

/** One choice of a panel, with what it writes. The first of a panel narrows nothing. */
export interface MatchChoice {
  label: string
  value: MatchFilter
}

const anyPrice = 9_999_999
const price = (label: string, searchPriceMin: number, searchPriceMax: number) => ({ label, value: { searchPriceMin, searchPriceMax } })
export const prices: MatchChoice[] = [
  price('全部', 0, anyPrice),
  price('1千以下', 0, 1000),
  price('1千-2千', 1000, 2000),
  price('2千-4千', 2000, 4000),
  price('4千-1万', 4000, 10_000),
  price('1万-1.5万', 10_000, 15_000),
  price('1.5万-2.5万', 15_000, 25_000),
  price('2.5万-3万', 25_000, 30_000),
  price('3万以上', 30_000, anyPrice),
]

export const layouts: MatchChoice[] = [
  { label: '全部', value: { bedRoomNumber: null } },
  ...bedRooms.map(({ label, value }) => ({ label, value: { bedRoomNumber: Number(value) } })),
]

const size = (label: string, searchSquareMin: number | null, searchSquareMax: number | null) => ({
  label,
  value: { searchSquareMin, searchSquareMax },
})
export const sizes: MatchChoice[] = [
  size('全部', null, null),
  size('50㎡以下', 0, 50),
  size('50㎡-70㎡', 50, 70),
  size('70㎡-90㎡', 70, 90),
  size('90㎡-120㎡', 90, 120),
  size('120㎡-150㎡', 120, 150),
  size('150㎡-200㎡', 150, 200),
  size('200㎡以上', 200, null),
]

const rates = Array.from({ length: 10 }, (_, index) => ({ text: `${100 - index * 10}%`, value: (10 - index) / 10 }))

const keysOf = ({ value }: MatchChoice) => Object.keys(value) as (keyof MatchFilter)[]

/** The choice that a filter stands at. */
export const chosenOf = (choices: MatchChoice[], filter: MatchFilter): MatchChoice =>
  choices.find((choice) => keysOf(choice).every((key) => choice.value[key] === filter[key])) ?? choices[0]!

/** The values of a panel as they stand: empty ones where nothing was tapped yet. */
export const standing = (choices: MatchChoice[], filter: MatchFilter): MatchFilter =>
  Object.fromEntries(keysOf(choices[0]!).map((key) => [key, filter[key] ?? null]))

const narrowedBy = (choices: MatchChoice[]) => (filter: MatchFilter) => chosenOf(choices, filter) !== choices[0]

async function askRate({ matchPercentage }: MatchFilter) {
  store.isMatchup = true
  const [rate] = (await pick(rates, { title: '匹配度', value: [matchPercentage ?? 1] }).finally(() => (store.isMatchup = false))) ?? []
  return rate && { matchPercentage: Number(rate.value) }
}

export const filters: Filter<MatchFilter>[] = [
  { name: '区域', title: () => '区域', on: ({ areaId }) => Boolean(areaId) },
  { name: '价格', title: () => '价格', on: narrowedBy(prices) },
  { name: '房型', title: () => '房型', on: narrowedBy(layouts) },
  { name: '更多', title: () => '更多', on: narrowedBy(sizes) },
  { name: '匹配度', title: () => '匹配度', on: ({ matchPercentage }) => Boolean(matchPercentage), ask: askRate },
]
