import { toast } from '@/runtime/questions/notices'

/**
 * Input rules in their order: `check(name !== '' || '请输入姓名', isMobile(phone) || '请输入正确的手机号码')`. The first that
 * is a text is shown, and the answer is false.
 */
export function check(...rules: (boolean | string)[]): boolean {
  const failed = rules.find((rule) => typeof rule === 'string')
  if (failed) toast(failed)
  return failed === undefined && !rules.includes(false)
}

export const isMobile = (text: string): boolean => /^1[2-9]\d{9}$/.test(text)
/** Of today's length, or of the old one. */
export const isIdNumber = (text: string): boolean => /^(\d{15}|\d{17}[\dXx])$/.test(text)

/** The rules for a number that becomes part of a contract, a report or a request: somebody has to be able to have it. */
export const phoneRule = (text: string, whose = ''): true | string => /^1[3-9]\d{9}$/.test(text.trim()) || `请输入正确的${whose}手机号`
export const idNumberRule = (text: string, whose = ''): true | string => isIdNumber(text.trim()) || `请输入正确的${whose}身份证号`

export const isCode = (text: string): boolean => /^\d{6}$/.test(text)
