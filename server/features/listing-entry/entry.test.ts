/*
 * Tests entering, editing and reopening listings, and deciding on status requests. Two agents act
 * on one server: main maintains the sample listings, other is the colleague whose rights are
 * narrower. They send requests as the form would, and the checks then read the tables, where the
 * sample rows change in place.
 */
import { beforeEach, expect, test } from 'vitest'
import { statusAnswers } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { freshServer } from '../../../test/ask'
import { closedListing, freeRoom, ownListing } from '../../../test/listing-samples'
import { landlordsOf, listings, listingsOfRoom, statusRequests } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { historyOf } from '../listing/listing-records'

type Asker = Awaited<ReturnType<ReturnType<typeof freshServer>['login']>>
let main: Asker
let other: Asker
// Both log in to the same server, so each meets what the other has saved; a new server for every
// test keeps their changes apart.
beforeEach(async () => {
  const server = freshServer()
  main = await server.login('1005')
  other = await server.login('1006')
})

const house = { dealType: '商品房', countRoom: 2, square: 89, internalSquare: 70 }
const sale = { ...house, tradeType: '出售', sellPrice: 120 }
const rental = (rentType: string, newRoomName = '') => ({
  ...house,
  tradeType: '出租',
  rentType,
  newRoomName,
  rentPrice: 900,
  rentPriceUnit: '元/月',
})
const save = (who: Asker, data: object) => who.ask<{ id: number }>('saveHouseResource', { ...data })
/**
 * Gives the types of the latest entries, oldest of them first.
 */
const lastHistory = (id: number, count: number) =>
  historyOf(id)
    .slice(-count)
    .map(({ type }) => type)

test('a new listing lies where its room does, and belongs to the chosen maintainer', async () => {
  const room = freeRoom()
  // City 1, estate 7 and the rent are sent wrong on purpose: the place must come from the room,
  // and a sale must drop the rent.
  const { data } = await save(other, { ...sale, houseId: room.id, cityId: 1, estateId: 7, empId: mainAgent, rentPrice: 500 })
  expect(listings.get(data.id)).toMatchObject({ cityId: mainCity, estateId: room.estateId, employeeUuid: mainAgent, rentPrice: 0 })
})

test('a new listing has the owner of its form: with those known together with him, in place of strangers', async () => {
  const enter = async (phoneOf: (known: string[]) => string) => {
    // The room needs two known owners at least, because the first case sends the phone of the
    // second one.
    const { id: houseId } = freeRoom(({ id }) => landlordsOf(id).length > 1)
    const known = landlordsOf(houseId).map(({ phone }) => phone)
    await save(main, { ...sale, houseId, landlordArray: [{ name: '顾明远', phone: phoneOf(known) }] })
    return { known, owners: landlordsOf(houseId).map(({ phone }) => phone) }
  }
  // One known phone keeps the whole family, whereas an unknown phone replaces all of them.
  const family = await enter(([, wife]) => wife!)
  expect(family.owners).toEqual(family.known)
  expect((await enter(() => '13980124467')).owners).toEqual(['13980124467'])
})

// Each fault is laid over an entry that would otherwise pass, and after the houseId, so that a
// wrong houseId wins over the free room.
test.each([
  [{ dealType: '' }, '请选择交易权属'],
  [{ houseId: 1 }, '请选择房号'],
  [{ sellPrice: '' }, '请填写售价'],
  [{ tradeType: '租售' }, '请填写租价'],
  [{ square: -3 }, 'square必须是不小于0的数字'],
  [{ empId: 1 }, '所选维护人不存在或已离职'],
])('%j is refused', async (fault, responseMessage) => {
  expect(await save(main, { ...sale, houseId: freeRoom().id, ...fault })).toMatchObject({ responseMessage })
})

// The last column tells whether the second listing is accepted, which leaves two listings on the
// room instead of one.
test.each([
  ['two sales', sale, sale, false],
  ['a sale and a rental', sale, rental('整租'), true],
  ['a whole flat and a room of it', rental('整租'), rental('合租', '主卧'), false],
  ['a room and its whole flat', rental('合租', '主卧'), rental('整租'), false],
  ['two rooms of a flat', rental('合租', '主卧'), rental('合租', '次卧'), true],
  ['the same room of a flat twice', rental('合租', '主卧'), rental('合租', '主卧'), false],
])('%s on one room', async (_, first, second, taken) => {
  const houseId = freeRoom().id
  await save(main, { ...first, houseId })
  await save(other, { ...second, houseId })
  expect(listingsOfRoom(houseId)).toHaveLength(taken ? 2 : 1)
})

test('an edit changes what was sent and nothing else, with history', async () => {
  // Panorama and tags are not sent below, so a save that reset unsent fields would show up in
  // them.
  const listing = ownListing('出售', ({ panorama, tags }) => panorama.length && tags.length)
  // The listing is the live row that the save changes, so comparing needs a deep copy from before.
  const before = structuredClone(listing)
  const landlordArray = [{ name: '顾明远', phone: '13980124467', describe: '' }]
  await save(main, { id: listing.id, sellPrice: 99, landlordArray, tradeStatus: '暂缓' })
  expect(listing).toEqual({ ...before, sellPrice: 99, tradeStatus: '暂缓' })
  expect(landlordsOf(listing.houseId)).toMatchObject([{ landlordName: '顾明远' }])
  // The entries follow the order in which edit works: price, then owners, then status.
  expect(lastHistory(listing.id, 3)).toEqual([4, 6, 3])
})

test('a listing that moves leaves its old room free, and its owners there', async () => {
  const listing = ownListing('出售')
  const [from, to] = [listing.houseId, freeRoom().id]
  const owners = landlordsOf(from).length
  await save(main, { id: listing.id, houseId: to, landlordArray: [{ name: '顾', phone: '13980124467' }] })
  // Both rooms are looked up by index, so this also fails if the index still holds the listing
  // under its former room.
  expect([listingsOfRoom(from), listingsOfRoom(to)]).toEqual([[], [listing]])
  expect(landlordsOf(from)).toHaveLength(owners)
})

test("a colleague edits only what is off the market, asks once for its status, and can't drop owners he didn't see", async () => {
  expect(await save(other, { id: ownListing('出售').id, sellPrice: 9 })).toMatchObject({ responseMessage: '你还没有权限编辑哦' })

  // Changes the live row: off the market, a colleague may edit it.
  const listing = Object.assign(ownListing('出租'), { tradeStatus: '暂缓', createBy: mainAgent })
  const owners = landlordsOf(listing.houseId).length
  const edit = { id: listing.id, tradeStatus: '有效', landlordArray: [{ name: '顾', phone: '13980124467' }] }
  await save(other, edit)
  // Asks for the same status by another request, which must not leave a second status request.
  await other.ask('modifyHouseResource', { ...edit, operationType: 'tradeStatus' })
  expect(statusRequests.where((one) => one.houseId === listing.id && one.statusNew === '有效')).toHaveLength(1)
  expect(listing.tradeStatus).toBe('暂缓')
  // The new owner is added, but those the colleague was not shown stay.
  expect(landlordsOf(listing.houseId)).toHaveLength(owners + 1)
})

test('a closed listing is found and is no duplicate, and stays closed once its room has another', async () => {
  const { id, houseId } = closedListing('出售')
  const query = { dictionariesHouseId: houseId, tradeType: '出售' }
  // The same query gets two answers: no open duplicate, but the id of the closed listing.
  expect((await main.ask('getRepeatHouse', query)).data).toBeNull()
  expect((await main.ask('getHouseIdByDictionariesHouseId', query)).data).toBe(id)
  await save(main, { ...sale, houseId })
  // Reopening goes through the duplicate check again, and the room has an open listing by now.
  expect((await save(main, { id, tradeStatus: '有效' })).responseMessage).toContain('不能重复录入')
})

test('only the maintainer decides a status request, and only once', async () => {
  const { id, houseId, statusNew } = statusRequests.find(({ confirmStatus }) => confirmStatus === statusAnswers.awaited)!
  const decide = async (who: Asker, type: number) =>
    (await who.ask('houseResourceStatusAgreeOrReject', { id, houseId, type, status: '我售' })).responseCode
  // The large page keeps the request from being absent merely because it lies on a later page.
  const { list } = (await other.ask<{ list: { id: number }[] }>('houseResourceStatusTodoList', { pageSize: 100 })).data
  expect(list.map((one) => one.id)).not.toContain(id)
  // The three decisions run one after another: the colleague is refused, the maintainer succeeds,
  // and his second decision comes too late. Type 2 is the consent, since the listing then takes
  // the requested status.
  expect([await decide(other, 2), await decide(main, 2), await decide(main, 1)]).toEqual([500, 200, 500])
  expect(listings.the(houseId).tradeStatus).toBe(statusNew)
  expect(lastHistory(houseId, 1)).toEqual([3])
})
