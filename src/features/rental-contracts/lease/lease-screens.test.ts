/*
 * Drives the lease screens on a simulated phone: a new lease, its drafts, an edit, the detail, and
 * the question about a flat that is let already. The tests tap and type as an agent would, then
 * check the text on the screen, the requests, the drafts in storage and the leases that the server
 * holds. Those leases are live objects, so a test can also change them under an open screen. The
 * helpers that open, leave and photograph wait for the screen, so that the next step doesn't start
 * too early.
 */
import { expect, test, vi } from 'vitest'
import { contractStates } from '@/api/codes/contracts'
import { topScreen } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { storage } from '@/runtime/storage/storage'
import { contracts } from '../../../../server/common/signing/contracts'
import { leases } from '../../../../server/features/rental-contracts/leases/lease-form'
import { startPhone, type Phone } from '../../../../test/phone'
import { meansThisTenant } from './already-let'
import { emptyLease } from './lease'

/**
 * Unless a test queues a day, the picker answers as if it had been closed without a choice.
 */
const pickDate = vi.spyOn(questions, 'pickDate').mockResolvedValue(undefined)

/**
 * Takes the lease of that type at position `at` from the server's present list, so the result
 * depends on what has been added or changed before.
 */
const lease = (contractType: number, at = 0) => leases().filter((one) => one.contractType === contractType)[at]!
const drafts = () => storage.keys().filter((key) => key.includes('signInfoForRent'))

/** Opens a new lease for one of the listings that the agent has shown. */
async function begin(phone: Phone, at: number, customerPhone = '13500000001') {
  // `houseName` gets the listing's number as its ending, the form in which a viewing hands it
  // over. The price of 9999 is passed along so that the first test can show that it doesn't turn
  // up in the lease.
  const { houseId, houseName, houseNum, area } = lease(3, at).form
  phone.open('rentContract', { houseId, houseName: `${houseName}-${houseNum}`, houseNum, squre: area, customerPhone, price: 9999 })
  await phone.sees('清单信息')
  await phone.idle()
}

async function leave(phone: Phone) {
  phone.back()
  // The next `begin` waits for the same words, which the old screen would satisfy if it were still
  // there.
  await phone.misses('清单信息')
}

async function photograph(phone: Phone, box: string, name: string) {
  await phone.tap(box, 0)
  // The name is also the content, so pictures with different names differ in their bytes.
  await phone.pick('相册', [new File([name], name, { type: 'image/gif' })])
  await phone.idle()
}

async function fill(phone: Phone, values: Record<string, string>) {
  for (const [label, text] of Object.entries(values)) await phone.type(label, text)
}

async function chooseDay(phone: Phone, label: string, day: string) {
  // The day has to be queued before the tap that opens the picker. It answers one call; if the tap
  // opened no picker, the day would be left over for a later one.
  pickDate.mockResolvedValueOnce(day)
  await phone.tap(label)
}

/**
 * The electricity reading is 0 on purpose: it must pass as filled in and arrive as '0'.
 */
const readings = { 水表显示: '101.25', 电表显示: '0', 气表显示: '33' }

test('a lease goes through its four steps; what was skipped is asked for before it is sent', async () => {
  const phone = await startPhone({ as: '1005', now: new Date('2026-05-20T10:00:00') })
  // The landlord's lookup fails while the lease opens and works again afterwards. That his number
  // is still sent with his card, further down, shows that the failure wasn't final.
  phone.fail('getLandlordByHouseId')
  await begin(phone, 0)
  phone.mend('getLandlordByHouseId')
  await fill(phone, readings)
  await photograph(phone, '电表照片', 'meter.gif')
  await photograph(phone, '上传图片', 'flat.gif')
  // The time on the photo comes from the clock that was fixed when the phone was started.
  await phone.sees('2026-05-20\n10:00')

  await phone.tap('合约信息')
  // A plain tap, since no picker is expected before the start is known; a queued day would stay
  // behind.
  await phone.tap('结束时间')
  await phone.sees('请先选择开始时间！')
  await chooseDay(phone, '开始时间', '2026-06-01')
  await chooseDay(phone, '结束时间', '2026-05-31')
  // The picker proposes an end one year after the start, less a day: 2026-06-01 leads to
  // 2027-05-31.
  expect(pickDate.mock.lastCall![0]!.value).toBe('2027-05-31')
  await phone.sees('结束时间不能在开始时间之前！')
  expect(phone.text).not.toMatch(/2026\/05\/31|9999/)
  // The end may fall on the day of the start.
  await chooseDay(phone, '结束时间', '2026-06-01')
  await phone.tap('季')
  await fill(phone, { 月租金: '3500.50', 到期交租日: '0', 押金: '7000', 中介费: '0' })

  await phone.tap('去签约')
  // Which complaint comes first depends on whether the listing brought a certificate. For the same
  // reason a picture is deleted below only if there is one.
  await phone.sees(/请完善产权证信息！|请上传业主身份证人面像！/)
  await phone.tap('房源信息', 0)
  if (phone.shows('.paper-box img')) await phone.tap('删除图片')
  await photograph(phone, '上传产权证', 'certificate.gif')
  await phone.tap('下一步')
  for (const who of ['owner', 'tenant']) {
    // This takes the first box with the label. In the second round the landlord's boxes are
    // filled, so it reaches the tenant's, as the order of the phone numbers below confirms.
    await photograph(phone, '上传人像页', `${who}.gif`)
    await photograph(phone, '上传国徽面', `${who}-back.gif`)
  }
  const { phoneA } = lease(3).form
  expect(phone.requests('saveIdCardByPhone').map(({ data }) => data.phone)).toEqual([phoneA, phoneA, '13500000001', '13500000001'])
  await phone.tap('下一步')

  phone.refuse('initiateSigningRentHouse', '')
  await phone.tap('去签约')
  await phone.sees('发起签约失败！')
  // A refused lease must not be lost: the draft stays until a later attempt succeeds.
  await phone.until(() => drafts().length === 1, 'the draft is kept')
  phone.mend('initiateSigningRentHouse')
  const { id: _id, ...open } = lease(0)
  // Puts a lease of the same flat for somebody else on the server. The question depends on both
  // changed fields: the number has to match and the tenant has to differ.
  contracts.add({ ...open, form: { ...open.form, houseNum: lease(3).form.houseNum, leasee: '先来人' } })
  await phone.tap('去签约')
  await phone.sees('先来人的租赁合同还在签署中，房源归先签署完毕的客户')
  await phone.tap('确定')
  await phone.until(() => topScreen.value?.options.current1 === '4', 'the leases are listed')
  await phone.idle()
  expect(drafts()).toEqual([])

  const { form } = leases().at(-1)!
  expect(form).toMatchObject({ phoneA, payment: '三个月', sumMoney: '3500.50', electricity: '0', endTime: '2026-06-01' })
  // The photos keep their places for water, electricity and gas. Here the electricity meter alone
  // was photographed, so the first and the last slot stay empty.
  expect(form.waterAndElePhoto).toMatch(/^\["",".+",""]$/)
  expect(form.lessorIdCard).not.toBe(form.leaseeIdCard)
})

test('a landlord whose number nobody knows gives it, before his card is read', async () => {
  const phone = await startPhone({ as: '1005' })
  // Unlike the failed lookup in the test before, this one succeeds and finds nobody, so the agent
  // has to type the number.
  phone.answerWith('getLandlordByHouseId', null)
  await begin(phone, 0)
  await fill(phone, readings)
  await phone.tap('业主/客户信息')
  await phone.tap('上传人像页', 0)
  await phone.sees('请先填写电话号码！')
  const [landlord, tenant] = [...document.querySelectorAll<HTMLInputElement>('input[inputmode="tel"]')]
  // The tenant's number came with the listing and is locked; the landlord's is open because it is
  // unknown.
  expect([landlord!.readOnly, tenant!.readOnly]).toEqual([false, true])
  landlord!.value = '13900001234'
  // Setting `value` from a script raises no event, so the form has to be told of the change.
  landlord!.dispatchEvent(new Event('input'))
  await photograph(phone, '上传人像页', 'owner.gif')
  expect(phone.requests('saveIdCardByPhone')[0]!.data).toMatchObject({ phone: '13900001234' })
})

test('a draft belongs to one listing and one tenant, and reopens on its step with its own certificates', async () => {
  const phone = await startPhone({ as: '1005' })
  const listed = [{ propertyCertificateId: 1, certificateNumber: '房源的证', url: 'a.png', location: '房源的地址' }]
  phone.answerWith('getPropertyCertificateListByHouseId', listed)
  await begin(phone, 0)
  await leave(phone)
  // Opening a lease and leaving it untouched writes no draft.
  expect(drafts()).toEqual([])

  await begin(phone, 0)
  await fill(phone, readings)
  await phone.tap('下一步')
  await phone.sees('房源的地址')
  // The address now differs from the listing's, which later tells the draft's certificates from
  // those that the server would give.
  await phone.type('房源地址', '改过的地址')
  await leave(phone)

  // First another flat for the same tenant, then the same flat for another tenant: neither may
  // find the draft.
  for (const [at, tenant] of [
    [1, '13500000001'],
    [0, '13500000002'],
  ] as const) {
    await begin(phone, at, tenant)
    // The unit follows straight after the label, so the reading is empty.
    expect(phone.text).toMatch(/水表显示\nm³/)
    await leave(phone)
  }

  // With two numbers the agent is asked for the tenant, and the choice decides which draft is
  // offered. The changed address appears without a tap on a step, so the lease has reopened where
  // it was left.
  await begin(phone, 0, '13500000002,13500000001')
  await phone.tap('13500000001')
  await phone.tap('继续填写')
  await phone.sees('改过的地址')
  await phone.tap('清单信息')
  await phone.sees('101.25')
})

test('an edited lease is sent as it was stored, without its number, and writes no draft', async () => {
  const phone = await startPhone({ as: '1005' })
  const edited = lease(0)
  // The date of signing is set anew with each sending, so it is left out of the comparison.
  const { signYear: _year, signMonth: _month, signDay: _day, ...before } = edited.form
  // Holding the answer back shows the screen while it loads: neither the fields nor the button to
  // go on may be there yet.
  const answer = phone.hold('getSigningRentHouseNew')
  phone.open('rentContract', { contractId: edited.id, reShow: 1, isCompleted: 1 })
  await phone.sees('业主/客户信息')
  expect(phone.text).not.toMatch(/水表显示|下一步/)
  answer()
  await phone.sees('含床垫')
  await phone.tap('合约信息')
  await phone.type('押金', '1')
  await phone.tap('去签约')
  await phone.until(() => edited.form.cashPledge === '1', 'the lease is replaced')
  expect(edited.form).toMatchObject({ ...before, cashPledge: '1' })
  expect(edited.form).not.toHaveProperty('contractId')
  // An edited lease already has its landlord, so his number isn't looked up again.
  expect([drafts(), phone.requests('getLandlordByHouseId')]).toEqual([[], []])
})

test('an edited lease keeps what was written elsewhere meanwhile, and makes no second one once it is void', async () => {
  const phone = await startPhone({ as: '1005' })
  const edited = lease(0)
  const count = leases().length
  phone.open('rentContract', { contractId: edited.id, reShow: 1, isCompleted: 1 })
  await phone.sees('含床垫')
  await phone.tap('合约信息')
  await phone.type('押金', '1')
  // Changes the stored lease after the screen has loaded it, as another writer would. Sending the
  // whole form as loaded would wipe this remark.
  edited.form.remark = '退租时恢复墙面'
  // The request reaches the server and its reply goes missing: the agent is told so, yet the
  // deposit has been stored.
  phone.lose('initiateSigningRentHouse')
  await phone.tap('去签约')
  await phone.sees('没有收到回复')
  expect(edited.form).toMatchObject({ cashPledge: '1', remark: '退租时恢复墙面' })

  phone.mend('initiateSigningRentHouse')
  // The lease becomes void while its screen is open. The next sending must change nothing: the
  // number of leases stays the same and the deposit remains '1'.
  edited.contractType = contractStates.voided
  await phone.type('押金', '2')
  await phone.tap('去签约')
  await phone.sees('该合同已归档或已作废')
  expect([leases().length, edited.form.cashPledge]).toEqual([count, '1'])
})

test('the detail shows what was stored, a 0 too, and leaves out what was not used', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, form } = lease(3)
  const furniture = JSON.stringify([
    { name: '床', count: '' },
    { name: '沙发', count: '1' },
  ])
  // These values go into the server's own form before the screen opens. The water balance is the
  // number 0, which must be shown as "0元" and not as missing.
  Object.assign(form, { waterAndEleType: '水电气卡', waterAndElePhoto: '[]', water: 0, payment: '六个月', furniture })
  phone.open('rentContractDetail', { contractId: id })
  for (const text of ['水卡显示\n0元', '六个月', '02名称\n冰箱', form.propertyCertificateDtos[0]!.certificateNumber]) await phone.sees(text)
  expect(phone.text).not.toMatch(/沙发|暂无\n/)
})

test('a lease that can’t be loaded says so, and its screen closes', async () => {
  const phone = await startPhone({ as: '1005' })
  const below = phone.screen
  phone.refuse('getSigningRentHouseNew', '')
  phone.open('rentContractDetail', { contractId: 1 })
  await phone.sees('数据获取失败！')
  // The screen that was on top before has to come back by itself, with no tap.
  await phone.until(() => phone.screen === below, 'it has closed')
})

test('a flat is not let for a time at which it is let already, unless the agent means it', async () => {
  const phone = await startPhone({ as: '1005' })
  // Not awaited yet, because the promise waits for the answer to the question. The start equals
  // the last day of the other lease, which already counts as an overlap.
  const answer = meansThisTenant({ ...emptyLease(), startTime: '2026-12-31', leasee: '罗磊' }, '2026-12-31')
  await phone.sees('该房源已出租至2026-12-31，租期重叠。确定再为罗磊签约吗？')
  await phone.tap('取消')
  expect(await answer).toBe(false)
  phone.refuse('getEmployeeInitRentContract', '无权限')
  // One day later nothing overlaps, and a refused lookup names no other tenant, so the result is
  // true without a question.
  expect(await meansThisTenant({ ...emptyLease(), startTime: '2027-01-01' }, '2026-12-31')).toBe(true)
})
