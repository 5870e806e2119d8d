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
  /** The number of a type. */
  type?: number | null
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

/** The listing's items of a type. */
export async function getReportedItems(houseId: number, type: number): Promise<ReportedItem[] | null | undefined> {
  return (await api.getReportedItems({ index: 1, pageSize: 999, type, houseId })).data?.list
}

/** The types of the city come in place of the items of 0. */
export async function getReportTypes(houseId: number): Promise<ReportType[] | undefined> {
  return (await getReportedItems(houseId, 0))?.map(({ filed, type }) => ({ filed, type: Number(type) }))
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
