import { reportStates } from '../../../src/api/codes/new-houses'
import { mainCity } from '../../../src/api/codes/places'
import { addDays, emit, timeText, type Doing } from '../../core'
import { limits } from '../../limits'
import { newHouses, reportOfficerOf, reports, type Report, type ReportStatus, type Subscription } from './new-houses'

declare module '../../core/events' {
  interface Events {
    'report.filed': Doing & { report: Report }
    'report.step': Doing & { report: Report; from: ReportStatus }
    /** Only once for a report, however often its visit is rolled back and confirmed again. */
    'report.visited': Doing & { report: Report }
    'report.rolledBack': Doing & { report: Report }
  }
}

type Wish = Pick<Report, 'newHouseId' | 'customers' | 'visitTime'> & Partial<Report>

/** Reports customers to a project; its report officer answers. */
export function fileReport(wish: Wish, doing: Doing): Report {
  const project = newHouses.get(wish.newHouseId)
  const report = reports.add({
    cityId: project?.cityId ?? mainCity,
    spoterInitialId: reportOfficerOf(project) ?? 0,
    agentRemark: '',
    agentArea: '',
    propertyConsultant: '',
    accompany: false,
    evidence: {},
    ...wish,
    employeeId: doing.by,
    status: reportStates.filed,
    submitTime: timeText(doing.now),
    confirmTime: '',
    confirmRemark: '',
    feedbackTime: '',
    feedbackRemark: '',
    confirmVisitTime: '',
    confirmVisitRemark: '',
    confirmIntentionTime: '',
    confirmIntentionRemark: '',
    signTime: '',
  })
  emit('report.filed', { ...doing, report })
  return report
}

type Moment = 'confirm' | 'feedback' | 'confirmVisit' | 'confirmIntention'

/** Where each step leaves its time and its remark. */
const stamps: Partial<Record<ReportStatus, Moment>> = {
  [reportStates.received]: 'confirm',
  [reportStates.valid]: 'feedback',
  [reportStates.invalid]: 'feedback',
  [reportStates.visited]: 'confirmVisit',
  [reportStates.notVisited]: 'confirmVisit',
  [reportStates.subscribed]: 'confirmIntention',
  [reportStates.notInterested]: 'confirmIntention',
}

const { valid, visited, subscribed, signed, partlyPaid, paid } = reportStates
const holding: ReportStatus[] = [visited, subscribed, signed, partlyPaid, paid]

/** Whether it keeps its customers for its agent: for some days once it is valid, and from their visit on for good. */
const isProtected = ({ hidden, status, feedbackTime }: Report, now: Date): boolean =>
  !hidden && (holding.includes(status) || (status === valid && feedbackTime > timeText(addDays(now, -limits.reportDays))))

/** Why a customer can't be this agent's at this project: somebody else has reported him first. */
export function takenBefore({ newHouseId, employeeId, customers }: Report, now: Date): string | undefined {
  const first = reports.find(
    (one) =>
      one.newHouseId === newHouseId &&
      one.employeeId !== employeeId &&
      one.customers.some(({ phone }) => customers.some((own) => own.phone === phone)) &&
      isProtected(one, now),
  )
  return first && `该客户已由其他经纪人报备${first.status === valid ? `，${limits.reportDays}天保护期内` : '并到访'}`
}

export function moveReport(report: Report, asked: ReportStatus, told: string, doing: Doing): void {
  const taken = asked === valid ? takenBefore(report, doing.now) : undefined
  const [status, remark] = taken ? ([reportStates.invalid, taken] as const) : [asked, told]
  const from = report.status
  const stamp = stamps[status]
  report.status = status
  if (stamp) {
    report[`${stamp}Time`] = timeText(doing.now)
    report[`${stamp}Remark`] = remark
  }
  if (status === reportStates.signed) report.signTime = timeText(doing.now)
  emit('report.step', { ...doing, report, from })
  if (status === reportStates.visited && !report.everVisited) {
    report.everVisited = true
    emit('report.visited', { ...doing, report })
  }
}

/** Takes the last step back, with its time and remark. The evidence stays. */
export function rollBack(report: Report, status: ReportStatus, doing: Doing): void {
  const stamp = stamps[report.status]
  if (stamp) report[`${stamp}Time`] = report[`${stamp}Remark`] = ''
  report.status = status
  emit('report.rolledBack', { ...doing, report })
}

/** The first signed subscription signs the report; further ones leave it where it is. */
export function signSubscription(subscription: Subscription, signContractTime: string, doing: Doing): void {
  Object.assign(subscription, { status: reportStates.signed, signContractTime })
  const report = reports.the(subscription.reportId)
  if (report.status === reportStates.subscribed) moveReport(report, reportStates.signed, '', doing)
}
