import { api } from '@/api'

export interface ClockedDay {
  shiftTime: string | null
  closingTime: string | null
  /** The photos of the two punches. */
  url1: string | null
  url2: string | null
}

/** The recruit behind an application for a recruitment reward. */
export interface RecruitmentAuditDetail {
  joinTime: string | null
  deptInfo: string | null
  /** Days on which he clocked in. */
  PunchIn: number | null
  /** The invoice. */
  fileView: string[] | null
  workRecords: ClockedDay[] | null
}

export const loadRecruit = async (processId: string) => (await api.selectRecruitmentAuditDetails({ processId })).data
