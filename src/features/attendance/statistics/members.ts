import type { Value } from '@/runtime/text/values'

/** A member of the team, with his normal and his abnormal days of a month. */
export interface TeamAttendanceRow {
  employeeId?: Value
  employeeName?: string | null
  deptName?: string | null
  ava?: string | null
  normal?: Value
  notCheckedDays?: Value
}
