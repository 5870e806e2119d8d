/*
 * Checks the seeded organisation as a whole: that leaders, heads and head counts agree with the
 * department tree, and that approvals, the employee picker and the house search follow from it.
 * The first tests read the tables directly, the later ones log in by employee number and ask the
 * server.
 */
import { beforeEach, expect, test } from 'vitest'
import { reviewerChoices } from '../../../src/api/codes/approvals'
import { freshServer } from '../../../test/ask'
import type { ApplyStep } from '../approvals/processes'
import { colleagues, employees, headOf, leaderOf, peopleBelow, type Employee } from '../people/people'
import { childrenOf, departments } from './organisation'

let server: ReturnType<typeof freshServer>
// One test below changes a department's head in the table, so each test starts with a server of
// its own.
beforeEach(() => {
  server = freshServer()
})

test('every colleague is led, through heads of their own departments, by a general manager', () => {
  // Climbs until somebody has no leader; a circle of leaders would never end.
  const top = (one: Employee): Employee => (leaderOf(one) ? top(leaderOf(one)!) : one)
  // Comparing whole lists of types, -1 being the general manager's, also shows how many colleagues
  // end elsewhere.
  expect(colleagues().map((one) => top(one).type)).toEqual(colleagues().map(() => -1))
  for (const dept of departments.all()) expect(headOf(dept.id)?.employeeDept).toBe(dept.id)
})

test('a department holds its own people and those of everything below it', () => {
  for (const dept of departments.all()) {
    const own = employees.where((one) => one.employeeDept === dept.id).length
    const below = childrenOf(dept.id).reduce((sum, child) => sum + peopleBelow(child.id).size, 0)
    // The sum matches only if nobody is counted in two departments.
    expect(peopleBelow(dept.id).size).toBe(own + below)
  }
})

test('nobody decides on his own application, and every step has a reviewer', async () => {
  for (const account of ['1000', '1001', '1004', '1005', '1028']) {
    const applicant = await server.login(account)
    const me = employees.find((one) => one.employeeNo === account)!
    for (const type of ['报销', '休假', '个人异动', '乐捐提现']) {
      const { data } = await applicant.ask<ApplyStep[]>('getProcessStepByTypeToApply', { type })
      expect(data.length).toBeGreaterThan(0)
      for (const step of data) {
        expect(step.approveEmployeeId).toBeGreaterThan(0)
        // Covers both the reviewer set beforehand and those offered for choice.
        expect([step, ...step.employeeList].map((one) => one.approveEmployeeId)).not.toContain(me.id)
        // Only a step with a free choice needs a list to choose from.
        if (step.approveType === reviewerChoices.free) expect(step.employeeList.length).toBeGreaterThan(0)
      }
    }
  }
})

test('a head who looks after two departments is offered as reviewer once', async () => {
  const [team, store] = ['锦江一队', '锦江店'].map((name) => departments.find(({ deptName }) => deptName === name)!)
  // Now four departments lie above or at the applicant's place, but they have three different
  // heads. The shared one is expected once, under 锦江店.
  team!.managerId = store!.managerId
  const { data } = await (await server.login('1005')).ask<ApplyStep[]>('getProcessStepByTypeToApply', { type: '报销' })
  expect(data[0]!.employeeList.map((one) => one.approveEmployeeName)).toEqual(['春熙加盟店-刘建国', '锦江店-陈志强', '成都-周明远'])
})

test('the employee picker finds colleagues by name or number, of every city, but nobody who left', async () => {
  const agent = await server.login('1005')
  const find = async (searchText: string) =>
    (
      await agent.ask<{ list: { id: number }[]; total: number }>('getEmployeeForSelect', {
        searchText,
        pageSize: 20,
        index: 1,
        needCityId: true,
      })
    ).data
  // `toMatchObject` also compares the length of a list, so the number has to find exactly one
  // person.
  expect((await find('1004')).list).toMatchObject([{ name: '刘建国', deptName: '春熙加盟店' }])
  // Empty words filter nothing, so this is the count of all who can be picked; it changes with the
  // seeded people.
  expect((await find('')).total).toBe(95)
  const gone = employees.find((one) => one.status === '离职')!
  expect((await find(gone.employeeNo)).list).toEqual([])
})

test('a manager who works at the head office sees his own city', async () => {
  const manager = await server.login('1000')
  const found = async (cityId: number) =>
    (await manager.ask<{ total: number }>('request.searchHouseNew', { tradeType: '出售', cityId, index: 1, pageSize: 1 })).data.total
  const [headOffice, own, other] = [await found(54), await found(35), await found(1)]
  expect(headOffice).toBe(own)
  // Without this difference the equality above would also hold if the search ignored the city.
  expect(other).not.toBe(own)
})
