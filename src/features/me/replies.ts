/*
 * Adds reply types for this feature's requests to the shared `Replies` interface, by declaration
 * merging and with no effect at run time. Each key is a request's name and its type is the `data`
 * that callers such as `loadLevel` read. Nearly every reply admits null, so callers choose their
 * own fallback. The imports also make this a module, which lets `declare module` extend the
 * existing one.
 */
import type { Reviewer, ApplyProcessStep } from '@/controls/reviews/process'
import type { FormerStore } from './changes/form'
import type { Named, Department } from './changes/lists'
import type { Member } from './members/members'
import type { StoredFigure } from './profile/badge-pictures'
import type { Account, Personal } from './profile/information'
import type { HousePointRule } from './stars/loads'
import type { AgentStar } from './stars/stars'

declare module '@/api/replies' {
  interface Replies {
    selectChildDepartment: { list: Department[] | null } | null
    becomingAFranchiseOwnerAgain: FormerStore[] | null
    findIndependenceToFreedom: number | null
    /**
     * One reviewer, several or none: a caller has to tell an array from a single object before
     * use.
     */
    findPositionReplacementApproveId: Reviewer | Reviewer[] | null
    getCityCompany: Named[] | null
    getHousePointsSettingByCityId: HousePointRule[] | null
    getLevel1ProcessId: ApplyProcessStep[] | null
    getNoWatermarkFigure: StoredFigure[] | null
    getShareholderFlag: boolean | null
    needCertificate: number | null
    searchEmployeeNameByDeptId: { children: Member[] | null } | null
    selectAllTeamListByDeptId: Department[] | null
    selectStoreManager: { storeName: string | null }[] | null
    findEmployeeScore: { list: { todayScore: number | null }[] | null } | null
    findEmployeeMessages: Personal | null
    loginMessage: Account | null
    findRole: AgentStar | null
    PromotionRecord: RoleChange[] | null
    getDeptNameByGroupId: FranchiseStoreRow[] | null
    getPointsRemunerationSettingByCityId: { list: PointsPayRule[] | null } | null
    /**
     * `loadWeekPoints` turns null into 0.
     */
    getFractionByDate: number | null
  }
}

/**
 * Only `typeId` is sure to be there; every other field needs a fallback when shown.
 */
export interface RoleChange {
  typeName: string | null
  typeId: number
  loginType: number | null
  loginTypeName: string | null
  num: number | null
}

export interface FranchiseStoreRow {
  id: number
  dept_name: string | null
  internship: number | null
  shop_keeper_name: string | null
  status: number | null
}

/**
 * Both keys are present, but either value may be null.
 */
type PointsPayRule = Record<'pointsStandard' | 'remunerationStandard', number | null>
