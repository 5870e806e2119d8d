/*
 * Reads the head counts of a department and its children out of a reply whose keys carry the data,
 * and ranks departments by number. `readHeadCounts` flattens the reply and splits totals from
 * departments; `fullTimeOnly` then derives a second result from the first without altering it.
 * Both go through `withTotals`, so `sum` agrees with the `totals` beside it.
 */
import type { Gaps } from '@/runtime/text/values'
import { totalOf } from '../figures'

interface RoleRow {
  roleName: string
  roleNum: number
}

export interface DeptHeadCount {
  deptId: string
  deptName: string
  cityId: string
  deptType: string
  sum: number
  data: RoleRow[]
}

export interface HeadCounts {
  /** By the name of the role. */
  totals: Record<string, number>
  sum: number
  departments: DeptHeadCount[]
}

/** The totals come under the key "统计", each child department under "id:name:city:type". */
export type HeadCountReply = Record<string, (Gaps<RoleRow> | Record<string, number | null>)[] | null>[]

export const noHeads: HeadCounts = { totals: {}, sum: 0, departments: [] }

const roleOrder = ['子公司总经理', '业务副总', '总监', '加盟店东', '独立经纪人', '自由经纪人', '全民经纪人']
const partTime = ['自由经纪人', '全民经纪人']

/**
 * "副总" is tried first, so a role that contains both words, such as "副总经理", becomes "副总".
 */
const shortName = (role: string) => ['副总', '总经理'].find((word) => role.includes(word)) ?? role

/**
 * "7:A:B:3:2" gives the id 7, the name "A:B", the city 3 and the type 2. A key of another shape
 * becomes the name as a whole, with the other parts empty.
 */
function departmentOf(key: string, reply: Gaps<RoleRow>[]): DeptHeadCount {
  // A name may hold colons of its own.
  const [, deptId = '', deptName = key, cityId = '', deptType = ''] = /^([^:]*):(.*):([^:]*):([^:]*)$/.exec(key) ?? []
  const rows = reply.flatMap(({ roleName, roleNum }) => (roleName ? { roleName, roleNum: roleNum ?? 0 } : []))
  // Sorting has to come before shortening, because `roleOrder` holds the long names. The row "总人数"
  // supplies `sum` and is kept out of `data`, where it would count everybody twice.
  const data = rows
    .filter(({ roleName }) => roleName !== '总人数')
    .sort((one, other) => roleOrder.indexOf(one.roleName) - roleOrder.indexOf(other.roleName))
    .map((row) => ({ ...row, roleName: shortName(row.roleName) }))
  return { deptId, deptName, cityId, deptType, sum: rows.find(({ roleName }) => roleName === '总人数')?.roleNum ?? 0, data }
}

const withTotals = (roles: [string, number][], departments: DeptHeadCount[]): HeadCounts => ({
  totals: Object.fromEntries(roles),
  sum: totalOf(roles, ([, heads]) => heads),
  departments,
})

/** Nothing when the reply has no totals. */
export function readHeadCounts(reply: HeadCountReply | null): HeadCounts | undefined {
  const entries = (reply ?? []).flatMap((one) => Object.entries(one ?? {}))
  // The totals are one object of role and number in the first row, unlike the departments' lists
  // of rows.
  const totals = entries.find(([key]) => key === '统计')?.[1]?.[0]
  if (!totals) return undefined
  return withTotals(
    Object.entries(totals).map(([role, heads]) => [role, Number(heads) || 0]),
    entries.filter(([key]) => key !== '统计').map(([key, rows]) => departmentOf(key, (rows ?? []) as Gaps<RoleRow>[])),
  )
}

export const fullTimeOnly = ({ totals, departments }: HeadCounts): HeadCounts =>
  withTotals(
    Object.entries(totals).filter(([role]) => !partTime.includes(role)),
    departments.map((department) => {
      const data = department.data.filter(({ roleName }) => !partTime.includes(roleName))
      // The reply's own sum includes part-timers, so it is added up again from the rows that
      // remain.
      return { ...department, data, sum: totalOf(data, ({ roleNum }) => roleNum) }
    }),
  )

export interface Ranked {
  name: string
  num: number
}

/**
 * `toSorted` returns a new list and leaves the caller's order alone.
 */
export const ranked = (entries: Ranked[]): Ranked[] => entries.toSorted((one, other) => other.num - one.num)

/** A department's growth stands under the first key with a colon, which ends with its name. */
export const growthRanking = (reply: Record<string, number | null>[] | null): Ranked[] =>
  ranked(
    (reply ?? []).flatMap((one) => {
      const key = Object.keys(one).find((name) => name.includes(':'))
      // The last part of the key is the name; a missing number ranks as 0, and an object without
      // such a key is dropped.
      return key ? { name: key.split(':').at(-1)!, num: one[key] ?? 0 } : []
    }),
  )
