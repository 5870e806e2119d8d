/*
 * Login with the phone's own number, on a page that the mobile carrier draws. That takes the carrier's native kit and a
 * contract with it, which no build of the app has yet: whoever adds one fills in these two calls.
 */

export interface OneTapPage {
  fullScreen: boolean
  logo: string
  loginButton: string
  otherButton: string
  /** What stands before and after the carrier's terms, and whether they are ticked to begin with. */
  terms: { prefix: string; suffix: string; checked: boolean }
}

/** What the server can have the number looked up with. */
export interface OneTapProof {
  access_token: string
  openid: string
}

export const oneTapCodes = { notOffered: -1, otherLogin: 30002, closed: 30003 }

export interface OneTapFailure {
  code: number
  message: string
}

/** Shows the page and waits for the user. It stays open until `closeOneTap`. */
export function openOneTap(_page: OneTapPage): Promise<OneTapProof | OneTapFailure> {
  return Promise.resolve({ code: oneTapCodes.notOffered, message: '本机不支持一键登录' })
}

export function closeOneTap(): void {}
