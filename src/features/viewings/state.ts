/*
 * Holds what the viewing screens share: the tags for a viewing's state, the words for its trade
 * and the numbers of its house places. `stateTags` picks by status first and consults
 * `businessType` only for viewings that are done or not done.
 */
import { viewingOutcomes, viewingStates, viewingTrades } from '@/api/codes/viewings'
import { own } from '@/runtime/own'

export interface TakeLookStatus {
  STATUS: number | null
  /** Why it was not done, or whether it was rated. */
  businessType?: number | string | null
  prewarning?: number | string | boolean | null
}

/** A tag: its words and its colour. */
export type Tag = [text: string, look?: string]

const notDone = {
  [viewingOutcomes.cancelledByAgent]: '我取消',
  [viewingOutcomes.cancelledByCustomer]: '客户取消',
  [viewingOutcomes.timedOut]: '超时',
}
const done = { [viewingOutcomes.unrated]: '未评价', [viewingOutcomes.rated]: '已评价' }

export function stateTags({ STATUS, businessType, prewarning }: TakeLookStatus): Tag[] {
  const warning: Tag[] = prewarning ? [['快过期', 'red']] : []
  // The outcome may be a number or a string, so it is made a string before the lookup: 4 and "4"
  // both find 已评价. Null finds nothing.
  const rating = own(done, String(businessType))
  if (STATUS === viewingStates.toDo) return [...warning, ['待进行', 'gold']]
  if (STATUS === viewingStates.unconfirmed) return [...warning, ['客户未确认', 'blue']]
  // An unknown outcome still gets a tag here, and the expiry warning is left out.
  if (STATUS === viewingStates.notDone) return [[own(notDone, String(businessType)) ?? '未带看']]
  return STATUS === viewingStates.done && rating ? [[rating, 'green']] : []
}

export const trades = [
  { label: '求购', value: viewingTrades.buy },
  { label: '求租', value: viewingTrades.rent },
]
export const tradeWord = (trade: number | null) => (trade === viewingTrades.buy ? '求购' : '求租')

/**
 * `as const` keeps the literal numbers, from which the booking derives the keys `houseId1` to
 * `houseId5`.
 */
export const slotNumbers = [1, 2, 3, 4, 5] as const
