import { agencies } from '@/api/codes/listings'
import { totalPercent, type Share } from '@/controls/money/shares'
import { difference, product, sum } from '@/runtime/text/money'
import { isGiven, type Value } from '@/runtime/text/values'
import type { TransactionReport } from '../report'

/** How the commission of a contract is shared between the two sides. */
export interface SplitCase {
  name: 'rental' | 'groupPlate' | 'soleAgency' | 'ordinary'
  /** Follows the title of the split. */
  tag: string
  /** Percents to begin with; the house side's stays. */
  house: Value
  customer: number
}

export const rentalCase = (house: number): SplitCase => ({ name: 'rental', tag: '', house, customer: difference(100, house) })

export function saleCase(
  { unilateral, houseScore }: Pick<TransactionReport, 'unilateral' | 'houseScore'>,
  inGroupPlate: boolean,
): SplitCase {
  if (unilateral === agencies.sole) return { name: inGroupPlate ? 'groupPlate' : 'soleAgency', tag: '单边房源', house: 100, customer: 100 }
  if (inGroupPlate) return { name: 'groupPlate', tag: '组对盘', house: houseScore, customer: 100 }
  const house = product(houseScore, 0.4)
  return { name: 'ordinary', tag: '非组对盘', house, customer: difference(100, house) }
}

/** The customer side makes 100 by itself, whatever the house side gets. */
export const sidesStandApart = ({ name }: SplitCase): boolean => name === 'groupPlate' || name === 'soleAgency'

/** A sale outside the platform has no `customerSide`. */
export function sharesAddUp(splitCase: SplitCase, customerSide: Share[]): boolean {
  if (!sidesStandApart(splitCase)) return sum(totalPercent(customerSide), splitCase.house) === 100
  return isGiven(splitCase.house) && (!customerSide.length || totalPercent(customerSide) === 100)
}
