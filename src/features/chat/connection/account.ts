import { loginCallKit, type CallKitOutcome } from '@/runtime/chat/call-kit'
import { report } from '@/runtime/report'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import { chatClient } from './connection'

/** Loads the user's friends into the store. When that fails, the list of before stays. */
export async function getFriendList(): Promise<void> {
  const { token } = store
  try {
    const friends = await (await chatClient()).getFriendList()
    if (token === store.token) store.frendsList = friends
  } catch (error) {
    report(error)
  }
}

/** Lets the user be called under the name that he chats under. */
export const kvIMCallLogin = (): Promise<CallKitOutcome> => loginCallKit({ ...store.kvImLoginParams, SDKAppID: settings.imAppId })
