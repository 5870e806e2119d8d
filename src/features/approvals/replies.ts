/*
 * Gives the calls on `api` the types of their answers, one entry for each server method that the
 * approvals use. The shapes mostly come from the modules that read them, and those with no such
 * home are declared at the end. Everything is imported as a type, so nothing here runs.
 */
import type { meetingLeaveStates } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import type { ApplyProcessStep } from '@/controls/reviews/process'
import type { PlanDay, Listed, Occurrence } from '@/features/work-logs'
import type { Value } from '@/runtime/text/values'
import type { ParameterValue } from '@/store/profile'
import type { ApplicationRow } from './applications/applications'
import type { Company, PettyCash } from './expenses/payers'
import type { ProcessApplyDetail } from './frame/application'
import type { Pictured } from './items/items'
import type { DealReport } from './items/ReportCard.vue'
import type { RecruitmentAuditDetail } from './personnel/recruit'
import type { WorkTime } from './todo-tab/reminders'
import type { EmployeeTodo } from './todos/todos'

/**
 * Merges with the `Replies` declared there, so a method's name has to match the one called on
 * `api`.
 */
declare module '@/api/replies' {
  interface Replies {
    calendarTodoList: EmployeeTodo[] | null
    /**
     * `settleProcess` compares `flag` with a code; for a null answer or flag the chosen process
     * stands.
     */
    getCityFinanceAutonomy: { flag: number | null } | null
    /**
     * Any field may be missing: `loadCompanies` returns an empty list when there is no
     * `companyId`.
     */
    getCompanyInfoByDeptId: Partial<Company> | null
    getEmployeeWorkTime: WorkTime | null
    getPettyCashList: PettyCash[] | null
    getPlans: PlanDay[] | null
    getRemindLog: Listed<Occurrence>
    getReportedGroup: { items: string | null }[] | null
    getTodoLog: Listed<Occurrence>
    queryTheMainCompany: { companyId: number } | null
    selectRecruitmentAuditDetails: RecruitmentAuditDetail | null
    selectRecruitmentProcess: ApplyProcessStep[]
    getAllTodoList: Page<EmployeeTodo> | null
    getEmployeeRoleId: { roleId: number }[] | null
    /**
     * These rows carry an `empTodoId` besides the fields of a to-do.
     */
    getEmployeeTodoList: { list: (EmployeeTodo & { empTodoId: number })[] | null } | null
    getCompanyAccountList: BankAccount[] | null
    getCompanyList: Page<{ id: number; name: string | null }> | null
    getAlipayAccountList: { value: Named['id']; name: string | null }[] | null
    getApproveProcessApplyList: Page<ApplicationRow>
    getProcessByType: { id: number; description: string | null }[] | null
    getParameterByCode: ParameterValue[] | null
    /**
     * The entries are `unknown`, so code that reads more than their number has to narrow them
     * first.
     */
    getEmployeeTodoListA: { list: unknown[] | null; flag: number | null } | null
    getRescindApprovalDetails: { fileInfo: Pictured; list: Page<InvoicedShare> | null } | null
    getPerformanceObjection: { transactionReport: DealReport | null; fileInfo: Pictured }
    searchEmployeeLogVacation: MeetingLeaveFacts | null
    /** `useApplication<Detail>` tells what a kind adds. */
    getReimbursementDetail: ProcessApplyDetail
    getReimbursementDetail1: ProcessApplyDetail
  }
}

/**
 * The first group are values to show, of whatever type `Value` allows; the second are numbers or
 * null, fit for comparing with codes.
 */
export type InvoicedShare = Record<'distributionDescribe' | 'employeeName' | 'transactionNo' | 'houseName' | 'amount', Value> &
  Record<'transactionReportId' | 'costStatus' | 'dealType', number | null>

/** Leave from one meeting, which has codes of its own. */
export type MeetingLeaveFacts = { approveStatus: Code<typeof meetingLeaveStates> | null } & Record<
  'logName' | 'actualTime' | 'logLocation' | 'applyName' | 'vocationReason' | 'approveAvatar' | 'approveName',
  string | null
>

/**
 * Keeps `id` and `disabled` of `Named`, but has `bank` and `account` in place of a name.
 */
type BankAccount = Omit<Named, 'name'> & { bank: string | null; account: string | null }

export interface Named {
  /**
   * Number or text, so a strict comparison of ids from two sources can fail: 7 is not '7'.
   */
  id: number | string
  name: string | null
  disabled?: boolean | null
}
