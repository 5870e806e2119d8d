import type { Code } from './code'

/** What somebody is: `type` of an employee. */
export const employeeTypes = {
  /** Heads a city. */
  generalManager: -1,
  /** Staff functions: signing, checking, paying. */
  office: 0,
  /** 业务副总, heads a store. */
  deputy: 1,
  /** 总监, heads a team. */
  director: 2,
  /** Owns a franchise store. */
  storeOwner: 3,
  independentAgent: 4,
  freeAgent: 5,
  channelAgent: 6,
  channelOwner: 7,
  /** Works at the rent and sale centre. */
  centreAgent: 8,
} as const

export type EmployeeType = Code<typeof employeeTypes>

/** What a department is: `deptType`. Each lies below one of the kind before it. */
export const departmentTypes = { city: 4, store: 7, team: 2, franchiseStore: 0 } as const

export type DepartmentType = Code<typeof departmentTypes>

/** `findTeam` finds stores in place of teams when it is asked with this `layer`. */
export const storeLayer = 2

/** The role that looks after all cities, as `roleList` has it. */
export const generalManagerRole = 8

/** The menus of the app: `type` of the question for them. */
export const appMenus = 2

/** Whether somebody has the role of a parent, 宝妈 or 宝爸: `babyMom`. */
export const parentRoles = { held: 1, none: 2 } as const

/** Colleagues who are still at work: `status` of the search for them. */
export const atWork = 1
