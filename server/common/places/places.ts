/*
 * Serves the choices of city, district and sub-area that forms and filters offer, each handler
 * reshaping the same three tables into the field names its caller reads. Nothing here writes to
 * those tables. Lookups go down by id, from a city to its districts and from a district to its
 * sub-areas, so an id without entries yields an empty list, not an error.
 */
import { flags } from '../../../src/api/codes/flags'
import { secondCity } from '../../../src/api/codes/places'
import { answer, answerRequest, page, type Call } from '../../core'
import { areas, cities, subAreas, type Area } from '../departments/organisation'

/** An entry of a choice with linked columns. */
interface Option {
  value: number
  label: string
  children?: Option[]
}

const districtsOf = (cityId: number) => areas.where((one) => one.cityId === cityId)
const subAreasOf = (areaId: number) => subAreas.where((one) => one.areaId === areaId)

/** Cities by province, the head office left out where a place is meant. */
function provinces() {
  const names = [...new Set(cities.all().map((one) => one.province))]
  // The id comes from the province's place in order of first appearance, so the second one gets
  // 9002. It is no stored key: a province that turns up earlier among the cities shifts the ids
  // after it.
  return names.map((province, index) => ({ id: 9001 + index, province, cities: cities.where((one) => one.province === province) }))
}

const all = { value: 0, label: '全部' }

/** The districts as options; some callers want an entry for all of them before the others. */
const choices = (call: Call, cityId: number): Option[] => [
  ...(call.text('flag') ? [] : [all]),
  ...districtsOf(cityId).map(({ id, areaName }) => ({ value: id, label: areaName })),
]

const subAreaOptions = (area: Area) =>
  subAreasOf(area.id).map(({ id, secondAreaName }) => ({ value: id, label: secondAreaName, secondAreaName }))

answer({
  getAllCity: () =>
    provinces().map(({ id, province, cities: some }) => ({
      id,
      cityName: province,
      allSon: some.map((city) => ({ id: city.id, cityName: city.cityName })),
    })),

  getAllAreaByCityForSelect: (call) => choices(call, call.cityId),
  // A city without districts is left out, as its second column would have nothing to choose but
  // perhaps the entry for all.
  getAllCityAndAreaForSelect: (call) =>
    cities
      .where((one) => districtsOf(one.id).length > 0)
      .map(({ id, cityName }) => ({ value: id, label: cityName, children: choices(call, id) })),

  getCityInfoByCityId: (call) =>
    page(
      districtsOf(call.cityId).map(({ id, areaName }) => ({ cityAreaId: id, cityAreaName: areaName })),
      call.data,
    ),
  getCityAreaByCityId: (call) => districtsOf(call.cityId),
  getCityAreaSpecial(call) {
    const name = call.text('areaName')
    // An empty name is contained in every name, so it finds all districts of the city.
    const found = districtsOf(call.cityId).filter((one) => one.areaName.includes(name))
    return page(
      found.map(({ id, areaName }) => ({ id, name: areaName })),
      call.data,
    )
  },
  selectCityAreaSecondList: (call) => subAreasOf(call.number('cityAreaId')),
  getPlateInfoByCityAreaId: (call) =>
    page(
      subAreasOf(call.number('intentionCityAreaId')).map(({ id, secondAreaName }) => ({ plateId: id, plateName: secondAreaName })),
      call.data,
    ),
  getCityFinanceAutonomy: (call) => ({ flag: call.cityId === secondCity ? flags.yes : flags.no }),
})

answer(
  {
    // The only child of a city is the city itself, so both columns yield the same id.
    getSecondLevelCity: () =>
      cities
        .where((one) => districtsOf(one.id).length > 0)
        .map(({ id, cityName }) => ({ value: id, label: cityName, children: [{ value: id, label: cityName }] })),
  },
  { anyone: true },
)

/** The districts of a city with their sub-areas, each list headed by an entry for all of them. */
function districtTree(call: Call, name: 'children' | 'list') {
  // Here -1 means all sub-areas of one district, while 0 stands for all districts.
  const whole = { value: -1, label: '全部', secondAreaName: '全部' }
  const districts = districtsOf(call.cityId).map((one) => ({
    value: one.id,
    label: one.areaName,
    [name]: [whole, ...subAreaOptions(one)],
  }))
  // The entry for all districts has an empty list, without even the -1 entry. Spreading makes a
  // copy, so the shared `all` that `choices` hands out never gains a list.
  return [{ ...all, [name]: [] }, ...districts]
}

answerRequest({
  getAllAreaByCity: (call) => page(districtTree(call, 'children'), call.data),
  getNewHouseCityAndAreaAndSecond: (call) => districtTree(call, 'list'),
})
