/*
 * Sends the requests of the login screen and turns replies into a Login for the session. Numbers,
 * codes and passwords are encrypted before they go out. Both ways of logging in end in accepted,
 * which throws when there is no token, so a caller never receives a Login without one.
 */
import { encrypt, Refusal, request } from '@/api'
import { deviceUuid } from '@/runtime/phone/device'
import { pushClientId } from '@/runtime/phone/push'
import type { Login } from '@/store/session'

/** The only screen that asks without a login: what it sends and what comes of it. */
export const sendLoginCode = (phoneNumber: string) => request.getLoginCode({ phoneNumber: encrypt(phoneNumber) })
export const sendResetCode = (phoneNumber: string) => request.getCodeForResetPwd({ phoneNumber: encrypt(phoneNumber) })

/** Without a token nobody is logged in, whatever else the reply says. */
function accepted({ token, phoneNumber }: { token?: unknown; phoneNumber: string }): Login {
  // An empty string counts as no token, too.
  if (typeof token !== 'string' || !token) throw new Refusal('', 200)
  return { token, phoneNumber }
}

export async function loginByCode(phoneNumber: string, code: string): Promise<Login> {
  // Here the data of the reply is the token itself; loginByAccount finds it in a field.
  const { data: token } = await request.codeLogin({
    phoneNumber: encrypt(phoneNumber),
    verificationCode: encrypt(code),
    agentClientId: pushClientId(),
    deviceUuid: deviceUuid(),
  })
  return accepted({ token, phoneNumber })
}

export async function loginByAccount(account: string, password: string): Promise<Login> {
  const { data } = await request.accountLogin({ account: encrypt(account), password: encrypt(password) })
  // A reply without data becomes a Refusal here, not a TypeError.
  return accepted({ token: data?.token, phoneNumber: data?.phoneNumber ?? '' })
}

export const resetPassword = (phoneNumber: string, code: string, password: string) =>
  request.changePassword({
    phoneNumber: encrypt(phoneNumber),
    verificationCode: encrypt(code),
    newPassword: encrypt(password),
  })
