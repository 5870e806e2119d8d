/*
 * Builds the tree of areas to choose from, out of the city's districts and the plates fetched for
 * single districts by `loadPlates`. `areas` is computed from both, so it grows by itself as
 * answers arrive.
 */
import { computed, reactive } from 'vue'
import { api, messageOf } from '@/api'
import { useLoad } from '@/controls/lists/load'
import { allDistricts, wholeDistrict, type CityArea } from '@/features/house-lists'
import { toast } from '@/runtime/questions/notices'
import { loadDistricts } from '../customers'

export interface Plate {
  plateId: number
  plateName: string | null
}

/** The city's districts with their plates, as far as those were asked for. Every list begins with an entry for all of it. */
export function useDistricts() {
  const districts = useLoad(loadDistricts)
  const plates = reactive(new Map<number, Plate[]>())

  const areaOf = (value: number, label: string | null): CityArea => ({
    value,
    label,
    children: [
      { value: wholeDistrict, label: '全部' },
      ...(plates.get(value) ?? []).map((one) => ({ value: one.plateId, label: one.plateName })),
    ],
  })
  // Without districts, still loading or failed, only the entry for the whole city is left.
  const areas = computed(() => [areaOf(0, allDistricts), ...(districts.data ?? []).map((one) => areaOf(one.cityAreaId, one.cityAreaName))])

  async function loadPlates(intentionCityAreaId: number) {
    try {
      const { data } = await api.getPlateInfoByCityAreaId({ intentionCityAreaId, index: 1, pageSize: 999 })
      plates.set(intentionCityAreaId, data?.list ?? [])
    } catch (error) {
      // The map stays as it was, so a district without plates goes on showing just 全部.
      toast(messageOf(error))
    }
  }

  // `retry` does nothing unless the districts failed to load.
  return { areas, loadPlates, retry: () => districts.error && districts.reload() }
}
