import { api } from '@/api'
import { useLoad, type Loaded } from '@/controls/lists/load'
import { useScreen } from '@/runtime/navigation/screen'

export interface Department {
  deptId: number
  deptName: string
  /** 4 city, 7 store, 2 team, 0 franchise store; missing where the opener didn't tell. */
  deptType?: number
}

export interface TopDepartment {
  id: number
  deptName: string | null
  deptType: number | null
}

export interface CityDepartment extends TopDepartment {
  cityId: number | null
}

/** What stands above all cities. */
export const networkName = 'DomvioMLS平台'

/** The department that the screen was opened with, else the user's own, which `own` insists on; null for somebody who has none. */
export function useDepartment({ own = false } = {}): Loaded<Department | null> {
  const { deptId, deptName = '', deptType } = useScreen().options
  return useLoad(async () => {
    if (Number(deptId) && !own) return { deptId: Number(deptId), deptName, deptType: deptType ? Number(deptType) : undefined }
    const { data: top } = await api.getTopDepartment()
    return top?.id ? { deptId: top.id, deptName: top.deptName ?? '', deptType: top.deptType ?? undefined } : null
  })
}
