/*
 * Turns a candidate into a working employee. `hire` looks him up by phone number, has `enrol` add
 * a record if there is none, and gives him his post through `appoint` inside `reorganise`. The
 * record is then changed in place. 'employee.joined' goes out last, when post, recruiter, status
 * and join date are set, so its listeners get the finished record.
 */
import { ownerStages } from '../../../../src/api/codes/careers'
import { flags } from '../../../../src/api/codes/flags'
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { reassign } from '../../../common/departments/history'
import { departments } from '../../../common/departments/organisation'
import { employees, employeeWith, type Employee } from '../../../common/people/people'
import { rolesByType } from '../../../common/people/roles'
import { dayText, emit, picture } from '../../../core'
import { appoint, isAgent } from '../../me/careers/posts'
import { reorganise } from '../../me/careers/reorganising'
import { noteChange } from '../../me/employee-changes'
import type { Candidate } from './applicants'

declare module '../../../core/events' {
  interface Events {
    /** Somebody new works here from now on, or somebody who had left does again. */
    'employee.joined': { employee: Employee; now: Date }
  }
}

/**
 * A 15-digit number has a two-digit year, which is taken as 19xx; otherwise the date is eight
 * digits from the seventh on. So 510104199508120021 gives 19950812 and then 1995-08-12.
 */
function birthdayIn(idCard: string): string {
  const day = idCard.length === 15 ? `19${idCard.slice(6, 12)}` : idCard.slice(6, 14)
  return `${day.slice(0, 4)}-${day.slice(4, 6)}-${day.slice(6)}`
}

/** A new record, with its numbers and its account at the chat service. He logs in by SMS code until he sets a password. */
function enrol({ type, name, phoneNumber, idCard, gender, masterId }: Candidate, deptId: number, now: Date): Employee {
  // The numbers go on from the last record, so the table must not be empty, and that record must
  // hold the highest numbers for the new ones to be unique.
  const last = employees.all().at(-1)!
  const id = last.id + 1
  return employees.add({
    id,
    userId: last.userId + 1,
    imId: `agent${id}`,
    employeeNo: String(Number(last.employeeNo) + 1),
    name,
    nickName: '',
    phoneNumber,
    password: '',
    gender,
    photoUrl: picture('portrait', `${id}${gender === '女' ? 'f' : 'm'}`, name[0]),
    type,
    star: 0,
    isManager: flags.no,
    internship: type === employeeTypes.storeOwner ? ownerStages.intern : undefined,
    roleList: [...rolesByType[type]],
    employeeDept: deptId,
    masterId,
    joinDate: dayText(now),
    cityId: departments.the(deptId).cityId,
    intro: '',
    status: '在职',
    idCard,
    birthday: birthdayIn(idCard),
  })
}

/** Makes a candidate an employee, and founds his department where he asked for one. Whoever is known keeps his record. */
export function hire(candidate: Candidate, now: Date): Employee {
  const { type, founds, name, idCard, gender, nationality, idCardFrontImg, idCardBackImg, nickName, masterId } = candidate
  const above = departments.the(candidate.deptId)
  // The new store starts with manager 0; its founder is put at its head below, when `appoint` gets
  // it in `heads`.
  const own = founds
    ? departments.add({
        deptName: founds,
        deptType: departmentTypes.franchiseStore,
        parentDeptId: above.id,
        cityId: above.cityId,
        managerId: 0,
      })
    : undefined
  const { id: deptId } = own ?? above

  const known = employeeWith(candidate.phoneNumber)
  // True for an unknown number as well as for somebody who had left. Whoever is in service just
  // changes his post, and keeps his join date.
  const joins = known?.status !== '在职'
  const employee = known ?? enrol(candidate, deptId, now)
  reorganise(now, () => appoint(employee, { type, deptId, heads: own && [own] }, now))
  // An agent has at least one star: 0 or none becomes 1. Any other type gets 0.
  Object.assign(employee, { name, idCard, gender, birthday: birthdayIn(idCard), star: isAgent(type) ? candidate.star || 1 : 0 })
  // Empty values are left out, so that they don't wipe what a known employee's record already
  // holds.
  const given = Object.entries({ nationality, idCardFrontImg, idCardBackImg, nickName })
  Object.assign(employee, Object.fromEntries(given.filter(([, value]) => value)))

  if (masterId && masterId !== employee.id) reassign(employee, { masterId }, now)

  if (joins) {
    noteChange(employee.id, 'state', { from: known ? '离职' : '待审核', to: '在职' }, now)
    Object.assign(employee, { status: '在职', joinDate: dayText(now) })
    emit('employee.joined', { employee, now })
  }
  return employee
}
