import type { marketStates, ownerCalls } from '@/api/codes/buildings'
import type { Code } from '@/api/codes/code'
import type { PageReply } from '@/controls/lists/load'
import type { HouseListRow } from '@/features/house-lists'
import type { Value } from '@/runtime/text/values'
import type { Owner } from './call-owner'
import type { BuildingUnit, CascadeOption, DictionaryHouse, Ridgepole } from './dictionary'
import type { StoredPhoto } from './forms/records'
import type { HouseBookRow } from './house-book/BookCard.vue'
import type { CountedUnit } from './house-types/entry/bound-rooms'
import type { Room } from './house-types/entry/RoomColumns.vue'
import type { HouseModel } from './house-types/house-type'

declare module '@/api/replies' {
  interface Replies {
    getAllUnitByPage: Page<BuildingUnit>
    getHouseAllByPage: Page<DictionaryHouse>
    getImages: StoredPhoto[] | null
    getUnitImagesById: StoredPhoto[] | null
    getImagesById: StoredPhoto[] | null
    getAllUnitAndCount: { list: CountedUnit[] | null } | null
    getAllUnitByPageNew: PageReply<BuildingUnit>
    getCurrentHouseDetail: Record<string, Value> | null
    getHouseAllModel: number[] | null
    getHouseModelDetail: HouseModel | null
    getRidgeAndUnit: CascadeOption[] | null
    getRidgepoleByEstateId: NamedBuilding[] | null
    /** One list for each group. */
    getAllDicHouseByUnitId: Room[][] | null
    getCurrentAreaHousesList: PageReply<HouseBookRow>
    getCurrentHouseHistoryArchives: PageReply<HouseArchiveRow>
    getUserDesc: { deptName: string | null; name: string | null }[] | null
    saveHouseModel: number
    selectCityAreaSecondList: { id: number; secondAreaName: string | null }[] | null
    getDictionariesRidgepoleByPage: Page<Ridgepole> | null
    getLandlordByEstateId: EstateHouseRow[] | null
    getHouseResourcesByHouseModel: Page<AlikeListing> | null
  }
}

/** A listing of the estate with as many rooms as a house type. */
export interface AlikeListing extends HouseListRow {
  /** 万元 of a sale, or the rent. */
  price: Value
  houseLabel: { message: string | null }[] | null
}

/** A building in the filter of the room list. */
interface NamedBuilding {
  id?: number
  ridgepole: string | null
  /** Here the whole name: "1栋". */
  unitName: string | null
}

/** One listing that was entered for a room. */
export interface HouseArchiveRow extends Owner {
  houseId: Value
  propertyNo: string | null
  tradeType: string | null
  /** Only one that has ended has it. */
  statusRemark: string | null
  employeeName: string | null
  createTime: string | null
}

/** A room with its owner and its listing. The entry forms read further fields of it. */
export interface EstateHouseRow extends Owner {
  dictionariesHouseId: number
  unitId: number
  /** The building's name and the word behind it. */
  ridgepole: string | null
  unitName: string | null
  unitNumber: Value
  houseNumber: Value
  /** The listing, and who keeps it. */
  houseId: Value
  empId: Value
  tradeType: string | null
  putaway: Code<typeof marketStates> | null
  landlordName: string | null
  call: Code<typeof ownerCalls> | null
  callNumber: number | null
}
