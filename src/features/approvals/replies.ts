import type { ApplyProcessStep } from '@/controls/reviews/process'
import type { PlanDay, Listed, Occurrence } from '@/features/work-logs'
import type { Company, PettyCash } from './expenses/payers'
import type { RecruitmentAuditDetail } from './personnel/recruit'
import type { WorkTime } from './todo-tab/reminders'
import type { EmployeeTodo } from './todos/todos'

declare module '@/api/replies' {
  interface Replies {
    calendarTodoList: EmployeeTodo[] | null
    getCityFinanceAutonomy: { flag: number | null } | null
    getCompanyInfoByDeptId: Partial<Company> | null
    getEmployeeWorkTime: WorkTime | null
    getPettyCashList: PettyCash[] | null
    getPlans: PlanDay[] | null
    getRemindLog: Listed<Occurrence>
    getReportedGroup: { items: string | null }[] | null
    getTodoLog: Listed<Occurrence>
    queryTheMainCompany: { companyId: number } | null
    selectRecruitmentAuditDetails: RecruitmentAuditDetail
    selectRecruitmentProcess: ApplyProcessStep[]
    getAllTodoList: Page<EmployeeTodo> | null
    getEmployeeRoleId: { roleId: number }[] | null
    getEmployeeTodoList: { list: (EmployeeTodo & { empTodoId: number })[] | null } | null
    getCompanyAccountList: BankAccount[] | null
  }
}

export type BankAccount = Omit<Named, 'name'> & { bank: string | null; account: string | null }

export interface Named {
  id: number | string
  name: string | null
  disabled?: boolean | null
}
