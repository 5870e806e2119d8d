import type { Rule } from '@/controls/forms/check'
import { isGiven, type Value } from '@/runtime/text/values'

/** What the wizard knows of the page of a step. The page loads its own record when it appears. */
export interface StepPage {
  /** When it is complete. What could not be loaded is not, and says nothing. */
  rules: Rule[]
  /** Whether the wizard may go on to the next step. */
  save: () => boolean | Promise<boolean>
}

export const saving = { busy: '提交中...', done: '保存成功', changes: 'listings' } as const

/** For a page whose record isn't there. */
export const notLoaded: Rule[] = [false]

export const yesOrNo = <V>(yes: V, no: V) => [
  { label: '是', value: yes },
  { label: '否', value: no },
]

export const worded = (...labels: string[]) => labels.map((label) => ({ label, value: label }))

/** What a loaded record has for the fields of a form, plain values as texts where the form's blank is one. Of null and "" that is the blank. */
export function knownOf<Form extends object>(blank: Form, record: { [Field in keyof Form]?: unknown }): Form {
  const read = (field: keyof Form) => {
    const value = record[field]
    if (!isGiven(value as Value)) return blank[field]
    if (typeof value === 'object') return value
    return typeof blank[field] === 'string' ? String(value) : typeof blank[field] === 'number' ? Number(value) : value
  }
  return Object.fromEntries((Object.keys(blank) as (keyof Form)[]).map((field) => [field, read(field)])) as Form
}
