import { taskLevels, taskPartStates } from '@/api/codes/work-logs'
import { importanceList2, textOf } from '../log-form-options'
import { dayOf, type TaskDetail } from '../occurrence'
import { endsTooEarly } from '../time-texts'

/** How a part of a task stands, by `detailTaskStatus`. */
export const partStates = {
  [taskPartStates.underWay]: { text: '进行中', tag: 'blue' },
  [taskPartStates.completionInReview]: { text: '完成审批中', tag: 'gold' },
  [taskPartStates.done]: { text: '已完成', tag: 'green' },
  [taskPartStates.delayInReview]: { text: '延期审批中', tag: 'gold' },
}

/** A part of a task in the editor. */
export type TaskRow = Omit<TaskDetail, 'level' | 'detailTaskStatus'> & { level: TaskDetail['level'] | '' }

export const levelOf = (level: TaskRow['level']): number =>
  level === taskLevels.normal || level === taskLevels.urgent ? level : taskLevels.veryUrgent

/**
 * Until the server numbers it, a new row is known by its place. That number must be no other row's, nor that of a saved
 * part, which the server would take it for.
 */
export function newRow(rows: TaskRow[], saved: TaskRow[]): TaskRow {
  const taken = new Set([...rows, ...saved].map((row) => row.id))
  let id = rows.length + 1
  while (taken.has(id)) id++
  return {
    id,
    executorId: 0,
    detailTaskName: '',
    startTime: '',
    endTime: '',
    level: '',
    description: '',
    executorName: '',
    expireDeductAmount: '',
  }
}

/** Answers why the day can't be taken. `last` is the end of the task. */
export function setDay(row: TaskRow, field: 'startTime' | 'endTime', day: string, last: string | null | undefined): string | undefined {
  if (last && day > dayOf(last)) return field === 'startTime' ? '开始时间超出范围' : '结束时间超出范围'
  const [startTime, endTime] = field === 'startTime' ? [day, row.endTime] : [row.startTime, day]
  if (startTime && endTime && dayOf(startTime) > dayOf(endTime)) return endsTooEarly
  row[field] = day
  return undefined
}

/** A row as its head has edited it, with the progress that its part has made by now. */
export function rowToSend(row: TaskRow, saved: TaskDetail[], logId: string | undefined) {
  const part = saved.find(({ id }) => id === row.id)
  const progress = part && {
    detailTaskStatus: part.detailTaskStatus,
    extensionTime: part.extensionTime,
    actualCompleteTime: part.actualCompleteTime,
  }
  return { ...row, ...progress, logId, showLevel: textOf(importanceList2, row.level) }
}

const marksOf = ({ detailTaskName, executorId, startTime, endTime, description }: TaskRow) =>
  [detailTaskName, executorId, dayOf(startTime), dayOf(endTime), description].map((mark) => String(mark ?? '').trim()).join('\n')

/** Gives rows that were `sent` without an answer, and have arrived, the numbers that they have got. */
export function numberArrived(rows: TaskRow[], sent: TaskRow[], saved: TaskDetail[]): void {
  for (const row of rows) {
    const before = !saved.some(({ id }) => id === row.id) && sent.find(({ id }) => id === row.id)
    const arrived = before && saved.find((part) => marksOf(part) === marksOf(before) && !rows.some(({ id }) => id === part.id))
    if (arrived) row.id = arrived.id
  }
}

/** How the day on which a part was done lies to its end. */
export function completionTag({ actualCompleteTime, endTime }: TaskDetail): { text: string; look: string } | undefined {
  const [done, due] = [dayOf(actualCompleteTime), dayOf(endTime)]
  if (!due || done === due) return undefined
  return done < due ? { text: '提前', look: 'green' } : { text: '延期', look: 'red' }
}
