import { api } from '@/api'
import { pick } from '@/runtime/questions'
import type { City } from '@/store/profile'
import { loadChoices } from '../load-choices'

export interface Region {
  id: number
  cityName: string | null
  /** The cities of a province. */
  allSon?: Region[] | null
}

const option = ({ id, cityName }: Region) => ({ value: id, text: cityName ?? '' })

interface CityQuestion {
  title?: string
  cityId?: number | string
  /** A province without cities answers for itself. */
  orProvince?: boolean
}

/** A city of any province, from two wheels that begin on `cityId`. */
export async function pickCity({ title = '选择城市', cityId, orProvince }: CityQuestion = {}): Promise<City | undefined> {
  const provinces = await loadChoices(async () => (await api.getAllCity()).data)
  if (!provinces) return undefined
  const wheels = provinces.map((province) => ({ ...option(province), children: (province.allSon ?? []).map(option) }))
  const wanted = Number(cityId)
  const current = provinces.find(({ id, allSon }) => (allSon?.length ? allSon.some((son) => son.id === wanted) : id === wanted))
  const [province, city = orProvince ? province : undefined] =
    (await pick(wheels, { title, value: current ? [current.id, wanted] : [] })) ?? []
  return city && { id: Number(city.value), name: String(city.text) }
}
