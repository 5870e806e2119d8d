/*
 * Drives the attendance statistics pages through a simulated phone and compares what the screen
 * shows with the requests that were sent. Most cases go through `statisticsOf`, which signs a user
 * in, opens the page and waits for the heading of May 2026, so they begin on a loaded month. The
 * dot table and the month stepper are tested directly, without a phone. The hooks freeze no timers
 * but replace the clock, since the expected weeks and months are counted from `now`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import { startPhone } from '../../../../test/phone'
import { dotOf } from './days'
import MonthStepper from './MonthStepper.vue'

const now = new Date('2026-05-20T10:00:00')
// Timers stay real because just `Date` is replaced, so waiting for the screen still works. `void`
// keeps the hook from returning a value, which Vitest would take for a cleanup if it were a
// function.
beforeEach(() => void vi.useFakeTimers({ now, toFake: ['Date'], shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

async function statisticsOf(as: string) {
  const phone = await startPhone({ as, now })
  phone.open('attendanceStatistics', { pages: 1 })
  await phone.sees('2026年5月')
  return phone
}

test('one pair of states is blue, seven are red, and no other has a dot', () => {
  const states = ['', '1', '2', '3', '4', '5']
  // Joins the two states into one word, the shift's first: '21' is shift state 2 with closing
  // state 1. Order matters, as '21' has a red dot and '12' has none.
  const pairsWith = (dot: string) =>
    states.flatMap((shiftStatus) =>
      states.filter((closingStatus) => dotOf({ date: '', shiftStatus, closingStatus }) === dot).map((closing) => shiftStatus + closing),
    )
  expect([pairsWith('normal'), pairsWith('abnormal')]).toEqual([['11'], ['14', '21', '24', '31', '34', '41', '44']])
})

test.each([
  ['2026-05-19', '迟到', '2'],
  ['2026-05-16', '早退', '5'],
])('on %s the tag %s asks before it sends the make-up, and the day then bears 补', async (makeupTime, tag, abnormalType) => {
  const phone = await statisticsOf('1005')
  await phone.tap(makeupTime, 0)
  await phone.tap(tag)
  await phone.sees(`确定为${makeupTime}的${tag}申请补卡吗？`)
  expect(phone.requests('makeUpCard')).toEqual([])
  await phone.tap('确定')
  await phone.sees('补卡成功')
  expect(phone.requests('makeUpCard')[0]!.data).toMatchObject({ makeupTime, abnormalType })
  await phone.until(() => document.querySelector(`[aria-label="${makeupTime}"] .badge`)?.textContent === '补', 'the day is marked')
  await phone.sees('2026年5月20日')
})

test('the notice belongs to the tapped day, and a trip leads to its list', async () => {
  const phone = await statisticsOf('1005')
  await phone.tap('2026-05-04', 0)
  await phone.sees('当天有请假')
  // The answer for the next day is held back, so the old notice has to vanish on the tap itself
  // and not when a new answer replaces it.
  phone.hold('findLeaveState')
  await phone.tap('2026-05-19', 0)
  await phone.misses('当天有请假')
  phone.mend('findLeaveState')
  await phone.tap('2026-05-12', 0)
  await phone.tap('当天有出差，查看记录')
  await phone.sees('出差事由:')
})

test('a week runs from Monday to Sunday, also after a step', async () => {
  const phone = await statisticsOf('1005')
  await phone.tap('周')
  await phone.tap('上一周')
  await phone.idle()
  // 20 May 2026 is a Wednesday in the week of 18 to 24 May, so one step back gives 11 to 17 May.
  expect(phone.requests('attendanceRecord').at(-1)!.data).toMatchObject({ startTime: '2026-05-11', endTime: '2026-05-17' })
})

test('查看明细 opens the month of its summary', async () => {
  const phone = await statisticsOf('1005')
  await phone.tap('月')
  await phone.tap('上个月')
  await phone.tap('查看明细')
  await phone.sees('2026-04')
})

test('a team search keeps the month, and a member’s calendar starts nothing', async () => {
  const phone = await statisticsOf('1004')
  await phone.tap('个人')
  await phone.tap('团队')
  await phone.tap('上个月')
  await phone.type('请输入成员姓名', '李思')
  await phone.idle()
  expect(phone.requests('findAttendanceMessage').at(-1)!.data).toMatchObject({ date: '2026-04', name: '李思' })
  await phone.tap('李思琪')
  await phone.tap('2026-05-19', 0)
  await phone.sees('迟到')
  await phone.tapOn('.day-punches button')
  expect(phone.requests('makeUpCard')).toEqual([])
})

test('the month’s arrows rest, and a month that is refused shows no figures of the one before', async () => {
  const phone = await startPhone({ as: '1005', now })
  phone.open('PunchStatistics')
  await phone.tap('未打上班卡')
  await phone.sees('时间 ：2026-05-18')
  phone.refuse('attendanceRecord', '该月已归档')
  await phone.tap('上个月')
  await phone.sees('该月已归档')
  await phone.tap('上个月')
  // The second tap comes too soon and is turned away, so the month stays one step back from May,
  // at 2026-04.
  await phone.sees('3秒内请勿重复点击')
  expect(phone.text).toContain('2026-04')
  expect(phone.text).not.toContain('正常上班')
})

test('months step over the turn of the year, and not into the future', async () => {
  // On the 31st, adding a month to a plain date would run past February into March, so this day
  // exposes careless month arithmetic.
  vi.setSystemTime(new Date('2024-01-31T10:00:00'))
  const month = ref('2024-01')
  const root = document.createElement('div')
  const app = createApp(() => h(MonthStepper, { modelValue: month.value, 'onUpdate:modelValue': (next) => (month.value = next) }))
  app.mount(root)
  const seen: string[] = []
  for (const arrow of ['下个月', '上个月', '上个月', '下个月']) {
    root.querySelector<HTMLElement>(`[aria-label=${arrow}]`)!.click()
    await nextTick()
    seen.push(month.value)
  }
  expect(seen).toEqual(['2024-01', '2023-12', '2023-11', '2023-12'])
  app.unmount()
})
