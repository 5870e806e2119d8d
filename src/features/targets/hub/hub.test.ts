/*
 * Walks a simulated phone through the target hub as several accounts. The tests check which
 * entries an account is offered, which options travel to the opened screen, and that the data
 * centre's pages offer no editing. Where one phone is used for several steps, a step relies on the
 * screen that the step before it left on top.
 */
import { expect, test } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { getWeek } from '@/runtime/text/calendar'
import { startPhone } from '../../../../test/phone'
import { walk } from '../../../../test/targets'

/**
 * The expected arrays must follow this order, since the check filters this list and not the
 * screen's text.
 */
const sometimes = ['城市年度目标', '年度目标', '门店季度目标', '加盟店周目标', '保底目标']

test.each([
  ['1000', ['成都'], ['城市年度目标', '年度目标', '门店季度目标', '加盟店周目标']],
  ['1000', ['西昌'], ['城市年度目标', '门店季度目标', '加盟店周目标']],
  ['1001', [], ['城市年度目标', '加盟店周目标']],
  ['1003', [], ['门店季度目标', '加盟店周目标', '保底目标']],
  ['1005', [], ['门店季度目标']],
])('%s after %j is offered %j', async (as, taps, offered) => {
  const phone = await walk(as, ...taps)
  await phone.sees('我的目标')
  await phone.idle()
  // Compares whole lines: 年度目标 is also a part of 城市年度目标, so a plain substring search would find it
  // where it isn't offered.
  expect(sometimes.filter((text) => phone.text.split('\n').includes(text))).toEqual(offered)
})

test('each entry gets the department of its level, and a tag opens nothing but its own screen', async () => {
  const phone = await walk('1003')
  const week = { startDate: getWeek(), endDate: getWeek(0, true) }
  for (const [text, options] of [
    ['门店季度目标', { deptName: '锦江店', deptType: '7', type: '3', jidu: '', yue: '603' }],
    ['团队月度目标', { deptName: '锦江一队', deptId: '603', type: '2' }],
    ['周目标完成情况', { deptName: '锦江一队', type: '4', ...week }],
    ['个人年度目标', { type: '1' }],
    ['我的目标', { type: '' }],
    ['保底目标', { guaranteedId: '603', startDate: '', endDate: '' }],
  ] as const) {
    await phone.tap(text)
    await phone.idle()
    expect(topScreen.value?.options, text).toMatchObject(options)
    phone.back()
    // The next round taps an entry of the hub, so the hub must be back first.
    await phone.until(() => phone.screen === '/pages/index/target/index', 'the hub is back')
  }
})

test("the data centre's hub takes the user's own department, and its drill-down stays read-only", async () => {
  const phone = await startPhone({ as: '1002' })
  phone.open('targetDate')
  await phone.tap('团队月度目标')
  await phone.sees('锦江一队')
  phone.open('quarterTarget1', { deptId: 602, deptName: '锦江店', deptType: 7, jidu: 602 })
  await phone.sees('未设置')
  // With the `m` flag the pattern needs a line that is exactly 设置 or 修改, so 未设置 passes.
  expect(phone.text).not.toMatch(/^(设置|修改)$/m)
  phone.open('monthTarget1', { deptId: 601, deptName: '成都', deptType: 4 })
  await phone.sees('武侯店')
  await phone.tap('锦江店')
  await phone.sees('锦江二队')
  expect(phone.screen).toBe('/pages/newHouseData/target/monthTarget')
})
