/*
 * Loads the split of a report and turns the answers into cards of one common form. By sides there
 * is one part; otherwise the platform fee and the sharers are separate parts, so that one can fail
 * with its own message while the other is shown.
 */
import { api } from '@/api'
import { reasonOr, type Failure, type Loaded } from '@/controls/lists/load'
import { usePart } from '../use-part'
import type { Face } from './face'
import { platformCard, sharerCards, sideCards, type SplitCard } from './split-cards'

/** A part of a report's split that is loaded by itself. */
export type SplitPart = Loaded<{ cards: SplitCard[] } | undefined>

/**
 * The cards are wrapped as `data` again because `usePart` expects the shape of an answer.
 */
const useCards = <T>(ask: () => Promise<{ data: T }>, cardsOf: (data: T) => SplitCard[], failed: Failure): SplitPart =>
  usePart(async () => ({ data: { cards: cardsOf((await ask()).data) } }), { failed })

export function useSplit(transactionReportId: number, face: Face): SplitPart[] {
  const about = { transactionReportId }
  if (face.bySides) return [useCards(() => api.getCommissionDistributionListByTenant(about), sideCards, reasonOr('出错了'))]
  return [
    useCards(
      () => api.getCommissionDistributionPublicList(about),
      (data) => platformCard(data?.[0]?.commissionDistributionPublic, face.feeRule),
      '获取公共业绩分成失败',
    ),
    useCards(() => api.getCommissionListForAgent(about), sharerCards, '获取业绩分成失败'),
  ]
}
