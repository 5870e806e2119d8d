/*
 * Describes three financial statements as data, so that one chart and one breakdown can serve them
 * all. Each entry ties a type number and title to the operation for its chart, the names of its
 * three series and the operation for its monthly breakdown. The reply types declared here are what
 * those operations return.
 */
import { statementTypes } from '@/api/codes/dashboards'

/**
 * Either side may be null as a whole, which is distinct from an empty list, and the same holds for
 * the lists of a series.
 */
export type Sides = Record<'propertyList' | 'liabilitiesList', CategoryAmount[] | null>
export type FinanceSeries = { date: string[] | null } & Record<'putAwayAmountList' | 'branchAmountList' | 'differenceList', number[] | null>

/** A chart of the overview, and its breakdown by month. */
export interface Statement {
  /** As the breakdown is told it. */
  type: number
  title: string
  chart: 'getCompanyPropertyProfit' | 'getCompanyRevenueProfit' | 'getCompanyRealProfit'
  /** Incoming, outgoing, and what is left. */
  series: [string, string, string]
  /**
   * Kept beside the chart because it can't be derived from it: getCompanyRevenueProfit goes with
   * getCompanyReceivableProfitDetails.
   */
  breakdown: 'getCompanyPropertyProfitDetails' | 'getCompanyReceivableProfitDetails' | 'getCompanyRealProfitDetails'
}

export const balance: Statement = {
  type: statementTypes.balance,
  title: '资产负债',
  chart: 'getCompanyPropertyProfit',
  series: ['资产', '负债', '所有者权益'],
  breakdown: 'getCompanyPropertyProfitDetails',
}

export const receivables: Statement = {
  type: statementTypes.receivables,
  title: '应收利润',
  chart: 'getCompanyRevenueProfit',
  series: ['应收', '应付', '利润'],
  breakdown: 'getCompanyReceivableProfitDetails',
}

const receipts: Statement = {
  type: statementTypes.receipts,
  title: '实收利润',
  chart: 'getCompanyRealProfit',
  series: ['实收', '实付', '利润'],
  breakdown: 'getCompanyRealProfitDetails',
}

/**
 * Receipts are reachable only through this list, while the other two are also exported by name.
 */
export const statements = [balance, receivables, receipts]

/** A line of a breakdown. */
export interface CategoryAmount {
  describe: string | null
  amount: number | null
}
