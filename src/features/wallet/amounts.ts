import { fixedText, type Value } from '@/runtime/text/values'

/** To the fen, with a "+" above 0. */
export const signed = (amount: Value): string => `${Number(amount) > 0 ? '+' : ''}${fixedText(amount, 2)}`

/** Yuan as somebody typed them: not negative, and to the fen at most. */
export const isYuanToTheFen = (typed: string): boolean => /^(\d+(\.\d{0,2})?|\.\d{1,2})$/.test(typed)
