/*
 * Turns stored listings into the plain objects that screens read: a short row for lists and
 * pickers, and the full detail of a single listing. Both look up the place in the estate,
 * building, unit and room records, the people in the agent view and the key in its own record, and
 * put blanks or defaults where a lookup finds nothing. What a viewer gets is decided here as well:
 * `worksOn` governs the papers and the right to change the status, `seesOwners` the owners with
 * their phone numbers. Place names are looked up on each call, not taken from the listing, which
 * holds only ids.
 */
import { careLayers } from '../../../src/api/codes/estates'
import { serviceSteps } from '../../../src/api/codes/listings'
import { areaName, cityName, deptName, subAreas } from '../../common/departments/organisation'
import { employees, isFieldStaff, leaderOf, type Employee } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { keyOf } from '../../common/records/keys'
import { isFavourite, isGone, landlordsOf, unitPrice, type HouseListing } from '../../common/records/listings'
import { valuesOf } from '../../common/values/values'
import type { Call } from '../../core'
import { buildingName, careOf, estates, ridgepoles, rooms, unitName, units } from '../estates/estates'
import { houseScore, importantComplete } from './house-score'
import { paperPictures } from './listing-certificates'

/**
 * Searches the configured values on each call. A tag that is no longer configured yields a blank
 * name, so the listing still shows.
 */
export const tagName = (tagId: number) => valuesOf('house_tag').find((one) => one.parameterValueId === tagId)?.label ?? ''

/** Where a listing is, in the words that lists use. */
export function placeOf({ estateId, ridgeId, unitId, houseId }: HouseListing) {
  // Each of the three may be absent on its own: a listing whose unit is unknown still gets its
  // estate name, with 0 as the total of floors.
  const estate = estates.get(estateId)
  const unit = units.get(unitId)
  const room = rooms.get(houseId)
  return {
    estateName: estate?.name ?? '',
    areaName: areaName(estate?.areaId),
    ridgepole: buildingName(ridgepoles.get(ridgeId)),
    unitName: unitName(unit),
    roomNumber: room ? String(room.houseNumber) : '',
    totalFloor: unit?.floorUp ?? 0,
  }
}

/** As applications call it. */
export const nameOfListing = (listing: HouseListing) => `${placeOf(listing).estateName} ${listing.propertyNo}`

/** A row of any list of listings: the house lists, the pickers, my listings, my collection. */
export function listingRow(listing: HouseListing) {
  // `employeeUuid` is 0 for a public listing, and the row sends that as a blank, not as a number.
  const { id, propertyNo, propertyUuid, tradeType, tradeStatus, employeeUuid, createTime } = listing
  const { employeeName, employeeDept } = agentOf(employeeUuid)
  return {
    id,
    propertyNo,
    propertyUuid,
    tradeType,
    tradeStatus,
    estateId: listing.estateId,
    /** The room; `houseId` means the listing wherever one is asked for. */
    DHouseId: listing.houseId,
    floor: listing.floor,
    countRoom: listing.countRoom,
    countHall: listing.countHall,
    countToilet: listing.countToilet,
    countBalcony: listing.countBalcony,
    square: listing.square,
    direction: listing.direction,
    decoration: listing.decoration,
    sellPrice: listing.sellPrice,
    sellPriceUnit: '万元',
    unitPrice: unitPrice(listing),
    rentPrice: listing.rentPrice,
    rentPriceUnit: listing.rentPriceUnit,
    coverUrl: listing.coverUrl,
    vrDataUrl: listing.vrDataUrl,
    tags: listing.tags.map((tagId) => ({ tagId, tagName: tagName(tagId) })),
    level: listing.level,
    isHot: listing.isHot,
    unilateralStatus: listing.unilateralStatus,
    checkReal: listing.checkReal,
    keyStatus: keyOf(id)?.status ?? ('' as const),
    employeeUuid: employeeUuid || '',
    employeeName,
    employeeDept,
    createdTime: createTime,
    score: houseScore(listing),
    /** Of a shared flat. */
    roomName: listing.newRoomName,
    ...placeOf(listing),
  }
}

/**
 * Derived from the object built above, so a field added or renamed there reaches the users of this
 * type without a second edit.
 */
export type HouseListRow = ReturnType<typeof listingRow>

/** Owners and papers are for those who work on the listing; of a public one they are for everybody. */
export const worksOn = (listing: HouseListing, employee: Employee) =>
  !listing.employeeUuid || listing.employeeUuid === employee.id || listing.createBy === employee.id || !isFieldStaff(employee)

/**
 * Owners of a sale listing, or of one for both sale and rent, are shown to everyone; only for a
 * pure rental does it depend on `worksOn`.
 */
export const seesOwners = (listing: HouseListing, employee: Employee) => listing.tradeType !== '出租' || worksOn(listing, employee)

/**
 * Owners belong to the room, not to the listing, so two listings of one room show the same people.
 */
export const landlordRows = ({ houseId }: HouseListing) =>
  landlordsOf(houseId).map(({ id, landlordName, phone, describe }) => ({ houseLandlordId: id, name: landlordName, phone, describe }))

/** What its estate and building tell of a listing. */
function estateFacts({ estateId, ridgeId }: HouseListing) {
  // The estate, the building and the caring team are found separately, and each missing one blanks
  // only its own fields. The exception is `emptyLookDistance`, which becomes 0.5 without a value.
  // Since `??` is used, a stored 0 is kept.
  const estate = estates.get(estateId)
  const ridge = ridgepoles.get(ridgeId)
  const care = careOf(estateId, careLayers.team)
  return {
    cityAreaId: estate?.areaId ?? '',
    areaId: estate?.areaId ?? '',
    plateName: subAreas.get(estate?.citySecondAreaId)?.secondAreaName ?? '',
    address: estate?.site ?? '',
    longitude: estate?.longitude ?? '',
    latitude: estate?.latitude ?? '',
    emptyLookDistance: estate?.emptyLookDistance ?? 0.5,
    architecture: ridge?.architecture ?? '',
    architectureType: ridge?.architectureType ?? '',
    architectureDate: ridge?.architectureDate ?? '',
    purpose: ridge?.purpose ?? '',
    mold: ridge?.purpose ?? '',
    duration: ridge?.duration ?? '',
    fuelGas: ridge?.fuelGas ?? '',
    fuelGasPrice: ridge?.fuelGasPrice ?? '',
    hotWater: ridge?.hotWater ?? '',
    hotWaterPrice: ridge?.hotWaterPrice ?? '',
    reclaimedWater: ridge?.reclaimedWater ?? '',
    reclaimedWaterPrice: ridge?.reclaimedWaterPrice ?? '',
    waterType: estate?.waterType ?? '',
    electricityType: estate?.electricityType ?? '',
    carportPrice: estate?.carportPrice ?? '',
    propertyPrice: estate?.propertyPrice ?? '',
    /** Set when a team cares for the estate: the service steps are shown then. */
    teamModelPlateId: care?.id ?? '',
    teamModelPlateName: deptName(care?.deptId),
  }
}

/**
 * The status goes out under the same name as in `listingRow`. Without a key all five fields are
 * blank, so readers need no check for null.
 */
function keyFacts(listing: HouseListing) {
  const key = keyOf(listing.id)
  return {
    keyId: key?.id ?? '',
    keyStatus: key?.status ?? ('' as const),
    checkKey: key?.checkTrue ?? '',
    keyEmployee: key?.employeeUuid ?? '',
    storefront: key?.storefront ?? '',
  }
}

/** A house that is sold or let has come to its deal, whatever was left out before. */
const serviceStep = (listing: HouseListing) =>
  isGone(listing) ? Math.max(listing.processStatus, serviceSteps.deal) : listing.processStatus

/** The whole record, as the details of sale and rental listings and the entry form read it. */
export function listingDetail(listing: HouseListing, { me }: Call) {
  // The order of the spreads below matters. The raw record comes first, and later entries replace
  // its fields: tags become id and name pairs, `panorama` becomes JSON text, and `processStatus`
  // is raised to the deal step for a house that is gone. A new field of the record goes out as it
  // stands unless a later entry replaces it.
  const { id, employeeUuid, rentType, newRoomName, direction, cityId } = listing
  const agent = agentOf(employeeUuid)
  // The room number is taken out of the place because it is sent under three names: `roomNo`,
  // `roomNumber` and `houseNumber`.
  const { roomNumber, ...place } = placeOf(listing)
  // Papers and owners follow different rules. A field agent unconnected with a maintained sale
  // listing gets '*' for the certificate and an empty list for the identity cards, yet still sees
  // the owners.
  const allowed = worksOn(listing, me)
  const maintainer = employees.get(employeeUuid)
  const entered = agentOf(listing.createBy)
  return {
    ...listing,
    ...estateFacts(listing),
    ...place,
    ...keyFacts(listing),
    ...agent,
    processStatus: serviceStep(listing),
    cityName: cityName(cityId),
    roomNo: roomNumber,
    roomNumber,
    houseNumber: roomNumber,
    roomName: newRoomName,
    rentWay: rentType,
    orientation: direction,
    elevator: units.get(listing.unitId)?.elevator ?? 0,
    coveredArea: listing.square,
    unitPrice: unitPrice(listing),
    sellPriceUnit: '万元',
    tenancyTermUnit: '月',
    employeeUuid: employeeUuid || '',
    employeeId: employeeUuid || '',
    shopKeeper: (maintainer && leaderOf(maintainer)?.id) ?? '',
    createByName: entered.employeeName,
    createByDept: entered.employeeDept,
    createByAvatar: entered.employeeAvatar,
    houseInspectionReportUrl: listing.houseInspectionReportUrl ?? '',
    houseChangeRatio: listing.houseChangeRatio ?? null,
    headPortrait: agent.employeeAvatar,
    createdTime: listing.createTime,
    tags: listing.tags.map((tagId) => ({ tagId, tagName: tagName(tagId) })),
    panorama: JSON.stringify(listing.panorama),
    propertyCertificateUrl: allowed ? JSON.stringify(paperPictures(listing)) : '*',
    landlordIdCardUrl: allowed ? JSON.stringify(listing.landlordIdCardUrl) : '[]',
    isCollection: String(!!isFavourite(me.id, id)),
    canModifyStatus: allowed,
    houseScore: houseScore(listing),
    importantComplete: importantComplete(listing),
    landlordArray: seesOwners(listing, me) ? landlordRows(listing) : [],
  }
}
