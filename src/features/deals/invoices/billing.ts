import { specialTaxRate } from '@/api/codes/deals'
import { joined, yuanText, type Value } from '@/runtime/text/values'
import type { Pictures } from '../pictures'

/** What an invoice to a company has to say. */
export type Billing = Partial<
  Record<'companyName' | 'socialCreditCode' | 'account' | 'depositBank' | 'address' | 'shortNumber' | 'taxRate', Value>
>

/** The parameter `option` of the detail: whether pictures can be handed in there. */
export const detailOptions = { handIn: 1, look: 2 } as const

type Line = [label: string, value: Value]

const isSpecial = (taxRate: Value) => Number(taxRate) === specialTaxRate

export const invoiceKind = (taxRate: Value): string => (isSpecial(taxRate) ? '专票/ 3%' : '普票/ 1%')

/** All but the amount. */
export const billingLines = (company: Billing, kind: Value): Line[] => [
  ['税号：', company.socialCreditCode],
  ['账户：', company.account],
  ['票类/税率：', kind],
  ['开户行：', company.depositBank],
  ['公司地址：', company.address],
  ['公司电话：', company.shortNumber],
]

export const copyText = (lines: Line[]): string => lines.map((line) => joined(line, '')).join('\n')

export type ChannelInvoicingInfo = Billing & Record<'name' | 'amount', Value>

/** The amount is grouped to be read, and copied as the server has it. */
export const channelLines = (info: ChannelInvoicingInfo, amount: Value = yuanText(info.amount)): Line[] => [
  ['税号：', info.socialCreditCode],
  ['账户：', info.account],
  ['票类：', isSpecial(info.taxRate) ? '专票' : '普票'],
  ['开户行：', info.depositBank],
  ['公司名字：', info.name],
  ['公司地址：', info.address],
  ['公司电话：', info.shortNumber],
  ['开票金额：', amount],
]

/** Whose shares an invoice is for. */
export type Invoicing = { deptId: number | null } & Record<'deptName' | 'shopKeeper', Value>

export const keeperText = ({ deptName, shopKeeper }: Invoicing): string => joined(['@', deptName, shopKeeper], '')

/** A company that a department invoices for its settled shares of a month. */
export type TaxRebate = Billing &
  Invoicing & { companyId: number; status: number | null } & Record<'paidPerformance' | 'sum' | 'type', Value>

/** Settled shares of a company that still lack their invoice. */
export type SettledCompany = TaxRebate & Record<'changeDate' | 'processApplyId', Value>

/** The same before they are settled. Its `id` is the company's, its `type` the kind of invoice in words. A company stands once for each kind of deal. */
export type UnsettledCompany = Billing &
  Invoicing & { id: number; dealType: number | null } & Record<'type' | 'amount' | 'processApplyId' | 'cityId', Value>

/** The invoice for a department's tax rebate of a month. */
export interface TaxRebateInvoice extends Billing {
  id: number
  sumAmount: Value
  imageList?: { fileList: Pictures }[] | null
}

export interface InvoiceMonth {
  list: { list: TaxRebate[] | null } | null
  hashMap: Partial<Record<'sumAmount' | 'sumPaidPerformance', Value>> | null
  taxRebateData: TaxRebateInvoice[] | null
}

type ShareFacts =
  | 'distributionDescribe'
  | 'employeeName'
  | 'transactionNo'
  | 'estateName'
  | 'houseName'
  | 'taxRate'
  | 'name'
  | 'paidPerformance'

/** A share that an invoice is for. */
export interface InvoicedShare extends Partial<
  Record<ShareFacts, Value> & Record<'transactionReportId' | 'costStatus' | 'dealType', number | null>
> {
  id?: number
  /** Of a settled share its rebate, of an unsettled one what is to be invoiced. */
  amount: Value
  /** The first one tells of the invoice that was handed in, and why it came back. */
  fileList?: Pictures
  reason?: string | null
}
