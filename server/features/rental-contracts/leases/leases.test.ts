/*
 * Asks a seeded server to start, edit and read leases, and checks both the answers and the stored
 * rows. Each test begins with halfSigned, which sets up a fresh server, so nothing carries over
 * from one test to the next. The lease it hands out is the stored row itself: a test sends a call
 * and then looks at the same object to see what the call did to it.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../../src/api/codes/contracts'
import { freshServer } from '../../../../test/ask'
import { certificates } from '../../../common/files/recognition'
import { employees } from '../../../common/people/people'
import { listings } from '../../../common/records/listings'
import { mainAgent } from '../../../common/seeding/accounts'
import { seesOwners } from '../../listing/listing.view'
import { leases, type LeaseForm } from './lease-form'

async function halfSigned() {
  const { login } = freshServer()
  // At least one party has signed already, so a test can tell whether a new start wipes the
  // signatures. The lease must be one of 1005's own, or his edits would be refused.
  const lease = leases().find((one) => one.contractType === contractStates.beingSigned && one.fddSignatures.some(({ type }) => type))!
  return { login, lease, agent: await login('1005'), count: leases().length }
}

test('a start replaces the open lease of that listing and tenant, and no other', async () => {
  const { login, lease, agent, count } = await halfSigned()
  const { customerId, form } = lease
  await agent.ask('initiateSigningRentHouse', { ...form, sumMoney: '4200' })
  // The row was rewritten in place: it keeps its customer, takes the new rent, and has to be
  // signed again by all three.
  expect(lease).toMatchObject({ customerId, form: { sumMoney: '4200' }, fddSignatures: [{ type: 0 }, { type: 0 }, { type: 0 }] })
  expect((await (await login('1006')).ask('initiateSigningRentHouse', { ...form })).responseMessage).toContain('其他经纪人')
  expect(leases()).toHaveLength(count)

  // Another tenant's phone matches no open lease, so this adds one. Cancelling the first lease
  // then makes its own form start a new one too, whose customer can come only from a viewing, as
  // there is no open lease left to take him from.
  await agent.ask('initiateSigningRentHouse', { ...form, phoneB: '13500000000' })
  await agent.ask('cancellationContract', { contractId: lease.id })
  await agent.ask('initiateSigningRentHouse', { ...form })
  const started = leases().slice(count)
  expect(started.map((one) => one.customerId)).toEqual([undefined, customerId])
})

// Each row spoils one part of a good form. The dates are written without zeros on purpose: as
// plain text '2026-9-30' sorts after '2026-10-1', so the refusal shows that the days are padded
// before they are compared.
test.each<[Partial<LeaseForm>, string]>([
  [{ leaseeIdCard: '' }, '请完善客户信息'],
  [{ propertyCertificateDtos: [{ propertyCertificateId: 1, certificateNumber: '1', url: '' }] }, '请完善产权证信息'],
  [{ startTime: '--' }, '请选择租赁时间'],
  [{ startTime: '2026-10-1', endTime: '2026-9-30' }, '结束时间不能在开始时间之前'],
  [{ cashPledge: '-1' }, '押金格式不正确'],
  [{ furniture: '{' }, '合同清单格式错误'],
])('a start with %j is refused, and the lease stays as it was', async (change, message) => {
  const { lease, agent } = await halfSigned()
  // A copy is needed, because the lease is the live row and would always equal itself.
  const before = structuredClone(lease)
  expect((await agent.ask('initiateSigningRentHouse', { ...lease.form, ...change })).responseMessage).toBe(message)
  expect(lease).toEqual(before)
})

test('the stored lease has the address of each certificate, the last one as it was corrected', async () => {
  const { login, lease, agent } = await halfSigned()
  const papers = certificates.all().slice(0, 2)
  const propertyCertificateDtos = papers.map(({ id, url }, index) => ({
    propertyCertificateId: id,
    certificateNumber: `第${index}号`,
    url,
  }))
  await agent.ask('initiateSigningRentHouse', { ...lease.form, propertyCertificateDtos, address: '改过的地址' })
  const { data } = await agent.ask<{ propertyCertificateUrl: string }>('getSigningRentHouseNew', { contractId: lease.id })
  expect(data).toMatchObject({
    propertyRight: '第0号、第1号',
    propertyCertificateDtos: [{ location: papers[0]!.location }, { location: '改过的地址' }],
  })
  expect(JSON.parse(data.propertyCertificateUrl)).toHaveLength(2)
  expect((await (await login('1006')).ask('getSigningRentHouseNew', { contractId: lease.id })).data).toBeNull()
})

test('the lease of a shared flat, and the lists, name its room', async () => {
  const { lease, agent } = await halfSigned()
  // The listing is changed after the lease was drawn up, so the room can get into the paper only
  // through the new start below.
  Object.assign(listings.the(lease.houseId), { rentType: '合租', newRoomName: '次卧' })
  await agent.ask('initiateSigningRentHouse', { ...lease.form })
  expect(lease.paper.sections.find(({ heading }) => heading === '房屋')!.facts).toMatchObject({ 房间名: '次卧' })
  const { data } = await agent.ask<object[]>('getHouseForSelectNew', { searchText: lease.form.houseNum })
  expect(data).toMatchObject([{ propertyNo: lease.form.houseNum, roomName: '次卧' }])
})

test("the owner's number of a colleague's rental goes only to who has shown it", async () => {
  const { login, agent } = await halfSigned()
  const stranger = employees.find((one) => one.employeeNo === '1008')!
  // Neither of the two may see the owner through the listing itself, which leaves a viewing of
  // one's own as the way to the number.
  const { houseId, form } = leases().find((one) =>
    [stranger, employees.the(mainAgent)].every((who) => !seesOwners(listings.the(one.houseId), who)),
  )!
  expect((await agent.ask('getLandlordByHouseId', { houseId })).data).toMatchObject({ landlord1Phone: form.phoneA })
  expect((await (await login('1008')).ask('getLandlordByHouseId', { houseId })).responseMessage).toBe('您不能查看该房源的业主')
})
