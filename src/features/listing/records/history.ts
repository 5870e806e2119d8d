import { own } from '@/runtime/own'

/** The kinds of a listing's history. The server keeps more, for other screens. */
const HouseRecordType = {
  1: '录入',
  2: '验真',
  3: '状态变更',
  4: '价格变更',
  5: '钥匙',
  6: '业主号码变更',
  7: '单边代理',
  8: '查看业主号码',
  9: '维护人变更',
  10: '房源成交',
  11: '房源实勘',
}

export const allKinds = -1
const openHouseFeedback = 14
const filterOrder = [1, 2, 3, 4, 5, 7, 10, 11, 6, 8, 9]

export interface HouseRecord {
  type: number | null
  employeeName: string | null
  avatarUrl: string | null
  createTime: string | null
  houseRecord: string | null
}

/** Records by the code of their kind. */
export type HistorySummary = Record<string, HouseRecord[] | null>

export const labelOf = (type: number | null): string => own(HouseRecordType, String(type)) ?? ''
export const isShown = ({ type }: HouseRecord): boolean => Number(type) !== openHouseFeedback

/** The first three records of each kind that the summary names. */
export const historyPages = (summary: HistorySummary): { label: string; records: HouseRecord[] }[] =>
  Object.entries(HouseRecordType).flatMap(([type, label]) => (type in summary ? { label, records: summary[type]?.slice(0, 3) ?? [] } : []))

export const kindChoices = [{ type: allKinds, label: '全部类型' }, ...filterOrder.map((type) => ({ type, label: labelOf(type) }))]

/** The chosen kinds after a tap on one, in the filter's order. 全部类型 sets all, and is set when all are. */
export function toggled(types: number[], tapped: number): number[] {
  const all = [allKinds, ...filterOrder]
  if (tapped === allKinds) return types.includes(allKinds) ? [] : all
  const chosen = filterOrder.filter((type) => types.includes(type) !== (type === tapped))
  return chosen.length === filterOrder.length ? all : chosen
}
