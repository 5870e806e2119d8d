/*
 * Follows expense claims from the form to the server's records and on to their payment. The checks
 * of single expenses run without a phone; the other tests start one and work through its screens
 * or call `claimOnce` directly. Drafts lie in the phone's storage under a key that ends with the
 * process, while `reimbursements` shows what the server has really filed. Comparing its length
 * before and after tells a claim that was recognised from one that was filed twice.
 */
import { expect, test } from 'vitest'
import { applicationStates, expenseProcesses, invoiceFlags } from '@/api/codes/approvals'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { companies } from '../../../../server/common/departments/companies'
import { reimbursements } from '../../../../server/features/approvals/expenses/reimbursements'
import { startPhone, type Phone } from '../../../../test/phone'
import { loadApplications, openApplication } from '../applications/applications'
import { claimOnce } from './claim-once'
import { complaintOf, expenseOf, itemOf, type Expense } from './expenses'

const photo = (name: string) => new File(['photo'], name, { type: 'image/png' })
const drafts = () => storage.keys().filter((key) => key.startsWith('draft:'))
/**
 * The last claim that went out, so after a repeated try it is the repeat that gets checked.
 */
const saved = (phone: Phone) => phone.requests('request.saveReimbursement').at(-1)!.data

/**
 * An expense without a flaw. Its invoice flag stays `notChosen`, which asks for no invoice.
 */
const sound: Expense = { ...expenseOf(), amount: '5', type: '其他', description: '茶水' }
// '0.00' is text and so not missing, but its number isn't above 0; '.' becomes NaN, which isn't
// above 0 either. Of two expenses without a type the last is named, hence 报销3 and not 报销1. A tile
// that has a file but no address counts as not uploaded.
test.each<[Partial<Expense>[], string | undefined]>([
  [[{ amount: '0.00' }], '报销1的报销金额为必须大于0'],
  [[{ amount: '.' }], '报销1的报销金额为必须大于0'],
  [[{ type: '' }, {}, { type: '' }], '报销3的报销类型为必填项'],
  [[{ invoiceFlag: invoiceFlags.now }], '报销1的发票为必传'],
  [[{ vouchers: [{ file: photo('a.png'), progress: 0 }] }], '报销1有图片未上传成功，请重试或删除'],
  [[{ invoiceFlag: invoiceFlags.notChosen }, { invoiceFlag: invoiceFlags.none }, { invoiceFlag: invoiceFlags.later }], undefined],
])('expenses %j: %s', (changes, complaint) => {
  // Each change is laid over the sound expense, so the complaint can come from nothing but that
  // change.
  expect(complaintOf(changes.map((change) => ({ ...sound, ...change })))).toBe(complaint)
})

test('whose department has no company reads that in place of the form', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.answerWith('getCompanyInfoByDeptId', null)
  phone.open('submitAccount', { processReviewerId: expenseProcesses.usual })
  await phone.sees('该部门未绑定公司，无法提报销')
  expect(phone.text).not.toContain('提交申请')
})

test('a claim is kept as the draft of its process, and a refused one is sent again', async () => {
  const phone = await startPhone({ as: '1005' })
  const openForm = async (processReviewerId: number) => {
    phone.open('submitAccount', { processReviewerId })
    await phone.sees('安居房产')
    await phone.idle()
  }
  await openForm(1246)
  phone.back()
  await phone.misses('收款信息')
  // A form that was left untouched closes without a question and leaves no draft.
  expect(drafts()).toEqual([])

  await openForm(1246)
  // The third decimal is cut off and not rounded: 3.456 is shown as 3.45 in the end, where
  // rounding would give 3.46.
  await phone.type('请填写报销金额', '3.456')
  await phone.tapOn('[placeholder=请选择报销类型]')
  await phone.tap('维修费')
  await phone.type('请填写费用明细', '换锁')
  await phone.tap('是')
  await phone.tap('提交申请')
  await phone.sees('报销1的发票为必传')
  // With 否 an invoice is no longer due, so the complaint has to go at once, without another try to
  // submit.
  await phone.tap('否')
  await phone.misses('报销1的发票为必传')
  await phone.tap('是')
  await phone.pick('选择图片', [photo('invoice.png')], 0)
  await phone.sees('上传成功')
  phone.back()
  await phone.sees('是否保存当前报销为草稿')
  await phone.tap('确定')
  await phone.misses('收款信息')

  // The draft belongs to process 1246, so the form of another process mustn't offer it.
  await openForm(1316)
  expect(phone.text).not.toContain('草稿')
  phone.back()
  await phone.misses('收款信息')

  await openForm(1246)
  await phone.sees('是否填入之前的草稿')
  await phone.tap('确定')
  // The phone can't tell a request that never arrived from an answer that was lost, so the message
  // leaves both open.
  phone.fail('request.saveReimbursement')
  await phone.tap('提交申请')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.saveReimbursement')
  await phone.tap('提交申请')
  await phone.sees('3.45元\n报销类型：\n维修费')
  expect(saved(phone)).toMatchObject({ id: '', status: '1', processId: '1246', approveIdList: '2005,2002', transferType: '2' })
  // The list of expenses travels as JSON text inside the claim and has to be parsed before it can
  // be compared.
  expect(JSON.parse(String(saved(phone).detailList))).toMatchObject([{ head: '报销1', invoiceAttachment: [{ isInvoice: true }] }])
  // Once the claim is filed its draft is gone, or the next visit would offer the same expenses
  // again.
  expect(drafts()).toEqual([])
})

test('a draft that went out without an answer isn’t claimed twice, though the visit that had sent it saved nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  const claimed = reimbursements.all().length
  // The draft is put into storage directly, in the form in which a visit would have left it.
  storage.set('draft:2006:reimbursementData:1246', { expenses: [sound] })
  const takeUp = async () => {
    phone.open('submitAccount', { processReviewerId: 1246 })
    await phone.sees('是否填入之前的草稿')
    await phone.tap('确定')
    await phone.sees('财务审批')
    await phone.tap('提交申请')
  }
  // Unlike `fail`, `lose` lets the request arrive: the server files the claim, and just the answer
  // is missing.
  phone.lose('request.saveReimbursement')
  await takeUp()
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.saveReimbursement')
  phone.back()
  await phone.sees('是否保存当前报销为草稿')
  // Declining to save must not forget the try. The draft is still there, and the next visit has to
  // know that it went out already.
  await phone.tap('取消')
  await phone.misses('收款信息')
  await takeUp()
  await phone.sees('报销提交成功')
  // Submitted on two visits, but filed once: the second looks among the user's own claims first
  // and finds it.
  expect(reimbursements.all()).toHaveLength(claimed + 1)
})

test('a draft keeps a photo that never arrived, also when the next visit has sent it and saved nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  const upload = '/system/file/uploadQiNiuFileWithoutWaterMark'
  // Leaves the form, answering the question about the draft: 确定 saves what is entered, 取消 keeps
  // the draft as it was before the visit.
  const leave = async (answer: string) => {
    phone.back()
    await phone.sees('是否保存当前报销为草稿')
    await phone.tap(answer)
    await phone.misses('收款信息')
  }
  const takeUp = async () => {
    phone.open('submitAccount', { processReviewerId: 1246 })
    await phone.sees('是否填入之前的草稿')
    await phone.tap('确定')
    await phone.sees('上传失败，请重试')
  }
  phone.open('submitAccount', { processReviewerId: 1246 })
  await phone.sees('安居房产')
  phone.fail(upload)
  await phone.pick('选择图片', [photo('receipt.png')], 1)
  await phone.sees('上传失败，请重试')
  await leave('确定')
  phone.mend(upload)

  await takeUp()
  await phone.tap('上传失败，请重试')
  await phone.sees('上传成功')
  await leave('取消')
  // This is the check itself: `takeUp` waits for the failed photo to show again. The upload that
  // worked belonged to a visit that wasn't saved, so the draft must still hold the photo as
  // unsent.
  await takeUp()
})

test('a claim that is filed once more outlives a restart of the app, and what was sent of it is known', async () => {
  const phone = await startPhone({ as: '1005' })
  const claimed = reimbursements.all().length
  phone.open('submitAccount', { processReviewerId: 1246, reSubmit: true, reimbursementList: { detailList: [itemOf(sound, 0)] } })
  await phone.sees('财务审批')
  phone.lose('request.saveReimbursement')
  await phone.tap('提交申请')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.saveReimbursement')
  // Stands for a restart: the screens are built anew from what was saved of them. The note of the
  // unanswered try has to be part of it, or the claim would be filed a second time.
  restoreStack(saveStack())
  await phone.sees('财务审批')
  await phone.idle()
  expect(phone.text).not.toContain('草稿')
  await phone.tap('提交申请')
  await phone.sees('报销提交成功')
  expect(reimbursements.all()).toHaveLength(claimed + 1)
})

test('a waiting claim gets a voucher, is cancelled and filed again with its pictures', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('toDoList')
  // This draft is a trap: filing the old claim again must fill the form from that claim and not
  // ask about a draft of the same process.
  storage.set('draft:2006:reimbursementData:1246', { expenses: [sound] })
  const mine = async () => (await loadApplications({ status: '', isOwner: '1', type: '报销' }, { index: 1, pageSize: 9 })).list
  const claim = (await mine()).find(({ status }) => status === applicationStates.waiting)!
  openApplication(claim, true)
  await phone.tap('补充凭证')
  await phone.pick('图片', [photo('a.png')])
  await phone.sees('上传成功')
  await phone.tap('确认')
  await phone.sees(/李思琪\n补充凭证 · /)
  await phone.tap('撤销申请')
  await phone.tap('确定')
  await phone.misses('收款信息')

  // Loaded once more, since the row from before still has the status that it had while waiting.
  openApplication(
    (await mine()).find(({ id }) => id === claim.id)!,
    true,
  )
  await phone.sees('已撤销')
  expect(phone.text).not.toContain('撤销申请\n')
  await phone.tap('再次提交')
  await phone.tap('日常报销流程')
  await phone.sees('财务审批')
  await phone.idle()
  expect(phone.text).not.toContain('草稿')
  // Counted after the cancelling and before the new claim. A page holds 9 rows, so one more can
  // only show while fewer than 9 are there.
  const filed = (await mine()).length
  phone.lose('request.saveReimbursement')
  await phone.tap('提交申请')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.saveReimbursement')
  await phone.tap('提交申请')
  await phone.sees('报销提交成功')
  expect(await mine()).toHaveLength(filed + 1)
  // The anchors make this about keys that are exactly `id` or `status`; longer ones such as
  // `accountingCompanyId` may be there. A claim filed again is a new one and mustn't carry those
  // of the old.
  expect(Object.keys(saved(phone))).not.toEqual(expect.arrayContaining([expect.stringMatching(/^(id|status)$/)]))
  const pictured = { attachment: [{ type: 'img' }], invoiceAttachment: [{ isInvoice: true }] }
  expect(JSON.parse(String(saved(phone).detailList))).toMatchObject([pictured, pictured])
})

test('a second taxi for the same fare is claimed, too, when its first try never arrived', async () => {
  const phone = await startPhone({ as: '1005' })
  const claimed = reimbursements.all().length
  const claim = (receipt: string) => {
    // The two claims differ in nothing but the address of the receipt, which is what `markOf`
    // tells them apart by.
    const item = itemOf({ ...sound, description: '打车', vouchers: [{ id: 1, url: `https://files/${receipt}.png` }] }, 0)
    const payer = { accountingCompanyId: companies.all()[0]!.id, processId: expenseProcesses.usual, approveIdList: '2005,2002' }
    return claimOnce(() => ({ ...payer, detailList: [item] }), {})
  }
  await claim('there')()
  // Kept and called three times, so that all the tries share one form object and with it the
  // memory of what was tried.
  const back = claim('back')
  // The first try doesn't arrive, so the second finds just the other taxi as the last claim and
  // sends again. That one arrives without an answer, and the third finds it and files nothing: 2
  // claims in all, not 1 or 3.
  for (const breaks of ['fail', 'lose'] as const) {
    phone[breaks]('request.saveReimbursement')
    await expect(back()).rejects.toThrow()
  }
  phone.mend('request.saveReimbursement')
  await back()
  expect(reimbursements.all()).toHaveLength(claimed + 2)
})

test('the office is held on its to-dos until it has paid a claim, by card only with account and voucher', async () => {
  const phone = await startPhone({ as: '1001' })
  await phone.sees('待办统计')
  await phone.tap('返回')
  await phone.sees('请先处理待办')
  await phone.tap('审批到期的报销申请')
  await phone.sees('发起的报销')
  await phone.tapOn('.row-card', 1)
  await phone.tap('同意')
  await phone.sees('需上传银行卡转款凭证')
  await phone.tap('确认')
  await phone.sees('请选择打款账户')
  await phone.tapOn('[placeholder=请选择打款账户]')
  await phone.tap('成都锦江安居房产经纪有限公司')
  await phone.tapOn('.van-radio')
  await phone.tap('同意')
  // The restart comes in the middle of the form. The next complaint is about the voucher and no
  // longer about the account, so the chosen account has outlived it.
  restoreStack(saveStack())
  await phone.idle()
  await phone.tap('确认')
  await phone.sees('银行卡转款凭证不能为空')
  await phone.pick('图片', [photo('transfer.png')])
  await phone.sees('上传成功')
  await phone.tap('确认')
  await phone.sees('审批通过')

  phone.back()
  phone.back()
  await phone.sees('响应签约申请')
  await phone.misses('审批到期的报销申请')
  phone.back()
  // Either end will do: the tab has asked for its reminders, or the to-do list is the screen.
  await phone.until(() => phone.requests('getRemindLog').length > 0 || phone.screen === '/pages/toDo/index', 'the tab is open')
})
