import type { Fact } from '@/controls/records/facts'
import { isGiven, type Value } from '@/runtime/text/values'

/** A fact that is missing or 0 shows a star before its unit. */
export const starred = (label: string, value: Value, unit = ''): Fact => [label, value || null, { unit, fallback: `* ${unit}` }]

/** "春熙阁(1栋)" */
export const bracketed = (name: Value, part: Value): string => `${name ?? ''}${isGiven(part) ? `(${part})` : ''}`
