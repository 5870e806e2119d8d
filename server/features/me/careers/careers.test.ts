/*
 * Runs the career operations from end to end: an account asks, the filed application is approved
 * step by step, and the rows of employees and departments are read afterwards. Those rows are
 * changed in place, so a unit or person fetched before a decision shows the new state after it.
 * Refusals are checked by their message. The accounts 1002 to 1006 start out as deputy, director,
 * store owner, independent agent and free agent, which are the types 1 to 5.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates, stepStates } from '../../../../src/api/codes/approvals'
import { ownerStages } from '../../../../src/api/codes/careers'
import { departmentTypes } from '../../../../src/api/codes/people'
import { freshServer } from '../../../../test/ask'
import { applications, decide } from '../../../common/approvals/applications'
import { departments, hierarchyOf } from '../../../common/departments/organisation'
import { colleagues, employees, headOf } from '../../../common/people/people'
import { changesOf } from '../employee-changes'
import { issueCertificate } from './certificates'
import { formerStores } from './posts'

const now = new Date('2026-05-20T10:00:00')
let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer(now)
})

const unit = (name: string) => departments.find((one) => one.deptName === name)!
const person = (account: string) => employees.find((one) => one.employeeNo === account)!
/**
 * Reads from the unit upwards, as in 春熙加盟店<锦江一队<锦江店<成都.
 */
const placeOf = (account: string) =>
  hierarchyOf(person(account).employeeDept)
    .map((one) => one.deptName)
    .join('<')

type Operation = Parameters<Awaited<ReturnType<typeof server.login>>['ask']>[0]
const ask = async (account: string, name: Operation, data: Record<string, unknown>) => (await server.login(account)).ask(name, data)

async function passes(account: string, name: Operation, data: Record<string, unknown>) {
  // Data has to be null, since joinTermination can also succeed without filing and then returns
  // the open invoices.
  expect(await ask(account, name, data)).toMatchObject({ responseCode: 200, data: null })
  const filed = applications.all().at(-1)!
  // Passes one step per round. The filed row itself is updated by decide, so the loop ends once
  // the last step has passed.
  while (filed.status === applicationStates.waiting)
    decide(filed, { approveStatus: stepStates.passed, approveOpinion: '同意', attachment: [] }, now)
  return filed
}

test.each([
  [
    '1005',
    { beforType: 4, nowType: 1, dept: '高新店', team: '高新一队', deptNames: '天府加盟店', branchCompanyId: 501 },
    '天府加盟店',
    '天府加盟店<高新一队<高新店<成都',
    '高新店',
  ],
  ['1004', { beforType: 3, nowType: 2, deptNames: '锦江三队' }, '春熙加盟店', '春熙加盟店<锦江三队<锦江店<成都', '锦江三队'],
  [
    '1005',
    { beforType: 4, nowType: 3, deptName: '天府加盟店', changeDept: 603 },
    '天府加盟店',
    '天府加盟店<锦江一队<锦江店<成都',
    '天府加盟店',
  ],
])('%s is promoted with %j', async (account, data, lowest, line, seat) => {
  await passes(account, 'savePromotedApprove', data)
  const { id, type, star, employeeDept } = person(account)
  expect(
    hierarchyOf(unit(lowest).id)
      .map((one) => one.deptName)
      .join('<'),
  ).toBe(line)
  // The new head sits in the first unit of the new line: 1005 as deputy in 高新店, not in the store
  // at its lower end. Posts other than the two kinds of agent have star 0.
  expect([type, star, employeeDept, unit(seat).managerId]).toEqual([data.nowType, 0, unit(seat).id, id])
  // The role is noted before the department in appoint, hence 1 before 4.
  expect(
    changesOf(id)
      .slice(-2)
      .map((one) => one.type),
  ).toEqual([1, 4])
})

test('one change of post waits at a time, and a free agent needs the certificate', async () => {
  // The seed leaves this account without a certificate, so the first try is refused. The second is
  // filed and waits, and the third runs into it.
  const independent = { beforType: 5, nowType: 4, changeDept: unit('玉林加盟店').id }
  expect((await ask('1006', 'savePromotedApprove', independent)).responseMessage).toBe('请先获得资格证书')
  issueCertificate(person('1006').idCard, now)
  expect((await ask('1006', 'savePromotedApprove', independent)).responseCode).toBe(200)
  expect((await ask('1006', 'savePromotedApprove', independent)).responseMessage).toContain('正在审批中')
  // The application still waits, so the record keeps its type.
  expect(person('1006').type).toBe(5)
})

test('a former owner applies under the old name', async () => {
  const former = formerStores.all()[0]!
  const { employeeNo } = employees.the(former.employeeId)
  // The name sent here has to lose against the one kept in formerStores. 1005 has no former store,
  // so the same request fails for that account.
  const again = { beforType: 4, nowType: 3, changeDept: 603, deptName: '别的名字' }
  expect((await ask('1005', 'reApplyToBecomeAFranchiseStoreOwner', again)).responseCode).toBe(500)
  expect((await passes(employeeNo, 'reApplyToBecomeAFranchiseStoreOwner', again)).type).toBe('升降')
  expect(placeOf(employeeNo)).toBe('望江加盟店<锦江一队<锦江店<成都')
})

test('a store that moves takes its people along, and none of them has changed', async () => {
  const { id } = person('1004')
  // The move rewrites the parent of the store and no employee, so this count has to stay equal.
  const changes = changesOf(id).length
  await passes('1004', 'teamChange', { deptId: unit('春熙加盟店').id, teamChangeId: unit('武侯一队').id })
  expect([placeOf('1005'), changesOf(id).length]).toEqual(['春熙加盟店<武侯一队<武侯店<成都', changes])
})

test('a replacement takes the unit over', async () => {
  const [team, store] = [unit('锦江二队'), unit('春熙加盟店')]
  const replaced = employees.the(team.managerId)
  const rival = employees.the(unit('光华加盟店').managerId)
  // The rival files first and is left waiting, to see what becomes of his text when 1004 takes the
  // team before him.
  await ask(rival.employeeNo, 'positionReplacementApplication', { changeDept: team.id })
  const later = applications.all().at(-1)!
  const { showData } = await passes('1004', 'positionReplacementApplication', { changeDept: team.id })
  expect(showData.顶替说明).toBe(`刘建国任锦江二队总监，${replaced.name}改任春熙加盟店加盟店东`)
  // 1004 is now director (2), and the former director is owner (3) of the store that 1004 had.
  expect([person('1004').type, team.managerId, replaced.type, store.managerId]).toEqual([2, person('1004').id, 3, replaced.id])
  // By now it is 1004 whom the rival would replace, so the waiting text names 1004 in place of the
  // former director.
  expect(later.showData.顶替说明).toBe(`${rival.name}任锦江二队总监，刘建国改任光华加盟店加盟店东`)
})

test('a deputy who changes his store changes places with its head', async () => {
  const [own, other] = [unit('锦江店'), unit('武侯店')]
  const head = employees.the(other.managerId)
  // He belongs to no team, so the form sends none.
  const move = { teamId: '', storeId: own.id }
  expect((await ask('1002', 'storeChange', { ...move, storeChangeId: own.id })).responseMessage).toBe('您不能转入锦江店')
  await passes('1002', 'storeChange', { ...move, storeChangeId: other.id })
  expect([placeOf('1002'), other.managerId]).toEqual(['武侯店<成都', person('1002').id])
  // The former head of 武侯店 gets both the store and the post of deputy (1) that 1002 gave up.
  expect([placeOf(head.employeeNo), own.managerId, head.type]).toEqual(['锦江店<成都', head.id, 1])
})

test('a director steps down and leaves his team; an owner with open invoices files nothing', async () => {
  const down = { nowType: 4, changeDept: unit('玉林加盟店').id }
  const filed = applications.all().length
  // Open invoices come back as data and not as a refusal, so it takes the count of applications to
  // show that nothing was filed.
  expect((await ask('1004', 'joinTermination', { ...down, deptId: unit('春熙加盟店').id })).data).toHaveProperty('uninvoiced')
  expect(applications.all()).toHaveLength(filed)
  expect((await ask('1003', 'getSettledNotInvoiced', {})).data).toEqual([])
  await passes('1003', 'joinTermination', { ...down, deptId: 603 })
  // With the director gone, 锦江一队 falls to the nearest other head above it, the deputy 1002.
  expect([person('1003').type, placeOf('1003'), unit('锦江一队').managerId]).toEqual([
    4,
    '玉林加盟店<武侯一队<武侯店<成都',
    person('1002').id,
  ])
})

test('the people of an ended store go over, the ticked ones as independent agents', async () => {
  const [ended, to] = [unit('合江亭加盟店'), unit('春熙加盟店')]
  // Collected before the move, because afterwards these people no longer sit in the ended store.
  const members = colleagues().filter((one) => one.employeeDept === ended.id)
  // The ids travel as the text of a list, and the first member alone is ticked.
  const move = { oldDeptId: ended.id, newDeptId: to.id, employeeIds: `[${members[0]!.id}]` }
  // 1004 is an owner (3), while ending a store from above takes type 2 or lower.
  expect((await ask('1004', 'generateApprovalForm', move)).responseMessage).toBe('只能解除自己下属的加盟店')
  // 春熙加盟店 lies below 1003 as well, but its head is past the intern stage.
  expect((await ask('1003', 'generateApprovalForm', { ...move, oldDeptId: to.id })).responseMessage).toBe('正式加盟店不可解散')
  const { employeeNo: owner } = employees.the(ended.managerId)
  await passes('1003', 'generateApprovalForm', move)
  expect((await ask(owner, 'request.getEmployeeByLoginAfter', {})).data).toMatchObject({ internship: 3 })
  // Index 0 is the ticked member and becomes an independent agent (4); the others become free
  // agents (5).
  expect(members.map((one) => [one.employeeDept, one.type])).toEqual(members.map((_, index) => [to.id, index ? 5 : 4]))
  expect(JSON.stringify((await ask('1003', 'selectChildDepartment', { type: 0, pageSize: 100 })).data)).not.toContain('合江亭')
})

test('a head ends a second store while the first application waits, and neither twice', async () => {
  const stores = departments.where(
    ({ id, deptType }) => deptType === departmentTypes.franchiseStore && headOf(id)?.internship === ownerStages.intern,
  )
  const below = stores.filter(({ id }) => hierarchyOf(id).some(({ managerId }) => managerId === person('1002').id))
  const said = []
  // Two different stores, then the first one again. The second goes through because this operation
  // files without fileOnce, and isBeingEnded stops the third. The data has to hold at least two
  // such stores below 1002.
  for (const ended of [...below.slice(0, 2), below[0]!]) {
    const move = { oldDeptId: ended.id, newDeptId: unit('春熙加盟店').id, employeeIds: '[]' }
    said.push((await ask('1002', 'generateApprovalForm', move)).responseMessage)
  }
  expect(said).toEqual(['操作成功', '操作成功', `${below[0]!.deptName}的解约申请正在审批中`])
})

test('only a head changes the kind of an agent, and only of his own', async () => {
  const change = { changeAgent: person('1005').id, beforType: 4, nowType: 5, star: 3 }
  // 1006 fails by rank, a free agent (5) coming after an owner (3). The other head has the rank,
  // but 1005 doesn't sit below his store.
  for (const other of ['1006', employees.the(unit('玉林加盟店').managerId).employeeNo])
    expect((await ask(other, 'changeAgent', change)).responseMessage).toBe('只能异动自己部门的经纪人')
  await ask('1004', 'changeAgent', change)
  // Read right after the request, since no approval stands between. The star is the one sent, as
  // 1005 goes from independent to free.
  expect(person('1005')).toMatchObject({ type: 5, star: 3, roleList: [22] })
  expect((await ask('1005', 'findIndependenceToFreedom', {})).data).toBe(2)
})
