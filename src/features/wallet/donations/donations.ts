/*
 * Decides which donation sums can be opened further, takes the text of a balance change apart, and
 * checks an application to withdraw from the fund. A rule gives true or the message to show. The
 * list of rules is ordered, because the first message in it is the one the user should meet.
 */
import { departmentTypes } from '@/api/codes/people'
import { moneyText, type Value } from '@/runtime/text/values'
import { isYuanToTheFen } from '../amounts'

/** One that was entered by hand. */
export interface DonationRecord extends Record<'name' | 'reason' | 'creatTime', string | null> {
  id: number
  amount: Value
  withdrawal: number | null
}

/** What a department gave, which has a `deptId`, or one of its people. */
export interface DonationSum {
  id?: number
  deptId?: number
  deptType?: number | null
  deptName: string | null
  amount: Value
  creatTime?: string | null
}

/**
 * A missing type counts as a franchise store, so people, who have no department type, lead no
 * further.
 */
export const hasLevelBelow = ({ deptType }: DonationSum): boolean =>
  (deptType ?? departmentTypes.franchiseStore) !== departmentTypes.franchiseStore

/** Takes "A、B、C。D" apart: three amounts, and what the change was. */
export function readChange(content: string | null): { amounts: string[]; description: string } {
  // Only the first 。 separates: from "1、2、3。迟到、早退。补记" the rest is joined again to "迟到、早退。补记".
  const [head = '', ...rest] = (content ?? '').split('。')
  const amounts = head.split('、')
  return { amounts: [0, 1, 2].map((place) => `${(amounts[place] ?? '').replace(/[\d.]+$/, moneyText)}元`), description: rest.join('。') }
}

export interface FundWithdrawal {
  amount: string
  alipayId?: number
  firstApprovalId?: number | ''
  secondApprovalId?: number | ''
}

export function fundAmountRule(amount: string, available: number): true | string {
  // Negated rather than `<= 0`, so that NaN is refused too.
  if (!(available > 0)) return '可提现金额不足'
  // An empty text is 0 for `Number`, so "" and "0.00" get the same request to fill it in.
  if (Number(amount) === 0) return '请填写提现金额'
  if (!isYuanToTheFen(amount)) return '请正确填写提现金额'
  return Number(amount) <= available || '可提现金额不足'
}

export const withdrawalRules = ({ amount, alipayId, firstApprovalId, secondApprovalId }: FundWithdrawal, available: number) => [
  Boolean(alipayId) || '请选择账户',
  fundAmountRule(amount, available),
  Boolean(secondApprovalId) || '请选择第财务审核人',
  Boolean(firstApprovalId) || '请选择城市总经理',
]
