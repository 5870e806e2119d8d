/*
 * Adds the replies of the target operations to the shared `Replies` interface by module
 * augmentation, so that an operation's name leads to the type of its answer. The row and group
 * types come from the features that use them, and shapes needed just for the replies are declared
 * below. Nearly everything may be null, so a reader has to handle a missing reply, a missing list
 * and a missing figure separately.
 */
import type { PageReply } from '@/controls/lists/load'
import type { ReviewReply } from './agent-week/week-review'
import type { Reply } from './completion/completion'
import type { DepartmentRow } from './departments'
import type { ManagedRow } from './hub/managed'
import type { DepartmentTarget } from './periods/period-kinds'
import type { CityQuarterTarget } from './periods/quarters'
import type { EmployeeTargetItem } from './personal/personal-targets'
import type { WeekTargetGroup, DepartmentWeekTask } from './tasks/tasks'

declare module '@/api/replies' {
  interface Replies {
    getDepartmentTargetComplete: Reply | null
    getDeptEmployeeWeekTarget: Reply | null
    /** The franchise stores that the user heads, when asked with `ownFranchiseStores`, else the figures. */
    getEmployeeDepartment: (Reply & { franchiseeList?: { id: number }[] | null }) | null
    getEmployeeTarget: EmployeeTargetItem[] | null
    getTargetPunish: ReviewReply | null
    /**
     * Gives a list of managed departments, which `managedIn` turns into one id per level. The team
     * question below answers with a single object instead.
     */
    whetherTargetManager: ManagedRow[] | null
    whetherTeamManager: { id?: number } | null
    getTargetByDate: { list: WeekTargetGroup[] | null; fraction: number | null; realityFraction: number | null } | null
    getDayTargetByTime: DayTask[] | null
    getDepartmentTargetCompleteDetails: PageReply<CompletionRow>
    getAllTask: DepartmentWeekTask[] | null
    getTiktokTaskListForAgent: VideoRecord[] | null
    getDeptWeekTargetList: FranchiseWeekReply | null
    getDepartmentCityTarget: CityYear | null
    selectDepartmentTarget: PeriodReply | null
    /**
     * A level may also come as an object without an id, so a level that isn't null need not be a
     * department.
     */
    getUpperLevelDept: ({ deptName: string | null | undefined } & Record<UpperLevel, DepartmentRow | { id?: undefined } | null>) | null
    /**
     * The reply and its rows both carry `WeekTasks`, so the whole and each department below it
     * have totals of the same form.
     */
    getDepartmentWeekTarget: (WeekTasks & { list?: (DepartmentRow & WeekTasks)[] | null }) | null
  }
}

interface DayTask {
  task: string | null
  number: number | null
}

export interface CompletionRow {
  employeeId: number
  employeeName: string | null
  deptName: string | null
  url: string | null
  endTime: string | null
}

export interface VideoRecord {
  url: string | null
  status: number | null
  createTime: string | null
}

export interface EmployeeWeek {
  id: number
  name: string | null
  deptId: number
  /** Set when the target may no longer be edited. */
  updateFlag: number | boolean | null
  targetList: WeekTargetGroup[] | null
}

/**
 * The two optional lists may be absent as well as null, while `totalList` has to be there, even if
 * null.
 */
interface FranchiseWeekReply {
  totalList: DepartmentWeekTask[] | null
  sunDeptTargetList?: (DepartmentRow & { targetList: DepartmentWeekTask[] | null })[] | null
  deptEmployeeTargetList?: EmployeeWeek[] | null
}

/**
 * `list` need not hold four quarters. `quartersFrom` fills the gaps in such a list with empty
 * ones.
 */
interface CityYear {
  peopleNum: number | null
  commissionNum: number | null
  list: CityQuarterTarget[] | null
}

/**
 * Puts the two aims beside the achieved figures, whose names differ from reply to reply.
 * `TargetFigures<'peopleTotal' | 'commissionTotal'>` has four fields: `peopleTarget`,
 * `commissionTarget`, `peopleTotal` and `commissionTotal`, each a number or null.
 */
type TargetFigures<Name extends string> = Record<'peopleTarget' | 'commissionTarget' | Name, number | null>

export interface DepartmentTargetRow extends DepartmentRow {
  sunMap?: TargetFigures<'sunPeopleTotal' | 'sunCommissionTotal'> | null
  targetMap?: DepartmentTarget[] | null
}

interface PeriodReply {
  hashMapList: DepartmentTargetRow[] | null
  totalMap: (TargetFigures<'peopleTotal' | 'commissionTotal'> & { totalTargetMap?: { slogan: string | null } | null }) | null
}

/** The city, the store and the team above somebody. */
export type UpperLevel = 'yearDuMap' | 'jiDuMap' | 'yueMap'

/**
 * `totalMap` is a list of tasks here, but a single object of figures in `PeriodReply`.
 */
interface WeekTasks {
  totalMap?: DepartmentWeekTask[] | null
}
