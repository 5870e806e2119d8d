/*
 * Turns report events into chat cards for the other side. Each event picks a card and a title, and
 * tellOtherSide fills the fields from the report as it stands at that moment, so an event has to
 * be raised after the status has changed. Steps to visited and subscribed have cards of their own;
 * the other steps share a general one.
 */
import { reportStates } from '../../../../src/api/codes/new-houses'
import { notify } from '../../../common/chat/chat'
import { nameOf } from '../../../common/people/people'
import { on, timeText, type Doing } from '../../../core'
import { reportRow } from '../new-house.view'
import { subscriptionsOf, type Report, type ReportStatus } from '../new-houses'

/** What each state is called, and what it waits for. */
const states: Record<ReportStatus, [name: string, next?: string]> = {
  [reportStates.filed]: ['待响应', '待确认'],
  [reportStates.received]: ['待确认', '确认报备是否有效'],
  [reportStates.valid]: ['报备成功', '待到访'],
  [reportStates.invalid]: ['报备无效'],
  [reportStates.visited]: ['已到访', '待认购'],
  [reportStates.notVisited]: ['未到访'],
  [reportStates.subscribed]: ['已认购', '待签约'],
  [reportStates.notInterested]: ['客户无意向'],
  [reportStates.signed]: ['已签约', '待回款'],
  [reportStates.partlyPaid]: ['部分回款', '待全额回款'],
  [reportStates.paid]: ['已全额回款'],
}

type Card = 'report' | 'submitReport' | 'submitOk' | 'subscription'

/** The agent hears what the staff did, the report officer what the agent did. */
function tellOtherSide(card: Card, title: string, { report, by, now }: Doing & { report: Report }): void {
  const { id, newHouseName, customerName, customerPhone, agentName, visitTime } = reportRow(report)
  // States that wait for nothing, such as invalid or paid, leave nextStatus undefined.
  const [status, nextStatus] = states[report.status]
  // The last subscription in the list speaks for the report; before the first one there is no
  // price.
  const bought = subscriptionsOf(id).at(-1)
  // partnerName is the second entry of the split, so a third partner goes unnamed.
  const fields = {
    id,
    reportId: id,
    newHouseName,
    easteName: newHouseName,
    customerName,
    customerPhone,
    agentName,
    visitTime,
    status,
    nextStatus,
    totalPrice: bought?.totalPrice,
    partnerName: nameOf(bought?.partner[1]?.employeeId),
  }
  // Whoever is not the agent counts as staff here: if a third person acts, the agent is told and
  // the officer is not.
  notify(by === report.employeeId ? report.spoterInitialId : report.employeeId, { from: 'report', card, title, fields }, timeText(now))
}

on('report.filed', (filed) => tellOtherSide('report', '新的报备', filed))
on('report.rolledBack', (rolled) => tellOtherSide('submitReport', '报备已退回上一步', rolled))
on('report.step', (step) => {
  if (step.report.status === reportStates.visited) tellOtherSide('submitOk', '到访已确认', step)
  else if (step.report.status === reportStates.subscribed) tellOtherSide('subscription', '客户已认购', step)
  else tellOtherSide('submitReport', '报备进度', step)
})
