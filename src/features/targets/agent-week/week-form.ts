import { taskGroupTypes, videoTask } from '@/api/codes/targets'
import { counted, type WeekTargetGroup, type WeekTargetTask } from '../tasks/tasks'

export const leastOf = ({ type }: WeekTargetTask): number => (type === videoTask ? 1 : 0)

/** The tasks of all groups as the form holds them, each marked with whose it is and of which week. */
export const tasksIn = (groups: WeekTargetGroup[], marks: { employeeId: string; date: string; endDate: string }) =>
  groups.flatMap(({ targetList }) =>
    (targetList ?? []).map((task) => ({ ...task, ...marks, taskId: task.type, num: task.num || leastOf(task) })),
  )

/** What stands over the tasks of a group, by their `type`. */
export const headsOf = (groups: WeekTargetGroup[]) =>
  groups.map(({ bigTaskType, taskType, targetList }) => ({
    title: bigTaskType ?? '',
    isOpen: taskType === taskGroupTypes.customers,
    types: (targetList ?? []).map(({ type }) => type),
  }))

export const isTarget = (tasks: WeekTargetTask[]): boolean => counted(tasks).some(({ type }) => type !== videoTask)

/** All tasks are saved, the counted ones first. */
export const inSavingOrder = (tasks: WeekTargetTask[]): WeekTargetTask[] => [...counted(tasks), ...tasks.filter(({ num }) => !num)]
