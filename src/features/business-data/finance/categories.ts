import type { CatalogueName } from '@/api'
import { own } from '@/runtime/own'

/** The lists of records. Expenses are applications, the others deal reports. */
export const listOperations = {
  expenses: 'getCompanyPropertyTypeDetails',
  commissionIn: 'getReceivedCompanyTransactionReport',
  commissionDue: 'getNotReceivedTransactionReport',
  sharesPaid: 'getPaidTransactionReport',
  sharesDue: 'getNotPaidTransactionReport',
  handoverDeposit: 'getDeliveryAmountDetails',
  customerCare: 'getCustomerSentimentAmountDetails',
  services: 'getServicesAndSharingDetails',
  taxIn: 'getReceivedTaxationDetails',
  taxDue: 'getNotReceivedTaxationDetails',
} as const satisfies Record<string, CatalogueName>

type ListKind = keyof typeof listOperations

interface Category {
  /** Missing where there are no records to open. */
  kind?: ListKind
  explanation: string
}

/**
 * By the names that the server gives them. They are assumed, like the paths in `api/assumed.ts`: a name that isn't listed
 * here opens no records, and is explained as `other`. Correct them once the agency's server answers.
 */
const categories: Record<string, Category> = {
  新房应收佣金: { kind: 'commissionDue', explanation: '当月签约的新房成交中，尚未收到的佣金，不含税费。' },
  二手应收佣金: { kind: 'commissionDue', explanation: '当月签约的二手成交中，尚未收到的佣金，不含税费。' },
  租赁应收佣金: { kind: 'commissionDue', explanation: '当月签约的租赁成交中，尚未收到的佣金，不含税费。' },
  待收税费: { kind: 'taxDue', explanation: '当月签约的成交中，随佣金一起收取、尚未到账的税费。' },
  待付佣金: { kind: 'sharesDue', explanation: '当月签约的成交中，尚未发放给经纪人及其他分成人的佣金。' },

  新房实收佣金: { kind: 'commissionIn', explanation: '当月到账的新房佣金，不含税费。' },
  二手实收佣金: { kind: 'commissionIn', explanation: '当月到账的二手佣金，不含税费和交房保证金。' },
  租赁实收佣金: { kind: 'commissionIn', explanation: '当月到账的租赁佣金，不含税费。' },
  已收税费: { kind: 'taxIn', explanation: '当月随佣金一起到账的税费。' },
  交房保证金: { kind: 'handoverDeposit', explanation: '当月到账、由公司保管到交房为止的保证金。' },
  已付佣金: { kind: 'sharesPaid', explanation: '当月发放给经纪人及其他分成人的佣金。' },
  客情费: { kind: 'customerCare', explanation: '从当月到账的佣金中提取、用于维护客户关系的费用。' },
  服务及公摊费: { kind: 'services', explanation: '从当月到账的佣金中提取的平台费、实勘费和公摊费。' },
  报销: { kind: 'expenses', explanation: '当月审批通过的门店报销。' },

  银行存款: { explanation: '截至月底，全部实收款项减去实付款项后的余额。' },
  应收账款: { explanation: '截至月底，已经签约但尚未到账的款项。' },
  应付账款: { explanation: '截至月底，已经签约但尚未发放的佣金。' },
  品质金: { explanation: '截至月底，发放佣金时留存、由公司保管的款项。' },
}

const other: Category = { explanation: '不属于其他类别的款项，如有疑问请咨询公司财务。' }

export const categoryOf = (describe: string | null | undefined): Category => own(categories, describe ?? '') ?? other

/** The tab at place n stands for `dealType` n + 1. */
export const dealTabs = ['新房', '二手', '租赁']

const withDealTabs: (ListKind | undefined)[] = ['commissionIn', 'commissionDue', 'sharesPaid', 'sharesDue']
export const hasDealTabs = (kind: ListKind | undefined): boolean => withDealTabs.includes(kind)

/** A category that is named after a trade opens on its tab. */
export const firstTabOf = (describe: string): number =>
  Math.max(
    0,
    dealTabs.findIndex((trade) => describe.startsWith(trade)),
  )
