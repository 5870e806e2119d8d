// @vitest-environment node
import { expect, test } from 'vitest'
import { browserApp } from './app'
import { collectPayment, signOutside } from './contracts'
import { enterCustomer } from './customers'
import { signSoleAgency } from './sale/agency'
import { addHouseSide, applyForSigning, completeContract, readContract, respond } from './sale/contract'
import { readDashboards, seesDealCounted, seesInBooks, seesSold } from './sale/counted'
import { confirmShare, fileReport, invoiceLastMonth, openReport, readPayout, readSplit, seesCommissionReceived } from './sale/deal-report'
import { addBuilding, addCertificate, addRoom, addUnit, enterListing, verifyListing } from './sale/house'
import { commission, customer, house } from './sale/terms'
import { seesPayments, withdraw } from './sale/wallet'
import { bookViewing, finishViewing } from './viewings'

const app = browserApp({ hour: 10 })

// The steps build on one another, so their order matters: the listing's number, and later the
// names of buyer and seller, are how the next steps find the deal.
test('a sale goes from the first room to the wallet', async () => {
  const agent = await app.person('1005')
  const outsider = await app.outsider()

  await addBuilding(agent)
  await addUnit(agent)
  await addRoom(agent)
  const propertyNo = await enterListing(agent)
  await verifyListing(agent, outsider)
  await addCertificate(agent)
  await signSoleAgency(agent, outsider)

  await enterCustomer(agent, customer)
  await bookViewing(agent, customer, propertyNo)
  await finishViewing(agent, customer)
  const buyer = await applyForSigning(agent)
  // The application's name comes from the uploaded ID card. It must be the customer's, as the
  // contract, the payment and the search for the report use it from here on.
  expect(buyer).toBe(customer.name)
  const seller = await addHouseSide(agent, propertyNo)

  const signer = await app.person('1001')
  await respond(signer, propertyNo)
  await completeContract(signer)
  await readContract(signer, seller, buyer)
  await signer.putAway()
  await signOutside(outsider, house.name, `甲方${seller}`, `乙方${buyer}`)
  // Both halves are collected before the report is filed, because the report is expected to show
  // the whole commission as received.
  await collectPayment(agent, outsider, propertyNo, { amount: commission.ofBuyer, kind: '客户佣金', payer: buyer })
  await collectPayment(agent, outsider, propertyNo, { amount: commission.ofSeller, kind: '业主佣金', payer: seller })

  const storeOwner = await app.person('1004')
  // Read just before the report is filed: the later check expects these figures plus exactly this
  // one deal.
  const before = await readDashboards(storeOwner)
  await fileReport(agent, propertyNo)
  await openReport(agent, buyer)
  await readSplit(agent)
  // Before the days pass, on which colleagues close deals of their own.
  await seesDealCounted(storeOwner, before)

  // The office takes one step a day: three until it waits for the sharers, then one until the partner agrees and four until all is paid.
  await outsider.passDays(3)
  await openReport(agent, buyer)
  await seesCommissionReceived(agent)
  await confirmShare(agent, '经纪人')
  await openReport(storeOwner, buyer)
  await confirmShare(storeOwner, '店东')
  // `as const` keeps each role a literal, which `confirmShare` needs to look up that role's
  // amount.
  for (const [account, role] of [
    ['1003', '总监'],
    ['1002', '副总'],
  ] as const) {
    const head = await app.person(account)
    await openReport(head, buyer)
    await confirmShare(head, role)
    await head.putAway()
  }
  // This has to come before the last five days, or the payout would be held up.
  await invoiceLastMonth(storeOwner)
  await outsider.passDays(5)

  await openReport(agent, buyer, '已结佣')
  // Four amounts in fen, both first parts and then both last parts. A share of 1001 fen gives 601
  // and then the remaining 400, so no fen is lost.
  const payments = await readPayout(agent)
  await seesPayments(agent, payments)
  await withdraw(agent, payments)

  await seesSold(agent, propertyNo)
  await seesInBooks(await app.person('1000'))
}, 600_000)
