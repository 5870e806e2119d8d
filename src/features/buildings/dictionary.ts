import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import type { completeness } from '@/api/codes/estates'
import type { Value } from '@/runtime/text/values'

/** A building as the lists answer it. */
export interface Ridgepole {
  id: number
  estateId: number
  /** Of its estate. */
  name: string | null
  ridgepole: string | null
  /** How many units and rooms it has. */
  unit: Value
  houseSum: Value
  /** Years of the property right. */
  duration: Value
  purpose: string | null
  architecture: string | null
  architectureType: string | null
  write: Code<typeof completeness> | null
  photoUrl1: string | null
}

/** A unit as the lists answer it. */
export interface BuildingUnit {
  id: number
  ridgeId: number
  /** The name of its building. */
  ridgepole: string | null
  unitNumber: Value
  orientation: string | null
  /** How many lifts it has. */
  elevator: Value
  entranceGuard: string | null
  totalTier: Value
  floorUp: Value
  floorDown: Value
  photoUrl?: string | null
}

/** A room as its cards show it. */
export interface DictionaryHouse {
  id: number
  ridgeId: number
  unitId: number
  ridgepole: string | null
  unitNumber: Value
  floorHeight: Value
  houseNumber: Value
  bedroom: Value
  hall: Value
  toilet: Value
  balcony: Value
  photoUrl: string | null
}

/** Gas and access control are stored in the word of the form that wrote them. */
export const isYes = (word: Value): boolean => word === '是' || word === '有'

/** A building with its units, or a unit. */
export interface CascadeOption {
  value: number
  label: string | null
  children?: CascadeOption[] | null
}

export const buildingTree = async (estateId: Value): Promise<CascadeOption[]> => (await api.getRidgeAndUnit({ estateId })).data ?? []
