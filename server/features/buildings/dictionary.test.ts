/*
 * Tests the operations on buildings, units, rooms and the house book by asking a fresh server and
 * then looking into the tables, which it shares with the test. A helper adds two small buildings
 * where a test needs some without listings. The filter tests do not name the rows they expect:
 * they filter the whole answer themselves and compare. They also insist on at least one fitting
 * row, since two empty lists would be equal and prove nothing.
 */
import { expect, test } from 'vitest'
import { mainCity } from '../../../src/api/codes/places'
import { freshServer, sendFile } from '../../../test/ask'
import { landlords, listings } from '../../common/records/listings'
import type { Page } from '../../core'
import { estates, ridgepolePlates, ridgepoles, ridgepolesOf, rooms, roomsOf, units, unitsOf } from '../estates/estates'
import { evidencePhotos } from './evidence'
import type { ownedRoomRow } from './rooms.view'

/**
 * The fixed ids below, such as building 16_001 and unit 17_001, are seeded ones of this estate.
 */
const estateId = 15_001

/**
 * Photos go out with the same login headers as the plain requests.
 */
async function start() {
  const server = freshServer()
  const { ask, headers } = await server.login('1005')
  const withPhoto = (path: string, form: object) => sendFile(server, path, 'proof.png', headers, { form })
  return { ask, withPhoto }
}

/** Gives the estate the buildings A and B, with two units of two floors of two rooms each. */
async function addTwoBuildings({ ask }: Awaited<ReturnType<typeof start>>) {
  // Makes 2 buildings with 2 units of 2 floors of 2 rooms: 8 rooms in each building, 16 in all.
  // Refusals are not checked, so a second call passes quietly.
  await ask('batchAddRidgepole', { estateId, start: 'A', end: 'B', type: 0, suffix: '座', architectureDate: 0 })
  // New buildings stand at the end of the list. After a second call, which adds nothing, the last
  // two are still A and B.
  const buildings = ridgepolesOf(estateId).slice(-2)
  await ask('batchAddUnit', { estateId, ridgeId1: JSON.stringify(buildings.map(({ id }) => id)), unitCount: 2, unitName: '单元' })
  const unitId1 = JSON.stringify(buildings.flatMap(({ id }) => unitsOf(id)).map(({ id }) => id))
  await ask('batchAddHouse', { estateId, unitId1, start: 1, end: 2, houseCount: 2, generateType: 1 })
  return buildings
}

test('batches skip what exists, and what they add is counted and can be chosen for a listing', async () => {
  const server = await start()
  await addTwoBuildings(server)
  // The second round must change nothing; had it doubled the units, the counts below would be 4
  // and 16. The default in the pattern serves the type checker.
  const [{ id: ridgeId } = { id: 0 }] = await addTwoBuildings(server)

  const { data } = await server.ask<Page<object>>('getDictionariesRidgepoleByPage', { estateId, name: '座' })
  expect(data.list).toMatchObject(['A座', 'B座'].map((ridgepole) => ({ ridgepole, unit: 2, houseSum: 8, write: 1, architectureDate: '' })))
  // Asks for the upper floor of the second unit, which proves that the batch reached every level.
  expect((await server.ask('getHouseMessage', { ridgeId, unitId: unitsOf(ridgeId)[1]!.id, floorHeight: 2 })).data).toMatchObject({
    houseNumber: [{ houseNumber: 201 }, { houseNumber: 202 }],
  })
})

// "1栋" loses its suffix before names are compared, so it meets the stored "1". Building 16_002
// exists but tries to take a name that is in use, and 17_100 is a unit of another estate.
test.each([
  ['saveDictionariesRidgepole', { ridgepole: '1栋', unitName: '栋' }, '1栋已存在'],
  ['saveDictionariesRidgepole', { id: 16_002, ridgepole: '1' }, '1栋已存在'],
  ['saveDictionariesRidgepole', { id: 99, ridgepole: '9' }, '该栋座不存在'],
  ['saveUnit', { ridgeId: 16_001, unitNumber: '1' }, '1栋1单元已存在'],
  ['saveUnit', { ridgeId: 16_001, unitNumber: '9', elevator: '两' }, '电梯数量须为不小于0的整数'],
  ['saveDictionariesHouse', { unitId: 17_001, houseNumber: '101' }, '1栋1单元101已存在'],
  ['batchAddRidgepole', { start: '1', end: '1', type: 0, suffix: '栋' }, '这些栋座都已存在'],
  ['batchAddUnit', { ridgeId1: '[16001]', unitCount: 1, unitName: '单元' }, '这些单元都已存在'],
  ['batchAddHouse', { unitId1: '[17001]', start: 1, end: 1, houseCount: 1, generateType: 1 }, '这些房号都已存在'],
  ['batchAddHouse', { unitId1: '[17001]', start: 3, end: 1, houseCount: 2, generateType: 1 }, '开始楼层不能大于结束楼层'],
  ['batchRemoveUnit', { id: '[17100]' }, '所选内容不属于该小区'],
] as const)('%s refuses %j and writes nothing', async (operation, fields, message) => {
  const { ask } = await start()
  // Text rather than references, because a save changes stored objects in place and both sides
  // would then show the change.
  const stored = () => JSON.stringify([ridgepoles.all(), units.all(), rooms.all()])
  const before = stored()
  expect((await ask(operation, { estateId, ...fields })).responseMessage).toBe(message)
  // Comparing to a boolean keeps a failure from printing three whole tables.
  expect(stored() === before).toBe(true)
})

test('a save changes only what it carries, and a new photo replaces the old one', async () => {
  const { ask, withPhoto } = await start()
  // A copy, as the save may write into the very object that the table holds.
  const before = { ...units.the(17_001) }
  // The unit is named by `unitId` here and by `id` in the next save; both have to reach the same
  // record.
  await withPhoto('second/unit/saveUnit', { unitId: 17_001, elevator: 5 })
  const [first] = (await ask<{ id: number }[]>('getUnitImagesById', { id: 17_001 })).data
  await withPhoto('second/unit/saveUnit', { id: 17_001, orientation: '北' })
  // The second save does not carry `elevator`, so the 5 from the first has to survive it.
  expect(units.get(17_001)).toEqual({ ...before, elevator: 5, orientation: '北' })

  const { data: photos } = await ask<{ id: number }[]>('getUnitImagesById', { id: 17_001 })
  expect(photos).toHaveLength(1)
  expect(photos[0]!.id).not.toBe(first!.id)
  // The photo of a unit is out of reach for the general removal, and goes by the operation for
  // units.
  expect((await ask('removePhotoFile', { id: photos[0]!.id })).responseMessage).toBe('该证据不存在')
  await ask('removeUnitPhotoFile', { id: photos[0]!.id })
  expect((await ask('getUnitImagesById', { id: 17_001 })).data).toEqual([])
})

test('a room that moves to another unit takes its listing along', async () => {
  const { ask } = await start()
  const listing = listings.find((one) => one.estateId === estateId)!
  // `from` is a plain number taken before the move, as the listing itself is about to change. The
  // target lies in another building, so that `ridgeId` has to change as well.
  const [from, to] = [listing.unitId, units.find((one) => one.estateId === estateId && one.ridgeId !== listing.ridgeId)!]
  // Sets a known upper limit: floor 41 is refused and 40, the topmost, is accepted.
  to.floorUp = 40
  const move = (floorHeight: number) =>
    ask('saveDictionariesHouse', { id: listing.houseId, unitId: to.id, floorHeight, houseNumber: 'A4001' })
  expect((await move(41)).responseMessage).toContain('没有41层')
  await move(40)
  expect([from, to.id].map((unitId) => roomsOf(unitId).some(({ id }) => id === listing.houseId))).toEqual([false, true])
  expect(listing).toMatchObject({ ridgeId: to.ridgeId, unitId: to.id, floor: 40 })
})

test('deleting takes along all that lies below, unless a listing points to one of the rooms', async () => {
  const server = await start()
  const counts = () => [ridgepoles, units, rooms, landlords, evidencePhotos].map((table) => table.all().length)
  const before = counts()
  const added = (await addTwoBuildings(server)).map(({ id }) => id)
  // The last room of the table is one that the batch has just added, so no listing points to it.
  const room = rooms.all().at(-1)!
  // Landlord, photo and group entry are added by hand, so that the deletion has something to take
  // along in each of these places.
  landlords.add({ dictionariesHouseId: room.id, landlordName: '周敏', phone: '13900000000', describe: '', callNumber: 0 })
  await server.withPhoto('second/dictionaries/saveDictionariesHouse', { id: room.id })
  const group = ridgepolePlates.all()[0]!
  group.ridgeIds.push(...added)

  const whole = counts()
  // A single building with a listing must stop the whole batch: the two new ones could go by
  // themselves, but the counts stay as they are.
  const listed = listings.find((one) => one.estateId === estateId)!.ridgeId
  expect((await server.ask('batchRemoveRidgepole', { estateId, id: JSON.stringify([...added, listed]) })).responseMessage).toContain(
    '已有房源',
  )
  expect(counts()).toEqual(whole)

  // Without the listed building the same request succeeds, and all five tables return to their
  // first size.
  await server.ask('batchRemoveRidgepole', { estateId, id: JSON.stringify(added) })
  expect(counts()).toEqual(before)
  expect(group.ridgeIds).not.toContain(added[0])
})

type OwnedRoom = ReturnType<typeof ownedRoomRow>

// Building 2 of this estate is seeded with two units, so "2栋2单元" exists. The filter takes the
// building bare but the unit with its word.
test.each<[object, (row: OwnedRoom) => boolean]>([
  [{ ridgepole: '2', unitNumber: ['2单元'] }, (row) => `${row.ridgepole}${row.unitName}${row.unitNumber}` === '2栋2单元'],
  [{ type: 1 }, (row) => row.landlordName !== null],
  [{ type: 2 }, (row) => row.callNumber > 0],
  [{ type: 3 }, (row) => row.landlordName !== null && row.call === 1],
  [{ houseType: 1 }, (row) => listings.get(row.houseId)?.tradeStatus === '有效'],
  [{ houseType: 2 }, (row) => listings.get(row.houseId)?.tradeStatus !== '有效'],
])('the room list is filtered by %j', async (filter, fits) => {
  const { ask } = await start()
  // The large page brings the rooms in one answer, so that filtering here sees what the server
  // sees.
  const rows = async (query: object) => (await ask<OwnedRoom[]>('getLandlordByEstateId', { estateId, pageSize: 999, ...query })).data
  const expected = (await rows({})).filter(fits)
  expect(expected).not.toEqual([])
  expect(await rows(filter)).toEqual(expected)
})

/**
 * `DHouseId` is the room, `houseId` its listing, or null where none is linked.
 */
interface BookRow {
  DHouseId: number
  houseId: number | null
  bedroom: number | null
  houseArea: number | null
}
const estateOf = ({ DHouseId }: BookRow) => estates.the(rooms.the(DHouseId).estateId)

// An empty bound is open. A missing area needs its own test in the case up to 50, as null would
// count as 0 there; from 210 on, that same 0 excludes it.
test.each<[object, (row: BookRow) => boolean]>([
  [{ ifRelation: 1 }, (row) => row.houseId !== null],
  [{ firstAreaId: 302 }, (row) => estateOf(row).areaId === 302],
  [{ secondAreaId: [401, 403] }, (row) => [401, 403].includes(estateOf(row).citySecondAreaId)],
  [{ minSquare: '0', maxSquare: '50' }, ({ houseArea }) => houseArea !== null && houseArea <= 50],
  [{ minSquare: '210', maxSquare: '' }, ({ houseArea }) => Number(houseArea) >= 210],
  [{ bedroom: 3, condition: '金沙' }, (row) => row.bedroom === 3 && estateOf(row).name.includes('金沙')],
])('the house book is filtered by %j', async (filter, fits) => {
  const { ask } = await start()
  const rows = async (query: object) => (await ask<Page<BookRow>>('getCurrentAreaHousesList', { pageSize: 9999, ...query })).data.list
  const expected = (await rows({})).filter(fits).map((row) => row.DHouseId)
  expect(expected).not.toEqual([])
  // Comparing ids in sequence also checks that a filter keeps the order.
  expect((await rows(filter)).map((row) => row.DHouseId)).toEqual(expected)
})

test('the house book finds a room by its owner, and its archive tells of a listing that has ended', async () => {
  const { ask } = await start()
  // The names shift: a listing's own `id` is the `houseId` of the book, and its `houseId` is the
  // room.
  const { id: houseId, houseId: DHouseId } = listings.find((one) => one.tradeStatus === '他售' && one.cityId === mainCity)!
  // The changed name is meant to occur once, so the search must give exactly one row; a longer
  // list would not match.
  landlords.find((one) => one.dictionariesHouseId === DHouseId)!.landlordName = '欧阳无双'
  // The listing has ended, so the book shows null for it, while the archive still gives its id and
  // how it ended.
  expect((await ask('getCurrentAreaHousesList', { condition: '无双' })).data).toMatchObject({ list: [{ DHouseId, houseId: null }] })
  expect((await ask('getCurrentHouseHistoryArchives', { DHouseId })).data).toMatchObject({
    list: [{ houseId, statusRemark: '房源已转为他售' }],
  })
})
