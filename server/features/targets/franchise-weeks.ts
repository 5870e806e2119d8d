/*
 * Keeps the weekly targets of franchise stores and adds them up for the departments above.
 * saveDepartmentWeekTarget stores the counts of one store and week; tasksOf reads such records and
 * puts the work done beside them. A reading request settles its week, department and counters once
 * and passes them on to its rows. departmentsUnder and agentsOf also supply the lists of the
 * completion answers.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { childrenAt, hierarchyOf, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { everIn, isFieldStaff, peopleAt } from '../../common/people/people'
import { answer, refuse } from '../../core'
import { groupsOf } from './agent-weeks'
import { askedWeek, isOver, sundayOf, weekIn } from './periods'
import { doneByStores, doneIn, weekTargetOf, type Done } from './progress'
import { departmentRow, headedDepartment } from './rights'
import { sentCounts, sentRows, sharedBy } from './sent'
import { franchiseWeeks } from './targets'
import { tasks } from './tasks'

/** Those that stood there when the week ended. */
export const departmentsUnder = ({ id }: Department, week: string) => childrenAt(id, sundayOf(week))

/** The agents who work in the department itself, and its head or office staff where they have set themselves a target. */
export const agentsOf = ({ id }: Department, week: string) =>
  peopleAt(everIn(id), sundayOf(week)).filter((one) => isFieldStaff(one) || weekTargetOf(one.id, week))

/** The tasks of a franchise store's week. Those of a department above are the sums of its stores that aim at each. */
function tasksOf({ id: deptId }: Department, week: string, done: Done) {
  // Goes by the store's place on the week's Sunday, so a store that moved later still counts for
  // the department it belonged to then.
  const isBelow = (store: number) => hierarchyOf(store, sundayOf(week)).some(({ id }) => id === deptId)
  const stores = franchiseWeeks.where((one) => one.week === week && isBelow(one.deptId))
  return tasks.flatMap((task) => {
    const { taskId, task: name, unit } = task
    // Stores that do not aim at a task are left out of both sums. If one aims at 5 and did 3,
    // another aims at 4 and did 6, and a third did 2 without aiming, num is 9 and scheduleNum is
    // 9. Nothing is capped per store, so the second one's surplus covers the first one's gap.
    const aiming = stores.filter(({ counts }) => counts[taskId])
    if (!aiming.length) return []
    const num = aiming.reduce((total, { counts }) => total + counts[taskId]!, 0)
    const scheduleNum = aiming.reduce((total, store) => total + done(task, store.deptId), 0)
    return [{ taskId, task: name, unit, num, scheduleNum, deptId, staretDete: week, endDate: sundayOf(week) }]
  })
}

answer({
  getAllTask: () => tasks.map(({ taskId, task, unit }) => ({ taskId, task, unit, num: 0 })),

  getDeptWeekTargetList(call) {
    const week = askedWeek(call)
    const asked = askedDepartment(call, 'deptId', sundayOf(week))
    // The first counter takes employee ids and the second store ids. Both have the type Done, so
    // type checking would not notice a mix-up.
    const [done, doneByStore] = [doneIn(week), doneByStores(week)]
    return {
      totalList: tasksOf(asked, week, doneByStore),
      sunDeptTargetList: departmentsUnder(asked, week).map((one) => ({
        ...departmentRow(one),
        targetList: tasksOf(one, week, doneByStore),
      })),
      deptEmployeeTargetList: agentsOf(asked, week).map(({ id, name }) => ({
        id,
        name,
        deptId: asked.id,
        updateFlag: isOver(week, call.now) ? 1 : 0,
        targetList: groupsOf(weekTargetOf(id, week)?.counts, (task) => done(task, id)),
      })),
    }
  },

  getDepartmentWeekTarget(call) {
    const week = askedWeek(call, 'date')
    const asked = askedDepartment(call, 'deptId', sundayOf(week))
    const done = doneByStores(week)
    // totalMap is left out, not sent empty, when no store of the department aims at anything.
    const totalMapOf = (department: Department) => {
      const own = tasksOf(department, week, done)
      return own.length ? { totalMap: own } : {}
    }
    return { list: departmentsUnder(asked, week).map((one) => ({ ...departmentRow(one), ...totalMapOf(one) })), ...totalMapOf(asked) }
  },

  /** What is sent replaces the whole week. */
  saveDepartmentWeekTarget(call) {
    const rows = sentRows(call, 'departmentWeekTarget')
    // An empty list has to be refused here, because the stored counts are replaced and not merged,
    // and it would wipe the week.
    if (!rows.length) refuse('请至少设置一项任务')
    const { id: deptId } = headedDepartment(call.me, sharedBy(rows, 'deptId'), departmentTypes.franchiseStore)
    const week = weekIn(sharedBy(rows, 'staretDete'))
    if (isOver(week, call.now)) refuse('该周已结束，不能再修改目标')
    const counts = sentCounts(rows)
    const stored = franchiseWeeks.find((one) => one.deptId === deptId && one.week === week)
    if (stored) stored.counts = counts
    else franchiseWeeks.add({ deptId, week, counts })
  },
})
