import { api } from '@/api'
import { reportedParts } from '@/api/codes/listings'
import type { Value } from '@/runtime/text/values'

export interface ReportType {
  /** Its label. */
  filed: string | null
  type: number
}

export interface ReportedItem {
  /** Its key. */
  filed: string | null
  /** The caption of a picture. */
  filedType?: string | null
  /** Its picture or text. */
  score?: string | null
}

/** How the items of a type are shown. A type that is not here is reported as a whole. */
const looks: Record<number, 'picture' | 'score' | 'filed' | undefined> = {
  [reportedParts.pictures]: 'picture',
  [reportedParts.texts]: 'score',
  [reportedParts.followUps]: 'score',
  [reportedParts.facts]: 'filed',
  [reportedParts.tags]: 'filed',
}
export const itemLook = (type: ReportType | undefined) => type && looks[type.type]

/** The types of the city under 0, else the listing's items of a type. */
export async function getReportedItems<T>(houseId: number, type: number): Promise<T[] | null | undefined> {
  return (await api.getReportedItems<{ list: T[] | null } | null>({ index: 1, pageSize: 999, type, houseId })).data?.list
}

interface FalseReport {
  houseId: number
  type: ReportType
  items: ReportedItem[]
  reason: string
  evidenceIdList: Value[]
  firstApprovalId: Value
}

/** The approval splits both texts at ":", so there may be no other. */
const unsplit = (text: string) => text.replaceAll(':', '：')

export function reportBody({ houseId, type, items, reason, evidenceIdList, firstApprovalId }: FalseReport) {
  const informStr = itemLook(type) ? items.map(({ filed }) => filed).join() : (type.filed ?? '')
  return {
    reason: `${unsplit(reason)}:${evidenceIdList.join()}`,
    firstApprovalId: Number(firstApprovalId),
    type: `${houseId}:${unsplit(informStr)}:${type.type}`,
  }
}
