import { request } from '@/api'
import { listedWithSubAreas } from '@/api/codes/places'
import { useLoad } from '@/controls/lists/load'
import { store } from '@/store/fields'

export interface SubArea {
  value: number
  label: string | null
  secondAreaName?: string | null
}

/** A district of a city. One operation answers its sub-areas under `children`, the other one under `list`. */
export interface CityArea {
  value: number
  label: string | null
  children?: SubArea[] | null
  list?: SubArea[] | null
}

/** The districts of the user's city. */
export const useAreas = () =>
  useLoad(async () => (await request.getNewHouseCityAndAreaAndSecond({ ...listedWithSubAreas, cityId: store.userCityId })).data)

export const allDistricts = '全部'
/** The id of the sub-area that stands for its whole district. */
export const wholeDistrict = -1

export const subAreasOf = ({ children, list }: CityArea): SubArea[] => list ?? children ?? []
export const subAreaName = ({ secondAreaName, label }: SubArea): string => secondAreaName || (label ?? '')

/** Ticks a sub-area or takes it back. The whole district and single sub-areas exclude one another. */
export function tickSubArea(chosen: number[], id: number): number[] {
  if (chosen.includes(id)) return chosen.filter((one) => one !== id)
  return id === wholeDistrict ? [id] : [...chosen.filter((one) => one !== wholeDistrict), id]
}
