import { upload } from '@/api/uploads'
import { partnerIdOf } from '@/runtime/chat/conversation-id'
import { store } from '@/store/fields'

export const accepted = ['.csv', '.png', '.jpg', '.jpeg']
const largest = 50_000 * 1024

/** Why a file can't be sent; "" when it can. */
export function objection({ name, size }: Pick<File, 'name' | 'size'>): string {
  if (size > largest) return `The size of ${name} is exceed max value!`
  return accepted.some((ending) => name.toLowerCase().endsWith(ending)) ? '' : `The type of ${name} is not supported!`
}

/** Sends a file into a conversation, named as "C2C" and a person or "GROUP" and a group. */
export const sendToChat = (file: File, conversationID: string) =>
  upload('message/TencentIM/saveFile', file, {
    form: { from: store.kvImLoginParams.userID, to: partnerIdOf(conversationID) },
  })
