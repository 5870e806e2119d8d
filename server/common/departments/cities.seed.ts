/*
 * Fills the city, district and sub-district tables, the last two from the city plan.
 */
import { headOffice } from '../../../src/api/codes/places'
import { districts } from '../places/city-plan'
import { areas, cities, subAreas } from './organisation'

// Screens test these ids.
cities.seed(() => [
  { id: 35, cityName: '成都', province: '四川省' },
  { id: 1, cityName: '西昌', province: '四川省' },
  { id: headOffice, cityName: '总部', province: '总部' },
])

areas.seed(() => districts.map(({ cityId, areaName }) => ({ cityId, areaName })))

// Goes through the stored areas because their ids are needed; `find` matches by name alone, so a
// district name must occur once across all cities.
subAreas.seed(() =>
  areas
    .all()
    .flatMap(({ id, areaName }) =>
      districts.find((district) => district.areaName === areaName)!.subAreas.map((name) => ({ areaId: id, secondAreaName: name })),
    ),
)
