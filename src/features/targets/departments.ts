import { useScreen } from '@/runtime/navigation/screen'

/** A department as replies name it. */
export interface DepartmentRow {
  id: number
  deptName: string | null
  deptType: number | null
}

/** What a screen is opened with to show that department. */
export const paramsOf = ({ id, deptName, deptType }: DepartmentRow) => ({ deptId: id, deptName, deptType })

/** The data centre has the same screens under addresses of its own. Nothing is set there. */
export const useIsDataCentre = (): boolean => useScreen().address.startsWith('/pages/newHouseData/')
