/*
 * Drives the to-do tab through the phone harness: plans, invoices, meetings, activities and
 * failing loads. Several tests hold back an answer and release it later, to check what the tab
 * does while data is stale or under way. Days are counted from the current date.
 */
import dayjs from 'dayjs'
import { expect, onTestFinished, test, vi } from 'vitest'
import { logTypes, repeats } from '@/api/codes/work-logs'
import { startPhone, type Phone } from '../../../../test/phone'

const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD')
/**
 * Reads the number in brackets below a section's title. An empty section has no badge, which
 * counts as 0.
 */
const count = (phone: Phone, section: string) => Number(new RegExp(`^${section}\n\\((\\d+)\\)`, 'm').exec(phone.text)?.[1] ?? 0)

async function openTab(options: Parameters<typeof startPhone>[0]): Promise<Phone> {
  const phone = await startPhone(options)
  phone.open('toDoList')
  return phone
}

test('a finished plan stays finished', async () => {
  const phone = await openTab({ as: '1005' })
  await phone.tap('计划')
  await phone.until(() => count(phone, '计划') === 3, 'the three plans are there')
  // `answer` releases the held request, so the second tap below falls while the first is still
  // waiting.
  const [answer, marks] = [phone.hold('closeTodoLog'), '.own-plan .mark']
  await phone.tapOn(marks)
  await phone.tapOn(marks)
  // Holding the plans keeps the old list on the screen after the change has succeeded, the moment
  // at which another tap could finish the plan twice.
  const plans = phone.hold('getPlans')
  answer()
  await phone.sees('状态变更成功！')
  // It still looks open, and would be finished once more.
  await phone.tapOn(marks)
  await phone.sees('加载中')
  plans()
  await phone.misses('加载中')
  // Three taps, one request.
  expect(phone.requests('closeTodoLog')).toHaveLength(1)
  expect(phone.screen).toBe('/pages/toDo/index')

  // Leaving and coming back must not lose the finished state; the plan can then be reopened.
  phone.open('mine')
  phone.back()
  await phone.tap('重新打开计划')
  await phone.until(() => phone.requests('closeTodoLog').length === 2, 'it is open again')
  // The first request finishes the plan with 0 and the second reopens it with 1.
  expect(phone.requests('closeTodoLog').map(({ data }) => data.endState)).toEqual(['0', '1'])
})

test('plans of one day never stand under another', async () => {
  const phone = await openTab({ as: '1005' })
  await phone.tap('计划')
  await phone.until(() => count(phone, '计划') === 3, 'today’s plans are there')
  const names = () => phone.text.match(/^\d\d:\d\d .*/gm)
  const ofToday = names()
  // The answer for tomorrow is held, while the day after gets its own at once.
  const answerLate = phone.hold('getPlans')
  await phone.tap(day(1))
  // The old day's plans go as soon as another day is chosen, before any answer.
  expect(names()).toBeNull()
  phone.mend('getPlans')
  await phone.tap(day(2))
  await phone.until(() => Boolean(names()), 'the plans of that day are there')
  const shown = names()
  expect(shown).not.toEqual(ofToday)
  // Tomorrow's plans arrive last and must not replace those of the day now chosen.
  answerLate()
  await phone.settle()
  expect(names()).toEqual(shown)
})

test('an expense gets the invoice that it lacks', async () => {
  const phone = await openTab({ as: '1005' })
  await phone.sees('通过代办重新上传发票')
  // The count is taken before the upload, so the test doesn't depend on how many to-dos there are.
  const before = count(phone, '待办')
  await phone.tap('通过代办重新上传发票')
  await phone.tap('确认')
  await phone.sees('请上传发票')
  const pick = (name: string) => phone.pick('选择图片', [new File(['photo'], name, { type: 'image/png' })])
  // A refused picture leaves the sheet open for another one, and the request at the end lists just
  // the accepted file.
  await pick('blurred.png')
  await phone.sees('请上传正确发票')
  await pick('invoice.png')
  await phone.sees('上传成功')
  await phone.tap('确认')
  await phone.until(() => count(phone, '待办') === before - 1, 'the to-do is done')
  expect(phone.requests('receiveEmployeeInvoice').map(({ data }) => data.invoiceList)).toEqual([
    [{ isInvoice: true, fileId: expect.any(Number), fileUrl: expect.any(String) }],
  ])
})

test('a member signs in to a meeting, and asks for leave from another', async () => {
  // A meeting begins at three; the next one is tomorrow, or on Monday.
  const now = dayjs().startOf('day').add(14, 'hour').add(45, 'minute').toDate()
  // The cards offer 签到 by the phone's own clock.
  vi.useFakeTimers({ toFake: ['Date'], now, shouldAdvanceTime: true })
  // Gives the real clock back even when the test fails, so that later tests don't run at 14:45.
  onTestFinished(() => void vi.useRealTimers())
  const phone = await openTab({ as: '1005', now })
  await phone.tap('会议')
  await phone.tap('签到')
  await phone.sees('签到成功')
  await phone.sees('已签到')

  // On a Saturday, day 6, the next meeting is two days on; otherwise it is tomorrow.
  await phone.tap(day(dayjs().day() === 6 ? 2 : 1))
  await phone.tap('会议请假')
  await phone.type('请输入请假原因', '约了客户看房')
  await phone.sees('刘建国')
  phone.refuse('joinTodoLogSure', '请假暂时无法提交')
  await phone.tap('确定')
  await phone.sees('请假暂时无法提交')
  phone.mend('joinTodoLogSure')
  // The reason is not typed again: the refused attempt must have kept it.
  await phone.tap('会议请假')
  await phone.tap('确定')
  await phone.sees('请假中')
  expect(phone.requests('joinTodoLogSure')[0]!.data).toMatchObject({ joinStatus: '0', rejectReason: '约了客户看房' })
})

test('a day that can’t be loaded says so, and tries again', async () => {
  const phone = await openTab({ as: '1005' })
  await phone.tap('活动')
  await phone.sees('金秋带看月')
  phone.refuse('getTodoLog', '日历维护中')
  await phone.tap(day(1))
  // The toast joins the fixed beginning from `loadLogs` to the server's own message without a
  // space.
  await phone.sees('请求日志失败日历维护中')
  phone.mend('getTodoLog')
  await phone.tap('重新加载')
  await phone.sees('金秋带看月')
  expect(phone.text).toMatch(/活动\n\(\d+\)\n进行中/)
})

test('meetings and activities whose own time is missing are listed, too, and hide no time of another', async () => {
  const phone = await openTab({ as: '1005' })
  const log = (logType: number, logName: string) => ({ id: 1, logType, logName, logTimeType: repeats.once })
  const listed = (id: number, actualTime: string | null, employeeTodoLog: object | null) => ({
    id,
    actualTime,
    endState: 1,
    employeeTodoLog,
  })
  // The last entry has no log of its own and must drop out, while the two entries without a time
  // stay listed.
  phone.answerWith('getTodoLog', [
    listed(1, null, log(logTypes.meeting, '临时碰头会')),
    listed(2, `${day(1)}T10:30:00`, log(logTypes.meeting, '晨会')),
    listed(3, null, log(logTypes.activity, '冲刺周')),
    listed(4, `${day(1)}T09:00:00`, null),
  ])
  await phone.tap(day(1))
  await phone.tap('会议')
  // Two meetings are counted, and the section shows 10:30 although the first in the list has no
  // time.
  await phone.sees(/会议\n\(2\)\n10:30[^]*临时碰头会[^]*晨会/)
  await phone.tap('活动')
  await phone.sees('冲刺周')
})
