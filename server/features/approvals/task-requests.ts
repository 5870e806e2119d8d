/*
 * Lets the executor of a part of a task report it as done or ask for more time. The answer checks
 * the request, files it for the head's approval and marks the part as in review, which blocks a
 * second request meanwhile. The decision comes back through `finishDetail`, with a new deadline, a
 * day of completion or, when refused, nothing to record.
 */
import { taskPartStates, taskRequests, taskStates } from '../../../src/api/codes/work-logs'
import { application } from '../../common/approvals/application-kinds'
import { file, type Filing } from '../../common/approvals/applications'
import { deptName } from '../../common/departments/organisation'
import { employees, nameOf } from '../../common/people/people'
import { answer, refuse } from '../../core'
import { finishDetail, tasks, type Task, type TaskDetail } from '../work-logs/tasks'

/** Somebody finished his part of a task, or wants more time for it. */
interface TaskRequest {
  /**
   * The part's id, not that of the task.
   */
  detailId: number
  /**
   * The new deadline if `delay` is set, otherwise the day on which the part was completed.
   */
  day: string
  delay: boolean
  pictures: string[]
  /** What the reviewer reads, as it stood when it was filed. */
  facts: Record<string, string>
}

application<TaskRequest>('任务审批', {
  steps: ['head'],
  // The facts travel as JSON text and the pictures beside them as a list.
  detail: ({ about }) => ({ hideData: JSON.stringify(about.facts), hideDataInfo: { 证明图片: about.pictures } }),
  passed: ({ about }) => finishDetail(about.detailId, about.delay ? { extensionTime: about.day } : { actualCompleteTime: about.day }),
  refused: ({ about }) => finishDetail(about.detailId, {}),
})

type Asked = Pick<TaskRequest, 'day' | 'delay' | 'pictures'> & { note: string }

/**
 * The note is split off from the rest: it goes into the facts for the reviewer, while day, delay
 * and pictures are stored as fields of their own.
 */
export function taskFiling(task: Task, part: TaskDetail, { note, ...asked }: Asked): Filing<TaskRequest> {
  const { employeeNo, employeeDept } = employees.the(part.executorId)
  // Becomes part of the labels: a delay is shown under 延期时间 and 延期说明, a completion under 完成时间 and
  // 完成说明.
  const word = asked.delay ? '延期' : '完成'
  const names = { 事项名称: task.logName, 任务名称: part.detailTaskName }
  const facts = {
    ...names,
    申请人工号: employeeNo,
    申请人部门名称: deptName(employeeDept),
    任务开始时间: part.startTime,
    任务结束时间: part.endTime,
    负责人姓名: nameOf(task.headId),
    [`实际${word}时间`]: asked.day,
    [`${word}说明`]: note,
  }
  return {
    about: { ...asked, detailId: part.id, facts },
    showData: { ...names, [`${word}时间`]: asked.day },
    stepNames: [`任务${word}审批`],
  }
}

answer({
  /** A part is done, or needs more time. */
  handleTaskApply(call) {
    const task = tasks.get(call.number('taskId'))
    const part = task?.details.find(({ id }) => id === call.number('detailsId'))
    if (!task || !part) refuse('任务不存在')
    if (part.executorId !== call.me.id) refuse('只有执行人可以提交申请')
    // Both must hold: the task is dispatched, and this part is under way. A part already in review
    // fails the second.
    if (task.taskStatus !== taskStates.dispatched || part.detailTaskStatus !== taskPartStates.underWay) refuse('该任务已完成或正在审批中')
    // Any status other than `delay` is treated as a completion, and the fields read below follow
    // from that.
    const delay = call.number('status') === taskRequests.delay
    const day = call.day(delay ? 'extensionTime' : 'completeTime') || refuse('请选择时间')
    // An earlier extension outranks the first deadline. With an end on the 10th extended to the
    // 15th, asking for the 15th is refused and the 16th of that month is accepted.
    const end = part.extensionTime || part.endTime
    if (delay && day <= end) refuse(`延期时间须晚于${end}`)
    const note = call.need(delay ? 'extensionDescription' : 'completeDescription', '请填写申请说明')
    file('任务审批', call.me, taskFiling(task, part, { day, delay, note, pictures: call.list('images') }), call.now)
    // Comes last, so that a request refused above leaves the part under way and open to another
    // try.
    part.detailTaskStatus = delay ? taskPartStates.delayInReview : taskPartStates.completionInReview
  },
})
