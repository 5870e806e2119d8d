/*
 * Checks how a lease is converted and which complaint an incomplete one raises, without a screen
 * or a server. `filled` is a lease that passes the four sets of rules; the tests change single
 * fields of it and look at the result.
 */
import { expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import { emptyLease, leaseOf, listingFacts, requestBody, type RentalContract } from './lease'
import { houseRules, inventoryRules, partyRules, termRules } from './rules'

const certificate = (at: number) => ({ propertyCertificateId: at, certificateNumber: `第${at}号`, url: `c${at}`, location: `${at}栋` })

/**
 * Several amounts are '0' on purpose: a zero counts as filled in. `listingFacts` makes numbers of
 * the id and the area, as the form expects.
 */
const filled = (): RentalContract => ({
  ...emptyLease(),
  ...listingFacts({ houseId: '7', houseName: '春熙阁-CD7', houseNum: 'CD7', squre: '88.5' }),
  water: '0',
  electricity: '12.5',
  gas: '3',
  lessor: '张三',
  lessorIdCard: '510104198508120021',
  phoneA: '13500000001',
  leasee: '李四',
  leaseeIdCard: '51010419850812002X',
  phoneB: '13600000001',
  startTime: '2026-05-09',
  endTime: '2027-05-08',
  sumMoney: '3500.50',
  beforeDay: '0',
  cashPledge: '0',
  agencyFee: '0',
  utilitiesAndElectricityList: ['', 'e', ''],
  landlordIdCardList: ['a1', 'a2'],
  clientIdCardList: ['b1', 'b2'],
  imagesList: [{ url: 'p', time: '2026/05/01 08:00:00' }],
  allPropertyCertificateUrlList: [certificate(1), certificate(2)],
})
/**
 * Without a zone the time is local, so the day of signing is 3 wherever the test runs.
 */
const today = new Date('2026-05-03T10:00:00')

// The number is cut off at the end of the name and nowhere else, so hyphens within the name
// survive.
test.each([
  ['春熙阁-CD7', '春熙阁'],
  ['A-1-公馆-CD7', 'A-1-公馆'],
  ['A-1-公馆', 'A-1-公馆'],
])('%s lies in %s', (houseName, estate) => {
  expect(listingFacts({ houseName, houseNum: 'CD7' }).houseName).toBe(estate)
})

test('the body has lists as JSON text, certificates without their addresses, and the last address as its own', () => {
  // The old address must give way to the one of the last certificate.
  const body = requestBody({ ...filled(), address: '旧地址' }, today)
  expect(body).toMatchObject({
    houseId: 7,
    area: 88.5,
    address: '2栋',
    startYear: '2026',
    endDay: '08',
    startTime: '2026-05-09',
    signMonth: 5,
    signDay: 3,
    landlordIdCardUrl: '["a1","a2"]',
    customerIdCardUrl: '["b1","b2"]',
    waterAndElePhoto: '["","e",""]',
    furniture: '[{"name":"","count":"","remark":""}]',
    propertyCertificateUrl: '[]',
  })
  // `toEqual` would fail on a `location` that was left in.
  expect(body.propertyCertificateDtos[1]).toEqual({ propertyCertificateId: 2, certificateNumber: '第2号', url: 'c2' })
  // With prepaid cards the meter photos are dropped, while the balances are still sent.
  expect(requestBody({ ...filled(), waterAndEleType: '水电气卡' }, today)).toMatchObject({ waterAndElePhoto: '[]', electricity: '12.5' })
  // Without dates the three empty parts are still joined, which gives "--".
  expect(requestBody(emptyLease(), today)).toMatchObject({ startTime: '--', endTime: '--', address: '' })
})

test('a stored 0 stays, and empty lists give their slots and rows', () => {
  // The empty `payment` falls back to the form's preset, while the number 0 becomes the text '0'.
  // The date gets its leading zeros.
  const stored = { water: 0, payment: '', startTime: '2026-5-9', waterAndElePhoto: '[]', furniture: '[]', propertyCertificateDtos: [] }
  expect(leaseOf(stored)).toEqual({ ...emptyLease(), water: '0', startTime: '2026-05-09' })
})

// The first row changes nothing and proves that `filled` is complete. Rows that break two rules
// fix which message wins: electricity comes before gas, and a missing card picture before a
// missing name.
test.each<[Partial<RentalContract>, string | undefined]>([
  [{}, undefined],
  [{ electricity: '', gas: '' }, '请填写电表信息!'],
  [{ waterAndEleType: '水电气卡', gas: '' }, '请填写气卡余额!'],
  [{ area: 0 }, '请填写面积！'],
  [{ allPropertyCertificateUrlList: [certificate(1), { ...certificate(2), propertyCertificateId: '' }] }, '请完善产权证信息！'],
  [{ clientIdCardList: ['b1', ''], lessor: '' }, '请上传客户身份证国徽面！'],
  [{ leaseeIdCard: '' }, '请重新上传客户身份证以获取客户信息！'],
  [{ phoneA: '135' }, '请正确填写业主电话！'],
  [{ endTime: '' }, '请选择结束日期！'],
  [{ cashPledge: '' }, '请填写押金！'],
])('a lease with %j: %s', (change, message) => {
  // The rules are joined in the order of the form's steps, which decides the complaint that is
  // shown first.
  const results = [inventoryRules, houseRules, partyRules, termRules].flatMap((rules) => rules({ ...filled(), ...change }))
  expect(complaintOf(results)?.text).toBe(message)
})
