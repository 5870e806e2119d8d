/*
 * Describes a broker's salary for one month and chooses the label and look for its state.
 */
import { salaryStates } from '@/api/codes/wallet'
import type { Value } from '@/runtime/text/values'

export interface BrokerSalaryRecord extends Record<'attendanceDays' | 'totalPoint' | 'payrollPayable' | 'netSalary', Value> {
  id: number
  /** "2026-05" */
  date: string | null
  deptName: string | null
  name: string | null
  status: number | null
  /** The id of its picture. */
  invoice: Value
}

export function salaryTag({ status }: BrokerSalaryRecord): [text: string, look?: string] {
  if (status === salaryStates.toConfirm) return ['待确认', 'gold']
  // Any other state, null included, counts as unfinished and gets no look.
  return status === salaryStates.confirmed ? ['已确认', 'green'] : ['未完善']
}
