/*
 * Describes a project's unit types and prepares their texts: group names with counts, and the
 * rooms of one type.
 */
import { joined, withUnit, type Value } from '@/runtime/text/values'

type Figures = 'countF' | 'countT' | 'countW' | 'price' | 'buildSqure' | 'sharedArea' | 'freeArea' | 'totalFloors'

export interface UnitType extends Record<Figures, Value> {
  id: number
  status: string | null
  modelImageUrl: string | null
  vrUrl: string | null
  direction: string | null
  ladderHouseholdRatio: string | null
}

export interface UnitTypeGroup {
  name: string | null
  size?: number | null
  list: UnitType[] | null
}

/** Each group with its count in its name, after one that holds them all. */
export function withAll(groups: UnitTypeGroup[]): UnitTypeGroup[] {
  // A size that came with the group wins over the length of its list; a missing list counts as
  // empty.
  const counted = groups.map(({ name, size, list }) => ({ name, size: size ?? list?.length ?? 0, list: list ?? [] }))
  // The total adds up the sizes, not the units listed: groups of 2 and 3 give 全部(5).
  const all = { name: '全部', size: counted.reduce((total, { size }) => total + size, 0), list: counted.flatMap(({ list }) => list) }
  return [all, ...counted].map(({ name, size, list }) => ({ name: `${name ?? ''}(${size})`, list }))
}

/**
 * Joined without a separator, as in 3室2厅1卫.
 */
export const roomsText = ({ countF, countT, countW }: UnitType): string =>
  joined([withUnit(countF, '室'), withUnit(countT, '厅'), withUnit(countW, '卫')], '')
