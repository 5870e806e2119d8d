/*
 * Builds the shapes in which estates are sent out. estateFacts joins the stored record with
 * looked-up names, counts and an average price; the row, the editor's record and the detail each
 * spread it and then add or override fields. The order of the spreads matters, since a later field
 * replaces an earlier one of the same name.
 */
import { areaName, cityName, deptName, subAreas } from '../../../common/departments/organisation'
import { placesAround } from '../../../common/places/surroundings'
import { forSale, listingsOfEstate, unitPrice } from '../../../common/records/listings'
import { expertsOf } from '../areas/areas'
import { coverOf, ridgepolesOf, roomsOf, unitsOf, type Estate } from '../estates'
import { mediaLists } from '../media/media'
import { companiesOf, developers, developersOf, propertyCompanies, propertyNameOf } from './companies'

export const openListingsOf = ({ id }: Estate) => listingsOfEstate(id).filter((one) => one.tradeStatus === '有效' && !one.hidden)

/** Yuan for a square metre, by what is on sale there. */
function averagePriceOf(estate: Estate): number | null {
  // A listing without a unit price, or with one of 0, is left out and does not pull the average
  // down.
  const prices = openListingsOf(estate)
    .filter(forSale)
    .flatMap((listing) => unitPrice(listing) || [])
  // reduce has no starting value and would throw on an empty list, hence the length check. Unit
  // prices of 10000 and 13001 give 11500.5, rounded to 11501.
  return prices.length ? Math.round(prices.reduce((sum, price) => sum + price) / prices.length) : null
}

const houseCountOf = ({ id }: Estate) =>
  ridgepolesOf(id)
    .flatMap((building) => unitsOf(building.id))
    .reduce((sum, unit) => sum + roomsOf(unit.id).length, 0)

/**
 * 2.8 with 元/吨 becomes 2.8元/吨; a missing or empty price gives null, so that no unit stands alone.
 */
const withUnit = (price: string | undefined, unit: string) => (price ? price + unit : null)

/** The record with what is looked up and counted. Prices carry their units. */
export function estateFacts(estate: Estate) {
  // Takes the id lists out of the spread. The names go out in their place, and estateDetail adds
  // the full companies under keys of its own.
  const { propertyIds: _, developerIds: __, ...facts } = estate
  return {
    ...facts,
    cityName: cityName(estate.cityId),
    areaName: areaName(estate.areaId),
    longitude: estate.longitude || null,
    latitude: estate.latitude || null,
    propertyName: propertyNameOf(estate),
    developers: developersOf(estate),
    waterPrice: withUnit(estate.waterPrice, '元/吨'),
    electricPrice: withUnit(estate.electricPrice, '元/度'),
    propertyPrice: withUnit(estate.propertyPrice, '元/月/m²'),
    houseCount: houseCountOf(estate),
    ridgepoleCount: ridgepolesOf(estate.id).length,
    averagePrice: averagePriceOf(estate),
  }
}

export const estateRow = (estate: Estate) => ({ ...estateFacts(estate), coverImageUrl: coverOf(estate.id) || null, tagList: estate.label })

function nearest(estate: Estate, code: string, word: string): string | null {
  // A new estate starts with longitude 0, which stands for no position yet, so there is nothing to
  // measure from.
  if (!estate.longitude) return null
  const names = new Set(placesAround(estate, code, word).map(({ name }) => name))
  // The Set has removed repeated names before the cut, so two entries of one name do not use up
  // both places. When nothing is found the result is "", whereas null means no position.
  return [...names].slice(0, 2).join('、')
}

/** As the steps of the editor and the older detail read it: lists are texts. */
export const estateRecord = (estate: Estate) => ({
  ...estateFacts(estate),
  label: JSON.stringify(estate.label),
  community: JSON.stringify(estate.community ? [estate.community] : []),
  type: estate.type.join(','),
  school: nearest(estate, '141200', '学'),
  transport: nearest(estate, '150000', '站'),
  park: nearest(estate, '110100', '公园'),
  shopCenter: nearest(estate, '060400', '广场'),
  hospitolCenter: nearest(estate, '090000', '医院'),
  maintenanceEmployeeInfo: expertRows(estate),
})

function expertRows({ id }: Estate) {
  // Picks out a few fields, so the rest of an expert's record does not travel with the estate.
  const experts = expertsOf(id).map(({ name, photoUrl, employeeDept }) => ({ name, photoUrl, deptName: deptName(employeeDept) }))
  return experts.length ? experts : null
}

/**
 * Label and type stay lists here, unlike in estateRecord. A missing car park number counts as 0:
 * 120 underground and none given above ground make 120.
 */
export const estateDetail = (estate: Estate) => ({
  ...estateFacts(estate),
  ...mediaLists(estate.id),
  plateName: subAreas.get(estate.citySecondAreaId)?.secondAreaName ?? null,
  tag2: [estate.close === '是' && '封闭小区', estate.monitoring === '是' && '有监控'].filter((text) => text !== false),
  houseType: estate.type,
  houseSum: houseCountOf(estate),
  countOfCarport: (estate.undergroundCarport ?? 0) + (estate.floorCarport ?? 0),
  propertyId: companiesOf(propertyCompanies, estate.propertyIds),
  developersId: companiesOf(developers, estate.developerIds),
})
