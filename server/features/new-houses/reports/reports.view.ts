/*
 * Builds what a client is shown of a report: the list row, the detail and the row of one
 * subscription, with the commission behind them. The detail starts from the list row and adds to
 * it, and shares the evidence lists with the subscription row. Deal reports, once made, decide the
 * commission and the generateStatus flags; voided ones count as absent. Whole customer numbers go
 * out only where seesNumbers allows it, and are null otherwise.
 */
import { dealStates, dealTypes } from '../../../../src/api/codes/deals'
import { dealReports, evidenceTypes, projectRoles, reportStates } from '../../../../src/api/codes/new-houses'
import { departmentTypes } from '../../../../src/api/codes/people'
import { product, sum } from '../../../../src/runtime/text/money'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { employees, nameOf, type Employee } from '../../../common/people/people'
import { transactionReports } from '../../../common/records/deals'
import { toDate, type Call } from '../../../core'
import { limits } from '../../../limits'
import { estates, rooms } from '../../estates/estates'
import { contact, reportRow } from '../new-house.view'
import { newHouses, reportOfficerOf, subscriptionsOf, type Report, type Subscription } from '../new-houses'
import { commissionOf } from '../projects/dossiers'
import { seesNumbers } from './access'

const dealsByReport = transactionReports.by((one) => one.reportId)
/**
 * The status is tested at each call, so a deal voided later drops out of amounts and flags with
 * nothing else to update.
 */
export const dealsOf = (report: Report) => dealsByReport(report.id).filter((one) => one.status !== dealStates.voided)

/**
 * A report can have several deals; the subscription's id ties one to its house. Deals of another
 * type are passed over even if they carry that id.
 */
export const dealOf = (report: Report, { id }: Subscription) =>
  dealsOf(report).find((one) => one.dealType === dealTypes.newHouse && one.subscriptionId === id)

/** What the developer owes for a house: by the project's terms, until its deal report says it. */
const commissionFor = (report: Report, bought: Subscription): number =>
  dealOf(report, bought)?.totalCommission ?? commissionOf(report.newHouseId, bought.totalPrice)

/** The same for the signed houses, and before the signing for the subscribed ones. */
export function commissionTotal(report: Report): number {
  // Two subscribed houses owing 30000 and 20000 make 50000. Once the report is signed but only the
  // first house is, the total falls to 30000.
  const counted = subscriptionsOf(report.id).filter((one) => report.status < reportStates.signed || one.status === reportStates.signed)
  return sum(...counted.map((one) => commissionFor(report, one)))
}

/**
 * Gives '' and not undefined where no store is found for the employee.
 */
export const companyOf = (employeeId: number): string =>
  levelOf(employees.get(employeeId)?.employeeDept, departmentTypes.store)?.deptName ?? ''

export function listedReport(report: Report, now: Date) {
  // Counted from the staff's feedback, or from the filing while there is none. hourCount rounds
  // down: 90 minutes are 5,400,000 ms and give 1.
  const waiting = now.getTime() - toDate(report.feedbackTime || report.submitTime).getTime()
  return {
    ...reportRow(report),
    rejectType: report.rejectType,
    hourCount: Math.floor(waiting / 3_600_000),
    generateStatus: dealsOf(report).length ? dealReports.made : dealReports.none,
    completionPhoneFlag: report.completed ? 1 : 0,
    reportTime: report.status === reportStates.filed ? 15 : null,
    reportTermOfValidityType: report.status === reportStates.valid ? `保护期${limits.reportDays}天` : null,
  }
}

/**
 * A kind without photos becomes [], so the client gets a list in each case. Lists that exist are
 * the report's own arrays and not copies; changing one here would change the evidence.
 */
function evidenceLists({ evidence }: Report) {
  return {
    purchaseEvidencePathList: evidence[evidenceTypes.subscription] ?? [],
    posUrlList: evidence[evidenceTypes.posSlip] ?? [],
    receiptUrlList: evidence[evidenceTypes.receipt] ?? [],
    signEvidencePathList: evidence[evidenceTypes.contract] ?? [],
    visitEvidencePathList: evidence[evidenceTypes.visitSheet] ?? [],
    watermarkPhotoPathList: evidence[evidenceTypes.watermark] ?? [],
    feedbackEvidencePathList: evidence.feedback ?? [],
  }
}

/** Where the project has no report officer of its own, that of its district stands among its staff. */
function staffOf({ newHouseId, spoterInitialId }: Report) {
  const project = newHouses.get(newHouseId)
  const own = project?.mangerList ?? []
  // The officer is added in a new array. Pushing him onto own could write one report's officer
  // into the staff of the project.
  return reportOfficerOf(project) ? own : [...own, { employeeId: spoterInitialId, type: projectRoles.officer }]
}

export function reportDetail(report: Report, { me, now }: Call) {
  const project = newHouses.get(report.newHouseId)
  const agent = employees.get(report.employeeId)
  // Where several houses were bought, the first subscription alone lends its customers, source and
  // date to the detail. Before any purchase the customers are those of the report.
  const [first] = subscriptionsOf(report.id)
  const customers = first?.customers ?? report.customers
  return {
    ...listedReport(report, now),
    ...evidenceLists(report),
    newCustomerName: customers.map(({ name }) => name).join(','),
    newCustomerPhone: seesNumbers(report, me) ? customers.map(({ phone }) => phone).join(',') : null,
    customerSource: first?.customerSource,
    purchaseDate: first?.purchaseDate,
    dealPropertyConsultant: first?.dealPropertyConsultant,
    commissionTotal: commissionTotal(report),
    /** Only its subscriptions are split. */
    partner: null,
    photoType: report.rejectType ? [String(report.rejectType)] : [],
    agentPhoneNumber: agent?.phoneNumber,
    deptName: deptName(agent?.employeeDept),
    store: deptName(agent?.employeeDept),
    company: companyOf(report.employeeId),
    mangerList: staffOf(report).map(contact),
    platformType: project?.platformType,
    reportPhoneRule: project?.reportPhoneRule,
    reportRule: project?.reportRule,
    visitRule: project?.visitRule,
    notice: project?.notice,
  }
}

function partnerEntry({ employeeId, ratio }: Subscription['partner'][number]) {
  const employee = employees.get(employeeId)
  // An employee who is not found still gets an entry with his id and share, so the proportions
  // still add up; his name is left out of the JSON.
  const partner = { id: employeeId, employeeId, name: employee?.name, deptName: deptName(employee?.employeeDept), cityId: employee?.cityId }
  // The stored ratio is a fraction and goes out as percent: 0.3 becomes 30.
  return { partner, proportion: product(ratio, 100) }
}

/**
 * The commission and generateStatus are those of this one house, unlike in reportDetail, where
 * they cover the report. The evidence belongs to the report, so it is the same in the rows of all
 * its subscriptions.
 */
export function subscriptionRow(bought: Subscription, report: Report, me: Employee) {
  // customers must stay out of the spread below, or the whole numbers would reach callers whom
  // seesNumbers turns down. partner is taken out because it goes as JSON text.
  const { customers, partner, ...subscription } = bought
  // For an unknown room the place fields are undefined, and the row is still built.
  const room = rooms.get(subscription.houseId)
  return {
    ...subscription,
    ...evidenceLists(report),
    estateId: room?.estateId,
    estateName: estates.get(room?.estateId)?.name,
    ridgeId: room?.ridgeId,
    unitId: room?.unitId,
    floor: room?.floorHeight,
    customerName: customers.map(({ name }) => name).join(','),
    newCustomerPhone: seesNumbers(report, me) ? customers.map(({ phone }) => phone).join(',') : null,
    partner: JSON.stringify(partner.map(partnerEntry)),
    commissionTotal: commissionFor(report, bought),
    generateStatus: dealOf(report, bought) ? dealReports.made : dealReports.none,
    newHouseId: report.newHouseId,
    employeeId: report.employeeId,
    employeeName: nameOf(report.employeeId),
    deptName: deptName(employees.get(report.employeeId)?.employeeDept),
  }
}
