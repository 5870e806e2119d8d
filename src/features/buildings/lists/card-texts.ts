import type { Fact } from '@/controls/records/facts'
import { isGiven, type Value } from '@/runtime/text/values'

/** A fact for which 0 means that nobody knows it. */
export const known = (label: string, value: Value, unit = ''): Fact => [label, value || null, { unit }]

/** "春熙阁(1栋)" */
export const bracketed = (name: Value, part: Value): string => `${name ?? ''}${isGiven(part) ? `(${part})` : ''}`
