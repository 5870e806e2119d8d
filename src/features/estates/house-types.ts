import { api } from '@/api'
import type { HouseModel } from '@/features/buildings'

/** What its plan says of a house type. */
export type PlannedType = Pick<HouseModel, 'id' | 'url' | 'countF' | 'countT' | 'countW' | 'buildSqure' | 'direction'>

export interface ListedHouseType extends HouseModel {
  /** One of the main types of the team that cares for the estate. */
  checked?: boolean | null
}

/** The types of an estate that have `houseModel` rooms. */
export async function loadHouseTypes(query: { estateId: number; houseModel: number; newHouseId?: string }): Promise<ListedHouseType[]> {
  return (await api.getHouseModelByEstateId(query)).data ?? []
}
