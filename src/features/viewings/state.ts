import { own } from '@/runtime/own'

export interface TakeLookStatus {
  /** 1 to do, 11 not confirmed by the customer, 21 done, 22 not done */
  STATUS: number | null
  /** Why it was not done, or whether it was rated. */
  businessType?: number | string | null
  prewarning?: number | string | boolean | null
}

/** A tag: its words and its colour. */
export type Tag = [text: string, look?: string]

const notDone = { 0: '我取消', 1: '客户取消', 2: '超时' }
const done = { 3: '未评价', 4: '已评价' }

export function stateTags({ STATUS, businessType, prewarning }: TakeLookStatus): Tag[] {
  const warning: Tag[] = prewarning ? [['快过期', 'red']] : []
  const rating = own(done, String(businessType))
  if (STATUS === 1) return [...warning, ['待进行', 'gold']]
  if (STATUS === 11) return [...warning, ['客户未确认', 'blue']]
  if (STATUS === 22) return [[own(notDone, String(businessType)) ?? '未带看']]
  return STATUS === 21 && rating ? [[rating, 'green']] : []
}

/** A viewing counts the other way round than a customer does. */
export const trades = [
  { label: '求购', value: 1 },
  { label: '求租', value: 2 },
]
export const tradeWord = (trade: number | null) => (trade === 1 ? '求购' : '求租')

export const slotNumbers = [1, 2, 3, 4, 5] as const
