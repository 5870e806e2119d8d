import { emit, timeText } from '../../core'
import type { Doing } from '../listing/listing-work'
import { newHouses, reports, type Report, type ReportStatus } from './new-houses'

declare module '../../core/events' {
  interface Events {
    'report.filed': Doing & { report: Report }
    'report.step': Doing & { report: Report; from: ReportStatus }
  }
}

type Wish = Pick<Report, 'newHouseId' | 'customers' | 'visitTime'> & Partial<Report>

/** Reports customers to a project; its report officer answers. */
export function fileReport(wish: Wish, doing: Doing): Report {
  const project = newHouses.get(wish.newHouseId)
  const report = reports.add({
    cityId: project?.cityId ?? 35,
    spoterInitialId: project?.mangerList.find((one) => one.type === 1)?.employeeId ?? 0,
    agentRemark: '',
    agentArea: '',
    propertyConsultant: '',
    accompany: false,
    evidence: {},
    ...wish,
    employeeId: doing.by,
    status: 10,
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
  20: 'confirm',
  30: 'feedback',
  35: 'feedback',
  40: 'confirmVisit',
  45: 'confirmVisit',
  50: 'confirmIntention',
  56: 'confirmIntention',
}

export function moveReport(report: Report, status: ReportStatus, remark: string, doing: Doing): void {
  const from = report.status
  const stamp = stamps[status]
  report.status = status
  if (stamp) {
    report[`${stamp}Time`] = timeText(doing.now)
    report[`${stamp}Remark`] = remark
  }
  if (status === 60) report.signTime = timeText(doing.now)
  emit('report.step', { ...doing, report, from })
}
