/*
 * Adds the field names of the house-list requests to the shared Requests interface. Two requests
 * reuse the keys of their query types, so new query fields are accepted automatically.
 */
import type { HouseSearchQuery } from '@/store/search'
import type { NewHouseQuery } from './new-house-filters'

declare module '@/api/requests' {
  interface Requests {
    getAllAreaByCity: Paging | 'type'
    getHouseResourceOfClassify: Paging | 'searchText' | 'tradeType' | 'type'
    getNewHouseByPageNew: Paging | keyof NewHouseQuery
    getNewHouseCityAndAreaAndSecond: 'flag' | 'type'
    getReportEmployeeByAreaId: 'areaId'
    searchHouseNew: keyof HouseSearchQuery | 'collectionEndTime' | 'collectionStartTime' | 'collectionTradeType' | 'myHouseSearchText'
  }
}
