/*
 * Adds the replies of the work-log calls to the shared Replies interface by declaration merging,
 * so nothing here exists at run time. Several replies may be null, which callers have to handle.
 */
import type { EmployeeChoice } from '@/controls/pickers/people/employees'
import type { Listed, Occurrence, WorkTask } from './occurrence'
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
    getLogDepartmentDetail: LogDepartment[] | null
    getEmployeeMessage: { leaderId?: number; leaderName?: string; avatar?: string; avatarUrl?: string }[]
    getTask: Listed<WorkTask>
    /**
     * One entry of the list type, so that whole can take it too once it is wrapped in an array.
     */
    getTodoLogById: NonNullable<Listed<Occurrence>>[number] | null
  }
}

export interface LogDepartment {
  deptId: number
  deptName: string | null
}

export interface Approver {
  id?: number
  name?: string | null
  avatarUrl?: string | null
}
