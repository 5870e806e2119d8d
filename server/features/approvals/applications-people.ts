/*
 * Registers two applications that a single head decides and that change the applicant's own
 * employee record. Passing one sets babyMom, passing the other sets faceTime. Neither has a hook
 * for filing or refusing.
 */
import { parentRoles } from '../../../src/api/codes/people'
import { application } from '../../common/approvals/application-kinds'
import { deptName } from '../../common/departments/organisation'
import { employees, leaderOf, nameOf } from '../../common/people/people'
import { timeText } from '../../core'

/** Nobody's record changes before the last reviewer agreed. */

application<{ pictures: string[] }>('宝妈申请', {
  steps: ['head'],
  detail({ applyEmployeeId, about }) {
    const employee = employees.the(applyEmployeeId)
    const { phoneNumber, gender, birthday, joinDate, employeeDept, masterId } = employee
    // Where leaderOf finds nobody, leaderName is undefined and drops out of the JSON answer.
    const place = { dept: deptName(employeeDept), masterName: nameOf(masterId), leaderName: leaderOf(employee)?.name }
    return { detailList: { phoneNumber, gender, birthday, joinDate, ...place, pictureUrlList: about.pictures } }
  },
  passed({ applyEmployeeId }) {
    const employee = employees.get(applyEmployeeId)
    // If the employee is no longer found, passing changes no record.
    if (employee) employee.babyMom = parentRoles.held
  },
})

application('人脸审批', {
  steps: ['head'],
  passed({ applyEmployeeId }, now) {
    const employee = employees.get(applyEmployeeId)
    // The time is the one handed over on passing, not the time of the application.
    if (employee) employee.faceTime = timeText(now)
  },
})
