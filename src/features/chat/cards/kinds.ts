import { recordIn } from '@/runtime/text/json'
import { greetingMark, noticeMark, noticeOf } from '../texts'

/** A listing that was signed under sole agency, as a poster. */
export interface Poster {
  photoUrl: string[]
  estateName: string
  ridgepoleInfo: string
  propertyNo: string
  avatarUrl: string
  employeeInfo: string
  phoneNumber: string
}

type TextKind = 'plain' | 'welcome' | 'congratulation' | 'notice' | 'cooperation' | 'poster'

const cooperation = /项目合作通知|项目下架通知|单边签约战报/

export function posterOf(text: string): Poster | undefined {
  const { title, content } = (text.startsWith('{') && recordIn<{ title: string; content: Poster }>(text)) || {}
  return title && content && text.includes('单边签约图片') ? content : undefined
}

/** What a text is drawn as. Marks decide, and only what can be read as a card is one. */
export function kindOf(text: string): TextKind {
  if (text.startsWith(greetingMark)) return 'congratulation'
  if (text.includes(greetingMark)) return 'welcome'
  if (text.includes(noticeMark)) return cooperation.test(noticeOf(text).header?.title ?? '') ? 'cooperation' : 'notice'
  return posterOf(text) ? 'poster' : 'plain'
}
