import type { PageReply } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'
import type { Owner } from './call-owner'
import type { BuildingUnit, CascadeOption, Ridgepole } from './dictionary'
import type { CountedUnit } from './house-types/entry/bound-rooms'
import type { HouseModel } from './house-types/house-type'

declare module '@/api/replies' {
  interface Replies {
    getAllUnitAndCount: { list: CountedUnit[] | null } | null
    getAllUnitByPageNew: PageReply<BuildingUnit>
    getCurrentHouseDetail: Record<string, Value> | null
    getHouseAllModel: number[] | null
    getHouseModelDetail: HouseModel | null
    getRidgeAndUnit: CascadeOption[] | null
    getUserDesc: { deptName: string | null; name: string | null }[] | null
    saveHouseModel: number
    selectCityAreaSecondList: { id: number; secondAreaName: string | null }[] | null
    getDictionariesRidgepoleByPage: Page<Ridgepole> | null
    getLandlordByEstateId: EstateHouseRow[] | null
  }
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
  /** 1: the listing is on the market. */
  putaway: number | null
  landlordName: string | null
  /** 1: not called yet. */
  call: number | null
  callNumber: number | null
}
