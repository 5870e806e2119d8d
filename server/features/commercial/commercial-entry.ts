import { takeOvers } from '../../../src/api/codes/commercial'
import { isForRent } from '../../../src/api/codes/listings'
import { sentNumber } from '../../common/figures/fen'
import { answer, doing, refuse, type Call } from '../../core'
import { askedByType, askedOffice, askedShop, editable } from './asked'
import { businessStreets, officePlaces, shopPlaces, tradeStatuses, tradeTypes, type OfficePlace } from './commercial'
import { edit, enterOffice, enterShop, grab, mayGrab, type Entry, type OfficeEntry, type ShopEntry } from './commercial-work'
import { officeForm, shopForm } from './commercial.view'

/** 0 when it was left empty. */
const amount = (call: Call, name: string, label: string) => sentNumber(call.text(name), `请输入正确的${label}`)

function oneOf<T extends string>(values: readonly T[], call: Call, name: string, label: string): T | '' {
  return call.text(name) && call.oneOf(name, values, `请选择正确的${label}`)
}

/** What both forms send; the city and the district are those of the place. */
function entryAt({ cityId, areaId }: { cityId: number; areaId: number }, call: Call): Entry {
  const tradeType = oneOf(tradeTypes, call, 'tradeType', '委托类型') || refuse('请选择租售类型')
  const rentPrice = amount(call, 'rentPrice', '租价')
  if (isForRent(tradeType) && !rentPrice) refuse('请填写租价')
  return {
    cityId,
    areaId,
    tradeType,
    tradeStatus: oneOf(tradeStatuses, call, 'tradeStatus', '交易状态') || '有效',
    proprietor: call.need('proprietor', '请输入业主姓名'),
    proprietorPhone: /^\d{11}$/.exec(call.text('proprietorPhone'))?.[0] ?? refuse('请输入正确的电话号码'),
    proprietorDescribe: call.text('proprietorDescribe'),
    square: amount(call, 'square', '建筑面积') || refuse('建筑面积需要大于0'),
    internalSquare: amount(call, 'internalSquare', '使用面积') || refuse('使用面积需要大于0'),
    sellPrice: amount(call, 'sellPrice', '售价'),
    floorPrice: amount(call, 'floorPrice', '售底价'),
    rentPrice,
    rentPriceUnit: oneOf(['元/月', '元/季', '元/年'] as const, call, 'rentPriceUnit', '租价单位'),
    entrustSource: call.text('entrustSource'),
  }
}

function shopEntry(call: Call): ShopEntry {
  const street = businessStreets.get(call.number('businessId')) ?? refuse('请选择街道')
  const typed = call.text('newShopName')
  // Whoever types a shop that the street has means that one.
  const known = shopPlaces.find((one) => one.businessId === street.id && one.shopName === typed)
  const businessShopId = call.number('businessShopId') || known?.id || 0
  if (businessShopId && shopPlaces.get(businessShopId)?.businessId !== street.id) refuse('所选商铺不在该街道')
  return {
    ...entryAt(street, call),
    businessId: street.id,
    businessShopId,
    newShopName: businessShopId ? '' : call.need('newShopName', '请选择商铺'),
    businessEstateName: call.text('businessEstateName'),
    ridgepole: call.text('ridgepole'),
    floor: call.text('floor'),
  }
}

function officeEntry(call: Call): OfficeEntry {
  function placeIn(parentId: number, name: string): OfficePlace {
    const place = officePlaces.get(call.number(name))
    return place?.parentId === parentId ? place : refuse('写字楼、楼栋、单元和房号不一致，请重新选择')
  }
  const building = placeIn(0, 'officeBuildingId')
  const officeRidgepoleId = placeIn(building.id, 'officeRidgepoleId').id
  const officeUnitId = placeIn(officeRidgepoleId, 'officeUnitId').id
  const officeRoomId = placeIn(officeUnitId, 'officeRoomId').id
  return { ...entryAt(building, call), officeBuildingId: building.id, officeRidgepoleId, officeUnitId, officeRoomId }
}

answer({
  getShopResourceById: (call) => shopForm(editable(askedShop(call), call)),
  getBuildingResourceById: (call) => officeForm(editable(askedOffice(call), call)),

  saveShopResource: (call) =>
    shopForm(call.text('id') ? edit(editable(askedShop(call), call), shopEntry(call)) : enterShop(shopEntry(call), doing(call))),
  saveBuildingResource: (call) =>
    officeForm(call.text('id') ? edit(editable(askedOffice(call), call), officeEntry(call)) : enterOffice(officeEntry(call), doing(call))),

  isGrabPublicShop: (call) => (mayGrab(doing(call)) ? takeOvers.allowed : takeOvers.usedUp),
  grabPublicShop: (call) => grab(askedByType(call), doing(call)),
})
