/*
 * Reads and saves one employee's weekly task target, and the baseline counts of a team through the
 * same pair of requests. Sent rows become a map of counts by task id in weekCounts, are stored by
 * setWeek or setBaseline, and come back through weekView as the task catalogue with two scores.
 * Whether a date is given decides between week and baseline, both when reading and when saving.
 * The catalogue from groupsOf also serves the employee lists of the franchise weeks.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { videoTask } from '../../../src/api/codes/targets'
import { product, sum } from '../../../src/runtime/text/money'
import { levelOf } from '../../common/departments/organisation'
import { askedColleague } from '../../common/departments/reach'
import { employees, type Employee } from '../../common/people/people'
import { answer, count, dayText, refuse, type Call } from '../../core'
import { askedWeek, dateIn, isOver, weekIn } from './periods'
import { aimedAt, doneIn, weekTargetOf } from './progress'
import { headedBy, headedDepartment } from './rights'
import { sentCounts, sentRows, sharedBy, type Sent } from './sent'
import { baselines, weekTargets, type Counts } from './targets'
import { taskGroups, tasks, type Task } from './tasks'

/** The whole catalogue, with what is aimed at and what is done. */
export const groupsOf = (counts: Counts = {}, did: (task: Task) => number = () => 0) =>
  taskGroups.map(({ taskType, bigTaskType, tasks: own }) => ({
    taskType,
    bigTaskType,
    targetList: own.map((task) => ({
      type: task.taskId,
      taskName: task.task,
      point: task.point,
      num: counts[task.taskId] ?? 0,
      scheduleNum: did(task),
    })),
  }))

/** What is done beyond a task's count makes up for no other task: the score is full only when the week is completed. */
function weekView(counts: Counts = {}, did: (task: Task) => number = () => 0) {
  // Goes over aimedAt(counts), so a count read with `!` is present and not zero. With 10 aimed at,
  // 15 done and 2 points for the task, fraction is 20 and realityFraction is min(15, 10) × 2 = 20,
  // not 30.
  const score = (units: (task: Task) => number) => sum(...aimedAt(counts).map((task) => product(units(task), task.point)))
  return {
    list: groupsOf(counts, did),
    fraction: score(({ taskId }) => counts[taskId]!),
    realityFraction: score((task) => Math.min(did(task), counts[task.taskId]!)),
  }
}

const baselineOf = (deptId: number | undefined) => baselines.find((one) => one.deptId === deptId)

/**
 * `every` is true for an empty list, so a target without any task is refused just like one with
 * the video task alone. The sent counts are spread last, so a count sent for the video task
 * replaces the 1.
 */
function weekCounts(rows: Sent[]): Counts {
  const counts = sentCounts(rows)
  if (aimedAt(counts).every(({ taskId }) => taskId === videoTask)) refuse('请填写周目标')
  return { [videoTask]: 1, ...counts }
}

/**
 * Writes the week of the employee passed in without checking who is asking, so callers must settle
 * that first. The running week can still be changed: a week is over once its Monday lies before
 * the Monday of call.now.
 */
function setWeek({ id: employeeId }: Employee, rows: Sent[], call: Call): void {
  const week = weekIn(sharedBy(rows, 'date'))
  if (isOver(week, call.now)) refuse('该周已结束，不能再修改目标')
  const counts = weekCounts(rows)
  const stored = weekTargetOf(employeeId, week)
  if (stored) stored.counts = counts
  else weekTargets.add({ employeeId, week, counts })
}

function setBaseline(head: Employee, rows: Sent[]): void {
  const counts = weekCounts(rows)
  // Whoever heads several teams sets the first one found, which is also the one that
  // getTargetByDate reads back.
  const [team] = headedBy(head, departmentTypes.team)
  if (!team) refuse('只有团队负责人可以设置保底目标')
  const stored = baselineOf(team.id)
  if (stored) stored.counts = counts
  else baselines.add({ deptId: team.id, counts })
}

/** A week target without dates is the baseline of the caller's team. */
answer({
  getTargetByDate(call) {
    if (!call.text('startDate'))
      return weekView(
        baselineOf((headedBy(call.me, departmentTypes.team)[0] ?? levelOf(call.me.employeeDept, departmentTypes.team))?.id)?.counts,
      )
    const { id } = askedColleague(call, 'employeeId')
    const week = askedWeek(call)
    const done = doneIn(week)
    return weekView(weekTargetOf(id, week)?.counts, (task) => done(task, id))
  },

  saveTarget(call) {
    const rows = sentRows(call, 'targetList')
    if (sharedBy(rows, 'date')) setWeek(call.me, rows, call)
    else setBaseline(call.me, rows)
  },

  updateEmployeeWeekTarget(call) {
    const rows = sentRows(call, 'targetList')
    const employee = employees.get(sharedBy(rows, 'employeeId')) ?? refuse('没有这位员工')
    headedDepartment(call.me, employee.employeeDept, departmentTypes.franchiseStore)
    setWeek(employee, rows, call)
  },

  getDayTargetByTime(call) {
    const day = dayText(dateIn(call.text('date')))
    const range = { from: day, to: day, who: askedColleague(call, 'employeeId').id }
    // Each task is counted for that single day, and those with nothing done are left out.
    return tasks.map(({ task, measure }) => ({ task, number: count(measure, range) })).filter(({ number }) => number > 0)
  },
})
