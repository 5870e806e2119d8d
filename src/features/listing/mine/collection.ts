/*
 * Turns what the user picks on the screen of collected listings into the conditions of a
 * `searchHouseNew` request, and describes the filter bar that does the picking. The option tables
 * feed both sides: `filters` takes its titles from them, and `conditionsOf` looks up the chosen
 * period in `periods`. The current time is passed in, so the same query and time give the same
 * conditions.
 */
import dayjs from 'dayjs'
import { listingOrders } from '@/api/codes/listings'
import type { DataFor } from '@/api/requests'
import type { Filter } from '@/controls/filters/FilterBar.vue'

export interface CollectionQuery {
  collectionTradeType: string
  /** A key of `periods`; "" after a reset. */
  period?: string
  order: number
}

/**
 * A `collectionTradeType` has to be one of these values, as the filter's title reads `.label` from
 * the match without a check.
 */
export const tradeTypes = [
  { label: '全部类型', value: '' },
  { label: '二手房', value: '出售' },
  { label: '租房', value: '出租' },
]

export const orders = [
  { label: '默认排序', value: listingOrders.newest },
  { label: '价格由高到低', value: listingOrders.dearest },
  { label: '价格由低到高', value: listingOrders.cheapest },
]

/** Collected since so many days ago, or before then. */
export const periods: Record<string, { days: number; bound: 'collectionStartTime' | 'collectionEndTime' }> = {
  七天内: { days: 7, bound: 'collectionStartTime' },
  '30天内': { days: 30, bound: 'collectionStartTime' },
  '90天内': { days: 90, bound: 'collectionStartTime' },
  半年前: { days: 180, bound: 'collectionEndTime' },
  一年前: { days: 365, bound: 'collectionEndTime' },
}

/**
 * An undefined `period` leaves both time bounds out; "" finds no entry and sends both empty. 七天内
 * at noon on 12 March 2024 goes back 168 hours and gives a start of "2024-3-5 00:00:00", because
 * the format drops the time of day.
 */
export function conditionsOf({ period, ...query }: CollectionQuery, searchText: string, now: Date): DataFor<'searchHouseNew'> {
  const conditions = { ...query, searchText, isCollection: 1 }
  if (period === undefined) return conditions
  const chosen = periods[period]
  const bound = chosen && {
    [chosen.bound]: dayjs(now)
      .subtract(chosen.days * 24, 'hour')
      .format('YYYY-M-D 00:00:00'),
  }
  // The empty bounds come first so that the chosen one overwrites its own and the other stays
  // cleared.
  return { ...conditions, collectionStartTime: '', collectionEndTime: '', ...bound }
}

export const filters: Filter<CollectionQuery>[] = [
  {
    name: 'type',
    title: ({ collectionTradeType }) => tradeTypes.find(({ value }) => value === collectionTradeType)!.label,
    on: ({ collectionTradeType }) => collectionTradeType !== '',
  },
  { name: 'period', title: ({ period }) => period || '收藏时间', on: ({ period }) => Boolean(period) },
  {
    name: 'order',
    // The default order reads 排序方式 once a trade type is chosen, and 默认排序 before that.
    title: ({ order, collectionTradeType }) =>
      collectionTradeType && order === listingOrders.newest ? '排序方式' : orders.find(({ value }) => value === order)!.label,
    on: ({ order }) => order !== listingOrders.newest,
    // Prices of sales and rentals can't be put in one order.
    disabled: ({ collectionTradeType }) => collectionTradeType === '',
  },
]
