/*
 * Gives the replies of this area's operations their types, by adding them to the `Replies`
 * interface of the api. Nothing here runs. Shapes that a feature works with are imported from
 * beside the code that reads them, and the rest are declared below. `Gaps` wraps the fields that
 * may not come, so readers have to allow for their absence; a field outside it, mostly an id, is
 * relied on.
 */
import type { Department } from '@/controls/figures/department'
import type { PageReply } from '@/controls/lists/load'
import type { Gaps } from '@/runtime/text/values'
import type { DayRecord } from './attendance/punches'
import type { AttendanceReply, Attendance } from './attendance/summary'
import type { Member } from './figures'
import type { Trend } from './hub/sections'
import type { Figures, Recruited } from './mine/cards'
import type { PointsReply, WorkPointEmployeeRow, Compliance, StarChangeRecord } from './points/points'
import type { Colleague } from './staff/colleagues'
import type { Growth } from './staff/growth'

/**
 * This adds to the existing module instead of declaring a new one, because the file has imports of
 * its own.
 */
declare module '@/api/replies' {
  // Interfaces of one name merge, which a type alias can't do. A key that is already there with
  // another type is a compile error.
  interface Replies {
    /**
     * The operations of four cards in `mine/cards` share this loose record; which fields matter is
     * written in each card's `figures`.
     */
    selectPersonalCommission: Figures | null
    employeeOperationData: Figures | null
    getEmployeeReportNum: Figures | null
    getCustomerByEmployee: Figures | null
    /**
     * The keys of these records are periods, not fixed field names; `periodsIn` lays them out as
     * pairs.
     */
    queryHousingData: Trend | null
    queryCustomerSourceData: Trend | null
    queryLeDonationData: Trend | null
    queryWorkPointData: Gaps<{ housingResource: Standing; passengerSource: Standing }> | null
    queryAttendanceData: Gaps<{ normal: number; unNormal: number }> | null
    acquireDeptAddNum: Record<string, number | null>[] | null
    getAgentWorkAttendRecord: DayRecord[] | null
    getWorkAttendanceTotal: AttendanceReply
    getWorkAttendanceUnqualifiedAgent: PageReply<Member>
    queryChildDeptInfo: Department[] | null
    queryRecruitment: Recruited[] | null
    /**
     * An array for departments, an object for agents: `summaryOf` in `points` tells them apart
     * with `Array.isArray`. Null is already part of the type.
     */
    queryScoreInformation: PointsReply
    unqualifiedAgent: PageReply<WorkPointEmployeeRow>
    /**
     * The same shape as `getFractionTotal` but for the name of the rate, `rate` here and `yield`
     * there. `rateChart` takes a function for the rate, so either fits.
     */
    workAttendanceTotalStatistics: Gaps<{ date: string; rate: number }>[] | null
    /** Somebody's points, one by one. */
    findFractionSituation: Page<
      { id: number } & Gaps<{ fraction: number; fractionName: string; startTime: string; message: string }>
    > | null
    teamFractionMessage: TeamScoreDetail | null
    getTeam: PageReply<ScoredTeam>
    getFractionRecordByDate: PageReply<DatedPoints>
    employeeDataSearch: PageReply<FoundColleague>
    employeeDataChangeRecord: PageReply<ChangedColleague>
    findTypeEmployeeData: PageReply<StorePerson>
    /**
     * The total stands beside the page of records, so it can be had without adding up any page.
     */
    getAgentFractionMessage: { fractionScore: number | null; fractionRecord: PageReply<EarnedPoints> } | null
    getTeamFractionRanking: TeamScoreRow[] | null
    /** Somebody's stars, as they went up and down. */
    findMessage: PageReply<StarChangeRecord>
    getDataForEmployee: AddedCustomer[] | null
    /** A page of each list by the list's name. */
    queryRecruitmentRecord: Record<string, PageReply<Recruit>> | null
    getFractionTotal: Gaps<{ date: string; yield: number }>[] | null
    personnelIncrementChart: Growth | null
  }
}

/** How many people meet a standard. */
export type Standing = Gaps<{ stand: number; unStand: number }>

/** A person, a franchise store or a team. `masterId` is the recruiter's name. */
export type Recruit = Gaps<
  Record<'avatarId' | 'empName' | 'masterId' | 'joinDate' | 'phoneNumber' | 'deptName' | 'teamName' | 'createTime', string> &
    Record<'roleType' | 'star', number>
>

/** A customer who was entered, or whom a house was shown to. */
export type AddedCustomer = Gaps<
  Record<'name' | 'trade' | 'grade' | 'phoneNumber' | 'enterTime' | 'newHouseName', string> & { status: number }
>

/**
 * Each part of the score is an object that may itself be missing, so go through it with `?.`
 * before reading a number. The part's own score lies among the counts that explain it.
 */
export type TeamScoreDetail = Gaps<{
  totalScore: number
  fractionMessage: Compliance & Gaps<{ fractionScore: number }>
  workAttendanceMessage: Attendance & Gaps<{ workAttendanceScore: number }>
  /**
   * Those who fell short are `unQualified` here and not `disqualification`, so this part isn't a
   * `Compliance`.
   */
  weekTargetMessage: Gaps<{ weekTargetScore: number; qualified: number; unQualified: number; yield: string | number }>
  teamExhibitionMessage: Gaps<{ teamExhibitionScore: number }>
  teamListScoreMessage: Gaps<{ listScore: number; salesOrder: number; rentOrderNum: number }>
}>

/**
 * `teamId` stays outside `Gaps` and can identify a row; the name and score may be absent.
 */
export type ScoredTeam = { teamId: number } & Gaps<{ teamName: string; teamExhibitionScore: number }>

/**
 * Close to `EarnedPoints` below, but the fields differ: `fraction` and `fractionTime` here,
 * `fractionScore` and `startTime` there.
 */
export type DatedPoints = Gaps<{ fractionName: string; fractionTime: string; fraction: number }>

export type FoundColleague = Colleague & Gaps<{ flowerName: string; empNo: string }>

type StaffChange = Gaps<{ type: number; changeFrom: string; changeInfo: string; recordData: string }>

/**
 * A colleague with the changes made to them; the list may be absent as well as empty.
 */
export type ChangedColleague = Colleague & Gaps<{ empChangeRecordList: readonly StaffChange[] }>

/**
 * The day of joining is `joinData` here but `joinDate` in `Recruit`, so the two can't share one
 * reader of that field.
 */
export type StorePerson = Gaps<
  Record<'avatarUrl' | 'empName' | 'roleName' | 'masterName' | 'joinData' | 'registeredTime' | 'phone', string> & { star: number }
>

type EarnedPoints = Gaps<{ fractionName: string; fractionScore: number; startTime: string }>

/**
 * The names of the scores are listed once and `Record` makes a number of each. They are the same
 * names as in `TeamScoreDetail`, but flat in the row instead of nested in parts.
 */
type TeamScore = 'totalScore' | 'fractionScore' | 'weekTargetScore' | 'listScore' | 'workAttendanceScore' | 'teamExhibitionScore'
export type TeamScoreRow = { deptId: number } & Gaps<{ deptName: string } & Record<TeamScore, number>>
