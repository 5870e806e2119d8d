/*
 * Answers the requests on an estate's house types: listing and counting them, saving, deleting,
 * booking a VR shooting, and binding rooms to them. A new type starts as a blank draft from
 * `newHouseType`, and `changed` lays the request's facts over it; an update sends the stored type
 * through the same function. Writes to rooms are left to `bindRooms` and `removeHouseType`, and
 * the rows come from the view.
 */
import type { FieldOf } from '../../../src/api/requests'
import { fileUrl } from '../../common/files/files'
import { forRent, forSale, listingsOfEstate } from '../../common/records/listings'
import { answer, groupBy, pageOf, refuse, type Call } from '../../core'
import { houseModels, houseModelsOf, roomsOf, type Estate, type HouseModel } from '../estates/estates'
import { listingRow } from '../listing/listing.view'
import { bookShooting } from '../viewings/vr-work'
import { aHouseType, anEstate, aRoom, aUnit, carriedNumbers, carriedTexts } from './asked'
import { unitRow } from './buildings.view'
import { bindRooms, removeHouseType } from './house-type-work'
import { houseTypeRow, houseTypesOf, roomCountsOf } from './house-types.view'
import { isOnMarket, roomsUpwards } from './rooms.view'
import { searchedUnits } from './units'

type Draft = Omit<HouseModel, 'id'>

/** The first letter that no type of the estate has; after Z, numbers. */
function freeName(estate: Estate): string {
  // The loop below ends because this set is finite. With A to Z all taken, `at` is 26 and the name
  // gets the number 27; a letter freed by a deletion is given out again.
  const taken = new Set(houseModelsOf(estate.id).map((one) => one.name))
  for (let at = 0; ; at++) {
    const name = `${estate.name}${at < 26 ? String.fromCharCode(65 + at) : at + 1}户型`
    if (!taken.has(name)) return name
  }
}

function newHouseType(estate: Estate): Draft {
  const sizes = { countF: 0, countT: 0, countW: 0, countY: 0, buildSqure: 0, houseArea: 0, sharedArea: 0, freeArea: 0 }
  return { ...sizes, estateId: estate.id, name: freeName(estate), direction: '', fileUrl: '', evaluate: '', vrUrl: '' }
}

/** The type with the facts that the request carries. */
function changed(model: Draft, call: Call): Draft {
  // A request without a file keeps the present one. The plan's address is looked up again only
  // when the file changes, and a type without any plan is refused.
  const fileId = call.number('fileId') || model.fileId
  const areas = { buildSqure: '建筑面积', houseArea: '使用面积', sharedArea: '公摊面积', freeArea: '赠送面积' }
  return {
    ...model,
    ...carriedTexts(call, ['direction', 'evaluate']),
    ...carriedNumbers(call, { countF: '室数', countT: '厅数', countW: '卫数', countY: '阳台数' }),
    ...carriedNumbers(call, areas, { decimals: true }),
    fileId,
    fileUrl: (fileId === model.fileId ? model.fileUrl : fileUrl(fileId)) || refuse('请上传户型图'),
  }
}

/** Rooms above one another mostly share their plan: the first of each floor are one group, the second the next. */
function stacksOf(call: Call<FieldOf<'getAllDicHouseByUnitId'>>) {
  // The rooms come sorted by floor and number, so each floor's group is in order too. Floors of
  // 101, 102 and 201, 202 give the stacks 101, 201 and 102, 202.
  const floors = [...groupBy(roomsUpwards(aUnit(call.number('unitId'))), (room) => room.floorHeight).values()]
  // The place is counted, not read from the number: if 201 is missing, 202 moves up to place 0 and
  // stands with 101.
  const placed = floors.flatMap((floor) =>
    floor.map(({ id, houseNumber, houseModelId }, index) => ({ id, houseNumber, houseModelId, place: index })),
  )
  return [...groupBy(placed, (room) => room.place).values()]
}

/**
 * Any trade type but 出租 is taken as a sale, for the filter and the price alike.
 */
function alikeListings(call: Call) {
  const renting = call.text('tradeType') === '出租'
  const found = listingsOfEstate(call.number('estateId'))
    .filter(renting ? forRent : forSale)
    .filter((one) => isOnMarket(one) && one.countRoom === call.number('houseModel'))
  return pageOf(found, call.data, (listing) => {
    const row = listingRow(listing)
    return { ...row, price: renting ? row.rentPrice : row.sellPrice, houseLabel: row.tags.map(({ tagName }) => ({ message: tagName })) }
  })
}

const askedTypes = (call: Call) => houseTypesOf(call.number('estateId'), call.number('newHouseId'))

answer({
  getHouseAllModel: (call) => roomCountsOf(askedTypes(call)),
  getHouseAllModelAndCount(call) {
    // The two lists match by position. Types with 3, 2 and 3 rooms give `modelType` 2, 3 and
    // `modelNum` 1, 2.
    const types = askedTypes(call)
    const modelType = roomCountsOf(types)
    return { modelType, modelNum: modelType.map((rooms) => types.filter(({ countF }) => countF === rooms).length) }
  },
  getHouseModelByEstateId: (call) =>
    askedTypes(call)
      .filter((one) => one.countF === call.number('houseModel'))
      .map(houseTypeRow),
  getHouseModelDetail: (call) => houseTypeRow(aHouseType(call.number('id'))),
  getHouseResourcesByHouseModel: alikeListings,

  saveHouseModel(call) {
    const model = changed(newHouseType(anEstate(call.number('estateId'))), call)
    // Whoever got no answer sends the same once more.
    const known = houseModelsOf(model.estateId).find(({ fileId }) => fileId === model.fileId)
    // The same plan in the same estate means the same type, so a repeated request adds no second
    // one. The known type keeps its id and its name, since the draft has already drawn the next
    // free name.
    return known ? Object.assign(known, { ...model, name: known.name }).id : houseModels.add(model).id
  },
  updateHouseModel(call) {
    const model = aHouseType(call.number('id'))
    // `changed` builds a full copy first, so a refusal inside it leaves the stored type untouched.
    Object.assign(model, changed(model, call))
  },
  deleteModel: (call) => removeHouseType(aHouseType(call.number('modelId'))),
  addNewHouseVRTeak(call) {
    const { id: houseModelId, estateId, vrUrl } = aHouseType(call.number('houseModelId'))
    // Only a type without a VR address can be booked for a shooting.
    if (vrUrl) refuse('该户型已有VR')
    bookShooting({ houseModelId, estateId }, { by: call.me.id, now: call.now }, { pooled: true })
  },

  getAllUnitAndCount(call) {
    // An unknown type isn't refused here; no room matches it and the counts are 0.
    const model = houseModels.get(call.number('houseModelId'))
    return pageOf(searchedUnits(call), call.data, (unit) => ({
      ...unitRow(unit),
      relevanceCount: roomsOf(unit.id).filter((room) => room.houseModelId === model?.id).length,
    }))
  },
  getAllDicHouseByUnitId: stacksOf,
  bindHouseModelToDicHouse(call) {
    // The presence of a unit decides what binding means: with one, the choice replaces the type's
    // rooms there; without one, it adds to them.
    const unit = call.text('unitId') ? aUnit(call.text('unitId')) : undefined
    bindRooms(aHouseType(call.number('houseModelId')), call.list('dicHouseIds').map(aRoom), unit)
  },
})
