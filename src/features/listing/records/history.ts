import { historyKinds } from '@/api/codes/listings'
import { own } from '@/runtime/own'

/** The kinds of a listing's history. The server keeps more, for other screens. */
const HouseRecordType = {
  [historyKinds.entry]: '录入',
  [historyKinds.verification]: '验真',
  [historyKinds.status]: '状态变更',
  [historyKinds.price]: '价格变更',
  [historyKinds.key]: '钥匙',
  [historyKinds.ownerPhone]: '业主号码变更',
  [historyKinds.soleAgency]: '单边代理',
  [historyKinds.phoneViewed]: '查看业主号码',
  [historyKinds.maintainer]: '维护人变更',
  [historyKinds.deal]: '房源成交',
  [historyKinds.survey]: '房源实勘',
}

export const allKinds = -1
const filterOrder: number[] = [
  historyKinds.entry,
  historyKinds.verification,
  historyKinds.status,
  historyKinds.price,
  historyKinds.key,
  historyKinds.soleAgency,
  historyKinds.deal,
  historyKinds.survey,
  historyKinds.ownerPhone,
  historyKinds.phoneViewed,
  historyKinds.maintainer,
]

export interface HouseRecord {
  houseRecordId: number
  type: number | null
  employeeName: string | null
  avatarUrl: string | null
  createTime: string | null
  houseRecord: string | null
  /** What a follow-up on an open day says, with the JSON text of the addresses of its pictures. */
  outShow: string | null
  url?: string | null
}

/** Records by the code of their kind. */
export type HistorySummary = Record<string, HouseRecord[] | null>

export const labelOf = (type: number | null): string => own(HouseRecordType, String(type)) ?? ''
export const isShown = ({ type }: HouseRecord): boolean => Number(type) !== historyKinds.openHouse

/** The first three records of each kind that the summary names. */
export const historyPages = (summary: HistorySummary): { label: string; records: HouseRecord[] }[] =>
  Object.entries(HouseRecordType).flatMap(([type, label]) => (type in summary ? { label, records: summary[type]?.slice(0, 3) ?? [] } : []))

export const kindChoices = [{ type: allKinds, label: '全部类型' }, ...filterOrder.map((type) => ({ type, label: labelOf(type) }))]

/** The chosen kinds after a tap on one, in the filter's order. 全部类型 sets all, and is set when all are. */
export function kindsAfter(types: number[], tapped: number): number[] {
  const all = [allKinds, ...filterOrder]
  if (tapped === allKinds) return types.includes(allKinds) ? [] : all
  const chosen = filterOrder.filter((type) => types.includes(type) !== (type === tapped))
  return chosen.length === filterOrder.length ? all : chosen
}
