/*
 * Drives the deduction screens on a simulated phone and compares what they show with the test
 * server's own records, which the tests also alter directly to play a colleague. The first test
 * needs no phone and checks how a record becomes a title and a signed amount. Faults are set by
 * endpoint name with `lose` or `refuse` and lifted with `mend`, so their place between the taps
 * decides which request they hit.
 */
import { expect, test } from 'vitest'
import { deductionConfirmations } from '@/api/codes/deals'
import { openLink } from '@/runtime/navigation/stack'
import { applications } from '../../../../server/common/approvals/applications'
import { todoKinds, todos } from '../../../../server/common/approvals/todos'
import { messages } from '../../../../server/common/chat/chat'
import { employees } from '../../../../server/common/people/people'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { deductions } from '../../../../server/features/wallet/deductions/deductions'
import { startPhone } from '../../../../test/phone'
import { shownRecord } from './deduction'

// The sign is seen from the employee's side: a deduction stored as 5 is shown as -5 and a refund
// stored as -5 as +5, while the 300 of a deal stays +300.
test.each([
  [{ dealType: 2, employeeName: '张三', houseName: '云栖苑', amount: 300 }, '张三成交的云栖苑', '+300'],
  [{ dealType: 0, commissionDistributionId: -2, amount: -5 }, '乐捐(迟到)退还', '+5'],
  [{ commissionDistributionId: -8, amount: 5 }, '乐捐(会议缺席)', '-5'],
])('the record %j', (record, title, amount) => {
  const shown = shownRecord(record)
  expect([shown.title, shown.facts.find(([label]) => label.endsWith('金额：'))![1]]).toEqual([title, amount])
})

test('the office adds, edits and deletes a deduction, and cannot confirm it', async () => {
  const phone = await startPhone({ as: '1001' })
  phone.open('deductMoney')
  await phone.sees('被扣款人：')
  expect(phone.requests('getDeductionRecordList')[0]!.data).toMatchObject({ cityId: '', type: '1' })
  await phone.tap('新增')
  await phone.tap('被扣款人')
  await phone.tapOn('.search-picker .found', 5)
  await phone.type('扣款项', '名片费')
  await phone.type('扣款金额', '0')
  await phone.tap('保存')
  await phone.sees('扣款金额须大于0')
  await phone.type('扣款金额', '88.5')
  // Counted before the save whose answer gets lost, so that the same number afterwards proves that
  // the second 保存 stored no second record.
  const entered = deductions.all().length + 1
  phone.lose('saveDeductionRecord')
  await phone.tap('保存')
  await phone.until(() => deductions.all().length === entered, 'it has arrived')
  await phone.idle()
  phone.mend('saveDeductionRecord')
  await phone.tap('保存')
  await phone.sees('已扣 0 / 88.50元')
  expect(deductions.all()).toHaveLength(entered)

  await phone.tap('名片费')
  await phone.sees('扣款明细')
  // Compared line by line, because 确认 within a longer text would not be the button.
  expect(phone.text.split('\n')).not.toContain('确认')
  await phone.tap('更多操作')
  await phone.tap('编辑')
  await phone.type('扣款金额', '99')
  const deduction = deductions.all().at(-1)!
  // Written on the server while the edit form is open. The save that follows must change the
  // amount and leave this remark standing.
  deduction.remarks = '同事补充的备注'
  await phone.tap('保存')
  await phone.sees('总扣款金额（元）\n99\n同事补充的备注')
  const told = messages.where(({ payload }) => JSON.stringify(payload).includes('名片费'))
  // Two messages for one addition and one edit: the repeated save after the lost answer told the
  // employee nothing twice.
  expect(told.map(({ to }) => employees.find((one) => one.imId === to)?.id)).toEqual([deduction.employeeId, deduction.employeeId])
  await phone.tap('更多操作')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.until(() => phone.screen === '/pages/finance/deductMoney' && !phone.text.includes('名片费'), 'it is gone from the list')
})

test('an employee confirms the deduction that he has seen, once', async () => {
  const phone = await startPhone({ as: '1005' })
  const deduction = deductions.find((one) => one.employeeId === mainAgent && one.confirmFlag === deductionConfirmations.awaited)!
  const confirmIt = async () => {
    await phone.tap('确认')
    await phone.tap('确定')
  }
  phone.open('aeductMoneyDetail', { id: deduction.id })
  await phone.sees('扣款明细')
  // The page still shows the old amount, so the confirmation has to stop, load the new one and
  // leave the flag as it was.
  deduction.amount = 9999
  await confirmIt()
  await phone.sees('扣款刚被他人修改，请核对后再确认')
  expect([phone.text.includes('9,999'), deduction.confirmFlag]).toEqual([true, deductionConfirmations.awaited])
  phone.refuse('getDeductionRecordDetails', '系统繁忙')
  await confirmIt()
  await phone.sees('系统繁忙')
  expect(deduction.confirmFlag, 'nobody knows whether it is still the same').toBe(deductionConfirmations.awaited)
  phone.mend('getDeductionRecordDetails')
  await confirmIt()
  await phone.misses('确认')
  expect(deduction.confirmFlag).toBe(deductionConfirmations.given)
})

test('the upload of an invoice asks for the deposit', async () => {
  const phone = await startPhone({ as: '1004' })
  const todo = todos.find((one) => one.type === todoKinds.depositRefund)!
  openLink(todo.pagePath)
  await phone.tap('退还品质保证金')
  await phone.pick('选择图片', [new File(['picture'], 'invoice.png', { type: 'image/png' })])
  await phone.until(() => phone.screen !== '/pages/finance/aeductMoneyDetail', 'the detail is left')
  // The id goes out as a list in brackets, such as [12], even for a single picture.
  expect(phone.requests('verifyDeductionRecordInvoice')[0]!.data.fileId).toMatch(/^\[\d+\]$/)
  expect([applications.all().at(-1)!.type, todo.complete]).toEqual(['品质金退还', 2])
})
