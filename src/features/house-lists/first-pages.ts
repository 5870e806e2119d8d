import { request } from '@/api'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { houseSearch, type HouseSearchQuery } from '@/store/search'
import type { HouseListRow } from './rows'

const highest = 99_999

async function load(tradeType: HouseSearchQuery['tradeType'], field: 'houseList' | 'rentHouseList'): Promise<void> {
  const cityId = store.userCityId
  const { isHot: _, ...query } = houseSearch(tradeType)
  store[field] = []
  const { data } = await request.searchHouseNew({ ...query, maxRentPrice: highest, maxSellPrice: highest, cityId })
  if (cityId === store.userCityId) store[field] = data?.list ?? []
}

/** The first page of each list as it opens, for the user's city. */
export function loadFirstPages(): void {
  load('出售', 'houseList').catch(report)
  load('出租', 'rentHouseList').catch(report)
}

/** What is known of a list before it has asked. */
export const firstPage = (query: HouseSearchQuery): HouseListRow[] =>
  JSON.stringify(query) === JSON.stringify(houseSearch(query.tradeType))
    ? ((query.tradeType === '出租' ? store.rentHouseList : store.houseList) as HouseListRow[])
    : []
