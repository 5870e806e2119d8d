/*
 * Drives the home screen on a simulated phone: where its entries lead, what different users see,
 * how it reloads when shown again, and what it does when requests fail. `openHome` waits for the
 * leaders' heading and for the phone to be idle, so a test can then change the answers. Tests
 * about the first load start the phone themselves, because failures and answers must be set before
 * home is opened.
 */
import dayjs from 'dayjs'
import { expect, test, vi } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { store } from '@/store/fields'
import { session } from '@/store/session'
import { startPhone, type Phone } from '../../../test/phone'

// Lies wholly in the past, so it can't be mistaken for the current month that home starts with.
vi.spyOn(questions, 'pickRange').mockResolvedValue(['2023-12-30', '2024-01-05'])

const home = '/pages/index/home'

/** Away and back again. */
async function showAgain(phone: Phone) {
  phone.open('mine')
  // Home must really have been left before it is opened again, or it would not count as shown
  // anew.
  await phone.until(() => phone.screen !== home, 'another screen is open')
  await phone.settle()
  phone.open(home)
}

async function openHome(as: string) {
  const phone = await startPhone({ as })
  phone.open(home)
  await phone.sees('本月标杆')
  await phone.idle()
  return phone
}

test('rankings lead to the ranking of the whole city, houses to their lists', async () => {
  const phone = await openHome('1005')
  await phone.tap('查看更多', 0)
  await phone.idle()
  expect(topScreen.value!.options).toMatchObject({ type: 'home', deptName: expect.stringContaining('成都') })
  phone.back()
  await phone.settle()
  await phone.tap('租房', 0)
  await phone.idle()
  expect(topScreen.value!.options).toEqual({ page: 'rent' })
})

test('a free agent sees rankings alone', async () => {
  const phone = await openHome('1006')
  await phone.sees('售房增')
  await phone.misses('数据')
  // One match means one ranking card with a link to more.
  expect(phone.text.match(/查看更多/g)).toHaveLength(1)
})

test('a new leader replaces the old one, and a refusal leaves him', async () => {
  const phone = await openHome('1005')
  // Returns a function that builds a new `Response` for each request, since the body of a response
  // can be read just once. The empty `key` list and the 无名 entry of `HousePoints` are there to be
  // left out.
  const leader = (employeeName: string) => () =>
    Promise.resolve(
      Response.json({
        responseCode: 200,
        responseMessage: '',
        data: { house: [{ employeeName, deptName: '锦江店' }], key: [], HousePoints: [{ employeeName: '无名' }] },
      }),
    )
  phone.answer('secondRankings', leader('贺清扬'))
  await showAgain(phone)
  await phone.sees('贺清扬')
  phone.answer('secondRankings', leader('程安然'))
  await showAgain(phone)
  await showAgain(phone)
  await phone.sees('程安然')
  expect(phone.text).not.toMatch(/贺清扬|无名/)
  expect(phone.requests('secondRankings').at(-1)!.data.strDate).toBe(dayjs().format('YYYY-MM'))
  // The refusal brings no text of its own, so the screen's own message is expected, with the last
  // leader still in place.
  phone.refuse('secondRankings', '')
  await showAgain(phone)
  await phone.sees('标杆排行榜获取失败！')
  await phone.sees('程安然')
})

test('what fails to load behind another screen says nothing there', async () => {
  const phone = await openHome('1005')
  let fail: (() => void) | undefined
  // The answer is held back: `fail` is set when the request arrives, and calling it later rejects
  // that request as a lost connection would.
  phone.answer('secondRankings', () => new Promise((_, reject) => (fail = () => reject(new TypeError('offline')))))
  await showAgain(phone)
  await phone.until(() => fail !== undefined, 'the leaders are asked for')
  phone.open('mine')
  await phone.until(() => phone.screen !== home, 'another screen is open')
  // Fails only now that another screen is open, which is the case under test.
  fail!()
  await phone.idle()
  expect(phone.text).not.toContain('标杆排行榜获取失败！')
})

test('one tap tries again everything that has failed', async () => {
  const phone = await startPhone({ as: '1005' })
  const rankings = ['request.getCommissionRank', 'findAchievementData'] as const
  // Both must fail before home opens, so that its first load already runs into them.
  for (const one of rankings) phone.fail(one)
  phone.open(home)
  const failures = () => phone.text.match(/重新加载/g)?.length ?? 0
  await phone.until(() => failures() === 2, 'both rankings have failed')
  for (const one of rankings) phone.mend(one)
  // Two buttons are on screen and one is tapped; both rankings have to come back.
  await phone.tap('重新加载')
  await phone.until(() => failures() === 0, 'both rankings are there')
  await phone.sees('查看更多')
})

test('the entry for expenses asks which kind', async () => {
  const phone = await startPhone({ as: '1005' })
  // The menu is cut down to one entry, so that 报销 can't be missing or stand elsewhere for this
  // user.
  const menu = [{ id: 1, icon: '', desc: '报销', routerPath: 1 }]
  phone.answer('getEmployeeRoleAccessByType', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: menu })))
  phone.open(home)
  await phone.tap('数据')
  await phone.tap('报销')
  await phone.tap('差旅报销')
  expect(topScreen.value!.options).toEqual({ type: '2' })
})

test('a city without a market of its own shows platform data, and its own figures', async () => {
  const phone = await openHome('1000')
  await phone.tap('数据')
  await phone.tap('成都数据')
  await phone.sees('新房成交')
  session.chooseCity({ id: 1, name: '西昌' })
  await phone.sees('交易量')
  await phone.misses('成都数据')
  // The request carries the city id as text, hence the `String`.
  await phone.until(
    () => phone.requests('findDeptByCityId').at(-1)?.data.cityId === String(store.userCityId),
    'the department of the city is asked for',
  )
})

test('the deals of one day never stand under another', async () => {
  const phone = await openHome('1005')
  await phone.tap('数据')
  await phone.tap('成都数据')
  await phone.sees(/\d套/)
  // The first day's deals are on screen by now. With the next request failing, leaving them there
  // would show them under the wrong date.
  phone.fail('getHouseTradeDataOfDay')
  await phone.tap('前一天')
  await phone.until(() => !/\d套/.test(phone.text), 'the deals of the first day are gone')
})

test('another city is asked for once the tab is seen again', async () => {
  const phone = await openHome('1000')
  phone.open('mine')
  await phone.sees('切换城市')
  session.chooseCity({ id: 1, name: '西昌' })
  await phone.settle()
  // Counts just the requests for the newly chosen city, so those made before the change don't
  // matter.
  const asked = () => phone.requests('findAchievementData').filter(({ data }) => data.cityId === '1')
  // While home is covered by another screen, the change of city must not load anything.
  expect(asked()).toEqual([])
  phone.back()
  await phone.until(() => asked().length > 0, 'the rankings of the city are asked for')
  await phone.settle()
  // Settling first gives a second request time to show up: coming back should ask once, not once
  // for the change and again for the return.
  expect(asked()).toHaveLength(1)
})

test('a chosen range lasts until the tab is shown again', async () => {
  const phone = await openHome('1005')
  await phone.tap('数据')
  await phone.tap('总览')
  // The brackets keep 至 as it is in the format, giving for example 2024-05-01 至 2024-05-15.
  const month = dayjs().format('YYYY-MM-01 [至] YYYY-MM-DD')
  await phone.until(() => phone.shows('.overview') && !phone.shows('.pending-figure'), 'the figures of this month are there')
  // Set after this month's figures have arrived, so the failure hits the request for the chosen
  // range.
  phone.fail('newHomeReportingData')
  await phone.tap(month)
  await phone.sees('2023-12-30 至 2024-01-05')
  // The old figures have to give way to pending ones, though the new request brought nothing.
  await phone.until(() => phone.shows('.pending-figure'), 'no figure of this month passes for one of that range')
  expect(phone.requests('newHomeReportingData').at(-1)!.data).toMatchObject({ startTime: '2023-12-30', endTime: '2024-01-05' })
  await showAgain(phone)
  await phone.sees(month)
})
