import type { NewHouseRow } from './new-houses'
import type { HouseListRow } from './rows'

declare module '@/api/replies' {
  interface Replies {
    searchHouseNew: Page<HouseListRow>
    getNewHouseByPageNew: Page<NewHouseRow>
  }
}
