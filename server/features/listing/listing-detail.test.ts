/*
 * Checks, through requests to a fresh server, what agents may do with listings: change the status,
 * follow up, collect, enter and take over. Each test starts with agents(), which sets the clock to
 * now and logs in two employees. The tables are then read directly, to pick a listing or to see
 * what a request left behind, so kept and the other lookups have to come after it.
 */
import { expect, test } from 'vitest'
import { grabStates, verifications } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { freshServer } from '../../../test/ask'
import { employees } from '../../common/people/people'
import { listings, statusRequests } from '../../common/records/listings'
import type { Page } from '../../core'
import { rooms } from '../estates/estates'
import { enterListing } from './listing-work'
import type { HouseListRow } from './listing.view'

const now = new Date('2026-05-20T15:00:00')
const colleague = '1007'

interface Detail {
  employeeUuid: number
  tradeStatus: string
  isCollection: string
  propertyNo: string
  checkReal: number
  landlordArray: { name: string; phone: string }[]
}

async function agents() {
  const server = freshServer(now)
  return { server, mine: await server.login('1005'), other: await server.login(colleague) }
}

/**
 * A verified, valid listing for sale that the employee maintains; the ! relies on the seed holding
 * one for him.
 */
const kept = (employeeNo: string) => {
  const { id } = employees.find((one) => one.employeeNo === employeeNo)!
  return listings.find(
    (one) => one.employeeUuid === id && one.tradeStatus === '有效' && one.checkReal === verifications.done && one.tradeType === '出售',
  )!
}

test('a status that there is not is refused, and the price sent with it is not taken', async () => {
  const { mine } = await agents()
  const listing = kept('1005')
  // Copied out first, because listing is the live record and would show a changed price too.
  const { sellPrice } = listing
  const reply = await mine.ask('modifyHouseResource', { id: listing.id, tradeStatus: '已拆', sellPrice: sellPrice + 1 })
  expect(reply.responseMessage).toBe('房源状态不正确')
  expect(listing).toMatchObject({ tradeStatus: '有效', sellPrice })
})

test('the maintainer changes the status at once, anybody else asks him to', async () => {
  const { mine, other } = await agents()
  const { id } = kept('1005')
  const statusOf = async () => (await mine.ask<Detail>('getHouseDetailInfoById', { houseId: id })).data.tradeStatus

  // The colleague does not maintain this listing, so his change is filed as a request and the
  // status stays.
  await other.ask('modifyHouseResource', { id, operationType: 'tradeStatus', tradeStatus: '暂缓' })
  expect(await statusOf()).toBe('有效')
  expect(statusRequests.all().at(-1)).toMatchObject({ houseId: id, statusNew: '暂缓', confirmStatus: -1 })

  await mine.ask('modifyHouseResource', { id, operationType: 'tradeStatus', tradeStatus: '他售' })
  expect(await statusOf()).toBe('他售')
  const history = await mine.ask<Record<number, { houseRecord: string }[]>>('getHouseRecordByHouseId', { houseId: id })
  expect(history.data[3]![0]!.houseRecord).toBe('将房源状态由“有效”改为“他售”')
})

test('a follow-up is first everywhere until another one is pinned', async () => {
  const { mine, other } = await agents()
  const { id } = kept('1005')
  const contents = async () =>
    (await mine.ask<Page<{ id: number; content: string }>>('getHouseFollowList', { houseId: id, pageSize: 20 })).data.list

  await other.ask('addHouseFollow', { houseId: id, content: '一' })
  await mine.ask('addHouseFollow', { houseId: id, content: '二' })
  // Sorted, as the test leaves open which of the two comes first.
  expect(
    (await contents())
      .slice(0, 2)
      .map((one) => one.content)
      .toSorted(),
  ).toEqual(['一', '二'])

  const first = (await contents()).find((one) => one.content === '一')!
  // The colleague does not maintain the listing, so he can't pin.
  expect(await other.ask('topHouseFollow', { followId: (await contents()).find((one) => one.content === '二')!.id })).toMatchObject({
    responseCode: 500,
  })
  // The earlier follow-up is pinned, so that its first place can't come from being the newest.
  await mine.ask('topHouseFollow', { followId: first.id })
  expect((await contents())[0]!.content).toBe('一')
})

test('a collected listing is in the collection of its collector alone', async () => {
  const { mine, other } = await agents()
  const { id } = kept(colleague)
  // The large page keeps the listing from being missed on a later one.
  const collection = async ({ ask }: typeof mine) =>
    (await ask<Page<HouseListRow>>('request.searchHouseNew', { isCollection: 1, tradeType: '出售', pageSize: 999 })).data.list.some(
      (one) => one.id === id,
    )

  // Starts from a known state, whatever the seed had collected.
  await mine.ask('saveHouseStore', { houseId: id, type: false })
  expect(await collection(mine)).toBe(false)
  await mine.ask('saveHouseStore', { houseId: id, type: true })
  // The other agent maintains this listing, yet it is not in his collection.
  expect([await collection(mine), await collection(other)]).toEqual([true, false])
  expect((await mine.ask<Detail>('getHouseDetailInfoById', { houseId: id })).data.isCollection).toBe('true')
})

test('a new listing has its owners with the room, waits for verification and goes when nobody verifies it', async () => {
  const { server, mine } = await agents()
  const me = employees.find((one) => one.employeeNo === '1005')!
  const room = rooms.find((one) => !listings.find((listing) => listing.houseId === one.id) && one.id % 5 !== 0)!
  const place = {
    cityId: mainCity,
    estateId: room.estateId,
    ridgeId: room.ridgeId,
    unitId: room.unitId,
    floor: room.floorHeight,
    houseId: room.id,
  }
  const owners = [{ landlordName: '王女士', phone: '13612345678', describe: '' }]
  // enterListing is called directly and is given now, from which the deadline below follows: 20
  // May 15:00 plus three days is 23 May 15:00.
  const { id } = enterListing({ ...place, tradeType: '出售', square: 80, countRoom: 2, sellPrice: 120 }, owners, { by: me.id, now })

  const { data } = await mine.ask<Detail>('getHouseDetailInfoById', { houseId: id })
  expect(data).toMatchObject({
    checkReal: 0,
    checkRealTime: '2026-05-23 15:00:00',
    propertyNo: `CD00${id}`,
    landlordArray: [{ name: '王女士', phone: '13612345678' }],
  })
  // This is 18 hours past that deadline, with the listing still unverified.
  server.pass(new Date('2026-05-24T09:00:00'))
  expect(await mine.ask('getHouseDetailInfoById', { houseId: id })).toMatchObject({
    responseCode: 500,
    responseMessage: '该房源不存在或已被删除',
  })
})

test('an agent takes over five public listings a day', async () => {
  const { mine } = await agents()
  // Listings that nobody maintains and that are open to take; six of them, one more than the daily
  // limit.
  const free = listings.where((one) => one.employeeUuid === 0 && one.isGrab === grabStates.open).slice(0, 6)
  const replies = []
  // One after the other, so that it is the sixth which is refused.
  for (const { id } of free) replies.push((await mine.ask('request.toBeEmployee', { houseId: id, way: '公盘' })).responseCode)
  expect(replies).toEqual([200, 200, 200, 200, 200, 500])
})
