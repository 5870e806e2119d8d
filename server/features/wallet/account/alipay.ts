/*
 * Makes up the payment account that belongs to an authorisation code, stores it in the caller's
 * wallet and tells which one is bound.
 */
import { cities } from '../../../common/departments/organisation'
import type { Employee } from '../../../common/people/people'
import { answer, answerRequest, Random } from '../../../core'
import { walletOf, type AlipayBinding } from './wallets'

/** The account that the payment service would name for an authorisation: another for every code. */
export function accountFor({ nickName, photoUrl, gender, cityId }: Employee, authCode: string): AlipayBinding {
  // Nine digits drawn from a generator started with the code; the last four also end the nickname,
  // so 123456789 adds 6789.
  const number = String(new Random(authCode).between(100_000_000, 999_999_999))
  const city = cities.get(cityId)
  return {
    alipayUserId: `2088000${number}`,
    alipayAvatar: photoUrl,
    alipayNick: `${nickName}${number.slice(-4)}`,
    alipayProvince: city?.province ?? '',
    alipayCity: city?.cityName ?? '',
    alipayGender: gender === '女' ? 'f' : 'm',
  }
}

// Without a binding the reply still has an `alipayUserId`, which is empty.
answer({ getAlipayBindAInfo: ({ me }) => walletOf(me.id).alipay ?? { alipayUserId: '' } })

answerRequest({
  bindAlipay(call) {
    walletOf(call.me.id).alipay = accountFor(call.me, call.need('authCode', '支付宝授权失败'))
  },
})
