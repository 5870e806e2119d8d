/** What narrows the room list. */
export const allRooms = () => ({
  /** The bare name of one building, and names of its units. */
  ridgepole: '',
  unitNumber: [] as string[],
  /** One of the `ownerStates`, and one of the `listingStates`. */
  type: 0,
  houseType: 0,
})
export type RoomFilter = ReturnType<typeof allRooms>

const numbered = (...labels: string[]) => labels.map((label, value) => ({ label, value }))
export const ownerStates = numbered('不限', '已录入业主名单', '已拨打', '未拨打')
export const listingStates = numbered('不限', '房源已上架', '房源未上架')
