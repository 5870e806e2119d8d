/*
 * Checks an employee's form for a new role, another department or the place of a unit's head, and
 * files it with the approval process that belongs to it. For a role change, a builder for the
 * wanted role reads the form and returns a `Career`: the unit to join, the units to found, and
 * whatever comes along. `fileRoleChange` adds the role and the facts to show, then hands all of it
 * to `fileOnce`. The handlers write nothing to the employee's own record. Missing or unfit input
 * is refused on the way, before anything is filed.
 */
import { careerProcesses, recruiterAnswers } from '../../../../src/api/codes/careers'
import { departmentTypes, employeeTypes, type DepartmentType } from '../../../../src/api/codes/people'
import { processOf, stepsFor } from '../../../common/approvals/processes'
import { companies } from '../../../common/departments/companies'
import { departments, deptName, levelOf, type Department } from '../../../common/departments/organisation'
import { employees, nameOf, type Employee, type EmployeeType } from '../../../common/people/people'
import { addDays, answer, refuse, timeText, type Call } from '../../../core'
import { changesOf } from '../employee-changes'
import { holdsCertificate } from './certificates'
import { chosenUnit, fileExchange, fileOnce } from './filing'
import type { Career } from './kinds'
import { formerStoreOf, isAgent, roleName, unitsOf } from './posts'

/**
 * The code compares these as numbers, and the smaller one is the higher role: `type < me.type` is
 * a promotion.
 */
const { deputy, director, storeOwner, independentAgent, freeAgent } = employeeTypes
/**
 * The roles that a form may lead from and to. Whoever holds a role outside this list is offered no
 * change and can't file one.
 */
const ladder: EmployeeType[] = [deputy, director, storeOwner, independentAgent, freeAgent]

/** Who went from independent to free within two months opens his store under his present owner. */
const wentFreeLately = ({ id }: Employee, now: Date) =>
  changesOf(id).some(
    (one) =>
      one.changeFrom === roleName(independentAgent) &&
      one.changeInfo === roleName(freeAgent) &&
      one.recordData >= timeText(addDays(now, -61)),
  )

const store = (name: string) => ({ deptName: name, deptType: departmentTypes.store })
const team = (name: string) => ({ deptName: name, deptType: departmentTypes.team })
const franchise = (name: string) => ({ deptName: name, deptType: departmentTypes.franchiseStore })

/**
 * The id of the unit of this kind that the employee's own department belongs to. Without one the
 * new units would have nothing to stand under, so the request is refused.
 */
const above = ({ me }: Call, kind: Department['deptType']) => levelOf(me.employeeDept, kind)?.id ?? refuse('未查到您所在的架构')

/**
 * How many units are founded depends on how far up he comes: a director founds a store, a store
 * owner a store and a team, an agent a store, a team and a franchise store. Their order counts, as
 * the filing shows the names as a path from the outermost unit inwards.
 */
function toDeputy(call: Call): Career {
  const { type, employeeDept } = call.me
  const founds: Career['founds'] = [store(call.need('dept', '请输入门店名称'))]
  const company = companies.get(call.number('branchCompanyId')) ?? refuse('请选择分公司')
  if (type > director) founds.push(team(call.need('team', '请输入团队名称')))
  if (isAgent(type)) founds.push(franchise(call.need('deptNames', '请输入加盟店名称')))
  const premises = { 分公司: company.companyName, 位置: call.text('site'), 开业时间: call.text('openingTime') }
  // Only somebody who isn't an agent brings his present department along; for an agent the spread
  // of `false` adds no `brings` at all.
  return { deptId: above(call, departmentTypes.city), founds, premises, ...(!isAgent(type) && { brings: employeeDept }) }
}

/** Who comes from above is asked for no name, so the unit bears his. */
function toDirector(call: Call): Career {
  // A deputy picks a store that exists and is asked for no team name. The others stay within their
  // present store and must name the team.
  const { type, employeeDept, name } = call.me
  if (type === deputy)
    return { deptId: chosenUnit(call, 'changeDeptName2Id', [departmentTypes.store], '请选择门店').id, founds: [team(`${name}团队`)] }
  // `deptNames` holds the name of the team here, whereas in `toDeputy` it holds that of the
  // franchise store.
  const own = { deptId: above(call, departmentTypes.store), founds: [team(call.need('deptNames', '请输入团队名称'))] }
  // A store owner keeps his unit and brings it along. An agent has none to bring, so he founds a
  // franchise store beneath the new team.
  return type === storeOwner
    ? { ...own, brings: employeeDept }
    : { ...own, founds: [...own.founds, franchise(call.need('store', '请输入加盟店名称'))] }
}

/**
 * The recruiter comes from one of three places: the store that he owned before, the manager of his
 * present department if he went free lately, or else the form.
 */
function toOwner(call: Call): Career {
  const { me, now } = call
  const deptId = chosenUnit(call, 'changeDept', [departmentTypes.team], '请选择团队').id
  const former = formerStoreOf(me)
  // A former owner gets his old store name and recruiter back, so the form only has to tell the
  // team.
  if (former) return { deptId, founds: [franchise(former.deptName)], recruiterId: former.recruiterId }
  const isSettled = isAgent(me.type) && wentFreeLately(me, now)
  const recruiterId = isSettled ? departments.the(me.employeeDept).managerId : call.number('recruitmentAgent')
  // A recruiter of 0 means that there is none and passes. Any other must be somebody else than the
  // applicant and still employed.
  if (recruiterId && (recruiterId === me.id || employees.get(recruiterId)?.status !== '在职')) refuse('请重新选择加盟店东招募人')
  if (!isAgent(me.type)) return { deptId, founds: [franchise(`${me.name}加盟店`)], recruiterId }
  const name = call.need('deptName', '请输入加盟店名称')
  // Names need to differ only within a city, and a department that was merged into another gives
  // its name free.
  if (departments.find((one) => one.cityId === me.cityId && one.deptName === name && !one.mergedInto)) refuse('该加盟店名称已存在')
  return { deptId, founds: [franchise(name)], recruiterId }
}

/**
 * Serves both agent roles. A head can't step down this way and is told to file a termination
 * instead.
 */
function toAgent(call: Call): Career {
  if (!isAgent(call.me.type)) refuse('请提交解约申请')
  return { deptId: chosenUnit(call, 'changeDept', [departmentTypes.franchiseStore], '请选择要加入的地产').id }
}

/**
 * Roles without an entry fall back to `toAgent`. By then `type` is known to be on the ladder, so
 * these are just the two agent roles.
 */
const careersOfHeads: Partial<Record<EmployeeType, (call: Call) => Career>> = {
  [deputy]: toDeputy,
  [director]: toDirector,
  [storeOwner]: toOwner,
}

/**
 * Shared by ordinary role changes and by former owners who apply again; `kind` decides which
 * process the filing goes through.
 */
function fileRoleChange(call: Call, kind: '个人异动' | '升降'): void {
  const { me } = call
  const type = ladder.find((one) => one === call.number('nowType'))
  // `beforType` must still match his role, so a form that was opened before his role changed is
  // refused.
  if (!type || !ladder.includes(me.type) || call.number('beforType') !== me.type) refuse('您当前的角色不能申请该异动')
  // Whoever is a free agent needs the certificate for any move, up or down the ladder.
  if (me.type === freeAgent && !holdsCertificate(me.idCard)) refuse('请先获得资格证书')
  const career = (careersOfHeads[type] ?? toAgent)(call)
  // 之后部门 starts with the unit that he joins, followed by those he founds: joining 锦江店 to found
  // 锦江一队 and 春熙加盟店 reads 锦江店-锦江一队-春熙加盟店. Premises left blank are not shown.
  const showData = {
    转换类型: type < me.type ? '晋升' : '降级',
    之前角色: roleName(me.type),
    之后角色: roleName(type),
    之前部门: deptName(me.employeeDept),
    之后部门: [deptName(career.deptId), ...(career.founds ?? []).map((one) => one.deptName)].join('-'),
    ...Object.fromEntries(Object.entries(career.premises ?? {}).filter(([, value]) => value)),
  }
  fileOnce(call, kind, {
    about: { ...career, type },
    showData,
    processId: kind === '升降' ? careerProcesses.upOrDown : careerProcesses.personalMove,
  })
}

/**
 * The role stays as it is, so the filing carries no `type`, only the department. Whoever heads a
 * unit is refused, since his move would concern that unit too.
 */
function fileDepartmentChange(call: Call): void {
  const { me } = call
  if (unitsOf(me).length) refuse('部门负责人请申请角色异动')
  const dept = chosenUnit(call, 'changeDept', [departmentTypes.franchiseStore, departmentTypes.team], '请选择部门')
  if (dept.id === me.employeeDept) refuse('您已在该部门')
  const showData = { 转换类型: '部门变更', 之前部门: deptName(me.employeeDept), 之后部门: dept.deptName }
  fileOnce<Career>(call, '个人异动', { about: { deptId: dept.id }, showData, processId: careerProcesses.department })
}

/** Whose head may be replaced: a store owner takes a team, a director a store. */
const replacedBy: Partial<Record<EmployeeType, DepartmentType>> = { [storeOwner]: departmentTypes.team, [director]: departmentTypes.store }
/**
 * Roles that `replacedBy` doesn't list find no unit, so they get an empty list and any application
 * of theirs is refused.
 */
const replaceable = ({ type, cityId }: Employee) => departments.where((one) => one.cityId === cityId && one.deptType === replacedBy[type])

answer({
  PromotionRecord: ({ me: { type } }) =>
    ladder
      .filter((one) => ladder.includes(type) && one !== type)
      .map((one) => ({ typeId: one, typeName: roleName(one), num: one, loginType: type, loginTypeName: roleName(type) })),

  /** A head who steps down to agent gets none: his form asks for the steps by kind. */
  getLevel1ProcessId(call) {
    // `nowType` carries either a wanted role or the code of the recruiter process, hence that code
    // is tested before the value is read as a role.
    const target = call.number('nowType')
    if (target === careerProcesses.recruiter) return stepsFor(processOf('招募人变更'), call.me)
    return isAgent(target) && call.me.type <= storeOwner ? [] : stepsFor(processOf('个人异动', careerProcesses.personalMove), call.me)
  },

  // Asking for the role that he already has means a change of department.
  savePromotedApprove: (call) => (call.number('nowType') === call.me.type ? fileDepartmentChange(call) : fileRoleChange(call, '个人异动')),

  becomingAFranchiseOwnerAgain({ me }) {
    const former = formerStoreOf(me)
    return former
      ? [{ deptName: former.deptName, recruitmentAgent: former.recruiterId, recruitmentAgentName: nameOf(former.recruiterId) }]
      : []
  },
  // The role must be store owner and a former store must exist, so that `toOwner` takes its first
  // way and restores name and recruiter. The checks of `fileRoleChange` hold here as well.
  reApplyToBecomeAFranchiseStoreOwner(call) {
    if (!formerStoreOf(call.me) || call.number('nowType') !== storeOwner) refuse('只有曾经的加盟店东可以再次申请')
    fileRoleChange(call, '升降')
  },
  findIndependenceToFreedom: (call) => (wentFreeLately(call.me, call.now) ? recruiterAnswers.settled : recruiterAnswers.chosen),

  selectAllTeamListByDeptId: ({ me }) => replaceable(me).map(({ id, deptName: name }) => ({ id, deptName: name })),
  findPositionReplacementApproveId: ({ me }) => stepsFor(processOf('职位顶替'), me),
  positionReplacementApplication(call) {
    const { me } = call
    // Searched in the same list that the form offers, so a unit of another city or of the wrong
    // kind is refused.
    const unit = replaceable(me).find(({ id }) => id === call.number('changeDept')) ?? refuse('请选择要顶替的部门')
    // The title follows from the unit: a store owner who takes a team becomes director, a director
    // who takes a store becomes deputy.
    fileExchange(call, unit, `${roleName(me.type)}升任${roleName(me.type === storeOwner ? director : deputy)}`)
  },
})
