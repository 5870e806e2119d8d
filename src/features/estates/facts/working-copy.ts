import type { Value } from '@/runtime/text/values'
import { namesIn, textFacts, type Estate, type EstateFacts, type TextFact } from '../estate'

/** The facts as an editor holds them: texts, and null for what was never filled in. */
export type Texts = Record<TextFact, string | null>

export interface WorkingCopy extends Texts {
  id: number | null
  areaId: number | null
  longitude: Value
  latitude: Value
  community: string
  label: string[]
  type: string[]
}

const units: Partial<Record<TextFact, string>> = { propertyPrice: '元/月/m²', electricPrice: '元/度', waterPrice: '元/吨' }

/** Prices lose their units, which stand beside the fields. */
export function textsOf(facts: Partial<Record<TextFact, Value>>): Texts {
  const textOf = (key: TextFact) => {
    const [value, unit] = [facts[key], units[key]]
    if (value === null || value === undefined) return null
    return unit ? String(value).split(unit)[0] : String(value)
  }
  return Object.fromEntries(textFacts.map((key) => [key, textOf(key)])) as Texts
}

export const workingCopy = (estate: Partial<Estate & EstateFacts> = {}): WorkingCopy => ({
  ...textsOf(estate),
  id: estate.id ?? null,
  areaId: estate.areaId ?? null,
  longitude: estate.longitude ?? null,
  latitude: estate.latitude ?? null,
  community: namesIn(estate.community).join(','),
  label: namesIn(estate.label),
  type: namesIn(estate.type),
})

/** Nothing, blanks, an empty list, or what reads as zero. */
export const isMissing = (value: Value | string[]): boolean => (Array.isArray(value) ? !value.length : Number(value ?? 0) === 0)

/** Of parking spaces there may well be none. */
export const isCount = (key: string): boolean => key === 'undergroundCarport' || key === 'floorCarport'
