/*
 * Plays the approval screens on a simulated phone, with the server's own collections at hand in
 * the same process. A test logs in, takes a row from the list that `loadApplications` returns,
 * opens it, taps through the decision, and then checks the screen's text, the requests sent or the
 * list loaded anew. Some tests change server records directly, to bring about states that the
 * phone itself wouldn't cause. `idle` and `sees` wait for the screens to settle, so they have to
 * stand before a check of what is absent.
 */
import { expect, test } from 'vitest'
import { applicationLists, applicationStates, stepStates } from '@/api/codes/approvals'
import { taskPartStates, taskStates } from '@/api/codes/work-logs'
import { changed } from '@/runtime/changes'
import { open } from '@/runtime/navigation/stack'
import { applications, decide } from '../../../../server/common/approvals/applications'
import { employees } from '../../../../server/common/people/people'
import type { FalseListing } from '../../../../server/features/approvals/applications-houses'
import { tasks } from '../../../../server/features/work-logs/tasks'
import { startPhone, type Phone } from '../../../../test/phone'
import { loadApplications, openApplication, type ApplicationQuery } from '../applications/applications'
import screens from '../screens'

/**
 * Asks for a single page, so a kind that stands beyond the first 200 rows would go untested.
 */
const listed = async (query: ApplicationQuery) => (await loadApplications(query, { index: 1, pageSize: 200 })).list
const hasBar = (phone: Phone) => phone.shows('.bottom-bar')

async function start(as: string): Promise<Phone> {
  const phone = await startPhone({ as })
  phone.open('toDoList')
  return phone
}

/**
 * `place` counts within the list as it is now: once a row is decided, the next one moves up to its
 * place. The row is returned because its `id` and `showData` are needed after the screen has gone
 * on.
 */
async function openWaiting(phone: Phone, type: string, place = 0) {
  const row = (await listed({ status: applicationLists.waiting, type }))[place]!
  openApplication(row)
  await phone.sees('审批流程')
  await phone.idle()
  return row
}

/** What follows 同意 where the decision isn't sent at once. */
const confirmations: Record<string, string> = {
  精选好房审批: '确定',
  虚假房源信息处罚: '',
  房源经纪人薪酬付款审批: '',
  会议请假: '',
  任务审批: '',
  宝妈申请: '',
  解约加盟: '',
}

/** The kinds that wait and that this feature shows. Goods are let out on a screen of the staff services. */
async function waitingKinds(phone: Phone): Promise<string[]> {
  // One entry for each type, however many applications of it wait.
  const kinds = new Set<string>()
  for (const row of await listed({ status: applicationLists.waiting })) {
    openApplication(row)
    // Rows whose screen belongs to another feature drop out here, since `screens` holds only the
    // paths of this one.
    if (phone.screen! in screens && row.type !== '物资出库') kinds.add(row.type)
    phone.open('toDoList')
  }
  return [...kinds]
}

test('every kind shows all its facts, is agreed to, and then stands among the decided ones without a bar', async () => {
  const phone = await start('1004')
  const kinds = await waitingKinds(phone)
  // Without this, a list that came back empty would let the loop below pass without testing
  // anything.
  expect(kinds.length).toBeGreaterThan(25)
  for (const type of kinds) {
    const { id } = await openWaiting(phone, type)
    expect(phone.shows('.record-facts .missing'), type).toBe(false)
    expect(document.querySelector('.record-head h2')?.textContent, type).not.toContain('发起的')
    await phone.tap('同意')
    // `??` keeps the empty text of the table, which skips the second tap; only kinds missing from
    // the table fall back to 确认.
    const confirmation = confirmations[type] ?? '确认'
    if (confirmation) await phone.tap(confirmation)
    await phone.idle()
    phone.open('toDoList')
    // Looked up by `id`, because other applications of the same type may have been decided before.
    const decided = (await listed({ status: applicationLists.decided, type })).find((row) => row.id === id)
    expect(decided, type).toBeDefined()
    openApplication(decided!)
    await phone.idle()
    await phone.sees('已通过')
    expect(hasBar(phone), type).toBe(false)
    phone.open('toDoList')
  }
})

test('what was decided meanwhile, whatever its kind, is no longer to be decided', async () => {
  const phone = await start('1004')
  for (const type of await waitingKinds(phone)) {
    const { id } = await openWaiting(phone, type)
    expect(hasBar(phone), type).toBe(true)
    // Decided behind the phone's back: the state that the list passed to the screen still says
    // waiting, so only a detail loaded again can take the bar away.
    decide(applications.get(id)!, { approveStatus: stepStates.refused, approveOpinion: '', attachment: [] }, new Date())
    // Sets off the loading that `useApplication` ties to 'approvals'.
    changed('approvals')
    await phone.idle()
    expect(hasBar(phone), type).toBe(false)
  }
})

test('an applicant reads his waiting application, and can’t decide it', async () => {
  const phone = await start('1005')
  for (const type of ['会议请假', '精选好房审批', '综合补卡']) {
    const own = applications.find((one) => one.type === type && one.applyEmployeeId === 2006)!
    // Whatever state the application was in, it has to wait; otherwise the missing bar would prove
    // nothing about the applicant.
    own.status = applicationStates.waiting
    openApplication((await listed({ status: '', isOwner: '1', type }))[0]!, true)
    await phone.idle()
    await phone.sees('审批流程')
    expect(hasBar(phone), type).toBe(false)
  }
  // Belongs to the last type of the loop, 综合补卡, whose screen is still open; that type has to stay
  // last.
  expect(phone.text).toContain('带看补卡')
})

test('reports show their items by type, and never their author to whom they concern', async () => {
  const phone = await start('1004')
  const type = '虚假房源信息处罚'
  const seen: Record<string, [numbers: string, pictures: boolean]> = {}
  for (const place of [0, 1, 2, 3]) {
    const { showData } = await openWaiting(phone, type, place)
    // Joins the digits of the item labels in the order shown: 举报项0: and 举报项1: give '01', no label
    // gives ''.
    const numbers = [...phone.text.matchAll(/举报项(\d):/g)].map(([, number]) => number).join('')
    // The key is what follows the last colon of 举报类型. Wide rows are left out of the search for
    // pictures.
    seen[showData.举报类型!.split(':').at(-1)!] = [numbers, phone.shows('.record-facts > div:not(.wide) .picture-row')]
    phone.back()
  }
  // Types 1 and 4 show numbered items, type 2 only pictures; type 8 may show one item or two.
  expect(seen).toEqual({ 1: ['0', false], 2: ['', true], 4: ['01', false], 8: [expect.stringMatching(/^01?$/), false] })

  // Makes every such report concern the employee who is logged in, so it doesn't matter which one
  // is opened next.
  for (const one of applications.where((report) => report.type === type)) (one.about as FalseListing).reportedId = 2005
  await openWaiting(phone, type)
  expect(phone.text).not.toContain('举报人')
})

test('a failed agreement leaves the screen open; a termination is refused with all that names it', async () => {
  const phone = await start('1004')
  await openWaiting(phone, '解约加盟')
  phone.refuse('getChangeApprovalResult', '门店尚有欠款')
  await phone.tap('同意')
  await phone.sees('门店尚有欠款')
  await phone.tap('拒绝')
  await phone.tap('确认')
  await phone.idle()
  // In the order of the taps: the failed agreement first, then the refusal.
  const [agreement, refusal] = phone.requests('getChangeApprovalResult').map(({ data }) => data)
  expect(agreement).toMatchObject({ attachment: '[1，2]', status: '1', employeeIds: expect.stringMatching(/^\d+,/) })
  // Spreading the agreement demands that all its other fields, `employeeIds` among them, go out
  // with the refusal unchanged.
  expect(refusal).toEqual({ ...agreement, attachment: '[]', status: '2', opinion: '拒绝' })
})

test('what stands against a choice listing has to be read, and leads to the list', async () => {
  const phone = await start('1004')
  await openWaiting(phone, '精选好房审批')
  phone.refuse('approveCommonApplication', '【精选好房】名额已满')
  await phone.tap('同意')
  await phone.tap('确定')
  await phone.sees('审批失败\n【精选好房】名额已满')
  // The first 确定 confirmed the agreement; this one closes the message, and only then does the list
  // come up.
  await phone.tap('确定')
  await phone.sees('审批列表')
})

test('a refused salary payment is opened by its to-do’s remark', async () => {
  const phone = await start('1004')
  await phone.tap('薪酬付款未通过，请再次申请或取消')
  await phone.tap('再次申请')
  await phone.sees('操作成功')
  // The remark is missing from the other screens too, so its absence counts only once the tab is
  // shown again.
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the tab is back')
  await phone.misses('薪酬付款未通过')
})

test.each([null, '薪酬未通过'])('a to-do with the remark %s leads to the refused payment by its id', async (remark) => {
  const phone = await startPhone({ as: '1004' })
  const refused = applications.find((one) => one.type === '房源经纪人薪酬付款审批' && one.status === applicationStates.refused)!
  const pagePath = '/pages/submitAccount/salaryForScoreApply/salaryForScoreApply'
  phone.open('salaryForScoreApply', { id: refused.id, remark, pagePath })
  await phone.tap('再次申请')
  await phone.sees('操作成功')
  // The id may travel as text, hence `Number`.
  expect(Number(phone.requests('launchHouseBrokerSalaryApplyProcess')[0]!.data.processApplyId)).toBe(refused.id)
})

test('more time for a task is asked for with a day and a reason', async () => {
  const phone = await start('1005')
  const task = tasks.find(
    (one) => one.taskStatus === taskStates.dispatched && one.details[0]!.detailTaskStatus === taskPartStates.underWay,
  )!
  const { id: detailsId, startTime, endTime } = task.details[0]!
  open('taskApply', { status: 2, taskId: task.id, detailsId, startTime, endTime, executorName: '李思琪' })
  await phone.type('请输入', '业主出差')
  await phone.tap('提交')
  // The first 提交 stops at this message. The request checked at the end is the first one sent, so
  // it also shows that nothing went out without a day.
  await phone.sees('请选择延期时间')
  await phone.tapOn('.pick-field')
  await phone.tap('确定')
  await phone.tap('提交')
  await phone.sees('提交成功')
  await phone.sees('延期审批中')
  const { data } = phone.requests('handleTaskApply')[0]!
  // The picker was confirmed untouched, so the day asked for equals the `endTime` sent along with
  // it.
  expect(data).toMatchObject({ status: 2, taskId: task.id, detailsId, completeTime: null, extensionTime: data.endTime, images: [] })
})

test('an invoice for a recruit’s reward is never sent unchecked', async () => {
  const phone = await start('1005')
  open('recruitApproval', { id: employees.find((one) => one.masterId === 2006)!.id, name: '新人' })
  // Has to come before the picture is picked, which starts the check. While the answer is held
  // back, 提交 is tapped in the middle of checking.
  const answer = phone.hold('verifyInvoice')
  await phone.pick('选择图片', [new File(['photo'], 'blurred.png', { type: 'image/png' })])
  await phone.sees('校验中...')
  await phone.tap('提交')
  answer()
  await phone.sees('选择图片')
  await phone.idle()
  expect(phone.requests('recruitmentIncentiveApplication')).toEqual([])
})
