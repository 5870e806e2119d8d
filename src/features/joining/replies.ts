/*
 * Adds the replies of this feature's requests to the shared `Replies` interface by declaration
 * merging, so each entry is found under the name of the request. It holds types only and checks
 * nothing at run time: a reply of another shape gets through unnoticed. Null is spelled out
 * wherever it has to be handled, for a whole reply, a list in it or a single field.
 */
import type { Data } from '@/api'
import type { PageReply } from '@/controls/lists/load'
import type { AgentRecord } from './applying/agent/agent-form'
import type { PartyA } from './applying/franchisee/franchisee-form'
import type { Department, Named, Recruiter } from './applying/lists'
import type { LegalHalf, FranchiseHalf } from './store/franchise'

declare module '@/api/replies' {
  // A name that is also declared in another part of the interface must have the same type there,
  // or compilation fails.
  interface Replies {
    channelFranchisee: PageReply<Department>
    /**
     * Null can occur on two levels, the reply and its list, so both need a fallback before the
     * list is walked.
     */
    findNoAuthenticationFranchisee: { list: Data[] | null } | null
    getEmployeesByUuid: { list: AgentRecord[] | null } | null
    getMyIdCard: Record<'frontUrl' | 'backUrl', string | null> | null
    getRecruitAgentByTeam: PartyA | null
    getTeamAndRecruitAgent: (PartyA & { deptId?: number | null; deptName: string | null }) | null
    /** Pages of the signing service. */
    getCompanyVerifyUrl: string | null
    getAuthSignUrl: string | null
    getTerminationStatus: number | null
    joinTermination: { uninvoiced: string | null } | null
    /**
     * This reply and `myFranchiseeMessage` are the two halves that `useFranchise` merges into one
     * record.
     */
    legalMessage: LegalHalf | null
    myFranchiseeMessage: FranchiseHalf | null
    saveAlipayConfItem: string | null
    selectCertificateMaster: Named | null
    selectCityIdByDeptId: number | null
    selectContract: { endTime: string | null } | null
    whetherWhole: { masterId: number; masterName: string | null } | null
    findTeam: Page<{ teamId: number; teamName: string | null }> | null
    getEmployee: Page<Recruiter & { id: number }> | null
    getStoreByCity: Page<Department> | null
    getApprovalStatus: ApprovalStatus | null
    /**
     * The outer list, each `children` and each `label` can be null; only `value` is certain.
     */
    getSecondLevelCity: { children: { label: string | null; value: number }[] | null }[] | null
    getCommunity: FoundEstate[] | null
    easeAndSaleCertificationEcho: CentreApplicant | null
    selectRecruitmentIncentiveRecord: RecruitReward[] | null
    selectCertificateList: PageReply<CertificateSignUp>
  }
}

export interface RecruitReward {
  recruitId: number
  recruitName: string | null
  punchInSum: number | null
  createTimeString: string | null
  amountOfReward: number | null
  status: number | null
}

export interface CertificateSignUp {
  id: number
  name: string | null
  telPhone: string | null
  idCard: string | null
  createTime: string | null
  status: number | null
}

/**
 * `chooseRole` hands this to the status box. A null reply means that there is nothing to show, and
 * the form opens at once.
 */
export interface ApprovalStatus {
  type: string | null
  approvalName: string | null
  /** The reviewer's. */
  phoneNumber: string | null
  /** One of `joiningStates`. */
  approval_status: number | null
}

export interface FoundEstate {
  id: number
  areaName: string | null
  NAME: string | null
}

/**
 * The keys differ from those of the request `easeAndSaleCertification`, which has `idCardFront`
 * and `idCardBack` for instance, so an echoed record can't be sent back as it is.
 */
type CentreApplicant = Record<'cityName' | 'deptName' | 'recruitmentAgent' | 'fontUrl' | 'backUrl' | 'phoneNumber', string | null> &
  Record<'name' | 'idCard' | 'gender' | 'nationality', string | null> & {
    estateName: string[] | null
    stockId?: number | null
  }
