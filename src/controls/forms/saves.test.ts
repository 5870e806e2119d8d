/*
 * Plays whole saves on a simulated phone against the server's own records, to show that input and
 * data outlive each other. One test lets a colleague write between opening and saving, one sends
 * one of two forms on a screen, and one leaves a changed form by its button. The steps depend on
 * their order, since each needs the form to be open and already changed.
 */
import { expect, test } from 'vitest'
import { keyChecks, keyForms, keyStates } from '@/api/codes/keys'
import { houseKeys } from '../../../server/common/records/keys'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { volumes } from '../../../server/features/new-houses/new-houses'
import { colleague } from '../../../test/ask'
import { startPhone } from '../../../test/phone'

test('a save leaves what a colleague has written while the form was open', async () => {
  const phone = await startPhone({ as: '1005' })
  // The record itself is taken, not a copy of an answer, so the last check reads what the saves
  // left in it. It has to start in store: `lent` at the end can then only be the colleague's
  // doing.
  const key = houseKeys.find(
    (one) =>
      one.employeeUuid === mainAgent && one.status === keyStates.inStore && one.checkTrue === keyChecks.done && one.type === '机械锁',
  )!
  phone.open('keyEdit', { keyName: keyForms.change, id: key.id, mold: key.mold })
  await phone.type('钥匙编号', 'A-7')
  const other = await colleague(phone.server, '1004')
  const taker = { lenderName: '张三', lenderPhone: '13900001111', lenderStore: '装修队' }
  // If the lending failed, there would be nothing for the save to overwrite, so it is checked
  // first.
  expect(await other.ask('lendKey', { keyId: key.id, ...taker })).toMatchObject({ responseCode: 200 })
  await phone.tap('保存')
  await phone.sees('操作成功')
  expect(key).toMatchObject({ keyNo: 'A-7', status: keyStates.lent })
})

test('sending one form of a screen keeps the input of the other', async () => {
  const phone = await startPhone({ as: '1001' })
  phone.open('fillingData', { newHouseId: volumes.all()[0]!.newHouseId })
  await phone.type('带访量', '7')
  await phone.tap('货量货值')
  await phone.type('在售套数', '77')
  await phone.tap('每日数据')
  await phone.tap('提交数据')
  // The first form is sent, but the 77 in the other is not, so leaving has to ask.
  await phone.sees('填写的内容尚未保存，确定离开吗？')
  await phone.tap('继续填写')
  await phone.tap('货量货值')
  expect(phone.text).toContain('77')
})

test('a button that leaves a form asks as the back key does', async () => {
  const phone = await startPhone({ as: '1002' })
  phone.open('addYearTarget', { deptId: 1 })
  // One step up is enough of a change to make leaving ask.
  await phone.tapOn('.van-stepper__plus')
  await phone.tap('取消')
  await phone.sees('填写的内容尚未保存，确定离开吗？')
})
