/*
 * Takes the requests by which people change their recruiter, unit or kind of agent, or end a
 * store. An operation checks the caller's rank and place, refuses with a message where a rule
 * fails, and then files an application that takes effect once approved. Changing the kind of an
 * agent is the exception and goes straight to appoint. Ending a store and stepping down share one
 * type of application, told apart by stepsDownTo.
 */
import { ownerStages, terminationKinds } from '../../../../src/api/codes/careers'
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { storeOwners } from '../../../../src/api/codes/type-groups'
import { file, waitingApplications } from '../../../common/approvals/applications'
import { departments, deptName, departmentsBelow, type Department } from '../../../common/departments/organisation'
import { colleagues, employees, headOf, nameOf, type Employee } from '../../../common/people/people'
import { answer, refuse, type Call } from '../../../core'
import { monthOf, openSharesOf, settledSharesOf, unrebatedSharesOf, unsettledSharesOf } from '../../deals/invoices/invoices'
import { holdsCertificate } from './certificates'
import { chosenUnit, fileExchange, fileOnce } from './filing'
import type { DepartmentMove, Termination } from './kinds'
import { appoint, isAgent, roleName } from './posts'
import { reorganise } from './reorganising'

const { deputy, director, storeOwner, independentAgent, freeAgent, channelOwner } = employeeTypes
const { team, store, franchiseStore } = departmentTypes

const unitHeads: number[] = [deputy, director, storeOwner]
const headsUnit = ({ type }: Employee) => unitHeads.includes(type)
/**
 * His own department counts as below him, which lets an owner change the agents of his own store.
 */
const isBelow = ({ employeeDept }: Employee, deptId: number) => departmentsBelow(employeeDept).has(deptId)

function fileMove(call: Call, type: string, unit: Department, to: Department): void {
  // Being the manager is what counts, not the seat, so a head above who looks after a vacant unit
  // may move it too.
  if (unit.managerId !== call.me.id) refuse(`只有${unit.deptName}的负责人可以申请`)
  // Refuses the parent that the unit already has, and a parent in another city.
  if (to.id === unit.parentDeptId || to.cityId !== unit.cityId) refuse(`${unit.deptName}不能转入${to.deptName}`)
  const showData = { 变动信息: `${unit.deptName}由${deptName(unit.parentDeptId)}转入${to.deptName}` }
  fileOnce<DepartmentMove>(call, type, { about: { deptId: unit.id, parentDeptId: to.id }, showData })
}

/** Nothing for somebody who has no contract to end. */
const terminationKind = (me: Employee) =>
  headsUnit(me) || me.type === channelOwner
    ? settledSharesOf(me.employeeDept).length
      ? terminationKinds.regular
      : terminationKinds.withoutDeal
    : null

/**
 * Somebody who merely steps down leaves his unit standing, so his application doesn't block it.
 */
const isBeingEnded = (deptId: number) =>
  waitingApplications<Termination>('解约加盟').some(({ about }) => !about.stepsDownTo && about.oldDeptId === deptId)

/** What an owner still has to invoice, with the months in which he finds it. What isn't settled yet belongs to none. */
function uninvoicedOf({ type, employeeDept }: Employee): { uninvoiced: string } | null {
  if (!storeOwners.includes(type)) return null
  const settled = [...openSharesOf(employeeDept), ...unrebatedSharesOf(employeeDept)]
  // Shares that aren't settled yet hold the owner back as well.
  if (!settled.length && !unsettledSharesOf(employeeDept).length) return null
  // A month that occurs twice is named once. With unsettled shares alone the list is empty, and
  // the message names no month.
  const months = [...new Set(settled.map(monthOf))].sort().join('、')
  return { uninvoiced: `您有${months}未开票返税信息，请完成后再解约` }
}

/** An owner gives his whole store up. Its people go where he says, else to the team above it. */
function fileEndOfStore(call: Call) {
  const { me } = call
  const ended = chosenUnit(call, 'deptId', [franchiseStore], '没有这家加盟店')
  // Looking after the store from above isn't enough: the owner has to sit in it too.
  if (ended.managerId !== me.id || ended.id !== me.employeeDept) refuse('只有店东可以申请解约')
  const to = call.text('changeDept')
    ? chosenUnit(call, 'changeDept', [franchiseStore, team], '请选择团队')
    : departments.the(ended.parentDeptId)
  if (to === ended) refuse('不能选择被解除的加盟店')
  // Checks both ends, so that a store isn't ended twice and nobody is sent to one that is about to
  // go.
  for (const one of [ended, to]) if (isBeingEnded(one.id)) refuse(`${one.deptName}的解约申请正在审批中`)
  const uninvoiced = uninvoicedOf(me)
  // Returned as data, so the request succeeds without an application. A filed one answers null.
  if (uninvoiced) return uninvoiced
  // Whoever isn't a free agent yet is listed. For the owner and the independent agents this means
  // being independent afterwards; for other types endStore doesn't read the list.
  const employeeIds = colleagues()
    .filter((one) => one.employeeDept === ended.id && one.type !== freeAgent)
    .map(({ id }) => id)
  const showData = { 解约加盟店: ended.deptName, 解约加盟店东: me.name, 人员解约去向: to.deptName }
  fileOnce<Termination>(call, '解约加盟', { about: { oldDeptId: ended.id, newDeptId: to.id, employeeIds }, showData })
  return null
}

answer({
  recruitChange(call) {
    const { me } = call
    const masterId = call.number('changeRecruitId')
    if (masterId === me.id) refuse('招募人不能是自己')
    // 0 passes and stands for having no recruiter.
    if (masterId && employees.get(masterId)?.status !== '在职') refuse('没有这位员工')
    if (masterId === me.masterId) refuse('招募人没有变化')
    const showData = { 之前招募人: nameOf(me.masterId) || '无', 之后招募人: nameOf(masterId) || '无' }
    fileOnce(call, '招募人变更', { about: { masterId }, showData })
  },

  teamChange: (call) =>
    fileMove(
      call,
      '加盟商团队变更',
      chosenUnit(call, 'deptId', [franchiseStore], '您没有可以变更团队的加盟店'),
      chosenUnit(call, 'teamChangeId', [team], '请选择团队'),
    ),
  storeChange(call) {
    const { me } = call
    const to = chosenUnit(call, 'storeChangeId', [store], '请选择门店')
    // Anyone but a deputy moves a team, and fileMove checks that he is its manager.
    if (me.type !== deputy) return fileMove(call, '团队门店变更', chosenUnit(call, 'teamId', [team], '您没有可以变更门店的团队'), to)
    // He has no team to take along, and every store one head.
    if (to.id === me.employeeDept || to.cityId !== me.cityId) refuse(`您不能转入${to.deptName}`)
    fileExchange(call, to, '门店变更')
  },

  getTerminationStatus: ({ me }) => terminationKind(me),
  joinTermination(call) {
    // An empty nowType ends the whole store. With one, say 4 from a director, the caller alone
    // becomes an agent and his team stays.
    if (!call.text('nowType')) return fileEndOfStore(call)
    const { me } = call
    const { employeeDept: oldDeptId } = me
    // The department sent has to be the one he sits in now, which stops a form filled in before he
    // moved.
    if (!headsUnit(me) || call.number('deptId') !== oldDeptId) refuse('只有部门负责人可以申请解约')
    const type = call.number('nowType')
    if (!isAgent(type)) refuse('请选择解约后的角色')
    const to = chosenUnit(call, 'changeDept', [franchiseStore], '请选择要加入的地产')
    const uninvoiced = uninvoicedOf(me)
    if (uninvoiced) return uninvoiced
    const showData = { 解约加盟店: deptName(oldDeptId), 解约加盟店东: me.name, 人员解约去向: to.deptName, 之后角色: roleName(type) }
    // With stepsDownTo set, employeeIds serves the details of the application alone; the change
    // itself goes by the applicant.
    fileOnce<Termination>(call, '解约加盟', { about: { oldDeptId, newDeptId: to.id, employeeIds: [me.id], stepsDownTo: type }, showData })
    return null
  },

  generateApprovalForm(call) {
    const ended = chosenUnit(call, 'oldDeptId', [franchiseStore], '没有这家加盟店')
    // Lower types rank higher: a director (2) may go on, an owner (3) may not.
    if (call.me.type > director || !isBelow(call.me, ended.id)) refuse('只能解除自己下属的加盟店')
    // A store without a head is refused here too.
    if (headOf(ended.id)?.internship !== ownerStages.intern) refuse('正式加盟店不可解散')
    const to = chosenUnit(call, 'newDeptId', [franchiseStore], '请选择地产')
    if (to === ended) refuse('不能选择被解除的加盟店')
    for (const one of [ended, to]) if (isBeingEnded(one.id)) refuse(`${one.deptName}的解约申请正在审批中`)
    const employeeIds = call.listIn('employeeIds').map(Number)
    // One id from elsewhere refuses the whole request. An empty list is fine and makes free agents
    // of the owner and all agents.
    if (employeeIds.some((id) => employees.get(id)?.employeeDept !== ended.id)) refuse('所选人员不在该加盟店')
    const showData = { 解约加盟店: ended.deptName, 解约加盟店东: nameOf(ended.managerId), 人员解约去向: to.deptName }
    // Filed without fileOnce, so that a head can end several stores side by side. The check of
    // both stores above keeps out a second application for the same one.
    file<Termination>('解约加盟', call.me, { about: { oldDeptId: ended.id, newDeptId: to.id, employeeIds }, showData }, call.now)
  },

  /** Counts at once. */
  changeAgent(call) {
    const member = colleagues().find(({ id }) => id === call.number('changeAgent'))
    if (!member || call.me.type > storeOwner || !isBelow(call.me, member.employeeDept)) refuse('只能异动自己部门的经纪人')
    // The kind that the caller saw has to be the present one. A request sent twice is refused the
    // second time instead of turning the agent back.
    if (!isAgent(member.type) || member.type !== call.number('beforType')) refuse('该员工的角色已变更，请刷新后查看')
    if (!holdsCertificate(member.idCard)) refuse(`${member.name}未获资格证书`)
    // A free agent who becomes independent gets 5 stars whatever was sent. In the other direction
    // the caller picks 1 to 5.
    const star = member.type === freeAgent ? 5 : call.number('star')
    if (![1, 2, 3, 4, 5].includes(star)) refuse('请设置星级')
    // The new kind follows from the present one; nowType isn't read.
    const type = member.type === independentAgent ? freeAgent : independentAgent
    reorganise(call.now, () => appoint(member, { type, star }, call.now))
  },
})
