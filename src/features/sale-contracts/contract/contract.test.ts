/*
 * Checks the contract form from typing to sending and back. `filled` builds a contract that passes
 * the checks of both forms, so a row of a table states just what differs from it. `sent` flattens
 * such a contract, `reopened` turns the result into a form again, and `firstComplaint` runs the
 * four groups of rules on it. The tables for amounts, choices and complaints rest on the figures
 * in `filled`, so changing one of those shifts expected results further down.
 */
import { describe, expect, test } from 'vitest'
import { complaintOf } from '@/controls/forms/check'
import { commissionRules, houseRules, partyRules, termRules } from './checks'
import { makeChoice } from './choices'
import { derivedAmounts, locationOf } from './derived'
import { tidyUpData } from './flatten'
import { agentOf, houseOf } from './house-info'
import { emptyParty, type Party } from './party'
import { emptyContract, type SaleContract } from './record'
import { reopened } from './reopen'

/**
 * Months count from 0 here, so 4 is May and the sale date is expected as "2026-05-09".
 */
const today = new Date(2026, 4, 9)
/**
 * The ten fixed digits and the last eight of the phone make an ID number of 18 digits, so parties
 * with different phone endings also differ in their ID numbers.
 */
const party = (name: string, tel: string): Party => ({
  name,
  tel,
  idCard: `5101041985${tel.slice(-8)}`,
  addr: `${name}家`,
  urls: [`${tel}a`, `${tel}b`],
})
/**
 * The number, picture and address all derive from `id`, so an expected "春熙路2号" shows that the
 * second certificate was used.
 */
const certificate = (id: number) => ({
  propertyCertificateId: id,
  certificateNumber: `川${id}号`,
  url: `c${id}`,
  location: `春熙路${id}号`,
})
/**
 * The keys are positions in the default list, counted from 0, and items not named keep their
 * default bearer. `{ 0: 1, 4: 2, 11: 1 }` gives the seller "⑴,⑿" and the buyer "⑸".
 */
const taxes = (borne: Record<number, 1 | 2>) =>
  emptyContract().commitmentList.map((item, index) => ({ ...item, choose: borne[index] ?? item.choose }))
const place = {
  propertyNo: 'CD1',
  estateName: '春熙阁',
  ridgepole: '1栋',
  unitName: '2单元',
  roomNo: '301',
  floor: 3,
  coveredArea: 90,
  houseArea: 80,
}
/**
 * `houseOf` stores these under other names, for example `employeeUuid` as `housePeople`.
 */
const maintainer = { employeeUuid: 7, employeeName: '维护人', employeePhone: '1', employeeDept: '一店', employeeDeptId: 8 }

/** Complete in both forms. */
const filled = (changes: Partial<SaleContract> = {}): SaleContract => ({
  ...emptyContract(),
  house: houseOf(5, { ...place, ...maintainer, cityId: 1 }),
  agent: agentOf({ delPeople: 9, delEmpName: '经纪人', delEmpPhone: '2', delDeptName: '二店', delDeptId: 10 }),
  propertyList: [certificate(1), certificate(2)],
  certificateNumber: '川1号',
  propertyUrl: 'c1',
  pledger: '银行',
  pledgerDeadlineForShow: '2026/06/01',
  rentDeadlineForShow: '2027/01/31',
  rentMoney: '3000',
  cashPledge: '0',
  imagesList: [{ url: 'waiver', time: '2026/05/09 10:00:00' }],
  resideDeadlineForShow: '2070/01/01',
  benefitTimeForShow: '2026/07/01',
  emigrationTimeForShow: '2026/08/01',
  sellerList: [party('张三', '13500000001'), party('李四', '13500000002')],
  buyerList: [party('王五', '13500000003')],
  makePrice: '1000000',
  downPayment: '50000',
  propertyDeposit: '5000.5',
  paymentDeadlineForShow: '2026/06/30',
  transferForShow: '2026/07/15',
  commitmentList: taxes({ 0: 1, 4: 2, 11: 1 }),
  taxLiabilityType: '卖方',
  newTaxLiability: 1,
  deliveryBuildForShow: '2026/08/15',
  firstPay: '3000.5',
  secondPay: '2000.25',
  firstTransferService: '0',
  secondTransferService: '100',
  disputeGroup: '仲裁',
  ...changes,
})

/**
 * With the amounts in `filled` this leaves 1000000 − 50000 − 5000.5 − 300000 = 644999.5 for the
 * loan.
 */
const byLoan = {
  deliveryWay: '按揭付款',
  paymentDeadlineForShow: '',
  firstPayTimeForShow: '2026/05/20',
  firstPayMoney: '300000',
  loanType: '商业贷',
  loanChooseNewForShow: '2026/06/20',
} as const
/**
 * Passes the fixed day, since `tidyUpData` would otherwise take the current one and `saleDate`
 * would change from run to run.
 */
const sent = (contract: SaleContract, older = false) => tidyUpData(contract, { older, today })

describe('what is sent', () => {
  test('has each value under its name and in its form', () => {
    // The default rows have nothing counted, so the main form is expected to send the added
    // bookcase alone, with its count turned from "2" into the number 2.
    const furnitureList = [...emptyContract().furnitureList, { name: '书柜', count: '2', remark: '', isDefault: false }]
    // Commas separate the parties in the sent text, so the ones typed inside a name or an address
    // must come out as the full-width "，".
    const buyerList = [{ ...party('王,五', '13500000003'), addr: '一号,二楼' }]
    expect(
      sent(filled({ ...byLoan, furnitureList, buyerList, newTaxLiability: 3, blank2: '70', blank3: '30', secondLoanService: '.5' })),
    ).toMatchObject({
      needCityId: true,
      houseId: 5,
      cityId: 1,
      saleDate: '2026-05-09',
      location: '春熙路2号',
      propertyCertificateDtos: [{ propertyCertificateId: 1, certificateNumber: '川1号', url: 'c1' }, expect.anything()],
      pledgerDeadline: '2026年06月01日',
      rentHandling: 1,
      resideTimeOne: '是',
      resideTimeTwo: '否',
      furniture: '[{"name":"书柜","count":2,"remark":"","isDefault":false}]',
      homeAppliances: '[]',
      firstName: '张三,李四',
      landlordIdCardUrl: '[["13500000001a","13500000001b"],["13500000002a","13500000002b"]]',
      secondName: '王，五',
      secondAddress: '一号，二楼',
      upMakePrice: '壹佰万元',
      upDownPaymentAfter: '零',
      deliveryMethod: 2,
      remainder: '644999.5',
      upRemainder: '陆拾肆万肆仟玖佰玖拾玖元伍角',
      paymentMoney: '',
      loanWayOne: '否',
      loanWayTwo: '是',
      loanTime: '2026年06月20日',
      firstPromise: '⑴,⑿',
      secondPromise: '⑸',
      taxLiability: '卖',
      blank2: '70',
      secondLoanService: '0.5',
      upSecondLoanService: '伍角',
      totalCommission: '5000.75',
      agreementConflictOne: '否',
      agreementConflictTwo: '是',
    })
  })

  test('from the older form has the shown deposit alone, its own loan date, every row and no list of certificates', () => {
    // The deposit of 50000 from `filled` is still in the form but not shown after "签订后". Only the
    // 20000 counts: 1000000 − 20000 − 5000.5 − 300000 = 674999.5.
    const body = sent(
      filled({ ...byLoan, isSigned: '签订后', downDay: '3', downPaymentAfter: '20000', loanTimeForShow: '2026/09/09' }),
      true,
    )
    expect(body).toMatchObject({ downPayment: '', upDownPayment: '零', downDay: '3', remainder: '674999.5', loanTime: '2026年09月09日' })
    // The older form keeps rows without a count, so the six default rows are all sent.
    expect(JSON.parse(body.furniture)).toHaveLength(6)
    expect(body).not.toHaveProperty('propertyCertificateDtos')
    // Without "签订后" it is the later deposit that is hidden, so its day and amount are emptied
    // instead.
    expect(sent(filled({ downDay: '3', downPaymentAfter: '20000' }), true)).toMatchObject({ downDay: '', downPaymentAfter: '' })
  })

  test("has nothing that the house side's later answers have hidden", () => {
    // The pledge and rent details are still filled in here, because the answers are set directly
    // and not through `makeChoice`. Sending has to drop them by itself.
    expect(sent(filled({ isMortgage: '否', isRent: '否' }))).toMatchObject({
      pledger: '',
      rentMoney: '',
      rentDeadline: '',
      rentHandling: '',
    })
  })
})

// Each row takes one branch of the form through sending, reopening and sending again. A branch
// whose fields cannot be read back from the sent form shows up as a difference or as a complaint.
test.each<[string, Partial<SaleContract>]>([
  ['paid at once, with two deposits', { downDay: '7', downPaymentAfter: '20000' }],
  ['by a loan at a date', byLoan],
  [
    'under conditions',
    {
      ...byLoan,
      loanType: '组合贷',
      loansType: '贷款条件',
      loanChooseNewForShow: '批贷后',
      transferType: '办理条件',
      transfer: '解押后',
      deliveryBuildType: '交付条件',
      deliveryBuild: '过户后',
    },
  ],
  [
    'with a tenant who stays',
    {
      tenantType: '(2)',
      rentBelongFirstForShow: '2026/07/01',
      rentBelongSecondForShow: '2026/07/02',
      rentBelongFirstType: '之后',
      rentBelongSecondType: '之前',
    },
  ],
  [
    'with a right of residence for ever',
    { resideDeadlineForShow: '永久', isRetain: '否', benefitTimeForShow: '', retainLogoutTimeForShow: '2026/09/01' },
  ],
  [
    'with agents, promises and a typed address',
    {
      isSecondAgent: '是',
      secondAgent: '赵六',
      secondAgentPhone: '13500000009',
      secondAgentUrl: 'proof',
      sellerPromiseTwo: '是',
      leakType: '是',
      isDie: '是',
      newTaxLiability: 2,
      blankType: '买方',
      typedLocation: { text: '别处', over: '春熙路2号' },
    },
  ],
  [
    'with things that stay',
    { appliancesList: emptyContract().appliancesList.map((row, index) => ({ ...row, count: index % 3 ? '0' : '2', brand: '某牌' })) },
  ],
])('a contract %s is complete when it is reopened, and goes out as before', (_, changes) => {
  // Going through JSON leaves plain data, as storage would. The added field stands for one that
  // the form does not know and must still be there when the contract is sent again.
  const first = JSON.parse(JSON.stringify({ ...sent(filled(changes)), unknownField: 'kept' }))
  const again = reopened(first)
  expect(sent(again)).toEqual(first)
  expect(firstComplaint(again)).toBeUndefined()
  // With "[]" sent for the appliances, reopening still has to offer the nine usual rows.
  expect(again.appliancesList).toHaveLength(9)
})

test('reopening invents nothing, and the older contract keeps its figures', () => {
  // An unanswered choice must come back unanswered, not as a default that the user never picked.
  expect(reopened(sent(emptyContract()))).toMatchObject({ taxLiabilityType: '', blankType: '', disputeGroup: '', loanType: '' })
  // The older form counts only the 20000, so `paymentMoney` is 1000000 − 20000 − 5000.5 =
  // 974999.5. The main form adds both deposits and reaches the same figure because the hidden one
  // was sent empty.
  const older = sent(filled({ isSigned: '签订后', downDay: '3', downPaymentAfter: '20000', isReside: '否' }), true)
  const again = reopened(older)
  // The emigration time survives "否" for `isReside`, as that answer is not among those which
  // `withoutHidden` applies again.
  expect(sent(again)).toMatchObject({ paymentMoney: older.paymentMoney, location: older.location, emigrationTime: '2026年08月01日' })
  const { certificateNumber, propertyUrl: url, location } = older
  expect([certificateNumber, url]).not.toContain('')
  // The older body has no list of certificates, so one is built from its single fields, with an
  // empty id.
  expect(again.propertyList).toEqual([{ propertyCertificateId: '', certificateNumber, url, location }])
  // Once the number is in the list, the single field is sent empty.
  expect(sent(again)).toMatchObject({ certificateNumber: '', propertyCertificateDtos: [{ certificateNumber, url }] })
})

// An empty contract has a rest of 0, which gives words but no figure. A negative rest, as in 100 −
// 120, gives neither. The commission needs both parts typed: "10" alone gives nothing, two zeros
// give "零", and ".5" with "12." gives 12.5. The second row expects 1000.1 − 0.2 − 500 to be
// exactly 499.9, without a rounding tail.
test.each<[Partial<SaleContract>, object]>([
  [{}, { paymentMoney: '', upPaymentMoney: '零', upRemainder: '', upTotalCommission: '' }],
  [{ makePrice: '1000.1', downPayment: '0.2', downPaymentAfter: '500' }, { paymentMoney: '499.9' }],
  [
    { makePrice: '100', downPayment: '30', propertyDeposit: '70' },
    { paymentMoney: '', upPaymentMoney: '零' },
  ],
  [
    { makePrice: '100', downPayment: '120' },
    { paymentMoney: '', upPaymentMoney: '' },
  ],
  [{ firstPay: '10' }, { totalCommission: '' }],
  [
    { firstPay: '0', secondPay: '0' },
    { totalCommission: '', upTotalCommission: '零' },
  ],
  [{ firstPay: '.5', secondPay: '12.' }, { totalCommission: '12.5' }],
])('from %j follows %j', (typed, derived) => {
  expect(derivedAmounts({ ...emptyContract(), ...typed }, false)).toMatchObject(derived)
})

test('a typed address outlasts a corrected number, but not another address of the last certificate', () => {
  const contract = filled({ typedLocation: { text: '别处', over: '春熙路2号' } })
  // Only the number changes. The address of the last certificate still equals `over`, so the typed
  // text holds.
  contract.propertyList[1]!.certificateNumber = '改过'
  expect(locationOf(contract)).toBe('别处')
  // Now the first certificate is the last one, and its address differs from `over`, so the typed
  // text no longer applies.
  contract.propertyList.pop()
  expect(locationOf(contract)).toBe('春熙路1号')
})

// The columns are the field, the chosen value, what `filled` is changed to beforehand, and what
// must hold afterwards. Where "按揭付款" is chosen on top of `byLoan` the value is not new, so the
// loan type "商业贷" has to stay.
test.each<[keyof SaleContract, string, Partial<SaleContract>, Partial<SaleContract>]>([
  ['isReside', '否', {}, { isRetain: '', resideDeadlineForShow: '', benefitTimeForShow: '', emigrationTimeForShow: '' }],
  ['isRent', '是', { isRent: '否', tenantType: '' }, { tenantType: '(1)' }],
  ['tenantType', '(2)', {}, { rentBelongFirstType: '之前', rentBelongSecondType: '之后' }],
  ['rentBelongSecondType', '之前', { rentBelongFirstType: '之前' }, { rentBelongFirstType: '之后' }],
  ['rentBelongFirstForShow', '2026/07/01', {}, { rentBelongSecondForShow: '2026/07/01' }],
  ['deliveryWay', '按揭付款', {}, { loanType: '公积金', paymentDeadlineForShow: '' }],
  ['deliveryWay', '按揭付款', byLoan, { loanType: '商业贷' }],
  ['deliveryWay', '一次性付款', byLoan, { loanType: '', firstPayMoney: '', loanChooseNewForShow: '' }],
])('choosing %s %s', (name, value, before, after) => {
  const contract = filled(before)
  makeChoice(contract, name, value)
  expect(contract).toMatchObject(after)
})

function firstComplaint(contract: SaleContract, older = false) {
  // The result is undefined when there is nothing to complain about, which the tables use as the
  // sign of a complete contract.
  return complaintOf([houseRules, partyRules, termRules, commissionRules].flatMap((rules) => rules(contract, older)))?.text
}

// The amounts are picked to leave exactly 0, which is refused. In the main form 50000 + 944999.5 +
// 5000.5 uses up the price of 1000000, while the older form ignores the hidden second deposit and
// accepts it. A price of 55000.5 is used up in both, as is 355000.5 with the first payment of
// 300000. The tax shares 999 and 1 make 1000, not 100.
test.each<[Partial<SaleContract>, main: string | undefined, older: string | undefined]>([
  [{ propertyList: [{ ...certificate(1), propertyCertificateId: '' }] }, '请完善产权信息', undefined],
  [{ isReside: '否', emigrationTimeForShow: '' }, undefined, '请选择最晚迁出时间'],
  [{ furnitureList: [{ name: '柜', count: '0', remark: '' }] }, '请完善家具/钥匙列表！', undefined],
  [
    { sellerList: [party('张三', '13500000001'), emptyParty('13500000001')] },
    '存在重复的卖方电话，请重新填写',
    '存在重复的卖方电话，请重新填写',
  ],
  [{ buyerList: [party('张三', '13500000001')] }, undefined, undefined],
  [{ buyerList: [party('张三', '12345678901')] }, '请输入正确的买方手机号', '请输入正确的买方手机号'],
  [{ buyerList: [{ ...party('张三', '13500000001'), idCard: '1' }] }, '请输入正确的买方身份证号', '请输入正确的买方身份证号'],
  [{ newTaxLiability: 3, blank2: '999', blank3: '1' }, '新增税费支付比例合计须为100%', '新增税费支付比例合计须为100%'],
  [{ agent: agentOf({ delPeople: 9, delEmpName: '经纪人' }) }, '请选择客源边经纪人', '客源边经纪人信息获取失败'],
  [{ isSigned: '签订后', downPayment: '', downDay: '3', downPaymentAfter: '1' }, '请填写签订时的定金金额', undefined],
  [{ downPayment: '.' }, '请填写签订时的定金金额', '请填写定金金额'],
  [{ isSigned: '签订后', downPayment: '0', downDay: '3', downPaymentAfter: '60000' }, undefined, undefined],
  [{ downPaymentAfter: '944999.5' }, '一次性付款金额须大于0，请检查定金和物业保证金', undefined],
  [{ makePrice: '55000.5' }, '一次性付款金额须大于0，请检查定金和物业保证金', '一次性付款金额须大于0，请检查定金和物业保证金'],
  [{ ...byLoan, loanType: '' }, '请选择贷款方式', '请选择贷款方式'],
  [{ ...byLoan, makePrice: '355000.5' }, '剩余金额须大于0，请检查首付金额', '剩余金额须大于0，请检查首付金额'],
  [{ ...byLoan, loansType: '贷款条件', loanChooseNewForShow: '' }, '请填写贷款条件', '请选择贷款时间'],
  [{ commitmentList: taxes({ 0: 1 }) }, undefined, '请选择买方承担项'],
])('with %j the main form says %s and the older one %s', (changes, main, older) => {
  // Both forms are compared in one assertion, so a failure shows the two answers side by side.
  expect([firstComplaint(filled(changes)), firstComplaint(filled(changes), true)]).toEqual([main, older])
})
