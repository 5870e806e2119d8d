/*
 * Drives both entry screens, `inputHouseByCode` and `addHouse`, as a user would: a simulated phone
 * opens a screen, taps and types. The tests then read the text on it, the requests it sent and the
 * server's own records, which they import and sometimes change directly. `start` has to come first
 * in each test, because it sets the `phone` that all the helpers share. Replies are made to fail,
 * be refused, get lost or wait by the name of the request, and stay so until they are mended or
 * released.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { secondCity } from '@/api/codes/places'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { notices } from '@/runtime/questions/notices'
import * as scanner from '@/runtime/scan'
import { landlordsOf, listings, listingsOfRoom } from '../../../../server/common/records/listings'
import { accounts } from '../../../../server/common/seeding/accounts'
import { rooms } from '../../../../server/features/estates/estates'
import { outsideListings, shareLinkOf } from '../../../../server/features/listing-entry/share-codes/outside-listings'
import { mediaOf } from '../../../../server/features/listing/listing-records'
import { colleague } from '../../../../test/ask'
import { closedListing, freeRoom, ownListing, roomParams } from '../../../../test/listing-samples'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * What the faked scanner answers. The mock reads it at the moment of the scan, so a test may set
 * it at any time before.
 */
let scanned = ''
vi.spyOn(scanner, 'scanCode').mockImplementation(async () => scanned)
// Runs after each test, also one that failed halfway, so that the faked intervals of the share
// code tests don't reach the next one.
afterEach(() => vi.useRealTimers())

let phone: Phone
const start = async (as = '1005') => (phone = await startPhone({ as }))
/**
 * The latest body, since a test may save more than once.
 */
const sent = () => phone.requests('saveHouseResource').at(-1)!.data
/**
 * When several inputs share the placeholder, the last one in the document counts.
 */
const input = (placeholder: string) => [...document.querySelectorAll<HTMLInputElement>(`[placeholder="${placeholder}"]`)].at(-1)!
const takenOver = '已存在相关信息'

/** Takes the entry on which the wheel stands, or the one with this text. */
async function choose(row: string, entry?: string) {
  await phone.tap(row)
  // A row may have to load its entries before the wheel opens, so the button is awaited rather
  // than tapped at once.
  await phone.until(() => phone.shows('.van-picker__confirm'), 'the wheel is there')
  if (entry) await phone.tap(entry)
  await phone.tapOn('.van-picker__confirm')
  await phone.idle()
}

async function fillInSale() {
  // The number of rooms starts at 0, which the rules refuse. The prices below keep the rules as
  // well: both are at least 9, and 110 is not above 120.
  await phone.tapOn('.van-stepper__plus')
  for (const [field, text] of Object.entries({ 建筑面积: '89', 使用面积: '70', 售价: '120', 售底价: '110' })) await phone.type(field, text)
  await choose('交易权属')
}

async function leave(placeholder: string, text: string) {
  await phone.type(placeholder, text)
  // Typing alone doesn't leave the field, and a refusal speaks only when it is left.
  input(placeholder).dispatchEvent(new Event('blur'))
}

describe('a new listing', () => {
  test('is saved with its owners and five tags at most, and a follow-up can be written at once', async () => {
    await start()
    // A room without landlords, so that those found at the end can only come from this listing.
    const room = freeRoom(({ id }) => !landlordsOf(id).length)
    phone.open('inputHouseByCode', roomParams(room.id))
    // The room fills in the place, which leaves the deal type as the first rule that is broken,
    // ahead of the owners and the areas.
    await phone.tap('保存')
    await phone.sees('请选择交易权属!')

    await fillInSale()
    await phone.tap('增加业主')
    // Only the added owner is typed here, with spaces in the number. The check below expects two
    // owners, and this number without its spaces.
    await phone.type('业主姓名', '林慧')
    await phone.type('业主电话', '139 8012 4468')
    // Six taps, from the sixth chip back to the first: the last one goes over the limit of five,
    // and the backward order gives the later check for sorted tags something to prove.
    for (const tag of [5, 4, 3, 2, 1, 0]) await phone.tapOn('.chips .chip', tag)
    await phone.sees('最多可选5个标签！')
    // The first save is disturbed, then the price changes to 365 and the form is saved again. The
    // room must end up with a single listing at the new price, not with one for each try.
    phone.lose('saveHouseResource')
    await phone.tap('保存')
    await phone.idle()
    phone.mend('saveHouseResource')
    await phone.type('售价', '365')
    await phone.tap('保存')
    await phone.sees('录入成功！恭喜你成为房源维护人')
    // The phone ends the app: the new listing is no duplicate of itself.
    restoreStack(saveStack())
    await phone.idle()
    expect(phone.text).toMatch(/录入成功.*立即验真/s)
    expect(notices.questions).toEqual([])

    const [listing, ...others] = listingsOfRoom(room.id)
    expect([listing!.sellPrice, others]).toEqual([365, []])
    // Looks at the first try, whose empty id shows that it was sent as a new listing. `bodyOf`
    // leaves the panorama out, so the '[]' is added after it.
    expect(phone.requests('saveHouseResource')[0]!.data).toMatchObject({
      id: '',
      inputType: '手动录入',
      buildingName: expect.stringMatching(/^\d+栋$/),
      panorama: '[]',
    })
    expect(listing!.tags).toEqual(listing!.tags.toSorted())
    expect(listing!.tags).toHaveLength(5)
    expect(landlordsOf(room.id).map(({ phone: number }) => number)).toEqual(['13980124467', '13980124468'])

    await phone.tap('写跟进')
    await phone.tap('保存')
    await phone.sees('跟进内容不能为空!')
    await phone.tap('价格可谈')
    await phone.tap('保存')
    await phone.sees('跟进成功!')
    // The match also fixes the number of requests: the empty follow-up was refused on the phone
    // and never sent.
    expect(phone.requests('addHouseFollow')).toMatchObject([{ data: { houseId: String(listing!.id), content: '价格可谈' } }])
  })

  test("leaving a price out of bounds empties it; a colleague's phone only warns", async () => {
    await start()
    phone.open('inputHouseByCode')
    // 10000 is above the limit of 9999, so the refusal speaks and the field is emptied.
    await leave('请填写售价', '10000')
    await phone.sees('售价不得低于9，不得高于9999')
    expect(input('请填写售价').value).toBe('')
    await leave('请填写业主电话', '13800001006')
    await phone.sees('请更换业主电话')
    // A warning, unlike a refusal, leaves what was typed.
    expect(input('请填写业主电话').value).toBe('13800001006')
  })

  test('a room that is for sale is given back, also when only the trade type makes it a duplicate', async () => {
    await start()
    const { houseId, propertyNo } = ownListing('出售')
    // Opened for rent, the room keeps its place although it has a sale listing. Only the tap on 出售
    // makes that listing a duplicate, which then empties the room.
    phone.open('inputHouseByCode', { ...roomParams(houseId), tradeType: '出租' })
    await phone.idle()
    expect(input('请选择房号').value).not.toBe('')
    await phone.tap('出售')
    await phone.sees(propertyNo)
    expect(input('请选择房号').value).toBe('')
    await phone.type('请填写业主姓名', '周敏')
    await phone.tap('出租')
    await phone.tap('出售')
    // This answer opens the listing on top of the form, so going back must find the owner's name
    // still there.
    await phone.tap('去查看')
    expect(phone.screen).toContain('secondHouseDetailNew')
    phone.back()
    expect(input('请填写业主姓名').value).toBe('周敏')
  })

  test('a shared flat keeps its room for another of its rooms, but not for the whole', async () => {
    await start()
    const { houseId } = ownListing('出租', ({ rentType }) => rentType === '合租')
    phone.open('addHouse', { ...roomParams(houseId), tradeType: '出租' })
    await phone.tap('我知道了')
    // 整租 has to come last, since it empties the room and nothing would be left to keep. The box
    // appears both times; whether the room is blocked depends on the flag in the reply.
    for (const [rentType, kept] of [
      ['合租', true],
      ['整租', false],
    ] as const) {
      await phone.tap(rentType)
      await phone.tap('我知道了')
      expect(input('请选择房号').value !== '').toBe(kept)
    }
  })

  test('one room of a shared flat is never taken for another', async () => {
    await start()
    const room = freeRoom()
    phone.open('addHouse', roomParams(room.id))
    for (const chip of ['出租', '合租', '元/月']) await phone.tap(chip)
    await phone.tapOn('.van-stepper__plus')
    for (const [field, text] of Object.entries({ 房间名: '主卧', 建筑面积: '20', 使用面积: '18', 租价: '1200' }))
      await phone.type(field, text)
    await choose('交易权属')
    // After a save without a reply the phone can't know whether the listing was stored, so it has
    // to look for it among the room's listings.
    phone.fail('saveHouseResource')
    await phone.tap('保存')
    await phone.sees('没有收到回复')
    // The same body but for the room's name and price, stored under the same account. This is the
    // listing that the phone could mistake for its own.
    const body = { ...sent(), newRoomName: '次卧', rentPrice: 900 }
    await (await colleague(phone.server, '1005')).ask('saveHouseResource', body)

    phone.mend('saveHouseResource')
    await phone.tap('保存')
    await phone.tap('再提交')
    await phone.sees('录入成功')
    // Keyed by the room's name, so the order of storing doesn't matter, and a listing taken for
    // the other would leave a key missing.
    const rents = listingsOfRoom(room.id).map(({ newRoomName, rentPrice }) => [newRoomName, rentPrice])
    expect(Object.fromEntries(rents)).toEqual({ 主卧: 1200, 次卧: 900 })
  })

  test('is entered in the city that a manager chooses', async () => {
    await start('1000')
    phone.open('inputHouseByCode')
    await choose('城市', '西昌')
    await phone.tap('小区名称')
    await phone.type('请输入小区名称', '邛海湾')
    await phone.tapOn('.found')
    // From the building down to the room, as each choice narrows the next.
    for (const row of ['栋座', '单元', '楼层', '房号']) await choose(row)
    await fillInSale()
    await phone.type('业主姓名', '林慧')
    await phone.type('业主电话', '13980124468')
    await phone.tap('保存')
    await phone.sees('录入成功')
    // The body travels as text, so the `true` of `bodyOf` arrives as 'true' and the city as a
    // string, while the stored record holds the city as a number.
    expect(sent()).toMatchObject({ cityId: String(secondCity), needCityId: 'true' })
    expect(listings.all().at(-1)!.cityId).toBe(secondCity)
  })

  test('addHouse wants a maintainer of a free agent, tells a refusal in a dialog, and empties no price', async () => {
    await start('1006')
    // The number replaces the room's own. It has letters in it, so it would be lost if it were
    // turned into a number on the way.
    phone.open('addHouse', { ...roomParams(freeRoom().id), houseNumber: '3A' })
    await fillInSale()
    await phone.tap('保存')
    await phone.sees('请选择维护人')
    await phone.tap('维护人')
    await phone.tapOn('.found')
    phone.refuse('saveHouseResource', '字典维护中')
    await phone.tap('保存')
    await phone.tap('知道了')
    expect(sent()).toMatchObject({ houseNumber: '3A', empId: expect.stringMatching(/^\d+$/) })
    expect(input('请填写售价').value).toBe('120')
    // 130 is above the selling price of 120, yet leaving the field says nothing here. The
    // complaint comes with the save, and the typed price stays.
    await leave('请填写售底价', '130')
    await phone.tap('保存')
    await phone.sees('售底价不能高于售价')
    expect(input('请填写售底价').value).toBe('130')
  })
})

describe('a closed listing of the room', () => {
  test.each([
    ['the floor is chosen again', () => choose('楼层')],
    ['the trade type changes', () => phone.tap('出租').then(() => phone.idle())],
  ])('is taken over, and dropped when %s', async (_, change) => {
    await start()
    const closed = closedListing('出售')
    // A copy, because the record itself is the one that the server would change. The last check
    // compares the two.
    const before = structuredClone(closed)
    phone.open('inputHouseByCode', roomParams(closed.houseId))
    await phone.sees(takenOver)
    await phone.sees(closed.comment)
    expect(phone.text).not.toContain('扫码录入')

    await change()
    // Nothing of the closed listing may remain: not the notice, the status row, its texts or its
    // owner's phone.
    expect(phone.text).not.toMatch(
      new RegExp(`${takenOver}|房源状态|${closed.title}|${closed.comment}|${landlordsOf(closed.houseId)[0]!.phone}`),
    )
    await phone.tap('出售')
    // A copy of the room without its id, added as a room of its own in the same place. The number
    // 9999 makes it easy to pick on the wheel.
    const next = rooms.add({ ...rooms.the(closed.houseId), id: undefined, houseNumber: 9999 })
    await choose('房号', '9999')
    await fillInSale()
    await phone.type('业主姓名', '林慧')
    await phone.type('业主电话', '13980124468')
    await phone.tap('保存')
    await phone.sees('录入成功')
    // Had any of these been kept, the save would touch the closed listing or carry its data over
    // to another room.
    expect(sent()).toMatchObject({
      id: '',
      houseId: String(next.id),
      propertyUuid: '',
      employeeId: '',
      tradeStatus: '',
      title: '',
      tags: '',
    })
    expect(closed).toEqual(before)
  })

  test('of a colleague is offered again only when he agrees, and its saver reads so', async () => {
    await start()
    // Changes the server's own record before the screen loads it, so the form takes over a listing
    // that a colleague holds.
    const closed = Object.assign(closedListing('出售'), { tradeStatus: '暂缓', employeeUuid: accounts.storeOwner })
    phone.open('inputHouseByCode', roomParams(closed.houseId))
    await phone.sees(takenOver)
    await choose('房源状态', '有效')
    await phone.tap('保存')
    await phone.sees('房源状态待维护人同意后生效')
    expect(phone.text).not.toContain(takenOver)
    // The wish for 有效 is only passed on; the record keeps its status until the colleague agrees.
    expect(closed.tradeStatus).toBe('暂缓')
  })

  test('that fails to load is tried again, or the room is given back', async () => {
    await start()
    // Set before the screen opens, so that the very first load fails.
    phone.fail('getHouseDetailInfoById')
    phone.open('addHouse', roomParams(closedListing('出售').houseId))
    await phone.tap('取消')
    expect(input('请选择房号').value).toBe('')
    // The same room is chosen again while the load still fails, which brings the question back.
    // Only then is it mended, so that 重新加载 succeeds.
    await choose('房号', String(rooms.the(closedListing('出售').houseId).houseNumber))
    phone.mend('getHouseDetailInfoById')
    await phone.tap('重新加载')
    await phone.sees(takenOver)
  })
})

describe('an edit', () => {
  test.each(['inputHouseByCode', 'addHouse'] as const)(
    'in %s saves nothing before its listing is there, and keeps all else, such as the price that a colleague bargained for meanwhile',
    async (screen) => {
      await start()
      // Needs a panorama and tags, or their loss in an edit would go unnoticed.
      const listing = ownListing('出售', ({ panorama, tags }) => panorama.length && tags.length)
      listing.title = '字'.repeat(40)
      const before = structuredClone(listing)
      // The value lists are never mended in this test, so the edit has to be saved without them.
      phone.fail('getParameterByCode1')
      phone.fail('getHouseDetailInfoById')
      phone.open(screen, { id: listing.id })
      await phone.sees('重新加载')
      expect(phone.text).not.toContain('保存')
      phone.mend('getHouseDetailInfoById')
      await phone.tap('重新加载')
      await phone.type('售价', '777')
      // Changes the record after the form has loaded. The form still holds the older lowest price,
      // and sending it along would undo the bargain.
      const bargain = { floorPrice: before.floorPrice - 1 }
      Object.assign(listing, bargain)
      await phone.tap('保存')
      await phone.sees('修改房源信息成功！')
      expect(listing).toEqual({ ...before, ...bargain, sellPrice: 777 })
      // The comparison above holds for both screens, but only `inputHouseByCode` saves its edit
      // with this request.
      expect(phone.requests('modifyHouseResource')).toHaveLength(screen === 'addHouse' ? 0 : 1)
    },
  )

  test.each(['inputHouseByCode', 'addHouse'] as const)(
    'in %s stores no price below the lowest one that a colleague has raised meanwhile',
    async (screen) => {
      await start()
      const listing = ownListing('出售')
      const { sellPrice } = listing
      phone.open(screen, { id: listing.id })
      await phone.type('售价', '777')
      // One more than the typed 777, and raised after the form was loaded, so the save has to be
      // measured against the record as it is now.
      listing.floorPrice = 778
      await phone.tap('保存')
      await phone.sees('售底价不能高于售价')
      expect(listing.sellPrice).toBe(sellPrice)
    },
  )

  // The room is given as a function because the table is built before any test has started its
  // phone.
  test.each([
    ['inputHouseByCode', undefined],
    ['addHouse', () => roomParams(freeRoom().id)],
  ] as const)('takes up no draft, which waits for the next new listing in %s', async (screen, room) => {
    await start()
    phone.open(screen, room?.())
    await phone.sees('业主信息')
    await phone.idle()
    await phone.type('请填写业主姓名', '林慧')
    phone.back()
    await phone.idle()
    phone.open('inputHouseByCode', { id: ownListing('出售').id })
    await phone.sees('房源状态')
    // An edit neither offers the draft nor shows its owner, and the estate row of a new listing is
    // missing too.
    expect(phone.text).not.toMatch(/继续填写|林慧|小区名称/)
    phone.open(screen, room?.())
    await phone.tap('继续填写')
    await phone.sees('林慧')
  })
})

describe('a share code', () => {
  async function scan(readyAt: number) {
    await start()
    const shared = outsideListings.find((one) => one.readyAt === readyAt)!
    scanned = shareLinkOf(shared)
    phone.open('inputHouseByCode')
    await phone.tap('扫码录入')
    // Only intervals are faked, so the tests can step through the wait for pictures while the
    // other timers keep running. It returns before the scan itself, which leaves a test time to
    // change the shared listing.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
    return shared
  }

  test('fills the form, also after a restart of the app; the success step waits for its pictures and says what was not stored', async () => {
    const shared = await scan(0)
    shared.panorama = [{ front: 'front.jpg' }]
    // An id of one's own listing inside the share code. `fromShare` drops it; otherwise the save
    // would overwrite that listing instead of adding one.
    shared.facts.id = ownListing('出售').id
    await phone.tap('扫码')
    await phone.sees('客厅 (2)')
    // One of two pictures is deleted before the restarts. The count of 1 after the second restart
    // shows that the deletion outlives them, even with a failed load in between.
    await phone.tap('删除图片', 0)
    await phone.tap('确定')
    phone.refuse('getHouseInfoByShareUrl', '')
    restoreStack(saveStack())
    await phone.sees('图片信息获取失败')
    phone.mend('getHouseInfoByShareUrl')
    restoreStack(saveStack())
    await phone.sees('客厅 (1)')
    await choose('交易权属')
    for (const [field, text] of Object.entries({ 业主姓名: '林慧', 业主电话: '13980124468', 售底价: '50' })) await phone.type(field, text)
    // One request in all, so neither restart asks for duplicates again.
    expect(phone.requests('getRepeatHouse')).toMatchObject([{ data: { dictionariesHouseId: String(shared.facts.houseId) } }])

    phone.refuse('savePanorama', '')
    phone.lose('uploadHouseNoWatermarkImage')
    // Holds the pictures back until `release` is called, which gives the check below a moment in
    // which the listing is being saved but the success step must not show yet.
    const release = phone.hold('getHouseImage')
    await phone.tap('保存')
    await phone.until(() => phone.requests('getHouseImage').length > 0, 'the pictures are on their way')
    expect(phone.text).not.toContain('录入成功')
    release()
    await phone.sees('录入成功')
    await phone.sees('房源已保存，但全景图未能保存')
    const listing = listings.all().at(-1)!
    // 网络 doesn't come from the shared facts; `factsOfShare` sets it for each scanned listing.
    expect(listing).toMatchObject({ inputType: '扫码录入', entrustSource: '网络', title: shared.facts.title })
    // Counts different pictures, so one that was stored twice after the lost upload would count
    // once.
    expect(new Set(mediaOf(listing.id).map(({ photoUrl }) => photoUrl)).size).toBe(4)
  })

  test('going back ends the wait for its pictures', async () => {
    await scan(-1)
    await phone.tap('扫码')
    await phone.sees('获取图片中...')
    await vi.advanceTimersByTimeAsync(2000)
    await phone.idle()
    await phone.tap('返回')
    await phone.misses('获取图片中...')
    // Ten more seconds would bring further requests if the wait were still running, but the count
    // stays at the one from before going back.
    await vi.advanceTimersByTimeAsync(10_000)
    await phone.idle()
    expect(phone.requests('getNoWatermarkImgList')).toHaveLength(1)
  })
})
