import { request } from '@/api'
import type { Content, ImMessage } from '@/runtime/chat'
import { chatClient, kvImGetConverSationList } from './connection/connection'
import { knownThread } from './thread'

/** Sends something into a conversation, from whichever screen. Rejects when it can't be sent. */
export async function kvImSendMsg(conversationID: string, content: Content): Promise<void> {
  const client = await chatClient()
  show(await client.sendMessage({ ID: crypto.randomUUID(), conversationID, content }))
}

/** Sends something to the colleague with a phone number, and answers with the conversation. */
export async function kvImSendCustomerMsg(phone: string, content: Content): Promise<string> {
  const { data } = await request.getImIdByEmployeePhone({ cellPhone: phone })
  await kvImSendMsg(`C2C${data}`, content)
  return `C2C${data}`
}

/** Passes a message on. */
export async function transpondMessage(message: ImMessage, conversationID: string): Promise<void> {
  const client = await chatClient()
  show(await client.forwardMessage(message, conversationID))
}

/** A listing as a card that opens its detail. */
export const houseCard = (house: { houseInfo: object }): Content => ({
  type: 'TIMCustomElem',
  payload: { data: '【房源分享卡片】', description: 'houseShareCard', extension: JSON.stringify(house) },
})

function show(sent: ImMessage) {
  knownThread(sent.conversationID)?.receive(sent)
  void kvImGetConverSationList()
}
