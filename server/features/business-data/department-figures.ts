/*
 * Answers the dashboard requests on new-house reports and on customers: totals, a trend chart, the
 * people behind each figure and the single records. Both subjects are a tuple of three measures,
 * and its order ties everything together, since the totals, the lists of people and the requested
 * `type` all go by position. The days and people come from `askedRange`, so the answers to one
 * request's filters cover the same range, except for the chart, which has periods of its own.
 */
import type { FieldOf } from '../../../src/api/requests'
import { areaName, deptName } from '../../common/departments/organisation'
import { departmentAt, employees, nameOf } from '../../common/people/people'
import { roles, rolesByType } from '../../common/people/roles'
import { customers, type CustomerFollow, type CustomerRecord } from '../../common/records/customers'
import { answer, count, counted, countEach, groupBy, newest, pageOf, refuse, type Call } from '../../core'
import { actsFor } from '../deals/access'
import { buildTypes, newHouses, type Report } from '../new-houses/new-houses'
import { askedRange, countAll, trendOf } from './asked'

/** Three measures, in the order of the `type` that asks for their records. */
type Figures = readonly [string, string, string]
const newHouse: Figures = ['report', 'newHouseVisit', 'newHouseDeal']
const customer: Figures = ['customerIn', 'partTimeCustomer', 'customerFollow']

/**
 * The type counts from 1: type 2 takes the item at index 1, while 0 or 4 finds nothing and is
 * refused.
 */
const askedOf = <T>(three: readonly T[], call: Call) => three[call.number('type') - 1] ?? refuse('没有这种数据')

/**
 * Of the asked range only the people are used; `trendOf` supplies the days of each point, and the
 * three measures become its values `a`, `b` and `c`.
 */
const chartOf = (figures: Figures) => (call: Call<FieldOf<'getNewHouseDataChart'>>) => {
  const { who } = askedRange(call)
  return trendOf(call, ({ from, to }) => figures.map((figure) => count(figure, { from, to, who })))
}

/**
 * Where a type of employee stands for several roles, the first of them is shown.
 */
function personRow([id, total]: [number, number]) {
  const { name, photoUrl, type } = employees.the(id)
  return { name, url: photoUrl, role: roles.find((role) => role.id === rolesByType[type][0])?.name, total }
}

/** For each figure those who have any, best first. */
const peopleOf = (figures: Figures, call: Call) =>
  figures.map((figure) => [...countEach(figure, askedRange(call))].map(personRow).sort((one, other) => other.total - one.total))

/** An agent may read his store's figures, but not the numbers of his colleagues' customers. */
const phoneFor = ({ me }: Call, keeperId: number, phone: string | undefined) => (actsFor(me, keeperId) ? phone : null)

const askedReports = (call: Call) => counted<Report>(askedOf(newHouse, call), askedRange(call))

/**
 * These times stand in the order of `newHouse`: type 2 lists the `newHouseVisit` records by
 * `confirmVisitTime`. The same time sorts the rows, is shown as `visitTime` and decides which
 * department the employee is named with, so a later move does not rename an old row.
 */
function reportRecords(call: Call<FieldOf<'getNewHouseDataDetails'>>) {
  const countedAt = askedOf(['feedbackTime', 'confirmVisitTime', 'signTime'] as const, call)
  return pageOf(askedReports(call).sort(newest(countedAt)), call.data, (report) => ({
    employeeName: nameOf(report.employeeId),
    deptName: deptName(departmentAt(report.employeeId, report[countedAt])),
    newHouseName: newHouses.get(report.newHouseId)?.name,
    customerName: report.customers.map(({ name }) => name).join(','),
    phoneNumber: phoneFor(call, report.employeeId, report.customers.map(({ phone }) => phone).join(',')),
    visitTime: report[countedAt],
  }))
}

/**
 * Reports are grouped by the project object itself. Those whose project is not found share one
 * group without a name, which is why each field is read with `?.`.
 */
function leadingProjects(call: Call<FieldOf<'getLookNewHouseTopThree'>>) {
  const rows = [...groupBy(askedReports(call), (report) => newHouses.get(report.newHouseId))].map(([project, reports]) => ({
    name: project?.name,
    areaName: areaName(project?.areaId),
    buildType: project?.buildTypes.map((code) => buildTypes[code]).join('、'),
    num: reports.length,
  }))
  // Sorting is stable, so projects with equal numbers stay in the order in which their first
  // reports came.
  return rows.sort((one, other) => other.num - one.num).slice(0, 3)
}

function customerRecords(call: Call<FieldOf<'getCustomerDetails'>>) {
  const [figure, range] = [askedOf(customer, call), askedRange(call)]
  // Follow-ups are records of another shape, with their own time to sort by and the customer's
  // name to be looked up; the other two measures both give customer records.
  if (figure === 'customerFollow')
    return pageOf(counted<CustomerFollow>(figure, range).sort(newest('followTime')), call.data, (follow) => ({
      employeeName: nameOf(follow.employeeId),
      customerName: customers.get(follow.customerId)?.name,
      content: follow.content,
      enterTime: follow.followTime,
    }))
  return pageOf(counted<CustomerRecord>(figure, range).sort(newest('enterTime')), call.data, (one) => ({
    employeeName: nameOf(one.employeeId),
    customerName: one.name,
    phoneNumber: phoneFor(call, one.employeeId, one.phoneNumber),
    enterTime: one.enterTime,
  }))
}

answer({
  getNewHouseData: (call) => countAll({ total: newHouse[0], visitTotal: newHouse[1], dealTotal: newHouse[2] }, askedRange(call)),
  getNewHouseDataChart: chartOf(newHouse),
  // The names are bound by position, so they must keep the order of `newHouse`.
  getNewHouseEmployeeDetails(call) {
    const [validReportList, visitReportList, dealReportList] = peopleOf(newHouse, call)
    return { validReportList, visitReportList, dealReportList }
  },
  getNewHouseDataDetails: reportRecords,
  getLookNewHouseTopThree: leadingProjects,

  getCustomerData: (call) => countAll({ addTotal: customer[0], partTimeJobTotal: customer[1], followTotal: customer[2] }, askedRange(call)),
  getCustomerChart: chartOf(customer),
  // Here the order of `customer` decides which list gets which name.
  getCustomerEmployeeDetails(call) {
    const [employeeAddList, partTimeJobList, followList] = peopleOf(customer, call)
    return { employeeAddList, partTimeJobList, followList }
  },
  getCustomerDetails: customerRecords,
})
