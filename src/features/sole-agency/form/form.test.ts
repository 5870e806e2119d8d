/*
 * Tests the contract form from opening to signing, on a simulated phone and against the server's
 * own records. The tests change those records first, then use the form as an agent would, and
 * finally compare the requests, the stored drafts and the signed contract. They cover a contract
 * from a given listing, one whose house is picked in the form, and one that was sent already. The
 * helpers at the top wait after each step, so that the next one doesn't meet a half-loaded form.
 */
import dayjs from 'dayjs'
import { describe, expect, test } from 'vitest'
import { renewals } from '@/api/codes/contracts'
import { agencies } from '@/api/codes/listings'
import { notices } from '@/runtime/questions/notices'
import { storage } from '@/runtime/storage/storage'
import { certificates } from '../../../../server/common/files/recognition'
import { persons } from '../../../../server/common/people/persons'
import { landlords, landlordsOf, listings, type HouseListing } from '../../../../server/common/records/listings'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { contractNumbers } from '../../../../server/common/signing/contracts'
import { ownerAgencies } from '../../../../server/features/sole-agency/agencies'
import { startPhone, type Phone } from '../../../../test/phone'
import { fromListing } from '../openings'

let phone: Phone

/** Of the listing that `fromListing` opens, no paper is on record. */
async function start() {
  phone = await startPhone({ as: '1005' })
  const listing = listings.the(fromListing('').houseIdByRouter)
  // Certificates are found by the listing's id, persons by the phone numbers of its landlords, so
  // the two need different filters.
  for (const { id } of certificates.where((one) => one.houseId === listing.id)) certificates.remove(id)
  for (const { id } of persons.where((one) => ownerPhones(listing).includes(one.phone))) persons.remove(id)
}

async function openForm(params: Record<string, string | number>) {
  phone.open('unilateralContract', params)
  await phone.sees('委托价格')
  await phone.idle()
}

async function leave() {
  phone.back()
  // Waits until the form is gone, or the next `openForm` could take the old form's 委托价格 for that
  // of the new one.
  await phone.until(() => !document.querySelector('.agency-form'), 'the form is closed')
}

async function photograph(box: string, number = 0) {
  await phone.tap(box, number)
  await phone.pick('相册', [new File([box], 'paper.gif', { type: 'image/gif' })])
  await phone.idle()
}

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD')
/**
 * Answers the question for a day directly instead of turning wheels. The question has to be there
 * first, as `questions[0]` is undefined until then.
 */
async function chooseDay(label: string, days: number) {
  await phone.tap(label)
  await phone.until(() => notices.questions.length > 0, 'the day is asked for')
  notices.questions[0]!.answer(inDays(days))
  await phone.settle()
}

/**
 * Matches the drafts of any listing and mode, so an empty result means that none is left at all.
 */
const drafts = () => storage.keys().filter((key) => key.includes('unilateralAgentDataNew'))
/**
 * Landlords belong to the room, `houseId`, and not to the listing's own `id`.
 */
const ownerPhones = ({ houseId }: HouseListing) => landlordsOf(houseId).map((one) => one.phone)

describe('a contract from a listing', () => {
  test('is filled from photos and signed once; a refusal keeps everything', async () => {
    await start()
    const params = fromListing('风险代理')
    const { houseId: room } = listings.the(params.houseIdByRouter)
    // A second owner with a name and a phone number but no ID card is incomplete, which brings up
    // the question about 业主2 on signing.
    landlords.add({ dictionariesHouseId: room, landlordName: '何静', phone: '13912340002', describe: '', callNumber: 0 })
    await openForm(params)
    await photograph('上传人像页')
    // The photo of the certificate has to replace this typed area: the signed form is expected to
    // hold the certificate's `buildingArea`.
    await phone.type('产权面积', '1')
    await photograph('上传产权证')
    await phone.tap('是')
    await photograph('授权证明')
    // The proof uploaded before this tap stays in the form, as `authorizationUrl` in the signed
    // contract shows.
    await phone.tap('否')

    // One more than the limit. The amount isn't kept, so signing later asks for the deposit; 50000
    // itself is accepted.
    await phone.type('保证金', '50001')
    await phone.sees('保证金范围为0-50000元！')
    // Both end days count. Day 0 to day 10 makes 11 days, which is enough. Moving the start to day
    // 1 leaves 10, which is refused, and an end on day 11 makes it 11 again, the `sumMonth` of the
    // signed contract.
    await chooseDay('代理开始时间', 0)
    await chooseDay('代理结束时间', 10)
    await chooseDay('代理开始时间', 1)
    await phone.sees('合同期限需大于10天')
    await phone.tap('签约')
    await phone.sees('请填写委托期限！')
    await chooseDay('代理结束时间', 11)
    await phone.tap('签约')
    await phone.sees('请填写保证金！')
    await phone.type('保证金', '50000')

    phone.refuse('initiateSigningUnilateral', '')
    await phone.tap('签约')
    await phone.sees('业主2')
    await phone.tap('继续签约')
    await phone.sees('签约失败！')

    // While the reply is held back, another tap on 签约 must be turned away instead of signing
    // twice.
    const release = phone.hold('initiateSigningUnilateral')
    await phone.tap('签约')
    await phone.tap('继续签约')
    await phone.tap('签约')
    await phone.sees('请勿重复操作！')
    release()
    await phone.sees('签约成功!')
    await phone.misses('委托价格')

    // The refused request and the held one; the tap in between sent nothing.
    expect(phone.requests('initiateSigningUnilateral')).toHaveLength(2)
    const { form } = ownerAgencies().at(-1)!
    expect(form).toMatchObject({
      houseId: params.houseIdByRouter,
      price: String(params.sellPrice),
      area: certificates.all().at(-1)!.buildingArea,
      firstPartyPhone: landlordsOf(room)[0]!.phone,
      authorizationUrl: expect.stringContaining('/files/'),
      deposit: '50000',
      sumMonth: '11',
    })
    expect(drafts()).toEqual([])
  })

  test('comes back whole, and shows in no other listing or mode', async () => {
    await start()
    const first = { ...fromListing('风险代理'), areaName: '眉山' }
    await openForm(first)
    await leave()
    // A form that was opened and left without any input leaves no draft.
    expect(drafts()).toEqual([])

    await openForm(first)
    // Unusual values, so that finding one of them in another form can only mean that the draft has
    // leaked.
    const typed = { 委托价格: '123.45', 姓名: '顾明远', 分成比例: '66.6', 保证金: '4321', 本平台成交委托代理费: '77' }
    for (const [label, text] of Object.entries(typed)) await phone.type(label, text)
    await photograph('上传产权证')
    await phone.idle()
    const whole = phone.text.slice(phone.text.indexOf('委托价格'))
    await leave()

    // Another listing in the same mode, then the same listing in another mode. A draft belongs to
    // both together.
    for (const other of [fromListing('风险代理', 1), fromListing('普通代理')]) {
      await openForm(other)
      expect(phone.text).not.toMatch(/123\.45|顾明远|66\.6|\n4321\n/)
      await leave()
    }

    await openForm(first)
    await phone.tap('继续填写')
    // Compares the whole text from 委托价格 on, so a field that the draft forgets would show up here.
    await phone.sees(whole)
    await leave()
    // For another area the commission reads 2 and not the 77 typed before.
    await openForm({ ...first, areaName: '锦江区' })
    await phone.sees('本平台成交委托代理费\n2\n')
  })

  test('that is refused says why and closes; a lost connection can be tried again', async () => {
    await start()
    // `fail` stands for a lost connection, which offers another try. The refusal that follows the
    // retry is final and closes the form.
    phone.fail('houseUnilateral')
    phone.open('unilateralContract', {
      ...fromListing('普通代理'),
      houseIdByRouter: listings.find((one) => one.unilateralStatus === agencies.sole)!.id,
    })
    await phone.until(() => phone.failedLoads.length > 0, 'the load has failed')
    phone.mend('houseUnilateral')
    await phone.tapOn('.failed-load button')
    await phone.sees('该房源已签订单边代理')
    await phone.until(() => !phone.screen?.includes('unilateralContract'), 'the form is closed')
    // The refusal comes before the owners are asked for, and it leaves no draft behind.
    expect([drafts(), phone.requests('houseOwnerInfo')]).toEqual([[], []])
  })
})

test("a picked house brings its own papers and price in place of the last one's, across a refused pick", async () => {
  await start()
  const own = (test: (one: HouseListing) => unknown) =>
    listings.find((one) => one.employeeUuid === mainAgent && one.tradeStatus === '有效' && !!test(one))!
  // The agency for this house has run out and its renewal was refused, so the house can be picked
  // again, and its papers are on record.
  const expired = ownerAgencies().find((one) => one.employeeId === mainAgent && one.closeTime && one.delayFlag === renewals.refused)!
  const [certified, bare] = [listings.the(expired.houseId), listings.the(fromListing('').houseIdByRouter)]
  // Searches by the listing's number and taps a row only in a list that isn't marked `stale`.
  async function pick({ propertyNo }: HouseListing) {
    await phone.tap('选择房源')
    await phone.type('搜索楼盘', propertyNo)
    await phone.tapOn('.search-picker .list-rows:not(.stale) .found')
    await phone.idle()
  }
  await openForm({ type: '普通代理' })
  // Without a listing there are no owners to ask for yet.
  expect(phone.requests('houseOwnerInfo')).toEqual([])

  await pick(certified)
  await phone.sees(`产权面积\n${expired.form.area}\n`)
  // Price, condition and proof entered here belong to this house. None of them may turn up in the
  // preview of the house picked last.
  await phone.type('委托价格', '1.5')
  await phone.tap('房屋状态')
  await phone.tap('清水房')
  await phone.tap('是')
  await photograph('授权证明')
  // A house for rent is turned down and the earlier pick stays. One that already has a sole
  // agency, picked next, is turned down too but leaves the form without a house.
  await pick(own((one) => one.tradeType === '出租'))
  await phone.sees('租房类型暂不可选')
  expect(phone.text).not.toContain('暂未选择')

  await pick(own((one) => one.unilateralStatus === agencies.sole))
  await phone.sees('该房源已签订单边代理')
  await phone.tap('签约')
  await phone.sees('请选择房源！')

  await pick(bare)
  for (const number of ownerPhones(bare)) expect(phone.text).toContain(number)
  expect(phone.text).not.toContain(ownerPhones(certified)[0])
  await phone.tap('预览')
  await phone.until(() => !!phone.screen?.includes('toContractDetail'), 'the preview shows')
  // With no certificate on record the area comes from the listing's `square`, and the price is the
  // listing's own instead of the 1.5 typed before.
  expect(phone.requests('viewUnilateralContract')[0]!.data).toMatchObject({
    houseId: bare.id,
    price: bare.sellPrice,
    houseCondition: '',
    area: bare.square,
    address: '',
    authorizationUrl: '[""]',
  })
})

test('a sent contract shows and shares what was signed, whatever is on record by now', async () => {
  await start()
  // A commission of 3 can be told from the 2 that a new form showed for 锦江区, so it must come from
  // the contract.
  const { id, houseId, form } = ownerAgencies().find(
    (one) => one.employeeId === mainAgent && one.form.unilateralType === '风险代理' && one.form.ratioOfThis === 3,
  )!
  // Certificate and landlord are changed after the signing. The form has to go on showing the area
  // and the phone number that the contract holds.
  certificates.find((one) => one.houseId === houseId)!.buildingArea = '999'
  landlordsOf(listings.the(houseId).houseId)[0]!.phone = '13900009999'
  phone.refuse('getFddUnilateralRecordInfoById', '系统维护中')
  phone.open('unilateralContract', { fddUnilateralRecordId: contractNumbers.fddUnilateralRecordId.of(id), contractId: id, houseId })
  await phone.sees('系统维护中')
  phone.mend('getFddUnilateralRecordInfoById')
  await phone.tapOn('.failed-load button')

  await phone.sees('本平台成交委托代理费\n3\n%\n其他平台成交委托代理费\n2\n')
  await phone.sees(`产权面积\n${form.area}\n`)
  await phone.sees(form.firstPartyPhone.split(',')[0]!)
  // A sent contract is for reading: no field can be edited, and the cards offer no buttons in
  // their headers.
  expect(phone.shows('.agency-form :is(input, textarea):not([readonly]), .agency-form .mark, .form-card > header button')).toBe(false)
  await phone.tap('分享')
  await phone.idle()
  // Sharing sends the signed values, not the changed records.
  expect(phone.requests('viewUnilateralContract')[0]!.data).toMatchObject({ ...form, propertyCertificateDtos: expect.anything() })
})
