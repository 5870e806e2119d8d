import { settings } from '@/settings'
import type { ChatClient, ChatEvents, ChatLogin } from './types'

export type * from './types'

/**
 * Logs in to the chat service and stays connected until `logout`. Without an id of the app at that service, chat runs over
 * the practice server.
 */
export async function connectChat(login: ChatLogin, events: ChatEvents): Promise<ChatClient> {
  const { connect } = settings.imAppId ? await import('./service') : await import('./practice')
  return connect(login, events)
}
