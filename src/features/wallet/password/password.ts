import { api, encrypt } from '@/api'
import { submit } from '@/controls/saving/submit'
import { replace } from '@/runtime/navigation/stack'
import type { WalletAccount } from '../account'

/** Why a password is set: `type` of its screen. */
export const passwordReasons = { first: 1, reset: 2 } as const

/** The server knows the digits as a number: 001234 is "1234". */
export const wireForm = (digits: string): string => encrypt(Number(digits))

export const passwordSetter = (check?: () => boolean) =>
  submit((digits: string) => api.setKorvanePayPassword({ password: wireForm(digits) }), {
    check,
    busy: '请稍等...',
    done: '操作成功',
    otherwise: '操作失败！',
    back: 1,
  })

/** Every step of a reset takes the place of the one before, so that one step back is always the wallet. */
export const startReset = (account: WalletAccount | null | undefined): void =>
  replace(account?.haveFaceUrl ? 'pwdResetByFace' : 'alipayPwdResetVertify')

export const finishReset = (): void => replace('alipayPwdSetNew', { type: passwordReasons.reset })
