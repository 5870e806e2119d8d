import { api, isServerRefusal, request } from '@/api'
import { check } from '@/controls/forms/check'
import { submit } from '@/controls/forms/submit'
import { useLoad } from '@/controls/lists/load'
import { authoriseAlipay } from '@/runtime/phone/alipay'

/** Without an `alipayUserId` no account is bound. */
export type AlipayBinding = Record<
  'alipayUserId' | 'alipayAvatar' | 'alipayNick' | 'alipayProvince' | 'alipayCity' | 'alipayGender',
  string | null
>

const busy = '绑定中...'

/** The Alipay account that withdrawals go to, and the way to bind another. */
export function useBinding() {
  const binding = useLoad(async () => (await api.getAlipayBindAInfo<AlipayBinding | null>()).data, { fresh: true })

  let authCode: string | undefined
  const bind = submit(() => request.bindAlipay({ authCode }), {
    async check() {
      authCode = await authoriseAlipay(busy)
      return check(Boolean(authCode) || '绑定授权失败')
    },
    busy,
    done: '绑定成功',
    failed: (error) => (isServerRefusal(error) ? '绑定失败' : '网络请求故障'),
    then: binding.reload,
  })

  return { binding, bind }
}
