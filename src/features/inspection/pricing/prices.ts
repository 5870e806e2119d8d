import { difference, product, twoDecimals } from '@/runtime/text/money'
import type { Value } from '@/runtime/text/values'

/** What the listing is offered for, and what it is expected to go for, in 万元. */
export interface Totals {
  showTotal: Value
  tranTotal: Value
}

export type MarketFigure = 'plateChange' | 'estateChange' | 'unitPrice' | 'historyAvgPrice'
export type Market = Record<MarketFigure | 'coveredArea' | keyof Totals, Value>

/** Texts with two decimals; a unit price is "" where the listing has no area. */
export interface Derived {
  showPrice: string
  tranPrice: string
  /** What is asked beyond the deal total, in percent of that total. */
  negotiatedRatio: string
}

export const isTotal = (total: Value): boolean => Number(total) > 0

/** What depends on a total that is no amount at the moment stays as it was. */
export function recalculated(before: Derived, { showTotal, tranTotal }: Totals, area: Value): Derived {
  const perMetre = (total: Value) => (Number(area) > 0 ? twoDecimals(product(total, 10_000) / Number(area)) : '')
  const ratio = () => twoDecimals(product(difference(showTotal, tranTotal), 100) / Number(tranTotal))
  return {
    showPrice: isTotal(showTotal) ? perMetre(showTotal) : before.showPrice,
    tranPrice: isTotal(tranTotal) ? perMetre(tranTotal) : before.tranPrice,
    negotiatedRatio: isTotal(showTotal) && isTotal(tranTotal) ? ratio() : before.negotiatedRatio,
  }
}

export const priceText = ({ showPrice, tranPrice, negotiatedRatio }: Derived, { showTotal, tranTotal }: Totals): string =>
  JSON.stringify({
    showPrice: Number(showPrice),
    showTotal: Number(showTotal),
    tranPrice: Number(tranPrice),
    tranTotal: Number(tranTotal),
    negotiatedRatio: Number(negotiatedRatio),
  })
