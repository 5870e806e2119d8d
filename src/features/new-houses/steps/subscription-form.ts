/*
 * Turns a report, or a subscription stored earlier, into the texts of a form, and turns the form
 * back into records to save. filledIn supplies the beginning, customerRules and houseRules check
 * what was typed, and recordsOf gives one record for each house, repeating the customers and the
 * split in it. The fields of a house stay texts all the way; the rules read numbers from them just
 * to compare.
 */
import { reportStates } from '@/api/codes/new-houses'
import { about, type Rule } from '@/controls/forms/check'
import type { Tile } from '@/controls/media/tiles'
import { emptyPlace, type Place } from '@/controls/pickers/places/place'
import { dateText, isGiven, type Value } from '@/runtime/text/values'
import { isWholeNumber, rowNumber } from '../entry/report-entry'
import { withStored } from '../reports/evidence'
import type { NewHouseReport } from '../reports/report'
import { sharesIn, type PartnerShare, type ReportSubscription, type SubscriptionPartner } from '../reports/subscription'

/**
 * Both the type of HouseEntry and the fields that houseOf copies come from this list, so a field
 * added here also reaches the saved record through recordsOf.
 */
const houseFields = [
  'square',
  'usage',
  'countRoom',
  'countHall',
  'countToilet',
  'totalPrice',
  'paymentMethod',
  'purchaseDate',
  'dealPropertyConsultant',
  'confirmIntentionRemark',
] as const

/** One subscribed house, as it is typed. */
export type HouseEntry = {
  /**
   * Empty for a house without a stored record; recordsOf passes it on as it is.
   */
  id: number | ''
  place: Place
  /** The room under which it went out last: it may be stored there, though the form says another by now. */
  sentRoom?: Value
} & Record<(typeof houseFields)[number], string>

/** The photos that go with a subscription, by the kind that they are of. */
export const paperLists = ['purchaseEvidencePathList', 'posUrlList', 'receiptUrlList'] as const

export interface SubscriptionForm extends Record<(typeof paperLists)[number], Tile[]> {
  houses: HouseEntry[]
  customers: { name: string; phone: string }[]
  customerSource: string
  partners: PartnerShare[]
  totalCommission: string
}

export const customerSources = ['转介绍', '亲戚朋友', '安居客', '58同城', 'Domvio', '派报', '抖音', '自购', '门店']

/**
 * Anything falsy becomes an empty text: a stored square of 0 turns into '' and then fails
 * houseRules, while 89.5 turns into '89.5'.
 */
const textsOf = <K extends string>(fields: readonly K[], record: Partial<Record<K, Value>>) =>
  Object.fromEntries(fields.map((field) => [field, String(record[field] || '')])) as Record<K, string>

/**
 * Without an argument this gives an empty house. purchaseDate has to follow the spread of
 * houseFields, which brings the raw text: 2024年05月06日 reaches dateText as 2024-05-06日.
 */
export function houseOf(stored: Partial<ReportSubscription> = {}): HouseEntry {
  return {
    id: stored.id ?? '',
    place: textsOf(Object.keys(emptyPlace()) as (keyof Place)[], stored),
    ...textsOf(houseFields, stored),
    purchaseDate: dateText(stored.purchaseDate?.replace(/[年月]/g, '-') ?? ''),
  }
}

/** One for each number. */
function customersIn(names: string | null | undefined, phones: string | null | undefined): SubscriptionForm['customers'] {
  // Names and numbers are paired by position: 'A' with '1,2' gives A with 1, and an empty name
  // with 2. No numbers at all still give one customer with an empty phone, since splitting ''
  // yields one empty text.
  const listed = (names ?? '').split(',')
  return (phones ?? '').split(',').map((phone, index) => ({ name: listed[index] ?? '', phone }))
}

/** What the form begins with. A subscription that is edited wins over its report. */
export function filledIn(
  report: NewHouseReport,
  edited: ReportSubscription | undefined,
  given: Record<string, string | undefined>,
): Partial<SubscriptionForm> {
  // The split of the report counts only while its status is subscribed, and an edited subscription
  // never falls back to it.
  const stored = sharesIn(edited ? edited.partner : report.status === reportStates.subscribed ? report.partner : null)
  // Takes 100 percent when no shares are stored. The name decides for all three fields, so an id
  // is never mixed with the department of the other source.
  const agent = edited?.employeeName
    ? { id: edited.employeeId, name: edited.employeeName, deptName: edited.deptName }
    : { id: report.employeeId, name: report.agentName, deptName: report.store }
  return {
    ...(edited && { houses: [houseOf(edited)] }),
    customers: customersIn(
      edited?.customerName || report.newCustomerName || given.customerName,
      edited?.newCustomerPhone || report.newCustomerPhone || given.customerPhoneAll,
    ),
    customerSource: edited?.customerSource || report.customerSource || '',
    partners: stored.length ? stored : [{ person: agent, percent: 100 }],
    ...Object.fromEntries(paperLists.map((list) => [list, withStored(edited?.[list] ?? [], report[list])])),
  }
}

/**
 * One name among the customers is enough, but each of them needs a valid number.
 */
export const customerRules = ({ customers, customerSource }: SubscriptionForm): Rule[] => [
  about('name0', customers.some(({ name }) => name.trim()) || '请输入客户全名'),
  ...customers.map(({ phone }, index) => about(`phone${index}`, isWholeNumber(phone) || `请输入客户${rowNumber(index)}的正确号码`)),
  about('customerSource', customerSource !== '' || '请输入客户来源'),
]

/**
 * An empty text reads as 0 and one that is no number as NaN, so both fail the comparisons with 0.
 */
export const houseRules = (house: HouseEntry, index: number): Rule[] => [
  about(`room${index}`, isGiven(house.place.houseId) || '请输入房号'),
  about(`square${index}`, Number(house.square) > 0 || '请输入房屋面积'),
  about(`usage${index}`, house.usage !== '' || '请选择房屋用途'),
  about(`totalPrice${index}`, Number(house.totalPrice) > 0 || '请输入房屋总价'),
  about(`paymentMethod${index}`, house.paymentMethod !== '' || '请选择付款方式'),
  about(`consultant${index}`, house.dealPropertyConsultant.trim() !== '' || '请输入置业顾问姓名'),
]

/**
 * A share without a person keeps its proportion; the undefined fields drop out when recordsOf
 * makes JSON of it.
 */
const entryOf = ({ person, percent, costStatusName }: PartnerShare): SubscriptionPartner => ({
  partner: { name: person?.name, deptName: person?.deptName, cityId: person?.cityId, employeeId: person?.id, id: person?.id },
  proportion: percent,
  costStatusName,
})

/** The subscriptions as they are saved. All have the same customers and the same split. */
export const recordsOf = ({ houses, customers, customerSource, partners }: SubscriptionForm, reportId: number, editing: boolean) =>
  houses.map(({ place, sentRoom: _sent, ...house }) => ({
    ...house,
    reportId,
    houseId: place.houseId,
    confirmIntentionRemark: house.confirmIntentionRemark || '客户已认购',
    customerName: customers.map(({ name }) => name.trim()).join(','),
    customerPhone: customers.map(({ phone }) => phone).join(','),
    customerSource,
    partner: JSON.stringify(partners.map(entryOf)),
    ...(!editing && { status: reportStates.subscribed }),
  }))
