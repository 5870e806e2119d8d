/*
 * Plays an agent's week on the test phone, from setting the target to handing in fulfilment,
 * evidence and summary. The checks compare what the screen shows with the requests sent or with
 * the server's own records. Several tests move between weeks, because drafts, locks and unanswered
 * sends belong to the week they were made in. `fail`, `lose` and `refuse` spoil a named call, and
 * `mend` lifts the first two again.
 */
import { expect, test } from 'vitest'
import { getWeek } from '@/runtime/text/calendar'
import { employees } from '../../../../server/common/people/people'
import { weekTargetOf } from '../../../../server/features/targets/progress'
import { weekTargets } from '../../../../server/features/targets/targets'
import { tasks } from '../../../../server/features/targets/tasks'
import { startPhone } from '../../../../test/phone'
import { lastSent, typeCount, walk } from '../../../../test/targets'

const photo = (name: string) => new File([new Uint8Array([1, 2, 3])], name, { type: 'image/png' })
const taskIdOf = (name: string) => tasks.find(({ task }) => task === name)!.taskId
const field = () => document.querySelector('textarea')!

test('an agent sets his week: videos alone are no target, and all tasks are saved, the counted ones first', async () => {
  const phone = await walk('1006', '个人周目标', '上周')
  await phone.sees('欢迎乐捐')
  expect(phone.text).not.toContain('设置目标')
  for (const text of ['本周', '设置目标']) await phone.tap(text)
  await phone.sees('工分+3')
  // The video task starts at 1 through `leastOf`, but `isTarget` leaves it out, so confirming asks
  // for a target and sends nothing.
  for (const text of ['确定', '确定提交']) await phone.tap(text)
  await phone.sees('请填写周目标')
  expect(phone.requests('saveTarget')).toEqual([])

  await typeCount(phone, '二手带看', '40')
  // The confirmation closes first.
  phone.back()
  await phone.settle()
  phone.back()
  // The second step back meets the question about unsaved changes. 继续填写 stays on the form, so the
  // 40 typed before is still there to be sent.
  for (const text of ['继续填写', '确定', '确定提交']) await phone.tap(text)
  await phone.sees('/121')
  const sent = lastSent(phone, 'saveTarget').targetList as { taskId: number; num: number }[]
  // `inSavingOrder` moves the counted tasks to the front: the 40 just typed, then the task preset
  // to 1, then those at 0. The zeros are sent too, which the length of 16 below confirms.
  expect(sent.slice(0, 3)).toMatchObject([
    { type: 3, taskId: 3, num: 40, employeeId: '', date: getWeek(), endDate: getWeek(0, true) },
    { taskId: 21, num: 1 },
    { taskId: 1, num: 0 },
  ])
  expect(sent).toHaveLength(16)
})

test('what the head has set meanwhile stays beside what is changed here', async () => {
  const phone = await walk('1006', '个人周目标', '本周', '设置目标')
  await phone.sees('工分+3')
  const { id: employeeId } = employees.find((one) => one.employeeNo === '1006')!
  const stored = weekTargets.find((one) => one.employeeId === employeeId && one.week === getWeek())
  const byHead = { [taskIdOf('二手带看')]: 17 }
  // Written straight into the server's records after the form has loaded, so the form still holds
  // the older count for this task.
  if (stored) Object.assign(stored.counts, byHead)
  else weekTargets.add({ employeeId, week: getWeek(), counts: byHead })

  await typeCount(phone, '客源跟进', '23')
  for (const text of ['确定', '确定提交']) await phone.tap(text)
  await phone.until(() => phone.requests('saveTarget').length > 0, 'the target goes out')
  await phone.idle()
  // Both figures have to survive: the 17 that the form never saw and the 23 typed into it. Saving
  // the form's stale counts over the record would lose the 17.
  expect(weekTargetOf(employeeId, getWeek())?.counts).toMatchObject({ ...byHead, [taskIdOf('客源跟进')]: 23 })
})

test('each part of the fulfilment locks by itself and for its week, and sending one leaves the text of another', async () => {
  const phone = await walk('1005', '个人周目标', '周兑现')
  for (const part of [0, 1, 2]) await phone.tap('提交', part)
  // With the `m` flag, `^` and `$` match at line ends, so each message has to stand on a line of
  // its own.
  expect(phone.text.match(/^请(上传图片|填写未完成兑现)$/gm), 'each says what it lacks').toHaveLength(3)
  await phone.type('请填写未完成兑现', '请喝咖啡')
  await phone.pick('选择图片', [photo('a.png'), photo('b.png')])
  await phone.idle()
  await phone.tap('提交')
  await phone.until(() => phone.shows('.picture-row img'), 'the pictures are shown')
  // The two stored ids go out as one string with a comma between them, as `idsOf` joins them.
  expect(lastSent(phone, 'updatePunishFile')).toMatchObject({ fileId: expect.stringMatching(/^\d+,\d+$/), startDate: getWeek() })
  // `reload('pictures')` empties just the pictures of the draft, so the text beside them stays and
  // can still be edited.
  expect(field()).toMatchObject({ value: '请喝咖啡', disabled: false })

  await phone.tap('提交')
  await phone.until(() => field().disabled, 'the text is locked')
  await phone.tap('上上周')
  await phone.idle()
  // The week before last has its own draft, which the watcher in `useWeekReview` swaps in, and the
  // lock doesn't come along.
  expect(field()).toMatchObject({ value: '', disabled: false })
  expect(phone.shows('.picture-row img, .upload-tile img')).toBe(false)
})

test('a summary that is not handed in yet outlasts a look at another week, and is not left without a question', async () => {
  const phone = await walk('1005', '个人周目标', '周总结')
  await phone.type('请填写周总结', '跟进了八位客户')
  await phone.tap('上周')
  await phone.idle()
  // The watcher has put the text away under the first day of its week; coming back to 本周 takes it
  // out again.
  expect(field().value).not.toBe('跟进了八位客户')
  await phone.tap('本周')
  await phone.until(() => field()?.value === '跟进了八位客户', 'the text is back')
  phone.back()
  await phone.tap('继续填写')
  await phone.tap('提交')
  await phone.until(() => field().disabled, 'it is handed in')
  const here = phone.screen
  // With the summary handed in nothing is unsaved, so this step back leaves without the question
  // that came up before.
  phone.back()
  expect(phone.screen).not.toBe(here)
})

test('evidence that failed to upload is taken away; what was sent is in review, and more can follow', async () => {
  const phone = await walk('1005', '个人周目标', '周兑现')
  await phone.sees('未完成兑现图片')
  phone.fail('/system/file/uploadFile')
  await phone.pick('选择图片', [photo('a.png')], 0)
  await phone.sees('图片上传失败,请重试')
  expect(phone.shows('.upload-tile img')).toBe(false)
  phone.mend('/system/file/uploadFile')
  for (const name of ['b.png', 'c.png']) {
    await phone.pick('选择图片', [photo(name)], 0)
    await phone.sees('图片上传成功')
    // The first tap gets no answer and the second has to finish the job. After two pictures sent
    // this way the list must hold two entries, not three or four.
    phone.lose('uploadTiktokTask')
    await phone.tap('提交', 0)
    await phone.idle()
    phone.mend('uploadTiktokTask')
    await phone.tap('提交', 0)
    await phone.sees('保存成功')
    await phone.idle()
  }
  await phone.tap('查看已提交凭证')
  await phone.sees(/审核中[^]*审核中/)
  expect(phone.text.match(/审核中/g)).toHaveLength(2)
})

test('evidence that got no answer stays with its week', async () => {
  const phone = await walk('1005', '个人周目标', '周兑现')
  await phone.pick('选择图片', [photo('a.png')], 0)
  await phone.sees('图片上传成功')
  phone.lose('uploadTiktokTask')
  await phone.tap('提交', 0)
  await phone.idle()
  phone.mend('uploadTiktokTask')
  await phone.tap('上周')
  await phone.idle()
  // Evidence that was tried without an answer is put away with its week. Pictures not yet sent
  // would have stayed on the screen here.
  expect(phone.shows('.upload-tile img')).toBe(false)
  await phone.tap('本周')
  await phone.until(() => phone.shows('.upload-tile img'), 'it is back')
  await phone.tap('提交', 0)
  await phone.sees('保存成功')
  // Two taps on 提交, one request: the second tap reports success without filing the evidence twice.
  expect(phone.requests('uploadTiktokTask')).toHaveLength(1)
})

test("a week that can't be loaded doesn't show the one before under its dates", async () => {
  const phone = await walk('1005', '个人周目标')
  await phone.sees('已完成事项')
  phone.refuse('getTargetByDate', '稍后再试')
  await phone.tap('上周')
  await phone.sees('稍后再试')
  // The figures of the week shown before must go even though nothing replaces them.
  expect(phone.text).not.toMatch(/已完成事项|欢迎乐捐/)
})

test("another employee's week offers nothing of the viewer's own", async () => {
  const phone = await startPhone({ as: '1004' })
  // `tabCurrent` asks for a tab that isn't offered for another employee, so the page has to cope
  // with it. The numeric id goes out as the text `2007`.
  phone.open('personalGoals', { employeeId: 2007, employeeName: '王浩然', tabCurrent: 2 })
  await phone.sees('星期一')
  await phone.idle()
  expect(phone.text).toContain('个人目标 - 王浩然')
  expect(phone.text).not.toMatch(/周兑现|周总结|设置目标/)
  expect(phone.requests('getTargetPunish')).toEqual([])
  expect(lastSent(phone, 'getDayTargetByTime')).toMatchObject({ date: getWeek(), employeeId: '2007' })
})
