/*
 * Runs tables of deal kinds and status pairs through the steps, the card's texts and the detail's
 * bottom bar. A pair is written as `status/detailStatus`, which `at` turns into a report. The
 * cases hold the codes as plain numbers, so a changed code shows up here too.
 */
import { expect, test } from 'vitest'
import { actionsOf, awaitsChannelInvoice } from './detail/face'
import type { TransactionReport } from './report'
import { cardBadge, cardLabel, currentStep, stepsOf } from './steps'

const at = (dealType: number, pair: string, facts: Partial<TransactionReport> = {}): TransactionReport => {
  const [status, detailStatus] = pair.split('/').map(Number)
  return { id: 1, dealType, status, detailStatus, ...facts }
}
const long = { totalCommission: 900, rentMoney: 1000 }

// Finance has steps only by sides, decoration none, and a rental none until its lease is known.
// 1000 against 900 makes a short rental only when compared as numbers: as strings, "1000" sorts
// before "900". A pair outside the list, as 30/20 in a short rental, falls back to the first step.
test.each([
  [at(1, '30/35'), false, undefined, '待付款', 10],
  [at(6, '30/35'), true, undefined, '待付款', 10],
  [at(2, '30/35'), false, undefined, '待付款', 10],
  [at(4, '30/35'), true, undefined, '待收款', 10],
  [at(4, '30/35'), false, undefined, undefined, 0],
  [at(5, '30/35'), true, undefined, undefined, 0],
  [at(3, '30/20'), false, long, '收款审批', 9],
  [at(3, '30/20'), false, undefined, undefined, 0],
  [at(3, '30/20'), false, { totalCommission: '1000', rentMoney: '1000' }, '待收款', 2],
  [at(3, '40/60'), true, { totalCommission: '1000', rentMoney: '900' }, '已结全佣', 2],
])('the current step of %j, by sides %s', (report, bySides, lease, label, count) => {
  const steps = stepsOf(report, bySides, lease)
  expect([steps[currentStep(steps, report)]?.[2], steps.length]).toEqual([label, count])
})

// The two confirmations count in opposite ways: `shareConfirmation` 0 is confirmed and 1 awaited,
// `confirmFlag` 1 is confirmed and 0 awaited. `auditStatus` 5 replaces the label for kind 1, but
// not for kind 3.
test.each([
  [at(1, '20/10'), '待签约', ''],
  [at(5, '30/50', { shareConfirmation: 1 }), '待打款', '待我确认'],
  [at(1, '10/0', { shareConfirmation: 0, auditStatus: 5 }), '业绩变更中', '已确认'],
  [at(6, '20/0', { shareConfirmation: 1 }), '待签约', ''],
  [at(3, '30/30', { confirmFlag: 0, auditStatus: 5 }), '待分成人确认', '待我确认'],
  [at(3, '30/35', { confirmFlag: 0 }), '待付款', ''],
  [at(4, '30/40', { confirmFlag: 1 }), '付款审批', '已确认'],
  [at(2, '40/60', { confirmFlag: 1 }), '已结全佣', ''],
  [at(2, '1000/30', { confirmFlag: 0 }), '', ''],
  [at(1, '1000/10', { shareConfirmation: 1 }), '', ''],
])('the card of %j', (report, label, badge) => {
  expect([cardLabel(report), cardBadge(report)]).toEqual([label, badge])
})

// The last column is what the bar offers, in a fixed order. Whose phone it is hangs on the kind
// and `bySides` together: kind 4 gives the examiner by sides and the project otherwise, while kind
// 1 gives the project either way.
test.each([
  [at(1, '40/60'), false, 4.99, 'project object confirm ratios'],
  [at(1, '1000/10'), false, 0, 'project'],
  [at(2, '1000/30'), true, 0, 'examiner'],
  [at(1, '20/0'), false, 5, 'project object'],
  [at(1, '20/0'), false, undefined, 'project object'],
  [at(4, '30/10'), false, 0, 'project object confirm ratios'],
  [at(4, '30/10'), true, 0, 'examiner object'],
  [at(3, '30/30'), false, 0, 'examiner object confirm'],
  [at(3, '30/60'), false, 0, 'examiner object'],
  [at(3, '40/60'), false, 0, 'examiner object'],
  [at(1, '30/40', { costStatus: 3 }), true, 0, 'project object confirm'],
  [at(3, '30/40', { costStatus: 5 }), false, 0, 'invoice'],
  [at(3, '30/40', { costStatus: 2 }), false, 0, 'examiner object'],
])('the bottom bar of %j, by sides %s, with %s received', (facts, bySides, received, offered) => {
  const [report, face] = [
    { ...facts, commissionExaminePhone: 'examiner', transactionPhoneNumber: 'project' },
    { bySides, feeRule: true },
  ]
  const { phone, objectable, confirmable, ratiosChangeable } = actionsOf(report, face, received)
  const actions = [phone, objectable && 'object', confirmable && 'confirm', ratiosChangeable && 'ratios']
  // An awaited invoice takes the place of the whole bar, whatever `actionsOf` says.
  const bar = awaitsChannelInvoice(report, face) ? ['invoice'] : actions
  expect(bar.filter(Boolean).join(' ')).toBe(offered)
})
