import { taskGroupTypes, videoTask } from '@/api/codes/targets'
import { counted, type WeekTargetGroup, type WeekTargetTask } from '../tasks/tasks'

export const leastOf = ({ type }: WeekTargetTask): number => (type === videoTask ? 1 : 0)

/** The groups as the form holds them, each task marked with whose it is and of which week. */
export const prepared = (groups: WeekTargetGroup[], marks: { employeeId: string; date: string; endDate: string }) =>
  groups.map(({ bigTaskType, taskType, targetList }) => ({
    title: bigTaskType ?? '',
    isOpen: taskType === taskGroupTypes.customers,
    tasks: (targetList ?? []).map((task) => ({ ...task, ...marks, taskId: task.type, num: task.num || leastOf(task) })),
  }))

export const isTarget = (tasks: WeekTargetTask[]): boolean => counted(tasks).some(({ type }) => type !== videoTask)

/**
 * All tasks are saved, so what somebody else has set since the form opened must not be wiped out: a count that was not
 * changed here takes the new one. Gives the tasks with news; `known` are the counts that the server had, by task.
 */
export function takeNews(tasks: WeekTargetTask[], known: Map<number, number>, latest: WeekTargetGroup[]): WeekTargetTask[] {
  const stored = new Map(latest.flatMap(({ targetList }) => (targetList ?? []).map((task) => [task.type, task.num || leastOf(task)])))
  return tasks.filter((task) => {
    const [before, now] = [known.get(task.type), stored.get(task.type)]
    if (now === undefined || now === before) return false
    if (task.num === before) task.num = now
    known.set(task.type, now)
    return true
  })
}

/** All tasks are saved, the counted ones first. */
export const inSavingOrder = (tasks: WeekTargetTask[]): WeekTargetTask[] => [...counted(tasks), ...tasks.filter(({ num }) => !num)]
