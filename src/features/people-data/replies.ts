import type { Department } from '@/controls/figures/department'
import type { PageReply } from '@/controls/lists/load'
import type { Gaps } from '@/runtime/text/values'
import type { DayRecord } from './attendance/punches'
import type { AttendanceReply, Attendance } from './attendance/summary'
import type { Member } from './figures'
import type { Recruited } from './mine/cards'
import type { PointsReply, WorkPointEmployeeRow, Compliance } from './points/points'

declare module '@/api/replies' {
  interface Replies {
    acquireDeptAddNum: Record<string, number | null>[] | null
    getAgentWorkAttendRecord: DayRecord[] | null
    getWorkAttendanceTotal: AttendanceReply
    getWorkAttendanceUnqualifiedAgent: PageReply<Member>
    queryChildDeptInfo: Department[] | null
    queryRecruitment: Recruited[] | null
    queryScoreInformation: PointsReply
    unqualifiedAgent: PageReply<WorkPointEmployeeRow>
    workAttendanceTotalStatistics: Gaps<{ date: string; rate: number }>[] | null
    /** Somebody's points, one by one. */
    findFractionSituation: Page<
      { id: number } & Gaps<{ fraction: number; fractionName: string; startTime: string; message: string }>
    > | null
    teamFractionMessage: TeamScoreDetail | null
  }
}

export type TeamScoreDetail = Gaps<{
  totalScore: number
  fractionMessage: Compliance & Gaps<{ fractionScore: number }>
  workAttendanceMessage: Attendance & Gaps<{ workAttendanceScore: number }>
  weekTargetMessage: Gaps<{ weekTargetScore: number; qualified: number; unQualified: number; yield: string | number }>
  teamExhibitionMessage: Gaps<{ teamExhibitionScore: number }>
  teamListScoreMessage: Gaps<{ listScore: number; salesOrder: number; rentOrderNum: number }>
}>
