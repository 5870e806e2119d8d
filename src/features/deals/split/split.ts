import { own } from '@/runtime/own'
import { product, sum, twoDecimals } from '@/runtime/text/money'
import { isGiven, type Value } from '@/runtime/text/values'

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
  /** 1 confirmed, 0 not yet */
  confirmFlag?: number | null
  /** Whom a row names that has no recipient. */
  name?: string | null
  phoneNumber?: string | null
  distributionDescribe?: string | null
  /** The sharer whose part it comes from. */
  belongingEmployeeId?: number | null
}

const roles: Record<string, string> = {
  1: '总监',
  2: '店面招募人',
  3: '店面',
  4: '店东',
  5: '个人招募人',
  6: '经纪人',
  7: '合伙人',
  8: '公摊费',
  9: '税费',
  10: '平台费',
  11: '案场费',
  12: '实勘',
  13: '代办费',
  14: '钥匙',
  15: '房源维护',
  16: '客情费',
  18: '陪看人',
  19: '兼职推客',
  20: '团队招募人',
  21: '副总',
  22: '租赁成交奖',
  23: '城市招募人',
  24: '城市服务费',
  25: '渠道招募人',
  26: '独立经纪人',
  27: '房源品质金',
}
const alipayFee = '支付宝手续费'

/** With the `feeRule`, the Alipay fee is called by its name in every role but the first eight. */
export function roleOf({ performanceType, distributionDescribe }: CommissionDistribution, feeRule = false): string {
  const role = Number(performanceType)
  if (feeRule && distributionDescribe === alipayFee && !(role >= 1 && role <= 8)) return alipayFee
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
