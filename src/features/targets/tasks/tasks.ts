/** What every list of tasks has. An agent's task is named by `taskName`, a department's by `task`. */
export interface CountedTask {
  taskName?: string | null
  task?: string | null
  /** The target; 0 or missing means that the task is no part of it. */
  num?: number | null
  /** How many are done. */
  scheduleNum?: number | null
}

/** Further fields go back to the server as they came. */
export interface WeekTargetTask extends CountedTask {
  /** The task's id. */
  type: number
  /** Work points for each one done. */
  point: number | null
}

export interface WeekTargetGroup {
  bigTaskType: string | null
  taskType: number | null
  targetList: WeekTargetTask[] | null
}

export interface DepartmentWeekTask extends CountedTask {
  taskId: number
  unit?: string | null
}

export const nameOf = ({ taskName, task }: CountedTask): string => taskName ?? task ?? ''

export const counted = <T extends CountedTask>(tasks: T[] | null | undefined): T[] => (tasks ?? []).filter(({ num }) => num)

export const countedIn = (groups: WeekTargetGroup[] | null | undefined): WeekTargetTask[] =>
  (groups ?? []).flatMap(({ targetList }) => counted(targetList))

export const isReached = ({ scheduleNum, num }: CountedTask): boolean => (scheduleNum ?? 0) >= (num ?? 0)

/** "1/5" */
export const progressText = ({ scheduleNum, num }: CountedTask): string => `${scheduleNum ?? 0}/${num ?? 0}`
