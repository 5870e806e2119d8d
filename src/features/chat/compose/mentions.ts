import type { GroupMember } from '@/runtime/chat'

/** Stands for the whole group. */
export const everybody: GroupMember = { userID: '__kImSDK_MesssageAtALL__', nick: '所有人', avatar: '', role: 'Member' }

export const calledName = ({ nick, userID }: Pick<GroupMember, 'nick' | 'userID'>): string => nick || userID

/** Chat ids of those whom a text calls by "@" and their names. A name that begins like a longer one is not meant by that. */
export function mentionedIn(text: string, members: GroupMember[]): string[] {
  const names = new Set([everybody, ...members].map(calledName))
  const called = new Set<string>()
  let rest = text
  for (const name of [...names].sort((one, other) => other.length - one.length)) {
    if (!rest.includes(`@${name}`)) continue
    called.add(name)
    rest = rest.replaceAll(`@${name}`, ' ')
  }
  return [everybody, ...members].filter((one) => called.has(calledName(one))).map(({ userID }) => userID)
}

/** The text before the cursor without the mention that it ends with; undefined when it ends with none. */
export function withoutLastMention(text: string, members: GroupMember[]): string | undefined {
  const last = [everybody, ...members].find((one) => text.endsWith(`@${calledName(one)} `))
  return last && text.slice(0, -calledName(last).length - 2)
}
