/*
 * Lays out the form of a sale contract as a paper: a title and sections of labelled facts, which
 * the preview and the contract's terms both use. One function builds each part from the form, and
 * salePaper puts them in order. Small helpers turn raw columns into text, such as amounts with
 * their words or names joined by commas. Since a preview may be sent half filled, each of them has
 * to bear missing fields.
 */
import { deliveryMethods } from '../../../src/api/codes/contracts'
import type { SentContract } from '../../../src/features/sale-contracts/contract/flatten'
import { choices, emptyContract, fitmentList, loanWays, yesOrNo } from '../../../src/features/sale-contracts/contract/record'
import { answerOf } from '../../../src/features/sale-contracts/contract/texts'
import { slotsIn } from '../../../src/runtime/text/json'
import { joined, withUnit } from '../../../src/runtime/text/values'
import type { Paper } from '../../common/signing/papers'

/** A preview may lack anything. */
type Form = Partial<SentContract>
type Section = Paper['sections'][number]

/**
 * "10.5" with "壹拾元伍角" gives 10.5元（大写：壹拾元伍角）, and without the words just 10.5元. No figure gives an
 * empty text, but "0" is a figure and shows as 0元.
 */
const yuan = (figure?: string, words?: string) => (figure ? `${figure}元${words ? `（大写：${words}）` : ''}` : '')
/**
 * Several persons of a side share one column: "张三,李四" becomes 张三、李四.
 */
const each = (column?: string) => joined(String(column ?? '').split(','), '、')
const party = (side?: string) => withUnit(side, '方')

/**
 * Takes the rows as JSON text. Those with a count of zero, or none, are left out; a bed counted
 * twice reads 床×2, with its brand before and its remark after it.
 */
function inventory(text?: string): string {
  const rows = slotsIn<{ name: string; count: number; brand?: string; remark?: string }>(text).filter(({ count }) => Number(count))
  return rows.map(({ name, count, brand, remark }) => joined([brand, `${name}×${count}`, remark], ' ')).join('、')
}

/**
 * Looks up which of the contract's taxes and fees occur in a side's marks, and lists them in the
 * contract's order, whatever the order of the marks. No marks give an empty text.
 */
const taxes = (marks = '') =>
  emptyContract()
    .commitmentList.flatMap(({ value, label }) => (String(marks).includes(value) ? value + label : []))
    .join('、')

/**
 * Both sides show the same facts; only the columns differ, partyAPhone for the sellers and
 * partyBPhone for the buyers.
 */
const parties = (form: Form): Section[] => [
  {
    heading: '出卖人（甲方）',
    facts: {
      姓名: each(form.firstName),
      身份证号: each(form.firstIdCard),
      电话: each(form.partyAPhone),
      住址: each(form.firstAddress),
      代理人: joined([form.firstAgent, form.firstAgentPhone], ' '),
    },
  },
  {
    heading: '买受人（乙方）',
    facts: {
      姓名: each(form.secondName),
      身份证号: each(form.secondIdCard),
      电话: each(form.partyBPhone),
      住址: each(form.secondAddress),
      代理人: joined([form.secondAgent, form.secondAgentPhone], ' '),
    },
  },
]

/**
 * Chosen by rentHandling, which counts from 1: "2" takes the second clause, and an empty value
 * takes none.
 */
const tenantClauses = ['由卖方在实际交付该房屋时处理租赁关系', '由买方处理剩余租期，卖方在约定交付日将押金交予买方']

/**
 * Details of a mortgage, a lease or a right of residence appear only if the form says 是 to it.
 * Otherwise the condition spreads `false` into the facts, which adds nothing. A permanent right of
 * residence shows 永久 in place of its deadline.
 */
const house = (form: Form): Section[] => [
  {
    heading: '房屋',
    facts: {
      房屋编号: form.propertyNo,
      坐落: form.location,
      不动产权证号: joined([form.certificateNumber, ...(form.propertyCertificateDtos ?? []).map((one) => one.certificateNumber)], '、'),
      建筑面积: withUnit(form.coveredArea, '㎡'),
      套内面积: withUnit(form.houseArea, '㎡'),
      装修: answerOf(form, 'fitment', fitmentList),
      '家具/钥匙': inventory(form.furniture),
      家电: inventory(form.homeAppliances),
    },
  },
  {
    heading: '抵押、租约及居住权',
    facts: {
      设定抵押: answerOf(form, 'pledgeCondition', yesOrNo),
      ...(form.pledgeConditionOne === '是' && { 抵押权人: form.pledger, 剩余贷款结清时限: form.pledgerDeadline }),
      存在租约: answerOf(form, 'rentCondition', yesOrNo),
      ...(form.rentConditionOne === '是' && {
        租期截止: form.rentDeadline,
        租金: yuan(form.rentMoney),
        押金: yuan(form.cashPledge),
        租客: tenantClauses[Number(form.rentHandling) - 1],
      }),
      ...(form.rentBelongFirst && { 租金归卖方所有: form.rentBelongFirst, 租金归买方所有: form.rentBelongSecond }),
      有居住权: answerOf(form, 'resideCondition', yesOrNo),
      ...(form.resideConditionOne === '是' && { 居住权期限: form.resideTimeTwo === '是' ? '永久' : form.resideDeadline }),
      ...(form.benefitTime && { 利益归属买方时间: form.benefitTime }),
      ...(form.retainLogoutTime && { 居住权注销时间: form.retainLogoutTime }),
      最晚迁出时间: form.emigrationTime,
    },
    pictures: slotsIn<{ url: string }>(form.abandonRentUrl).map(({ url }) => url),
  },
]

/**
 * Shows either the down payment and the loan or the single payment, never both. The method is
 * compared as a number because it may arrive as text, and a form without one shows the single
 * payment.
 */
const price = (form: Form): Section => ({
  heading: '价款',
  facts: {
    成交价: yuan(form.makePrice, form.upMakePrice),
    签订时定金: yuan(form.downPayment, form.upDownPayment),
    签订后定金: joined([withUnit(form.downDay, '日内'), yuan(form.downPaymentAfter, form.upDownPaymentAfter)], ' '),
    物业保证金: yuan(form.propertyDeposit, form.upPropertyDeposit),
    ...(Number(form.deliveryMethod) === deliveryMethods.byLoan
      ? {
          首付: yuan(form.firstPayMoney, form.upFirstPayMoney),
          首付时间: form.firstPayTime,
          贷款方式: answerOf(form, 'loanWay', loanWays),
          贷款金额: yuan(form.remainder, form.upRemainder),
          贷款时间或条件: form.loanTime,
        }
      : { 一次性付款: yuan(form.paymentMoney, form.upPaymentMoney), 截止时间: form.paymentDeadline }),
  },
})

/**
 * The new taxes have three possible bearers, counted from 1: as the law says, one side alone, or
 * shares in percent. With "3", blank2 "40" and blank3 "60" it reads 买方40%，卖方60%. All three texts
 * are built before one is picked, so blanks in the other two don't show.
 */
const handOver = (form: Form): Section => ({
  heading: '过户、税费及交付',
  facts: {
    产权过户: form.transfer,
    卖方承担: taxes(form.firstPromise),
    买方承担: taxes(form.secondPromise),
    赠与或继承所生个税: party(form.taxLiability),
    新增税费: ['由法律、法规和政策规定的缴纳方缴纳', party(form.blank1), `买方${form.blank2}%，卖方${form.blank3}%`][
      Number(form.newTaxLiability) - 1
    ],
    可免除增值税: form.sellerPromiseOne,
    学位未被使用: form.sellerPromiseTwo,
    房屋交付: form.deliveryBuild,
    管道漏水: answerOf(form, 'leak', yesOrNo),
    发生死亡事件: answerOf(form, 'die', yesOrNo),
    约定事项: form.appoint,
  },
})

/**
 * Names the agents of both sides with their departments, then what each side pays. The total
 * commission is taken from the form and not added up here.
 */
const agency = (form: Form): Section => ({
  heading: '经纪服务',
  facts: {
    盘源边经纪人: joined([form.houseEmpName, form.houseDeptName], ' '),
    客源边经纪人: joined([form.delEmpName, form.delDeptName], ' '),
    卖方佣金: yuan(form.firstPay, form.upFirstPay),
    买方佣金: yuan(form.secondPay, form.upSecondPay),
    佣金合计: yuan(form.totalCommission, form.upTotalCommission),
    卖方过户服务费: yuan(form.firstTransferService, form.upFirstTransferService),
    买方过户服务费: yuan(form.secondTransferService, form.upSecondTransferService),
    买方贷款服务费: yuan(form.secondLoanService, form.upSecondLoanService),
    争议解决: answerOf(form, 'agreementConflict', choices.disputeGroup),
    签订日期: form.saleDate,
  },
})

/**
 * The title runs the parts of the address together without a separator, and ends in the kind of
 * contract.
 */
export const salePaper = (form: Form): Paper => ({
  title: joined([form.estateName, form.ridgepole, form.unitName, form.roomNo, '存量房买卖合同'], ''),
  sections: [...parties(form), ...house(form), price(form), handOver(form), agency(form)],
})
