/*
 * Follows the wallet password through its screens: entering it, being frozen out, proving who one
 * is and setting a new one. The camera is replaced for the whole file, while the server's answers
 * decide which step comes next. Some tests read the requests as well, since a password that is
 * sent too often or left lying about wouldn't show on the screen.
 */
import { expect, test, vi } from 'vitest'
import { decrypt } from '@/api'
import * as camera from '@/runtime/media/camera'
import { employees } from '../../../../server/common/people/people'
import { startPhone } from '../../../../test/phone'
import { wireForm } from './password'

let photo = 'face.jpg'
// The file is made at each shot, with the name `photo` has by then, so a test changes the picture
// by assigning to it between two taps.
vi.spyOn(camera, 'startCamera').mockResolvedValue({ stop() {}, takePhoto: () => Promise.resolve(new File(['x'], photo)) })

test.each([
  ['135790', '135790'],
  ['001234', '1234'],
  ['000000', '0'],
])('%s travels as %s', (digits, sent) => expect(decrypt(wireForm(digits))).toBe(sent))

test('the fifth wrong password freezes the wallet; code and ID number lead to a new one, and back to the wallet', async () => {
  const phone = await startPhone({ as: '1007' })
  phone.open('wallet')
  await phone.tap('去提现')
  // The letter is refused for its form and costs no try: the first wrong password after it still
  // leaves 4.
  await phone.type('钱包密码', '12345a')
  await phone.sees('钱包密码只能是六位阿拉伯数字！')
  for (const left of [4, 3, 2, 1]) {
    await phone.type('钱包密码', '111111')
    await phone.sees(`还可以输入${left}次`)
  }
  await phone.type('钱包密码', '111111')
  await phone.tap('去验证')

  await phone.sees('13800001007')
  await phone.tap('获取验证码')
  await phone.sees('s后重试')
  await phone.type('六位验证码', '246810')
  await phone.tap('确定')
  await phone.sees('请输入身份证号！')
  await phone.type('身份证号', employees.the(2008).idCard)
  await phone.tap('确定')
  await phone.sees('请设置钱包支付密码')
  await phone.type('钱包密码', '864209')
  await phone.tap('去提现')
  await phone.type('钱包密码', '864209')
  await phone.sees('更换绑定')
  // Neither kind of storage nor the address may hold the new password in plain digits.
  expect(JSON.stringify([{ ...localStorage }, { ...sessionStorage }, location.href])).not.toContain('864209')
})

test('whoever has a face registered is asked for it, and may try again', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('alipayPwdEnter')
  await phone.idle()
  await phone.tap('忘记密码')
  photo = 'blurred.jpg'
  await phone.tap('拍照')
  await phone.sees('人脸对比不通过')
  photo = 'face.jpg'
  await phone.tap('拍照')
  await phone.sees('请设置钱包支付密码')
  // Index 1 is the second shot, the one that passed after the blurred one.
  expect(phone.requests('/user/workAttendance/faceContrast')[1]!.data).toHaveProperty('newFaceimg')
})

test('nothing is sent for an entry that was left', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('alipayPwdEnter')
  await phone.type('钱包密码', '135790')
  // Six digits are sent without a tap, so leaving right after the last one has to stop them.
  phone.back()
  phone.open('alipayPwdEnter')
  await phone.settle()
  await phone.type('钱包密码', '111111')
  await phone.sees('密码错误')
  // The one request is that of 111111; the 135790 typed before leaving never went out.
  expect(phone.requests('verifyKorvanePayPassword')).toHaveLength(1)
  await phone.until(() => document.activeElement?.getAttribute('aria-label') === '钱包密码', 'the next try can be typed at once')
  phone.fail('verifyKorvanePayPassword')
  await phone.type('钱包密码', '135790')
  await phone.sees('请求失败')
})

test('the form with two fields sends only a password that was typed twice', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('alipayPwdSet')
  await phone.type('请填入新密码', '012345')
  await phone.type('请再次输入新密码', '012346')
  await phone.tap('提交')
  await phone.sees('两次密码不一致！')
  await phone.type('请再次输入新密码', '012345')
  await phone.tap('提交')
  await phone.sees('操作成功')
  // One request only, so the pair that differed was held back. The leading zero is gone because
  // the digits travel as a number.
  expect(phone.requests('setKorvanePayPassword').map(({ data }) => decrypt(data.password))).toEqual(['12345'])
})

test('the identity pop-up never uncovers the form', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('alipayPwdSet', { type: 2 })
  await phone.sees('身份验证')
  // Going back from the pop-up must leave the screen under it too, otherwise the form could be
  // reached without the identity check.
  phone.back()
  expect(phone.screen).not.toBe('/pages/wallet/alipayPwdSet')
  await phone.settle()
  phone.open('alipayPwdSet', { type: 2 })
  await phone.type('请填写手机号', '13800001005')
  await phone.type('请填写身份证号', '5101')
  await phone.tap('确定')
  await phone.sees('手机号验证')
})
