/*
 * Walks the screens through the steps of a report: visit, subscription, signing, split, payment
 * and deal report. A test picks a seeded report by its status, works a simulated phone, and then
 * checks the server's own records along with the requests that were sent. Many of them concern
 * answers that don't come: `fail` keeps a request from taking effect, `lose` lets it take effect
 * but drops the answer, `refuse` has the server say no, and `mend` ends these. The last table
 * leaves the phone out and calls `partsOf` directly.
 */
import { expect, test } from 'vitest'
import { newsTypes, reportStates } from '@/api/codes/new-houses'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { store } from '@/store/fields'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { rooms } from '../../../../server/features/estates/estates'
import { isStaffOf, newHouseComments, reports, subscriptions, subscriptionsOf } from '../../../../server/features/new-houses/new-houses'
import { commissionOf } from '../../../../server/features/new-houses/projects/dossiers'
import { dealsOf } from '../../../../server/features/new-houses/reports/reports.view'
import { startPhone, type Phone } from '../../../../test/phone'
import { partsOf } from './commission-parts'

const photo = () => new File(['x'], 'photo.png', { type: 'image/png' })

/**
 * Opens the list first, so that it lies beneath the detail and a finished step has a screen to
 * return to. The returned `report` is the server's live record, not a copy.
 */
async function atReport(status: number) {
  const phone = await startPhone({ as: '1005' })
  // Reports that already have a deal report are passed over, as they would offer other actions.
  const report = reports.find((one) => one.employeeId === mainAgent && one.status === status && !dealsOf(one).length)!
  phone.open('reportList')
  await phone.sees('报备记录')
  phone.open('reportDetail', { reportId: report.id })
  await phone.sees('相关人员')
  return { phone, report }
}

/**
 * `place` says which of the upload fields on the screen is meant. Waiting before and after keeps
 * the next tap from overtaking a running load or upload.
 */
async function addPhoto(phone: Phone, place: number) {
  await phone.idle()
  await phone.pick('选择图片', [photo()], place)
  await phone.idle()
}

test('a visit waits for its photos, drops the watermark photo only when refused, and posts its comment once', async () => {
  const { phone, report } = await atReport(30)
  await phone.tap('确认到访')
  await phone.sees('带看评价')
  await addPhoto(phone, 0)
  await phone.tap('确认到访')
  // One photo isn't enough: the visit needs the sheet in field 0 and the watermark photo in field
  // 1.
  await phone.sees('请上传完整图片')
  await addPhoto(phone, 1)
  await phone.type('请输入备注', '客户很满意')

  phone.refuse('uploadVisitPicture', '图片保存失败')
  await phone.tap('确认到访')
  await phone.sees('图片保存失败')
  // The photos are linked before the step, so a refused photo leaves the status alone.
  expect(phone.requests('changeReportStatus')).toEqual([])
  phone.mend('uploadVisitPicture')

  phone.fail('changeReportStatus')
  // The comment is stored although its answer is lost, which sets up the check for a second one at
  // the end.
  phone.lose('saveNewHouseComment')
  await phone.tap('确认到访')
  await phone.idle()
  phone.mend('saveNewHouseComment')
  // No answer isn't a refusal, so the watermark photo stays linked for the next try.
  expect(report.evidence[6]).toHaveLength(1)

  phone.refuse('changeReportStatus', '不在到访时间内')
  await phone.tap('确认到访')
  await phone.sees(/不在到访时间内.*水印照片已移除/)
  // A real refusal of the step takes the watermark photo away again. Only this one has to be added
  // anew; the sheet of field 0 stays.
  expect(report.evidence[6]).toEqual([])
  phone.mend('changeReportStatus')

  await addPhoto(phone, 1)
  await phone.tap('确认到访')
  await phone.sees('报备记录')
  // `[{}]` matches exactly one entry, so no photo was linked twice over all the tries. The typed
  // text went into the comment, and the remark of the report stays empty.
  expect(report).toMatchObject({ status: 40, confirmVisitRemark: '', evidence: { 5: [{}], 6: [{}] } })
  // Counts the requests of all tries together, not just those of the last one.
  expect(phone.requests('saveNewHouseComment')).toHaveLength(1)
})

// With `fail` the report is still at 30 when the app comes back, with `lose` it is already at 40.
// The same taps have to end well in both cases.
test.each(['fail', 'lose'] as const)('a visit whose step got no answer (%s) goes on after a restart of the app', async (how) => {
  const { phone, report } = await atReport(30)
  await phone.tap('确认到访')
  await phone.sees('带看评价')
  await addPhoto(phone, 0)
  await addPhoto(phone, 1)
  await phone.type('请输入备注', '客户很满意')
  phone[how]('changeReportStatus')
  await phone.tap('确认到访')
  await phone.sees('没有收到回复')
  phone.mend('changeReportStatus')
  // Saving and restoring the stack stands for the restart: what the screen knows afterwards has to
  // come from the saved state or from the server.
  restoreStack(saveStack())
  await phone.sees('带看评价')
  await phone.idle()
  await phone.tap('确认到访')
  await phone.sees('操作成功')
  await phone.sees('报备记录')
  // One photo of each kind, so the restored screen didn't link them again.
  expect(report).toMatchObject({ status: 40, evidence: { 5: [{}], 6: [{}] } })
  expect(phone.requests('saveNewHouseComment')).toHaveLength(1)
})

test.each([false, true])('a comment on a visit that got no answer is posted once; after a restart of the app: %s', async (restarts) => {
  const { phone, report } = await atReport(30)
  // An older comment on the same report by the same agent. It must not be mistaken for the one
  // that is about to be sent.
  const earlier = { newHouseId: report.newHouseId, reportId: report.id, employeeId: mainAgent, type: newsTypes.visit, fileList: [] }
  newHouseComments.add({ ...earlier, comment: '客户迟到了', createTime: '' })
  // Of one second, and without an `id`.
  phone.answer('getNewHouseCommentList', async () => {
    // Reads the records at each request, so a comment whose answer was lost shows up in the list
    // afterwards.
    const said = newHouseComments.where(({ reportId }) => reportId === report.id)
    // With one name and one time for all, only the text tells the comments apart.
    const list = said.map(({ comment }) => ({ employeeName: store.name, updateTime: '2026-05-20 10:07:00', comment }))
    return Response.json({ responseCode: 200, data: { list } })
  })
  await phone.tap('确认到访')
  for (const place of [0, 1]) await addPhoto(phone, place)
  await phone.type('请输入备注', '客户很满意')
  phone.lose('saveNewHouseComment')
  phone.fail('changeReportStatus')
  await phone.tap('确认到访')
  await phone.sees('没有收到回复')
  phone.mend('saveNewHouseComment')
  phone.mend('changeReportStatus')
  if (restarts) restoreStack(saveStack())
  await phone.sees('带看评价')
  await phone.idle()
  await phone.tap('确认到访')
  await phone.sees('报备记录')
  // The second try finds the comment among those stored and takes only the step that was still
  // open.
  expect([report.status, phone.requests('saveNewHouseComment').length]).toEqual([reportStates.visited, 1])
})

// The columns are the wording for the title, what happens to the first comment request, the text
// of the second try, and the comments stored in the end. Under `fail` the first text never
// arrived, so one comment remains. Under `lose` it was stored, and the changed text comes as a
// second one.
test.each<[string, 'fail' | 'lose', string, string[]]>([
  ['didn’t get through', 'fail', '客户很满意', ['客户很满意']],
  ['got no answer and was changed', 'lose', '客户想再看一次', ['客户很满意', '客户想再看一次']],
])('a visit isn’t confirmed without its comment, which %s', async (_, how, text, stored) => {
  const { phone, report } = await atReport(30)
  await phone.tap('确认到访')
  for (const place of [0, 1]) await addPhoto(phone, place)
  await phone.type('请输入备注', '客户很满意')
  phone[how]('saveNewHouseComment')
  await phone.tap('确认到访')
  await phone.sees('没有收到回复')
  // The comment goes before the step, so the report is still valid while the comment is uncertain.
  expect(report.status).toBe(reportStates.valid)
  phone.mend('saveNewHouseComment')
  await phone.type('请输入备注', text)
  // The answer is lost at the second try as well, so the third has to recognise a stored comment
  // under either history.
  phone.lose('saveNewHouseComment')
  await phone.tap('确认到访')
  await phone.idle()
  phone.mend('saveNewHouseComment')
  await phone.tap('确认到访')
  await phone.sees('操作成功')
  const comments = newHouseComments.where(({ reportId }) => reportId === report.id).map(({ comment }) => comment)
  expect([report.status, comments]).toEqual([reportStates.visited, stored])
})

test('a comment that the server fails at doesn’t hold the visit up', async () => {
  const { phone, report } = await atReport(30)
  await phone.tap('确认到访')
  for (const place of [0, 1]) await addPhoto(phone, place)
  await phone.type('请输入备注', '客户很满意')
  // Here the server does answer, with an error. Unlike a missing answer, this lets the visit go on
  // without its comment.
  phone.fail('saveNewHouseComment', 500)
  await phone.tap('确认到访')
  await phone.sees('操作成功')
  expect(report.status).toBe(reportStates.visited)
})

test('a subscription links nothing before its checks, and is saved once although its step failed at first and its room was a wrong one', async () => {
  const { phone, report } = await atReport(40)
  await phone.tap('客户认购')
  await phone.tap('客户来源')
  await phone.tap('确定')
  // The photo is picked while the form is still incomplete, so that the failed check has something
  // it could link too early.
  await addPhoto(phone, 0)
  await phone.tap('确认')
  await phone.sees('请输入房号')
  // The photo is linked only after the form has passed its checks.
  expect(phone.requests('uploadPurchasePicture')).toEqual([])

  await phone.tap('小区名称')
  await phone.tapOn('.found')
  // The order matters: building, unit, floor and room narrow the house down step by step.
  // Confirming takes the entry that each chooser already stands on.
  for (const level of ['栋座', '单元', '楼层', '房号']) {
    await phone.tap(level)
    await phone.sees(`选择${level}`)
    await phone.tap('确定')
  }
  await phone.type('面积', '98')
  await phone.tap('住宅')
  await phone.type('请输入成交总价', '1860000')
  await phone.tap('公积金')
  await phone.type('请输入置业顾问姓名', '郑凯')
  // The subscription gets saved and only the step after it fails, so the next try meets a saved
  // row.
  phone.fail('changeReportStatus')
  await phone.tap('确认')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('changeReportStatus')
  // Corrects the floor to 2 and picks the room again before confirming, so the second try carries
  // a different house.
  for (const text of ['楼层', '2', '确定', '房号', '确定', '确认']) await phone.tap(text)
  await phone.sees('报备记录')

  const [saved, ...others] = subscriptionsOf(report.id)
  // Expects one linked photo, a room on floor 2 and no further subscription beside the saved one.
  expect([report.status, report.evidence[1]?.length, rooms.the(saved!.houseId).floorHeight, others]).toEqual([50, 1, 2, []])
  // The second request carries the `id` of the saved row, which makes it an update instead of
  // another subscription.
  expect(JSON.parse(phone.requests('insterPurchaseInfo')[1]!.data.reportSubscription as string)).toMatchObject([{ id: saved!.id }])
})

test('editing a signed subscription shows its place, keeps its photos, and takes no step', async () => {
  const { phone, report } = await atReport(60)
  const [bought] = subscriptionsOf(report.id)
  // A deep copy, since `report.evidence` is the live record and would otherwise be compared with
  // itself.
  const evidence = structuredClone(report.evidence)
  await phone.tap('编辑')
  // The floor is only expected to be some number, while the other places have to match the
  // subscription.
  await phone.sees(new RegExp(`栋座\\n${bought!.buildingName}\\n单元\\n${bought!.unitName}\\n楼层\\n\\d+\\n房号\\n${bought!.houseNumber}`))
  await phone.type('面积', '77.5')
  await phone.tap('确认')
  await phone.sees('77.5㎡')
  // The report is at 60 already, and a step to subscribed would take it back.
  expect(phone.requests('changeReportStatus')).toEqual([])
  expect(report).toMatchObject({ status: 60, evidence })
})

test('a changed subscription is stored, though the server refuses a step that the report has taken', async () => {
  const { phone } = await atReport(50)
  await phone.tap('编辑')
  await phone.type('面积', '77.5')
  // The subscription is stored before the step is tried. As the report is at 50 already, this
  // refusal doesn't turn the save into a failure.
  phone.refuse('changeReportStatus', '报备状态已变更')
  await phone.tap('确认')
  await phone.sees('认购成功')
  await phone.sees('77.5㎡')
})

test('the signing deletes a removed picture at once, and names the subscription', async () => {
  const { phone, report } = await atReport(50)
  await phone.tap('签约')
  await phone.tap('签约时间')
  await phone.tap('确定')
  await phone.pick('选择图片', [photo(), photo()])
  await phone.idle()
  // Removes the first of the two pictures before anything is saved; the deletion has its own
  // request and doesn't wait for the form.
  await phone.tap('删除', 0)
  await phone.tap('确定')
  await phone.sees('删除成功')
  await phone.tap('保存')
  await phone.sees('相关人员')
  const deleted = Number(phone.requests('deleteSignEvidence')[0]!.data.deleteUrls)
  // The two uploads got consecutive ids, so `deleted + 1` is the second picture, and it is the
  // only one left.
  expect(report).toMatchObject({ status: 60, evidence: { 4: [{ id: deleted + 1 }] } })
})

/** The house is signed, but the answer gets lost. */
async function signUnanswered(phone: Phone) {
  await phone.tap('签约')
  await phone.tap('签约时间')
  await phone.tap('确定')
  await addPhoto(phone, 0)
  // Set only after the photo has been uploaded, so that the signing alone loses its answer.
  phone.lose('changeReportStatus')
  await phone.tap('保存')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('changeReportStatus')
}

test.each([false, true])(
  'a house whose signing got no answer is no other one at the next try; after a restart of the app: %s',
  async (restarts) => {
    const { phone, report } = await atReport(50)
    const [first] = subscriptionsOf(report.id)
    // A second subscription of the same report for the house next in number. `id: undefined` keeps
    // the copy from taking over the id of the first.
    subscriptions.add({ ...first!, id: undefined, houseId: first!.houseId + 1 })
    await signUnanswered(phone)
    if (restarts) restoreStack(saveStack())
    await phone.sees('签约时间')
    await phone.idle()
    await phone.tap('保存')
    await phone.sees('相关人员')
    // The first is signed and the second still subscribed: the retry must not move on to the house
    // that is left.
    expect(subscriptionsOf(report.id).map(({ status }) => status)).toEqual([reportStates.signed, reportStates.subscribed])
    // The retry sees that the signing went through and doesn't send the step again.
    expect(phone.requests('changeReportStatus')).toHaveLength(1)
  },
)

// Each row changes one thing after the unanswered confirmation: the time of the visit, a photo or
// the comment.
test.each<[string, (phone: Phone) => Promise<void>]>([
  [
    'time',
    async (phone) => {
      for (const text of ['到访时间', '确定']) await phone.tap(text)
    },
  ],
  ['photo', (phone) => addPhoto(phone, 0)],
  ['comment', (phone) => phone.type('请输入备注', '客户很满意')],
])('a visit that was confirmed without an answer says that another %s isn’t stored', async (_, change) => {
  const { phone, report } = await atReport(30)
  await phone.tap('确认到访')
  for (const place of [0, 1]) await addPhoto(phone, place)
  // The visit is stored at this point, and the agent doesn't know it yet.
  phone.lose('changeReportStatus')
  await phone.tap('确认到访')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('changeReportStatus')
  await change(phone)
  await phone.tap('确认到访')
  // The message says that the earlier submission succeeded and that later changes were not saved,
  // so the agent doesn't take them for stored.
  await phone.sees('上次提交已经成功，之后修改的内容未能保存')
  // The changed form isn't sent as a second step; one request stands for both taps.
  expect([report.status, phone.requests('changeReportStatus').length]).toEqual([40, 1])
})

test('a signing that got no answer is done as it was sent, not with other papers', async () => {
  const { phone, report } = await atReport(50)
  await signUnanswered(phone)
  await addPhoto(phone, 0)
  await phone.tap('保存')
  // With an additional photo the form no longer equals what was sent, so the signing isn't passed
  // off as done.
  await phone.sees('该认购已签约')
  // Removes the added photo, the second one. The form is then the same as at the first try, and
  // saving goes through.
  await phone.tap('删除', 1)
  await phone.tap('确定')
  await phone.sees('删除成功')
  await phone.tap('保存')
  await phone.sees('相关人员')
  expect([report.status, report.evidence[4]?.length]).toEqual([60, 1])
})

test('of a split that two people changed, one stays as a whole', async () => {
  const { phone, report } = await atReport(50)
  const [bought] = subscriptionsOf(report.id)
  // The records hold fractions that add up to 1, while the screen takes percents: 0.5 is shown as
  // 50.
  const splitBy = (...ratios: number[]) => ratios.map((ratio, index) => ({ employeeId: mainAgent + index, ratio }))
  bought!.partner = splitBy(0.5, 0.3, 0.2)
  phone.open('dividedPerformance', { id: report.id, isEdit: true, nextStatus: 50 })
  await phone.sees('分成人（3）')
  // With rows 1 and 3 changed, the split on the screen is 60, 30 and 10, which adds up to 100.
  await phone.type('分成比例1', '60')
  await phone.type('分成比例3', '10')
  // A colleague stores 80, 10 and 10 meanwhile. Merged field by field, 60 from here with 10 and 10
  // from there would give only 80 percent, so one split has to win as a whole.
  bought!.partner = splitBy(0.8, 0.1, 0.1)
  await phone.tap('确认分成')
  // The third row isn't listed, because both sides arrived at 10.
  await phone.sees(/同事修改了：\n“.+”的“分成比例1”：80\n“.+”的“分成比例2”：10/)
  await phone.tap('保存我填的')
  await phone.sees('操作成功')
  // The second share is back at 0.3, although only the colleague had touched it.
  expect(bought!.partner).toEqual(splitBy(0.6, 0.3, 0.1))
})

test('whoever finds a report valid learns that somebody else has reported the customer first', async () => {
  const phone = await startPhone({ as: '1001' })
  const report = reports.find((one) => one.status === reportStates.received && isStaffOf(one.newHouseId, accounts.office))!
  // The same customers, reported by another employee and already visited. This is what makes the
  // server turn the answer down.
  reports.add({ ...report, id: undefined, employeeId: report.employeeId + 1, status: reportStates.visited })
  phone.open('feedback', { id: report.id, nextStatus: reportStates.valid, title: '确认报备有效' })
  await phone.tap('确认报备有效')
  // The staff asked for valid, and the screen has to show the server's reason why the report
  // isn't.
  await phone.sees('报备无效：该客户已由其他经纪人报备并到访')
})

test('the remark of a payment is there at the next one, which knows what came meanwhile and asks before the sum falls', async () => {
  const phone = await startPhone({ as: '1001' })
  const report = reports.find((one) => one.status === reportStates.signed && isStaffOf(one.newHouseId, accounts.office))!
  phone.open('reportList')
  phone.open('reportDetail', { reportId: report.id })
  await phone.tap('回款')
  await phone.type('已回佣金', '1000')
  await phone.type('请输入备注', '首笔已到账')
  await phone.tap('确认回款')
  await phone.sees('报备记录')
  phone.open('reportDetail', { reportId: report.id })
  await phone.tap('回款')
  await phone.sees('首笔已到账')
  // Looks again once everything has loaded, since a late answer could overwrite the remark that
  // was filled in first.
  await phone.idle()
  expect(phone.text).toContain('首笔已到账')

  await phone.type('已回佣金', '1500')
  // Changes the server's record behind the open screen, from 1000 to 2000, as a colleague's entry
  // would.
  report.receivedCommission = 2000
  await phone.tap('确认回款')
  await phone.sees('同事修改了“已回佣金”：2,000')
  // Takes over the 2000, which becomes the sum that the next entry is compared with.
  await phone.tap('换成新内容')
  await phone.type('已回佣金', '800')
  await phone.tap('确认回款')
  // 800 is less than the 2000 already stored, so the screen asks before it lets the sum fall.
  await phone.sees('确定由2,000元更正为800元吗')
  await phone.tap('确定')
  await phone.sees('报备记录')
  expect(report.receivedCommission).toBe(800)
})

test('a full payment that never came can be corrected after the deal report, too', async () => {
  const phone = await startPhone({ as: '1001' })
  // This time the report has to have a deal report already, to show that this doesn't block the
  // correction.
  const report = reports.find(
    (one) => one.status === reportStates.signed && isStaffOf(one.newHouseId, accounts.office) && dealsOf(one).length > 0,
  )!
  phone.open('reportDetail', { reportId: report.id })
  await phone.tap('回款')
  await phone.tap('已全额回款')
  await phone.tap('确认回款')
  // Waits for the server's record, as the second half needs a report that is fully paid.
  await phone.until(() => report.status === reportStates.paid, 'all is paid')
  phone.open('reportDetail', { reportId: report.id })
  await phone.tap('更正回款')
  await phone.type('已回佣金', '1000')
  await phone.tap('确认回款')
  await phone.tap('确定')
  // The correction takes the status back from paid to partly paid, together with the sum.
  await phone.until(() => report.status === reportStates.partlyPaid, 'a part is paid')
  expect(report.receivedCommission).toBe(1000)
})

test('a deal report follows what the agent corrects of the house while it is filled in', async () => {
  const phone = await startPhone({ as: '1001' })
  const report = reports.find(
    (one) => one.status === reportStates.signed && isStaffOf(one.newHouseId, accounts.office) && !dealsOf(one).length,
  )!
  const [bought] = subscriptionsOf(report.id)
  phone.open('reportDetail', { reportId: report.id })
  await phone.tap('生成成交报告')
  await phone.sees('业绩分成')
  // Changes price and split while the form is open. A ratio of 1 gives everything to a single
  // person.
  Object.assign(bought!, { totalPrice: 1_000_000, partner: [{ employeeId: accounts.freeAgent, ratio: 1 }] })
  await phone.tap('提交')
  await phone.sees('报告新增成功')
  // The deal report has the new price, a commission worked out from it, and just the one person of
  // the new split. Values read when the form was opened would fail all three.
  expect(dealsOf(report)).toMatchObject([
    {
      transactionPrice: 1_000_000,
      totalCommission: commissionOf(report.newHouseId, 1_000_000),
      commissionMessage: [{ employeeId: accounts.freeAgent }],
    },
  ])
})

/**
 * Every claim is taken here. The agent is 5, and the others of the agent's store are known by
 * `deptName`.
 */
const everybody = { cityUuid: 1, recruitmentUuid: 2, storeUuid: 3, masterUuid: 4, employeeUuid: 5, deptName: '春熙加盟店' }
/**
 * These persons have an `id` but no `employeeUuid`, so `partsOf` falls back on `id` to find the
 * agent.
 */
const shared = (...rows: [id: number, deptName: string, percent: number][]) =>
  rows.map(([id, deptName, percent]) => ({ person: { id, name: '', deptName }, percent }))
// First row: 10% of 33000 is a fee of 3300, which leaves 29700. The store gets 5% of that, 1485.
// The store's people hold 60 + 10 = 70% of the split, so the owner gets 5% × 70% = 3.5%, 1039.50;
// the recruiter gets 5% × 60% = 3%, 891. In the second row the agent counts for the store even
// without a department. Without claims, as in the third, the platform keeps the whole 10% and the
// other shares are zero, except the store's 5%.
test.each([
  [
    { type: 2, commissionAmount: 33_000, ...everybody },
    shared([5, '春熙加盟店', 60], [6, '春熙加盟店', 10], [7, '玉林加盟店', 30]),
    '100 33000,1 330.00,2 660.00,7 2310.00,5 1485.00,3.5 1039.50,3 891.00',
  ],
  [
    { type: 2, commissionAmount: 123_456, ...everybody },
    shared([5, '', 100]),
    '100 123456,1 1234.56,2 2469.12,7 8641.92,5 5555.52,5 5555.52,5 5555.52',
  ],
  [{ type: 1, total_price: 1_000_000, commissionRatio: 1.5 }, [], '100 15000,0 0.00,0 0.00,10 1500.00,5 675.00,0 0.00,0 0.00'],
  [{ type: 2, commissionAmount: null, cityUuid: 1 }, [], '100 0,1 0.00,0 0.00,9 0.00,5 0.00,0 0.00,0 0.00'],
])('the commission %j, shared as %j, falls into %s', (terms, shares, parts) => {
  // Flattened in the order of the groups: the total, city partner, team recruiter, platform,
  // store, owner and recruiter. Reordering the groups in `partsOf` therefore breaks the expected
  // texts.
  expect(
    partsOf(terms, shares)
      .flatMap((group) => group.parts.map(({ percent, amount }) => `${percent} ${amount}`))
      .join(),
  ).toBe(parts)
})
