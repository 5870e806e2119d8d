/*
 * Plays through the care of estates by stores and teams on a simulated phone, signed in as users
 * with different rights. Taps and texts drive the screen, while `careOf`, `estates` and
 * `departments` come from the server's side, to pick the data and to show what was really stored.
 */
import { expect, test } from 'vitest'
import { departments } from '../../../../server/common/departments/organisation'
import { careOf, estates } from '../../../../server/features/estates/estates'
import { startPhone } from '../../../../test/phone'

const idOf = (name: string) => departments.find(({ deptName }) => deptName === name)!.id

test('a head picks a store, adds a free estate and gives it to a team', async () => {
  const phone = await startPhone({ as: '1000' })
  // An estate without care at level 1, where the store's is kept; the test needs at least one.
  const free = estates.find(({ id }) => !careOf(id, 1))!
  phone.open('maintainPark')
  await phone.tap('锦江店')
  await phone.tap('添加')
  await phone.tap('春熙阁')
  await phone.sees('你已经在维护这个小区了哦')
  await phone.tap(free.name)
  await phone.tap('确认')
  await phone.sees(`${free.name}\n锦江店维护中`)

  phone.back()
  await phone.tap('团队对盘')
  await phone.sees('关联小区：')
  // Read before the change, so the test doesn't hang on how many estates the team starts with.
  const before = Number(/关联小区：(\d+)个/.exec(phone.text)![1])
  await phone.tap('编辑', 0)
  await phone.type('请搜索小区', free.name)
  await phone.misses('春熙阁')
  await phone.tap(free.name)
  await phone.tap('确认')
  await phone.sees('锦江一队维护中')
  phone.back()
  await phone.sees(`关联小区：${before + 1}个`)
})

test('a director gets his own team also in a picked store, and nothing is asked before his department is known', async () => {
  const phone = await startPhone({ as: '1003' })
  // Held back so that the team tab opens while the department is unknown; `getTeamPlate` must not
  // be asked for until then.
  const release = phone.hold('getEmployeeDeptInfo')
  phone.open('estateMaintenanceNew', { id: idOf('锦江店') })
  await phone.tap('团队对盘')
  expect(phone.requests('getTeamPlate')).toEqual([])
  // Held before the department is released, so that the answer asked for under the old type comes
  // after the change to 改善. It must not set the chip back.
  const releaseOldType = phone.hold('getTeamPlate')
  release()

  await phone.tap('改善')
  await phone.sees('变更成功')
  phone.mend('getTeamPlate')
  releaseOldType()
  await phone.idle()
  expect(departments.the(idOf('锦江一队')).teamMainModel).toBe('改善')
  expect(document.querySelector('.chip.on')?.textContent).toBe('改善')
  await phone.tap('移除春熙阁')
  await phone.tap('确认')
  await phone.misses('春熙阁')
  // Removal from the team ends level 2 and leaves the store's care at level 1 as it was.
  expect([careOf(estates.all()[0]!.id, 1)?.deptId, careOf(estates.all()[0]!.id, 2)]).toEqual([idOf('锦江店'), undefined])

  // What the store cares for is decided above him.
  await phone.tap('组对盘')
  await phone.sees('维护组：')
  expect(phone.text).not.toMatch(/添加|取消维护组|编辑/)
  await phone.tap('店对盘')
  await phone.sees('春熙阁')
  expect(phone.shows('.estate-bin')).toBe(false)
})

test('the owner of a franchise store reads what teams care for, and is offered no change to it', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('estateMaintenanceNew')
  await phone.tap('团队对盘')
  await phone.sees('关联小区：')
  expect(phone.text).not.toContain('编辑')
  await phone.tap('查看', 0)
  await phone.sees('团队类型：')
  await phone.sees('春熙阁')
  expect([phone.text.includes('+主力户型'), phone.shows('.chip'), phone.shows('.estate-bin')]).toEqual([false, false, false])
})

test('that the type of a team is set can be read, also where the team has no estates', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.answerWith('getTeamPlate', [])
  phone.open('teamPlateDeatail', { id: idOf('锦江一队') })
  await phone.sees('该团队暂未关联小区和户型')
  await phone.tap('改善')
  await phone.sees('变更成功')
  await phone.idle()
  // Looked for again once all is idle: the notice must outlast whatever loads after the change.
  expect(phone.text).toContain('变更成功')
})
