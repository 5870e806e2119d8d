import type { Value } from '@/runtime/text/values'

/** With a "+" above 0, else as it came. */
export const signed = (amount: Value): string => `${Number(amount) > 0 ? '+' : ''}${amount ?? ''}`

/** Yuan as somebody typed them: not negative, and to the fen at most. */
export const isAmount = (typed: string): boolean => /^(\d+(\.\d{0,2})?|\.\d{1,2})$/.test(typed)
