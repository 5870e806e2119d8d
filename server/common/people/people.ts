import { ownerStages } from '../../../src/api/codes/careers'
import { type Code } from '../../../src/api/codes/code'
import { flags } from '../../../src/api/codes/flags'
import { employeeTypes, parentRoles, type EmployeeType } from '../../../src/api/codes/people'
import { fieldStaff } from '../../../src/api/codes/type-groups'
import { table, type People, type Row } from '../../core'
import { asOf } from '../departments/history'
import { departments, departmentsBelow, hierarchyOf, standing, type Department } from '../departments/organisation'
import type { Gender } from '../seeding/names'

export type { EmployeeType }

/** What an employee fills in himself. */
interface PersonalFacts {
  nationality?: string
  nativePlace?: string
  education?: string
  email?: string
  size?: string
  shirtSize?: string
  motto?: string
  idCardFrontImg?: string
  idCardBackImg?: string
}

export interface Employee extends Row, PersonalFacts {
  /** The account. */
  userId: number
  /** The name at the chat service. */
  imId: string
  employeeNo: string
  name: string
  nickName: string
  phoneNumber: string
  password: string
  gender: Gender
  photoUrl: string
  type: EmployeeType
  /** Level of an agent, 1 to 5; 0 for everybody else. */
  star: number
  /** Whether he may switch the city he works in. */
  isManager: Code<typeof flags>
  /** Of a store owner. */
  internship?: Code<typeof ownerStages>
  /** Set for whoever holds the role. */
  babyMom?: typeof parentRoles.held
  roleList: number[]
  employeeDept: number
  /** Who recruited him; 0 for nobody. */
  masterId: number
  /** Whose promotion code he has scanned. */
  promoterId?: number
  joinDate: string
  cityId: number
  intro: string
  status: '在职' | '离职'
  idCard: string
  birthday: string
  /** When his face was registered; without it he cannot punch. */
  faceTime?: string
  /** The pictures of his badge: the round one, the square one and the work card. */
  badge?: Partial<Record<'url' | 'workPhoto' | 'squarePhoto', string>>
  /** His to-dos are shown before anything else, until he has dealt with them. */
  todosFirst?: true
  /** Where push messages reach his phone. */
  agentClientId?: string
}

declare module '../../core/calls' {
  interface Caller extends Employee {}
}

export const employees = table<Employee>('employees', { from: 2001 })

export interface Session extends Row {
  token: string
  employeeId: number
  since: string
  /** What the next request with this token is told. */
  state: 'open' | 'expired' | 'elsewhere'
}

export const sessions = table<Session>('sessions', { from: 800_001 })

/** Who is logged in with `token`. */
export function employeeOf(token: string): { employee?: Employee; elsewhere?: boolean } {
  const session = token ? sessions.find((one) => one.token === token) : undefined
  if (!session || session.state !== 'open') return { elsewhere: session?.state === 'elsewhere' }
  const employee = employees.get(session.employeeId)
  return employee?.status === '在职' ? { employee } : {}
}

export const nameOf = (id: unknown) => employees.get(id)?.name ?? ''

/** Also one who has left. */
export const employeeWith = (phoneNumber: string) => employees.find((one) => one.phoneNumber === phoneNumber)

export const isShareholder = ({ type }: Employee) => type === employeeTypes.generalManager
/** Works with listings and customers himself. */
export const isFieldStaff = ({ type }: Pick<Employee, 'type'>) => fieldStaff.includes(type)

/** Who heads a department, or did at a moment. */
export function headOf(deptId: unknown, moment?: string): Employee | undefined {
  const dept = departments.get(deptId)
  return employees.get((dept && moment ? asOf(dept, moment) : dept)?.managerId)
}

/** Whom the employee reports to: the head of the lowest department above him that he does not head himself. */
export const leaderOf = ({ id, employeeDept }: { id?: number; employeeDept: number }) =>
  hierarchyOf(employeeDept)
    .map((dept) => headOf(dept.id))
    .find((head) => head && head.id !== id)

/** Everybody who works there. */
export const colleagues = (cityId?: number) => employees.where((one) => one.status === '在职' && (!cityId || one.cityId === cityId))

/** Everybody who works in a department or below it. */
export function membersOf(deptId: unknown): Employee[] {
  const below = departmentsBelow(deptId)
  return colleagues().filter((one) => below.has(one.employeeDept))
}

/** Those of us who were among some people at a moment: `peopleAt(everBelow(deptId), '2026-05-17')`. */
export const peopleAt = (who: People, moment: string): Employee[] =>
  colleagues().filter((one) => one.joinDate <= moment && who.has(one.id, moment))

/** Those who work in the department itself. */
export const sittingIn = (deptId: number) => colleagues().filter((one) => one.employeeDept === deptId)

/** Where somebody worked at a moment. */
export function departmentAt(employeeId: unknown, moment: string): number | undefined {
  const employee = employees.get(employeeId)
  return employee && asOf(employee, moment).employeeDept
}

/** The department whose figures count what somebody did at a moment, and those above it. */
export function countedIn(employeeId: unknown, moment: string): Department[] {
  const deptId = departmentAt(employeeId, moment)
  return deptId ? hierarchyOf(standing(deptId, moment).id, moment) : []
}

/**
 * Whose work a department's figures count: everybody's, for as long as he worked in it or below it. For its row in the figures
 * of one above it, which it may have left since, `within` names that.
 */
export function everBelow(deptId: unknown, within = deptId): People {
  const asked = [deptId, within].map(Number)
  return {
    has(id, moment) {
      const above = countedIn(id, moment)
      return asked.every((one) => above.some((dept) => dept.id === one))
    },
  }
}

/** The same of those who sat in the department itself. */
export const everIn = (deptId: number): People => ({ has: (id, moment) => countedIn(id, moment)[0]?.id === deptId })

/** The employees of a department and of everything below it, those who left included. */
export function peopleBelow(deptId: unknown): Set<number> {
  const below = departmentsBelow(deptId)
  return new Set(employees.where((one) => below.has(one.employeeDept)).map((one) => one.id))
}
