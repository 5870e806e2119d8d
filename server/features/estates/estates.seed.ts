import { mainCity } from '../../../src/api/codes/places'
import { areaName, areas, subAreas } from '../../common/departments/organisation'
import { centre, streets } from '../../common/places/city-plan'
import { picture, Random, type Seeding } from '../../core'
import { here } from '../../core/pictures'
import { districtPrices, estateNames } from './estate-list'
import { estateMedia, estates, panoramaPageOf, pictureKinds, type Estate, type EstateMedia } from './estates'
import { developers, propertyCompanies } from './facts/companies'

/** The first three estates have every fact, picture and video; every seventh still lacks its building facts. */
const complete = (index: number) => index < 3
const incomplete = (index: number) => index % 7 === 5
/** The first lies within 100 m of where a browser is taken to be, so that what must be done on the spot can be tried. */
const nextDoor = 0.015

/** An estate keeps the name of its road without the "路", which the form writes behind it. */
const roads = streets.filter((street) => street.endsWith('路'))

/** The new-house projects of each city. Each has an estate, for what a customer buys there is a room of it. */
const projects: Record<number, number[]> = { [mainCity]: Array.from({ length: 39 }, (_, index) => 104 + index), 1: [143] }

function seedEstates({ random, empty }: Seeding): Omit<Estate, 'id'>[] {
  if (empty) return []
  const withoutEstate = structuredClone(projects)
  return subAreas
    .all()
    .flatMap((subArea) => {
      const area = areas.the(subArea.areaId)
      return (estateNames[subArea.secondAreaName]?.split(' ') ?? []).map((name) => ({ name, area, subArea }))
    })
    .map(({ name, area, subArea }, index) => {
      const street = random.pick(roads)
      const number = random.between(2, 388)
      const spread = index === 0 ? nextDoor : 1
      const newHouseId = withoutEstate[area.cityId]?.shift()
      const longitude = centre.longitude + (random.next() - 0.5) * 0.07 * spread
      const latitude = centre.latitude + (random.next() - 0.5) * 0.06 * spread
      return {
        name,
        alias: complete(index) ? `${name}一期` : '',
        cityId: area.cityId,
        areaId: area.id,
        citySecondAreaId: subArea.id,
        community: `${subArea.secondAreaName}社区`,
        address: street.slice(0, -1),
        administrativeAddress: String(number),
        site: `${area.areaName}${street}${number}号`,
        longitude: Number(longitude.toFixed(6)),
        latitude: Number(latitude.toFixed(6)),
        desc: `${name}位于${area.areaName}${subArea.secondAreaName}，出门即是${street}，步行可到商场和学校。`,
        label: random.some(['近地铁', '学区房', '绿化好', '物业负责', '人车分流', '近公园'], random.between(1, 3)),
        type: random.pick([['住宅', '高层'], ['住宅'], ['住宅', '洋房'], ['公寓', 'loft'], ['住宅', '商铺']]),
        status: '有效' as const,
        emptyLookDistance: 0.5,
        ...(newHouseId && { newHouseId }),
        ...(!incomplete(index) && buildingFacts(random)),
        ...(!incomplete(index) && businessFacts(random, name, street)),
      }
    })
}

function buildingFacts(random: Random): Partial<Estate> {
  const year = random.between(1996, 2023)
  return {
    buildDate: String(year),
    close: random.chance(0.8) ? '是' : '否',
    used: year < 2003 ? '是' : '否',
    afforest: String(random.between(20, 180) * 100),
    afforestRate: String(random.between(25, 45)),
    floor: String(random.between(80, 600) * 100),
    architecture: String(random.between(200, 1800) * 100),
    cubage: (random.between(18, 42) / 10).toFixed(1),
    carport: '是',
    undergroundCarport: year > 2000 ? random.between(80, 900) : 0,
    floorCarport: random.between(10, 80),
    getLandDate: `${year - 3}-03-18`,
    itemsDate: `${year - 1}-05-01`,
    deliveryDate: `${year + 1}-06-30`,
  }
}

function businessFacts(random: Random, name: string, street: string): Partial<Estate> {
  const property = random.pick(propertyCompanies.all())
  return {
    propertyIds: [property.id],
    propertyPhone: `028-8${random.between(1_000_000, 9_999_999)}`,
    propertyAddress: `${street}${random.between(1, 99)}号`,
    waterType: '民用',
    electricityType: '民用',
    waterPrice: '2.94',
    electricPrice: '0.52',
    propertyPrice: (random.between(12, 48) / 10).toFixed(1),
    carportPrice: String(random.between(15, 50) * 10),
    monitoring: '是',
    propertyRightType: '70',
    developerIds: [random.pick(developers.all()).id],
    itemsName: name,
    addressDesc: `${street}沿线`,
  }
}

/** Drawn media were never uploaded: their file ids are a range of their own. */
const firstDrawnFile = 7_090_001

function seedEstateMedia(): Omit<EstateMedia, 'id'>[] {
  let fileId = firstDrawnFile
  return estates.all().flatMap((estate, index) => {
    const kinds = complete(index) ? pictureKinds : incomplete(index) ? pictureKinds.slice(0, 1) : pictureKinds.slice(0, 3)
    const media = kinds.map((remark, at) => ({
      estateId: estate.id,
      remark,
      fileUrl: picture('house', `${estate.id}-${at}`),
      fileId: fileId++,
    }))
    if (!complete(index)) return media
    const still = { coverUrl: picture('house', `${estate.id}-v`), coverUrlId: fileId++ }
    return [
      ...media,
      { estateId: estate.id, remark: '视频', fileUrl: `${here}/films/room.mp4`, fileId: fileId++, ...still },
      {
        estateId: estate.id,
        remark: '全景图',
        fileUrl: picture('house', `${estate.id}-p`),
        fileId: fileId++,
        link: panoramaPageOf(estate.id),
      },
    ]
  })
}

/** Yuan for a square metre: what listings of the estate are priced by. */
export function squareMetrePrice(estate: Estate): number {
  const district = districtPrices[areaName(estate.areaId)] ?? 12_000
  return district * (0.82 + new Random(estate.name).next() * 0.4)
}

estates.seed(seedEstates)
estateMedia.seed(seedEstateMedia)
