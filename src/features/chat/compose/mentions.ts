import type { GroupMember } from '@/runtime/chat'

/** Somebody whom a text calls. He is known by his id, since names can be the same. */
export type Called = Pick<GroupMember, 'nick' | 'userID'>

/** Stands for the whole group. */
export const everybody: GroupMember = { userID: '__kImSDK_MesssageAtALL__', nick: '所有人', avatar: '', role: 'Member' }

export const calledName = ({ nick, userID }: Called): string => nick || userID

export const mentionText = (one: Called): string => `@${calledName(one)} `

/** Those of `atList` whom the text still calls by "@" and name. A name that begins like a longer one is not meant by that. */
export function stillCalled(text: string, atList: Called[]): Called[] {
  const called = new Set<string>()
  let rest = text
  for (const name of atList.map(calledName).sort((one, other) => other.length - one.length)) {
    if (!rest.includes(`@${name}`)) continue
    called.add(name)
    rest = rest.replaceAll(`@${name}`, ' ')
  }
  return atList.filter((one) => called.has(calledName(one)))
}

export const mentionedIn = (text: string, atList: Called[]): string[] => [...new Set(stillCalled(text, atList).map(({ userID }) => userID))]

/** The text before the cursor without the mention that it ends with, and who is called then; undefined when it ends with none. */
export function withoutLastMention(before: string, atList: Called[]): { text: string; atList: Called[] } | undefined {
  const written = atList.map(mentionText).find((mention) => before.endsWith(mention))
  if (!written) return undefined
  const text = before.slice(0, -written.length)
  // Namesakes stand in the list as they do in the text.
  const places = atList.flatMap((one, index) => (mentionText(one) === written ? index : []))
  const gone = places[text.split(written).length - 1]
  return { text, atList: atList.filter((_, index) => index !== gone) }
}

/** What a text says besides the mentions, where those stand together in this order. */
export const withoutMentions = (text: string, called: Called[]): string =>
  text.replace(called.map(mentionText).join('').trimEnd(), '').trim()
