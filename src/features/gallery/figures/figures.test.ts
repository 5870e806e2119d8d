/*
 * Opens gallery examples on a simulated phone and checks how period headers, dashboards, cells,
 * charts and live rankings react to what is tapped or passed in. `show` starts the phone as user
 * 1003 and returns once the example's name is on screen, so a test begins with its example open.
 * The date questions get fixed answers for the whole file, which is why the expected ranges can be
 * written out.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { topScreen, type Params } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { startPhone } from '../../../../test/phone'

vi.spyOn(questions, 'pickRange').mockResolvedValue(['2024-04-03', '2024-04-09'])
// A Sunday: its week begins on Monday 2024-02-26 and runs across the leap day, hence the
// 2024-02-26 至 2024-03-03 expected below.
vi.spyOn(questions, 'pickDate').mockResolvedValue('2024-03-03')
afterEach(() => vi.useRealTimers())

async function show(example: string, params?: Params) {
  const phone = await startPhone({ as: '1003' })
  phone.open('gallery', { example, ...params })
  await phone.sees(example)
  return phone
}

const texts = (selector: string) => [...document.querySelectorAll(selector)].map(({ textContent }) => textContent.trim())
/**
 * Just `Date` is faked, so timeouts still run for real while the test waits; `shouldAdvanceTime`
 * moves the faked clock along with them.
 */
const setToday = (day: string) => vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${day}T10:00`), shouldAdvanceTime: true })

test('the preset that was tapped is marked, and none under dates of one’s own', async () => {
  setToday('2024-05-13')
  const phone = await show('PeriodHeader')
  const marked = () => texts('.screen > .period-header .on')
  await phone.tap('本周', 0)
  expect(marked()).toEqual(['本周'])
  await phone.tap('2024-05-13 至 2024-05-13')
  await phone.sees('2024-04-03 至 2024-04-09')
  expect(marked()).toEqual([])

  await phone.tap('2024-05-13 至 2024-05-19')
  await phone.sees('2024-02-26 至 2024-03-03')
})

test('a dashboard shows the department it was opened with, else the user’s own', async () => {
  const phone = await show('FigureCard', { deptId: 604, deptName: '春熙加盟店', deptType: 0 })
  await phone.sees('春熙加盟店')
  expect(phone.requests('getTopDepartment')).toEqual([])
  phone.open('gallery', { example: 'FigureCard' })
  await phone.sees('锦江一队')
})

test('a cell opens its tab, whose list goes on past pages that hold nothing for it', async () => {
  const phone = await show('FigureCard')
  await phone.sees('342')
  expect(texts('.figure-cells > button').join()).not.toContain('出勤率')
  await phone.tap('租房', 0)
  expect(topScreen.value!.options.idx).toBe('1')
  await phone.until(() => phone.shows('.list-rows'), 'a row of the second page is there')
  expect(texts('[role=tab][aria-selected=true]')).toContain('租房')
})

test('a series that starts hidden joins the scale when it is switched on', async () => {
  const phone = await show('Chart')
  const chart = [...document.querySelectorAll('figure')].find(({ textContent }) => textContent.includes('按天查看'))!
  // The last label of the scale is read as its top: 100 while 租房 is hidden, 300 once it is drawn
  // too.
  const top = () => [...chart.querySelectorAll('.scale span')].at(-1)!.textContent.trim()
  expect(top()).toBe('100')
  await phone.tap('租房')
  expect(top()).toBe('300')
})

test('the live rankings show money on their first page only', async () => {
  const phone = await show('Broadcast')
  await phone.sees('直播平台')
  const [first, second, third] = texts('.rank-card .van-swipe-item')
  expect(first).toMatch(/￥.*抖音.*5W/s)
  expect(second).toMatch(/粉丝量\s*\d/)
  expect(third).toMatch(/峰值\s*\d/)
  expect(`${second}${third}`).not.toMatch(/￥|抖音/)
})
