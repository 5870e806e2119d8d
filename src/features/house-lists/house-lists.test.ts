/*
 * Drives the house list, its filter panels, the search and the menu through a simulated phone, and
 * checks both what the screen shows and what the server was asked. A test starts a phone, opens a
 * screen, taps by visible text, and waits with until or sees before it asserts, because answers
 * arrive later. Requests pile up over a test, so the newest query, or a count taken beforehand,
 * tells what a step caused. Answers can be held, refused or replaced to reach the awkward states.
 */
import { expect, test, vi } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { notices } from '@/runtime/questions/notices'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { session } from '@/store/session'
import { startPhone, type Phone } from '../../../test/phone'
import { loadFirstPages } from './first-pages'

/**
 * The data of each listing search so far, oldest first: at(-1) is the newest, and a grown length
 * means that something asked again.
 */
const queries = (phone: Phone) => phone.requests('request.searchHouseNew').map(({ data }) => data)
const rows = () => [...document.querySelectorAll('.host:not(.under) .listing-card')].map((card) => card.textContent)

/** What stands over the list to filter it. */
const bar = () => [...document.querySelectorAll('.host:not(.under) .filter-titles > button')].map((button) => button.textContent!.trim())

/**
 * Waits for the first row, so that a test can take rows and queries as its starting point.
 */
async function openHouses(as = '1005', params = {}): Promise<Phone> {
  const phone = await startPhone({ as })
  phone.open('houseNew', params)
  await phone.until(() => rows().length > 0, 'the list is there')
  return phone
}

test('filters narrow the rows together, hold for further pages, and are there when one comes back', async () => {
  const phone = await openHouses()
  await phone.tap('户型')
  await phone.tap('三室')
  // A tapped choice is still a draft: the newest query has no room count until 确定 is tapped.
  expect(queries(phone).at(-1)!.roomCout).toBe('')
  await phone.tap('确定')
  // every is true of an empty list, so without the length the wait could end before a row is
  // there.
  await phone.until(() => rows().length > 0 && rows().every((row) => row!.includes('3室')), 'only three rooms are left')
  await phone.tap('更多')
  await phone.tap('非精选好房')
  await phone.type('最小价格', '100')
  await phone.tap('确定')
  // Two conditions count, the kind of listing and the price. 三室 belongs to another panel and stays
  // out of the number.
  await phone.sees('更多(2)')
  await phone.until(() => rows().every((row) => row!.includes('3室') && !row!.startsWith('精选')), 'no choice listing is left')

  await phone.scrollToEnd()
  await phone.until(() => queries(phone).at(-1)!.index === '2', 'the next page is asked for')
  // Page two has to carry the conditions of both panels, or other listings would mix with the
  // filtered rows.
  expect(queries(phone).at(-1)).toMatchObject({ roomCout: '3', isHot: '0', minSellPrice: '100', maxSellPrice: '', tradeStatus: '有效' })
  await phone.until(() => rows().length > 20, 'the next page is there')

  // Taken before the detail opens: coming back must show the same rows without another request.
  const [before, asked] = [rows(), queries(phone).length]
  await phone.tapOn('.listing-card')
  await phone.sees('建筑面积')
  phone.back()
  await phone.sees('更多(2)')
  expect(rows()).toEqual(before)
  expect(queries(phone)).toHaveLength(asked)

  await phone.tap('更多(2)')
  // 重置 takes effect without 确定, and for this panel alone: isHot is emptied, while the three rooms
  // chosen elsewhere stay.
  await phone.tap('重置')
  await phone.sees('更多')
  await phone.until(() => queries(phone).at(-1)!.isHot === '', 'the reset conditions are gone')
  expect(queries(phone).at(-1)).toMatchObject({ roomCout: '3', tradeStatus: '有效' })
})

test('each list opens with the rows that were asked for ahead', async () => {
  const phone = await startPhone({ as: '1005' })
  loadFirstPages()
  await phone.idle()
  // The hold comes after idle, when the requests made ahead are done. From here no search is
  // answered, so rows must come from those first pages.
  phone.hold('request.searchHouseNew')
  phone.open('houseNew')
  await phone.until(() => rows().length > 0, 'there are sales before the server has answered')
  await phone.tap('租赁')
  await phone.until(() => rows().some((row) => row!.includes('元/月')), 'there are rentals, too')
})

test('after a night the chosen day has moved on, and one request brings its listings', async () => {
  const phone = await openHouses()
  await phone.tap('今日房源')
  await phone.until(() => queries(phone).at(-1)!.endDate === '2026-5-20 23:59:59', 'the day is asked for')
  phone.open('attendanceRules')
  await phone.idle()
  const asked = queries(phone).length
  // With Date alone faked the day moves on, while waits that run on timers still end.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-21T09:00:00') })
  phone.back()
  await phone.idle()
  const after = queries(phone).slice(asked)
  vi.useRealTimers()
  // Matching against an array checks its length too, so a second request would fail here.
  expect(after).toMatchObject([{ startDate: '2026-5-21 00:00:00', endDate: '2026-5-21 23:59:59' }])
})

test('a list that could not be refreshed keeps its rows, and says so', async () => {
  const phone = await openHouses()
  const before = rows()
  phone.refuse('request.searchHouseNew', '查询太频繁')
  await phone.pullDown()
  await phone.until(() => notices.text === '查询太频繁', 'the failure is told')
  // The filters are unchanged, so the old rows still fit them and may stay.
  expect(rows()).toEqual(before)
  // With another filter, old rows would be wrong.
  await phone.tap('近一月')
  await phone.until(() => !rows().length, 'no row is left')
  phone.mend('request.searchHouseNew')
  await phone.tap('重新加载')
  await phone.until(() => rows().length > 0, 'the list is back')
})

test('a value that was never named is no choice, and spoils no panel', async () => {
  const phone = await openHouses()
  const nameless = { label: null, value: null, parameterValueId: 1 } as never
  store.allParameter.house_level = [nameless, ...store.allParameter.house_level!]
  await phone.tap('更多')
  await phone.sees('房源级别')
})

test('a panel that is left without 确定 changes nothing', async () => {
  const phone = await openHouses()
  const asked = queries(phone).length
  await phone.tap('归属')
  await phone.tap('我维护的')
  // Going back closes the panel but keeps the tapped chip as a draft, marked on reopening and not
  // sent.
  phone.back()
  await phone.tap('归属')
  await phone.until(() => document.querySelector('.chip.on')?.textContent?.trim() === '我维护的', 'the choice is still marked')
  expect(queries(phone)).toHaveLength(asked)
  await phone.tap('排序')
  await phone.tap('最新录入')
  await phone.until(() => queries(phone).length > asked, 'the order is asked for')
  // An order applies on the tap itself, and its query must not take the ascription draft along.
  expect(queries(phone).at(-1)).toMatchObject({ order: '1', ascription: '' })
})

test('a search narrows the list to an estate and its buildings, and clearing it brings the districts back', async () => {
  const phone = await openHouses()
  await phone.tap('户型')
  await phone.tap('两室')
  await phone.tap('确定')
  // Words that were typed and never looked for are no reason to lose the filters.
  await phone.tap('请输入内容开始搜索')
  await phone.type('请输入内容开始搜索', '武')
  await phone.tap('清空')
  await phone.tap('取消')
  expect(bar()[2]).toBe('两室')
  // This panel is left open when the search begins. Afterwards its choices, such as 我维护的, must be
  // gone from the screen.
  await phone.tap('归属')
  await phone.tap('请输入内容开始搜索')
  await phone.type('请输入内容开始搜索', '锦')
  await phone.sees('查看更多相关小区')
  const [estate] = [...document.querySelectorAll('.found-row')].filter((row) => row.textContent!.startsWith('小区'))
  const name = estate!.querySelector('b')!.textContent!
  ;(estate as HTMLElement).click()
  await phone.until(() => bar()[1] === '楼栋', 'buildings stand in place of the districts')
  await phone.until(() => rows().length > 0 && rows().every((row) => row!.includes(name)), 'only that estate is left')
  // The search starts from everything, and what was about to be chosen before is forgotten.
  await phone.misses('我维护的')
  expect(queries(phone).at(-1)).toMatchObject({ searchText: name, roomCout: '' })

  await phone.tap('楼栋')
  await phone.tap('1栋')
  await phone.tap('确定')
  await phone.until(() => queries(phone).at(-1)!.dicRidgepoleIds !== '', 'a building is asked for')
  // A row gives the place as building-unit-room. The space before the 1 lets 1-2-302 match, but
  // not 11-2-302.
  await phone.until(() => rows().every((row) => /\s1-\d+-/.test(row!)), 'only that building is left')

  await phone.tap(name, 0)
  // 清空 acts on the list while the search is still open, and the building goes with its estate.
  await phone.tap('清空')
  await phone.sees('历史搜索')
  await phone.until(() => queries(phone).at(-1)!.estateId === '', 'the list is whole again')
  expect(queries(phone).at(-1)).toMatchObject({ searchText: '', dicRidgepoleIds: '' })
  await phone.tap('取消')
  await phone.until(() => bar()[1] === '区域', 'the districts are back')
})

test('the answer to an older search is dropped, and a failed one is said', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('newSecondHouseResourceSearch')
  const release = phone.hold('getHouseResourceOfClassify')
  await phone.type('请输入内容开始搜索', '武侯')
  // Without this wait the second words might be typed before the first request is out, leaving no
  // older answer to drop.
  await phone.until(() => phone.requests('getHouseResourceOfClassify').length === 1, 'the first search is out')
  phone.mend('getHouseResourceOfClassify')
  await phone.type('请输入内容开始搜索', '青羊')
  await phone.sees('青羊')
  release()
  // Absence cannot be waited for, so a few rounds give the late answer time to show up if it were
  // kept.
  for (let round = 0; round < 5; round++) await phone.settle()
  expect(phone.text).not.toContain('武侯')

  phone.refuse('getHouseResourceOfClassify', '查询太频繁')
  await phone.type('请输入内容开始搜索', '金牛')
  await phone.sees('查询太频繁')
  phone.fail('getHouseResourceOfClassify')
  await phone.type('请输入内容开始搜索', '成华')
  await phone.sees('数据获取失败！')
  phone.mend('getHouseResourceOfClassify')
  await phone.type('请输入内容开始搜索', '没有这样的地方')
  await phone.sees('没有搜索到“没有这样的地方”相关内容')
  // A reply of null counts as nothing found, not as a failure.
  phone.answerWith('getHouseResourceOfClassify', null)
  await phone.type('请输入内容开始搜索', '也没有这个')
  await phone.sees('没有搜索到“也没有这个”相关内容')
})

test('rentals have a search history of their own, and a rent range finds rents', async () => {
  const phone = await openHouses('1005', { page: 'rent' })
  await phone.tap('更多')
  await phone.type('最小价格', '2000')
  await phone.type('最大价格', '3000')
  await phone.tap('确定')
  await phone.until(() => queries(phone).at(-1)!.minSellPrice === '2000', 'the rent is asked for')
  // The typed rent travels in the sell price fields, here 2000 and 3000, while the rent fields
  // keep their widest range, 0 to 9999999.
  expect(queries(phone).at(-1)).toMatchObject({ tradeType: '出租', maxSellPrice: '3000', minRentPrice: '0', maxRentPrice: '9999999' })

  await phone.tap('请输入内容开始搜索')
  await phone.type('请输入内容开始搜索', '锦江区')
  await phone.tapOn('.found-row')
  await phone.until(() => Boolean(queries(phone).at(-1)!.cityAreaId), 'the district is searched')
  expect(storage.get<unknown[]>('rentHouseSearchList')).toHaveLength(1)
  expect(storage.get('secondHouseSearchList')).toBeUndefined()

  await phone.tapOn('.listing-card')
  expect(topScreen.value).toMatchObject({ address: '/pages/house/rent-house/index', options: { DHouseId: expect.stringMatching(/^\d+$/) } })
})

test('lists follow the city that somebody works in, and start afresh there', async () => {
  const phone = await openHouses('1000')
  await phone.tap('排序')
  await phone.tap('最新录入')
  await phone.sees('最新...')
  // The city changes without a tap on the list, which has to follow by itself.
  session.chooseCity({ id: 1, name: '西昌' })
  await phone.until(() => queries(phone).at(-1)!.cityId === '1', 'the other city is asked for')
  expect(queries(phone).at(-1)!.order).toBe('')
  await phone.until(() => rows().length > 0 && rows().every((row) => row!.includes('XC')), 'its listings are there')
  await phone.tap('新房')
  await phone.until(() => phone.requests('request.getNewHouseByPageNew').length > 0, 'the new houses are asked for')
  expect(phone.requests('request.getNewHouseByPageNew')[0]!.data).toMatchObject({ cityId: '1', pageSize: '30' })
})

test('a customer is reported to the last manager of a district; without one, a toast says so', async () => {
  const phone = await openHouses('1005', { page: 'new' })
  // Ids count up from 11 in the order of the types, so people(1, 2, 1, 2) answers with 11, 12, 13
  // and 14.
  const people = (...types: number[]) =>
    phone.answer('getReportEmployeeByAreaId', () =>
      Promise.resolve(Response.json({ responseCode: 200, data: types.map((type, index) => ({ id: 11 + index, type })) })),
    )
  people(2)
  await phone.tapOn('.report')
  await phone.sees('该楼盘还未设置报备负责人，请联系客发设置！')
  expect(phone.screen).toBe('/pages/houseNew/houseNew')
  people(1, 2, 1, 2)
  await phone.tapOn('.report')
  await phone.until(() => phone.screen !== '/pages/houseNew/houseNew', 'the report opens')
  // Both 11 and 13 have type 1; the later one is taken, and arrives as text.
  expect(topScreen.value!.options.spoterInitialId).toBe('13')
})

test('a menu has ten entries to a page, and is gone without entries', async () => {
  const phone = await startPhone({ as: '1005' })
  const entries = (count: number) =>
    phone.answer('getEmployeeRoleAccessByType', () => {
      const data = Array.from({ length: count }, (_, id) => ({ id, icon: '', desc: `入口${id + 1}`, routerPath: 'mine' }))
      return Promise.resolve(Response.json({ responseCode: 200, data }))
    })
  const pages = () => document.querySelectorAll('.router-panel .van-swipe-item').length
  // Eleven is the smallest number that needs a second page of ten.
  entries(11)
  phone.open('houseNew')
  await phone.until(() => pages() === 2, 'there are two pages')
  entries(0)
  // Leaving the tab and returning loads the menu again, now without entries.
  await phone.tap('租赁')
  await phone.tap('二手')
  await phone.until(() => pages() === 0, 'the menu is gone')
})
