import type { UserProfile } from '../../../src/runtime/chat/types'
import { employees } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { own, picture } from '../../core'

/** The agency's own voices. The screens know them by these ids. */
const voices: Record<string, { nick: string; icon: string } | undefined> = {
  administrator: { nick: '系统通知', icon: 'bell' },
  report: { nick: '报备通知', icon: 'flag' },
  attendance: { nick: '考勤通知', icon: 'clock' },
  work_notice: { nick: '工作通知', icon: 'briefcase' },
}

const withChatId = employees.by((one) => one.imId)
export const colleagueWith = (imId: string) => withChatId(imId)[0]

/** A customer's id at the chat service. */
export const customerImId = (customerId: number) => `customer${customerId}`

/** Whoever takes part in chats, as the chat service shows him. */
export function chatUser(userID: string): UserProfile {
  const colleague = colleagueWith(userID)
  if (colleague) return { userID, nick: colleague.name, avatar: colleague.photoUrl, selfSignature: colleague.intro }
  const voice = own(voices, userID)
  if (voice) return { userID, nick: voice.nick, avatar: picture('icon', voice.icon), selfSignature: '' }
  const customer = customers.get(userID.replace('customer', ''))
  return { userID, nick: customer?.name ?? userID, avatar: '', selfSignature: customer ? '找房客户' : '' }
}
