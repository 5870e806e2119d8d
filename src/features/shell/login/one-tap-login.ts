/*
 * Opens the one-tap page, exchanges its proof for a token and begins the session. An outcome with
 * a code means there is no proof, and giveUp ends the attempt before any request. A failed
 * exchange keeps the user where he is, with a notice.
 */
import { api } from '@/api'
import { back } from '@/runtime/navigation/back'
import { depth, open } from '@/runtime/navigation/stack'
import { closeOneTap, oneTapCodes, openOneTap, type OneTapFailure, type OneTapPage, type OneTapProof } from '@/runtime/phone/one-tap'
import { pushClientId } from '@/runtime/phone/push'
import { vibrate } from '@/runtime/phone/vibration'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { session, type Login } from '@/store/session'

const page: OneTapPage = {
  fullScreen: true,
  logo: 'static/logo.png',
  loginButton: '本机号码一键登录',
  otherButton: '短信验证登陆',
  terms: { prefix: '我已阅读并同意', suffix: '并使用本机号码登录', checked: false },
}

/** Logs in with the phone's own number, and goes back to where the user came from. */
export async function uniLogin(): Promise<void> {
  const outcome = await openOneTap(page)
  if ('code' in outcome) return giveUp(outcome)
  try {
    // The exchange is awaited, the start of the session is not, so the screen moves on without
    // waiting for it.
    void session.begin(await loginBy(outcome))
  } catch (error) {
    report(error)
    toast('登录失败，请尝试其他登录方式！')
    // The page stays for one more second while the notice is up.
    setTimeout(closeOneTap, 1000)
    return
  }
  toast('登录成功！')
  closeOneTap()
  // At depth 0 there is nothing to go back to, so the to-do list opens.
  if (depth.value) back()
  else open('toDoList')
}

async function loginBy({ access_token: accessToken, openid }: OneTapProof): Promise<Login> {
  const { data } = await api.userLoginphoneNumber({ accessToken, openid, cid: pushClientId() })
  if (!data?.Authorization) throw new Error('The login was answered without a token')
  return { token: data.Authorization, phoneNumber: data.user?.phoneNumber ?? '' }
}

function giveUp({ code, message }: OneTapFailure) {
  void vibrate()
  closeOneTap()
  // Whoever left the page himself needs no word about it.
  if (code !== oneTapCodes.otherLogin && code !== oneTapCodes.closed) toast(message)
}
