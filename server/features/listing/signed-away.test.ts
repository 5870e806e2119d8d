/*
 * Tests what follows when one of two competing contracts for the same house or flat is signed
 * first, and what happens when that contract is voided again. twoBuyers and twoTenants each take a
 * seeded contract that is still being signed and draw up a rival from its form. The tests then
 * sign through signAll, act through the server's calls, and read contracts, listings and messages
 * straight from the shared tables. The steps within a test build on each other, so their order
 * matters.
 */
import { expect, test } from 'vitest'
import { contractStates, signStages } from '../../../src/api/codes/contracts'
import { customerStates } from '../../../src/api/codes/customers'
import { flags } from '../../../src/api/codes/flags'
import { serviceSteps } from '../../../src/api/codes/listings'
import { freshServer } from '../../../test/ask'
import { messages } from '../../common/chat/chat'
import { employees } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { transactionReports } from '../../common/records/deals'
import { listings } from '../../common/records/listings'
import { isToDo, takeLooks } from '../../common/records/viewings'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers, contracts, type Contract } from '../../common/signing/contracts'
import { leases } from '../rental-contracts/leases/lease-form'
import { paymentOrders } from '../rental-contracts/payments/orders'
import { isSale } from '../sale-contracts/sale-terms'
import { applicationFor, signApplications } from '../sale-contracts/sign-applications'

const { beingSigned, archived, voided } = contractStates

/**
 * Signs for each party in turn; the last signature archives the contract and sets off its effects
 * on the listing. On a voided contract it throws.
 */
function signAll(contract: Contract) {
  for (const signer of contract.fddSignatures) sign(contract, signer, new Date())
}

/**
 * Collects what the administrator account sent to an employee, each payload as JSON text, so that
 * a test can look for a phrase without knowing the payload's shape.
 */
const toldTo = (employeeId: number) =>
  messages
    .where(({ from, to }) => from === 'administrator' && to === employees.the(employeeId).imId)
    .map(({ payload }) => JSON.stringify(payload))
const lastTold = (employeeId: number) => toldTo(employeeId).at(-1)

async function twoBuyers() {
  const office = await freshServer().login('1001')
  // Must be a sale by the employee who logs in here and still unsigned, so that a second buyer can
  // be added beside it.
  const first = contracts
    .all()
    .filter(isSale)
    .find((one) => one.contractType === beingSigned && one.employeeId === accounts.office)!
  // Same form and house, with only the buyer's name and phone changed. The new contract is then
  // picked up as the last sale in the table.
  await office.ask('appInitiateSigning', { ...first.form, secondName: '后来人', partyBPhone: '13900000001' })
  return { office, first, second: contracts.all().filter(isSale).at(-1)!, listing: listings.the(first.houseId) }
}

/** In a sole agency each side stands for itself. */
const reportOf = ({ id, form }: Awaited<ReturnType<typeof twoBuyers>>['first']) => ({
  fddContractId: contractNumbers.fddContractId.of(id),
  totalCommission: '100',
  commissionMessage: JSON.stringify([
    { tenant: 0, employeeId: Number(form.delPeople), ratio: 1 },
    { tenant: 1, employeeId: Number(form.housePeople), ratio: 1 },
  ]),
})

test('a house goes to the buyer whose contract is signed first; nobody signs, restores or reports another', async () => {
  const { office, first, second, listing } = await twoBuyers()
  // A copy of the first contract's application under its own id and contractId 0, still filed, to
  // show that the sale closes it too.
  const applied = signApplications.add({
    ...applicationFor(first.id)!,
    id: undefined as never,
    contractId: 0,
    respondStatus: signStages.filed,
  })
  // Set to an earlier step on purpose: the detail below must show the deal step once the house is
  // sold.
  listing.processStatus = serviceSteps.soleAgency
  // A viewing still to be done by another employee, pointed at this house alone, so that its agent
  // has to be told of the sale.
  const look = takeLooks.find((one) => isToDo(one) && one.employeeId !== accounts.office)!
  look.houseIds = [listing.id]
  signAll(first)

  // One signed contract has three effects: it is archived itself, the rival is voided, and the
  // listing is marked as sold.
  expect([first.contractType, second.contractType, listing.tradeStatus]).toEqual([archived, voided, '我售'])
  const shown = await office.ask<{ processStatus: number }>('getHouseDetailInfoById', { houseId: listing.id })
  expect(shown.data.processStatus).toBe(serviceSteps.deal)
  expect(applied).toMatchObject({ respondStatus: signStages.closed, cancelled: true })
  expect(lastTold(accounts.office)).toContain(`${listing.propertyNo}已转为“我售”`)
  expect(() => signAll(second)).toThrow('已作废')
  expect((await office.ask('reviveContract', { contractId: second.id })).responseMessage).toContain('不能恢复合同')
  expect((await office.ask('appInitiateSigning', { ...second.form })).responseMessage).toContain('不能签约')
  // Even as the house's maintainer, the caller gets no authority for a contract on it.
  listing.employeeUuid = accounts.office
  expect((await office.ask('unilateralContractAuthority', { houseId: listing.id })).data).toMatchObject({ status: flags.no })

  const filed = transactionReports.all().length
  // Who takes the house over now had no part in its sale.
  listing.employeeUuid = accounts.freeAgent
  // The report of the voided contract must add no row, hence the count taken before.
  await office.ask('saveSecondTransactionReport', reportOf(second))
  expect(transactionReports.all()).toHaveLength(filed)
  await office.ask('saveSecondTransactionReport', reportOf(first))
  // slice(filed) leaves only the new report. It names housePeople from the signed form, not the
  // agent who maintains the listing now.
  expect(transactionReports.all().slice(filed)).toMatchObject([
    { houseId: listing.id, contractId: String(first.id), houseEmployeeUuid: Number(first.form.housePeople) },
  ])
  // The viewing's agent is told exactly once, in spite of all the calls made since.
  expect(toldTo(look.employeeId).filter((text) => text.includes(`${listing.propertyNo}已转为“我售”，请调整`))).toHaveLength(1)
})

test('a voided sale gives the house back, and is not restored once somebody else has bought it', async () => {
  const { office, first, second, listing } = await twoBuyers()
  signAll(first)
  // It had been sold before, and was offered again.
  transactionReports.add({ ...transactionReports.all()[0]!, id: undefined, houseId: listing.id, submitTime: '2024-03-01 10:00:00' })
  const order = paymentOrders.all()[0]!
  // A payment on the first contract, so that the notice of its voiding has money to mention. The
  // amount 20000.50 appears there as 20000.5.
  paymentOrders.add({
    ...order,
    id: undefined,
    contractId: first.id,
    moneyType: '代收定金',
    amount: '20000.50',
    payTime: order.createTime,
  })
  await office.ask('cancelContract', { contractId: first.id })
  // The report of 2024 lies before this contract was finished, so it doesn't keep the house from
  // being offered again.
  expect(listing.tradeStatus).toBe('有效')
  expect(lastTold(Number(first.form.delPeople))).toContain('代收定金20000.5元')
  const { list } = (await office.ask<{ list: object[] }>('getContractByEmployee', { type: 0, pageSize: 99 })).data
  // Voiding doesn't drop the contract from the employee's list; it stays there as voided.
  expect(list).toContainEqual(expect.objectContaining({ contractId: first.id, contractType: voided }))

  // The second contract was voided when the first was signed. With the house on offer again it can
  // be restored and signed.
  await office.ask('reviveContract', { contractId: second.id })
  signAll(second)
  expect([second.contractType, listing.tradeStatus]).toEqual([archived, '我售'])
  // Now the roles are swapped: the house belongs to the second buyer, so the first contract stays
  // voided.
  expect((await office.ask('reviveContract', { contractId: first.id })).responseMessage).toContain('不能恢复合同')
  expect(first.contractType).toBe(voided)
})

async function twoTenants() {
  const server = freshServer()
  const agent = await server.login('1005')
  // The lease needs a customer, because a test below follows what becomes of that customer's
  // status.
  const first = leases().find((one) => one.contractType === beingSigned && one.customerId)!
  const listing = listings.the(first.houseId)
  await agent.ask('initiateSigningRentHouse', { ...first.form, leasee: '后来人', phoneB: '13900000001' })
  return { server, agent, first, second: leases().at(-1)!, listing }
}

test('a flat is let once; where its tenant backs out, whoever looks after it offers it again', async () => {
  const { server, agent, first, second, listing } = await twoTenants()
  // Hands the flat to another agent, so that the one logged in is merely a colleague when the
  // status is changed below.
  listing.employeeUuid = accounts.freeAgent
  signAll(first)
  expect([first.contractType, second.contractType, listing.tradeStatus]).toEqual([archived, voided, '我租'])
  // Both leases bear the same title, so the notice has to name the tenant whose contract was
  // withdrawn.
  expect(lastTold(mainAgent)).toContain(`后来人签署中的《${second.docTitle}》已撤销`)

  paymentOrders.add({
    ...paymentOrders.all()[0]!,
    id: undefined,
    contractId: first.id,
    moneyType: '客户佣金',
    amount: '800',
    payTime: 'x',
  })
  // Object.assign returns the customer's own row, so tenant shows later changes to its status.
  const tenant = Object.assign(customers.the(first.customerId), { status: customerStates.rentedElsewhere })
  // Of a colleague it is only a request.
  await agent.ask('modifyHouseResource', { id: listing.id, tradeStatus: '有效' })
  expect([first.contractType, listing.tradeStatus]).toEqual([archived, '我租'])
  const maintainer = await server.login(employees.the(accounts.freeAgent).employeeNo)
  // A signed lease blocks 暂缓 even for the maintainer. Only putting the flat back to 有效, as in the
  // next call, backs out of the lease.
  expect((await maintainer.ask('modifyHouseResource', { id: listing.id, tradeStatus: '暂缓' })).responseMessage).toContain('已签署完毕')
  await maintainer.ask('modifyHouseResource', { id: listing.id, tradeStatus: '有效' })
  // Offering the flat again voids the signed lease and makes the tenant a valid customer once
  // more.
  expect([first.contractType, listing.tradeStatus, tenant.status]).toEqual([voided, '有效', customerStates.valid])
  expect(lastTold(mainAgent)).toMatch(/作废了已签署的.*客户佣金800元/)
})

test('who draws up a lease learns until when the flat is let, also by an earlier listing of it', async () => {
  const { agent, first, listing } = await twoTenants()
  // Sends the listing's own id under the name houseId, which is what the call expects.
  const leasedUntil = async ({ id: houseId }: typeof listing) =>
    (await agent.ask<{ leasedUntil: string | null }>('getLandlordByHouseId', { houseId })).data.leasedUntil
  // A lease that is still being signed doesn't count as let.
  expect(await leasedUntil(listing)).toBeNull()
  signAll(first)
  // The copy gets a new id but keeps houseId, which makes it another listing of the same flat.
  const later = listings.add({ ...listing, id: undefined, tradeStatus: '有效', employeeUuid: mainAgent })
  expect([await leasedUntil(listing), await leasedUntil(later)]).toEqual([first.form.endTime, first.form.endTime])
  // From here on both listings are for single rooms. The lease now concerns 主卧, so 次卧 is free and
  // has no end date.
  Object.assign(listing, { rentType: '合租', newRoomName: '主卧' })
  expect(await leasedUntil(Object.assign(later, { rentType: '合租', newRoomName: '次卧' }))).toBeNull()
})
