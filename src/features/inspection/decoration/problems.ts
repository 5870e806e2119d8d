import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import { lossLevels, roomMarks } from '@/api/codes/inspection'
import type { Value } from '@/runtime/text/values'

export interface FunctionRoom {
  id: number
  name: string | null
  target: Code<typeof roomMarks> | null
}

/** A problem found in a room, or the one placeholder of a room that has none. */
export interface LossEntry {
  houseLossId?: number | null
  functionRoomId: number
  des: string | null
  loss: number | null
  position: string | null
  suggestion: string | null
  urls: { id: number; url: string }[] | null
  /** That of its room. */
  target: Code<typeof roomMarks> | null
}

/** What an inspection looks at: trades, their parts, and what can be wrong with each. */
export interface CatalogueEntry {
  id: number
  name: string | null
  children?: CatalogueEntry[] | null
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
  { label: '轻微', value: lossLevels.slight, look: 'green' },
  { label: '中等', value: lossLevels.medium, look: 'gold' },
  { label: '严重', value: lossLevels.severe, look: 'red' },
]

export const maxPhotos = 10

const queryOf = (houseId: Value, empId: Value) => ({ houseId, functionRooms: [], empId })

export const loadRooms = async (houseId: Value, empId: Value): Promise<FunctionRoom[]> =>
  (await api.getFunctionRooms(queryOf(houseId, empId))).data ?? []

/** Those of all rooms. */
export const loadLosses = async (houseId: Value, empId: Value): Promise<LossEntry[]> =>
  (await api.houseLossList(queryOf(houseId, empId))).data?.flatMap(({ loss }) => loss ?? []) ?? []

export async function loadProblems(houseId: Value, empId: Value): Promise<InspectedRoom[]> {
  const { data } = await api.houseLossList(queryOf(houseId, empId))
  return (data ?? []).map(({ id, name, loss }) => ({
    id,
    name,
    isChosen: loss?.[0]?.target === roomMarks.there,
    problems: (loss ?? []).filter((entry): entry is Problem => Boolean(entry.houseLossId) && entry.target !== roomMarks.absent),
  }))
}
