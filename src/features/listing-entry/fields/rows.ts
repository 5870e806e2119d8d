import { houseFacts } from '@/api/codes/listings'
import type { Value } from '@/runtime/text/values'

interface Option {
  label: string
  value: string | number
}

type Control =
  /** An entry of one of the server's value lists; a `fresh` one is asked for at every tap. */
  | { kind: 'list'; soleCode: string; fresh?: boolean }
  /** One of a few options. `read` says for which of them a stored value stands. */
  | { kind: 'choice'; options: Option[]; read?: (stored: Value) => Value }
  /** What a question answers. */
  | { kind: 'asked'; ask: (question: { title?: string; value: string }) => Promise<string | undefined> }
  | { kind: 'line' | 'lines' | 'fixed' | 'count' }
  /** `refusal` may speak when the field is left, which empties it. */
  | { kind: 'amount'; unit: string; refusal?: (typed: Value) => string | undefined }

/** A row of a form that is drawn from a table. */
export type Row<Field extends string = string> = Control & {
  field: Field
  label: string
  placeholder?: string
  /** Only a mark. */
  required?: boolean
  /** Said under the row while it is empty; the form isn't sent then. */
  missing?: string
}

export interface Section {
  title: string
  rows: Row[]
}

export const yesNo: Option[] = [
  { label: '是', value: houseFacts.yes },
  { label: '否', value: houseFacts.no },
]

/** A table without the rows whose condition is false. */
export const shown = <Field extends string>(...rows: (Row<Field> | false)[]): Row<Field>[] => rows.filter((row) => row !== false)
