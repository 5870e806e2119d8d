import { reactive } from 'vue'
import { api } from '@/api'
import type { Value } from '@/runtime/text/values'

/** The rooms chosen for a type that isn't saved yet, by their unit. The picker fills it; the form empties and binds it. */
export const roomsOfNewType = reactive(new Map<number, number[]>())

/** Those of a draft. What was chosen in the picker meanwhile counts for more. */
export function restoreRooms(rooms: [unitId: number, roomIds: number[]][]): void {
  for (const [unitId, roomIds] of rooms) if (!roomsOfNewType.has(unitId)) roomsOfNewType.set(unitId, roomIds)
}

export interface CountedUnit {
  id: number
  ridgepole: string | null
  unitNumber: Value
  /** How many of its rooms the type has. */
  relevanceCount: number | null
}

export async function countedUnits(estateId: Value, houseModelId: number): Promise<CountedUnit[]> {
  const { data } = await api.getAllUnitAndCount({ index: 1, pageSize: 999, estateId, houseModelId })
  return data?.list ?? []
}
