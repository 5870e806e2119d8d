import type { Code } from '@/api/codes/code'
import { directors, ruleTypes, everyDepartment } from '@/api/codes/work-logs'
import { getWeekday } from './log-form-options'

/** Who must attend a meeting; the server turns rules into members. */
export interface Rule {
  type: Code<typeof ruleTypes> | null
  /** Goes out under this name, and comes back as `postId`. */
  postid?: number | null
  deptId?: number | null
  postName?: string | null
  /** Of a post: tells two of one name apart on the screen, and isn't sent. */
  deptName?: string | null
  roleId?: number | null
  roleName?: string | null
  customOrHousing?: number | null
  storeDeptId?: number | null
  storeDeptName?: string | null
  joinWeeks?: number | null
  employeeId?: number | null
  name?: string | null
}

/** A rule as it comes back with the member whom it brought in. */
export type MemberRule = Rule & { id: number; postId?: number | null; joinDate?: string | null }

export interface Member {
  id: number
  name: string | null
  phone: string | null
  avatar: string | null
  signState: number | null
  isLate: number | null
  /** Is on leave. */
  isVocation: number | null
  rejectReason: string | null
  employeeTodoLogParticipant: MemberRule | null
}

/** Leads a business meeting in his own store. */
export interface StoreHead {
  /** A store may have none. */
  employeeId?: number | null
  name: string | null
  avatar: string | null
  deptName: string | null
  employeeTodoLogParticipant: { id: number } | null
}

/** A department in the scope of an activity; it is sent with whatever else the server listed. */
export interface ScopeDept {
  deptId: number
  name: string | null
  isChecked?: boolean
}

export interface Role {
  id: number
  name: string | null
  customOrHousing?: number | null
}

export const allDepartments = { name: '所有部门', deptId: everyDepartment, parentDeptId: -1, managerId: -1 }
export const isAllDepartments = ({ deptId }: ScopeDept) => Number(deptId) === everyDepartment

export const getRoleName = (customOrHousing: number) => (customOrHousing === directors.ofListings ? '房源总监' : '客源总监')

/** The roles with one of these names, and the directors as two. */
export const offeredRoles = (roles: Role[], names: string[]): Role[] =>
  roles.flatMap((role) => {
    if (role.name === '总监')
      return Object.values(directors).map((customOrHousing) => ({ ...role, name: getRoleName(customOrHousing), customOrHousing }))
    return names.includes(role.name ?? '') ? [role] : []
  })

export const roleKey = ({ id, customOrHousing }: Role) => `${id} ${customOrHousing ?? ''}`

/** Rules are told apart by ids: two posts or stores may have one name. */
export const ruleKey = (rule: Rule): string =>
  [rule.type, rule.postid, rule.deptId, rule.roleId, rule.customOrHousing, rule.storeDeptId, rule.joinWeeks, rule.employeeId].join()

/** Each rule once, at its first place. */
export const distinctRules = (rules: Rule[]): Rule[] => [...new Map(rules.map((rule) => [ruleKey(rule), rule])).values()]

function ruleOf(rule: MemberRule | null, name = rule?.name): Rule[] {
  const { type, postId, deptId, postName, deptName, roleId, roleName, customOrHousing, storeDeptId, storeDeptName, joinWeeks, employeeId } =
    rule ?? {}
  if (type === ruleTypes.post) return [{ type, postid: postId, deptId, postName, deptName }]
  if (type === ruleTypes.role)
    return [customOrHousing ? { type, roleId, roleName: getRoleName(customOrHousing), customOrHousing } : { type, roleId, roleName }]
  if (type === ruleTypes.store) return [{ type, storeDeptId, storeDeptName }]
  if (type === ruleTypes.newcomers) return [{ type, joinWeeks }]
  return type === ruleTypes.colleague ? [{ type, employeeId, name }] : []
}

interface Gathered {
  employeeTodoLogParticipant?: MemberRule[] | null
  employeeTodoLogMembersList?: Member[] | null
}

/** The rules of a published log. Where the server doesn't list them, its members tell those that brought somebody in. */
export const rulesOfLog = ({ employeeTodoLogParticipant: listed, employeeTodoLogMembersList: members }: Gathered): Rule[] =>
  distinctRules([
    ...(listed ?? []).flatMap((rule) => ruleOf(rule)),
    ...(members ?? []).flatMap((member) => ruleOf(member.employeeTodoLogParticipant, member.name)),
  ])

/** "店长", or "店长【锦江店】" where another store's stands beside it. */
function postText(rule: Rule, chosen: Rule[]) {
  const alike = chosen.filter(({ postName }) => postName === rule.postName).length > 1
  return alike && rule.deptName ? `${rule.postName}【${rule.deptName}】` : rule.postName
}

/** The groups in which a form lists its rules. */
export const ruleGroups: {
  type: Code<typeof ruleTypes>
  title: string
  text: (rule: Rule, chosen: Rule[]) => string | null | undefined
}[] = [
  { type: ruleTypes.post, title: '岗位', text: postText },
  { type: ruleTypes.role, title: '级别', text: (rule) => rule.roleName },
  { type: ruleTypes.store, title: '大店', text: (rule) => rule.storeDeptName },
  { type: ruleTypes.newcomers, title: '入职时间', text: (rule) => `${getWeekday(rule.joinWeeks)}周内` },
  { type: ruleTypes.colleague, title: '具体员工', text: (rule) => rule.name },
]
