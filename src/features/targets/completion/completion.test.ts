/*
 * Follows the completion figures down from the departments to one agent's week and checks which
 * requests each step makes. What matters throughout is that the chosen week and department are
 * handed on, and that nothing of an earlier reply lingers.
 */
import { expect, test } from 'vitest'
import { getWeek } from '@/runtime/text/calendar'
import { tapFigure } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'
import { lastSent, walk } from '../../../../test/targets'

test("the week goes down with every step, up to those who didn't complete it and one agent's week", async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('targetDate')
  for (const text of ['周目标数据', '上上周', '锦江店']) await phone.tap(text)
  await phone.sees('锦江一队')
  expect([...document.querySelectorAll('.period-header .on')].at(-1)?.textContent).toContain('上上周')
  await tapFigure(phone, '锦江一队', '未完成')
  await phone.tap('春熙加盟店-李思琪')
  expect(lastSent(phone, 'getDepartmentTargetCompleteDetails')).toMatchObject({
    deptId: '603',
    startDate: getWeek(-2),
    current: '1',
    flag: '1',
  })
  await phone.sees('个人目标 - 李思琪')
  // The agent's page must load the week chosen three screens up, not the running one.
  expect(lastSent(phone, 'getTargetByDate')).toMatchObject({ startDate: getWeek(-2) })
})

test('the overview asks for the agents where no departments lie below', async () => {
  const phone = await walk('1003', '周目标完成情况')
  await phone.sees('达标率')
  // The first reply lists departments, so `loadOverview` stops there; the agents are asked for
  // after the tap on a store.
  expect(phone.requests('getDeptEmployeeWeekTarget')).toEqual([])
  await phone.tap('春熙加盟店')
  await phone.sees(/完成率[^]*李思琪/)
})

test('a reply without agents empties those of the week before', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('weeklyGoals1', { deptId: 604, deptName: '春熙加盟店' })
  await phone.sees('李思琪')
  // No `employeeList` at all, which `completionIn` turns into an empty list of agents.
  phone.answerWith('getDepartmentTargetComplete', { total: 0 })
  await phone.tap('上周')
  await phone.idle()
  expect(phone.text).toContain('暂未设置')
  expect(phone.text).not.toContain('李思琪')
})
