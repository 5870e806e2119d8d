import { api } from '@/api'
import { partnerIdOf } from '@/runtime/chat/conversation-id'
import type { RouteName } from '@/runtime/navigation/names'
import { open } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { report } from '@/runtime/report'
import { chatClient, countAsRead, kvImGetConverSationList, withoutConversation } from '../connection/connection'
import { forgetThread } from '../thread'

/** The agency's own voices, which nobody answers. */
const routes: Record<string, RouteName> = {
  C2Creport: 'reportConversation',
  C2Cattendance: 'reportConversation',
  C2Cwork_notice: 'workConversation',
}

export function openConversation(conversationID: string): void {
  countAsRead(conversationID)
  open(own(routes, conversationID) ?? 'chatDetails', { conversationID })
}

export const takesMessages = (conversationID: string): boolean => !conversationID.includes('administrator') && !own(routes, conversationID)

/** Takes a conversation off the list, here and on the server. The row is gone at once; it comes back when the server refuses. */
export async function deleteConversation(conversationID: string): Promise<void> {
  withoutConversation(conversationID)
  forgetThread(conversationID)
  await chatClient()
    .then((client) => client.deleteConversation(conversationID))
    .catch(report)
  await api.removeLinkMan({ toAccount: partnerIdOf(conversationID), type: 'agent' }).catch(report)
  await kvImGetConverSationList()
}
