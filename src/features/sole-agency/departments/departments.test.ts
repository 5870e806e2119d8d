/*
 * Tests the tree of departments, first its plain functions and then the screen that uses them. The
 * first part writes taps and results as strings of one-letter ids, so that a case fits on one
 * line. The last test goes through a failed load, an empty choice and a ticked store to the
 * contracts of that store.
 */
import { expect, test } from 'vitest'
import { deptName, levelOf } from '../../../../server/common/departments/organisation'
import { employees } from '../../../../server/common/people/people'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'
import { flatten, isShown, tick, titleOf, toggle, type TreeEntry } from './tree'

interface Node {
  id: string
  label: string
  children: Node[]
}
const node = (id: string, ...children: Node[]): Node => ({ id, label: id, children })

/**
 * A new tree for each case, because `tick` and `toggle` change the entries. Laid out as a list it
 * reads R A a 1 2 b B c d S.
 */
function city() {
  const list = flatten([node('R', node('A', node('a', node('1'), node('2')), node('b')), node('B', node('c'), node('d'))), node('S')])
  return { list, entry: (id: string) => list.find((one) => one.id === id)! }
}
const ids = (entries: TreeEntry[]) => entries.map(({ id }) => id).join('')

// In 'A2' the first tap ticks A and all below it. The second unticks 2, and as ticks stay only
// within its parent a, 1 is left alone. In '12b' the last tap completes A, which is ticked too; R
// is not, since B is empty.
test.each([
  ['A', 1, 'Aa12b', 'R'],
  ['A2', 1, '1', 'R'],
  ['12', 1, 'a12', 'R'],
  ['12b', 1, 'Aa12b', 'R'],
  ['ccc', 1, 'c', 'R'],
  ['1c', 1, 'c', 'R'],
  ['AB', 1, 'Bcd', 'R'],
  ['AB', 0, 'RAa12bBcd', 'R'],
  ['RS', 0, 'S', 'S'],
  ['AA', 1, '', ''],
])('taps on %s, with boxes from level %i on, leave %s ticked', (taps, firstLevel, expected, title) => {
  const { list, entry } = city()
  for (const id of taps) tick(list, entry(id), firstLevel)
  const ticked = list.filter((one) => one.checked)
  expect([ids(ticked), titleOf(ticked)]).toEqual([expected, title])
})

// With R and A open, closing and reopening R shows a and b again. With `foldAll` the closing of R
// has closed A as well, so a and b stay hidden.
test.each([
  ['RARR', false, 'RAabBS'],
  ['RAARR', false, 'RABS'],
  ['RARR', true, 'RABS'],
])('taps on the branches %s (foldAll %s) show %s', (taps, foldAll, expected) => {
  const { list, entry } = city()
  for (const id of taps) toggle(list, entry(id), foldAll)
  expect(ids(list.filter(isShown))).toBe(expected)
})

test('a director tries the tree again, ticks a store and views one of its contracts', async () => {
  const phone = await startPhone({ as: '1003' })
  const { employeeDept, name } = employees.the(mainAgent)
  const team = levelOf(employeeDept, 2)!.deptName
  phone.refuse('getDeptTreeByEmpId', '系统维护中')
  phone.open('unilaterAgentForManager')
  await phone.tap('下级合同查看')
  await phone.sees('系统维护中')
  phone.mend('getDeptTreeByEmpId')
  await phone.tapOn('.failed-load button')
  await phone.tap(team)
  // The team has no box of its own and can only be unfolded, so confirming now finds nothing
  // chosen.
  expect(phone.shows(`[aria-label="选择${team}"]`)).toBe(false)
  await phone.tap('确定')
  await phone.sees('请选择要查看的架构！')

  await phone.tap('下级合同查看')
  await phone.tap(`选择${deptName(employeeDept)}`)
  await phone.tap('确定')
  await phone.sees(`${name}【${deptName(employeeDept)}】`)
  expect(phone.text).toContain(team)
  // The ticked store alone is sent, although its team is shown in the result.
  expect(phone.requests('getUnilateralContractListByDeptIds')[0]!.data.deptIds).toBe(String(employeeDept))

  await phone.tapOn('.row-card .opener')
  await phone.tap('查看')
  await phone.until(() => !!phone.screen?.includes('toContractDetail'), 'the contract shows')
})
