/*
 * Brings the two shapes of an attendance reply to one summary and lays its counts out as cells,
 * table cells and chart slices. summaryOf takes totals from departments or counts people by
 * status, and withRate adds the rate in both cases. The cells and the tab lists match by position,
 * so a change in the order of one needs the same change in the other.
 */
import { attendanceResults } from '@/api/codes/dashboards'
import { answered } from '@/controls/figures/answered'
import type { FigureCell } from '@/controls/figures/FigureCells.vue'
import { rateText } from '@/runtime/text/rates'
import type { Gaps } from '@/runtime/text/values'
import { totalOf, type Member } from '../figures'

const kinds = ['qualifiedNum', 'unQualifiedNum', 'workLateNum', 'defectNum', 'absenteeismNum', 'vacation'] as const

export type Attendance = Gaps<Record<(typeof kinds)[number], number> & { rate: string | number }>
export type DepartmentAttendance = Attendance & Gaps<{ deptId: number; deptName: string }>
type EmployeeAttendance = Member & Gaps<{ status: number }>

/** The departments below; of one that has none, its people. */
export type AttendanceReply = DepartmentAttendance[] | Gaps<{ employeeWorkAttendanceRecord: EmployeeAttendance[] }> | null

interface Summary {
  total: Attendance
  departments?: DepartmentAttendance[]
  employees?: EmployeeAttendance[]
}

/**
 * Replaces any rate that came along; a missing count goes in as 0.
 */
const withRate = (total: Attendance): Attendance => ({ ...total, rate: rateText(total.qualifiedNum ?? 0, total.unQualifiedNum ?? 0) })

export function summaryOf(reply: AttendanceReply): Summary {
  // An empty array counts as departments too, while null ends up below as an empty list of
  // employees.
  if (Array.isArray(reply)) {
    // The rate isn't among the kinds: it is worked out from the totals, not from the rates of the
    // departments.
    const total = Object.fromEntries(kinds.map((kind) => [kind, totalOf(reply, (row) => row[kind])]))
    return { total: withRate(total), departments: reply }
  }
  const employees = reply?.employeeWorkAttendanceRecord ?? []
  // Someone with any other status is in neither count: normal, normal, abnormal and one without a
  // status give 2 and 1.
  const [qualifiedNum, unQualifiedNum] = [attendanceResults.normal, attendanceResults.abnormal].map(
    (wanted) => employees.filter(({ status }) => status === wanted).length,
  )
  return { total: withRate({ qualifiedNum, unQualifiedNum }), employees }
}

const anomalies = (counts?: Attendance) => [
  { label: '迟到人数', value: answered(counts, 'workLateNum') },
  { label: '未打卡', value: answered(counts, 'defectNum') },
  { label: '旷工', value: answered(counts, 'absenteeismNum') },
]
const leave = (counts?: Attendance) => ({ label: '请假', value: answered(counts, 'vacation') })

/** Of people it is only known whether something was wrong, not what: their counts have no `parts`. */
export const cellsOf = (counts?: Attendance, parts = true): FigureCell[] => [
  { label: '考勤正常', value: answered(counts, 'qualifiedNum') },
  { label: '考勤异常', value: answered(counts, 'unQualifiedNum'), parts: parts ? anomalies(counts) : undefined },
  { label: '出勤率', value: answered(counts, 'rate') },
  ...(parts ? [leave(counts)] : []),
]

/** The tab behind each of these cells. */
export const tabOfCell = [0, 1, 0, 2]

/** In a table, what the anomalies are made of comes last. */
export function rowCellsOf(counts: Attendance): FigureCell[] {
  // Relies on the order in cellsOf, and on its default parts, without which there is no fourth
  // cell.
  const [normal, abnormal, rate, onLeave] = cellsOf(counts)
  return [normal!, rate!, onLeave!, abnormal!]
}
/**
 * The values of tabOfCell in the order of rowCellsOf: normal 0, rate 0, leave 2, abnormal 1.
 */
export const tabOfRowCell = [0, 0, 2, 1]

/**
 * The anomalies appear by their parts and not as a sum, which would count them twice. A missing
 * count becomes 0.
 */
export const slicesOf = (total: Attendance) =>
  [{ label: '考勤正常', value: total.qualifiedNum }, ...anomalies(total), leave(total)].map(({ label, value }) => ({
    name: label,
    data: [value ?? 0],
  }))
