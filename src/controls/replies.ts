import type { ParameterValue } from '@/store/profile'
import type { EmployeeChoice } from './pickers/employees'
import type { Region } from './pickers/places/city'
import type { ApplyProcessStep } from './reviews/process'

declare module '@/api/replies' {
  interface Replies {
    getAllCity: Region[] | null
    getEmployeeForSelect: { list: EmployeeChoice[] | null } | null
    getEmployeeNew: { list: EmployeeChoice[] | null } | null
    getParameterByCode1: ParameterValue[] | null
    getProcessStepByTypeToApply: ApplyProcessStep[] | null
    /** The buildings of an estate. */
    getRidgepoleByEstateIdForSelect: { list: { value: number; label: string | null }[] | null } | null
  }
}
