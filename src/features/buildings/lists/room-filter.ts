import { listingFilters, ownerFilters } from '@/api/codes/buildings'
import type { Code } from '@/api/codes/code'

/** What narrows the room list. */
export const allRooms = () => ({
  /** The bare name of one building, and names of its units. */
  ridgepole: '',
  unitNumber: [] as string[],
  type: ownerFilters.all as Code<typeof ownerFilters>,
  houseType: listingFilters.all as Code<typeof listingFilters>,
})
export type RoomFilter = ReturnType<typeof allRooms>

export const ownerStates = [
  { label: '不限', value: ownerFilters.all },
  { label: '已录入业主名单', value: ownerFilters.known },
  { label: '已拨打', value: ownerFilters.called },
  { label: '未拨打', value: ownerFilters.notCalled },
]
export const listingStates = [
  { label: '不限', value: listingFilters.all },
  { label: '房源已上架', value: listingFilters.onMarket },
  { label: '房源未上架', value: listingFilters.offMarket },
]
