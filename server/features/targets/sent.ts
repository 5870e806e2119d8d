import { refuse, type Call } from '../../core'
import type { Aim, Counts } from './targets'
import { tasks } from './tasks'

export type Sent = Record<string, unknown>

/** The records of a list that the app has sent. */
export function sentRows(call: Call, field: string): Sent[] {
  const rows = call.listIn<Sent | null>(field)
  return rows.every((row) => row !== null && typeof row === 'object') ? rows : refuse(`${field}格式错误`)
}

function amountIn(value: unknown): number {
  const amount = Number(value ?? 0)
  return Number.isFinite(amount) && amount >= 0 ? amount : refuse('目标须为不小于0的数字')
}

export const sentAim = (people: unknown, commission: unknown): Aim => ({ people: amountIn(people), commission: amountIn(commission) })

export function sentCounts(rows: Sent[]): Counts {
  const counts: Counts = {}
  for (const row of rows) {
    const { taskId } = tasks.find((task) => task.taskId === Number(row.taskId)) ?? refuse('没有这项任务')
    const num = amountIn(row.num)
    if (!Number.isInteger(num)) refuse('任务数量须为整数')
    if (num) counts[taskId] = num
  }
  return counts
}

/** What all rows of one list have to agree on: whose target it is, and of which week. */
export function sharedBy(rows: Sent[], field: string): string {
  const [value = '', ...others] = new Set(rows.map((row) => String(row[field] ?? '')))
  return others.length ? refuse(`${field}不一致`) : value
}
