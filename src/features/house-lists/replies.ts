/*
 * Adds the replies of the house-list requests to the shared Replies interface. Where null is
 * allowed, callers must handle an answer without data or without a list.
 */
import type { CityArea } from './areas'
import type { NewHouseRow } from './new-houses'
import type { HouseListRow } from './rows'
import type { FoundItem } from './search/classify'

declare module '@/api/replies' {
  interface Replies {
    searchHouseNew: Page<HouseListRow>
    getNewHouseByPageNew: Page<NewHouseRow>
    getHouseResourceOfClassify: Record<string, FoundItem[] | null> | null
    getReportEmployeeByAreaId: { id: number; type: number }[] | null
    getAllAreaByCity: { list: CityArea[] | null } | null
    getNewHouseCityAndAreaAndSecond: CityArea[] | null
  }
}
