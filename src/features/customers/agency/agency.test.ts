/*
 * Checks the body that a sole agency is sent with, then takes one contract through preview,
 * incomplete form, lost answer, changed content and restart. The order of the long test matters:
 * each later step builds on the answer that was lost before. At the end a single request must have
 * gone out.
 */
import { expect, test } from 'vitest'
import { customerStates } from '@/api/codes/customers'
import { agencies } from '@/api/codes/listings'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { customers } from '../../../../server/common/records/customers'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'
import { contractBody, emptyContract } from './contract'

test.each([
  [undefined, ['', '', '']],
  [[], ['否', '否', '否']],
  [['status2'], ['否', '是', '否']],
])('the boxes %j are sent as %j', (ticked, [status1, status2, status3]) => {
  // An untouched set of boxes gives empty texts, an emptied one gives "否" three times. The missing
  // end date splits into one empty text, so its month falls back to empty as well.
  const body = contractBody({ ...emptyContract(), startTime: '2026-05-20' }, ticked)
  expect(body).toMatchObject({ status1, status2, status3, startYear: '2026', startMouth: '05', startDay: '20', endMouth: '' })
})

test('a sole agency is previewed as it is, and signed once it is complete', async () => {
  const phone = await startPhone({ as: '1005' })
  // The customer has no sole agency yet and is in another state than valid.
  const customer = customers.find(
    (one) => one.employeeId === mainAgent && one.status !== customerStates.valid && one.unilateralFlag !== agencies.sole,
  )!
  phone.open('customerDtail', { customerId: customer.id, current: 5 })
  await phone.sees('暂无单边代理合同')
  await phone.tap('更多')
  await phone.tap('单边代理')
  await phone.tap('预览')
  await phone.until(() => phone.shows('iframe'), 'the paper is shown')
  phone.back()

  const typed = { 购买区域: '锦江区', 买入最低价: '100', 买入最高价: '150', 详细地址: '东大街1号', 单边代理期限: '6' }
  for (const [label, text] of Object.entries({ ...typed, 提前几天提出不续期: '15', 未提出不续期延长代理: '3' }))
    await phone.type(label, text)
  for (const label of ['代理开始时间', '代理结束时间']) {
    await phone.tap(label)
    await phone.tap('确定')
    // The first picker has to be gone, or the next tap on 确定 could hit it again.
    await phone.misses('确定')
  }
  // One character short of the 18 that the field needs, so it alone is complained about.
  await phone.type('客户身份证', '51010419900101001')
  await phone.tap('签约')
  await phone.sees('请将表单填写完整')
  expect(phone.text.match(/请完善.*/g)).toEqual(['请完善客户身份证'])

  await phone.type('客户身份证', '51010419900101001X')
  await phone.tap('清水房状态')
  // The contract goes out, but its answer never arrives, so the page can't tell whether it was
  // signed.
  phone.lose('signingCustomerContract')
  await phone.tap('签约')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('signingCustomerContract')
  // Other content than was sent must lead to a question, not to a second contract.
  await phone.type('买入最高价', '160')
  await phone.tap('签约')
  await phone.sees('上次提交已经成功，但内容与现在的不同')
  await phone.tap('先不提交')
  // With the old price the content is again what was sent, and signing ends as a success.
  await phone.type('买入最高价', '150')
  // Taken before the last tap, so that the restored app still has the unanswered submission.
  const saved = saveStack()
  await phone.tap('签约')
  await phone.sees('待签署')

  // The phone keeps no ID number, so nobody can tell after a restart whether it is the one that was sent.
  expect(saved).not.toContain('51010419900101001X')
  restoreStack(saved)
  await phone.idle()
  await phone.type('客户身份证', '510104199001010028')
  await phone.tap('签约')
  await phone.sees('上次提交没有收到回复，可能已经成功')
  await phone.tap('先不提交')
  // Five taps on 签约 leave one request. One box was ticked, so the others are "否" and not empty.
  expect(phone.requests('signingCustomerContract').map(({ data }) => data)).toMatchObject([
    { customerId: String(customer.id), userName: customer.name, bayAddress: '锦江区', heightPrice: '150', status1: '是', status3: '否' },
  ])
})
