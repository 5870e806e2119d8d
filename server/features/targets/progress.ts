import { product, rounded } from '../../../src/runtime/text/money'
import { weekOf } from '../../common/figures/figures'
import { countedIn, everBelow } from '../../common/people/people'
import { count, countEach, toDate, type Range } from '../../core'
import { weekTargets, type Aim, type Counts } from './targets'
import { tasks, type Task } from './tasks'

const targetsOfWeek = weekTargets.by((one) => one.week)

/** The target of an employee for the week that begins on the Monday `week`. */
export const weekTargetOf = (employeeId: number, week: string) => targetsOfWeek(week).find((one) => one.employeeId === employeeId)

/** How often an employee, or the people of a franchise store, have done a task. */
export type Done = (task: Task, id: number) => number

/** The work of a week, by employee. Each task is counted once for everybody, when it is first asked for. */
export function doneIn(week: string, of?: Parameters<typeof countEach>[2]): Done {
  const { from, to } = weekOf(toDate(week))
  const counted = new Map<Task, Map<number, number>>()
  return (task, id) => {
    if (!counted.has(task)) counted.set(task, countEach(task.measure, { from, to }, of))
    return counted.get(task)!.get(id) ?? 0
  }
}

/** The same by the store that it was done in. */
export const doneByStores = (week: string): Done => doneIn(week, (id, moment) => countedIn(id, moment)[0]?.id)

export const aimedAt = (counts: Counts = {}): Task[] => tasks.filter(({ taskId }) => counts[taskId])

/**
 * Whether an employee has done every task of his target as often as he meant to; nothing when he has none for the week
 * that begins on the Monday `week`. Whoever asks for many people passes one `doneIn(week)`.
 */
export function completedWeek(employeeId: number, week: string, done = doneIn(week)): boolean | undefined {
  const counts = weekTargetOf(employeeId, week)?.counts
  return counts && aimedAt(counts).every((task) => done(task, employeeId) >= counts[task.taskId]!)
}

/** What everybody in a department and below it has reached in some days. */
export function achievedBy(deptId: number, { from, to }: Range): Aim {
  const range = { from, to, who: everBelow(deptId) }
  return { people: count('joined', range), commission: rounded(product(count('performance', range), 0.0001)) }
}
