/*
 * Drives the two sale forms on a simulated phone, against the practice server's records in the
 * same process. A test starts the phone, itself or through a helper, opens a form, types and taps
 * by visible text, and then looks at the fields, at the requests that went out, at the stored
 * drafts or at the server's own contract. Because the records are shared, a test can change a
 * contract before it is loaded or while it is open. Answers can be replaced, failed, held back or
 * lost, which is how races and broken connections are played through.
 */
import { expect, test, vi } from 'vitest'
import { signStages } from '@/api/codes/contracts'
import { storage } from '@/runtime/storage/storage'
import { persons } from '../../../../server/common/people/persons'
import { listings } from '../../../../server/common/records/listings'
import { accounts } from '../../../../server/common/seeding/accounts'
import { sign } from '../../../../server/common/signing/contract-work'
import { contractNumbers, contracts } from '../../../../server/common/signing/contracts'
import type { SaleForm } from '../../../../server/features/sale-contracts/sale-terms'
import { signApplications } from '../../../../server/features/sale-contracts/sign-applications'
import { startPhone, type Phone } from '../../../../test/phone'
import { reopened, type StoredContract } from '../contract/reopen'
import openings from '../openings'

/**
 * Shared with the helpers below, so a test has to start its phone before it calls one of them.
 */
let phone: Phone
const drafts = () => storage.keys().filter((key) => key.includes('signInfoForSell'))
/**
 * Applications that wait for the contract to be filled in; `answered` picks those with or without
 * the house side's `expandInfo`.
 */
const toComplete = (answered = true) =>
  signApplications.where((one) => one.respondStatus === signStages.responded && Boolean(one.expandInfo) === answered)
/**
 * The label has to match exactly. Fields come in the order of the page, so an index picks among
 * several of the same label, such as the phones of all parties.
 */
const fieldsOf = (label: string) =>
  [...document.querySelectorAll('.sale-form .van-field')]
    .filter((one) => one.querySelector('label')?.textContent === label)
    .map((one) => one.querySelector<HTMLInputElement>('input, textarea')!)
const valuesOf = (label: string) => fieldsOf(label).map(({ value }) => value)

/**
 * Setting `value` fires no event, so `input` is sent by hand. What the form does on leaving a
 * field needs the `blur`; with `leave` false the field stays as if somebody were still typing.
 */
async function type(label: string, text: string, number = 0, leave = true) {
  const field = fieldsOf(label)[number]!
  field.value = text
  field.dispatchEvent(new Event('input'))
  await phone.settle()
  if (leave) field.dispatchEvent(new Event('blur'))
  await phone.idle()
}

/**
 * Waits for a text of the form's first card, so it doesn't suit a form that opens on a later step
 * or fails to load.
 */
async function show(name: 'sellContractNew' | 'sellContract', params?: Record<string, unknown>) {
  phone.open(name, params)
  await phone.sees('抵押情况')
  await phone.idle()
}

/** A contract that is being signed, opened for modifying. */
async function reopen(change: (form: SaleForm) => void = () => {}) {
  phone = await startPhone({ as: '1001' })
  const application = signApplications.find(
    ({ respondStatus, contractId }) =>
      respondStatus === signStages.beingSigned && (contracts.the(contractId).form as SaleForm).deliveryMethod === 2,
  )!
  // Has to happen before the form is opened, which then loads the changed contract.
  change(contracts.the(application.contractId).form as SaleForm)
  await show('sellContractNew', {
    reShow: 1,
    contractId: contractNumbers.fddRecordId.of(application.contractId),
    applyContractId: application.id,
  })
  // The server's own record, not a copy: after a submit its `form` shows what has arrived.
  return contracts.the(application.contractId)
}

test('each application keeps its own draft, no load overwrites it, and an untouched form writes none', async () => {
  phone = await startPhone({ as: '1001' })
  const [first, second] = toComplete()
  await show('sellContractNew', { applyContractId: first!.id })
  expect(valuesOf('房屋编号')).toEqual([listings.the(first!.houseId).propertyNo])
  await phone.tap('返回')
  // Loading an application fills in the house, but that alone must not count as an edit.
  expect(drafts()).toEqual([])

  for (const { id } of [first!, second!]) {
    await show('sellContractNew', { applyContractId: id })
    await type('不动产权证号', `改过${id}`)
    // Answers the first question with 是, so that there is a 抵押权人 to type, whatever the application
    // said.
    await phone.tap('是', 0)
    await type('抵押权人', `银行${id}`)
    await phone.tap('返回')
  }
  // The first one is opened after the second has written its draft: with a common draft the
  // second's texts would appear here.
  await show('sellContractNew', { applyContractId: first!.id })
  await phone.tap('继续填写')
  await phone.idle()
  expect([...valuesOf('不动产权证号'), ...valuesOf('抵押权人')]).toEqual([`改过${first!.id}`, `银行${first!.id}`])
  await phone.tap('返回')
  // Without an application the form is a third case, which finds neither of the two drafts.
  await show('sellContractNew')
  expect(valuesOf('抵押权人')).toEqual([''])
})

test('a draft goes on with the house as it is by now, or is dropped for another one', async () => {
  phone = await startPhone({ as: '1001' })
  await show('sellContractNew')
  await phone.tap('选择房源')
  await phone.tapOn('.search-picker .found')
  await phone.idle()
  await phone.tap('是', 0)
  await type('抵押权人', '工商银行')
  await phone.tap('添加产权证')
  await phone.tap('上传产权证')
  await phone.pick('相册', [new File(['x'], 'second.png', { type: 'image/png' })])
  await phone.idle()
  // Taken down with the photographed certificate included, to compare after the draft is resumed.
  const certificates = valuesOf('不动产权证号')
  await phone.tap('返回')

  // From here on the listing has another number and mentions no certificates.
  phone.answerWith('getHouseInfoById', { propertyNo: 'CD9', employeeName: '新维护人' })
  await show('sellContractNew')
  await phone.tap('继续填写')
  await phone.idle()
  // The house number comes from the new answer, the pledger from the draft. The certificates stay
  // as well, although the answer has none.
  expect([...valuesOf('房屋编号'), ...valuesOf('抵押权人')]).toEqual(['CD9', '工商银行'])
  expect(valuesOf('不动产权证号')).toEqual(certificates)
  await phone.tap('返回')

  await show('sellContractNew')
  await phone.tap('重新填写')
  await phone.sees('是否设定抵押')
  // The drafts are spread into the same list, so a leftover one would make it longer than the two
  // empty fields.
  expect([...valuesOf('房屋编号'), ...valuesOf('抵押权人'), ...drafts()]).toEqual(['', ''])
})

test('a certificate that was taken out of a draft stays out, and one that the listing got since comes in', async () => {
  phone = await startPhone({ as: '1001' })
  const facts = { propertyNo: 'CD9', coveredArea: 90, location: '锦江区' }
  const paper = (propertyCertificateId: number) => ({
    propertyCertificateId,
    certificateNumber: `证${propertyCertificateId}`,
    url: '/a.png',
  })
  phone.answerWith('getHouseInfoById', { ...facts, propertyList: [1, 2].map(paper) })
  await show('sellContractNew')
  await phone.tap('选择房源')
  await phone.tapOn('.search-picker .found')
  await phone.idle()
  expect(valuesOf('不动产权证号')).toEqual(['证1', '证2'])
  // Index 0 is 证1, which the listing goes on having.
  await phone.tap('删除产权证', 0)
  await phone.tap('返回')

  phone.answerWith('getHouseInfoById', { ...facts, propertyList: [1, 2, 3].map(paper) })
  await show('sellContractNew')
  await phone.tap('继续填写')
  await phone.idle()
  // 证1 was listed when the draft was made and is missing from it, so it was taken out on purpose.
  // 证3 wasn't listed then, so it is new.
  expect(valuesOf('不动产权证号')).toEqual(['证2', '证3'])
})

test('a draft keeps a certificate number that was typed, and takes over one that was corrected in the listing', async () => {
  phone = await startPhone({ as: '1001' })
  // The ids follow from the position, so a corrected number still belongs to the same certificate.
  const listing = (...numbers: string[]) =>
    phone.answerWith('getHouseInfoById', {
      propertyNo: 'CD9',
      propertyList: numbers.map((certificateNumber, index) => ({ propertyCertificateId: index + 1, certificateNumber, url: '/a.png' })),
    })
  listing('证1', '证2')
  await show('sellContractNew')
  await phone.tap('选择房源')
  await phone.tapOn('.search-picker .found')
  await phone.idle()
  await type('不动产权证号', '证1甲')
  await phone.tap('返回')

  listing('证1乙', '证2乙')
  await show('sellContractNew')
  await phone.tap('继续填写')
  await phone.idle()
  // Both numbers changed in the listing. 证1甲 differs from what was listed at first, so it was
  // typed and wins; 证2 was untouched and gives way to 证2乙.
  expect(valuesOf('不动产权证号')).toEqual(['证1甲', '证2乙'])
})

test('a house that is chosen while that of the draft is asked for again stays', async () => {
  phone = await startPhone({ as: '1001' })
  await show('sellContractNew')
  await phone.tap('选择房源')
  await phone.tapOn('.search-picker .found')
  await phone.idle()
  const [drafted] = valuesOf('房屋编号')
  await phone.tap('返回')

  // Keeps the answer for the draft's house back until `release` is called, so that another choice
  // can overtake it.
  const release = phone.hold('getHouseInfoById')
  phone.open('sellContractNew')
  await phone.tap('继续填写')
  // The first request was the original choice, the second is that of the resumed draft.
  await phone.until(() => phone.requests('getHouseInfoById').length === 2, 'it is asked for again')
  phone.mend('getHouseInfoById')
  phone.back()
  await phone.tap('选择房源')
  await phone.tap('芙蓉里')
  await phone.until(() => valuesOf('房屋名称')[0] === '芙蓉里', 'the other house is there')
  // The late answer arrives when the other house is already shown, and must not replace it.
  release()
  await phone.idle()
  // Neither the drafted number nor an empty field will do: the number has to be that of 芙蓉里.
  expect([drafted, '']).not.toContain(valuesOf('房屋编号')[0])
})

test("without the house side's answers the buyers load beside one empty seller and the form's own defaults", async () => {
  phone = await startPhone({ as: '1001' })
  // The customer has to be a registered person.
  const application = toComplete(false).find(({ customerPhone }) => persons.find((one) => one.phone === customerPhone))!
  await show('sellContractNew', { applyContractId: application.id })
  await phone.tap('预览')
  await phone.until(() => phone.requests('viewAppSecondSigning').length > 0, 'the preview is asked for')
  // The preview's request shows the whole contract as it would travel. Pledge and rent are 是
  // because an empty contract begins that way.
  expect(phone.requests('viewAppSecondSigning')[0]!.data).toMatchObject({
    firstName: '',
    secondName: application.customerName,
    delPeople: String(application.employeeId),
    pledgeConditionOne: '是',
    rentConditionOne: '是',
  })
})

test('an application for a loan begins with one chosen, and what is missing comes into sight', async () => {
  // The spy notes in `contexts` on which element each call was made, so the last entry is what was
  // scrolled to.
  const { mock } = vi.spyOn(Element.prototype, 'scrollIntoView')
  phone = await startPhone({ as: '1001' })
  const byLoan = toComplete().find(({ secondInfo }) => JSON.parse(secondInfo).deliveryMethod === 2)!
  await show('sellContractNew', { applyContractId: byLoan.id })
  await phone.tap('预览')
  await phone.until(() => phone.requests('viewAppSecondSigning').length > 0, 'the preview is asked for')
  // `loanWayOne` stands for 公积金, the first of `loanWays`, although 商业贷 is offered first.
  expect(phone.requests('viewAppSecondSigning')[0]!.data).toMatchObject({ deliveryMethod: 2, loanWayOne: '是' })
  phone.back()
  await phone.tap('下一步')
  await phone.sees('请选择居住权期限')
  expect((mock.contexts.at(-1) as HTMLElement).textContent).toContain('居住权期限')
})

test('whoever fills in a share of new taxes ticks its line, and the sum counts once both are there', async () => {
  await reopen()
  await phone.tap('合约信息')
  // Just one of the two shares is filled in, which is enough to make the other one required.
  await phone.type('卖方支付比例', '40')
  await phone.tap('下一步')
  await phone.sees('请选择新增税费买方支付比例')
  const notes = [...document.querySelectorAll<HTMLElement>('.sale-new-taxes [data-complaint]')]
  expect(notes.map(({ className, dataset }) => [className, dataset.complaint])).toEqual([['complaint-line', '请选择新增税费买方支付比例']])
  // With one share missing there is no sum to judge yet.
  expect(phone.text).not.toContain('合计须为100%')
  // 40 and 50 make 90, so now the sum is complained about; both numbers stay for correction.
  await phone.type('买方支付比例', '50')
  await phone.sees('新增税费支付比例合计须为100%')
  expect([...valuesOf('买方支付比例'), ...valuesOf('卖方支付比例')]).toEqual(['50', '40'])
})

test('what a contract lacks is said once, by the field itself', async () => {
  // Emptied in the stored contract, so the form already loads without the agent's name.
  await reopen((form) => Object.assign(form, { delEmpName: '' }))
  await phone.tap('人员信息')
  await phone.tap('下一步')
  await phone.sees('请选择客源边经纪人')
  const notes = [...document.querySelectorAll<HTMLElement>('[data-complaint]')]
  // The complaint is an attribute of the field, whose text is still just its label. A second
  // element with one would make the list longer.
  expect(notes.map(({ textContent, dataset }) => [textContent, dataset.complaint])).toEqual([['姓名', '请选择客源边经纪人']])
})

test('only a contract that is being signed can be modified, which leads back to the list', async () => {
  phone = await startPhone({ as: '1001' })
  phone.open('sellContractList')
  await phone.sees('已归档')
  const texts = [...document.querySelectorAll('.row-card')].map(({ textContent }) => textContent)
  // Comparing the two lists checks both directions: each row with 编辑 waits for signing, and each
  // that waits has it.
  expect(texts.filter((text) => text.includes('编辑'))).toEqual(texts.filter((text) => text.includes('待签约')))
  await phone.tap('编辑', 0)
  await phone.sees('抵押情况')
  await phone.idle()
  await phone.tap('佣金信息')
  await phone.tap('提交')
  await phone.until(() => phone.screen?.endsWith('/sellContractList') === true, 'the list is back')
})

const starred = () => [...document.querySelectorAll('.sale-form .van-field__label--required')].map(({ textContent }) => textContent)

test('a star stands on what the contract is incomplete without, as it was chosen', async () => {
  await reopen()
  await phone.tap('合约信息')
  expect(starred()).toEqual(expect.arrayContaining(['成交价', '预留金额', '办理时间']))
  expect(starred()).not.toContain('缴纳期限')
  expect(starred(), 'only the older form asks who bears which tax').not.toContain('卖方承担')
  // Required fields follow from the choices, so the star has to appear with the tap, before
  // anything is typed.
  await phone.tap('办理条件')
  expect(starred()).toContain('办理条件')
})

test('neither a rental nor a house that is gone can be chosen for a sale', async () => {
  phone = await startPhone({ as: '1001' })
  phone.answerWith('getHouseForSelectNew', [
    { id: 1, estateName: '出租的房', tradeType: '出租' },
    { id: 2, estateName: '售出的房', tradeType: '出售', tradeStatus: '我售' },
  ])
  await show('sellContractNew')
  await phone.tap('选择房源')
  await phone.tap('出租的房')
  await phone.sees('该房源不是出售房源')
  await phone.tap('售出的房')
  await phone.sees('该房源的状态为“我售”，不能签约')
  // Both were refused from what the search result says, before the house's facts were asked for.
  expect(phone.requests('getHouseInfoById')).toEqual([])
})

test('a house whose facts fail to load leaves the one before; another replaces its certificates', async () => {
  await reopen()
  const before = [valuesOf('房屋编号'), valuesOf('不动产权证号')]
  const chooseHouse = async () => {
    await phone.tap('选择房源')
    await phone.tapOn('.search-picker .found')
    await phone.idle()
  }
  // The request fails after the house was picked, so the form must not have cleared anything in
  // advance.
  phone.fail('getHouseInfoById')
  await chooseHouse()
  await phone.sees('房源信息获取失败！')
  expect([valuesOf('房屋编号'), valuesOf('不动产权证号')]).toEqual(before)

  phone.answerWith('getHouseInfoById', { propertyNo: 'CD9' })
  await chooseHouse()
  // The answer has nothing but a number. The other facts must become empty instead of staying from
  // the house before, and one empty certificate takes the place of the old ones.
  expect(['房屋编号', '房屋名称', '位置', '不动产权证号'].flatMap(valuesOf)).toEqual(['CD9', '', '', ''])
})

test('a house that is chosen brings its own furniture, and leaves alone what was entered', async () => {
  phone = await startPhone({ as: '1001' })
  const facts = { propertyNo: 'CD9', fitment: '有装修有家电' }
  // The answer is replaced before each choice, so the same tap brings different furniture.
  const choose = async (...furniture: [name: string, count: number][]) => {
    phone.answerWith('getHouseInfoById', { ...facts, furniture: furniture.map(([name, count]) => ({ name, count })) })
    await phone.tap('选择房源')
    await phone.tapOn('.search-picker .found')
    await phone.idle()
  }
  // Joins name, count and remark of the first eight rows. That is six default pieces and two more,
  // so the beginning of the appliances shows whether an extra piece is there. A count of 0 shows
  // as nothing.
  const rows = () => {
    const [names, counts, remarks] = ['名称', '数量', '备注'].map((label) => valuesOf(label).slice(0, 8))
    return names!.map((name, index) => `${name}${counts![index]}${remarks![index]}`)
  }
  await show('sellContractNew')
  await choose(['沙发', 1], ['钢琴', 1])
  expect(rows()).toEqual(['沙发1', '餐桌', '床', '窗帘', '桌椅', '衣柜', '钢琴1', '冰箱'])
  // Rows 1 and 2 are 餐桌 and 床, which the listing hasn't mentioned so far.
  await type('数量', '2', 1)
  await type('备注', '红木', 2)
  await choose(['沙发', 1], ['钢琴', 1])
  expect(rows()).toEqual(['沙发1', '餐桌2', '床红木', '窗帘', '桌椅', '衣柜', '钢琴1', '冰箱'])
  await choose(['沙发', 3], ['床', 2])
  // 沙发 was still as noted and takes the new 3, and 钢琴 goes with the old listing. 床 keeps its
  // remark and doesn't get the 2, because somebody had entered something in that row.
  expect(rows()).toEqual(['沙发3', '餐桌2', '床红木', '窗帘', '桌椅', '衣柜', '冰箱', '洗衣机'])
})

test('a reopened contract goes out as it was stored, but only once its parties are saved', async () => {
  const contract = await reopen()
  // `saleDate` is left out of the comparison.
  const { saleDate: _, ...before } = contract.form as SaleForm
  await phone.tap('佣金信息')
  phone.fail('modifyIdCardByPhone')
  await phone.tap('提交')
  await phone.sees('没有收到回复，可能已经成功')
  // The contract must not go out while saving the parties has failed.
  expect(phone.requests('modifyAppSecondContractInfo')).toEqual([])

  phone.mend('modifyIdCardByPhone')
  await phone.tap('提交')
  await phone.sees('操作成功！')
  // Picture addresses arrive with the host in front and are brought back to the stored form, or
  // they would differ from `before`.
  const stored = JSON.stringify(contract.form).replaceAll(/http:\/\/[^/]+\/api/g, 'practice:/')
  expect(JSON.parse(stored)).toMatchObject({ ...before, id: contractNumbers.fddRecordId.of(contract.id) })
  expect(drafts()).toEqual([])
})

test("a certificate that the older form sent without its id is found among the listing's, and not filed again", async () => {
  // Keeps the original list, whose ids are expected again at the end.
  let listed: SaleForm['propertyCertificateDtos']
  const contract = await reopen((form) => {
    listed = form.propertyCertificateDtos
    const { certificateNumber, url } = listed![0]!
    // Takes the shape of the older form: no list, but number and picture in fields of their own,
    // which `reopened` makes into a certificate without an id.
    Object.assign(form, { propertyCertificateDtos: undefined, certificateNumber, propertyUrl: url })
  })
  await phone.tap('佣金信息')
  await phone.tap('提交')
  await phone.sees('操作成功！')
  const ids = (form: Pick<SaleForm, 'propertyCertificateDtos'>) => form.propertyCertificateDtos?.map((one) => one.propertyCertificateId)
  // Equal ids mean that the certificate was recognised; one that was filed again would have got
  // another.
  expect(ids(contract.form as SaleForm)).toEqual(ids({ propertyCertificateDtos: listed }))
})

/** Puts a new contract before its parties; the answer gets lost. */
async function startUnanswered() {
  phone = await startPhone({ as: '1001' })
  const { form } = contracts.the(signApplications.find(({ respondStatus }) => respondStatus === signStages.beingSigned)!.contractId)
  // A complete contract with another buyer serves as the draft, which spares the test from filling
  // in every field.
  const drawn = reopened({ ...(form as StoredContract), secondName: '闻知秋', partyBPhone: '13912340012', secondAgent: '' })
  // Has to be stored before the form opens, which then offers to continue it.
  storage.set(`draft:${accounts.office}:signInfoForSell`, drawn)
  await show('sellContractNew')
  await phone.tap('继续填写')
  await phone.idle()
  await phone.tap('佣金信息')
  const before = contracts.all().length
  // The request reaches the server, but its answer doesn't reach the phone.
  phone.lose('appInitiateSigning')
  await phone.tap('提交')
  // The phone can't tell that it worked, so the server's records are watched instead.
  await phone.until(() => contracts.all().length > before, 'it has arrived')
  await phone.idle()
  return { before, contract: contracts.all().at(-1)! }
}

test('a contract that got no answer stands before its parties once, as it was corrected since', async () => {
  const { before, contract } = await startUnanswered()
  await phone.tap('合约信息')
  await type('预留金额', '4321')
  await phone.tap('佣金信息')
  await phone.tap('提交')
  await phone.until(() => Boolean(phone.screen?.endsWith('contractsList')), 'the list is shown')
  // Two submits, but one request to start signing and one more contract: the second submit has to
  // find the first one's contract and correct it.
  expect([phone.requests('appInitiateSigning').length, contracts.all().length]).toEqual([1, before + 1])
  expect(JSON.stringify(contract.form)).toContain('4321')
})

test('a contract that got no answer is done, too, where all have signed it by then', async () => {
  const { before, contract } = await startUnanswered()
  // Everybody signs between the two submits, so there is nothing left to correct.
  for (const signer of contract.fddSignatures) sign(contract, signer, new Date())
  await phone.tap('提交')
  await phone.until(() => Boolean(phone.screen?.endsWith('contractsList')), 'the list is shown')
  // The second submit neither changes the signed contract nor starts another; it just leads to the
  // list.
  expect([phone.requests('modifyAppSecondContractInfo'), contracts.all().length]).toEqual([[], before + 1])
})

test('a contract that fails to load offers a retry and nothing to send, and never looks like an empty one', async () => {
  phone = await startPhone({ as: '1001' })
  phone.fail('getAppSecondContractInfo')
  // Opened directly, because `show` would wait for a card that doesn't appear when loading fails.
  phone.open('sellContractNew', {
    reShow: 1,
    contractId: contractNumbers.fddRecordId.of(signApplications.find((one) => one.respondStatus === signStages.beingSigned)!.contractId),
  })
  await phone.sees('合同获取失败！')
  expect(phone.text).not.toContain('下一步')
  // Held back so that the screen can be looked at while the second try is under way.
  const answer = phone.hold('getAppSecondContractInfo')
  await phone.tapOn('.failed-load button')
  await phone.until(() => !phone.shows('.failed-load'), 'it is tried again')
  expect(phone.text).not.toMatch(/暂未选择|下一步/)
  answer()
  await phone.sees('套内面积')
})

test('what was written elsewhere into a contract that is modified stays, and a lost try is no news', async () => {
  const contract = await reopen()
  // Read anew each time, so that it shows the form as the server has it by then.
  const form = () => contract.form as SaleForm
  async function modify(deposit: string) {
    await phone.tap('合约信息')
    await type('预留金额', deposit)
    await phone.tap('佣金信息')
    await phone.tap('提交')
  }
  await type('数量', '2')
  phone.lose('modifyAppSecondContractInfo')
  // 4000 does arrive, though the phone isn't told. The server's contract now differs from the one
  // that was loaded.
  await modify('4000')
  await phone.sees('没有收到回复')
  // That difference is the phone's own lost try, so it must not be taken for somebody else's
  // change. The answers still get lost, hence the wait for the server's record.
  await modify('3000')
  await phone.until(() => form().propertyDeposit === '3000', 'nothing is asked')

  // Written straight into the server's record, as another phone would do while this form is open.
  form().appoint = '另一部手机写的'
  phone.mend('modifyAppSecondContractInfo')
  await modify('2000')
  await phone.sees('操作成功！')
  expect(form()).toMatchObject({ propertyDeposit: '2000', appoint: '另一部手机写的' })
})

test('the parts are weighed against the price when a field is left, not while it is retyped', async () => {
  await reopen()
  await phone.tap('合约信息')
  const [price] = valuesOf('成交价')
  // The field isn't left. On the way to a longer price, "1" is less than the parts, and weighing
  // it now would take the first payment back.
  await type('成交价', '1', 0, false)
  expect(valuesOf('剩余金额')).toEqual([''])
  await type('成交价', price!)
  expect(phone.text).not.toContain('温馨提示')
  expect(valuesOf('首付金额')).not.toEqual([''])

  // A first payment as high as the price, together with the 5,000 of 预留金额, exceeds it by at least
  // 5,000. The last part is emptied and the other two stay.
  await type('首付金额', price!)
  await phone.sees('首付金额之和不能超过成交价格！')
  await phone.tap('确定')
  await phone.misses('温馨提示')
  expect(['成交价', '预留金额', '首付金额'].flatMap(valuesOf)).toEqual([price, '5,000', ''])
})

test('of several photos a refused one is named, and those after it still go out', async () => {
  phone = await startPhone({ as: '1001' })
  await show('sellContractNew')
  // The second 是 on the page brings up the place for photos.
  await phone.tap('是', 1)
  let sent = 0
  // Refuses just the second upload; the number in the message counts the photos as they were
  // picked.
  phone.answer('/system/file/uploadFile', async () =>
    Response.json(
      ++sent === 2 ? { responseCode: 500, responseMessage: '图片已损坏' } : { responseCode: 200, data: { id: sent, url: `${sent}.png` } },
    ),
  )
  await phone.tap('上传图片')
  await phone.pick(
    '相册',
    ['a', 'b', 'c'].map((name) => new File([name], `${name}.gif`, { type: 'image/gif' })),
  )
  await phone.sees('第2张上传失败：图片已损坏')
  expect([...document.querySelectorAll('.photo-boxes img')].map((photo) => photo.getAttribute('src'))).toEqual(['1.png', '3.png'])
})

test("the other side's tax can't be taken, and 取消 undoes every tap", async () => {
  await reopen()
  await phone.tap('合约信息')
  // The second tax line is the buyer's.
  const borneByBuyer = () => [...document.querySelectorAll('.sale-tax-line')[1]!.querySelectorAll('.tag')].map((tag) => tag.textContent)
  // The same taps are made twice. The check at the start of the second round proves that 取消 has
  // left nothing behind from the first.
  for (const end of ['取消', '确定']) {
    expect(borneByBuyer()).toEqual(['契税', '产权登记费'])
    await phone.tapOn('.sale-tax-line', 1)
    await phone.tap('个人所得税')
    await phone.sees('该项已由卖方承担')
    for (const item of ['其他', '交易手续费', '契税']) await phone.tap(item)
    await phone.tap(end)
  }
  // 契税 was tapped off and two others were added. They stand in the order of the tax list, not in
  // that of the taps.
  expect(borneByBuyer()).toEqual(['交易手续费', '产权登记费', '其他'])
})

test('a phone is a person: it is looked up once, lands in its own row, and may not stand twice', async () => {
  const { partyBPhone } = (await reopen()).form as SaleForm
  await phone.tap('人员信息')
  // The buyers come after the sellers, so the last row is a buyer's, and the added one gets the
  // next index.
  const buyer = valuesOf('身份证号').length - 1
  await phone.tap('添加买方信息')
  await type('电话', partyBPhone, buyer + 1)
  await phone.sees('存在重复的买方电话，请重新填写')
  await phone.tap('缺少人像页')
  expect(phone.text).not.toContain('相册')
  // A repeated phone is refused before anybody is looked up.
  expect(phone.requests('getUserInfoByPhone')).toEqual([])

  const other = persons.all().findLast(({ urls }) => urls.every(Boolean))!
  const release = phone.hold('getUserInfoByPhone')
  // Not awaited yet: `type` waits until the phone is idle, while the lookup is still held back.
  const typing = type('电话', other.phone, buyer + 1)
  await phone.until(() => phone.requests('getUserInfoByPhone').length > 0, 'he is looked up')
  // Removing the first buyer moves the typed row up by one while its lookup is under way.
  await phone.tap('删除买方信息', 0)
  release()
  await typing
  // The result follows the row to its new place; going by the old index it would be lost.
  expect(valuesOf('身份证号').slice(buyer)).toEqual([other.identityNumber])

  // One digit more, one less, then the same number again: the incomplete ones aren't looked up,
  // and the known one isn't asked for twice.
  for (const tel of [`${other.phone}1`, other.phone.slice(0, -1), other.phone]) await type('电话', tel, buyer)
  expect([valuesOf('姓名')[buyer], phone.requests('getUserInfoByPhone').length]).toEqual([other.name, 1])

  await phone.tap('删除图片', -2)
  // Name and identity number came with the card's picture and go with it; the phone was typed and
  // stays.
  expect([valuesOf('姓名')[buyer], valuesOf('身份证号')[buyer], valuesOf('电话')[buyer]]).toEqual(['', '', other.phone])

  await phone.tap('删除图片', -1)
  // Shortening the number and completing it again is what fills the row in once more.
  for (const tel of [other.phone.slice(0, -1), other.phone]) await type('电话', tel, buyer)
  expect(valuesOf('姓名')[buyer]).toBe(other.name)
})

test('the older form takes house, agent, picture and parties from its to-do, and reopens on the step that was left', async () => {
  phone = await startPhone({ as: '1002' })
  const params = openings['/pages/myContract/sellContract/sellContract'].params()
  const buyer = persons.find((one) => one.phone === params.customerPhone)!
  const { urls } = buyer
  // The buyer has no card pictures for now, which should hold the form on the step of the parties.
  buyer.urls = ['', '']
  await show('sellContract', params)
  expect(['位置', '不动产权证号'].flatMap(valuesOf)).not.toContain('')
  for (const question of [-2, 1, 0]) await phone.tap('否', question)
  await phone.tap('最晚迁出时间')
  await phone.tap('确定')
  await phone.tap('下一步')
  await phone.sees('盘源边信息')
  await phone.sees('缺少买方身份信息')
  buyer.urls = urls
  const row = valuesOf('电话').indexOf(buyer.phone)
  // The pictures are back on the server, but the row changes when its phone is typed anew.
  for (const tel of [buyer.phone.slice(0, -1), buyer.phone]) await type('电话', tel, row)
  await phone.tap('下一步')
  await phone.sees('物业保证金')
  await phone.tap('返回')

  // Opened directly, because the form goes on at its later step, where the text that `show` waits
  // for isn't expected.
  phone.open('sellContract', params)
  await phone.tap('继续填写')
  await phone.sees('物业保证金')
  await phone.idle()
  expect(starred()).toEqual(expect.arrayContaining(['卖方承担', '买方承担']))
  await type('成交价', '100')
  await type('金额', '30')
  // The second amount is what remains: 100 less 30.
  expect(valuesOf('金额')).toEqual(['30', '70'])
  await phone.tap('签订后')
  // Changing to 签订后 empties the amount paid at signing, so all 100 remain.
  expect(valuesOf('金额')).toEqual(['', '100'])

  await phone.tap('返回')
  // Same house, another customer: the draft belongs to both together.
  await show('sellContract', { ...params, customerPhone: '13912340012' })
  expect(phone.text, 'the next customer of the house has a contract of his own').not.toContain('继续填写')
})
