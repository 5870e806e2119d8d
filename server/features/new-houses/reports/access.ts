/*
 * Decides who may touch a report or a subscription. Callers name a request field and the role they
 * ask for; the id is looked up, the caller is measured against the report, and the report comes
 * back or the request is refused. A subscription has no rights of its own: it is judged by the
 * report it belongs to.
 */
import { reportStates } from '../../../../src/api/codes/new-houses'
import { management } from '../../../../src/api/codes/type-groups'
import type { Employee } from '../../../common/people/people'
import { refuse, type Call } from '../../../core'
import { isStaffOf, reports, subscriptions, subscriptionsOf, type Report, type Subscription } from '../new-houses'

/** "party" is the agent or the staff; readers are also those who share in a subscription, and the management. */
export type Role = 'agent' | 'staff' | 'party' | 'reader'

export function plays(role: Role, report: Report, me: Employee): boolean {
  if (role === 'agent') return report.employeeId === me.id
  // The officer named on the report counts as staff even where isStaffOf says no.
  if (role === 'staff') return report.spoterInitialId === me.id || isStaffOf(report.newHouseId, me.id)
  if (plays('agent', report, me) || plays('staff', report, me)) return true
  const shares = subscriptionsOf(report.id).some(({ partner }) => partner.some((one) => one.employeeId === me.id))
  // For "party" the answer here is no, whatever was found: shares and management open a report for
  // reading alone.
  return role === 'reader' && (shares || management.includes(me.type))
}

const refusals: Record<Role, string> = {
  agent: '只有报备的经纪人可以操作',
  staff: '只有该楼盘的客发人员可以操作',
  party: '您不能操作这条报备',
  reader: '您不能查看这条报备',
}

export function reportFor(role: Role, id: unknown, me: Employee): Report {
  const report = reports.get(id)
  // A hidden report is answered like one that does not exist, to its own agent too.
  if (!report || report.hidden) refuse('该报备不存在')
  return plays(role, report, me) ? report : refuse(refusals[role])
}

export const askedReport = (call: Call, field: string, role: Role): Report => reportFor(role, call.number(field), call.me)

export function askedSubscription(call: Call, field: string, role: Role): { subscription: Subscription; report: Report } {
  const subscription = subscriptions.get(call.number(field)) ?? refuse('该认购不存在')
  return { subscription, report: reportFor(role, subscription.reportId, call.me) }
}

/**
 * Compares the codes by size, so the states from the purchase on must stay numbered from
 * subscribed upwards. notInterested is taken out by name.
 */
export const hasBought = ({ status }: Report): boolean => status >= reportStates.subscribed && status !== reportStates.notInterested

/** Whole numbers are the agent's secret until his customer has bought. */
export const seesNumbers = (report: Report, me: Employee): boolean => hasBought(report) || plays('agent', report, me)
