/*
 * Plays the other side of a chat by plain requests to the phone's practice server, without a
 * screen. Logging in gives a token that goes along with each request. Chat calls and the app's
 * other operations share one way of asking, which gives back only the reply's `data`.
 */
import type { Content, ImMessage } from '@/runtime/chat'
import { operationOf, type OperationName } from './ask'
import type { Phone } from './phone'

/** Chat ids of the accounts 1005 and 1006. */
export const [me, other] = ['agent2006', 'agent2007']

/** Somebody who chats from another phone, with 1005 unless a conversation is named. */
export async function colleague(phone: Phone, account = '1006') {
  const { token } = await phone.login(account)
  async function call<T>(method: string, path: string, data: Record<string, string>): Promise<T> {
    const query = new URLSearchParams(data)
    const url = `http://phone.test/api${path}${method === 'GET' ? `?${query}` : ''}`
    const reply = await phone.server.request(url, { method, headers: { token }, ...(method === 'POST' && { body: query }) })
    return ((await reply.json()) as { data: T }).data
  }
  /** Asks the chat service. */
  const ask = <T>(method: string, path: string, data: Record<string, string>) => call<T>(method, `/chat/${path}`, data)
  // The content goes as JSON text because the parameters carry only strings. Each message gets a
  // fresh ID, so the same words can be sent twice.
  const send = (content: Content, conversationID = `C2C${me}`) =>
    ask<ImMessage>('POST', 'send', { ID: crypto.randomUUID(), conversationID, content: JSON.stringify(content) })
  return {
    ask,
    send,
    // Takes method and path from the operation itself, without the `/chat/` prefix of `ask`.
    does: (name: OperationName, data: Record<string, string>) => call(operationOf(name).method, operationOf(name).path, data),
    say: (text: string, conversationID?: string) => send({ type: 'TIMTextElem', payload: { text } }, conversationID),
    reads: async (conversationID = `C2C${me}`) =>
      (await ask<{ messageList: ImMessage[] }>('GET', 'messages', { conversationID })).messageList,
  }
}
