/*
 * Guards the wallet with a password and lets its owner reset it. A right password stamps
 * verifiedTime, which checkVerified wants to be recent before money leaves; wrong ones count up
 * until the wallet freezes. A reset first needs identifiedTime, set by a matched face or by a
 * texted code with the ID number, and then clears the count.
 */
import { html } from 'hono/html'
import { encrypt } from '../../../../src/api/password'
import { checkCode, sendCode } from '../../../common/outside/messages'
import { employees } from '../../../common/people/people'
import { accountIds } from '../../../common/seeding/accounts'
import { answer, on, outside, refuse, timeText, type Call } from '../../../core'
import { limits } from '../../../limits'
import { isWithin, walletOf, type Wallet } from './wallets'

const { attempts, minutes } = limits.wallet
const frozen = '钱包已冻结，请先验证身份并重置密码'

/**
 * At 0 the wallet is frozen: even the right password is refused until a new one is set.
 */
export const attemptsLeft = ({ wrongPasswords }: Wallet): number => attempts - wrongPasswords

/** Refuses whoever has not just given the password. */
export function checkVerified(wallet: Wallet, now: Date): void {
  if (!attemptsLeft(wallet)) refuse(frozen)
  if (!isWithin(minutes, wallet.verifiedTime, now)) refuse('请重新验证钱包密码')
}

/** It travels without its leading zeros. */
function sentPassword(call: Call): string {
  // "001234" may arrive as "1234". Setting and verifying both come through here, so the two
  // encrypt the same digits.
  const digits = call.secret('password')
  return /^\d{1,6}$/.test(digits) ? encrypt(digits) : refuse('钱包密码只能是六位数字')
}

function checkOwnPhone(call: Call): void {
  if (call.text('phoneNumber') !== call.me.phoneNumber) refuse('手机号与本人不符')
}

answer({
  verifyKorvanePayPassword(call) {
    const wallet = walletOf(call.me.id)
    if (!wallet.password) refuse('请先设置钱包密码')
    if (!attemptsLeft(wallet)) refuse(frozen)
    if (sentPassword(call) === wallet.password) return void Object.assign(wallet, { wrongPasswords: 0, verifiedTime: call.moment })
    wallet.wrongPasswords++
    // A wrong entry also ends an earlier verification that would still have been valid.
    wallet.verifiedTime = undefined
    refuse(attemptsLeft(wallet) ? `密码错误，还可以输入${attemptsLeft(wallet)}次` : frozen)
  },

  setKorvanePayPassword(call) {
    const wallet = walletOf(call.me.id)
    // The first password needs no proof of identity; replacing one does.
    if (wallet.password && !isWithin(minutes, wallet.identifiedTime, call.now)) refuse('请先验证身份，再重置钱包密码')
    // One identification serves one reset, and the new password must be entered once before a
    // withdrawal.
    Object.assign(wallet, { password: sentPassword(call), wrongPasswords: 0, verifiedTime: undefined, identifiedTime: undefined })
  },

  getResetCode(call) {
    checkOwnPhone(call)
    sendCode(call.me.phoneNumber, '重置钱包密码', call.moment)
    walletOf(call.me.id).codeTime = call.moment
  },

  verifyResetKorvanePay(call) {
    const wallet = walletOf(call.me.id)
    checkOwnPhone(call)
    if (!wallet.codeTime) refuse('请先获取验证码')
    if (!isWithin(limits.codeMinutes, wallet.codeTime, call.now)) refuse('验证码已过期，请重新获取')
    checkCode(call.text('code'))
    if (call.need('idCard', '请输入身份证号').toUpperCase() !== call.me.idCard.toUpperCase()) refuse('身份证号与本人不符')
    // Clearing codeTime means another reset by text needs a new code.
    Object.assign(wallet, { codeTime: undefined, identifiedTime: call.moment })
  },
})

on('face.matched', ({ employeeId, now }) => {
  walletOf(employeeId).identifiedTime = timeText(now)
})

outside({
  title: '身份证号',
  show: () =>
    html`<p class="soft">用短信重置钱包密码时要填写。</p>
      <table>
        ${accountIds
          .flatMap((id) => employees.get(id) ?? [])
          .map(
            ({ employeeNo, name, idCard }) =>
              html`<tr>
                <th>${employeeNo} ${name}</th>
                <td>${idCard}</td>
              </tr>`,
          )}
      </table>`,
})
