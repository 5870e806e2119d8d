/*
 * Finds the members of a department by name, with an empty name unless the caller gives one, and
 * returns an empty list when the answer holds none.
 */
import { api } from '@/api'

export interface Member {
  id: number
  name: string | null
  deptId: number
  deptName: string | null
  type: number | null
  star: number | null
  url: string | null
}

export const membersOf = async (deptId: unknown, empName = '') =>
  (await api.searchEmployeeNameByDeptId({ empName, deptId })).data?.children ?? []
