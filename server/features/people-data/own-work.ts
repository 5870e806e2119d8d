/*
 * Answers an agent's questions about his own work: commission, listings, viewings, follow-ups,
 * keys, shootings, reports and customers. ownRange turns a call into the caller's id and the asked
 * time, one finder per measure fetches the records for that range, and a handler returns either
 * their number or rows made from them. Because figure and list share a finder, they agree for the
 * same range, and a change to a finder moves both. rowsOf builds most of the list handlers.
 */
import { customerTrades } from '../../../src/api/codes/customers'
import { reportLists, viewingsFrom } from '../../../src/api/codes/dashboards'
import type { FieldOf } from '../../../src/api/requests'
import { sum } from '../../../src/runtime/text/money'
import { nameOf } from '../../common/people/people'
import type { CustomerFollow, CustomerRecord } from '../../common/records/customers'
import { tradeOf, transactionReports, type Distribution } from '../../common/records/deals'
import type { HouseKey, VrTask } from '../../common/records/keys'
import type { HouseListing } from '../../common/records/listings'
import type { TakeLook } from '../../common/records/viewings'
import { answer, counted, newest, page, pageOf, type Call, type Range, type Row } from '../../core'
import type { HouseFollow } from '../listing/listing-records'
import { newHouses, type Report } from '../new-houses/new-houses'
import { doorOf } from '../viewings/key.view'
import { customerOf } from '../viewings/viewing.view'
import { estateOf } from '../viewings/vr-tasks'
import { ownRange } from './units'

/** An agent's own figures. Each is the length or the sum of the list behind it. */

/** What one of the measures counts, newest first. A listing for sale and for rent is one record. */
const records = <T extends Row & { [P in K]?: string }, K extends string>(range: Range, time: K, ...measures: string[]): T[] =>
  [...new Set(measures.flatMap((name) => counted<T>(name, range)))].sort(newest(time))

/**
 * The Set drops repeats by identity, so this relies on both measures handing out the same object
 * for a listing. Four for sale and three for rent with one in both make six.
 */
const listingsIn = (range: Range) => records<HouseListing, 'createTime'>(range, 'createTime', 'saleIn', 'rentIn')
const viewingsIn = (range: Range) => records<TakeLook, 'finishTime'>(range, 'finishTime', 'viewing')
const houseFollowsIn = (range: Range) => records<HouseFollow, 'followTime'>(range, 'followTime', 'houseFollow')
const keysIn = (range: Range) => records<HouseKey, 'uploadTime'>(range, 'uploadTime', 'keyIn')
const shootingsIn = (range: Range) => records<VrTask, 'createTime'>(range, 'createTime', 'vrBooked')
const customersIn = (range: Range) => records<CustomerRecord, 'enterTime'>(range, 'enterTime', 'customerIn')
const customerFollowsIn = (range: Range) => records<CustomerFollow, 'followTime'>(range, 'followTime', 'customerFollow')
const reportsIn = (range: Range) => records<Report, 'feedbackTime'>(range, 'feedbackTime', 'report')
/**
 * Draws on the same kind of record as reportsIn but goes by the moment of the visit, so a report
 * can fall into a range for one list and not for the other.
 */
const visitsIn = (range: Range) => records<Report, 'confirmVisitTime'>(range, 'confirmVisitTime', 'newHouseVisit')

/**
 * The commission measure picks the shares, while trade and signing time come from the deal behind
 * each. Hence the rows are sorted by a time other than the one they may have been picked by.
 */
function sharesIn(range: Range, trade: number) {
  const shares = counted<Distribution>('commission', range).flatMap(({ transactionReportId, receiptAmount }) => {
    const deal = transactionReports.the(transactionReportId)
    const { employeeName, estateName, transactionNo, signingTime } = deal
    // An empty array makes flatMap drop the share, so filtering and reshaping happen in one pass.
    return tradeOf(deal) === trade ? { employeeName, estateName, receiptAmount, transactionNo, signingTime } : []
  })
  return shares.sort(newest('signingTime'))
}

/**
 * Gives the estate, number and door of a house. A missing id is looked up as 0, and where no door
 * is found the fields are undefined and `ridgepole` is an empty string, so a row can still be
 * shown.
 */
function placeOf(houseId: number | undefined) {
  const place = doorOf(houseId ?? 0)?.place
  // Missing parts are dropped before joining, so no stray hyphen appears: 3, no unit and 502 give
  // 3-502.
  const ridgepole = [place?.ridgepole, place?.unitName, place?.roomNumber].filter(Boolean).join('-')
  return { estateName: place?.estateName, propertyNo: place?.propertyNo, ridgepole }
}

/** `submitTime` is the moment by which the report was counted. */
const reportRow = ({ newHouseId, customers: [customer] }: Report, submitTime: string) => ({
  newHouseName: newHouses.get(newHouseId)?.name,
  customerName: customer?.name,
  phoneNumber: customer?.phone,
  submitTime,
})

/** These lists travel as the bare rows of a page. */
const rowsOf =
  <T>(find: (range: Range) => T[], view: (record: T) => object) =>
  (call: Call<FieldOf<'getHouseOperationDataDetail'>>) =>
    pageOf(find(ownRange(call)), call.data, view).list

/**
 * Joins visits to new houses and viewings of listed ones. Both are renamed to the same four
 * fields, with `enterTime` holding the time of the visit or viewing, so one list can carry them.
 */
function allViewingsIn(range: Range) {
  const visits = visitsIn(range).map((report) => {
    const { newHouseName, customerName: name, phoneNumber, submitTime: enterTime } = reportRow(report, report.confirmVisitTime)
    return { name, phoneNumber, newHouseName, enterTime }
  })
  const viewings = viewingsIn(range).map((look) => {
    const { customerName: name, customerPhone: phoneNumber } = customerOf(look)
    // Only the first house names the viewing, even if several were seen. An empty `houseIds`
    // leaves the name undefined.
    return { name, phoneNumber, newHouseName: placeOf(look.houseIds[0]).estateName, enterTime: look.finishTime }
  })
  // Each list is sorted by itself, but joined they are not, so the order has to be made again.
  return [...visits, ...viewings].sort(newest('enterTime'))
}

answer({
  selectPersonalCommission(call) {
    const total = (dealType: number) => sum(...sharesIn(ownRange(call), dealType).map((one) => one.receiptAmount))
    // The numbers are the trades that sharesIn compares with tradeOf: 1 for new houses, 2 for
    // second-hand, 3 for leases. The details below take the same numbers as `flag`.
    return { newHouseCommission: total(1), secondCommission: total(2), leaseCommission: total(3) }
  },
  selectPersonalCommissionDetails: (call) => page(sharesIn(ownRange(call), call.number('flag')), call.data),

  employeeOperationData(call) {
    // Each number here is the length of a list that one of the detail handlers below pages
    // through.
    const range = ownRange(call)
    return {
      houseNumber: listingsIn(range).length,
      takeLookNumber: viewingsIn(range).length,
      followNumber: houseFollowsIn(range).length,
      keyNumber: keysIn(range).length,
      taskNumber: shootingsIn(range).length,
    }
  },
  getHouseOperationDataDetail: rowsOf(listingsIn, ({ id, createTime }) => ({ ...placeOf(id), createTime })),
  getTakeLookOperationDataDetail: rowsOf(viewingsIn, (look) => ({
    ...placeOf(look.houseIds[0]),
    ...customerOf(look),
    accpmpanyName: nameOf(look.accompanyId),
    takeTime: look.finishTime,
  })),
  getFollowOperationDataDetail: rowsOf(houseFollowsIn, ({ houseId, employeeId, content, followTime }) => ({
    ...placeOf(houseId),
    employeeName: nameOf(employeeId),
    content,
    createTime: followTime,
  })),
  getKeyEmployeeOperationDataDetail: rowsOf(keysIn, ({ houseId, uploadTime }) => ({ ...placeOf(houseId), createTime: uploadTime })),
  getTaskOperationDataDetail: rowsOf(shootingsIn, (task) => ({
    ...placeOf(task.houseId),
    estateName: estateOf(task)?.name,
    createTime: task.createTime,
  })),

  getEmployeeReportNum: (call) => ({ validReportNum: reportsIn(ownRange(call)).length, visitReportNum: visitsIn(ownRange(call)).length }),
  // Any flag but the visited one gives all reports. Each branch shows the time its finder sorts
  // by, and the answer is the whole page, not the bare rows that rowsOf returns.
  getEmployeeReportNumDetails: (call) =>
    call.number('flag') === reportLists.visited
      ? pageOf(visitsIn(ownRange(call)), call.data, (one) => reportRow(one, one.confirmVisitTime))
      : pageOf(reportsIn(ownRange(call)), call.data, (one) => reportRow(one, one.feedbackTime)),

  getCustomerByEmployee: (call) => ({
    customerNumber: customersIn(ownRange(call)).length,
    customerFollowNumber: customerFollowsIn(ownRange(call)).length,
  }),
  getCustomerDetailsByEmployee: rowsOf(customersIn, ({ name, phoneNumber, enterTime }) => ({
    customerName: name,
    phoneNumber,
    createTime: enterTime,
  })),
  getCustomerFollowDetailsByEmployee: rowsOf(customerFollowsIn, ({ content, followTime }) => ({ content, followTime })),

  /** Customers' phones are in it, so it is only ever the caller's own. */
  getDataForEmployee(call) {
    // Flags from `viewingsFrom` upwards ask for viewings, lower ones for customers. Neither list
    // is paged.
    if (call.number('flag') >= viewingsFrom) return allViewingsIn(ownRange(call))
    // Any trade other than buying is shown as 求租.
    return customersIn(ownRange(call)).map(({ name, status, trade, grade, phoneNumber, enterTime }) => ({
      name,
      status,
      trade: trade === customerTrades.buy ? '求购' : '求租',
      grade,
      phoneNumber,
      enterTime,
    }))
  },
})
