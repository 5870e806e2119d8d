/*
 * Takes contracts through signing, rewriting, voiding and reading, as the agent, an outside signer
 * and other employees meet them. Every test begins with `lease`, which sets up a fresh server and
 * starts one contract on it. Some steps go through requests, others call the functions of
 * contract-work directly; both work on the same records, so `contract` shows what a request has
 * changed.
 */
import { expect, test } from 'vitest'
import { contractKinds, contractParties, contractStates } from '../../../src/api/codes/contracts'
import { freshServer } from '../../../test/ask'
import { on } from '../../core'
import { customers } from '../records/customers'
import { mainAgent } from '../seeding/accounts'
import { revive, rewrite, startSigning, voidContract, type Terms } from './contract-work'
import { contracts } from './contracts'
import { previewOf } from './papers'

const now = new Date('2026-05-20T10:00:00')
const archived: number[] = []
// Registered once for the whole file: `on` adds a reaction with each call, so doing it in `lease`
// could record one archiving several times.
on('contract.archived', ({ contract }) => archived.push(contract.id))

/**
 * The agent stands for two parties, so one press has to settle two entries. The facts are the
 * awkward values: 0 must stay "0", null must read "/", and the markup in a name must come out as
 * text.
 */
const terms = (rent: number): Terms<object> => ({
  form: { rent },
  paper: { title: '租赁合同 1/2', sections: [{ heading: '租金', facts: { 月租: rent, 押金: 0, 备注: null, 承租人: '<b>李四</b>' } }] },
  signers: [
    { name: '张三', dreamFactory: contractParties.first },
    { name: '经纪人', dreamFactory: contractParties.firstAgent, employeeId: mainAgent },
    { name: '经纪人', dreamFactory: contractParties.secondAgent, employeeId: mainAgent },
  ],
})

async function lease() {
  // Emptied in place, because the reaction above pushes into this very array.
  archived.length = 0
  const { app, login } = freshServer(now)
  const agent = await login('1005')
  const contract = startSigning({ kind: 'lease', contractTypeSelection: contractKinds.house, employeeId: mainAgent, ...terms(3500) }, now)
  const asked = { contractId: contract.id }
  return {
    login,
    agent,
    contract,
    asked,
    read: async (address: string) => (await app.request(address)).text(),
    poll: async () => (await agent.ask<string>('toPersonalSignUp', asked)).data,
    press: (address: string) => app.request(address, { method: 'POST' }),
    // The default is worked out at each call, so after a `rewrite` it takes the first signer's key
    // as it is then.
    signOutside: (key = contract.fddSignatures[0]!.key) =>
      app.request('/practice/sign', { method: 'POST', body: new URLSearchParams({ key }) }),
  }
}

test('the agent signs on his page, the owner at /practice, and the last signature archives the contract once', async () => {
  const { agent, contract, asked, read, poll, press, signOutside } = await lease()
  // The state that the list of this `type` shows for the contract, or undefined when the contract
  // is not in that list. `type` 0 asks for what he still has to sign, 1 for what he has signed.
  const listed = async (type: number) => {
    const { data } = await agent.ask<{ list: { contractId: number; contractType: number }[] }>('getSignatureByEmployeeUuid', { type })
    return data.list.find((one) => one.contractId === contract.id)?.contractType
  }
  const page = await poll()
  expect(await read(page)).toContain('确认签署')
  // Asking again must not make a new page: the app may poll while the signing page is open.
  expect([await poll(), await listed(0), await listed(1)]).toEqual([page, 0, undefined])

  await press(page)
  // Once he has signed, the same question leads to the page for viewing.
  expect(await poll()).toBe((await agent.ask('viewContract', asked)).data)
  expect([await listed(0), await listed(1), archived]).toEqual([undefined, 0, []])

  expect(await read('/practice')).toContain('甲方张三签署')
  // The press settled two of the three entries, so this signature is the last and archives the
  // contract. The repeated signature and press after it must change nothing: `archived` has to
  // hold the id exactly once.
  await signOutside()
  await signOutside()
  await press(page)
  expect([await listed(1), contract.finishTime, archived]).toEqual([1, '2026-05-20 10:00:00', [contract.id]])
  expect(await read('/practice')).not.toContain('甲方张三签署')
  expect((await agent.ask('cancellationContract', asked)).responseMessage).toBe('该合同已归档或已作废')
  expect(() => rewrite(contract, terms(1))).toThrow('该合同已归档或已作废')

  voidContract(contract, now)
  revive(contract, now)
  // Reviving brings the contract back to state 2 without announcing it as archived a second time.
  expect([contract.contractType, archived]).toEqual([2, [contract.id]])
})

test('nobody signs terms that were rewritten after he read them, nor a voided contract', async () => {
  const { agent, contract, asked, poll, press, signOutside } = await lease()
  const old = await poll()
  await signOutside()
  // The same rent gives equal terms in new objects, so they have to be compared by content: the
  // agent's page and the owner's signature both stay. With 9000 the old page is gone and answers
  // 404.
  rewrite(contract, terms(3500))
  expect([await poll(), contract.fddSignatures[0]!.type]).toEqual([old, 1])
  rewrite(contract, terms(9000))
  expect((await press(old)).status).toBe(404)

  const page = await poll()
  await agent.ask('cancellationContract', asked)
  await press(page)
  await signOutside()
  // The owner had signed at 3500, so his `type` of 0 also shows that the new rent dropped his
  // signature. The other zeros show that neither the press nor the button signs a voided contract.
  expect(contract).toMatchObject({ contractType: 3, fddSignatures: [{ type: 0 }, { type: 0 }, { type: 0 }] })
  expect((await agent.ask('toSignUp', asked)).responseMessage).toBe('该合同已归档或已作废')
})

// 1006 fails at reading already. 1004 gets past that, since his refusals come from the later
// checks for signer and starter; 1003 may download without being a signer.
test.each([
  ['1006', 'viewContract', '您不能查看这份合同'],
  ['1006', 'downLoadContract', '您不能查看这份合同'],
  ['1003', 'downLoadContract', '操作成功'],
  ['1004', 'toPersonalSignUp', '您不是该合同的签署人'],
  ['1004', 'cancellationContract', '只能作废自己发起的合同'],
] as const)('%s asks %s: %s', async (account, operation, message) => {
  const { login, asked } = await lease()
  expect((await (await login(account)).ask(operation, asked)).responseMessage).toBe(message)
})

test('a preview shows what was sent, as text, and only the download is a PDF', async () => {
  const { agent, asked, read } = await lease()
  // The address begins with a scheme of the app, which is exchanged for the path under which the
  // server answers.
  const page = await read(JSON.parse(previewOf(terms(4200).paper)).viewpdf_url.replace('practice:/', '/api'))
  expect([...page.matchAll(/<td>(.*?)<\/td>/g)].map(([, value]) => value)).toEqual(['4200', '0', '/', '&lt;b&gt;李四&lt;/b&gt;'])
  const { data } = await agent.ask<{ downloadUrl: string }>('downLoadContract', asked)
  expect(await read(data.downloadUrl)).toMatch(/^%PDF/)
})

test('a customer who signs his sole agency is marked, and his list leads to the page', async () => {
  const { agent, read, signOutside } = await lease()
  // The lease only provides the server here. This contract is one that the fresh server already
  // holds, and the `!` relies on a `buyerAgency` still being signed among them.
  const { id, customerId, fddSignatures } = contracts.find(
    (one) => one.kind === 'buyerAgency' && one.contractType === contractStates.beingSigned,
  )!
  await signOutside(fddSignatures[0]!.key)
  expect(customers.the(customerId).unilateralFlag).toBe(2)
  const { data } = await agent.ask<{ contractId: number; viewpdfUrl: string }[]>('getCustomerContractList', { customerId })
  expect(await read(data.find((one) => one.contractId === id)!.viewpdfUrl)).toContain('签署完毕')
})
