import type { ChatLogin } from './types'

export interface CallKitOutcome {
  /** 0 for success. */
  code: number
  msg: string
}

/** Logs in to the chat service's kit for voice and video calls. That is a native part, which no build of the app has yet. */
export function loginCallKit(_login: ChatLogin & { SDKAppID: number }): Promise<CallKitOutcome> {
  return Promise.resolve({ code: -1, msg: '本机不支持音视频通话' })
}
