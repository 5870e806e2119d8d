/*
 * Loads how departments and agents did on their week targets and brings differing replies into one
 * shape of totals, departments and agents. Both loaders end in `completionIn`, which makes missing
 * lists empty, so a screen can go through them without checks. A reply without data counts as an
 * empty one.
 */
import { api } from '@/api'
import { completions } from '@/api/codes/targets'
import type { TargetState } from '../state'
import type { CountedTask } from '../tasks/tasks'

export interface Tally {
  completeNum?: number | null
  noCompleteNum?: number | null
  /** Agents with a week target. */
  total?: number | null
}

export interface DepartmentTally extends Tally {
  id: number
  deptName: string | null
}

interface AgentRow {
  employeeName: string | null
  flag: number | null
  map: { task: string | null; scheduleNum: number | null; total: number | null }[] | null
}

export interface Reply extends Tally {
  completeTotal?: number | null
  noCompleteTotal?: number | null
  departmentList?: DepartmentTally[] | null
  employeeList?: AgentRow[] | null
}

interface Query {
  deptId: string
  startDate: string
  endDate: string
}

function agentOf({ employeeName, flag, map }: AgentRow): { name: string; state?: TargetState; tasks: CountedTask[] } {
  const tasks = (map ?? []).map(({ task, scheduleNum, total }) => ({ task, scheduleNum, num: total }))
  // The flag decides first. Without either code, an agent who has tasks gets no state, and one
  // without tasks counts as 未设置.
  const state = flag === completions.completed ? '已完成' : flag === completions.missed ? '未完成' : tasks.length ? undefined : '未设置'
  return { name: employeeName ?? '', state, tasks }
}

function completionIn(reply: Reply) {
  const { completeTotal, noCompleteTotal, total, departmentList, employeeList } = reply
  // The presence of `employeeList`, even an empty one, decides which fields hold the totals:
  // `completeNum` with it, `completeTotal` without.
  const totals: Tally = employeeList ? reply : { completeNum: completeTotal, noCompleteNum: noCompleteTotal, total }
  return { totals, departments: departmentList ?? [], agents: (employeeList ?? []).map(agentOf) }
}

export const loadCompletion = async (query: Query) => completionIn((await api.getDepartmentTargetComplete({ ...query })).data ?? {})

/** The same figures by two operations: the agents are asked for where no departments lie below. */
export async function loadOverview(query: Query) {
  const { data: above } = await api.getEmployeeDepartment({ ...query })
  // An empty list falls through just like a missing one. The second operation takes no `endDate`.
  if (above?.departmentList?.length) return completionIn(above)
  const { deptId, startDate } = query
  return completionIn((await api.getDeptEmployeeWeekTarget({ deptId, startDate })).data ?? {})
}
