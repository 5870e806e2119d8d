/*
 * Plays decisions on applications through the phone's screens and checks both what is requested
 * and what the reviewer reads afterwards. A test starts a phone first, because the lists, the
 * forms and a direct `sendDecision` all work on the running one. From there a waiting application
 * is looked up, opened and decided, and the recorded requests show which operation was called with
 * which data. Answers are refused or held before the tap that sends the request, and mended before
 * the next try.
 */
import { expect, test } from 'vitest'
import { applicationLists } from '@/api/codes/approvals'
import type { OperationName } from '../../../../test/ask'
import { startPhone, type Phone } from '../../../../test/phone'
import { loadApplications, openApplication } from '../applications/applications'
import { openDecision, sendDecision } from './decisions'
import { decisionKind } from './kinds'

/**
 * One page of 100 stands for the whole list, so comparing its length with the tab's count needs no
 * more than 100 waiting applications.
 */
const waiting = async () => (await loadApplications({ status: applicationLists.waiting }, { index: 1, pageSize: 100 })).list
/**
 * The name decides the type: one that ends in png is an image, and another gets an empty type. The
 * content is `size` zero bytes.
 */
const file = (name: string, size = 4) => new File([new Uint8Array(size)], name, { type: name.endsWith('png') ? 'image/png' : '' })
const sent = (phone: Phone, operation: OperationName) => phone.requests(operation).map(({ data }) => data)

/**
 * Opens the detail of the first waiting application of a kind. The row is looked up after the
 * start, and its `id` lets a test find the same application again.
 */
async function openWaiting(type: string): Promise<{ phone: Phone; id: number }> {
  const phone = await startPhone({ as: '1004' })
  phone.open('toDoList')
  const row = (await waiting()).find((one) => one.type === type)!
  openApplication(row)
  return { phone, id: row.id }
}

// `given` is what a form was opened with, and `more` is where the sent data differ from the common
// expectation. For example, openHouse带看审批 is opened with status 3 but goes out with its own yes,
// 1, while 综合补卡 keeps 3. A `treat` of 3 outweighs the type, so that 补卡 goes to the leave
// operation.
test('a kind is decided by its own operation and code, with nothing that it wasn’t opened with', async () => {
  const phone = await startPhone({ as: '1004' })
  const cases: [given: Record<string, string>, operation: OperationName, more: object][] = [
    [{ type: '休假', treat: '1', status: '2' }, 'approvalLeave', { opinion: '拒绝' }],
    [{ type: '补卡', treat: '3', status: '1' }, 'approvalLeave', {}],
    [{ type: '休假', treat: '5', status: '1' }, 'modifyingLeaveApproval', {}],
    [{ type: '租售中心认证', stockId: '7', status: '1' }, 'easeAndSaleCertificationAudit', {}],
    [{ type: '综合补卡', status: '3' }, 'approvingTakeLookMarkCard', { approvalType: '综合补卡' }],
    [{ type: 'openHouse带看审批', status: '3' }, 'approveCommonApplication', { approvalType: 'openHouse带看审批', status: '1' }],
    [{ type: 'tikTokApprove', status: '3' }, 'reviewAndApproval', {}],
    [{ type: 'specifyRealEstateApply', status: '1' }, 'maintainPlateApplyProcessOrReject', {}],
    [{ id: '9', status: '1' }, 'request.approveReimbursement', { cityId: undefined }],
    [{ id: '9', supplement: 'true' }, 'request.addProcessApplyRemark', { cityId: undefined, opinion: '补充凭证' }],
  ]
  for (const [given, operation, more] of cases) {
    // `sendDecision` rethrows a refusal of a kind that isn't `named`, so the loop goes on only
    // because code 200 counts as success.
    phone.refuse(operation, '', 200)
    await sendDecision(decisionKind(given)!, given, { opinion: '', attachments: [] })
    // `more` is spread last and wins over the common values. `toEqual` takes an undefined property
    // for a missing one, so `cityId: undefined` says that the `request` operations send no city.
    expect(sent(phone, operation).at(-1)).toEqual({ ...given, opinion: '同意', attachment: '[]', cityId: '35', ...more })
  }
})

// Both miss a kind in their own way: `treat` 2 has no entry among the leaves, and an unknown type
// without an `id` isn't taken for an expense.
test.each([{ type: '休假', treat: 2 }, { type: '没见过的审批' }])('%o is sent nowhere', async (given) => {
  const phone = await startPhone({ as: '1004' })
  openDecision({ processApplyId: 640_001, currentStep: 1 }, true, given)
  await phone.tap('确认')
  await phone.sees('该审批暂不支持在此处理')
  // `sendDecision` puts an opinion into whatever it sends, so looking for that key covers every
  // operation at once.
  expect(phone.sent.filter(({ data }) => 'opinion' in data)).toEqual([])
})

test('pictures and files go with the decision in their order, and a refused one can be sent again', async () => {
  const { phone, id } = await openWaiting('补卡')
  await phone.tap('同意')
  // 4,194,304 bytes are exactly 4M, which is already too much for a picture. The file below is one
  // byte over its 10M.
  await phone.pick('图片', [file('large.png', 4_194_304)])
  await phone.sees('只能上传4M以内的图片')
  await phone.pick('附件', [file('large.pdf', 10 * 2 ** 20 + 1)])
  await phone.sees('文件不能超过10M')
  for (const [button, name] of [
    ['附件', '说明.pdf'],
    ['附件', '多余.pdf'],
    ['图片', 'a.png'],
  ] as const) {
    await phone.pick(button, [file(name)])
    await phone.idle()
  }
  // Index 1 is the second attachment, 多余.pdf, so 说明.pdf and a.png remain.
  await phone.tap('删除', 1)
  await phone.type('请输入审批意见', '情况属实')
  // 补卡 isn't a `named` kind, so even code 600 is a failure here: the form stays open with its
  // entries for the second try.
  phone.refuse('approvalMakeUpCard', '稍后再试', 600)
  await phone.tap('确认')
  await phone.sees('稍后再试')
  phone.mend('approvalMakeUpCard')
  await phone.tap('确认')

  await phone.sees('(已通过)')
  expect(phone.text).toMatch(/情况属实\n说明\.pdf/)
  expect(phone.text).not.toContain('拒绝')
  const url = expect.stringContaining('/files/')
  // Request 0 is the refused one, and 1 is the repeat, which has to carry the same attachments.
  expect(JSON.parse(String(sent(phone, 'approvalMakeUpCard')[1]!.attachment))).toEqual([
    { type: 'file', name: '说明.pdf', url },
    { type: 'img', url },
  ])
  expect((await waiting()).map((one) => one.id)).not.toContain(id)
})

test('no decision goes out without a photo that is still on its way', async () => {
  const { phone } = await openWaiting('补卡')
  await phone.tap('同意')
  const arrive = phone.hold('/file/uploadQiNiuFileWithoutWaterMark')
  await phone.pick('图片', [file('a.png')])
  // This ends the waiting but not the upload, so the form can be used while the photo has no
  // address yet.
  await phone.tap('不再等待')
  await phone.tap('确认')
  await phone.sees('上传中...')
  expect(phone.requests('approvalMakeUpCard')).toEqual([])
  arrive()
  await phone.sees('上传成功')
  await phone.tap('确认')
  await phone.sees('(已通过)')
  expect(sent(phone, 'approvalMakeUpCard')[0]!.attachment).toContain('/files/')
})

test('a decision with a notice counts; without a reason nobody’s vain visit is refused', async () => {
  const { phone } = await openWaiting('openHouse空看审批')
  // The kind is `named`, so 600 means that the decision was taken: its text is shown like a
  // success, and two screens close, back to the list.
  phone.refuse('openHouseEmptyLookApplyPassOrProject', '空看已由总部确认', 600)
  await phone.tap('拒绝')
  await phone.tap('确认')
  await phone.sees('请输入审批意见')
  // The missing reason is found on the phone, before a request is made.
  expect(phone.requests('openHouseEmptyLookApplyPassOrProject')).toEqual([])
  await phone.type('请输入审批意见', '门店当天无客户')
  await phone.tap('确认')
  await phone.sees('空看已由总部确认')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the list is back')
})

test('what was decided on another phone meanwhile is shown as it is', async () => {
  const { phone, id } = await openWaiting('付款审批')
  await phone.tap('同意')
  const given = { processApplyId: String(id), step: '1', status: '2', type: 'transtionharvest' }
  // Sent past the open form, this plays the other phone: the form still believes that the step is
  // waiting.
  await sendDecision(decisionKind(given)!, given, { opinion: '材料不全', attachments: [] })
  await phone.tap('确认')
  await phone.sees('该审批已处理')
  phone.back()
  await phone.sees('材料不全')
  expect(phone.text).not.toContain('同意')
})

test('the to-do tab counts one less after a decision', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('toDoList')
  // Without a number on the tab this is NaN, which equals nothing, so `until` keeps waiting for
  // the count to appear.
  const count = () => Number(/审批\n\((\d+)\)/.exec(phone.text)?.[1])
  const rows = await waiting()
  await phone.until(() => count() === rows.length, 'they are counted')
  openApplication(rows.find(({ type }) => type === '物资借用')!)
  await phone.tap('同意')
  await phone.tap('确认')
  await phone.until(() => count() === rows.length - 1, 'one less is counted')
})
