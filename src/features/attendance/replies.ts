/*
 * Tells the typed API what the data of each attendance reply looks like, by adding to the
 * `Replies` interface of `@/api/replies`. The keys are operation names, so a call such as
 * `api.findWorkAttendanceMessage()` gets its data type from here. It holds types alone and leaves
 * nothing at run time, so a wrong entry shows up only when a real reply differs.
 */
import type { ProcessStep } from '@/controls/reviews/process'
import type { Value } from '@/runtime/text/values'
import type { Deputy } from './leave/deputy'
import type { LeaveListItem, LeaveType, Span } from './leave/leaves'
import type { FieldRecord } from './make-up/field-kinds'
import type { AttendanceGroup } from './places/groups'
import type { WorkAttendanceMessage } from './punch/punch-rules'
import type { AttendanceDayRecord } from './statistics/days'
import type { TeamAttendanceRow } from './statistics/members'
import type { MonthlyPunchSummary } from './statistics/summary'

/**
 * This merges with the existing interface instead of replacing it, which works because the imports
 * above make this file a module.
 */
declare module '@/api/replies' {
  interface Replies {
    getReportRecord: FieldRecord[] | null
    getReTakeLookRecord: FieldRecord[] | null
    getSignRecord: FieldRecord[] | null
    getTakeLookRecord: FieldRecord[] | null
    getAfterSalesRecord: FieldRecord[] | null
    attendanceRecord: MonthlyPunchSummary | null
    /**
     * Both the wrapper and its list can be null, so callers have to guard both levels.
     */
    findAttendanceMessage: { list: TeamAttendanceRow[] | null } | null
    findAttendanceRecord: { dateRecord: AttendanceDayRecord[] | null } | null
    findEmpType: Deputy | null
    findLeaveRecordList: LeaveListItem[] | null
    findNewVacationAdministration: { list: LeaveType[] | null } | null
    findWorkAttendance: { list: AttendanceGroup[] | null } | null
    getLeaderInfo: Record<'deptName' | 'empName' | 'url', string | null> | null
    whetherFace: string | null
    findAttendanceRule: AttendanceRule | null
    findLeaveState: LeaveState | null
    findWorkAttendanceMessage: { workAttendanceMessage: WorkAttendanceMessage | null } | null
    /**
     * The leave and its review steps come in one reply, and either can be null without the other.
     */
    findLeaveRecord: { leaveRecord: { list: LeaveOnCard[] | null } | null; applyStep: ProcessStep[] | null } | null
    queryLeaveDetails: LeaveDetailRow[] | null
  }
}

interface AttendanceRule {
  groupName: string | null
  workShift: Record<'shiftName' | 'workShift' | 'closingTime', string | null>[] | null
  address: { site: string | null; range: number | null }[] | null
}

/**
 * A state can be left out altogether, and one that is there may be a number or text.
 */
export type LeaveState = Partial<Record<'vacationStatus' | 'businessTripStatus' | 'makeUpStatus', Value>>

export type LeaveOnCard = Record<'name' | 'days' | 'startTime' | 'endTime' | 'leaveType' | 'remarks', Value> & {
  /**
   * Unlike the fields above, this one is declared as a number, so it can be compared with numeric
   * codes without conversion.
   */
  approverStatus: number | null
}

/** One for each reviewer; what is the leave's own stands in all of them. */
type LeaveDetailRow = Span &
  Record<'ename' | 'applyTime' | 'postion' | 'vname' | 'approveAvatar' | 'approvalName', string | null> &
  Record<'status' | 'days', number | null>
