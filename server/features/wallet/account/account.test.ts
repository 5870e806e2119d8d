/*
 * Checks the wallet from the outside: what a withdrawal pays, how long a password check lasts,
 * when a wallet freezes and what allows a new password. Each test gets its own server, so
 * attempts, codes and balances do not carry over. The small helpers send one request each and
 * mostly return its message, because the message tells which check stopped it.
 */
import { beforeEach, expect, test } from 'vitest'
import { encrypt } from '../../../../src/api/password'
import { difference, sum } from '../../../../src/runtime/text/money'
import { freshServer, sendFile, type OperationName } from '../../../../test/ask'
import { employees } from '../../../common/people/people'

type Someone = Awaited<ReturnType<typeof server.login>>
type Account = { banlance: number; totalGetAmount: number; number: number }
type Open = { id: number; amount: number }

const done = '操作成功'
const frozen = '钱包已冻结，请先验证身份并重置密码'
let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer()
})

/**
 * Two tests accept 10:17:00 and refuse 10:17:01 after ten minutes, so a fresh server's clock
 * stands at 10:07:00.
 */
const at = (time: string) => server.pass(new Date(`2026-05-20T${time}`))
const said = async (who: Someone, name: OperationName, data = {}) => (await who.ask(name, data)).responseMessage
const verify = (who: Someone, digits: string) => said(who, 'verifyKorvanePayPassword', { password: encrypt(digits) })
const set = (who: Someone, digits: string) => said(who, 'setKorvanePayPassword', { password: encrypt(digits) })
const withdraw = (who: Someone, amountRecordList: unknown[]) => said(who, 'cashWithdrawalNew', { amountRecordList })
const accountOf = async (who: Someone) => (await who.ask<Account>('getAmount')).data
const openOf = async (who: Someone) => (await who.ask<Open[]>('selectAmountRecordList')).data

test('a withdrawal pays what its own open records are worth, once', async () => {
  const [agent, other] = [await server.login('1005'), await server.login('1007')]
  const [before, open] = [await accountOf(agent), await openOf(agent)]
  expect(open.length).toBeGreaterThanOrEqual(8)
  expect(before.banlance).toBe(sum(...open.map(({ amount }) => amount)))
  expect(JSON.stringify(before)).not.toContain(encrypt('135790'))

  const [first, second] = open as [Open, Open]
  await verify(agent, '135790')
  // One foreign record spoils the whole request, and `first` must stay open for the withdrawal
  // that follows.
  expect(await withdraw(agent, [first, ...(await openOf(other))])).toBe('所选记录不存在或已提现，请重新选择')
  expect(await withdraw(agent, [])).toBe('请选择要提现的记录')
  // The sent amount of a million is ignored and the record listed twice is paid once: the balance
  // falls by the stored amounts of `first` and `second`.
  expect(await withdraw(agent, [{ ...first, amount: 1e6 }, first, second])).toBe(done)
  expect(await withdraw(agent, [second])).toBe('所选记录不存在或已提现，请重新选择')
  // Only the balance changes; the total received and the attempts left stay as they were.
  expect(await accountOf(agent)).toEqual({ ...before, banlance: difference(before.banlance, first.amount, second.amount) })
  expect(await openOf(agent)).toEqual(open.slice(2))
})

test('a withdrawal needs the password of the last ten minutes, and a bound account', async () => {
  const agent = await server.login('1006')
  const rows = await openOf(agent)
  // This agent may set a password without proving who he is, but setting it does not count as
  // verifying it.
  await set(agent, '0')
  expect(await withdraw(agent, rows)).toBe('请重新验证钱包密码')
  await verify(agent, '0')
  at('10:17:00')
  // Exactly ten minutes after the check the password still holds, so the missing account is the
  // next thing refused. One second later the password is asked for again, although an account is
  // now bound.
  expect(await withdraw(agent, rows)).toBe('请先绑定支付宝')
  await agent.ask('request.bindAlipay', { authCode: 'a' })
  at('10:17:01')
  expect(await withdraw(agent, rows)).toBe('请重新验证钱包密码')
})

test('a right password restores the five attempts; after five wrong ones it is of no use', async () => {
  const agent = await server.login('1005')
  for (let tried = 0; tried < 4; tried++) await verify(agent, '111111')
  // The entries run in order: four wrong tries leave one, the right password is accepted, and five
  // are left again.
  expect([(await accountOf(agent)).number, await verify(agent, '135790'), (await accountOf(agent)).number]).toEqual([1, done, 5])
  for (let tried = 0; tried < 5; tried++) await verify(agent, '111111')
  // Once frozen, the wallet refuses the right password too, and a withdrawal gets the same
  // message.
  expect([await verify(agent, '135790'), await withdraw(agent, await openOf(agent))]).toEqual([frozen, frozen])
  expect((await accountOf(agent)).number).toBe(0)
})

test('a code to his own phone and his ID number allow one new password', async () => {
  const agent = await server.login('1007')
  const { phoneNumber, idCard } = employees.find((one) => one.employeeNo === '1007')!
  const reset = (differs = {}) => said(agent, 'verifyResetKorvanePay', { phoneNumber, idCard, code: '246810', ...differs })
  expect(await said(agent, 'getResetCode', { phoneNumber: '13900000000' })).toBe('手机号与本人不符')
  expect(await reset()).toBe('请先获取验证码')
  await agent.ask('getResetCode', { phoneNumber })
  // A wrong code or ID number does not use up the code that was sent, as the later `reset` with
  // the right data succeeds.
  expect([await reset({ code: '000000' }), await reset({ idCard: '1' })]).toEqual(['验证码错误', '身份证号与本人不符'])
  expect(await set(agent, '1234')).toBe('请先验证身份，再重置钱包密码')
  expect([await reset(), await set(agent, '1234'), await verify(agent, '1234')]).toEqual([done, done, done])
  // Both permissions are spent: the proof of identity by the one new password, the code by the one
  // successful check.
  expect([await set(agent, '5'), await reset()]).toEqual(['请先验证身份，再重置钱包密码', '请先获取验证码'])
})

// A clear face photo allows a new password for ten minutes, up to and including 10:17:00. A
// blurred one allows none, even at once.
test.each([
  ['face.png', '10:17:00', done],
  ['face.png', '10:17:01', '请先验证身份，再重置钱包密码'],
  ['blurred.png', '10:07:00', '请先验证身份，再重置钱包密码'],
])('a new password after %s at %s: %s', async (photo, time, answer) => {
  const agent = await server.login('1005')
  await sendFile(server, 'user/workAttendance/faceContrast', photo, agent.headers, { field: 'newFaceimg' })
  at(time)
  expect(await set(agent, '246802')).toBe(answer)
})
