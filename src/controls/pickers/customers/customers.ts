import { customerTrades } from '@/api/codes/customers'

/** A customer as the server lists him to be chosen; there is more in the record. */
export interface CustomerChoice {
  /** Missing when his name was only typed. */
  id?: number
  name: string | null
  phoneNumber?: string | null
  gender?: string | null
  grade?: string | null
  trade?: number | string | null
  status?: number | '' | null
  usage?: string | null
  /** ㎡ */
  intentionArea?: string | null
  /** 万元 of a purchase, yuan a month of a rental. */
  intentionPrice?: number | string | null
  intentionAddress?: string | null
  source?: string | null
  enterTime?: string | null
}

const statusNames = ['有效', '预定', '已购', '已租', '我购', '我租', '暂缓', '未知']

export const statusName = (status: number | ''): string => (status ? (statusNames[status - 1] ?? '无效') : '')
/** Some lists answer the word itself. */
export const tradeName = (trade: number | string): string =>
  Number(trade) ? (Number(trade) === customerTrades.buy ? '求购' : '求租') : String(trade || '')
export const gradeName = (grade: string): string => (grade ? `${grade}级` : '')
