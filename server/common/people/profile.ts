/*
 * Tells the app who an employee is: the caller's own full profile, the shorter facts about a
 * colleague, his leader, his place among the departments and his roles. Requests about somebody go
 * through asked(), which falls back to the caller when no id is given and refuses an unknown one.
 * Store and team are not stored with the employee but looked up from his department each time.
 */
import { ownerStages } from '../../../src/api/codes/careers'
import { flags } from '../../../src/api/codes/flags'
import { departmentTypes, employeeTypes, type EmployeeType } from '../../../src/api/codes/people'
import { answer, answerRequest, refuse, type Call } from '../../core'
import { cityName, departments, deptName, levelOf } from '../departments/organisation'
import { reaches } from '../departments/reach'
import { menuTree } from '../menus/menus'
import { colleagues, employees, isShareholder, leaderOf, nameOf, type Employee } from './people'
import { roles } from './roles'

/** Where an employee stands: the ids of the store (under two names) and the team above him. */
const placeOf = ({ employeeDept }: Employee) => ({
  deptId2: levelOf(employeeDept, departmentTypes.store)?.id ?? null,
  deptId3: levelOf(employeeDept, departmentTypes.team)?.id ?? null,
  storeId: levelOf(employeeDept, departmentTypes.store)?.id ?? null,
})

/** What anybody may know of a colleague. */
export function factsOf(employee: Employee) {
  // Fields are picked by name, so a new field of Employee stays out of these facts until it is
  // added here.
  const { id, type, star, phoneNumber, nickName, gender, employeeNo, joinDate, cityId, employeeDept, masterId } = employee
  const { deptId3, storeId } = placeOf(employee)
  return {
    id,
    type,
    star,
    phoneNumber,
    nickName,
    gender,
    employeeNo,
    joinDate,
    cityName: cityName(cityId),
    storeName: deptName(storeId),
    teamName: deptName(deptId3),
    deptName: deptName(employeeDept),
    masterName: nameOf(masterId),
    leaderName: leaderOf(employee)?.name ?? '',
  }
}

/**
 * The types whose profile says that they may recruit freely.
 */
const recruiters: EmployeeType[] = [employeeTypes.storeOwner, employeeTypes.independentAgent]

/**
 * The opposite way to factsOf: all of the row goes out except what is taken off here. A new field
 * that must not reach the app has to be added to the ones dropped.
 */
function profileOf(employee: Employee) {
  const { password: _, status: __, ...known } = employee
  return {
    ...known,
    ...placeOf(employee),
    employeeId: employee.id,
    // The app takes a missing value for "as before".
    internship: employee.internship ?? ownerStages.none,
    cityName: cityName(employee.cityId),
    deptName: deptName(employee.employeeDept),
    masterName: nameOf(employee.masterId),
    recruitFree: recruiters.includes(employee.type) ? flags.yes : flags.no,
    roleAccess: menuTree(employee),
  }
}

/** The employee that a request asks about, else the one who asks. */
const asked = (call: Call, name: string): Employee =>
  (call.text(name) ? employees.get(call.number(name)) : call.me) ?? refuse('没有这位员工')

answerRequest({
  getEmployeeByLoginAfter: (call) => profileOf(call.me),
  recruitmentIncentiveRecord: () => null,
})

// Both getUserInfo here and getEmployeeByLoginAfter above give the caller the same profile.
answer({
  getUserInfo: (call) => profileOf(call.me),
  saveEmployeeIntro(call) {
    call.me.intro = call.text('intro')
  },
  getShareholderFlag: (call) => isShareholder(call.me),
  // The id is the chat name, not the employee's number; an unknown one gets an empty object
  // instead of a refusal.
  loginMessages(call) {
    const employee = employees.find((one) => one.imId === call.text('id'))
    return employee ? factsOf(employee) : {}
  },
  getEmployeeMessage(call) {
    const employee = asked(call, 'employeeId')
    const leader = leaderOf(employee)
    // A list of one. The leader's fields come after the facts and replace leaderName, so without a
    // leader it is undefined here, not the empty string that factsOf gives.
    return [
      {
        ...factsOf(employee),
        name: employee.name,
        avatarUrl: employee.photoUrl,
        leaderId: leader?.id,
        leaderName: leader?.name,
        avatar: leader?.photoUrl,
      },
    ]
  },
  getEmployeeDeptInfo(call) {
    const employee = asked(call, 'id')
    const place = placeOf(employee)
    // With no store above him deptId2 is null, which Number turns into 0, so reaches is then asked
    // about department 0.
    return { id: employee.employeeDept, ...place, keepsStore: reaches(employee, Number(place.deptId2)) }
  },
  // A list as well, empty for whoever has no leader.
  getSuperiorPhone(call) {
    const leader = leaderOf(asked(call, 'emId'))
    return leader ? [leader.phoneNumber] : []
  },

  getAllRole: () => roles,
  getEmployeeRoleId: (call) => asked(call, 'emId').roleList.map((roleId) => ({ roleId })),
  // Goes through colleagues(), so those who have left are not listed even if they still hold the
  // role.
  getEmployeeListByRoleId(call) {
    const role = call.number('roleId')
    return colleagues()
      .filter((one) => one.roleList.includes(role))
      .map(({ id, name, photoUrl }) => ({ id, name, photoUrl }))
  },
})

answer(
  {
    // Open to requests without a login; an unknown department gives undefined.
    selectCityIdByDeptId: (call) => departments.get(call.number('deptId'))?.cityId,
  },
  { anyone: true },
)
