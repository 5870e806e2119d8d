import { reportStates } from '@/api/codes/new-houses'
import { withUnit } from '@/runtime/text/values'
import type { NewHouseReport, Viewer } from './report'

/** Text and colour of each status. */
export const statusList: Partial<Record<number, [text: string, colour: string]>> = {
  [reportStates.filed]: ['等待报备专员响应...', 'gold'],
  [reportStates.received]: ['驻场已收到，正在确认中...', 'gold'],
  [reportStates.valid]: ['报备成功，可带看', 'gold'],
  [reportStates.invalid]: ['报备无效', 'red'],
  [reportStates.visited]: ['已到访', 'gold'],
  [reportStates.notVisited]: ['未到访', 'red'],
  [reportStates.subscribed]: ['已认购', 'blue'],
  [reportStates.notInterested]: ['客户无意向', 'red'],
  [reportStates.signed]: ['已签约', 'green'],
  [reportStates.partlyPaid]: ['部分回款', 'green'],
  [reportStates.paid]: ['已全额回款', 'green'],
}

/** Stands in an empty remark, and is never sent as one. */
export const remarkHint = '请输入备注'

export interface Step {
  nextStatus: number
  /** Of its screen. */
  title: string
  /** Where the title doesn't do for it. */
  button?: string
  defaultRemark?: string
}

export const visitStep: Step = { nextStatus: reportStates.visited, title: '确认到访' }
export const subscriptionStep: Step = { nextStatus: reportStates.subscribed, title: '修改认购信息', button: '客户认购' }
const paymentStep: Step = { nextStatus: reportStates.partlyPaid, title: '确认回款', button: '回款' }
/** What was taken for the whole may turn out to be another sum. */
export const correctionStep: Step = { ...paymentStep, button: '更正回款' }

/** By the status that they start from; the usual one comes last. */
const staffSteps: Partial<Record<number, Step[]>> = {
  [reportStates.filed]: [
    { nextStatus: reportStates.received, title: '确认收到', defaultRemark: '我已收到，正在与开发商进行确认，确认完毕后将第一时间进行反馈' },
  ],
  [reportStates.received]: [
    { nextStatus: reportStates.invalid, title: '确认报备无效', button: '报备无效' },
    { nextStatus: reportStates.valid, title: '确认报备有效', button: '报备有效', defaultRemark: '报备有效，请及时带看' },
  ],
  [reportStates.signed]: [paymentStep],
  [reportStates.partlyPaid]: [paymentStep],
}
const agentSteps: Partial<Record<number, Step[]>> = {
  [reportStates.valid]: [{ nextStatus: reportStates.notVisited, title: '客户未到访' }, visitStep],
  [reportStates.visited]: [{ nextStatus: reportStates.notInterested, title: '客户无意向' }, subscriptionStep],
}

export const stepsFor = (status: number, { isAgent, isStaff }: Viewer): Step[] => [
  ...((isStaff && staffSteps[status]) || []),
  ...((isAgent && agentSteps[status]) || []),
]

/** What the screen of a step is opened with. */
export function stepParams({ nextStatus, title, defaultRemark = remarkHint }: Step, report: NewHouseReport) {
  const { id, newHouseId, visitTime, customerName, newCustomerPhone, receivedCommission, receivePartKickbacksRemark, commissionTotal } =
    report
  const further: Partial<Record<number, object>> = {
    [reportStates.visited]: { visitTime, newHouseId },
    [reportStates.subscribed]: { customerName, customerPhoneAll: newCustomerPhone ?? '' },
    [reportStates.partlyPaid]: { receivedCommission, receivePartKickbacksRemark, commissionTotal },
  }
  return { id, nextStatus, title, defaultRemark, ...further[nextStatus] }
}

export const rollbackTargets: Partial<Record<number, number>> = {
  [reportStates.valid]: reportStates.received,
  [reportStates.invalid]: reportStates.received,
  [reportStates.visited]: reportStates.valid,
  [reportStates.notVisited]: reportStates.valid,
  [reportStates.notInterested]: reportStates.visited,
}

/** The staff takes back its own answers, and the other side the steps from the visit on. */
export const offersRollback = (status: number, { isStaff }: Viewer): boolean =>
  rollbackTargets[status] !== undefined && isStaff === status < reportStates.visited

export interface TimeLineEntry {
  title: string
  time: string | null
  remark: string | null
}

/** The steps that a report has reached, from the first on. */
export function timeLineOf(report: NewHouseReport): TimeLineEntry[] {
  const status = Number(report.status)
  const paid = [withUnit(report.receivedCommission, '元'), status === reportStates.partlyPaid && report.receivePartKickbacksRemark]
    .filter(Boolean)
    .join('，')
  const steps: [from: number, title: string, time: string | null, remark: string | null][] = [
    [reportStates.filed, '经纪人发起报备', report.submitTime, report.agentRemark],
    [reportStates.received, '驻场响应', report.confirmTime, report.confirmRemark],
    [reportStates.valid, status === reportStates.invalid ? '报备无效' : '报备成功', report.feedbackTime, report.feedbackRemark],
    [
      reportStates.visited,
      status === reportStates.notVisited ? '客户未到访' : '客户已到访',
      report.confirmVisitTime,
      report.confirmVisitRemark,
    ],
    [
      reportStates.subscribed,
      status === reportStates.notInterested ? '客户无意向' : '客户已认购',
      report.confirmIntentionTime,
      report.confirmIntentionRemark,
    ],
    [reportStates.signed, '客户已签约', report.signTime, null],
    [reportStates.partlyPaid, status === reportStates.paid ? '已全额回款' : '部分回款', null, paid],
  ]
  // A visit sheet can take a report past the staff's answer.
  const wasSkipped = (from: number, time: string | null) => from === reportStates.valid && !time && status >= reportStates.visited
  return steps
    .filter(([from, , time]) => status >= from && !wasSkipped(from, time))
    .map(([, title, time, remark]) => ({ title, time, remark }))
}
