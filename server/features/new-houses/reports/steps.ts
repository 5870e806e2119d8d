/*
 * Moves a report along its states when a call asks for it. The call is a rollback, a signing or a
 * step of the table `steps`, and each way first finds the report for the role that may act. A step
 * then tests the state it starts from, lets `take` check and keep what was sent, and moves the
 * report last, so a refusal leaves the state alone. Signing works on one subscription of the
 * report and ends with `settle`.
 */
import { evidenceTypes, reportStates } from '../../../../src/api/codes/new-houses'
import { sentPhotos } from '../../../common/files/files'
import { employees } from '../../../common/people/people'
import { answer, refuse, type Call } from '../../../core'
import { subscriptionsOf, type Report, type ReportStatus } from '../new-houses'
import { moveReport, rollBack, signSubscription, takenBefore } from '../report-work'
import { askedReport, askedSubscription, hasBought, reportFor, type Role } from './access'
import { addEvidence, photosOf } from './evidence'
import { receiveAll, receivePart, settle } from './payments'
import { refuseIfTaken } from './subscriptions'

const { filed, received, valid, invalid, visited, notVisited, subscribed, notInterested, signed, partlyPaid, paid } = reportStates

interface Step {
  from: ReportStatus[]
  by: Role
  /** Refuses what the step can't do without, and then keeps what came along. */
  take?: (report: Report, call: Call) => void
}

const answerWithPhotos = (report: Report, call: Call) =>
  addEvidence(report, 'feedback', sentPhotos(call, call.list('signEvidenceUrls'), photosOf(report)))

/** The visit sheet comes along, or was linked before. Only one that comes along can stand in for the staff's answer. */
function visit(report: Report, call: Call): void {
  const sheets = sentPhotos(call, call.list('signEvidenceUrls'), photosOf(report))
  // From `received` a sheet must come with this very call: one linked earlier is enough only once
  // the report is `valid`.
  if (!sheets.length && report.status === received) refuse('该报备还未确认有效')
  const taken = takenBefore(report, call.now)
  if (taken) refuse(taken)
  if (!sheets.length && !report.evidence[evidenceTypes.visitSheet]?.length) refuse('请上传带看单')
  addEvidence(report, evidenceTypes.visitSheet, sheets)
  // An empty visit time keeps the one before, but an employee who isn't found clears the one
  // before.
  report.visitTime = call.day('visitTime') || report.visitTime
  report.accompanyEmployeeId = employees.get(call.number('accompanyEmployeeId'))?.id
  if (call.text('accompany')) report.accompany = call.text('accompany') === 'true'
}

function subscribe({ id }: Report): void {
  const bought = subscriptionsOf(id)
  if (!bought.length) refuse('请先填写认购信息')
  // An entered room isn't held until its report comes to a purchase, so two visited reports can
  // both name it. The first to get here has it, and the other is refused.
  for (const { houseId } of bought) refuseIfTaken(houseId, id)
}

/**
 * `signed` has no entry, because `sign` handles it. `partlyPaid` may follow itself, for a further
 * payment.
 */
const steps: Partial<Record<number, Step>> = {
  [received]: { from: [filed], by: 'staff' },
  [valid]: { from: [received], by: 'staff', take: answerWithPhotos },
  [invalid]: { from: [received], by: 'staff', take: answerWithPhotos },
  [visited]: { from: [received, valid], by: 'agent', take: visit },
  [notVisited]: { from: [valid], by: 'agent' },
  [subscribed]: { from: [visited], by: 'agent', take: subscribe },
  [notInterested]: { from: [visited], by: 'agent' },
  [partlyPaid]: { from: [signed, partlyPaid, paid], by: 'staff', take: receivePart },
  [paid]: { from: [signed, partlyPaid], by: 'staff', take: receiveAll },
}

const outOfOrder = '报备状态已变更，请刷新后重试'

export function takeStep(call: Call, status: number): void {
  const step = steps[status] ?? refuse('没有这个报备状态')
  const report = askedReport(call, 'id', step.by)
  // An edited subscription says so once more.
  if (status === subscribed && report.status === subscribed) return
  if (!step.from.includes(report.status)) refuse(outOfOrder)
  step.take?.(report, call)
  // `subscribe` has refused a report without subscriptions, so the first one is there.
  const remark = status === subscribed ? subscriptionsOf(report.id)[0]!.confirmIntentionRemark : call.text('remark')
  moveReport(report, status as ReportStatus, remark, { by: call.me.id, now: call.now })
}

/**
 * A state without an entry can't be taken back. A visit goes back to `valid` even if it came
 * straight from `received`.
 */
const before: Partial<Record<ReportStatus, ReportStatus>> = {
  [valid]: received,
  [invalid]: received,
  [visited]: valid,
  [notVisited]: valid,
  [notInterested]: visited,
}

/** Whoever took a step can take it back. */
function stepBack(call: Call): void {
  const report = askedReport(call, 'id', 'party')
  const status = before[report.status] ?? refuse('当前状态不可回退')
  // The role depends on the state, so the report is found as 'party' first and then asked for
  // again: as 'agent' for a visit, as 'staff' for `valid`.
  reportFor(steps[report.status]!.by, report.id, call.me)
  if (status !== call.number('nextStatus')) refuse(outOfOrder)
  rollBack(report, status, { by: call.me.id, now: call.now })
}

/** Here `id` is the subscription's. */
function sign(call: Call): void {
  const { subscription, report } = askedSubscription(call, 'id', 'agent')
  const photos = sentPhotos(call, call.list('signEvidenceUrls'), photosOf(report))
  const time = call.day('signContractTime') || refuse('请填写签约时间')
  if (!hasBought(report)) refuse(outOfOrder)
  if (subscription.status === signed) refuse('该认购已签约')
  if (!photos.length) refuse('请上传签约合同')
  // The first change; the refusals above come before it.
  addEvidence(report, evidenceTypes.contract, photos)
  const doing = { by: call.me.id, now: call.now }
  signSubscription(subscription, time, doing)
  settle(report, doing)
}

answer({
  changeReportStatus(call) {
    // A rollback names its target in `nextStatus` too, so it has to be told apart first.
    if (call.text('type') === 'rollback') stepBack(call)
    else if (call.number('nextStatus') === signed) sign(call)
    else takeStep(call, call.number('nextStatus'))
  },
})
