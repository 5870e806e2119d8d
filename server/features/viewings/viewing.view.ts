/*
 * Shapes a viewing for the clients: as a row of the agent's list, as a sheet in the customer's
 * detail, and as a full detail with numbered slots. The row and the detail share the state and the
 * customer, and agents' names come from agentOf. Listings and customers are looked up afresh each
 * time, and one that isn't found leaves a gap or an empty value instead of an error.
 */
import { viewingStates } from '../../../src/api/codes/viewings'
import { agentOf } from '../../common/people/people.view'
import { customers } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { takeLooksOf, type TakeLook } from '../../common/records/viewings'
import { estates } from '../estates/estates'
import { placeOf } from '../listing/listing.view'

/** A viewing as the customer's detail lists it, with all its houses. */
export function sheetOfCustomer({ id, employeeId, houseIds, startTime, finishTime, STATUS, businessType }: TakeLook) {
  // An id without a listing is dropped here, so there may be fewer places than houses.
  const places = houseIds.flatMap((houseId) => listings.get(houseId) ?? []).map(placeOf)
  // A single place is told by its room, such as 3-2-501; with several, each gets its estate in
  // front, as the estates are listed apart and once each.
  const rooms = places.map(({ estateName, ridgepole, unitName, roomNumber }) => {
    const room = [ridgepole, unitName, roomNumber].join('-')
    return places.length > 1 ? `${estateName}${room}` : room
  })
  return {
    takeLookId: id,
    estateName: [...new Set(places.map(({ estateName }) => estateName))].join('、'),
    ridgepoleInfo: rooms.join('、'),
    employeeName: agentOf(employeeId).employeeName,
    submitTime: finishTime || startTime,
    STATUS,
    businessType,
  }
}

/**
 * The name is the customer's before the visitor's, but the phone is the visitor's before the
 * customer's. A viewing without a customer has id 0, which goes out as null.
 */
export function customerOf({ customerId, visitor }: TakeLook) {
  const customer = customers.get(customerId)
  return {
    customerId: customerId || null,
    customerName: customer?.name ?? visitor?.name ?? '',
    customerPhone: visitor?.phoneNumber || customer?.phoneNumber || '',
    customerGender: customer?.gender ?? null,
  }
}

const stateOf = ({ id, trade, lookDate, STATUS, businessType, prewarning }: TakeLook) => ({
  takeLookId: id,
  trade,
  lookDate,
  STATUS,
  businessType,
  prewarning,
})

/** Which of its customer's viewings it is; those that never took place don't count. */
const lookCount = ({ customerId, startTime, STATUS }: TakeLook) =>
  STATUS === viewingStates.notDone
    ? undefined
    : 1 + (customerId && takeLooksOf(customerId).filter((one) => one.STATUS !== viewingStates.notDone && one.startTime < startTime).length)

/**
 * The estate is that of the first listing, with the count telling of the rest. Of the customer
 * just the name is taken, so the row carries no phone.
 */
export function viewingListRow(look: TakeLook) {
  const { employeeName, employeeDept } = agentOf(look.employeeId)
  return {
    id: look.id,
    ...stateOf(look),
    customerName: customerOf(look).customerName,
    lookCount: lookCount(look),
    estateName1: estates.get(listings.get(look.houseIds[0])?.estateId)?.name ?? '',
    propertyCount: look.houseIds.length,
    employeeName,
    employeeDept,
  }
}

/**
 * Saving reads the fields houseId1 to houseId5 by these numbers and the detail writes its slots by
 * them, so a change here changes both.
 */
export const slotNumbers = [1, 2, 3, 4, 5] as const

/** The fields of one listing of a sheet, each with the number of its slot behind its name. */
function slot(number: number, houseId: number | undefined) {
  // An empty slot finds no listing but still gives all its fields.
  const listing = listings.get(houseId)
  const estate = estates.get(listing?.estateId)
  const fields = {
    houseId: listing?.id,
    estateName: estate?.name,
    propertyNo: listing?.propertyNo,
    tradeStatus: listing?.hidden ? '已删除' : listing?.tradeStatus,
    square: listing?.square,
    sellPrice: listing?.sellPrice,
    sellPriceUnit: listing && '万元',
    rentPrice: listing?.rentPrice,
    rentPriceUnit: listing?.rentPriceUnit,
    longitude: estate?.longitude,
    latitude: estate?.latitude,
  }
  // Slot 2 yields estateName2, square2 and so on. A price of 0 becomes null, just like a missing
  // one.
  return Object.entries(fields).map(([name, value]) => [name + number, value || null] as const)
}

/**
 * Slot 1 shows the first id, so after a listing is dropped those behind it move up a slot. The
 * phone is in here for everyone; hiding it is up to the caller.
 */
export const viewingDetail = (look: TakeLook) => ({
  ...stateOf(look),
  ...customerOf(look),
  ...Object.fromEntries(slotNumbers.flatMap((number) => slot(number, look.houseIds[number - 1]))),
  startTime: look.startTime,
  endTime: look.endTime,
  remark: look.remark,
  phones: look.phones,
  accompanyName: agentOf(look.accompanyId).employeeName,
})
