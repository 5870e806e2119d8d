import { api, Refusal } from '@/api'
import { reportStates } from '@/api/codes/new-houses'
import type { StoredFile } from '@/api/uploads'
import type { Value } from '@/runtime/text/values'
import type { WorkRuleTexts } from '../project/project'

/** A customer's report to a project, as the list answers it. */
export interface ReportRow extends Record<
  | 'customerName'
  | 'customerPhone'
  | 'newHouseName'
  | 'visitTime'
  | 'submitTime'
  | 'feedbackRemark'
  | 'visitEvidencePath'
  | 'reportTermOfValidityType',
  string | null
> {
  id: number
  status: number | null
  hourCount: number | null
  generateStatus: number | null
  /** Some evidence was turned down. */
  rejectType: Value
  completionPhoneFlag: Value | boolean
  /** Minutes until the answer is due. */
  reportTime: Value
}

/** A deal report that was made of a customer's report. */
export type ReportDeal = { id: number } & Record<'transactionNo' | 'totalCommission' | 'costStatus', Value>

export type PhotoList =
  | 'purchaseEvidencePathList'
  | 'posUrlList'
  | 'receiptUrlList'
  | 'signEvidencePathList'
  | 'visitEvidencePathList'
  | 'watermarkPhotoPathList'
  | 'feedbackEvidencePathList'

export type Photos = Record<PhotoList, StoredFile[] | null>

type Texts =
  | `${'confirm' | 'confirmVisit' | 'confirmIntention'}${'Time' | 'Remark'}`
  | 'feedbackTime'
  | 'signTime'
  | 'customerSex'
  | 'newCustomerName'
  | 'newCustomerPhone'
  | 'customerSource'
  | 'propertyConsultant'
  | 'agentRemark'
  | 'agentArea'
  | 'agentName'
  | 'agentPhoneNumber'
  | 'deptName'
  | 'store'
  | 'company'
  | 'reportPhoneRule'
  | 'platformType'
  | 'purchaseDate'
  | 'dealPropertyConsultant'
  | 'partner'

/** The same as its detail answers it. Several customers are joined by ",". */
export interface NewHouseReport extends ReportRow, Photos, WorkRuleTexts, Record<Texts, string | null> {
  newHouseId: number
  cityId: number
  employeeId: number
  spoterInitialId: number | null
  mangerList: { id: number; type: number | null; name?: string | null; url?: string | null; phoneNumber: string | null }[] | null
  accompany: boolean | null
  /** The kinds of evidence that have to be handed in anew. */
  photoType: Value[] | string | null
  receivedCommission?: Value
  receivePartKickbacksRemark?: string | null
  commissionTotal: Value
}

export const reportFailed = '获取报备详情失败'

export async function loadReport(id: Value): Promise<NewHouseReport> {
  const { data } = await api.getReportDetailById({ id })
  if (!data) throw new Refusal(reportFailed, 0)
  return data
}

export const isSigned = ({ status }: Pick<ReportRow, 'status'>): boolean => Number(status) >= reportStates.signed
export const hasBought = (report: Pick<ReportRow, 'status'>): boolean => report.status === reportStates.subscribed || isSigned(report)

/** What somebody is to a report. */
export interface Viewer {
  isAgent: boolean
  isStaff: boolean
}

export const viewerOf = ({ employeeId, mangerList }: NewHouseReport, me: Value): Viewer => ({
  isAgent: Number(employeeId) === Number(me),
  isStaff: Boolean(mangerList?.some(({ id }) => Number(id) === Number(me))),
})
