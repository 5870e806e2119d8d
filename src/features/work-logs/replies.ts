import type { EmployeeChoice } from '@/controls/pickers/employees'
import type { Listed, Occurrence } from './occurrence'
import type { ScopeDept, Role } from './participants'

declare module '@/api/replies' {
  interface Replies {
    getAllPost: ScopeDept[] | null
    getAllRole: Role[] | null
    getAllTodoLog: Listed<Occurrence>
    getLogEmployee: { list: EmployeeChoice[] | null } | null
    getPostInformation: { id: number; name: string | null }[] | null
    getStoreInfo: { id: number; deptName: string | null }[] | null
    getLogApprover: Approver | null
  }
}

export interface Approver {
  id?: number
  name?: string | null
  avatarUrl?: string | null
}
