/*
 * Holds the tasks that a head splits into parts, and the calls that read, dispatch and edit them.
 * Both writing calls pass through `ledTask`, which checks that the caller leads the task and that
 * it is in the expected state, and then through `dispatch`, which replaces the whole list of
 * parts. `finishDetail` changes a single part apart from these calls, once a request about it has
 * ended.
 */
import type { Code } from '../../../src/api/codes/code'
import { taskLevels, taskPartStates, taskStates } from '../../../src/api/codes/work-logs'
import { employees, nameOf } from '../../common/people/people'
import { answer, refuse, table, type Call, type Row } from '../../core'
import { withT } from './work-logs.view'

/** One part of a task, done by one colleague. */
export interface TaskDetail {
  id: number
  detailTaskName: string
  executorId: number
  /** Days. */
  startTime: string
  endTime: string
  level: Code<typeof taskLevels>
  description: string
  expireDeductAmount: number
  detailTaskStatus: Code<typeof taskPartStates>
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
  taskStatus: Code<typeof taskStates>
  details: TaskDetail[]
}

export const tasks = table<Task>('tasks', { from: 625_001 })

/** Ends what was asked for about a part: it is done, has more time, or goes on as before. */
export function finishDetail(id: number, result: Pick<TaskDetail, 'extensionTime' | 'actualCompleteTime'>): void {
  const detail = tasks
    .all()
    .flatMap((one) => one.details)
    .find((one) => one.id === id)
  // An `actualCompleteTime` means done; an `extensionTime` or an empty result puts the part back
  // under way. An unknown id changes nothing.
  if (detail) Object.assign(detail, result, { detailTaskStatus: result.actualCompleteTime ? taskPartStates.done : taskPartStates.underWay })
}

/**
 * Keyed by the state the task is in, not the one the call wanted: editing an undispatched task
 * gives the first text.
 */
const notThen = {
  [taskStates.undispatched]: '任务尚未派发',
  [taskStates.dispatched]: '任务已派发，请刷新后编辑',
  [taskStates.closed]: '任务已结束',
}

function ledTask(id: unknown, taskStatus: Task['taskStatus'], call: Call): Task {
  const task = tasks.get(id) ?? refuse('任务不存在')
  if (task.headId !== call.me.id) refuse('只有负责人可以派发任务')
  return task.taskStatus === taskStatus ? task : refuse(notThen[task.taskStatus])
}

function partOf(row: Call, task: Task) {
  const [startTime, endTime] = ['startTime', 'endTime'].map((name) => row.day(name).slice(0, 10) || refuse('请选择时间')) as [
    string,
    string,
  ]
  if (endTime < startTime) refuse('结束时间不能早于开始时间')
  // Text comparison lets the last day through: `2025-03-08` sorts before `2025-03-08 23:59:59`,
  // being its prefix.
  if (endTime > task.logTimeSingleEnd) refuse('结束时间超出范围')
  // Text that is no number becomes NaN, which fails the `>= 0` test below and is refused; an empty
  // text counts as 0.
  const expireDeductAmount = Number(row.text('expireDeductAmount'))
  return {
    detailTaskName: row.need('detailTaskName', '请输入任务名称'),
    executorId: employees.get(row.number('executorId'))?.id ?? refuse('请选择执行人'),
    startTime,
    endTime,
    level: Object.values(taskLevels).find((level) => level === row.number('level')) ?? refuse('请选择任务级别'),
    description: row.need('description', '请输入详情说明'),
    expireDeductAmount: expireDeductAmount >= 0 ? expireDeductAmount : refuse('任务延期乐捐须为不小于0的数字'),
  }
}

/** A row with the id of one of the task's parts changes that part, and leaves its state alone; any other is new. */
function dispatch(task: Task, rows: Call[]): void {
  if (!rows.length) refuse('请添加细节任务')
  // New ids go on from the highest part id in all tasks, as `finishDetail` finds a part by id
  // alone.
  let lastId = Math.max(626_000, ...tasks.all().flatMap((one) => one.details.map(({ id }) => id)))
  // The form's values are spread last, so a known part keeps its state and any extension or
  // completion date.
  const details = rows.map((row): TaskDetail => ({
    ...(task.details.find(({ id }) => id === row.number('id')) ?? { id: ++lastId, detailTaskStatus: taskPartStates.underWay }),
    ...partOf(row, task),
  }))
  // Parts missing from the rows are dropped, but one under review must stay for `finishDetail` to
  // find.
  const waiting = task.details.filter(
    ({ detailTaskStatus }) => detailTaskStatus === taskPartStates.completionInReview || detailTaskStatus === taskPartStates.delayInReview,
  )
  if (waiting.some((part) => !details.some(({ id }) => id === part.id))) refuse('审批中的细节任务不能删除')
  // Assigned after all the checks, so a refusal leaves the task as it was.
  Object.assign(task, { details, taskStatus: taskStates.dispatched })
}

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
    return tasks.where((one) => one.taskStatus !== taskStates.closed && mine(one)).map(view)
  },

  hangOutTask(call) {
    // The task's id is read from the first row, and all rows go to that task.
    const rows = call.records('employeeTodoLogTaskDetails')
    dispatch(ledTask((rows[0] ?? refuse('请添加细节任务')).number('logId'), taskStates.undispatched, call), rows)
  },

  updateTask: (call) =>
    dispatch(
      ledTask(call.inner(call.data.employeeTodoLog).number('id'), taskStates.dispatched, call),
      call.records('employeeTodoLogTaskDetailList'),
    ),
})
