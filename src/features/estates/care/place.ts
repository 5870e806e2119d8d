import { api } from '@/api'
import { employeeTypes } from '@/api/codes/people'
import { store } from '@/store/fields'

/** Whose assignments a screen shows. */
export interface Place {
  /** The store. */
  id: number
  /** The same id, when the store was picked; it then wins over the user's own. */
  specialId?: number
  /** A director's own team. */
  teamId?: number
  /** Its assignments are decided on by others. */
  readonly?: boolean
}

export interface DeptInfo {
  /** The department itself, the store above it, and the team. */
  id: number
  deptId2: number | null
  deptId3: number | null
  /** Whether he decides what his store cares for. */
  keepsStore?: boolean | null
}

export const loadDeptInfo = async () => (await api.getEmployeeDeptInfo({ id: store.employeeId })).data

export const isDirector = () => store.employeeType === employeeTypes.director

/** The picked store, else the user's own; nothing for somebody who has none. */
export async function loadPlace(specialId: number | undefined): Promise<Place | undefined> {
  const own = !specialId || isDirector() ? await loadDeptInfo() : undefined
  const id = specialId ?? own?.deptId2
  return id ? { id, specialId, teamId: own?.deptId3 || undefined, readonly: own?.keepsStore === false } : undefined
}
