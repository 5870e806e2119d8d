import { request } from '@/api'
import type { ImMessage, Payloads } from '@/runtime/chat'
import { isGroupChat, partnerIdOf } from '@/runtime/chat/conversation-id'
import { showPictures } from '@/runtime/questions'
import { recordIn } from '@/runtime/text/json'

type Picture = Payloads['TIMImageElem']

/** Every picture of a conversation that the server knows, from the oldest. */
export async function loadPictures(conversationID: string): Promise<Picture[]> {
  const id = partnerIdOf(conversationID)
  const asked = isGroupChat(conversationID) ? { groupId: id } : { myAccountId: id }
  const { data } = await request.imageshistory(asked)
  return (data ?? []).flatMap(({ content }) => recordIn<Picture>(content) ?? []).reverse()
}

/** Shows a picture over the whole screen; the others of the conversation stand beside it. */
export function showPicture(thread: { messages: ImMessage[]; pictures: Picture[] }, picture: Picture): void {
  const loaded = thread.messages.filter((one) => one.type === 'TIMImageElem')
  const known = new Set(loaded.map(({ payload }) => payload.uuid))
  const pictures = [
    ...thread.pictures.filter(({ uuid }) => !known.has(uuid)),
    ...loaded.filter(({ isRevoked, isDeleted }) => !isRevoked && !isDeleted).map(({ payload }) => payload),
  ]
  const addresses = pictures.map(({ imageInfoArray }) => imageInfoArray[0]?.url ?? '')
  void showPictures(addresses, pictures.indexOf(picture))
}
