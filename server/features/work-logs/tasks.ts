import { nameOf } from '../../common/people/people'
import { answer, table, type Row } from '../../core'

/** One part of a task, done by one colleague. */
export interface TaskDetail {
  id: number
  detailTaskName: string
  executorId: number
  /** Days. */
  startTime: string
  endTime: string
  /** 1 "普通", 2 "紧急", 3 "非常紧急" */
  level: 1 | 2 | 3
  description: string
  expireDeductAmount: number
  /** 0 in progress, 1 completion awaiting approval, 2 done, 3 delay awaiting approval */
  detailTaskStatus: 0 | 1 | 2 | 3
  extensionTime?: string
  actualCompleteTime?: string
}

/** A task that its head splits among colleagues. */
export interface Task extends Row {
  logName: string
  logContent: string
  headId: number
  logTimeSingleStart: string
  logTimeSingleEnd: string
  taskExpireAmount: number
  /** 1 not dispatched, 2 dispatched, 3 closed */
  taskStatus: 1 | 2 | 3
  details: TaskDetail[]
}

export const tasks = table<Task>('tasks', { from: 625_001 })

/** Ends what was asked for about a part: it is done, has more time, or goes on as before. */
export function finishDetail(id: number, result: Pick<TaskDetail, 'extensionTime' | 'actualCompleteTime'>): void {
  const detail = tasks
    .all()
    .flatMap((one) => one.details)
    .find((one) => one.id === id)
  if (detail) Object.assign(detail, result, { detailTaskStatus: result.actualCompleteTime ? 2 : 0 })
}

const withT = (text: string) => text.replace(' ', 'T')

const view = ({ details, headId, taskExpireAmount, ...task }: Task) => ({
  employeeTodoLog: {
    ...task,
    logTimeSingleStart: withT(task.logTimeSingleStart),
    logTimeSingleEnd: withT(task.logTimeSingleEnd),
    meetingHeads: [{ id: headId, name: nameOf(headId) }],
    employeeTodoLogDonate: { taskExpireAmount },
  },
  employeeTodoLogTaskDetailList: details.map((one) => ({ ...one, logId: task.id, executorName: nameOf(one.executorId) })),
})

answer({
  /** One task, or those that the one who asks leads or works on. */
  getTask(call) {
    const { me } = call
    const id = call.number('taskId')
    if (id) return tasks.where((one) => one.id === id).map(view)
    const mine = ({ headId, details }: Task) => headId === me.id || details.some((one) => one.executorId === me.id)
    return tasks.where((one) => one.taskStatus !== 3 && mine(one)).map(view)
  },
})
