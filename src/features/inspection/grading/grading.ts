/*
 * Describes the questions and the result of a listing's grading, and numbers texts with Chinese
 * numerals from a zero-based place; a missing text leaves the numeral alone.
 */
import { convertToChineseNumeral } from '@/runtime/text/numerals'

export interface Question {
  sqId: number
  sqText: string | null
  secondQuestionOptionList: { sqcId: number; sqcContext: string | null }[] | null
}

export interface Grade {
  level: string | null
  levelReason: { headline: string | null; score: number | null; context: string | null }[] | null
}

/** "一、价格优势" for the first of a list. */
export const numbered = (place: number, text: string | null): string => `${convertToChineseNumeral(place + 1)}、${text ?? ''}`
