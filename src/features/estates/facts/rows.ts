import { about, type Rule } from '@/controls/forms/check'
import { isFilled } from '@/runtime/text/values'
import type { TextFact } from '../estate'
import { textsOf, type Texts } from './working-copy'

/** A row of an editor, which holds one fact. */
export interface FactRow {
  key: TextFact
  label: string
  placeholder?: string
  /** How it is filled in: a list is chosen from, a range is typed as "5~10". Free text when missing. */
  input?: 'decimal' | 'count' | 'range' | 'year' | 'date' | string[]
  unit?: string
  required?: boolean
  shown?: (facts: Texts) => boolean
}

export const yesNo = ['是', '否']
export const supplies = ['民用', '商用']

export const isChosen = ({ input }: FactRow): boolean => Array.isArray(input) || input === 'year' || input === 'date'

const isRange = (text: string) => /^\d+(\.\d+)?([~～]\d+(\.\d+)?)?$/.test(text.trim())

/** What is typed as a range is one number or two. What is still as the server has `given` it stands, in whatever words. */
export const rangeRules = (rows: FactRow[], facts: Texts, given?: Partial<Texts>): Rule[] => {
  const texts = textsOf(facts)
  const ranges = rows.filter(({ key, input }) => input === 'range' && isFilled(texts[key]) && facts[key] !== given?.[key])
  return ranges.map(({ key, label }) => about(key, isRange(texts[key]!) || `${label}格式不正确`))
}

export const shownRows = (rows: FactRow[], facts: Texts) => rows.filter(({ shown }) => shown?.(facts) ?? true)
