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
export const isCode = (text: string): boolean => /^\d{6}$/.test(text)
