import { withUnit } from '@/runtime/text/values'
import type { NewHouseReport, Viewer } from './report'

/** Text and colour of each status. */
export const statusList: Partial<Record<number, [text: string, colour: string]>> = {
  10: ['等待报备专员响应...', 'gold'],
  20: ['驻场已收到，正在确认中...', 'gold'],
  30: ['报备成功，可带看', 'gold'],
  35: ['报备无效', 'red'],
  40: ['已到访', 'gold'],
  45: ['未到访', 'red'],
  50: ['已认购', 'blue'],
  56: ['客户无意向', 'red'],
  60: ['已签约', 'green'],
  95: ['部分回款', 'green'],
  100: ['已全额回款', 'green'],
}

/** Stands in an empty remark, and is never sent as one. */
export const remarkHint = '请输入备注'

interface Step {
  nextStatus: number
  /** Of its screen. */
  title: string
  /** Where the title doesn't do for it. */
  button?: string
  defaultRemark?: string
}

export const visitStep: Step = { nextStatus: 40, title: '确认到访' }
export const subscriptionStep: Step = { nextStatus: 50, title: '修改认购信息', button: '客户认购' }
const paymentStep: Step = { nextStatus: 95, title: '确认回款', button: '回款' }

/** By the status that they start from; the usual one comes last. */
const staffSteps: Partial<Record<number, Step[]>> = {
  10: [{ nextStatus: 20, title: '确认收到', defaultRemark: '我已收到，正在与开发商进行确认，确认完毕后将第一时间进行反馈' }],
  20: [
    { nextStatus: 35, title: '确认报备无效', button: '报备无效' },
    { nextStatus: 30, title: '确认报备有效', button: '报备有效', defaultRemark: '报备有效，请及时带看' },
  ],
  60: [paymentStep],
  95: [paymentStep],
}
const agentSteps: Partial<Record<number, Step[]>> = {
  30: [{ nextStatus: 45, title: '客户未到访' }, visitStep],
  40: [{ nextStatus: 56, title: '客户无意向' }, subscriptionStep],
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
    40: { visitTime, newHouseId },
    50: { customerName, customerPhoneAll: newCustomerPhone ?? '' },
    95: { receivedCommission, receivePartKickbacksRemark, commissionTotal },
  }
  return { id, nextStatus, title, defaultRemark, ...further[nextStatus] }
}

/** The staff's own answers, and the other side's steps from the visit on. */
export const offersRollback = (status: number, { isStaff }: Viewer): boolean => (isStaff ? status > 10 && status < 40 : status >= 40)

export const rollbackTargets: Partial<Record<number, number>> = { 30: 20, 35: 20, 40: 30, 45: 30, 56: 40 }

export interface TimeLineEntry {
  title: string
  time: string | null
  remark: string | null
}

/** The steps that a report has reached, from the first on. */
export function timeLineOf(report: NewHouseReport): TimeLineEntry[] {
  const status = Number(report.status)
  const paid = [withUnit(report.receivedCommission, '元'), status === 95 && report.receivePartKickbacksRemark].filter(Boolean).join('，')
  const steps: [from: number, title: string, time: string | null, remark: string | null][] = [
    [10, '经纪人发起报备', report.submitTime, report.agentRemark],
    [20, '驻场响应', report.confirmTime, report.confirmRemark],
    [30, status === 35 ? '报备无效' : '报备成功', report.feedbackTime, report.feedbackRemark],
    [40, status === 45 ? '客户未到访' : '客户已到访', report.confirmVisitTime, report.confirmVisitRemark],
    [50, status === 56 ? '客户无意向' : '客户已认购', report.confirmIntentionTime, report.confirmIntentionRemark],
    [60, '客户已签约', report.signTime, null],
    [95, status === 100 ? '已全额回款' : '部分回款', null, paid],
  ]
  // A visit sheet can take a report past the staff's answer.
  const wasSkipped = (from: number, time: string | null) => from === 30 && !time && status >= 40
  return steps
    .filter(([from, , time]) => status >= from && !wasSkipped(from, time))
    .map(([, title, time, remark]) => ({ title, time, remark }))
}
