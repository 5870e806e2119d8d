import type { Value } from '@/runtime/text/values'
import type { Deputy } from './leave/deputy'
import type { LeaveListItem, LeaveType } from './leave/leaves'
import type { AttendanceGroup } from './places/groups'
import type { AttendanceDayRecord } from './statistics/days'
import type { TeamAttendanceRow } from './statistics/members'
import type { MonthlyPunchSummary } from './statistics/summary'

declare module '@/api/replies' {
  interface Replies {
    attendanceRecord: MonthlyPunchSummary | null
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
  }
}

export interface AttendanceRule {
  groupName: string | null
  workShift: Record<'shiftName' | 'workShift' | 'closingTime', string | null>[] | null
  address: { site: string | null; range: number | null }[] | null
}

export type LeaveState = Partial<Record<'vacationStatus' | 'businessTripStatus' | 'makeUpStatus', Value>>
