/*
 * Tests the rules for task rows directly, then the task screen through a simulated phone. The
 * screen tests pick a task from the server's records by its state, act as its head or as an
 * executor, and compare the requests or the stored task afterwards.
 */
import { expect, test } from 'vitest'
import { taskPartStates, taskStates } from '@/api/codes/work-logs'
import { changed } from '@/runtime/changes'
import { topScreen } from '@/runtime/navigation/stack'
import { tasks } from '../../../../server/features/work-logs/tasks'
import { startPhone } from '../../../../test/phone'
import type { TaskDetail } from '../occurrence'
import { completionTag, newRow, setDay } from './task-rows'

// The task ends on 05-31 and the row runs from 05-10 to 05-20. Both limits are inclusive: an end
// on 05-10 or on 05-31 is accepted, while one day beyond either is refused.
test.each([
  ['startTime', '2026-06-01', '开始时间超出范围'],
  ['endTime', '2026-06-01', '结束时间超出范围'],
  ['startTime', '2026-05-21', '结束时间不能早于开始时间'],
  ['endTime', '2026-05-09', '结束时间不能早于开始时间'],
  ['endTime', '2026-05-10', undefined],
  ['endTime', '2026-05-31', undefined],
] as const)('%s on %s', (field, day, refusal) => {
  const row = { ...newRow([], []), startTime: '2026-05-10', endTime: '2026-05-20' }
  // A refused day must also leave the row as it was.
  expect([setDay(row, field, day, '2026-05-31T00:00:00'), row[field] === day]).toEqual([refusal, !refusal])
})

test('a new row takes the id of no other, nor of a saved part that was removed', () => {
  const row = (id: number) => ({ ...newRow([], []), id })
  // One row makes 2 the first candidate, which is taken, so 3 follows. With no rows it is 1, which
  // a saved part holds, so 2 follows.
  expect([newRow([row(2)], []).id, newRow([], [row(1)]).id]).toEqual([3, 2])
})

test('a part was done early, on its day or late', () => {
  const tag = (actualCompleteTime: string) => completionTag({ endTime: '2026-05-20', actualCompleteTime } as TaskDetail)?.text
  // Only days count: 18:00 on the last day is neither early nor late.
  expect(['2026-05-19', '2026-05-20T18:00:00', '2026-05-21'].map(tag)).toEqual(['提前', undefined, '延期'])
})

test('the head dispatches a task; an edit survives a reload, and 取消 drops it', async () => {
  const phone = await startPhone({ as: '1003' })
  const task = tasks.find((one) => one.taskStatus === taskStates.undispatched)!
  phone.open('taskDetail', { taskId: task.id })
  await phone.tap('添加细节任务')
  await phone.type('任务名称', '挑房源')
  await phone.type('详情说明', '十套')
  await phone.tap('执行人')
  await phone.tapOn('.found', 5)
  for (const row of ['开始时间', '结束时间']) {
    await phone.tap(row)
    await phone.tapOn('.van-picker__confirm')
  }
  for (const text of ['任务级别', '紧急']) await phone.tap(text)
  phone.lose('hangOutTask')
  await phone.tap('发布')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('hangOutTask')
  // The task was stored although its reply got lost, so its part already has a number. Publishing
  // again under a new name must change that part; a second one would fail the match on details
  // below.
  const [{ id }] = task.details as [TaskDetail]
  await phone.type('任务名称', '挑好房源')
  await phone.tap('发布')
  await phone.sees('操作成功')
  await phone.idle()
  await phone.tap('编辑')
  expect(task).toMatchObject({ taskStatus: 2, details: [{ id, detailTaskName: '挑好房源', executorId: 2006, level: 2 }] })

  await phone.type('任务名称', '改了')
  // Sets off a reload while the new name is still unsaved.
  changed('city')
  await phone.idle()
  expect(phone.text).toContain('改了')
  await phone.tap('取消')
  await phone.tap('离开')
  await phone.sees('1.挑好房源')
})

test('a part that is finished while its head edits the task goes out as finished', async () => {
  const phone = await startPhone({ as: '1004' })
  const task = tasks.find(
    (one) => one.taskStatus === taskStates.dispatched && one.details[0]!.detailTaskStatus === taskPartStates.underWay,
  )!
  phone.open('taskDetail', { taskId: task.id })
  await phone.tap('编辑')
  const progress = { detailTaskStatus: taskPartStates.done, actualCompleteTime: '2026-05-20' }
  // The part is finished in the server's records behind the open editor. rowToSend lays the saved
  // progress over the edited row, so publishing must not set it back to running.
  Object.assign(task.details[0]!, progress)
  await phone.type('任务名称', '改了')
  await phone.tap('发布')
  await phone.sees('操作成功')
  const rows = phone.requests('updateTask')[0]!.data.employeeTodoLogTaskDetailList as TaskDetail[]
  expect([rows[0], rows.at(-1)]).toMatchObject([progress, { detailTaskName: '改了' }])
})

test('an executor has a menu on her own running part alone', async () => {
  const phone = await startPhone({ as: '1005' })
  const task = tasks.find(
    (one) => one.taskStatus === taskStates.dispatched && one.details[0]!.detailTaskStatus === taskPartStates.underWay,
  )!
  // A second part is running as well, so a single menu shows that running alone is not enough to
  // get one.
  task.details[1]!.detailTaskStatus = taskPartStates.underWay
  phone.open('taskDetail', { taskId: task.id })
  await phone.sees('任务信息')
  // With the m flag the pattern counts only lines that consist of 操作 and nothing else.
  expect([phone.text.match(/^操作$/gm)!.length, phone.text.includes('编辑')]).toEqual([1, false])
  await phone.tap('操作')
  await phone.tap('延期申请')
  expect(topScreen.value!.options).toMatchObject({ status: '2', taskId: String(task.id), detailsId: String(task.details[0]!.id) })
})
