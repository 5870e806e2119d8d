/*
 * Keeps the list of rooms to be inspected in a listing and says which of them are there. Rooms
 * live in one shared table, while their order and marks are stored in the listing's inspection.
 * Reading merges the two, and saving replaces the stored order and marks as a whole.
 */
import { roomMarks } from '../../../src/api/codes/inspection'
import type { HouseListing } from '../../common/records/listings'
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { findingsOf, functionRooms, inspectionOf, lossesOf } from './inspections'

/**
 * A room without an employeeId is open to everybody; one that an employee added is offered to him
 * alone.
 */
const roomsOfEmployee = (id: number) => functionRooms.where(({ employeeId }) => !employeeId || employeeId === id)

/** The rooms as they were put in order for a listing, then the others that this employee can choose. */
export function roomsOfListing(listing: HouseListing, employeeId = 0) {
  const ordered = findingsOf(listing).rooms ?? []
  // A Set keeps the first place of each id, so the saved order leads and nothing appears twice.
  // The ids from the losses bring in rooms that hold findings but belong to another employee.
  const ids = new Set([
    ...ordered.map(({ id }) => id),
    ...roomsOfEmployee(employeeId).map(({ id }) => id),
    ...lossesOf(listing.id).map(({ functionRoomId }) => functionRoomId),
  ])
  return [...ids].map((id) => ({
    id,
    name: functionRooms.the(id).name,
    target: ordered.find((one) => one.id === id)?.target ?? roomMarks.absent,
    houseId: listing.id,
  }))
}

export const askedRoom = (call: Call, name: string) => functionRooms.get(call.number(name)) ?? refuse('该功能间不存在')

answer({
  getFunctionRooms: (call) =>
    call.number('houseId')
      ? roomsOfListing(askedListing(call), call.me.id)
      : roomsOfEmployee(call.me.id).map(({ id, name }) => ({ id, name, target: roomMarks.absent, houseId: null })),

  /** The request names no listing: the rooms carry it. */
  updateFunctionRoomTarget(call) {
    const rooms = call.records('functionRooms')
    const listing = askedListing(rooms[0] ?? refuse('请选择功能间'))
    if (rooms.some((room) => room.number('houseId') !== listing.id)) refuse('功能间不属于同一房源')
    // Ids are checked against the table before the list is stored, and a target other than there
    // becomes absent.
    inspectionOf(listing).rooms = rooms.map((room) => ({
      id: askedRoom(room, 'id').id,
      target: room.number('target') === roomMarks.there ? roomMarks.there : roomMarks.absent,
    }))
  },

  addFunctionRoom(call) {
    const name = call.need('name', '请输入功能间名称')
    // Compares with shared and own rooms only, so two employees may each have a room of the same
    // name.
    if (roomsOfEmployee(call.me.id).some((one) => one.name === name)) refuse('该功能间已存在')
    functionRooms.add({ name, employeeId: call.me.id })
  },
})
