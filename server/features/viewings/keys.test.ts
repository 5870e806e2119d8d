/*
 * Checks what the key operations refuse, hide and change, by asking a fresh server as a logged-in
 * account. The keys are not made here but picked from the seeded ones by their facts, so the tests
 * depend on the seeds holding such keys. Account 1005 acts as the one who took the key in, 1004 as
 * a colleague. In each test the server is made before a key is picked.
 */
import { expect, test } from 'vitest'
import { keyChecks, keyStates } from '../../../src/api/codes/keys'
import { encrypt } from '../../../src/api/password'
import { freshServer } from '../../../test/ask'
import { houseKeys, keyOf, type HouseKey } from '../../common/records/keys'
import { mainAgent } from '../../common/seeding/accounts'
import { shops } from '../commercial/commercial'
import { doorOf } from './key.view'

/**
 * Finds the first key of the main agent that has all these facts. Values are compared with ===, so
 * a list such as `photoUrl` can't be a fact; if no seeded key fits, the test breaks on undefined.
 */
const keyWith = (facts: Partial<HouseKey>) =>
  houseKeys.find((key) =>
    Object.entries({ employeeUuid: mainAgent, ...facts }).every(([name, value]) => key[name as keyof HouseKey] === value),
  )!

/**
 * Sent along in every case of the table, though just a loan has a borrower.
 */
const outsider = { lenderName: '张三', lenderPhone: '13900001111', lenderStore: '装修队' }

// The facts have to leave one reason for the refusal: the lent key of the first row is also
// verified, or the answer could be about verification instead.
test.each([
  ['1004', 'lendKey', { status: 2, checkTrue: 2 }, '该钥匙已借出'],
  ['1004', 'lendKey', { status: 1, checkTrue: 1, mold: '住宅' }, '该钥匙还未验真，不可操作'],
  ['1005', 'lendKey', { status: 1, type: '密码锁' }, '密码锁无需借出'],
  ['1005', 'lendKey', { status: 3 }, '该钥匙已归还业主'],
  ['1005', 'returnKey', { status: 1 }, '该钥匙已在店'],
  ['1004', 'getCodedLock', { status: 1, type: '密码锁', checkTrue: 1, mold: '住宅' }, '该钥匙还未验真，不可操作'],
  ['1004', 'getHouseByKeyId', { checkTrue: 1 }, '您无权进行此操作'],
  ['1004', 'checkTrueByCode', { checkTrue: 1 }, '您无权进行此操作'],
] as const)('%s is refused %s of a key with %j', async (account, operation, facts, responseMessage) => {
  const { ask } = await freshServer().login(account)
  expect(await ask(operation, { keyId: keyWith(facts).id, ...outsider })).toMatchObject({ responseMessage })
})

test('a door password is in no list, and in the detail only for whoever took the key in', async () => {
  const server = freshServer()
  const [taker, other] = [await server.login('1005'), await server.login('1004')]
  const { id: keyId, codedLock, mold } = keyWith({ type: '密码锁' })
  // Looks for the name of the field in the whole answer as text, which finds it at any depth. The
  // page is larger than the sixty seeded keys.
  expect(JSON.stringify(await taker.ask('getKeyList', { mold, pageSize: 100 }))).not.toContain('codedLock')
  expect((await other.ask('getKeyDetail', { keyId })).data).not.toHaveProperty('codedLock')
  expect((await taker.ask('getKeyDetail', { keyId })).data).toHaveProperty('codedLock', codedLock)
})

test("only a code that went to an owner's phone verifies a key", async () => {
  const { ask } = await freshServer().login('1005')
  // The stored key itself, not a copy: the last line of the test reads the change from it.
  const key = keyWith({ checkTrue: keyChecks.awaited })
  const owner = { keyId: key.id, phoneNumber: encrypt(doorOf(key.houseId)!.owners[0]!.phone) }
  const verify = (code: string) => ask('checkTrueByCode', { ...owner, verificationCode: encrypt(code) })
  expect(await ask('getCheckTrueCode', { ...owner, phoneNumber: encrypt('13800001005') })).toMatchObject({ responseCode: 500 })
  // The very code that is accepted below; the request refused just before must not count as one
  // that was sent.
  expect(await verify('246810')).toMatchObject({ responseMessage: '请先获取验证码' })
  await ask('getCheckTrueCode', owner)
  expect(await verify('111111')).toMatchObject({ responseMessage: '验证码错误' })
  await verify('246810')
  expect(key.checkTrue).toBe(2)
})

test('a key that is linked to another shop leaves the first, and has to be verified again', async () => {
  const server = freshServer()
  const key = keyWith({ mold: '商铺', checkTrue: keyChecks.done, status: keyStates.inStore })
  // Both ids are noted before saving, because the save changes the link of this same key.
  const [first, second] = [key.houseId, shops.find((one) => !keyOf(one.id))!.id]
  const save = async (account: string) =>
    (await server.login(account)).ask('saveKey', { ...key, photoUrl: JSON.stringify(key.photoUrl), houseId: second })
  expect(await save('1004')).toMatchObject({ responseMessage: '您无权进行此操作' })
  await save('1005')
  // The first shop has no key left, and the verification falls from done back to awaited.
  expect([keyOf(first), keyOf(second)]).toMatchObject([undefined, { id: key.id, checkTrue: 1 }])
})
