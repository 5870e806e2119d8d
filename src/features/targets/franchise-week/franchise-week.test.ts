/*
 * Checks the week targets of stores and their agents: who may set them, what is sent, and how the
 * grid of tasks draws its progress. The first two tests work on seeded data, while the last feeds
 * in made-up replies to get exact counts.
 */
import { expect, test } from 'vitest'
import { getWeek } from '@/runtime/text/calendar'
import { startPhone } from '../../../../test/phone'
import { lastSent, sentList, typeCount, walk } from '../../../../test/targets'

test("the owner sets his store's week with the counted tasks only, and edits an agent's until it is over", async () => {
  const phone = await walk('1004', '加盟店周目标', '设置')
  await typeCount(phone, '完成二手带看', '444')
  await phone.tap('确定')
  await phone.sees('/444')
  // `toMatchObject` compares the length of arrays too, so an uncounted task in the list would fail
  // here.
  expect(sentList(phone, 'saveDepartmentWeekTarget', 'departmentWeekTarget')).toMatchObject([
    { taskId: 3, num: 444, unit: '次', staretDete: getWeek(), endDate: getWeek(0, true) },
  ])

  await phone.tap('编辑', 1)
  await typeCount(phone, '新增客源', '777')
  for (const text of ['确定', '确定提交']) await phone.tap(text)
  await phone.sees('/777')
  expect(lastSent(phone, 'updateEmployeeWeekTarget').targetList).toContainEqual(expect.objectContaining({ employeeId: '2006', num: 777 }))
  expect(phone.requests('getEmployeeDepartment')).toHaveLength(1)

  await phone.tap('上周')
  await phone.sees('李思琪')
  expect(phone.text).not.toContain('编辑')
})

test('the director walks down from his own team, whatever he was handed, and edits nothing there', async () => {
  const phone = await startPhone({ as: '1003' })
  // The director is handed department 601, yet the page must open on his own team.
  phone.open('departmentWeekTarget', { deptId: 601, deptName: '成都', deptType: 4 })
  await phone.sees('加盟店周目标 - 锦江一队')
  await phone.tap('春熙加盟店')
  await phone.sees('李思琪')
  await phone.idle()
  // The anchors let longer lines that merely contain one of these words pass.
  expect(phone.text).not.toMatch(/^(设置|修改|编辑)$/m)
})

test('a grid has nine counted tasks to a page and a green dot from the first one done; the data centre shows green when reached', async () => {
  const phone = await startPhone({ as: '1000' })
  // Task 0 has a target of 0 and isn't counted, so 10 of the 11 remain: nine on the first page and
  // one on the next. Tasks 1 to 3 have one done, which gives three dots.
  const tasks = Array.from({ length: 11 }, (_, num) => ({ task: `任务${num}`, num, scheduleNum: num < 4 ? 1 : 0 }))
  const countOf = (selector: string) => document.querySelectorAll(selector).length
  phone.answerWith('getDeptWeekTargetList', { totalList: tasks })
  phone.open('departmentWeekTarget', { deptId: 601 })
  await phone.sees('任务10')
  expect(['.task-grid .van-swipe-item:first-child .task', '.task-grid .task', '.task-dot.begun'].map(countOf)).toEqual([9, 10, 3])

  phone.answerWith('getDepartmentWeekTarget', { totalMap: tasks.slice(1) })
  phone.open('departmentWeekTarget1', { deptId: 601, deptType: 4 })
  await phone.sees('暂未设置')
  // With one done each, only task 1 reaches its target; tasks 2 and 3 have begun but stay short.
  expect(countOf('.task-tallies .reached')).toBe(1)
})
