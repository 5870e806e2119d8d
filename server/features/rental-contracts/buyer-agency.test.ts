/*
 * Runs the sole agency through a fresh server: preview, start of signing, the refusal of a repeat,
 * and the signature that changes the customer. The second test spoils one thing at a time in a
 * form that is otherwise accepted, and expects the matching message.
 */
import { expect, test } from 'vitest'
import { agencies } from '../../../src/api/codes/listings'
import { freshServer } from '../../../test/ask'
import { customers } from '../../common/records/customers'
import { mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contracts } from '../../common/signing/contracts'

/**
 * A form that passes each check. Its values also catch comparisons made as plain text, by which 90
 * would be above 150 and 2026-10-1 before 2026-9-1.
 */
const typed = {
  userName: '陈晓东',
  userIdCard: '51010419900101001X',
  bayAddress: '锦江区',
  lowPrice: '90',
  heightPrice: '150',
  employeeName: '林经纪',
  address: '东大街1号',
  termMonth: '6',
  startTime: '2026-9-1',
  endTime: '2026-10-1',
  beforeDay: '15',
  delayMonth: '3',
}

/**
 * The customer is looked up after the server is made, so that he comes from its fresh records. He
 * belongs to the main agent whichever account logs in, which is how 1004 comes to be refused.
 */
async function start(account = '1005') {
  const server = freshServer()
  const customer = customers.find((one) => one.employeeId === mainAgent && one.unilateralFlag !== agencies.sole)!
  return { server, customer, form: { ...typed, customerId: customer.id }, ...(await server.login(account)) }
}

test("the preview has the typed names, and the customer's signature puts him under the agency", async () => {
  const { server, customer, form, ask } = await start()
  const { viewpdf_url: address } = JSON.parse((await ask<string>('viewCustomerContract', form)).data) as { viewpdf_url: string }
  expect(await (await server.app.request(address)).text()).toMatch(/陈晓东[^]*林经纪/)
  await ask('signingCustomerContract', form)
  // The same form again is refused while the first contract waits for its signature.
  expect((await ask('signingCustomerContract', form)).responseMessage).toBe('该合同已发起签署，请等待客户签署')
  const contract = contracts.all().at(-1)!
  // Starting to sign leaves the customer's flag at 1; only the signature below moves both contract
  // and customer to 2.
  expect([contract.customerId, contract.contractType, customer.unilateralFlag]).toEqual([customer.id, 0, 1])
  sign(contract, contract.fddSignatures[0]!, new Date())
  expect([contract.contractType, customer.unilateralFlag]).toEqual([2, 2])
})

// The spoiled id card still has 18 characters, so it is the digits that fail. The spoiled end is
// one day before the start.
test.each([
  ['1005', { address: '' }, '请将表单填写完整'],
  ['1005', { userIdCard: '五'.repeat(18) }, '客户身份证号格式不正确'],
  ['1005', { lowPrice: '200' }, '买入最低价不能高于买入最高价'],
  ['1005', { endTime: '2026-8-31' }, '代理结束时间不能早于开始时间'],
  ['1004', {}, '只能操作自己维护的客户'],
])('%s is refused with %j', async (account, wrong, message) => {
  const { form, ask } = await start(account)
  expect((await ask('signingCustomerContract', { ...form, ...wrong })).responseMessage).toBe(message)
})
