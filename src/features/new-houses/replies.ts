import type { PageReply } from '@/controls/lists/load'
import type { CommissionDistribution } from '@/features/deals'
import type { NewHouseRow } from '@/features/house-lists'
import type { Value } from '@/runtime/text/values'
import type { MiningDisc, Participation } from './campaigns/campaign'
import type { ReportProject } from './entry/report-entry'
import type { NewHouseVolume } from './figures/figures'
import type { NewHouseComment } from './project/news'
import type { NewHouse, Panorama } from './project/project'
import type { UnitTypeGroup } from './project/unit-types'
import type { NewHouseReport, ReportRow } from './reports/report'
import type { ReportSubscription } from './reports/subscription'
import type { CommissionTerms } from './steps/commission-parts'

declare module '@/api/replies' {
  interface Replies {
    getAerialPhotographyRecord: Panorama[] | null
    getBuildTypeCount: NewHouseVolume[] | null
    getDynamic: Record<'reportCount' | 'visitCount' | 'dealCount', number | null> | null
    getEmployeeMiningDiscFlag: boolean | null
    getMiningDiscList: { list: { list: MiningDisc[] | null } | null; num: number | null } | null
    getMiningDiscListForAgent: PageReply<MiningDisc>
    getNewHouseCommissionRatio: CommissionTerms | null
    getNewHouseForReport: { list: ReportProject[] | null } | null
    getNewMiningDiscRecordList: Participation[] | null
    getReportAndReportSubscriptionByReportId: ReportSubscription[] | null
    getReportDetailById: NewHouseReport | null
    getReportList: PageReply<ReportRow>
    getReportSubscriptionDetailById: ReportSubscription
    getSuperiorPhone: string[] | null
    getTotalInvite: Record<'totalNum' | 'totalAmount', Value> | null
    newModel: UnitTypeGroup[] | null
    previewDivideInto: Record<string, CommissionDistribution[] | null> | null
    getNewHouseCommentList: Page<NewHouseComment> | null
    getNewHouseForAgent: (NewHouse & ReportProject) | null
    getNewHouseByBuildingTypeAndDistance: { list: NewHouseRow[] | null } | null
  }
}
