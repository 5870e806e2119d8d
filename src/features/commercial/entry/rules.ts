import type { FieldRule } from 'vant'

const rule = (message: string, holds: (text: string) => boolean): FieldRule[] => [
  { message, validator: (text: string) => holds(text.trim()), trigger: ['onChange', 'onBlur'] },
]

export const atLeast = (length: number, message: string) => rule(message, (text) => text.length >= length)
export const required = (message: string) => atLeast(1, message)
/** Of a row that shows the name of what was chosen: it stands for the id, and may be missing in a loaded listing. */
export const chosen = (id: string, message: string): FieldRule[] => [{ message, validator: () => id !== '' }]
/** What the owner settles for is no more than he asks. */
export const atMost = (highest: string, message: string) => rule(message, (text) => highest === '' || Number(text) <= Number(highest))
/** A point alone can be typed, too. */
export const amount = (message: string) => rule(message, (text) => /\d/.test(text))
export const phoneLength = rule('请输入正确的电话号码', (text) => text.length === 11)
