import type { Code } from '../../../src/api/codes/code'
import { table, timeText, type Row } from '../../core'

export const changeKinds = { role: 1, post: 2, state: 3, department: 4, relation: 5 } as const

/** A step in an employee's career, in the words of its day. */
interface EmployeeChange extends Row {
  empId: number
  type: Code<typeof changeKinds>
  changeFrom: string
  changeInfo: string
  /** When it changed. */
  recordData: string
}

export const employeeChanges = table<EmployeeChange>('employeeChanges', { from: 2_600_001 })
export const changesOf = employeeChanges.by((one) => one.empId)

/** `noteChange(id, 'role', { from: '自由经纪人', to: '独立经纪人' }, now)`. What stayed as it was is not noted. */
export function noteChange(empId: number, kind: keyof typeof changeKinds, { from, to }: { from: string; to: string }, now: Date): void {
  if (from !== to) employeeChanges.add({ empId, type: changeKinds[kind], changeFrom: from, changeInfo: to, recordData: timeText(now) })
}
