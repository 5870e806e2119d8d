import { api } from '@/api'
import type { Value } from '@/runtime/text/values'

export interface FunctionRoom {
  id: number
  name: string | null
  /** 1: the house has this room. */
  target: number | null
}

/** A problem found in a room, or the one placeholder of a room that has none. */
export interface LossEntry {
  houseLossId?: number | null
  functionRoomId: number
  des: string | null
  /** 1 slight, 2 medium, 3 severe */
  loss: number | null
  position: string | null
  suggestion: string | null
  urls: { id: number; url: string }[] | null
  /** That of its room. */
  target: number | null
}

export type Problem = LossEntry & { houseLossId: number }

export interface InspectedRoom {
  id: number
  name: string | null
  isChosen: boolean
  /** None in a room that the house doesn't have. */
  problems: Problem[]
}

export const levels = [
  { label: '轻微', value: 1, look: 'green' },
  { label: '中等', value: 2, look: 'gold' },
  { label: '严重', value: 3, look: 'red' },
]

export const maxPhotos = 10

const queryOf = (houseId: Value, empId: Value) => ({ houseId, functionRooms: [], empId })

export const loadRooms = async (houseId: Value, empId: Value): Promise<FunctionRoom[]> =>
  (await api.getFunctionRooms(queryOf(houseId, empId))).data ?? []

export async function loadProblems(houseId: Value, empId: Value): Promise<InspectedRoom[]> {
  const { data } = await api.houseLossList(queryOf(houseId, empId))
  return (data ?? []).map(({ id, name, loss }) => ({
    id,
    name,
    isChosen: loss?.[0]?.target === 1,
    problems: (loss ?? []).filter((entry): entry is Problem => Boolean(entry.houseLossId) && entry.target !== 0),
  }))
}
