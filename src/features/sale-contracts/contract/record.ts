import type { Code } from '@/api/codes/code'
import { newTaxRules, taxBearers } from '@/api/codes/contracts'
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import type { Certificate } from '@/controls/papers/certificates'
import type { Photo } from '@/controls/papers/photograph'
import { textsOf, type Value } from '@/runtime/text/values'
import { emptyParty, type Party } from './party'

export const yesOrNo = ['是', '否'] as const
export const fitmentList = ['清水房', '有装修无家电', '有装修有家电'] as const
export const deliveryList = ['一次性付款', '按揭付款'] as const
/** In the order of `loanWayOne` to `loanWayThree`, which is not that of the choices. */
export const loanWays = ['公积金', '商业贷', '组合贷'] as const

/** What can be chosen, in the order in which it is offered. */
export const choices = {
  isMortgage: yesOrNo,
  isRent: yesOrNo,
  tenantType: ['(1)', '(2)'],
  rentBelongFirstType: ['之前', '之后'],
  rentBelongSecondType: ['之前', '之后'],
  fitmentType: fitmentList,
  isReside: yesOrNo,
  isRetain: yesOrNo,
  isFirstAgent: yesOrNo,
  isSecondAgent: yesOrNo,
  accompanyingSignature: yesOrNo,
  isSigned: ['签订时', '签订后'],
  deliveryWay: deliveryList,
  loanType: ['商业贷', '公积金', '组合贷'],
  loansType: ['贷款时间', '贷款条件'],
  transferType: ['办理时间', '办理条件'],
  taxLiabilityType: ['卖方', '买方'],
  /** With `oneParty` it is `blankType`. */
  newTaxLiability: Object.values(newTaxRules),
  blankType: ['卖方', '买方'],
  sellerPromiseOne: yesOrNo,
  sellerPromiseTwo: yesOrNo,
  deliveryBuildType: ['交付时间', '交付条件'],
  leakType: yesOrNo,
  isDie: yesOrNo,
  disputeGroup: ['诉讼', '仲裁'],
} as const

export type ChoiceName = keyof typeof choices
type Choices = { [Name in ChoiceName]: (typeof choices)[Name][number] | '' }

/** In yuan, as typed. Each travels with a twin in capital words: `makePrice` and `upMakePrice`. */
export const amounts = [
  'makePrice',
  'downPayment',
  'downPaymentAfter',
  'propertyDeposit',
  'firstPayMoney',
  'firstPay',
  'secondPay',
  'firstTransferService',
  'secondTransferService',
  'secondLoanService',
] as const

/** They travel as typed. `blank2` is the buyer's percentage of new taxes, `blank3` the seller's. */
export const typedTexts = [
  'certificateNumber',
  'propertyUrl',
  'pledger',
  'rentMoney',
  'cashPledge',
  'firstAgent',
  'firstAgentPhone',
  'firstAgentUrl',
  'secondAgent',
  'secondAgentPhone',
  'secondAgentUrl',
  'downDay',
  'blank2',
  'blank3',
  'appoint',
] as const

/** Picked into `…ForShow` as "2026/05/09", and sent under these names as "2026年05月09日". */
export const plainDates = [
  'pledgerDeadline',
  'rentDeadline',
  'benefitTime',
  'retainLogoutTime',
  'emigrationTime',
  'paymentDeadline',
  'firstPayTime',
] as const

/** Picked likewise, but how they travel depends on a choice. `loanChooseNew` may be a condition; `loanTime` is the older form's. */
const otherDates = [
  'rentBelongFirst',
  'rentBelongSecond',
  'resideDeadline',
  'loanChooseNew',
  'loanTime',
  'transfer',
  'deliveryBuild',
] as const

export type AmountName = (typeof amounts)[number]
export type DateName = `${(typeof plainDates | typeof otherDates)[number]}ForShow`

/** Typed in place of a date. */
const conditions = ['transfer', 'deliveryBuild'] as const

export const houseFacts = ['propertyNo', 'estateName', 'ridgepole', 'roomNo', 'unitName', 'floor', 'coveredArea', 'houseArea'] as const
export const maintainerFacts = ['housePeople', 'houseEmpName', 'houseEmpPhone', 'houseDeptName', 'houseDeptId'] as const
export const agentFacts = ['delPeople', 'delEmpName', 'delEmpPhone', 'delDeptName', 'delDeptId'] as const

/** The listing with its maintainer. */
export type House = Record<(typeof houseFacts | typeof maintainerFacts)[number], string> & { houseId: Value; cityId: Value }

export interface HouseCertificate extends Certificate {
  /** Read from a photo for this contract: the listing doesn't have it. */
  photographed?: boolean
}

/** How a house is fitted out. */
export interface Fittings {
  fitmentType: Choices['fitmentType']
  furnitureList: InventoryRow[]
  appliancesList: InventoryRow[]
}

export interface TaxItem {
  label: string
  /** Its mark in the contract's text: "⑴" to "⑿". */
  value: string
  choose: Code<typeof taxBearers>
}

/**
 * A sale contract as the two forms hold it: what was typed, picked and chosen, and nothing that follows from it. "first" and
 * party A are the seller, "second" and party B the buyer.
 */
export interface SaleContract
  extends Choices, Fittings, Record<AmountName | DateName | (typeof typedTexts | typeof conditions)[number], string> {
  house: House
  /** The customer's agent. */
  agent: Record<(typeof agentFacts)[number], string>
  /** An address typed over that of the last certificate. It holds as long as that one stays. */
  typedLocation: { text: string; over: string } | null
  propertyList: HouseCertificate[]
  /** The certificates as the listing had them when they were taken over: one that is missing above was taken out. */
  listed: Certificate[]
  /** The tenant's waiver of his right to buy first. */
  imagesList: Photo[]
  /** How the house was fitted out by what was noted of it when it was chosen: what differs was entered by somebody. */
  noted: Fittings
  sellerList: Party[]
  buyerList: Party[]
  commitmentList: TaxItem[]
  /** Where the older form was left. */
  currentStep: number
  /** A reopened contract as it was stored: fields that the form doesn't know go back unchanged. */
  stored: object
}

const defaultRows = (names: string, more = {}): InventoryRow[] =>
  names.split(' ').map((name) => ({ name, count: 0, ...more, remark: '', isDefault: true }))

export const defaultInventory = () => ({
  furnitureList: defaultRows('沙发 餐桌 床 窗帘 桌椅 衣柜'),
  appliancesList: defaultRows('冰箱 洗衣机 灶具 油烟机 空调 电视 WI-FI 热水器 天然气', { brand: '' }),
})

export const usualFittings = (): Fittings => ({ fitmentType: '有装修有家电', ...defaultInventory() })

const taxes = '增值税及附加 个人所得税 交易手续费 土地出让金 契税 产权登记费 印花税及查档费 抵押公证费 评估费 公摊 抵押登记费 其他'.split(
  ' ',
)
const marks = [...'⑴⑵⑶⑷⑸⑹⑺⑻⑼⑽⑾⑿']

export const emptyContract = (): SaleContract => ({
  ...textsOf({}, [...amounts, ...typedTexts, ...conditions, ...[...plainDates, ...otherDates].map((name) => `${name}ForShow` as const)]),
  house: textsOf({}, [...houseFacts, ...maintainerFacts, 'houseId', 'cityId']),
  agent: textsOf({}, agentFacts),
  typedLocation: null,
  propertyList: [],
  listed: [],
  imagesList: [],
  ...usualFittings(),
  noted: usualFittings(),
  sellerList: [emptyParty()],
  buyerList: [emptyParty()],
  commitmentList: taxes.map((label, index) => ({ label, value: marks[index]!, choose: taxBearers.nobody })),
  isMortgage: '是',
  isRent: '是',
  tenantType: '(1)',
  rentBelongFirstType: '',
  rentBelongSecondType: '',
  isReside: '是',
  isRetain: '是',
  isFirstAgent: '否',
  isSecondAgent: '否',
  accompanyingSignature: '否',
  isSigned: '签订时',
  deliveryWay: '一次性付款',
  loanType: '',
  loansType: '贷款时间',
  transferType: '办理时间',
  taxLiabilityType: '',
  newTaxLiability: '',
  blankType: '',
  sellerPromiseOne: '否',
  sellerPromiseTwo: '否',
  deliveryBuildType: '交付时间',
  leakType: '否',
  isDie: '否',
  disputeGroup: '',
  currentStep: 0,
  stored: {},
})
