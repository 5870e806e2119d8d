import type { PickerOption } from 'vant'
import { api } from '@/api'
import type { City } from '@/store/profile'

interface Entry {
  id: number
  cityName: string | null
}

/** A province with its cities. */
export interface Region extends Entry {
  allSon?: Entry[] | null
}

export const loadRegions = async (): Promise<Region[]> => (await api.getAllCity<Region[]>()).data

/** Two wheels: the provinces, and the cities of the one on which the first stands. */
export const wheels = (regions: Region[]): PickerOption[] =>
  regions.map(({ id, cityName, allSon }) => ({
    value: id,
    text: cityName ?? '',
    children: (allSon ?? []).map((city) => ({ value: city.id, text: city.cityName ?? '' })),
  }))

/** The city among the chosen entries; none for a province without any. */
export const cityOf = ([, city]: PickerOption[]): City | undefined => city && { id: Number(city.value), name: String(city.text) }
