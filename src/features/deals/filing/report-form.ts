/*
 * Holds the rules of the form that turns a signed contract into a deal report. `loadForm` fetches
 * the prefilled report, derives the split from it and returns the state that the screen edits.
 * `rulesOf` tells what still prevents filing, and `sentReport` builds the request.
 * `sentReceivables` comes last, since it needs the id of the saved report. Percentages are kept as
 * typed and become fractions only on sending.
 */
import { api } from '@/api'
import { collectionWays, dealSides, groupPlates, saleTypes, usualCost } from '@/api/codes/deals'
import { about, phoneRule, type Rule } from '@/controls/forms/check'
import type { Share } from '@/controls/money/shares'
import { agencyNow } from '@/runtime/text/agency-time'
import { listIn } from '@/runtime/text/lists'
import { product, sum } from '@/runtime/text/money'
import { dateText, isGiven, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { collections, incomplete, type TransactionReport } from '../report'
import { rentalCase, saleCase, sharesAddUp, type SplitCase } from './split-case'

export interface Receivable {
  moneyType: string
  receiptAmount: number
}

export type Prefilled = Omit<TransactionReport, 'id'> & {
  customerPhoneNumber?: string | null
  /** JSON text: who shares the house side, as far as the contracts say. */
  commissionMessage?: string | null
}

export const dealPanels = { outside: 1, inside: 2 }

/** A report while it is filled in. */
export interface ReportForm {
  fddContractId: string
  /** Only where it comes from an owner's sole agency. */
  fddUnilateralRecordId: number | ''
  report: Prefilled
  splitCase: SplitCase
  onlineCollection: number
  dealPanel: number
  receivables: Receivable[]
  customerSide: Share[]
}

/**
 * A sale depends on whether the house is in a group plate, a rental on the ratio of its house, so
 * just one of the two is asked.
 */
async function caseOf(report: Prefilled): Promise<SplitCase> {
  const houseId = Number(report.houseId)
  if (report.saleType !== saleTypes.rental)
    return saleCase(report, (await api.isGroupPlateInTransport({ houseId })).data === groupPlates.yes)
  const { data } = await api.getHouseRatio({ houseId })
  // `Number(null)` is 0, so a missing ratio would otherwise pass for a real share.
  if (!isGiven(data)) throw incomplete()
  return rentalCase(Number(data))
}

/**
 * Amounts of 0 give no row. Payments of 5000 and 0 with an agency fee of 200 give 业主佣金 5000 and
 * 客户佣金 200; with both customer amounts there are two rows of that name.
 */
export const receivablesOf = ({ firstPay, secondPay, agencyFee }: Prefilled): Receivable[] =>
  [
    { moneyType: '业主佣金', receiptAmount: sum(firstPay) },
    { moneyType: '客户佣金', receiptAmount: sum(secondPay) },
    { moneyType: '客户佣金', receiptAmount: sum(agencyFee) },
  ].filter(({ receiptAmount }) => receiptAmount)

export async function loadForm(fddContractId: string, fddUnilateralRecordId: number | ''): Promise<ReportForm> {
  const prefill = fddUnilateralRecordId ? 'getUniTransactionReportByFddContractId' : 'getTransactionReportByFddContractId'
  const { data: report } = await api[prefill]({ fddContractId })
  if (!report) throw incomplete()
  // Needs the report, whose sale type and house decide the split, so the two requests cannot run
  // side by side.
  const splitCase = await caseOf(report)
  return {
    fddContractId,
    fddUnilateralRecordId,
    report,
    splitCase,
    onlineCollection: collectionWays.alipay,
    dealPanel: dealPanels.inside,
    receivables: receivablesOf(report),
    customerSide: [{ percent: splitCase.customer }],
  }
}

/** "张三 70%、李四 30%" where a sole agency has partners; "" where the house side is one person's. */
export function partnersText({ commissionMessage }: Prefilled): string {
  const sharers = listIn<{ employeeName?: string | null; ratio?: Value }>(commissionMessage)
  // The ratios are fractions here: 0.7 is shown as 70%. A single sharer gives no text.
  return sharers.length > 1 ? sharers.map(({ employeeName, ratio }) => `${employeeName ?? ''} ${product(ratio, 100)}%`).join('、') : ''
}

export const isOutside = ({ dealPanel }: ReportForm): boolean => dealPanel === dealPanels.outside
export const totalCommission = ({ receivables }: Pick<ReportForm, 'receivables'>): number =>
  sum(...receivables.map(({ receiptAmount }) => receiptAmount))
/**
 * Undefined if no way of collection has this value.
 */
export const taxPercent = ({ onlineCollection }: ReportForm) => collections.find(({ value }) => value === onlineCollection)?.tax

/**
 * Outside the platform nobody shares the customer side. The entered sharers stay in the form, so
 * switching back brings them up again.
 */
const sharingCustomerSide = (form: ReportForm) => (isOutside(form) ? [] : form.customerSide)

/** When it can be filed. */
export const rulesOf = (form: ReportForm): Rule[] => [
  about('receivables', totalCommission(form) !== 0 || '请填写应收信息'),
  about(
    'sides',
    (Boolean(form.report.houseEmployeeUuid) && sharingCustomerSide(form).every(({ person }) => person)) || '请把分成信息填写完整',
  ),
  about('sides', sharesAddUp(form.splitCase, sharingCustomerSide(form)) || '请填写正确的分成比例'),
  ...customerRules(form).map((rule) => about('customer', rule)),
]

/** An owner's sole agency names no customer. Whoever buys inside the platform is known. */
function customerRules(form: ReportForm): (true | string)[] {
  const { customerName, customerPhoneNumber } = form.report
  // Any other contract brings its customer along, so there is nothing to check.
  if (!form.fddUnilateralRecordId) return []
  // Outside the platform the name may be missing and so may the phone number, but a number that
  // was typed must still be valid.
  return [
    isOutside(form) || Boolean(customerName?.trim()) || '请填写客户姓名',
    (isOutside(form) && !customerPhoneNumber) || phoneRule(customerPhoneNumber ?? '', '客户'),
  ]
}

export function sentReport(form: ReportForm) {
  // The transaction number is left out of what is sent.
  const { transactionNo: _number, ...report } = form.report
  // 12.5 goes out twice, as `showRatio` 12.5 and as `ratio` 0.125.
  const share = (percent: Value) => ({ showRatio: sum(percent), ratio: product(percent, 0.01) })
  // Customer sharers first, then the house side as one person, even where a sole agency has
  // partners.
  const sharers = [
    ...sharingCustomerSide(form).map(({ person, percent }) => ({
      tenant: dealSides.customer,
      employeeId: person?.id,
      employeeName: '',
      name: person?.name,
      ...share(percent),
    })),
    {
      tenant: dealSides.house,
      employeeId: report.houseEmployeeUuid,
      employeeName: report.houseEmployeeName,
      ...share(form.splitCase.house),
    },
  ]
  // Order matters: what follows the spread replaces the report's own fields, such as
  // `commissionMessage`, whereas a `fddContractId` within the report would win over the form's.
  return {
    fddContractId: form.fddContractId,
    ...report,
    fddUnilateralRecordId: form.fddUnilateralRecordId,
    dealType: report.saleType,
    costStatus: usualCost,
    commissionExamineId: report.contractHandler || -1,
    isGroupPlate: form.splitCase.name === 'groupPlate' ? groupPlates.yes : groupPlates.no,
    isUnilateral: form.splitCase.name === 'soleAgency' ? 1 : 0,
    onlineCollection: form.onlineCollection,
    showCommissionSharingRatio: taxPercent(form),
    commissionSharingRatio: product(taxPercent(form), 0.01),
    totalCommission: totalCommission(form),
    commissionMessage: JSON.stringify(sharers),
    remark: '无',
  }
}

/**
 * Call it once the report is saved, as its id ties the rows to it. Each row is owed and not yet
 * paid, so `paymentAmount` is 0, and all carry today's date.
 */
export const sentReceivables = ({ receivables }: ReportForm, transactionReportId: number) =>
  receivables.map((receivable) => ({
    ...receivable,
    receiptAndPaymentType: '应收',
    paymentAmount: 0,
    costStatus: usualCost,
    dateOfReceiptAndPayment: dateText(agencyNow()),
    operatorId: store.employeeId,
    transactionReportId,
  }))
