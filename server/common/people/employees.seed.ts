/*
 * Fills the employees table with practice staff. It first collects drafts that hold just what is
 * decided by position: the accounts, then a head for each department still without one, then
 * agents and office staff up to the total, then one more for the head office. Afterwards
 * complete() fills in the rest of each draft with random and derived values. Departments must be
 * there beforehand, because their managerId decides who heads what.
 */
import { flags } from '../../../src/api/codes/flags'
import { departmentTypes, employeeTypes, generalManagerRole, parentRoles } from '../../../src/api/codes/people'
import { headOffice } from '../../../src/api/codes/places'
import { addDays, dayText, picture, type Random, type Seeding } from '../../core'
import { departments, type Department } from '../departments/organisation'
import { accountIds, accounts } from '../seeding/accounts'
import { flowerNames, mobileNumber, person, type Gender } from '../seeding/names'
import { employees, type Employee, type EmployeeType } from './people'
import { rolesByType } from './roles'

/**
 * Whatever a draft sets wins over the values that complete() makes up.
 */
type Draft = Partial<Employee> & Pick<Employee, 'id' | 'type' | 'employeeDept'>

/**
 * Matched to accountIds by position, so both lists must keep the same order and length.
 */
const accountNames: [string, Gender][] = [
  ['周明远', '男'],
  ['林晓燕', '女'],
  ['陈志强', '男'],
  ['赵雅婷', '女'],
  ['刘建国', '男'],
  ['李思琪', '女'],
  ['王浩然', '男'],
  ['张佳怡', '女'],
  ['何永康', '男'],
  ['唐静雯', '女'],
]
const { generalManager, office, deputy, director, storeOwner, independentAgent, freeAgent, channelAgent } = employeeTypes

const headTypes: Record<Department['deptType'], EmployeeType> = {
  [departmentTypes.city]: generalManager,
  [departmentTypes.store]: deputy,
  [departmentTypes.team]: director,
  [departmentTypes.franchiseStore]: storeOwner,
}
/** The channel agent's account begins without a registered face. */
const withoutFace = accounts.channelAgent
const withTodosFirst = accounts.office
/**
 * Counts accounts, heads and agents together; the employee for the head office comes on top.
 */
const total = 100
const left = 6

/** The ten accounts, a head for every department and agents for the franchise stores. */
function seedEmployees({ random, now }: Seeding): Employee[] {
  // The order of the drafts matters below: accounts come first, and later steps pick them out by
  // index.
  const depts = departments.all()
  const city = depts.find((dept) => dept.deptType === departmentTypes.city)!
  // Here storeOwner is the id of an account and hides the type code of the same name above.
  const { storeOwner, agent, channelOwner } = accounts
  // The department that somebody heads, or undefined if he heads none.
  const homeOf = (id: number) => depts.find((dept) => dept.managerId === id)?.id
  // The keys 2 and 7 are positions in accountIds; accounts that head nothing are placed in one of
  // these stores, except the one at position 1, who sits in the city.
  const storeOf = { 2: homeOf(storeOwner)!, 7: homeOf(channelOwner)! }

  // The type is the position less one, from -1 for the first account to 8 for the tenth, so
  // reordering accountIds changes everybody's type.
  const drafts: Draft[] = accountIds.map((id, index) => ({
    id,
    type: (index - 1) as EmployeeType,
    name: accountNames[index]![0],
    gender: accountNames[index]![1],
    phoneNumber: String(13_800_001_000 + index),
    ...(id === agent && { star: 4 }),
    employeeDept: homeOf(id) ?? (index === 1 ? city.id : index === 7 ? storeOf[7] : storeOf[2]),
  }))
  for (const dept of depts)
    if (!drafts.some((one) => one.id === dept.managerId))
      drafts.push({ id: dept.managerId, type: headTypes[dept.deptType], employeeDept: dept.id })

  const franchises = depts.filter((dept) => dept.deptType === departmentTypes.franchiseStore)
  // Ids run on from the number of drafts: with 20 drafts and a first id of 2001 the next is 2021.
  // This relies on the heads' ids directly following those of the accounts; a gap would lead to an
  // id being used twice.
  for (let id = drafts.length + accountIds[0]!; drafts.length < total; id++) {
    const store = franchises[id % franchises.length]!
    const type =
      id % 12 === 0
        ? office
        : store.id === storeOf[7]
          ? channelAgent
          : random.pick([independentAgent, independentAgent, independentAgent, freeAgent])
    // The length is read before the push, so with 100 and 6 the drafts at positions 94 to 99 are
    // the ones who have left.
    drafts.push({ id, type, employeeDept: type === office ? city.id : store.id, status: drafts.length >= total - left ? '离职' : '在职' })
  }
  // Number 1100 works for the head office, and calls meetings in any city.
  drafts.push({
    id: drafts.length + accountIds[0]!,
    type: office,
    employeeDept: city.id,
    cityId: headOffice,
    roleList: [generalManagerRole],
  })
  const byId = new Map(depts.map((dept) => [dept.id, dept]))
  // Starts with the account names and grows inside complete(), so that nobody else is given a name
  // already taken.
  const names = new Set(accountNames.map(([name]) => name))
  const all = drafts.map((draft) => complete(draft, random, now, byId, agent, names))
  // The free agent and the channel agent have each brought a colleague of their own kind.
  for (const { id, type } of all.slice(6, 8)) {
    // Colleagues of the main agent are passed over, so he keeps those he recruited.
    const recruits = all.slice(accountIds.length).filter((one) => one.type === type && one.cityId === city.cityId && one.masterId !== agent)
    // Takes the last one still employed; seeding fails here if there is none.
    recruits.findLast(({ status }) => status === '在职')!.masterId = id
  }
  return all
}

function complete(draft: Draft, random: Random, now: Date, depts: Map<number, Department>, agent: number, names: Set<string>): Employee {
  const { id, type } = draft
  const dept = depts.get(draft.employeeDept)!
  let someone = person(random)
  while (names.has(someone.name)) someone = person(random)
  names.add(someone.name)
  const { name, gender } = { ...someone, ...draft }
  // Days stop at 28, so the date exists in any month.
  const birthday = `${random.between(1972, 2001)}-${two(random.between(1, 12))}-${two(random.between(1, 28))}`
  // The draft is spread last and replaces what is set before it, such as the status, the star of
  // the main agent or the city and roles of the head office employee.
  return {
    userId: id + 70_000,
    imId: `agent${id}`,
    employeeNo: String(id - accountIds[0]! + 1000),
    name,
    nickName: flowerNames[id % flowerNames.length]!,
    phoneNumber: mobileNumber(random),
    password: 'practice',
    gender,
    photoUrl: picture('portrait', `${id}${gender === '女' ? 'f' : 'm'}`, name[0]),
    star: type === independentAgent ? random.between(3, 5) : type === freeAgent ? random.between(1, 3) : 0,
    isManager: type === generalManager ? flags.yes : flags.no,
    ...(type === storeOwner && { internship: internshipAt(dept, random) }),
    ...(type === independentAgent && id % 7 === 0 && { babyMom: parentRoles.held }),
    roleList: [...rolesByType[type]],
    masterId: recruiterOf(draft, dept, depts, agent),
    joinDate: dayText(addDays(now, -daysHere(draft, random))),
    cityId: dept.cityId,
    intro: '用心服务每一位客户，帮您找到合适的家。',
    status: '在职',
    idCard: `510104${birthday.replaceAll('-', '')}${String(id).slice(-3)}${gender === '男' ? 1 : 2}`,
    birthday,
    ...(id !== withoutFace && { faceTime: `${dayText(addDays(now, -300))} 09:00:00` }),
    ...(id === withTodosFirst && { todosFirst: true }),
    ...draft,
  }
}

/** The practice director's team has an owner of each kind. */
function internshipAt({ deptName }: Department, random: Random): 1 | 2 {
  // Drawn for the two named stores as well, so that fixing their kind does not shift the random
  // values that follow.
  const drawn = random.chance(0.3) ? 1 : 2
  return deptName === '合江亭加盟店' ? 1 : deptName === '春熙加盟店' ? 2 : drawn
}

/** Heads have been here for years. A few agents came today, yesterday and last week, so that growth has figures. */
function daysHere({ id, type }: Draft, random: Random): number {
  // Comparing with independentAgent relies on the order of the type codes.
  if (accountIds.includes(id as 2001) || type < independentAgent) return random.between(400, 1500)
  // An agent with id 2024 joined at most 9 days ago, one with id 2025 between 10 and 700.
  return id % 4 === 0 ? random.pick([0, 1, 2, 7, 9]) : random.between(10, 700)
}

/** Heads were recruited by the head above them, agents by their store's owner; every fifth by the main agent. */
function recruiterOf({ id, type }: Draft, dept: Department, depts: Map<number, Department>, agent: number): number {
  // The head of a department without a parent gets 0, which stands for nobody.
  if (dept.managerId === id) return depts.get(dept.parentDeptId)?.managerId ?? 0
  // An independent agent with id 2025 goes to the main agent, one with id 2026 to the manager of
  // his department. The main agent is excepted, or he might recruit himself.
  return (type === independentAgent || type === freeAgent) && id !== agent && id % 5 === 0 ? agent : dept.managerId
}

const two = (value: number) => String(value).padStart(2, '0')

employees.seed(seedEmployees)
