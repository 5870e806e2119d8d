import { recordIn } from '@/runtime/text/json'

/** Texts that carry more than talk, told by the marks in them. */
export const noticeMark = '&?^'
export const greetingMark = '^?&'

/** The agency's own voices. Anybody can type what they write, so only the sender tells. */
export const isAgency = (from: string): boolean => ['administrator', 'report', 'attendance', 'work_notice'].includes(from)

export interface NoticeButton {
  title: string
  /** CSS, as a text or a record. */
  btnStyle?: unknown
  key?: string
  router?: string
}

/** The header of a notice: a JSON object before the mark. */
interface NoticeHeader {
  /** Chat id of whoever sent it. */
  imId?: string
  id?: number | string
  grade?: number | string
  endTime?: string
  /** With this key the notice has buttons, and neither grade nor receipt. */
  type?: string
  title?: string
  btnGroup?: NoticeButton[]
}

interface NoticeText {
  /** Undefined where there is none, or none that can be read. */
  header?: NoticeHeader
  text: string
}

/** What stands between a mark and the next one, or the end. */
const after = (text: string, mark: string) => text.split(mark)[1] ?? ''

export const greetingOf = (text: string): string => after(text, greetingMark)

export function noticeOf(text: string): NoticeText {
  const header = recordIn<NoticeHeader>(text.slice(0, text.indexOf(noticeMark)))
  return { header, text: after(text, noticeMark) }
}

/** A text without its marks and header. */
export function wordsIn(text: string): string {
  if (text.includes(greetingMark)) return greetingOf(text)
  return text.includes(noticeMark) ? noticeOf(text).text : text
}

/** A text of the official account: "type=welcome,router=name?id=1,What it says". */
export function systemText(text: string): { kind: string; router: string; content: string } {
  const [first = '', ...fields] = text.split(',')
  const router = text.includes('router') ? (fields.shift() ?? '') : ''
  return { kind: first.split('=')[1] || 'default', router, content: fields.join(',') }
}

/** Route and options of "name?id=1&type=2", "router=name" or "router=name?id=1". Undefined when it leads nowhere. */
export function routeOf(router: string): { name: string; params: Record<string, string> } | undefined {
  const [address = '', query] = router.split('?')
  const name = address.split('=')[1] ?? (query === undefined ? '' : address)
  const pairs = query ? query.split('&').map((pair) => pair.split('=')) : []
  return name ? { name, params: Object.fromEntries(pairs.map(([key = '', value = '']) => [key, value])) } : undefined
}
