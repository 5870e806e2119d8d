/*
 * Loads the Alipay account that is bound and gives an action that binds another. Its check gets an
 * authorisation code from Alipay, the request sends that code, and success reloads the binding.
 */
import { api, isServerRefusal, request } from '@/api'
import { check } from '@/controls/forms/check'
import { useLoad } from '@/controls/lists/load'
import { because, submit } from '@/controls/saving/submit'
import { authoriseAlipay } from '@/runtime/phone/alipay'
import type { Gaps } from '@/runtime/text/values'

/** Without an `alipayUserId` no account is bound. */
export type AlipayBinding = { alipayUserId: string | null } & Gaps<
  Record<'alipayAvatar' | 'alipayNick' | 'alipayProvince' | 'alipayCity' | 'alipayGender', string>
>

const busy = '绑定中...'

/** The Alipay account that withdrawals go to, and the way to bind another. */
export function useBinding() {
  const binding = useLoad(async () => (await api.getAlipayBindAInfo()).data, { fresh: true })

  // Hands the code from the check to the request. Each check overwrites it, and an empty one ends
  // there with 绑定授权失败.
  let authCode: string | undefined
  const bind = submit(() => request.bindAlipay({ authCode }), {
    async check() {
      authCode = await authoriseAlipay(busy)
      return check(Boolean(authCode) || '绑定授权失败')
    },
    busy,
    done: '绑定成功',
    failed: (error) => (isServerRefusal(error) ? because('绑定失败')(error) : '网络请求故障'),
    reloads: binding.reload,
  })

  return { binding, bind }
}
