/*
 * Tells how far a deal has come: which steps its kind goes through, which one is current, and what
 * its card says of the step and of the user's own share. The tables pair `status` with
 * `detailStatus`. A detail picks its table through `stepsOf` and its place through `currentStep`,
 * while a card looks its label up directly. `confirmedAtStep` divides the reports between two ways
 * of labelling and confirming.
 */
import { changingSplit, confirmations, confirmedAtStep, dealStages, dealStates, shareConfirmations } from '@/api/codes/deals'
import { isOfKind, type TransactionReport } from './report'

/** The steps of a report, by its pair of `status` and `detailStatus`. */
export type Step = readonly [status: number, detailStatus: number, label: string]

const { unpaid, toSubmit, toSign, underWay, settled } = dealStates
const { begun, collecting, collectionReview, transfer, confirming, toPay, payoutReview, paying, paid } = dealStages

/**
 * The common end of every table but the short rental's.
 */
const payout: Step[] = [
  [underWay, payoutReview, '付款审批'],
  [underWay, paying, '财务打款'],
  [underWay, paid, '已结部分佣'],
  [settled, paid, '已结全佣'],
]
const collection: Step[] = [
  [toSubmit, begun, '待提交'],
  [underWay, collecting, '待收款'],
  [underWay, collectionReview, '收款审批'],
]
const transferring: Step = [underWay, transfer, '待过户']
const awaitingSharers: Step = [underWay, confirming, '待分成人确认']
const awaitingPayout: Step = [underWay, toPay, '待付款']
/** The same step, as the detail by sides calls it. */
const awaitingMoney: Step = [underWay, toPay, '待收款']

const newHouse: Step[] = [
  [toSubmit, begun, '未审核'],
  [toSign, begun, '待签约'],
  [underWay, begun, '待开票'],
  [underWay, collecting, '待回款'],
  [underWay, collectionReview, '收款审批'],
  awaitingPayout,
  ...payout,
]
const secondHand = (bySides: boolean): Step[] => [
  ...collection,
  transferring,
  awaitingSharers,
  bySides ? awaitingMoney : awaitingPayout,
  ...payout,
]
/**
 * By sides the sharers confirm before the money is awaited, otherwise after. The order matters for
 * display alone, since a step is found by its pair.
 */
const longRental = (bySides: boolean): Step[] => [
  ...collection,
  ...(bySides ? [awaitingSharers, awaitingMoney] : [awaitingPayout, awaitingSharers]),
  ...payout,
]
const shortRental: Step[] = [
  [unpaid, begun, '待收款'],
  [settled, paid, '已结全佣'],
]

export type Lease = Pick<TransactionReport, 'totalCommission' | 'rentMoney'>

/** The steps that a detail shows. A rental's are known once its `lease` is. */
export function stepsOf(report: TransactionReport, bySides: boolean, lease?: Lease | null): Step[] {
  if (isOfKind(report, 'newHouse', 'reward')) return newHouse
  if (isOfKind(report, 'secondHand') || (bySides && isOfKind(report, 'finance'))) return secondHand(bySides)
  // A rental without its lease, finance not by sides and decoration end here, so callers must cope
  // with an empty list.
  if (!isOfKind(report, 'rental') || !lease) return []
  // The figures may be strings, hence `Number`. An undefined one gives NaN, which makes the
  // comparison false and picks the short list.
  return Number(lease.totalCommission) < Number(lease.rentMoney) ? longRental(bySides) : shortRental
}

/**
 * Strict on both codes: a missing or null one matches no step.
 */
const standsAt =
  (report: TransactionReport) =>
  ([status, detailStatus]: Step) =>
    report.status === status && report.detailStatus === detailStatus

/** The first step where none is the report's. */
export const currentStep = (steps: Step[], report: TransactionReport): number => Math.max(0, steps.findLastIndex(standsAt(report)))

export const isVoided = ({ status }: TransactionReport): boolean => status === dealStates.voided

/**
 * Keyed by labels from the tables above: a label renamed there must be renamed here, or the card
 * shows it unchanged.
 */
const onNewHouseCards: Record<string, string> = { 收款审批: '收款审批中', 付款审批: '付款审批中', 财务打款: '待打款' }

/** What its card says of a report's step; "" of one that it doesn't know. */
export function cardLabel(report: TransactionReport): string {
  const labelIn = (steps: Step[], at = report) => steps.find(standsAt(at))?.[2] ?? ''
  // No lease is asked for here, so a rental is looked up in the long list whatever its commission.
  if (confirmedAtStep(report)) return labelIn(isOfKind(report, 'rental') ? longRental(false) : secondHand(false))
  if (report.auditStatus === changingSplit) return '业绩变更中'
  // Before `underWay` the table has steps at `begun` alone, so the finer stage is set aside: 20/10
  // still gives 待签约.
  const label = labelIn(newHouse, Number(report.status) < dealStates.underWay ? { ...report, detailStatus: begun } : report)
  return onNewHouseCards[label] ?? label
}

/** What its card says of the user's own share. */
export function cardBadge(report: TransactionReport): '已确认' | '待我确认' | '' {
  const [status, detailStatus] = [Number(report.status), Number(report.detailStatus)]
  const badge = (confirmed: boolean, awaited: boolean) => (confirmed ? '已确认' : awaited ? '待我确认' : '')
  // A given confirmation shows at any step, an awaited one only from `underWay` on. Voided reports
  // need their own test because their code, 1000, is above that of `underWay`, 30.
  if (!confirmedAtStep(report))
    return badge(
      report.shareConfirmation === shareConfirmations.given,
      report.shareConfirmation === shareConfirmations.awaited && status >= dealStates.underWay && !isVoided(report),
    )
  if (status !== dealStates.underWay || detailStatus < dealStages.confirming) return ''
  // 已确认 stays through the later stages, but 待我确认 is gone once the confirming stage is past, as at
  // 30/35.
  return badge(
    report.confirmFlag === confirmations.given,
    report.confirmFlag === confirmations.awaited && detailStatus === dealStages.confirming,
  )
}
