import { Refusal, request } from '@/api'
import type { GroupProfile, ImConversation } from '@/runtime/chat'
import { report } from '@/runtime/report'
import { timeAgo } from '@/runtime/text/time-ago'
import { store } from '@/store/fields'
import { chatClient } from './connection/connection'
import { takesMessages } from './conversations/conversations'
import { previewOf } from './conversations/preview'

/** Somebody, or a group, that can be written to. */
export type Partner = Pick<ImConversation, 'conversationID' | 'type' | 'userProfile' | 'groupProfile'> & {
  note?: string
  /** When something was last said there, as "5分钟前". */
  time?: string
  /** What the picker lists him under, while nothing is searched. */
  heading?: string
}

export interface Colleague {
  imId: string
  name: string | null
  phone: string | null
  deptName: string | null
  photoUrl: string | null
}

export const groupPartner = (groupProfile: GroupProfile): Partner => ({
  conversationID: `GROUP${groupProfile.groupID}`,
  type: 'GROUP',
  groupProfile,
})

export const groupsCalled = (words: string, groups: GroupProfile[]): GroupProfile[] => groups.filter(({ name }) => name.includes(words))

export const nameOf = ({ type, userProfile, groupProfile }: Partner): string =>
  type === 'GROUP' ? groupProfile?.name || '群聊消息' : userProfile?.nick || userProfile?.userID || ''

/** What was last said in a conversation, and when. */
function withLastWords(partner: Partner): Partner {
  const conversation = store.conversationList.find(({ conversationID }) => conversationID === partner.conversationID)
  if (!conversation) return partner
  return { ...partner, note: previewOf(conversation).text, time: timeAgo(conversation.lastMessage.lastTime) }
}

/** A colleague who has never been given a chat account can't be written to. */
export const reachable = (colleagues: Colleague[] | null | undefined): Colleague[] => (colleagues ?? []).filter(({ imId }) => imId)

/** Some groups are listed among the colleagues: their ids have an "@". */
export const colleaguePartner = ({ imId, name, deptName, photoUrl }: Colleague): Partner =>
  imId.includes('@')
    ? {
        ...groupPartner({ groupID: imId, name: name ?? '', avatar: photoUrl ?? '', introduction: '', memberCount: 0 }),
        note: deptName ?? '',
      }
    : {
        conversationID: `C2C${imId}`,
        type: 'C2C',
        userProfile: { userID: imId, nick: name ?? '', avatar: photoUrl ?? '', selfSignature: '' },
        note: deptName ?? '',
      }

const under = (heading: string) => (partner: Partner) => ({ ...partner, heading })

/** Colleagues and groups by their names, then conversations with others. Without words, the latest conversations come first. */
export async function findPartners(words: string, pageSize = 40): Promise<Partner[]> {
  const [{ data }, groups] = await Promise.all([request.getAllEmp({ index: 1, pageSize, searchName: words }), joinedGroups()])
  const latest = store.conversationList.filter(({ conversationID }) => takesMessages(conversationID)).map(withLastWords)
  const named: Partner[] = [
    ...reachable(data?.list).map(colleaguePartner),
    ...groupsCalled(words, groups).map(groupPartner).map(withLastWords),
  ]
  const found = words
    ? [...named, ...latest.filter((partner) => nameOf(partner).includes(words))]
    : [...latest.map(under('最近聊天')), ...named.map(under('联系人'))]
  const known = new Set<string>()
  return found.filter(({ conversationID }) => !known.has(conversationID) && known.add(conversationID))
}

/** The chat with the colleague who has this number, where nothing else is known of him. */
export async function chatWithPhone(phone: string): Promise<string> {
  const { data } = await request.getAllEmp({ index: 1, pageSize: 20, searchName: phone })
  const colleague = reachable(data?.list).find((one) => one.phone === phone)
  if (!colleague) throw new Refusal('没有找到该同事的微聊', 0)
  return `C2C${colleague.imId}`
}

/** Without them, colleagues are found all the same. */
export async function joinedGroups(): Promise<GroupProfile[]> {
  try {
    return await (await chatClient()).getGroupList()
  } catch (error) {
    report(error)
    return []
  }
}
