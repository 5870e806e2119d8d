/*
 * Runs the work-log forms as a user meets them: a phone is started for one account, a page is
 * opened, and texts are tapped or typed until the screen shows the outcome. Choices are read back
 * from the chips of the form, and a few tests also look at the requests made or the logs the test
 * server holds. Steps are awaited in turn, because a tap often opens the list that the next one
 * needs.
 */
import { expect, test } from 'vitest'
import { workLogs } from '../../../../server/features/work-logs/work-logs'
import { startPhone, type Phone } from '../../../../test/phone'

async function openForm(as: string, title: string, roleIdList: number[]) {
  const phone = await startPhone({ as })
  phone.open('logsCreate', { title, roleIdList })
  return phone
}

async function taps(phone: Phone, ...texts: string[]) {
  for (const text of texts) await phone.tap(text)
}

/** Takes what the wheels of a row open on. */
async function takeWheels(phone: Phone, row: number) {
  await phone.tap('选择时间', row)
  await phone.tapOn('.van-picker__confirm')
}

/**
 * The chips come in page order, so comparing the whole array checks their order as well.
 */
const chips = () => [...document.querySelectorAll('.chosen-group .chip')].map((chip) => chip.textContent)

test('each rule is chosen once, and unticking takes only its own', async () => {
  const phone = await openForm('1000', '会议', [8])
  await phone.tap('参会名单')
  await phone.tap('经纪人', 0)
  await taps(phone, '春熙加盟店全部岗位', '成都全部岗位', '成都全部岗位')
  // 房源总监 is tapped twice and is gone again, while 客源总监, ticked in between, must stay.
  await taps(phone, '角色', '城市总经理', '房源总监', '客源总监', '房源总监')
  // 全选 ticks all the stores, and the tap on 武侯店 then takes that one out.
  await taps(phone, '部门', '全选', '武侯店')
  await taps(phone, '入职时间', '选择', '两周内', '选择')
  await phone.tap('指定人员')
  await phone.type('搜索', '李思琪')
  await taps(phone, '李思琪【春熙加盟店】', '确定')
  expect(chips()).toEqual(['经纪人', '店长', '见习经纪人', '城市总经理', '客源总监', '锦江店', '青羊店', '二周内', '李思琪'])
  await phone.tap('移除客源总监')
  await phone.sees(/级别\n1\n城市总经理/)
})

test('a deputy heads his meetings, and chooses from less', async () => {
  const phone = await openForm('1002', '会议', [12])
  await phone.sees('陈志强')
  // The tap on the heads must open nothing: the next one still reaches the form, and no
  // getEmployeeNew request is found at the end.
  await taps(phone, '会议负责人', '日志类型')
  expect(phone.text).not.toContain('门店经营会')
  await taps(phone, '取消', '参会名单')
  await phone.sees('独立经纪人')
  expect(phone.text).not.toMatch(/岗位|入职时间|业务副总/)
  expect(phone.requests('getEmployeeNew')).toEqual([])
})

test('the head office chooses the city first, and going back forgets the ticks', async () => {
  const phone = await openForm('1100', '会议', [8])
  await phone.tap('参会名单')
  await phone.sees('西昌')
  expect(phone.shows('.confirm:disabled')).toBe(true)
  // 锦江店 is ticked before going back, so its absence from the chips shows that the return emptied
  // the choice.
  await taps(phone, '成都', '下一步', '部门', '锦江店', '返回', '西昌', '下一步', '部门', '邛海店', '确定')
  expect(chips()).toEqual(['邛海店'])
})

test('one more participant or head leaves those chosen before, and equal posts bear their store', async () => {
  const phone = await openForm('1000', '会议', [8])
  await taps(phone, '参会名单', '部门', '锦江店', '确定', '参会名单')
  await phone.tap('店长', 0)
  await phone.tap('店长', 1)
  await taps(phone, '部门', '武侯店', '确定')
  // Both posts are called 店长, so each chip adds its store in brackets. They stand before 锦江店
  // although they were chosen after it.
  expect(chips()).toEqual([expect.stringMatching(/^店长【.+】$/), expect.stringMatching(/^店长【.+】$/), '锦江店', '武侯店'])
  await phone.tap('会议负责人')
  await phone.tapOn('.tick-row', 0)
  await taps(phone, '确定', '会议负责人')
  await phone.tapOn('.tick-row', 1)
  await phone.tap('确定')
  await phone.sees('周明远;林晓燕')
})

test('the wheels of a filled row stand on its time', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('planCreate')
  await taps(phone, '时间类型', '每周', '开始时间')
  const standing = () => document.querySelector('.choose-sheet [role=status]')!.textContent
  await taps(phone, '每周五', '08时', '15分')
  // The wheels take time to turn, so confirming waits until the status line shows the new choice.
  await phone.until(() => standing() === '每周五 08时 15分', 'the wheels have turned')
  await phone.tapOn('.van-picker__confirm')
  await phone.tap('开始时间')
  expect(standing()).toBe('每周五 08时 15分')
})

test('a meeting has six heads at most', async () => {
  const phone = await openForm('1000', '会议', [8])
  await phone.tap('会议负责人')
  // Rows 0 to 5 fill the six places and the seventh tap is refused. Removing one head frees a
  // place, and row 6 then joins at the end.
  for (let row = 0; row < 7; row++) await phone.tapOn('.tick-row', row)
  await phone.sees('最多选择6人')
  await phone.tap('移除林晓燕')
  await phone.tapOn('.tick-row', 6)
  await phone.tap('确定')
  await phone.sees('周明远;陈志强;赵雅婷;刘建国;李思琪;王浩然')
})

test('"所有部门" means all whatever is searched, until one is unticked', async () => {
  const phone = await openForm('1000', '活动', [8])
  await taps(phone, '活动范围', '所有部门', '确定')
  expect(chips()).toEqual(['所有部门'])
  await phone.tap('活动范围')
  await phone.sees('武侯店')
  await phone.type('搜索', '锦江店')
  await phone.misses('武侯店')
  // This tap unticks 锦江店 while the search hides the others. 武侯店 must still be chosen afterwards,
  // so "all" is resolved to the full list and not to what the search shows.
  await taps(phone, '锦江店', '确定')
  expect(chips()).toContain('武侯店')
  expect(chips().filter((name) => name === '所有部门' || name === '锦江店')).toEqual([])
})

test('an activity whose name alone is edited keeps its scope, reminders and template', async () => {
  const phone = await openForm('1000', '活动', [8])
  await phone.type('活动名称', '开门红')
  await taps(phone, '活动范围', '锦江店', '武侯店', '按角色', '客源总监', '确定', '活动模板', '奶牛模板', '确定')
  await takeWheels(phone, 0)
  await taps(phone, '提醒时间', '单次', '增加时间')
  await takeWheels(phone, 1)
  await takeWheels(phone, 2)
  // A refused request leaves the form filled in, so the same draft can be published again.
  phone.refuse('addTodoLog', '维护中')
  await phone.tap('发布')
  await phone.sees('创建失败维护中')
  phone.lose('addTodoLog')
  await phone.tap('发布')
  await phone.idle()
  phone.mend('addTodoLog')
  // The count is taken after the attempt whose answer was lost, once the phone is idle. The next
  // publish must succeed without adding to it, so a retry doesn't store the activity twice.
  const published = workLogs.all().length
  await phone.tap('发布')
  await phone.sees('我发布的日志')
  expect(workLogs.all()).toHaveLength(published)
  await taps(phone, '会议', '活动', '开门红', '编辑')
  expect(chips()).toEqual(['锦江店', '武侯店', '客源总监'])
  await phone.type('活动名称', '开门更红')
  await phone.tap('保存')
  // [^]* also runs across line breaks, so one pattern checks name, scope and both reminders in
  // their order on the page.
  await phone.sees(/开门更红[^]*活动范围\n锦江店,武侯店[^]*提醒时间\n\S+ 09:30,\S+ 09:30/)
  await phone.tap('编辑')
  expect(chips()).toEqual(['锦江店', '武侯店', '客源总监'])
  // Leaves the second edit without saving, then goes back to the list, where the card must still
  // have the look of the chosen template.
  phone.back()
  await phone.sees('编辑')
  phone.back()
  await phone.sees('开门更红')
  expect(phone.shows('.activity-look.cow')).toBe(true)
})
