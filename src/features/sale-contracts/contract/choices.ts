/*
 * Works out which other fields of a contract change along with one field. A rule in `consequences`
 * returns a patch or `false`, and `following` turns `false` or a missing rule into an empty patch.
 * `makeChoice` writes the patch into the contract it is given, while `withoutHidden` applies some
 * of the same rules to a copy. Rules are not chained: a field set by a patch does not run its own
 * rule, so a patch has to hold all that should change.
 */
import { newTaxRules } from '@/api/codes/contracts'
import { defaultInventory, type SaleContract } from './record'

type Consequences = { [Name in keyof SaleContract]?: (value: SaleContract[Name]) => Partial<SaleContract> | false }

const noRentDates = { rentBelongFirstForShow: '', rentBelongSecondForShow: '', rentBelongFirstType: '', rentBelongSecondType: '' } as const
const opposite = (mark: string) => (mark === '之前' ? '之后' : '之前')

/** A loan begins as the commonest one. */
export const firstLoanType = (deliveryWay: SaleContract['deliveryWay']) => (deliveryWay === '按揭付款' ? '公积金' : '')

/** What else changes when the user chooses something. */
const consequences: Consequences = {
  isMortgage: (value) => value === '否' && { pledger: '', pledgerDeadlineForShow: '' },
  // The dates are emptied for both answers. A new "是" starts at tenant type "(1)", whose own rule
  // would empty them but is not run from here.
  isRent: (value) => ({
    ...noRentDates,
    ...(value === '是' ? { tenantType: '(1)' } : { tenantType: '', rentMoney: '', cashPledge: '', rentDeadlineForShow: '' }),
  }),
  tenantType: (value) => (value === '(2)' ? { rentBelongFirstType: '之前', rentBelongSecondType: '之后' } : noRentDates),
  // Works one way only: the second day has no rule, so it can afterwards be set apart from the
  // first.
  rentBelongFirstForShow: (day) => ({ rentBelongSecondForShow: day }),
  // This rule and the next mirror each other, and cannot loop because patches trigger no rules.
  rentBelongFirstType: (mark) => ({ rentBelongSecondType: opposite(mark) }),
  rentBelongSecondType: (mark) => ({ rentBelongFirstType: opposite(mark) }),
  fitmentType: (value) => value !== '有装修有家电' && defaultInventory(),
  isReside: (value) =>
    value === '是'
      ? { isRetain: '是' }
      : { isRetain: '', resideDeadlineForShow: '', benefitTimeForShow: '', retainLogoutTimeForShow: '', emigrationTimeForShow: '' },
  isRetain: (value) => (value === '是' ? { retainLogoutTimeForShow: '' } : { benefitTimeForShow: '' }),
  isFirstAgent: (value) => value === '否' && { firstAgent: '', firstAgentPhone: '', firstAgentUrl: '' },
  isSecondAgent: (value) => value === '否' && { secondAgent: '', secondAgentPhone: '', secondAgentUrl: '' },
  deliveryWay: (value) => ({
    loanType: firstLoanType(value),
    ...(value === '一次性付款'
      ? { firstPayTimeForShow: '', firstPayMoney: '', loanChooseNewForShow: '', loanTimeForShow: '' }
      : { paymentDeadlineForShow: '' }),
  }),
  loansType: () => ({ loanChooseNewForShow: '' }),
  transferType: () => ({ transfer: '', transferForShow: '' }),
  deliveryBuildType: () => ({ deliveryBuild: '', deliveryBuildForShow: '' }),
  newTaxLiability: (rule) => ({
    ...(rule !== newTaxRules.oneParty && { blankType: '' }),
    ...(rule !== newTaxRules.shares && { blank2: '', blank3: '' }),
  }),
}

const following = <Name extends keyof SaleContract>(name: Name, value: SaleContract[Name]) => consequences[name]?.(value) || {}

/** A choice of the user. What a draft, an application or a stored contract brings is assigned, and empties nothing. */
export function makeChoice<Name extends keyof SaleContract>(contract: SaleContract, name: Name, value: SaleContract[Name]): void {
  // Choosing the same value again must change nothing, or a loan type of "商业贷" would fall back to
  // "公积金" when "按揭付款" is picked twice.
  if (contract[name] !== value) Object.assign(contract, { [name]: value }, following(name, value))
}

/** Without what the form hides: the house side's answers may arrive after a draft was typed under other ones. */
export function withoutHidden(contract: SaleContract): SaleContract {
  const denied = (['isMortgage', 'isRent', 'isFirstAgent', 'isSecondAgent'] as const).filter((name) => contract[name] === '否')
  // The copy is shallow: lists that no rule replaces are still shared with the given contract.
  return Object.assign({}, contract, following('fitmentType', contract.fitmentType), ...denied.map((name) => following(name, '否')))
}
