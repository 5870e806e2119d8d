/*
 * Loads the houses that a reported customer has subscribed to, and turns their fields into short
 * texts and a list of shares. The split arrives as JSON text in `partner`; `sharesIn` parses it
 * into rows for the share controls, and `dealAgentText` reads the first of these rows. The order
 * of the stored split therefore matters.
 */
import { api } from '@/api'
import type { Share } from '@/controls/money/shares'
import { valueIn } from '@/runtime/text/json'
import { joined, withUnit, type Value } from '@/runtime/text/values'
import type { Photos } from './report'

type Texts =
  | 'estateName'
  | 'buildingName'
  | 'unitName'
  | 'usage'
  | 'paymentMethod'
  | 'purchaseDate'
  | 'dealPropertyConsultant'
  | 'confirmIntentionRemark'
  | 'customerName'
  | 'newCustomerPhone'
  | 'customerSource'
  | 'employeeName'
  | 'deptName'
type Figures =
  | 'estateId'
  | 'ridgeId'
  | 'unitId'
  | 'floor'
  | 'houseId'
  | 'houseNumber'
  | 'square'
  | 'countRoom'
  | 'countHall'
  | 'countToilet'
  | 'totalPrice'

/** A house that a reported customer has subscribed to. */
export interface ReportSubscription extends Record<Texts, string | null>, Record<Figures, Value>, Partial<Photos> {
  id: number
  status: number | null
  /** JSON text of its split. */
  partner: string | null
  employeeId: number
  commissionTotal?: Value
  generateStatus?: number | null
}

/**
 * An entry of the parsed split. Without a `partner` it still becomes a row, with a percentage but
 * no person.
 */
export interface SubscriptionPartner {
  /**
   * `sharesIn` takes `id`, and `employeeId` only where `id` is null or absent.
   */
  partner?: { id?: number; employeeId?: number; name?: string | null; deptName?: string | null; cityId?: number | null } | null
  /** Percent. */
  proportion?: Value
  costStatusName?: string | null
}

/** A row of the split, with what is only carried along. */
export interface PartnerShare extends Share {
  person?: NonNullable<Share['person']> & { cityId?: number | null; employeeUuid?: Value }
  costStatusName?: string | null
}

/** A stored split, be it a list or a single entry. The deal agent comes first. */
export const sharesIn = (partner: string | null | undefined): PartnerShare[] =>
  [valueIn<SubscriptionPartner | SubscriptionPartner[]>(partner) ?? []].flat().map(({ partner: one, proportion, costStatusName }) => ({
    person: one ? { id: Number(one.id ?? one.employeeId), name: one.name ?? '', deptName: one.deptName, cityId: one.cityId } : undefined,
    percent: proportion,
    costStatusName,
  }))

/**
 * An answer without data counts as no subscriptions, so callers can loop over the result without a
 * check.
 */
export const loadSubscriptions = async (reportId: Value): Promise<ReportSubscription[]> =>
  (await api.getReportAndReportSubscriptionByReportId({ reportId })).data ?? []

export const houseText = (one: ReportSubscription): string => joined([one.estateName, one.buildingName, one.unitName, one.houseNumber], ' ')

/**
 * `|| ''` blanks a count of 0 before the unit is added, so that 3 rooms, 2 halls and 0 bathrooms
 * don't pass the zero on as a figure.
 */
export const layoutOf = ({ countRoom, countHall, countToilet }: ReportSubscription): string =>
  joined([withUnit(countRoom || '', '室'), withUnit(countHall || '', '厅'), withUnit(countToilet || '', '卫')], ' ')

/**
 * Needs both the department and the name; with one of them missing the text is empty rather than
 * half a label.
 */
export function dealAgentText({ partner }: ReportSubscription): string {
  const agent = sharesIn(partner)[0]?.person
  return agent?.deptName && agent.name ? `${agent.deptName}-${agent.name}` : ''
}
