/*
 * Checks the facts worked out from an employee's record, and that the profile screen calls an
 * account a customer's only on the server's word.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { factGroups, type EmployeeFacts } from './contact'

/**
 * A row that is `false` or absent gives `undefined`, which is how the cases below express that
 * nothing is shown.
 */
const valueOf = (label: string, employee: EmployeeFacts) =>
  factGroups(employee)
    .flat()
    .flatMap((fact) => (fact && fact[0] === label ? fact[1] : []))[0]

// Types 4 and 5 differ when the star is missing: the first keeps a bare 星, the second loses the
// row. Type 3 has none even with a star.
test.each([
  [4, 3, '3星'],
  [4, null, '星'],
  [5, 2, '2星'],
  [5, null, undefined],
  [3, 2, undefined],
])('type %d with star %s shows %s', (type, star, shown) => expect(valueOf('星级', { type, star })).toBe(shown))

test('a level that is missing leaves no dashes', () => {
  expect(valueOf('所属架构', { cityName: '成都', storeName: '一店', teamName: null, deptName: '二组' })).toBe('成都--一店--二组')
})

test('only who the server says is no employee is a customer', async () => {
  const phone = await startPhone({ as: '1005' })
  const card = '该账号为Domvio客户账号'
  // A failed request leaves open who the person is, so the screen must report the failure and not
  // show the customer card.
  phone.fail('loginMessages')
  phone.open('imUserDetail', { empoyeeId: 2004 })
  await phone.sees('获取信息人失败')
  expect(phone.text).not.toContain(card)

  // With the reply held back, the name is already there but the answer is not. The card must stay
  // away in this state too.
  const release = phone.hold('loginMessages')
  await phone.tap('重新加载')
  await phone.sees('赵雅婷')
  expect(phone.text).not.toContain(card)
  release()
  await phone.sees('13800001003')

  phone.open('imUserDetail', { userID: 'customer1' })
  await phone.sees(card)
})
