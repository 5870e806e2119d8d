import { isGiven, withoutSeconds, withUnit, type Value } from '@/runtime/text/values'

/** Its name or title; what stands small under it; its state, as a stamp in the colour of its `look`; its amount, large. */
export type HeadPlace = 'title' | 'note' | 'state' | 'amount'

interface FactOptions {
  /** Follows the value, if there is one. */
  unit?: string | null
  /** In place of the fallback of the whole list. */
  fallback?: string
  /** Takes a whole line of a grid. */
  wide?: boolean
  /** Classes of the theme for the value: "price", "tag green", "cut". */
  look?: string
  /** A tap copies the value. */
  copy?: boolean
  /** A tap calls the value. */
  call?: boolean
  /** Stands in the `RecordHead`, and is left out of the rows. */
  head?: HeadPlace
  /** The slot that shows the value in a way of its own. */
  slot?: string
}

/** A label, written as it is to be read, with a value or with the addresses of pictures. */
export type Fact = [label: string, value: Value | (string | null | undefined)[], options?: FactOptions]

interface ShownFact extends FactOptions {
  label: string
  /** "" when it is missing. */
  text: string
  pictures: string[]
}

export function showFact([label, value, options]: Fact, zeroIsMissing = false): ShownFact {
  if (Array.isArray(value)) return { ...options, label, text: '', pictures: value.flatMap((address) => address || []) }
  const missing = !isGiven(value) || (zeroIsMissing && Number(value) === 0)
  return { ...options, label, text: missing ? '' : withoutSeconds(withUnit(value, options?.unit)), pictures: [] }
}
