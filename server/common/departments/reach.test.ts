/*
 * Checks which department a request ends up with, both through the server's answer and by calling
 * `askedDepartment` directly. Accounts are given by employee number, departments by name.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { Call } from '../../core'
import { employees } from '../people/people'
import { departments } from './organisation'
import { askedDepartment } from './reach'

/**
 * One server is enough for all tests, since they only read.
 */
const server = freshServer()

function asked(account: string, name?: string) {
  // Without a name the id stays undefined and the caller's own department is used. An unknown name
  // becomes 9, which is below the first department id, 601.
  const deptId = name && (departments.find((one) => one.deptName === name)?.id ?? 9)
  const me = employees.find((one) => one.employeeNo === account)
  return askedDepartment(new Call({ deptId }, new Date(), new Headers(), me)).deptName
}

test.each([
  ['1000', '成都', 4],
  ['1001', '成都', 4],
  ['1003', '锦江一队', 2],
  ['1005', '春熙加盟店', 0],
])('the department of %s is %s', async (account, deptName, deptType) => {
  const { ask } = await server.login(account)
  expect((await ask('getTopDepartment')).data).toMatchObject({ deptName, deptType })
  expect(asked(account)).toBe(deptName)
})

// Those who look after all cities move to the chosen city's department; a team's head keeps his
// team.
test.each([
  ['1000', '西昌'],
  ['1001', '西昌'],
  ['1003', '锦江一队'],
])('when %s works in 西昌, his department is %s', async (account, deptName) => {
  const { ask } = await server.login(account)
  expect((await ask('getTopDepartment', { cityId: 1 })).data).toMatchObject({ deptName })
})

test.each([
  ['1002', '合江亭加盟店'],
  ['1003', '锦江一队'],
  ['1000', '邛海店'],
  ['1001', '邛海店'],
])('%s may ask for %s', (account, name) => {
  expect(asked(account, name)).toBe(name)
})

// 锦江店 lies above the team of 1003, and 三圣加盟店 below a neighbouring team.
test.each([
  ['1003', '锦江店', '没有该部门的权限'],
  ['1003', '三圣加盟店', '没有该部门的权限'],
  ['1005', '合江亭加盟店', '没有该部门的权限'],
  ['1000', '无此店', '部门不存在'],
])('%s is refused %s', (account, name, message) => {
  expect(() => asked(account, name)).toThrow(message)
})
