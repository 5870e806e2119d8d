import { api } from '@/api'

/** A residential estate as the server lists it to be chosen; there is more in the record. */
export interface EstateChoice {
  id: number
  estateName: string | null
  /** The same as `id`, where the estates of a city are listed. */
  estateId?: number
  areaId?: number | null
  areaName?: string | null
  address?: string | null
  houseCount?: number | null
  propertyNo?: string | null
}

/** The estates of the user's city, or of the one with `cityId`, by name. */
export const findEstates = async (searchText: string, { haveVr, cityId }: { haveVr?: 1; cityId?: number | string } = {}) =>
  (await api.selectEstateByCity({ searchText, ...(haveVr && { haveVr }), ...(cityId && { cityId, needCityId: true }) })).data
