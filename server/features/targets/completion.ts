/*
 * Answers how many people of a department completed their week, who they are and how far each
 * agent got. Apart from the list of the caller's own franchise stores, the answers come from
 * completionFor, which settles the week, the department and one counter of work done, and returns
 * functions that share them. People and departments are taken as of the week's Sunday, not as of
 * today.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { completions, ownFranchiseStores } from '../../../src/api/codes/targets'
import { deptName, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { everBelow, peopleAt, type Employee } from '../../common/people/people'
import { answer, pageOf, type Call } from '../../core'
import { agentsOf, departmentsUnder } from './franchise-weeks'
import { askedWeek, sundayOf } from './periods'
import { aimedAt, completedWeek, doneIn, weekTargetOf } from './progress'
import { departmentRow, headedBy } from './rights'

/** Who completed the week that a request names, in the department that it names. */
function completionFor(call: Call) {
  const week = askedWeek(call)
  const asked = askedDepartment(call, 'deptId', sundayOf(week))
  // One counter serves the whole request. It counts a task for everybody at its first use, so a
  // new counter for each person would repeat those counts.
  const done = doneIn(week)

  function flagOf({ id }: Employee) {
    const completed = completedWeek(id, week, done)
    // completedWeek gives undefined without a target and false for a missed one, so undefined has
    // to be tested first; a plain falsy test would merge the two.
    return completed === undefined ? completions.withoutTarget : completed ? completions.completed : completions.missed
  }

  const flagged = ({ id }: Department, flag: number) => peopleAt(everBelow(id), sundayOf(week)).filter((one) => flagOf(one) === flag)

  function tally(department: Department) {
    const completeNum = flagged(department, completions.completed).length
    const noCompleteNum = flagged(department, completions.missed).length
    // People without a target are in neither number: with 6 completed, 3 missed and 1 without a
    // target, total is 9, not 10.
    return { completeNum, noCompleteNum, total: completeNum + noCompleteNum }
  }

  function byDepartments() {
    const { completeNum, noCompleteNum, total } = tally(asked)
    const departmentList = departmentsUnder(asked, week).map((one) => ({ ...departmentRow(one), ...tally(one) }))
    return { completeTotal: completeNum, noCompleteTotal: noCompleteNum, total, departmentList }
  }

  function agentRow(agent: Employee) {
    const counts = weekTargetOf(agent.id, week)?.counts ?? {}
    const map = aimedAt(counts).map((task) => ({ task: task.task, scheduleNum: done(task, agent.id), total: counts[task.taskId] }))
    return { employeeName: agent.name, flag: flagOf(agent), map }
  }

  return {
    week,
    flagged: (flag: number) => flagged(asked, flag),
    byDepartments,
    // The tally takes in everything below the department, while employeeList holds the people that
    // agentsOf finds in the department itself, so the two need not match.
    byAgents: () => ({ ...tally(asked), employeeList: agentsOf(asked, week).map(agentRow) }),
  }
}

answer({
  getEmployeeDepartment: (call) =>
    call.number('type') === ownFranchiseStores
      ? { franchiseeList: headedBy(call.me, departmentTypes.franchiseStore).map(departmentRow) }
      : completionFor(call).byDepartments(),

  getDeptEmployeeWeekTarget: (call) => completionFor(call).byAgents(),

  getDepartmentTargetComplete(call) {
    const { byDepartments, byAgents } = completionFor(call)
    const above = byDepartments()
    return above.departmentList.length ? above : { ...above, ...byAgents() }
  },

  getDepartmentTargetCompleteDetails(call) {
    const { week, flagged } = completionFor(call)
    // Any flag other than completed is answered with those who missed, so people without a target
    // can't be listed here.
    return pageOf(
      flagged(call.number('flag') === completions.completed ? completions.completed : completions.missed),
      call.data,
      ({ id, name, employeeDept, photoUrl }) => ({
        employeeId: id,
        employeeName: name,
        deptName: deptName(employeeDept),
        url: photoUrl,
        endTime: sundayOf(week),
      }),
    )
  },
})
