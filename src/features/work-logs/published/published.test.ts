/*
 * Drives the list of published logs, the detail with its editor, and the meeting reminder through
 * a simulated phone. The tests act by visible text, then check what is on screen, which requests
 * went out and, in places, the server's own records, which they import directly. Replies are held,
 * refused or lost on purpose, to show what the screens keep when an answer is late or missing.
 */
import { expect, test } from 'vitest'
import { joinAnswers, repeats } from '@/api/codes/work-logs'
import { agencyNow } from '@/runtime/text/agency-time'
import { messages } from '../../../../server/common/chat/chat'
import { employees } from '../../../../server/common/people/people'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { timeText } from '../../../../server/core'
import { changeDate } from '../../../../server/features/work-logs/series'
import { logOf, occurrences } from '../../../../server/features/work-logs/work-logs'
import { startPhone } from '../../../../test/phone'

/**
 * Deleted dates are left out, so whoever needs a date after its deletion has to fetch it
 * beforehand.
 */
const datesOf = (name: string) => occurrences.where((one) => logOf(one).logName === name && !one.deleted)
/**
 * Times compare as text here, so both sides must have the same layout. The first match is the
 * nearest date only as far as the records stand in order of time.
 */
const next = (name: string) => datesOf(name).find((one) => one.actualTime > timeText(new Date()))!

async function openList() {
  const phone = await startPhone({ as: '1003' })
  phone.open('logsList')
  await phone.sees('店东交流会')
  return phone
}

test('dates are listed from the nearest on, and those that are ticked go after a question', async () => {
  const phone = await openList()
  const days = phone.text.match(/\d{4}-\d\d-\d\d/g)!
  // Year, month and day with leading zeros sort as text in the order of time. The copy matters
  // because sort works in place and would otherwise reorder the very list under test.
  expect(days).toEqual([...days].sort())
  await phone.tap('批量删除')
  await phone.tap('确定删除')
  await phone.sees('没有勾选会议')
  const last = datesOf('店东交流会').at(-1)!
  // The reply to the next listing is held back so that the tick is made before it arrives. The
  // deletion further down then shows that the tick outlasted the new rows.
  const anew = phone.hold('getAllTodoLog')
  phone.open('planList')
  phone.back()
  await phone.tap('勾选店东交流会')
  anew()
  await phone.idle()
  await phone.tap('确定删除')
  await phone.tap('确认')
  await phone.sees('批量删除')
  // The match covers the whole array, so a second deletion request would fail it, as would one
  // sent when nothing was ticked.
  expect(phone.requests('delTodoLog').map(({ data }) => data)).toMatchObject([{ logIds: [last.id], status: 1, deleteHistory: null }])
})

test('a date whose deletion got no answer leaves the list, and the others stay ticked', async () => {
  const phone = await openList()
  // Splitting gives one piece more than the name occurs: three mentions make four pieces. Both
  // counts are taken the same way, so the extra piece cancels out.
  const rows = phone.text.split('店东交流会').length
  await phone.tap('批量删除')
  await phone.tap('勾选店东交流会')
  await phone.tap('更多', 0)
  await phone.tap('删除会议')
  phone.lose('delTodoLog')
  await phone.tap('确认')
  await phone.until(() => phone.text.split('店东交流会').length === rows - 1, 'one date is gone')
  // The tick was set before the single deletion, and must stand on a row that remains.
  expect(document.querySelectorAll('.meeting-row [aria-checked=true]')).toHaveLength(1)
})

test('the other tab begins at its top, however far down the first was read', async () => {
  const phone = await openList()
  const list = document.querySelector('.host:not(.under) .scroller')!
  list.scrollTop = 500
  await phone.tap('循环会议')
  await phone.sees('每周二 15:00 至 16:00')
  expect(list.scrollTop).toBe(0)
})

test('a series is paused, and deleted without its past, but not when the question is put aside', async () => {
  const phone = await openList()
  await phone.tap('循环会议')
  await phone.sees('每周二 15:00 至 16:00')
  // The refusal comes first: the switch has to stay on when the server says no, and goes off only
  // after the second, accepted tap.
  phone.refuse('changeTodoLogStatus', '稍后再试')
  await phone.tap('循环店东交流会')
  await phone.sees('稍后再试')
  expect(phone.shows('.van-switch--on')).toBe(true)
  phone.mend('changeTodoLogStatus')
  await phone.idle()
  await phone.tap('循环店东交流会')
  await phone.sees('日志暂停成功')
  expect(phone.shows('.van-switch--on')).toBe(false)

  // Taken before the deletion, since next skips deleted dates and would no longer find this one.
  const { logId } = next('店东交流会')
  // The same question is answered twice, first put aside and then confirmed for later dates only.
  // The single request expected at the end proves that 取消 sent nothing.
  for (const answer of [() => phone.tap('取消'), () => phone.tap('仅删除以后的')]) {
    await phone.tap('更多')
    await phone.tap('删除会议')
    await phone.sees('是否同时删除历史会议？')
    await answer()
  }
  await phone.sees('没有当前日志')
  expect(phone.requests('delTodoLog').map(({ data }) => data)).toMatchObject([{ logIds: [logId], status: 2, deleteHistory: 2 }])
})

test('a meeting that has begun shows who came, and can’t be edited', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('logsDetail', { actualId: datesOf('学区政策说明会')[0]!.id, status: 1 })
  const rows = () => document.querySelectorAll('.participation .person-row').length
  await phone.sees('查看更多')
  // Six rows show while 查看更多 still offers the rest.
  expect([rows(), phone.text.includes('编辑')]).toEqual([6, false])
  await phone.tap('迟到打卡')
  expect(rows()).toBe(2)
  await phone.tap('已请假')
  // Either order of the two texts passes, as the order of the members is not what is tested; [^]*
  // also runs across line breaks.
  expect(phone.text).toMatch(/已约客户看房[^]*暂未填写请假原因|暂未填写请假原因[^]*已约客户看房/)
})

test('a business meeting lists the members of one store at a time', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('logsDetail', { actualId: next('门店经营会').id, status: 2 })
  await phone.sees('【锦江店】')
  await phone.tap('武侯店')
  // The set folds repeated labels into one, so a single member of another store left in the list
  // would fail this.
  expect(new Set(phone.text.match(/【.*】/g))).toEqual(new Set(['【武侯店】']))
  // The date is still to come, so there is no attendance to count or to sort into tabs.
  expect(phone.text).not.toMatch(/打卡数|正常打卡/)
})

test('one date of a series needs a new reminder, and going back drops the edit once that is wanted', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('logsDetail', { actualId: next('店东交流会').id, status: 1 })
  await phone.tap('编辑')
  await phone.sees('修改非单次的普通会议时重复类型只能为单次')
  await phone.type('会议名称', '')
  await phone.tap('保存')
  await phone.sees('请填写会议名称')
  await phone.type('会议名称', '改了名')
  await phone.tap('保存')
  await phone.sees('请重新设置提醒时间')
  phone.back()
  await phone.tap('继续填写')
  expect(phone.text).toContain('改了名')
  phone.back()
  await phone.tap('离开')
  await phone.sees(/日志详情[^]*店东交流会/)
  // Neither the empty name, nor the missing reminder, nor leaving the form may have sent an
  // update.
  expect(phone.requests('updateTodoLog')).toEqual([])
})

/** As the reminder gets a meeting that waits for an answer. */
function asked(name: string) {
  // The occurrence is copied, but the flag is set on the very object that logOf hands back.
  const meeting = next(name)
  return { ...meeting, employeeTodoLog: Object.assign(logOf(meeting), { invitation: true }) }
}

test('the reminder keeps a card whose answer failed, and the sheet of the next meeting, and closes with the last', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('fullScreen', { logList: ['贷款政策解读会', '新人培训会', '签约风险提示会'].map(asked) })
  await phone.tap('会议请假', 1)
  await phone.sees('赵雅婷')
  // With the answer to one meeting on hold, the user moves on and opens the sheet of another. When
  // the late answer takes its card away, that sheet must stay open, which the tap on 取消 below
  // relies on.
  const answer = phone.hold('joinTodoLogSure')
  await phone.tap('确定')
  // From under the mask, and out of the sheet, to the next meeting.
  phone.back()
  phone.back()
  await phone.tap('会议请假', 0)
  await phone.sees('刘建国')
  answer()
  await phone.misses('新人培训会')
  await phone.tap('取消')

  // A refused answer leaves the card in place, so the same button can be tapped again once the
  // server accepts it.
  phone.refuse('joinTodoLogSure', '稍后再试')
  await phone.tap('我知道了')
  await phone.sees('稍后再试')
  phone.mend('joinTodoLogSure')
  await phone.tap('我知道了')
  await phone.misses('签约风险提示会')
  await phone.tap('我知道了')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the reminder is gone')
})

test('who has read another hour answers for none, and who had agreed to it is told', async () => {
  const phone = await startPhone({ as: '1005' })
  const meeting = asked('签约风险提示会')
  // The reminder gets its own deep copy. Otherwise a change to the stored log could reach the
  // screen directly, and there would be no outdated hour to notice.
  phone.open('fullScreen', { logList: [structuredClone(meeting)] })
  await phone.sees('我知道了')
  const [date, log] = [occurrences.the(meeting.id), meeting.employeeTodoLog]
  // Someone other than the user of this phone and the creator, whose agreement is recorded before
  // the move so that he has something to be told about.
  const colleague = log.members.find((id) => id !== mainAgent && id !== log.createBy)!
  date.answers[colleague] = { isJoin: joinAnswers.comes }
  const start = '2026-05-29 16:30:00'
  changeDate(date, { ...log, logTimeType: repeats.once, logTimeSingleStart: start, logTimeSingleEnd: '2026-05-29 17:30:00' }, agencyNow())
  await phone.tap('我知道了')
  await phone.sees('请核对后再确认')
  await phone.sees(/05[-/]29 16:30/)
  // isAsShown found another time than the one on the card, so the first tap only brought the new
  // one into sight. The second tap compares equal terms and sends the answer.
  expect(phone.requests('joinTodoLogSure')).toEqual([])
  expect(JSON.stringify(messages.where(({ to }) => to === employees.the(colleague).imId).at(-1)!.payload)).toContain(
    '已改到2026-05-29 16:30',
  )
  await phone.tap('我知道了')
  await phone.until(() => phone.requests('joinTodoLogSure').length === 1, 'the answer goes out')
})

test('a day that the reminder doesn’t show keeps nobody from answering', async () => {
  const phone = await startPhone({ as: '1005' })
  // isAsShown compares the log's own times and place, never actualTime, so this odd day counts as
  // no change.
  phone.open('fullScreen', { logList: [{ ...asked('签约风险提示会'), actualTime: '2026-05-01 00:00:00' }] })
  await phone.tap('我知道了')
  await phone.until(() => phone.requests('joinTodoLogSure').length === 1, 'the answer goes out')
})

test('a reminder goes though the reply to its answer got lost', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('fullScreen', { logList: [asked('签约风险提示会')] })
  // The reminder must close without a reply, rather than keep asking for an answer that was
  // already sent.
  phone.lose('joinTodoLogSure')
  await phone.tap('会议请假')
  await phone.sees('刘建国')
  await phone.tap('确定')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the reminder is gone')
})
