import { shareRoles } from '@/api/codes/deals'
import { own } from '@/runtime/own'
import { product, sum, twoDecimals } from '@/runtime/text/money'
import { moneyText, isGiven, type Value } from '@/runtime/text/values'

export const amountKinds = [
  { label: '应付', field: 'receiptAmount' },
  { label: '实付', field: 'paidPerformance' },
  { label: '扣款', field: 'deductionAmount' },
  { label: '实发', field: 'paidAmount' },
  { label: '已发', field: 'issuedAmount' },
  { label: '本次实发', field: 'thisActualIssue' },
] as const

export type AmountKind = (typeof amountKinds)[number]['field']

/** One row of a commission's split: a recipient in a role, or a cost that nobody gets. */
export interface CommissionDistribution extends Partial<Record<AmountKind, Value>> {
  employeeId?: number | null
  employeeName?: string | null
  deptName?: string | null
  performanceType?: number | null
  /** A fraction. */
  commissionSharingRatio?: Value
  confirmFlag?: number | null
  /** Whom a row names that has no recipient. */
  name?: string | null
  phoneNumber?: string | null
  distributionDescribe?: string | null
  /** The sharer whose part it comes from. */
  belongingEmployeeId?: number | null
}

const roles: Record<string, string> = {
  [shareRoles.director]: '总监',
  [shareRoles.storeRecruiter]: '店面招募人',
  [shareRoles.store]: '店面',
  [shareRoles.storeOwner]: '店东',
  [shareRoles.recruiter]: '个人招募人',
  [shareRoles.agent]: '经纪人',
  [shareRoles.partner]: '合伙人',
  [shareRoles.shared]: '公摊费',
  [shareRoles.tax]: '税费',
  [shareRoles.platform]: '平台费',
  [shareRoles.projectSite]: '案场费',
  [shareRoles.survey]: '实勘',
  [shareRoles.paperwork]: '代办费',
  [shareRoles.key]: '钥匙',
  [shareRoles.upkeep]: '房源维护',
  [shareRoles.customerCare]: '客情费',
  [shareRoles.companion]: '陪看人',
  [shareRoles.promoter]: '兼职推客',
  [shareRoles.teamRecruiter]: '团队招募人',
  [shareRoles.deputy]: '副总',
  [shareRoles.rentalReward]: '租赁成交奖',
  [shareRoles.cityRecruiter]: '城市招募人',
  [shareRoles.cityService]: '城市服务费',
  [shareRoles.channelRecruiter]: '渠道招募人',
  [shareRoles.independentAgent]: '独立经纪人',
  [shareRoles.quality]: '房源品质金',
}
const alipayFee = '支付宝手续费'

/** With the `feeRule`, the Alipay fee is called by its name in every role but the first eight. */
export function roleOf({ performanceType, distributionDescribe }: CommissionDistribution, feeRule = false): string {
  const role = Number(performanceType)
  if (feeRule && distributionDescribe === alipayFee && !(role >= shareRoles.director && role <= shareRoles.shared)) return alipayFee
  return own(roles, String(role)) ?? ''
}

export const personLine = ({ deptName, employeeName }: CommissionDistribution): string =>
  employeeName ? `${deptName ?? ''} - ${employeeName}` : ''

export function descriptionLine({ deptName, name, phoneNumber, distributionDescribe }: CommissionDistribution): string {
  const who = name || phoneNumber
  return who ? [...(deptName ? [deptName] : []), who, distributionDescribe ?? ''].join('--') : ''
}

/** "33.33" of 0.3333. */
export const percentText = (fraction: Value): string => (isGiven(fraction) ? twoDecimals(product(fraction, 100)) : '')

/** The sum of one kind of amount, with two decimals. */
export const totalText = (rows: CommissionDistribution[], kind: AmountKind): string => twoDecimals(sum(...rows.map((row) => row[kind])))

/** All that a row says, opened, but whether it is confirmed. */
export const shownOfRow = (row: CommissionDistribution): string =>
  [
    roleOf(row, true),
    percentText(row.commissionSharingRatio),
    personLine(row),
    descriptionLine(row),
    ...amountKinds.map(({ field }) => moneyText(row[field])),
  ].join('|')
