/*
 * Adds the answers of the new-house requests to the app-wide Replies interface, each under the
 * name of its request. It holds types alone: every import is a type import, so nothing here runs.
 * The shapes come from the feature's own modules and from neighbouring features, and a change to
 * one of them shows up as a type error wherever that answer is read.
 */
import type { PageReply } from '@/controls/lists/load'
import type { CommissionDistribution } from '@/features/deals'
import type { NewHouseRow } from '@/features/house-lists'
import type { Value } from '@/runtime/text/values'
import type { InvitationReward, Member, MiningDisc, Participation } from './campaigns/campaign'
import type { ReportProject } from './entry/report-entry'
import type { NewHousePlatform, VisualData } from './figures/chart-data'
import type { ChartableProject, FilledProject, NewHousePlatformDay, NewHouseVolume, PeriodFigures } from './figures/figures'
import type { TodayCounts, TodayReports } from './figures/today'
import type { NewHouseComment } from './project/news'
import type { Activity, NewHouse, Panorama, ProjectFile, ProjectNotes } from './project/project'
import type { UnitTypeGroup } from './project/unit-types'
import type { NewHouseReport, ReportDeal, ReportRow } from './reports/report'
import type { ReportSubscription } from './reports/subscription'
import type { CommissionTerms } from './steps/commission-parts'

/**
 * Merges into the existing interface instead of replacing it. A name that is declared elsewhere in
 * Replies with another type is a compile error.
 */
declare module '@/api/replies' {
  interface Replies {
    // Projects
    getNewHouseForAgent: (NewHouse & ReportProject) | null
    /**
     * Both the answer and its list can be null, so a reader has to allow for either.
     */
    getNewHouseByBuildingTypeAndDistance: { list: NewHouseRow[] | null } | null
    /**
     * Asked for apart from the project, so they can arrive after it; galleryOf puts them before
     * the pictures.
     */
    getAerialPhotographyRecord: Panorama[] | null
    /**
     * The groups come without the one that holds them all, which withAll adds.
     */
    newModel: UnitTypeGroup[] | null
    getDynamic: Record<'reportCount' | 'visitCount' | 'dealCount', number | null> | null
    getNewHouseCommentList: Page<NewHouseComment> | null
    getNewHouseFile: ProjectFile[] | null
    getNewHouseActivity: Activity[] | null
    getNewHouseCommissionInfo: ProjectNotes | null

    // Reports and what comes of them
    getNewHouseForReport: { list: ReportProject[] | null } | null
    getReportList: PageReply<ReportRow>
    getReportDetailById: NewHouseReport | null
    getSuperiorPhone: string[] | null
    getReportAndReportSubscriptionByReportId: ReportSubscription[] | null
    /**
     * Declared without null, unlike the report's detail above, so the compiler asks for no check.
     */
    getReportSubscriptionDetailById: ReportSubscription
    /**
     * The keys are open, and the list under a key can be null.
     */
    previewDivideInto: Record<string, CommissionDistribution[] | null> | null
    getNewHouseCommissionRatio: CommissionTerms | null
    getTransactionReportByReportId: ReportDeal[] | null

    // Campaigns
    getMiningDiscList: { list: { list: MiningDisc[] | null } | null; num: number | null } | null
    getMiningDiscListForAgent: PageReply<MiningDisc>
    getEmployeeMiningDiscFlag: boolean | null
    getNewMiningDiscRecordList: Participation[] | null
    getMiningDiscEmployeeList: PageReply<Member>
    getFreeEmployeeMiningDiscList: InvitationReward | null
    getTotalInvite: Record<'totalNum' | 'totalAmount', Value> | null

    // Figures
    getNewHouseForFill: PageReply<FilledProject>
    getNewHousePlatFormData: PeriodFigures | null
    /**
     * Rows can lack their id and counts, as a platform has none before its day is saved.
     */
    getNewHousePlatFormDataByDay: NewHousePlatformDay[] | null
    getBuildTypeCount: NewHouseVolume[] | null
    getTodayNewHouseData: TodayCounts | null
    /**
     * Holds one list for each listed step, once for the project and once for all projects; each
     * can be null.
     */
    getTodayNewHouseDataDetailList: TodayReports | null
    getNewHouseByCityId: ChartableProject[] | null
    getNewHousePlatformByCityId: NewHousePlatform[] | null
    /**
     * Its three parts can be null independently of each other, which the functions in chart-data
     * allow for.
     */
    getVisualDataForLine: VisualData | null
  }
}
