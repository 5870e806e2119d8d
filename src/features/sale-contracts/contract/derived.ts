import { difference, sum } from '@/runtime/text/money'
import { number2text } from '@/runtime/text/money-words'
import type { SaleContract } from './record'

/** An amount as it stands in the contract: ".5" is "0.5", "12." is "12", and a point alone is nothing. */
export const writtenAmount = (typed: string): string => typed.replace(/\.$/, '').replace(/^\./, '0.')

export const wordsOf = (typed: string): string => number2text(writtenAmount(typed)) || ''

/** The main form has a deposit at signing and may have another after it. The older one has either. */
const depositOf = ({ isSigned, downPayment, downPaymentAfter }: SaleContract, older: boolean) =>
  older ? (isSigned === '签订后' ? downPaymentAfter : downPayment) : sum(downPayment, downPaymentAfter)

export const paysAtOnce = ({ deliveryWay }: SaleContract): boolean => deliveryWay === '一次性付款'

/** What is left to pay at once, or by the loan. Below 0 while the parts exceed the price. */
export const restOf = (contract: SaleContract, older: boolean): number =>
  difference(contract.makePrice, depositOf(contract, older), contract.propertyDeposit, paysAtOnce(contract) ? 0 : contract.firstPayMoney)

/** The figure and the words of an amount that is worked out; 0 has only words. */
const derived = (amount: number | false): [figure: string, words: string] =>
  amount === false || amount < 0 ? ['', ''] : [amount ? String(amount) : '', number2text(amount) || '']

export function derivedAmounts(contract: SaleContract, older: boolean) {
  const { firstPay, secondPay } = contract
  const rest = restOf(contract, older)
  const [paymentMoney, upPaymentMoney] = derived(paysAtOnce(contract) && rest)
  const [remainder, upRemainder] = derived(!paysAtOnce(contract) && rest)
  const [totalCommission, upTotalCommission] = derived([firstPay, secondPay].every(writtenAmount) && sum(firstPay, secondPay))
  return { paymentMoney, upPaymentMoney, remainder, upRemainder, totalCommission, upTotalCommission }
}

export const certifiedLocation = ({ propertyList }: SaleContract): string => propertyList.at(-1)?.location ?? ''

export function locationOf(contract: SaleContract): string {
  const certified = certifiedLocation(contract)
  return contract.typedLocation?.over === certified ? contract.typedLocation.text : certified
}
