import type { Code } from '@/api/codes/code'
import { poolLists } from '@/api/codes/customers'
import { store } from '@/store/fields'

/** A customer who lies, or lay, in a public pool. */
export interface PoolCustomerRow {
  id: number
  name: string | null
  grade: string | null
  /** The word itself. */
  trade: string | null
  importDate: string | null
  deptName: string | null
  remark: string | null
  /** Who put him there. */
  importEmployeeId: number
  importEmployeeName: string | null
  /** Who has him by now; 0 is nobody. */
  followEmployeeId: number
}

export const poolKinds = { 全部公客: '', 我录入的: poolLists.ownEntries, 我可领取的: poolLists.claimable } as const

export interface PoolFilter {
  /** The pool; "" for all that the agent sees. */
  deptId: number | ''
  follow: Code<typeof poolKinds>
  sort: number | ''
}

export const isFree = ({ followEmployeeId }: PoolCustomerRow): boolean => followEmployeeId === 0

/** Whoever put a customer into the pool distributes him; anybody else claims him. */
export const isOwnEntry = ({ importEmployeeId }: PoolCustomerRow): boolean => importEmployeeId === Number(store.employeeId)
