import type { PageReply } from '@/controls/lists/load'
import type { ReviewReply } from './agent-week/week-review'
import type { Reply } from './completion/completion'
import type { ManagedRow } from './hub/managed'
import type { EmployeeTargetItem } from './personal/personal-targets'
import type { WeekTargetGroup, DepartmentWeekTask } from './tasks/tasks'

declare module '@/api/replies' {
  interface Replies {
    getDepartmentTargetComplete: Reply | null
    getDeptEmployeeWeekTarget: Reply | null
    getEmployeeTarget: EmployeeTargetItem[] | null
    getTargetPunish: ReviewReply | null
    whetherTargetManager: ManagedRow[] | null
    whetherTeamManager: { id?: number } | null
    getTargetByDate: { list: WeekTargetGroup[] | null; fraction: number | null; realityFraction: number | null } | null
    getDayTargetByTime: DayTask[] | null
    getDepartmentTargetCompleteDetails: PageReply<CompletionRow>
    getAllTask: DepartmentWeekTask[] | null
  }
}

export interface DayTask {
  task: string | null
  number: number | null
}

export interface CompletionRow {
  employeeId: number
  employeeName: string | null
  deptName: string | null
  url: string | null
  endTime: string | null
}
