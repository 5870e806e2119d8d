/*
 * Turns stored customers, follow-ups, plans and history entries into the rows that clients get.
 * Ids are joined or replaced by names looked up while the row is built, so a changed name shows in
 * the next row without touching the record. The functions return new objects and write to no
 * store. Row types are derived from their results, which keeps callers and tests in step with
 * them.
 */
import { customerTrades, type CustomerTrade } from '../../../src/api/codes/customers'
import { areaName, deptName } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import {
  customers,
  intentionsOf,
  latestFollows,
  type CustomerFollow,
  type CustomerHistory,
  type CustomerRecord,
  type FollowPlan,
} from '../../common/records/customers'

const tradeWord = (trade: CustomerTrade) => (trade === customerTrades.buy ? '求购' : '求租')

/**
 * Leaves out an empty bound together with its hyphen: '80' and '110' give '80-110', while '80'
 * alone gives '80'. A '0' is not an empty text and stays.
 */
const range = (from: string, to: string) => [from, to].filter(Boolean).join('-')

/** A customer as lists, cards, the detail and the form read him. */
export function customerRow(customer: CustomerRecord) {
  // Prices are kept as text in 万 for both trades. A rental's upper price of '0.38' therefore
  // leaves as 3800 yuan, rounded because the multiplication can leave a fraction; a purchase's
  // '187' leaves as the number 187.
  const { intentionAreaMin, intentionAreaMax, intentionPriceMin, intentionPriceMax, intentionCityAreaId, trade } = customer
  // Undefined for a customer nobody has followed up yet, hence the fallback of followInfo below.
  const last = latestFollows(customer.id)[0]
  const district = areaName(intentionCityAreaId)
  return {
    ...customer,
    sharedEmployeeId: customer.sharedEmployeeId || '',
    intentionLocation: district,
    region: district,
    intentionAddress: district,
    intentionArea: range(intentionAreaMin, intentionAreaMax),
    idealPrice: range(intentionPriceMin, intentionPriceMax),
    /** 万元 of a purchase, yuan a month of a rental. */
    intentionPrice: trade === customerTrades.buy ? Number(intentionPriceMax) : Math.round(Number(intentionPriceMax) * 10_000),
    followInfo: last?.content ?? '',
    employeeName: nameOf(customer.employeeId),
  }
}

export type CustomerRow = ReturnType<typeof customerRow>

/** What the customer looks for. */
export const wishes = (customer: CustomerRecord) => ({
  intentionLocation: areaName(customer.intentionCityAreaId),
  intentionPriceMin: customer.intentionPriceMin,
  intentionPriceMax: customer.intentionPriceMax,
  intentionAreaMin: customer.intentionAreaMin,
  intentionAreaMax: customer.intentionAreaMax,
  usage: customer.usage,
  intention: customer.intention,
  totalIntentioned: intentionsOf(customer.id).length,
})

/** A customer of the public pool. His phone number stays hidden until somebody claims him. */
export const poolRow = (customer: CustomerRecord) => ({
  id: customer.id,
  name: customer.name,
  grade: customer.grade,
  trade: tradeWord(customer.trade),
  remark: customer.remark,
  deptName: deptName(customer.deptId),
  importDate: customer.importDate,
  importEmployeeId: customer.importEmployeeId,
  importEmployeeName: nameOf(customer.importEmployeeId),
  followEmployeeId: customer.employeeId,
})

const customerName = (id: number) => customers.get(id)?.name ?? ''

export function customerFollowRow({ customerId, employeeId, followType, content, followTime }: CustomerFollow) {
  const { employeeName, employeeAvatar } = agentOf(employeeId)
  return { customerId, customerName: customerName(customerId), employeeName, url: employeeAvatar, followType, content, followTime }
}

/**
 * Cuts the seconds off the time: '2026-05-20 18:00:00' becomes '2026-05-20 18:00'. A customer
 * without a usage is described as 住宅.
 */
export function planRow(plan: FollowPlan) {
  // A plan whose customer is not in the store still gives a row, with his name, number and info
  // left empty.
  const customer = customers.get(plan.customerId)
  return {
    ...plan,
    followTime: plan.followTime.slice(0, 16),
    customerName: customer?.name ?? '',
    phoneNumber: customer?.phoneNumber ?? '',
    info: customer ? `${customer.grade}级 · ${tradeWord(customer.trade)} · ${customer.usage || '住宅'}` : '',
    employeeName: nameOf(plan.employeeId),
  }
}

export const customerRecordRow = ({ id, employeeId, record, status, distributeTime }: CustomerHistory) => ({
  id,
  record,
  status,
  distributeTime,
  employeeName: nameOf(employeeId),
})
