import { counted, type WeekTargetGroup, type WeekTargetTask } from '../tasks/tasks'

/** The short video: every week has at least one, and it makes no target by itself. */
const videoTask = 21

export const leastOf = ({ type }: WeekTargetTask): number => (type === videoTask ? 1 : 0)

/** The groups as the form holds them, each task marked with whose it is and of which week. */
export const prepared = (groups: WeekTargetGroup[], marks: { employeeId: string; date: string; endDate: string }) =>
  groups.map(({ bigTaskType, taskType, targetList }) => ({
    title: bigTaskType ?? '',
    isOpen: taskType === 1,
    tasks: (targetList ?? []).map((task) => ({ ...task, ...marks, taskId: task.type, num: task.num || leastOf(task) })),
  }))

export const isTarget = (tasks: WeekTargetTask[]): boolean => counted(tasks).some(({ type }) => type !== videoTask)

/** All tasks are saved, the counted ones first. */
export const inSavingOrder = (tasks: WeekTargetTask[]): WeekTargetTask[] => [...counted(tasks), ...tasks.filter(({ num }) => !num)]
