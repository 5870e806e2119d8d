import type { TextFact } from '../estate'
import type { Texts } from './working-copy'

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

export const shownRows = (rows: FactRow[], facts: Texts) => rows.filter(({ shown }) => shown?.(facts) ?? true)
