/*
 * Tests plans at two levels: the draft and calendar functions directly, then whole screens on a
 * simulated phone. The direct tests use fixed dates in May 2026. The phone tests run on the real
 * clock, so what they expect allows for the time of day or is worked out from today.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { logTypes, repeats } from '@/api/codes/work-logs'
import { startPhone } from '../../../../test/phone'
import { weekTimeList } from '../log-form-options'
import type { Occurrence, WorkLog } from '../occurrence'
import { dayTags, isActivityRange } from './date-box'
import { editedPlan, emptyPlan, setRepeat, setTime } from './plan-draft'

/**
 * The list runs backwards from 7: number 5 reads entry 2, which shows 每周五 and carries 5.
 */
const weekday = (number: number, time: string) => ({ day: weekTimeList[7 - number]!, time })
const dated = (actualTime: string, log: Partial<WorkLog>, endState: 0 | 1 = 1): Occurrence => ({
  id: 1,
  actualTime,
  endState,
  employeeTodoLog: { id: 2, logType: logTypes.plan, logName: '', logTimeType: repeats.once, ...log },
})

test('start and end of a weekly plan show the one day that is sent', () => {
  const plan = emptyPlan()
  setRepeat(plan, 2)
  setTime(plan, 'Start', weekday(3, '12:30'))
  // Only times of day are compared in a repeating plan, so 12:29 is too early for 12:30 although
  // Friday follows Wednesday.
  expect(setTime(plan, 'End', weekday(5, '12:29'))).toBe('结束时间不能早于开始时间')
  setTime(plan, 'End', weekday(5, '12:30'))
  // Friday, picked last, has replaced Wednesday in the start row as well.
  expect(plan).toMatchObject({ startTime: '每周五  12:30', endTime: '每周五  12:30', logTimeWeek: 5, logTimeMonth: 5 })
})

test('one date is compared with its own start, as the server writes it', () => {
  const plan = editedPlan(
    dated('2026-05-20T09:00:00', { logTimeType: repeats.daily, logTimeNoSingleStart: '09:00', logTimeNoSingleEnd: '10:00' }),
    false,
  )
  const at = (time: string) => ({ day: { value: '2026/05/20', label: '' }, time })
  // 08:59 is refused and leaves the plan as it was; 09:00 equals the start, stored as
  // "2026-05-20T09:00:00", and passes.
  expect([setTime(plan, 'End', at('08:59')), setTime(plan, 'End', at('09:00'))]).toEqual(['结束时间不能早于开始时间', undefined])
  expect(plan).toMatchObject({ logTimeType: 1, logTimeSingleEnd: '2026-05-20 09:00' })
})

test('one date of a plan without an end is sent with its day alone', () => {
  const plan = dated('2026-05-20T09:00:00', { logTimeType: repeats.daily, logTimeNoSingleStart: '09:00', logTimeNoSingleEnd: null })
  expect(editedPlan(plan, false).logTimeSingleEnd).toBe('2026-05-20')
})

test('a day names its activity only while it runs, and plans whether open or done', () => {
  const span = { logType: 2, logName: '活动', logTimeSingleStart: '2026-05-03T09:00:00', logTimeSingleEnd: '2026-05-05T18:00:00' } as const
  const logs = [dated('2026-05-04T09:00:00', { logType: logTypes.meeting, logName: '会' }), dated('2026-05-03T09:00:00', span)]
  const plans = [dated('2026-05-04T08:00:00', { logName: '未完' }), dated('2026-05-04T07:00:00', { logName: '已完' }, 0)]
  // An activity is named under the date of `now` alone. On 5 May it is still running, but its tag
  // has moved there, so 4 May loses it.
  const named = (now: string) => dayTags(logs, plans, new Date(now))['2026-05-04']!.map(({ text }) => text)
  expect([named('2026-05-04T10:00'), named('2026-05-05T10:00')]).toEqual([
    ['活动', '会', '未完', '已完'],
    ['会', '未完', '已完'],
  ])
  const marked = (today: string) => [3, 4, 5, 6].filter((day) => isActivityRange(logs, `2026-05-0${day}`, today))
  // Midnight decides: on 3 May the activity starts only at 09:00, and by 6 May it is over. Seen
  // from 5 May, the 4th is past and drops out too.
  expect([marked('2026-05-01'), marked('2026-05-05')]).toEqual([[4, 5], [5]])
})

test('a daily plan is created, one date is changed, and the series is deleted', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  phone.open('planList')
  await phone.sees('当前暂无待办')
  phone.open('planCreate')
  await phone.type('计划名称', '晨跑')
  for (const text of ['重要级别', '重要紧急', '时间类型', '每天', '提醒时间', '前半小时']) await phone.tap(text)
  // Confirming without turning the wheels takes the times they offer; the 12:30 and 13:30 expected
  // below rest on these.
  for (const row of ['开始时间', '结束时间']) {
    await phone.tap(row)
    await phone.tapOn('.van-picker__confirm')
  }
  await phone.tap('发布')

  // Picks a later date than the first, so the changed one must turn up between unchanged ones.
  await phone.tap('12:30 晨跑', 1)
  await phone.tap('修改')
  await phone.sees('不循环')
  await phone.type('计划名称', '夜跑')
  await phone.tap('保存')
  // The second pattern is for runs after 12:30, when the first date already carries its delay.
  await phone.sees(/12:30 晨跑\n[\d-]+\n12:30 夜跑\n[\d-]+\n12:30 晨跑|12:30 晨跑\n已超时.*\n[\d-]+\n12:30 夜跑/)

  await phone.tap('循环计划')
  await phone.tap('12:30 晨跑')
  await phone.sees('每天 13:30')
  // Deleting the whole series must also take away the date that was changed into a single plan.
  await phone.tap('删除计划')
  await phone.tap('全部删除')
  await phone.sees('当前暂无待办')
  await phone.tap('进行中')
  await phone.sees('当前暂无待办')

  await phone.tap('选择时间')
  await phone.tapOn('.van-picker__confirm')
  await phone.sees(dayjs().format('YYYY-MM'))
  // The month's plans are asked for up to its last day, whatever its length.
  expect(phone.requests('getPlans').at(-1)!.data).toMatchObject({ end: dayjs().endOf('month').format('YYYY-MM-DD') })
})

test('the detail shows an edit that arrived without an answer', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('planList')
  await phone.tap('09:00 陪客户办理过户')
  await phone.tap('修改')
  await phone.type('计划名称', '')
  await phone.tap('保存')
  await phone.sees('请填写计划名称')
  await phone.type('计划名称', '陪客户过户')
  // Set only after the empty name was turned away, so it is the valid save whose answer gets lost.
  phone.lose('updateTodoLog')
  await phone.tap('保存')
  await phone.sees('没有收到回复，可能已经成功')
  phone.back()
  await phone.tap('离开')
  // The new name can only come from the server, so the detail must load again after the form is
  // left.
  await phone.sees(/计划详情[^]*陪客户过户/)
})
