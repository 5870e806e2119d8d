import type { FieldRule } from 'vant'
import { isGiven, type Value } from '@/runtime/text/values'
import { isYes } from '../../dictionary'

/** One field of a form that is drawn from a table. */
export interface FormFieldDefinition {
  key: string
  /** A date is a text, too. Without a type there is no row: the screen sets the value. */
  type?: 'text' | 'choice'
  label?: string
  /** Also what is said under the row when it fails. */
  placeholder?: string
  /** What it starts with. */
  value?: string
  require?: boolean
  /** What is typed must be a number. */
  numeric?: boolean
  /** It may lie below 0, as floors do: a phone's keyboard for numbers has no minus. */
  signed?: boolean
  /** A figure that the server keeps. */
  readonly?: boolean
  /** The unit at the right end. */
  annotation?: string
  /** Makes it a date row. */
  isSlot?: 'year' | 'month'
  /** Its choices: a value list of the server, or its own. */
  soleCode?: string
  orientationList?: string[]
  /** The key of the row whose yes shows this one. A hidden row keeps its value, is not checked, and is sent. */
  shownBy?: string
}

export type Values = Record<string, string>
type More = Partial<FormFieldDefinition>

export const text = (key: string, label: string, placeholder = '', more: More = {}): FormFieldDefinition => ({
  key,
  type: 'text',
  label,
  placeholder,
  ...more,
})

/** `from` is the code of a value list, or the choices themselves. */
export const choice = (key: string, label: string, placeholder: string, from: string | string[], more: More = {}): FormFieldDefinition => ({
  ...text(key, label, placeholder, more),
  type: 'choice',
  ...(typeof from === 'string' ? { soleCode: from } : { orientationList: from }),
})

export const yesNo = (key: string, label: string, placeholder: string, more: More = {}) =>
  choice(key, label, placeholder, ['是', '否'], more)

export const carried = (...keys: string[]): FormFieldDefinition[] => keys.map((key) => ({ key }))
export const required = (field: FormFieldDefinition): FormFieldDefinition => ({ ...field, require: true })

export const startValues = (table: FormFieldDefinition[], given: Values = {}): Values => ({
  ...Object.fromEntries(table.map(({ key, value = '' }) => [key, value])),
  ...given,
})

export const shownRows = (table: FormFieldDefinition[], values: Values) =>
  table.filter(({ type, shownBy }) => type && (!shownBy || isYes(values[shownBy])))

/**
 * What a loaded record says under the keys of a table. A row that was never filled in has its start value, and what has no row
 * stays as the form was opened. Where a row asks yes or no, the answer comes in that row's words.
 */
export function valuesOf(table: FormFieldDefinition[], record: Record<string, unknown>): Values {
  const told = table.filter(({ key, type }) => key in record && (type || isGiven(record[key] as Value)))
  return Object.fromEntries(
    told.map(({ key, value: start = '', orientationList: [yes, no] = [], isSlot }) => {
      // A year that nobody chose is stored as 0.
      const value = isSlot && !record[key] ? '' : String(record[key] ?? start)
      if (!isYes(yes) || !['是', '否', '有', '无'].includes(value)) return [key, value]
      return [key, isYes(value) ? yes! : no!]
    }),
  )
}

/** Every value, those under `numberKeys` as numbers: an empty one goes as 0. */
export const requestOf = (values: Values, numberKeys: string[]): Record<string, string | number> => ({
  ...Object.fromEntries(Object.entries(values).map(([key, value]) => [key, value.trim()])),
  ...Object.fromEntries(numberKeys.map((key) => [key, Number(values[key]) || 0])),
})

const isNumber = (typed: string, signed = false) => /^-?\d+(\.\d+)?$/.test(typed) && (signed || !typed.startsWith('-'))

/** Checked whenever the value changes, and before sending. */
export const rule = (message: string, passes: (value: string) => boolean): FieldRule[] => [
  { message, trigger: 'onChange', validator: (value: unknown) => passes(String(value ?? '').trim()) },
]

export const rulesOf = ({ placeholder = '', require, numeric, signed }: FormFieldDefinition): FieldRule[] =>
  rule(placeholder, (value) => (isGiven(value) ? !numeric || isNumber(value, signed) : !require))
