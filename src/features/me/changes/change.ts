import { employeeTypes } from '@/api/codes/people'
import type { ChosenPlace } from '@/runtime/places/questions'
import type { EmployeeProfile } from '@/store/profile'

const { deputy, director, storeOwner, independentAgent, freeAgent } = employeeTypes

/** A department, a company or a person, as it is chosen from a list. */
export interface Unit {
  id: number | ''
  name: string
  /** Stands beside the name in the list. */
  note?: string | null
}

/** What can be changed while the role stays: a franchise store moves to another team, a team to another store. */
export const moves = { department: 1, recruiter: 2, team: 3, store: 4 } as const

/** What is applied for, and by whom. */
export interface Change {
  /** One of `moves`; 0 for another role. */
  role: number
  /** The role that is wanted. */
  target: string
  /** What the hub says of a role change; it goes to the server as it came. */
  params: Partial<Record<'beforType' | 'nowType' | 'loginTypeName' | 'roleName' | 'type', string>>
  me: Partial<EmployeeProfile>
}

/** What the form holds. Names and ids stay together, so that no id outlives the name that was shown for it. */
export interface Choices {
  department?: Unit
  recruiter?: Unit
  store?: Unit
  team?: Unit
  franchise?: Unit
  branchCompany?: Unit
  company?: Unit
  /** "创建团队", "顶替门店" … */
  creation: string
  replaced?: Unit
  storeName: string
  teamName: string
  franchiseName: string
  place?: ChosenPlace
  openingTime: string
}

export const noChoices = (): Choices => ({ creation: '', storeName: '', teamName: '', franchiseName: '', openingTime: '' })

export const isAgentRole = (name: string | null | undefined) => name === '独立经纪人' || name === '自由经纪人'
export const isType = ({ me }: Change, ...types: number[]) => types.includes(me.type ?? NaN)
export const stepsDown = ({ target, params }: Change) =>
  isAgentRole(target) && ['加盟店东', '总监', '副总', '总经理'].includes(params.loginTypeName ?? '')
export const endsContract = (change: Change) => isAgentRole(change.target) && isType(change, deputy, director, storeOwner)
export const replaces = ({ creation }: Choices) => creation.startsWith('顶替')

/** The unit whose head would replace another. */
export const ownUnit = ({ target, me }: Change) => (target === '副总' ? me.deptId3 : me.employeeDept)

export const titleOf = ({ role, target, params }: Change) =>
  ['部门变更', '关系异动', '团队变更', '门店变更'][role - 1] ?? (target ? `${params.loginTypeName ?? ''}→${target}` : undefined)

export type Row = Exclude<keyof Choices, 'replaced'> | 'present' | 'terminationKind'

/** A row, and the employee types that get it; all of them when none is named. */
type Rows = [Row, ...types: number[]][]

const agents = [independentAgent, freeAgent]
const toAgent: Rows = [['store', deputy], ['team', deputy, director], ['franchise'], ['terminationKind', deputy, director, storeOwner]]
const rowsByTarget = new Map<string, Rows>([
  [
    '副总',
    [
      ['creation', director],
      ['storeName'],
      ['branchCompany'],
      ['teamName', storeOwner, ...agents],
      ['franchiseName', ...agents],
      ['place'],
      ['openingTime'],
    ],
  ],
  [
    '总监',
    [
      ['creation', storeOwner],
      ['store', deputy],
      ['teamName', storeOwner, ...agents],
      ['franchiseName', ...agents],
    ],
  ],
  ['加盟店东', [['recruiter'], ['franchiseName', ...agents], ['store', deputy], ['team'], ['company']]],
  ['独立经纪人', toAgent],
  ['自由经纪人', toAgent],
])
const rowByRole: Row[] = ['department', 'recruiter', 'team', 'store']

export function rowsOf(change: Change): Row[] {
  const picker = rowByRole[change.role - 1]
  if (picker) return ['present', picker]
  return (rowsByTarget.get(change.target) ?? []).filter(([, ...types]) => !types.length || isType(change, ...types)).map(([row]) => row)
}
