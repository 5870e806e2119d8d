/*
 * Defines what each kind of career application does once it has passed. The wanted change lies in
 * `about`; the `passed` handlers carry it out, through appoint for people and reassign for units.
 * Changes of posts and units run inside reorganise, while a new recruiter needs none of it. The
 * applicant, his units and the head he would replace are looked up when a handler runs, because
 * they can have changed since filing. The showData of an application is text to read, and nothing
 * here derives a change from it.
 */
import { careerProcesses } from '../../../../src/api/codes/careers'
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { waitingApplications } from '../../../common/approvals/applications'
import { reassign } from '../../../common/departments/history'
import { departments, deptName, levelOf, type Department } from '../../../common/departments/organisation'
import { employees, headOf, sittingIn, type Employee } from '../../../common/people/people'
import { on } from '../../../core'
import { appoint, giveRecruiter, isAgent, roleName, unitsOf, type AgentType, type Post } from './posts'
import { reorganise } from './reorganising'

/** Nobody's record changes before the last reviewer agreed. */

export interface Career extends Pick<Post, 'type' | 'deptId'> {
  /** New units, each below the one before it and the first below `deptId`. The applicant heads them, and sits in the first. */
  founds?: Pick<Department, 'deptName' | 'deptType'>[]
  /** The unit that he has headed so far goes with him, below the last new one. */
  brings?: number
  /** Of a new store. */
  premises?: Record<string, string>
  /**
   * Set after the new post is given; left out or 0, the recruiter stays.
   */
  recruiterId?: number
}

const applicantOf = ({ applyEmployeeId }: Application) => employees.the(applyEmployeeId)

/**
 * Builds the new units from the top down, hangs the old unit below them and then gives the
 * applicant the post. Without `founds` he goes to `deptId`, or stays in his department if that is
 * left out too.
 */
function advance(filed: Application<Career>, now: Date): void {
  const employee = applicantOf(filed)
  const { type, deptId = employee.employeeDept, founds = [], brings, recruiterId } = filed.about
  const heads: Department[] = []
  for (const unit of founds) {
    // The parent is the unit founded one round earlier. For a store and a team below 成都, the store
    // gets the city as its parent and the team gets the store; the city id is handed down the same
    // way.
    const { id: parentDeptId, cityId } = heads.at(-1) ?? departments.the(deptId)
    heads.push(departments.add({ ...unit, parentDeptId, cityId, managerId: employee.id }))
  }
  // Searched among the units he heads today, so one that he has lost or that was merged since
  // filing stays where it is.
  const brought = unitsOf(employee).find(({ id }) => id === brings)
  if (brought) {
    // Needs at least one new unit, as the last of them becomes the parent.
    reassign(brought, { parentDeptId: heads.at(-1)!.id }, now)
    // Without this, appoint would take him for leaving the unit and hand it to a head above.
    heads.push(brought)
  }
  appoint(employee, { type, deptId: heads[0]?.id ?? deptId, heads }, now)
  // Comes after appoint, which notes the recruiter he had so far when an owner steps down to
  // agent.
  if (recruiterId) giveRecruiter(employee, recruiterId, now)
}

application<Career>('个人异动', {
  steps: ['head', 'head'],
  processes: [
    { id: careerProcesses.department, description: '部门变更流程' },
    { id: careerProcesses.personalMove, description: '角色变更流程' },
  ],
  detail({ showData }) {
    // Pairs the 之前 and 之后 entries of one name, such as 之前部门 and 之后部门. Without the second, the
    // answer is 不变.
    const change = (of: string) => (showData[`之后${of}`] ? `${showData[`之前${of}`]} → ${showData[`之后${of}`]}` : '不变')
    return { detailList: { type: showData.转换类型, deptDirection: change('部门'), direction: change('角色') } }
  },
  passed: (filed, now) => reorganise(now, () => advance(filed, now)),
})

application<Career>('升降', {
  steps: ['head', 'head'],
  processes: [{ id: careerProcesses.upOrDown, description: '职务升降流程' }],
  passed: (filed, now) => reorganise(now, () => advance(filed, now)),
})

/** Who heads a department of each kind. */
const headTypes = {
  [departmentTypes.city]: employeeTypes.generalManager,
  [departmentTypes.store]: employeeTypes.deputy,
  [departmentTypes.team]: employeeTypes.director,
  [departmentTypes.franchiseStore]: employeeTypes.storeOwner,
} as const

/** Whom he would replace. Where the head of a unit above looks after it, nobody. */
function replacedBy(employee: Employee, unit: Department): Employee | undefined {
  const head = headOf(unit.id)
  // A head who sits elsewhere merely looks after the unit and keeps his post. The applicant
  // himself doesn't count either, or he would be appointed twice.
  return head?.employeeDept === unit.id && head !== employee ? head : undefined
}

/** Who goes where: "王强任锦江店副总，陈志强改任锦江一队总监". */
export function exchangeText(employee: Employee, unit: Department): string {
  const replaced = replacedBy(employee, unit)
  // The applicant's new role follows from the kind of the unit, while the one replaced takes over
  // the applicant's present role. An owner who takes a team becomes director, and the director
  // becomes owner.
  const taken = `${employee.name}任${unit.deptName}${roleName(headTypes[unit.deptType])}`
  return `${taken}，${replaced ? `${replaced.name}改任${deptName(employee.employeeDept)}${roleName(employee.type)}` : '该部门暂无负责人'}`
}

const replacement = '职位顶替'

/** The applicant and the head whom he replaces change places. */
application<{ deptId: number }>(replacement, {
  steps: ['head', 'head'],
  passed(filed, now) {
    const employee = applicantOf(filed)
    const unit = departments.the(filed.about.deptId)
    // Taken before the first appoint, which changes the employee's row in place and has him leave
    // his units. Read later, this would describe the new post.
    const former = { type: employee.type, deptId: employee.employeeDept, heads: unitsOf(employee) }
    const replaced = replacedBy(employee, unit)
    reorganise(now, () => {
      appoint(employee, { type: headTypes[unit.deptType], deptId: unit.id, heads: [unit] }, now)
      // Gives the replaced head the applicant's old type, place and units. The unit he had already
      // names the applicant as its manager, so he no longer leaves it to a head above.
      if (replaced) appoint(replaced, former, now)
    })
  },
})

/** Whoever decides reads whom it moves by now. */
on('heads.changed', () => {
  for (const filed of waitingApplications<{ deptId: number }>(replacement))
    filed.showData.顶替说明 = exchangeText(applicantOf(filed), departments.the(filed.about.deptId))
})

application<{ masterId: number }>('招募人变更', {
  steps: ['head', 'head'],
  processes: [{ id: careerProcesses.recruiter, description: '招募人变更流程' }],
  // A masterId of 0 stands for no recruiter and is noted as 无.
  passed: (filed, now) => giveRecruiter(applicantOf(filed), filed.about.masterId, now),
})

/** A franchise store goes to another team, or a team to another store. */
export interface DepartmentMove {
  deptId: number
  parentDeptId: number
}

/**
 * Moves the unit alone. Its people keep their post and department, so their own list of changes
 * doesn't grow.
 */
const moveDepartment = ({ about: { deptId, parentDeptId } }: Application<DepartmentMove>, now: Date) =>
  reorganise(now, () => reassign(departments.the(deptId), { parentDeptId }, now))

application<DepartmentMove>('加盟商团队变更', {
  steps: ['head', 'head'],
  processes: [{ id: careerProcesses.team, description: '加盟商团队变更流程' }],
  passed: moveDepartment,
})

application<DepartmentMove>('团队门店变更', { steps: ['head', 'head'], passed: moveDepartment })

export interface Termination {
  /**
   * Together with `stepsDownTo`, this is the applicant's own unit, which may be a team or a store
   * and goes on.
   */
  oldDeptId: number
  newDeptId: number
  /** Who of an ended store is an independent agent afterwards. */
  employeeIds: number[]
  /** Only the applicant goes, as this kind of agent; his unit stays. */
  stepsDownTo?: AgentType
}

function endStore({ oldDeptId, newDeptId, employeeIds }: Termination, now: Date): void {
  const { channelOwner, channelAgent, storeOwner, independentAgent, freeAgent } = employeeTypes
  function kindOf({ id, type }: Employee) {
    // A channel owner becomes a channel agent, ticked or not.
    if (type === channelOwner) return channelAgent
    if (type !== storeOwner && !isAgent(type)) return type
    // Owners and agents are told apart by the ticks. With employeeIds [12], number 12 becomes
    // independent and number 15 a free agent.
    return employeeIds.includes(id) ? independentAgent : freeAgent
  }
  // The people go before the store is merged: unitsOf skips merged units, so in the other order
  // the owner wouldn't leave it and would stay its manager. They are read at this moment, so
  // whoever joined after the filing goes along.
  for (const member of sittingIn(oldDeptId)) appoint(member, { type: kindOf(member), deptId: newDeptId }, now)
  // The row of the store stays and points to its successor, while chosenUnit and unitsOf pass it
  // over from now on.
  reassign(departments.the(oldDeptId), { mergedInto: newDeptId }, now)
}

application<Termination>('解约加盟', {
  steps: ['head', 'head'],
  processes: [{ id: careerProcesses.endOfStore, description: '解约加盟流程' }],
  detail({ about: { employeeIds, oldDeptId, newDeptId }, showData }) {
    const names = { oldDeptName: showData.解约加盟店, empName: showData.解约加盟店东, newDeptName: showData.人员解约去向 }
    const ids = {
      oldDeptId,
      newDeptId,
      directorId: levelOf(oldDeptId, departmentTypes.team)?.managerId,
      processId: careerProcesses.endOfStore,
    }
    // The ids go out as one text, such as "12,15".
    return { showData: { cancellationData: { ...names, ...ids, employeeIds: employeeIds.join() } } }
  },
  passed(filed, now) {
    const { stepsDownTo: type, newDeptId: deptId } = filed.about
    // Stepping down names no heads, so appoint has him leave his unit to the nearest other head
    // above. Otherwise the whole store ends.
    reorganise(now, () => (type ? appoint(applicantOf(filed), { type, deptId }, now) : endStore(filed.about, now)))
  },
})
