/*
 * Merges the reply types of the store's requests into `Replies`. Where a type includes null,
 * callers must check the data before use; type-only imports keep the store from being loaded for
 * this.
 */
import type { EmployeeFile } from './employee-file'
import type { Option } from './employee-options'
import type { store } from './fields'
import type { EmployeeProfile, MenuEntry, ParameterValue } from './profile'

declare module '@/api/replies' {
  interface Replies {
    getEmployeeByLoginAfter: EmployeeProfile | null
    getGroupPlateEmployeeRole: typeof store.isCounterdishManager | null
    getEmployeeRoleAccessByType: MenuEntry[] | null
    getAllParameter: Record<string, ParameterValue[]> | null
    employeeFile: EmployeeFile
    getHobbyList: Option[] | null
    acquireSpecialFeatures: Option[] | null
  }
}
