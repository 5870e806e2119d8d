/*
 * Walks through the wallet on a simulated phone: withdrawing ticked rows, setting a password,
 * binding Alipay, losing the account request and calling the service. Replies are replaced,
 * refused or held back to reach the states in between. The last table checks the wording of
 * deposit records directly, without a phone.
 */
import { expect, test, vi } from 'vitest'
import { startPhone, type Phone } from '../../../../test/phone'
import { shownQualityRecord } from './quality-record'

/**
 * Expects the wallet to be open, and stops once the digits are typed.
 */
async function passPassword(phone: Phone, digits = '135790') {
  await phone.tap('去提现')
  await phone.type('钱包密码', digits)
}

test('the ticked rows go whole, and after a refusal the pop-up opens anew without a password', async () => {
  const phone = await startPhone({ as: '1005' })
  // As floating-point numbers 0.1 and 0.2 add up to 0.30000000000000004, so the total of ￥0.30
  // also tests the rounding.
  const rows = [0.1, 0.2, 5].map((amount, id) => ({ id: id + 1, amount, remark: `第${id + 1}笔`, recordTime: null, batch: 'x' }))
  phone.answerWith('selectAmountRecordList', rows)
  phone.open('wallet')
  await passPassword(phone)
  await phone.tap('确认')
  await phone.sees('请选择要提现的列表')
  await phone.tap('全选')
  // After everything was ticked this tap unticks the third row, which must also clear the tick for
  // all.
  await phone.tap('第3笔')
  await phone.sees(/已选 2 条\n合计：\n￥0\.30\n/)
  expect(phone.shows('.withdrawal-bar [aria-checked=true]')).toBe(false)

  await phone.tap('确认')
  // The rows exist only in the replaced reply, so the server refuses to pay them out.
  await phone.sees('所选记录不存在或已提现')
  const sent = JSON.parse(String(phone.requests('cashWithdrawalNew')[0]!.data.amountRecordList))
  // The rows are sent as JSON text with every field they arrived with, plus the tick.
  expect(sent).toEqual(rows.slice(0, 2).map((row) => ({ ...row, checked: true })))
  await phone.tap('确定')
  await phone.sees(/第3笔\n全选\n合计：\n￥0\.00\n/)
  // The list was read again after the refusal, while the password was checked only once.
  expect([phone.requests('verifyKorvanePayPassword').length, phone.requests('getAmountRecordList').length]).toEqual([1, 2])
})

test('a newcomer sets a password, binds Alipay inside the pop-up and withdraws everything', async () => {
  const phone = await startPhone({ as: '1006' })
  // Where nothing was ever earned there may be no account.
  phone.answerWith('getAmount', null)
  phone.open('wallet')
  await phone.tap('去提现')
  await phone.tap('确定')
  // The real account answers again before the new password is sent.
  phone.mend('getAmount')
  // The leading zeros have to survive, so the password must be handled as text and not as a
  // number.
  await phone.type('钱包密码', '001234')
  await phone.idle()
  await passPassword(phone, '001234')
  await phone.tap('确认')
  await phone.sees('请先绑定支付宝')

  await phone.tap('全选')
  await phone.tap('去绑定')
  await phone.tap('取消')
  await phone.sees('绑定授权失败')
  // A binding without an answer may have succeeded, so the message must not call it a failure.
  phone.fail('request.bindAlipay')
  await phone.tap('去绑定')
  await phone.tap('同意')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.bindAlipay')
  // The account's binding details are held back until after the confirmation is tapped, so the
  // withdrawal has to wait for them.
  const binding = phone.hold('getAlipayBindAInfo')
  await phone.tap('去绑定')
  await phone.tap('同意')
  await phone.sees('绑定成功')

  await phone.tap('确认')
  binding()
  await phone.sees('还没有可提现的佣金记录哦！！！')
  await phone.sees('更换绑定')
  await phone.sees(/余额\n0\.00\n/)
  await phone.sees('笔收入提现到支付宝')
})

test('an account that could not be loaded is not taken for one without a password', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.fail('getAmount')
  phone.open('wallet')
  await phone.sees('获取余额失败')
  await phone.tap('去提现')
  await phone.idle()
  // A failed request must not lead to the prompt for setting a first password.
  expect(phone.text).not.toContain('暂未设置交易密码')
  phone.mend('getAmount')
  await phone.tap('去提现')
  await phone.sees('输入钱包密码')
})

test('whoever has left the wallet while his account still loaded is not led on', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold('getAmount')
  phone.open('wallet')
  // Not awaited here, because the account is held back and the user has to leave in the meantime.
  const tapping = phone.tap('去提现')
  await phone.sees('不再等待')
  // The first time lifts the mask.
  for (let times = 2; times; times--) phone.back()
  release()
  await tapping
  await phone.idle()
  expect(phone.text).not.toContain('输入钱包密码')
})

test('the service is dialled with its extension and "#"', async () => {
  const phone = await startPhone({ as: '1005' })
  // The replaced click keeps the test from following the link, while the mock still records the
  // anchor it was called on.
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {})
  phone.open('wallet')
  await phone.tap('客服')
  await phone.tap('立即拨打')
  // The "#" is written as %23, since a bare one would begin a fragment of the address.
  expect((click.mock.contexts[0] as HTMLAnchorElement).href).toBe('tel:02885001000,801%23')
  click.mockRestore()
})

// Donations turn the sign round: an amount of 5 is shown as -5.00, and -5 as a refund of +5.00.
// Zero counts as a refund, and an unknown reason leaves the brackets empty.
test.each([
  [{ dealType: 2, employeeName: '张三', houseName: '云栖苑', amount: 300 }, '张三成交的云栖苑', '扣款金额：+300.00'],
  [{ commissionDistributionId: -9, amount: 5 }, '乐捐(会议请假)', '乐捐金额：-5.00'],
  [{ commissionDistributionId: -2, amount: -5 }, '乐捐(迟到)', '补卡退款+5.00'],
  [{ commissionDistributionId: -20, amount: 0 }, '乐捐()', '补卡退款+0.00'],
])('the franchise deposit shows %j', (record, title, amount) => {
  const shown = shownQualityRecord(record)
  expect(shown.title).toBe(title)
  // Label and value are joined before comparing, so each expected text covers both.
  expect(shown.facts.map(([label, value]) => label + value)).toContain(amount)
})
