/*
 * Checks what a reorganisation leaves behind: who gets a notice, which figures stay with the past
 * and which follow the new order. The changes are made directly through reorganise with reassign
 * or appoint inside, without an application. The clock stands at 20 May 2026, so the weeks and
 * months asked for before that day are over. What was counted in them has to read the same before
 * and after a change.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates } from '../../../../src/api/codes/approvals'
import { employeeTypes } from '../../../../src/api/codes/people'
import { targetPeriods } from '../../../../src/api/codes/targets'
import { freshServer, type OperationName } from '../../../../test/ask'
import { noticesTo } from '../../../../test/notices'
import { applications } from '../../../common/approvals/applications'
import { reassign } from '../../../common/departments/history'
import { departments } from '../../../common/departments/organisation'
import { employees, sittingIn } from '../../../common/people/people'
import { dueAt } from '../../attendance/groups'
import { appoint } from './posts'
import { reorganise } from './reorganising'

const now = new Date('2026-05-20T10:00:00')
let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer(now)
})

const unit = (name: string) => departments.find((one) => one.deptName === name)!
const person = (account: string) => employees.find((one) => one.employeeNo === account)!

/**
 * Takes the store out of 锦江一队 under 1003 and puts it below 武侯一队, in another store of the same
 * city.
 */
const moveStore = () => reorganise(now, () => reassign(unit('春熙加盟店'), { parentDeptId: unit('武侯一队').id }, now))

test('everybody is told where he stands now, and so are his new head and whoever waited for the old one', () => {
  const owner = person('1004')
  // An application of the owner whose present step waits for 1003, the head he is about to lose.
  // Steps are counted from 1, hence the minus one.
  const waiting = applications.find(
    (one) =>
      one.applyEmployeeId === owner.id &&
      one.status === applicationStates.waiting &&
      one.steps[one.currentStep - 1]!.approveEmployeeId === person('1003').id,
  )!
  const head = employees.the(unit('武侯一队').managerId)
  const readBy = (account: string) => noticesTo(person(account).id)
  // 1001 has no part in the move, so the notices read here have to be the same at the end.
  const before = readBy('1001')
  moveStore()
  // 1005 sits in the store under 1004, who stays the head, so this notice names the new place and
  // no new superior.
  expect(readBy('1005')).toContain('您的部门由锦江店-锦江一队-春熙加盟店变为武侯店-武侯一队-春熙加盟店。')
  // The owner's own head is the one of the team above, so his notice tells of both changes.
  expect(readBy('1004')).toContain(
    `您的部门由锦江店-锦江一队-春熙加盟店变为武侯店-武侯一队-春熙加盟店，上级由${person('1003').name}变为${head.name}。`,
  )
  expect(readBy('1004')).toContain(`您发起的${waiting.type}改由${head.name}审批。`)
  expect(readBy(head.employeeNo)).toContain(`${owner.name}现在由您带领。`)
  // The number of applications handed over depends on the seeded data, so any number will do.
  expect(readBy('1003').join()).toMatch(new RegExp(`等待您审批的\\d+条申请已转给武侯一队的负责人${head.name}`))
  expect(readBy('1001')).toEqual(before)
})

/** What a row says of a person himself is how he is today. */
const figuresIn = (reply: unknown): unknown =>
  JSON.parse(JSON.stringify(reply), (_, row: { url?: string }) => (row?.url ? { ...row, deptName: '', type: 0, star: 0 } : row))

/** Figures of the week and the month before, for every department of the city. */
async function past() {
  const { ask } = await server.login('1000')
  // Both periods end before 20 May. The large page keeps the rows on one page, or a changed order
  // could pass for a changed figure.
  const week = { startDate: '2026-05-11', endDate: '2026-05-17', pageSize: 1000 }
  const month = { startDate: '2026-04-01', endDate: '2026-04-30' }
  const read = async (name: OperationName, data: object) => figuresIn((await ask<unknown>(name, { ...data })).data)
  const figures: Record<string, unknown> = { teams: await read('getTeamFractionRanking', week) }
  // An ended store keeps its row and its city, so it is asked about before and after alike and the
  // two results have the same keys.
  for (const { id, deptName } of departments.where((one) => one.cityId === 35)) {
    // One of the operations calls the department departmentId, the others deptId.
    const [asked, departmentId] = [{ deptId: id }, id]
    figures[deptName] = [
      await read('getWorkAttendanceTotal', { ...week, ...asked }),
      await read('queryScoreInformation', { ...week, ...asked }),
      await read('selectDeptNewCommissionRanking', { ...month, ...asked }),
      await read('getTotalCommissionRanking', { ...month, ...asked, type: 3 }),
      await read('getTakeLookDate', { ...month, departmentId }),
      await read('getDeptWeekTargetList', { ...week, ...asked }),
      await read('selectDepartmentTarget', { ...month, ...asked, type: targetPeriods.month }),
      await read('getEmployeeDepartment', { ...week, ...asked }),
      await read('getDonateVoluntarilyRecords', { ...month, ...asked, pageSize: 1000 }),
    ]
  }
  return figures
}

// Three ways for a store to change its place: by itself, along with its team, and by being merged
// into another.
test.each([
  ['moves', moveStore],
  ['goes along with its team', () => reorganise(now, () => reassign(unit('锦江一队'), { parentDeptId: unit('武侯店').id }, now))],
  [
    'is ended',
    () =>
      reorganise(now, () => {
        const [ended, to] = [unit('红牌楼加盟店'), unit('春熙加盟店')]
        // The same order as when an application ends a store: the people leave first, and then the
        // store is merged.
        for (const one of sittingIn(ended.id)) appoint(one, { type: employeeTypes.freeAgent, deptId: to.id }, now)
        reassign(ended, { mergedInto: to.id }, now)
      }),
  ],
])('what was done before stays where it was when a store %s', async (_, change) => {
  // Read in full before the change, since afterwards there is no earlier state left to ask for.
  const before = await past()
  change()
  expect(await past()).toEqual(before)
})

test('from the day of a move on, its people stand below their new head alone', async () => {
  const { ask } = await server.login('1000')
  // The day of the move itself, which already has to count for the new team.
  const today = { startDate: '2026-05-20', endDate: '2026-05-20', pageSize: 100 }
  const stores = async (team: string) => {
    const asked = { ...today, deptId: unit(team).id }
    const present = (await ask<{ deptName: string }[]>('getWorkAttendanceTotal', asked)).data.map(({ deptName }) => deptName)
    // These rows carry the names in their keys, so the keys are searched and not the values.
    const counted = (await ask<object[]>('leagueEmployeeData', asked)).data.flatMap((row) => Object.keys(row))
    return [present.includes('春熙加盟店'), counted.some((key) => key.includes('春熙加盟店'))]
  }
  moveStore()
  // The first entry of a pair is attendance, the second the employee figures. The old team has
  // lost the store in both, and the new one shows it in both.
  expect([await stores('锦江一队'), await stores('武侯一队')]).toEqual([
    [false, false],
    [true, true],
  ])
})

test('days that are over keep the shift of the store in which they were worked', () => {
  const mover = person('1005')
  const before = dueAt(mover, '2026-05-19')
  const centre = unit('盐市口租售中心')
  reorganise(now, () => appoint(mover, { deptId: centre.id }, now))
  // The 19th keeps the shift of the old store although the mover's row already names the centre.
  // On the 21st no time is due there, so the later day does follow the move.
  expect([before, dueAt(mover, '2026-05-19'), dueAt(mover, '2026-05-21')]).toEqual(['09:00:00', '09:00:00', undefined])
})
