/*
 * Decides who may see a deal report. `askedDeal` finds the report that a request names and lets
 * `mayRead` look for a tie between it and the caller: through its people, its new-house project or
 * an application about it.
 */
import { applications } from '../../common/approvals/applications'
import { looksAfter } from '../../common/departments/reach'
import { employees, type Employee } from '../../common/people/people'
import { distributionsOf, transactionReports, type TransactionReport } from '../../common/records/deals'
import { refuse, type Call } from '../../core'
import { newHouses, reports, type Report } from '../new-houses/new-houses'
import type { LastInvoices } from './deal-applications'
import type { Objection } from './hold-ups'

export const actsFor = (me: Employee, employeeId: number) => me.id === employeeId || looksAfter(me, employees.get(employeeId)?.employeeDept)

/**
 * A deal without a new-house report passes undefined here and has no project staff.
 */
export const isProjectStaff = ({ id }: Employee, report: Report | undefined) =>
  !!report && (report.spoterInitialId === id || !!newHouses.get(report.newHouseId)?.mangerList.some((one) => one.employeeId === id))

export const sharesOf = ({ id }: TransactionReport, employeeId: number) =>
  distributionsOf(id).filter((one) => one.employeeId === employeeId)

function hasApplicationAbout(me: Employee, deal: TransactionReport): boolean {
  const shareIds = new Set(distributionsOf(deal.id).map(({ id }) => id))
  return applications.all().some(({ applyEmployeeId, steps, about }) => {
    // Applications of every kind are searched, so `about` may be absent or shaped differently. The
    // defaults make such an application match nothing.
    const { reportId, distributionIds = [] } = (about ?? {}) as Partial<Objection & LastInvoices>
    const isAbout = reportId === deal.id || distributionIds.some((id) => shareIds.has(id))
    // The approver of any step counts, not just of the current one.
    return isAbout && (applyEmployeeId === me.id || steps.some((step) => step.approveEmployeeId === me.id))
  })
}

function mayRead(me: Employee, deal: TransactionReport): boolean {
  const people = [deal.employeeId, ...distributionsOf(deal.id).map((one) => one.employeeId)]
  // The search through all applications comes last, so it runs only when the cheaper ties have
  // failed.
  return people.some((id) => actsFor(me, id)) || isProjectStaff(me, reports.get(deal.reportId)) || hasApplicationAbout(me, deal)
}

/** The report that a request names. It is open to its sharers, those above them, the office, and whoever decides about it. */
export function askedDeal(call: Call, field = 'transactionReportId'): TransactionReport {
  const deal = transactionReports.get(call.number(field)) ?? refuse('成交报告不存在')
  return mayRead(call.me, deal) ? deal : refuse('您不能查看这份成交报告')
}
