import { toast } from '@/runtime/questions/notices'
import { isFilled, type Value } from '@/runtime/text/values'

/** What to say, and the field that it is about: the one marked with its name as `data-field`. */
export interface Complaint {
  text: string
  field?: string
}
export type Rule = boolean | string | Complaint

/** Names the field that a rule is about: `about('name', name !== '' || '请输入姓名')` */
export const about = (field: string, rule: true | string): Rule => rule === true || { text: rule, field }

/** What those of the rules say that have something to say. */
export const complaintsOf = (rules: Rule[]): Complaint[] =>
  rules.flatMap((rule) => (typeof rule === 'boolean' ? [] : typeof rule === 'string' ? { text: rule } : rule))
export const complaintOf = (rules: Rule[]): Complaint | undefined => complaintsOf(rules)[0]

/**
 * Input rules in their order: `check(name !== '' || '请输入姓名', isMobile(phone) || '请输入正确的手机号码')`. The first that
 * is a text is shown, and the answer is false.
 */
export function check(...rules: Rule[]): boolean {
  const failed = complaintOf(rules)
  if (failed) toast(failed.text)
  return !failed && !rules.includes(false)
}

/**
 * The `rules` of a field in a `Form` that has to be filled in, which gives it its star. `given` tells whether it is where the field shows
 * something else.
 */
export const needed = (message: string, given?: () => boolean) => [
  { required: true, message, formatter: (text: Value) => ((given ? given() : isFilled(text)) ? 'given' : '') },
]

export const isMobile = (text: string): boolean => /^1[2-9]\d{9}$/.test(text)
/** Of today's length, or of the old one. */
export const isIdNumber = (text: string): boolean => /^(\d{15}|\d{17}[\dXx])$/.test(text)

/** The rules for a number that becomes part of a contract, a report or a request: somebody has to be able to have it. */
export const phoneRule = (text: string, whose = ''): true | string => /^1[3-9]\d{9}$/.test(text.trim()) || `请输入正确的${whose}手机号`
export const idNumberRule = (text: string, whose = ''): true | string => isIdNumber(text.trim()) || `请输入正确的${whose}身份证号`

export const isCode = (text: string): boolean => /^\d{6}$/.test(text)
