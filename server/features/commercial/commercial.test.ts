import { expect, test } from 'vitest'
import { commercialTypes, takeOvers, type CommercialType } from '../../../src/api/codes/commercial'
import { encrypt } from '../../../src/api/password'
import { freshServer, sendFile, type OperationName } from '../../../test/ask'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { followsOf } from '../listing/listing-records'
import { businessStreets, listingAt, officePlaces, offices, shopPlaces, shops } from './commercial'

type Answer = Record<string, unknown> & { id: number }
interface Row {
  id: number
  tradeType: string
  square: number
  sellPrice: number
  rentPrice: number
  areaId: number
}

const owner = { proprietor: '王建国', proprietorPhone: '13900002222', square: '50', internalSquare: '40.5' }
const ownShop = () => shops.find((one) => one.maintainUuid === mainAgent)!

function newShop() {
  const place = shopPlaces.find(({ id }) => !listingAt(id))!
  return { ...owner, tradeType: '出租', rentPrice: '36500', rentPriceUnit: '元/年', businessId: place.businessId, businessShopId: place.id }
}

test('a new shop gets its number, district and maintainer from the server, and goes unless it is verified in time', async () => {
  const server = freshServer()
  const me = await server.login('1005')
  const enter = async () =>
    (await me.ask<Answer>('saveShopResource', { ...newShop(), maintainUuid: accounts.storeOwner, areaId: 1 })).data.id
  const [forgotten, id] = [await enter(), await enter()]
  expect((await me.ask('getShopDetailsById', { id })).data).toMatchObject({
    propertyNo: `SP00${id}`,
    areaId: businessStreets.the(shops.the(id).businessId).areaId,
    maintainUuid: mainAgent,
    checkRealTime: '2026-05-23 10:07:00',
    rentUnitPrice: 2,
    unitPrice: null,
  })

  const about = { id, type: 1, phoneNumber: encrypt(owner.proprietorPhone) }
  const verify = async (code: string) => (await me.ask('checkShopByCode', { ...about, verificationCode: encrypt(code) })).responseMessage
  expect(await verify('246810')).toBe('请先获取验证码')
  expect((await me.ask('sendCheckShop', { ...about, phoneNumber: encrypt('13900009999') })).responseMessage).toBe('该电话不是业主的电话')
  await me.ask('sendCheckShop', about)
  expect(await verify('111111')).toBe('验证码错误')
  await verify('246810')

  server.pass(new Date('2026-05-24T10:07:00'))
  expect((await me.ask('getShopDetailsById', { id })).data).toMatchObject({ checkReal: 1 })
  expect((await me.ask('getShopDetailsById', { id: forgotten })).responseMessage).toBe('该房源不存在或已被删除')
  expect((await me.ask('repetitionShop', { businessShopId: shops.the(forgotten).businessShopId })).data).toEqual({ id: -1 })
})

test('a save is refused for a taken or contradictory place, a colleague as owner, and nonsense', async () => {
  const me = await freshServer().login('1005')
  const { businessId, businessShopId } = ownShop()
  const office = offices.all()[0]!
  const elsewhere = officePlaces.find((one) => one.level === 'room' && one.parentId !== office.officeUnitId && !listingAt(one.id))!
  const cases: [OperationName, object, string][] = [
    ['saveShopResource', { ...newShop(), businessId, businessShopId }, '已有房源'],
    ['saveShopResource', { ...newShop(), businessId: newShop().businessId + 1 }, '不在该街道'],
    ['saveShopResource', { ...newShop(), proprietorPhone: '13800001004' }, '请更换业主电话'],
    ['saveShopResource', { ...newShop(), square: '0' }, '建筑面积'],
    ['saveShopResource', { ...newShop(), rentPrice: '面议' }, '租价'],
    ['saveBuildingResource', { ...office, id: '' }, '已有房源'],
    ['saveBuildingResource', { ...office, officeRoomId: elsewhere.id }, '不一致'],
  ]
  for (const [operation, data, message] of cases) expect((await me.ask(operation, { ...data })).responseMessage).toContain(message)
  expect([shops.all().length, offices.all().length]).toEqual([45, 45])
})

test('only the maintainer changes a listing', async () => {
  const other = await freshServer().login('1004')
  const shop = ownShop()
  await other.ask('writeToFollow', { id: shop.id, type: commercialTypes.shop, content: '面谈' })
  const follow = followsOf(shop.id).find(({ content }) => content === '面谈')!
  const before = structuredClone({ shop, follow })
  const about = { id: shop.id, type: commercialTypes.shop, phoneNumber: encrypt(shop.proprietorPhone) }
  const text = '好'.repeat(20)
  const attempts: [OperationName, object, string?][] = [
    ['saveShopResource', { ...shop, square: 1 }, '您无权修改'],
    ['grabPublicShop', about, '已有维护人'],
    ['sendCheckShop', about],
    ['checkShopByCode', { ...about, verificationCode: encrypt('246810') }],
    ['stickUpForShop', about],
    ['writingRoomReview', { ...about, employeeTitle: text, employeeComment: text }],
    ['topFollow', { id: follow.id }],
    ['removeFollow', { id: follow.id }],
    ['deleteHouseFollow', { followId: follow.id }, '不存在'],
  ]
  for (const [operation, data, message = '您无权进行此操作'] of attempts)
    expect((await other.ask(operation, { ...data })).responseMessage, operation).toContain(message)
  expect({ shop, follow }).toEqual(before)
})

test('five listings a day can be taken over, shops and offices together', async () => {
  const server = freshServer()
  const me = await server.login('1004')
  const { shop, office } = commercialTypes
  const grab = async (type: CommercialType) => {
    const { id } = (type === shop ? shops : offices).all().find((one) => !one.maintainUuid)!
    return (await me.ask('grabPublicShop', { id, type })).responseCode
  }
  const codes = []
  for (const type of [shop, office, shop, office, shop, office]) codes.push(await grab(type))
  expect(codes).toEqual([200, 200, 200, 200, 200, 500])
  expect((await me.ask('isGrabPublicShop', { type: office })).data).toBe(takeOvers.usedUp)
  server.pass(new Date('2026-05-21T08:00:00'))
  expect(await grab(office)).toBe(200)
})

test('lists search, filter and sort; a 租售 listing is found by both trades', async () => {
  const me = await freshServer().login('1005')
  const list = async (query: object, name: OperationName = 'getAllShopResource') =>
    (await me.ask<{ list: Row[] }>(name, { pageSize: 50, ...query })).data.list
  const orders = [
    ['出租', 'priceHighFloor', (row: Row) => -row.rentPrice],
    ['出售', 'priceFloorHigh ', (row: Row) => row.sellPrice],
    ['出售', 'squareMaxMin', (row: Row) => -row.square],
  ] as const
  for (const [tradeType, order, valueOf] of orders) {
    const rows = await list({ tradeType, order })
    expect(new Set(rows.map((row) => row.tradeType))).toEqual(new Set([tradeType, '租售']))
    expect(rows.map(valueOf)).toEqual(rows.map(valueOf).sort((one, other) => one - other))
  }
  const { id, areaId, propertyNo } = ownShop()
  expect(new Set((await list({ areaId })).map((row) => row.areaId))).toEqual(new Set([areaId]))
  expect(await list({ searchName: propertyNo.toLowerCase() })).toMatchObject([{ id }])
  const mine = await list({ ascription: 3, tradeStatus: '有效' }, 'getAllShopResourceNew')
  expect(mine.length).toBe(shops.where((one) => one.maintainUuid === mainAgent && one.tradeStatus === '有效').length)
})

test.each([
  [19, 20, '20~35'],
  [36, 20, '20~35'],
  [35, 151, '20~150'],
])('a review of %i and %i characters is refused', async (title, comment, lengths) => {
  const me = await freshServer().login('1005')
  const review = { id: ownShop().id, type: 1, employeeTitle: '好'.repeat(title), employeeComment: '好'.repeat(comment) }
  expect((await me.ask('writingRoomReview', review)).responseMessage).toContain(lengths)
})

test('the first photo becomes the cover, and stays with the place when the listing moves', async () => {
  const server = freshServer()
  const me = await server.login('1005')
  const entry = newShop()
  const { id } = (await me.ask<Answer>('saveShopResource', entry)).data
  for (const shopId of [ownShop().businessShopId, entry.businessShopId, entry.businessShopId])
    await sendFile(server, 'second/business/uploadShopFile', 'a.png', me.headers, { form: { id, shopId } })
  const photos = (await me.ask<{ fileUrl: string }[]>('getImgByShopId', { shopId: entry.businessShopId })).data
  expect(photos).toHaveLength(2)
  expect((await me.ask('getShopDetailsById', { id })).data).toMatchObject({ coverUrl: photos[0]!.fileUrl })

  await me.ask('saveShopResource', { ...entry, id, businessShopId: '', newShopName: '新开的铺' })
  expect((await me.ask('getShopDetailsById', { id })).data).toMatchObject({
    coverUrl: '',
    shopName: '新开的铺',
    shopId: shopPlaces.all().at(-1)!.id,
  })
})
