/*
 * Goes through the gallery's code dialogs as a user would, from asking for a code to closing; each
 * test begins on a freshly opened example.
 */
import { beforeEach, expect, test } from 'vitest'
import { startPhone, type Phone } from '../../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'CodeDialog' })
})

test('a code is asked for, then typed; a wrong one leaves the dialog open', async () => {
  await phone.tap('申请加入')
  await phone.tap('确定')
  await phone.sees('请先获取验证码')
  await phone.tap('获取验证码')
  // A few seconds may pass before the text is read, so 50 to 60 all pass.
  await phone.sees(/(60|5\d)s后重新获取/)
  await phone.tap('确定')
  await phone.sees('请输入验证码')
  await phone.type('请填写验证码', '111111')
  await phone.tap('确定')
  await phone.sees('验证码错误')
  expect(phone.text).toContain('111111')
  // The leading space must not make the code wrong.
  await phone.type('请填写验证码', ' 246810')
  await phone.tap('确定')
  await phone.misses('手机号')
})

test('the wait begins only when a code went out, and ends with the dialog', async () => {
  await phone.tap('议价抢盘')
  await phone.tap('发送验证码')
  await phone.sees('请输入正确的价格')
  await phone.type('价格', '180')
  // The refused attempt started no wait, so this tap can send at once.
  await phone.tap('发送验证码')
  await phone.sees(/请(30|2\d)秒后再试/)
  await phone.tapOn('.code-dialog .code-hint')
  await phone.sees('请等待倒计时结束后再试')
  await phone.type('请填写验证码', '1357')
  await phone.tap('取消')
  await phone.tap('议价抢盘')
  expect(phone.text).toContain('发送验证码')
  expect(phone.text).not.toMatch(/1357|180/)
})
