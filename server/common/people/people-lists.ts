/*
 * Answers the searches for colleagues that pickers and selection screens make. Most of them take
 * the same path: the request's city and search text narrow down the people still employed, then
 * rowOf turns each into a row, either by page or as a short list. The rest look up one department,
 * the caller's leader or a chat id.
 */
import type { FieldOf } from '../../../src/api/requests'
import { answer, answerRequest, pageOf, type Call } from '../../core'
import { limits } from '../../limits'
import { departments, deptName } from '../departments/organisation'
import { colleagues, employees, leaderOf, membersOf, type Employee } from './people'

/** A colleague as the pickers list him; screens differ in what they call his number and picture. */
export const rowOf = (employee: Employee) => ({
  id: employee.id,
  employeeId: employee.id,
  employeeUuid: employee.id,
  name: employee.name,
  nickName: employee.nickName,
  employeeNo: employee.employeeNo,
  type: employee.type,
  star: employee.star,
  deptId: employee.employeeDept,
  deptName: deptName(employee.employeeDept),
  deptType: departments.get(employee.employeeDept)?.deptType,
  phone: employee.phoneNumber,
  phoneNumber: employee.phoneNumber,
  cellphone: employee.phoneNumber,
  photoUrl: employee.photoUrl,
  url: employee.photoUrl,
})

/**
 * Empty words match everybody; otherwise one of the four fields must contain them exactly as
 * typed, capitals included.
 */
const called =
  (words: string) =>
  ({ name, nickName, employeeNo, phoneNumber }: Employee) =>
    !words || [name, nickName, employeeNo, phoneNumber].some((one) => one.includes(words))

/** Colleagues who match the search; of one city when the request names one. */
const found = (call: Call) => colleagues(call.number('cityId') || undefined).filter(called(call.text('searchText')))

/**
 * Works on the whole result and leaves it to pageOf to cut out the page that call.data asks for.
 */
const searched = (call: Call<FieldOf<'getEmployeeForSelect'>>) => pageOf(found(call), call.data, rowOf)

answer({
  getEmployeeForSelect: searched,
  getEmployeeNew: searched,
  getLogEmployee: searched,
  // A plain list without pages, so its length is capped.
  getEmployeeForReferee: (call) => found(call).slice(0, limits.pickerRows).map(rowOf),

  getEmpByRoleAndCityId(call) {
    const role = call.number('role')
    return found(call)
      .filter((one) => one.roleList.includes(role))
      .map(rowOf)
  },

  // Without a deptId the caller's own department is searched; people in departments below it count
  // as well.
  searchEmployeeNameByDeptId(call) {
    const members = membersOf(call.number('deptId') || call.me.employeeDept).filter((one) => one.name.includes(call.text('empName')))
    return { children: members.map(rowOf) }
  },

  // Whoever has nobody above him gets no answer object at all.
  getLeaderInfo(call) {
    const leader = leaderOf(call.me)
    return leader && { deptName: deptName(leader.employeeDept), empName: leader.name, url: leader.photoUrl }
  },

  // The employee id is tried first, then the account id; if neither is known, the id is left
  // undefined.
  getImInfoByEmIdOrUserId(call) {
    const [emId, userId] = [call.number('emId'), call.number('userId')]
    return { id: (employees.get(emId) ?? employees.find((one) => one.userId === userId))?.imId }
  },

  getProductRole: () => ({ phoneNumber: '02885001000' }),
})

/** Whoever applies to join looks for his recruiter before he has a login. */
answer({ getEmployee: (call) => searched(call) }, { anyone: true })

// The same search again, registered through answerRequest.
answerRequest({ getEmployeeByCityId: searched })
