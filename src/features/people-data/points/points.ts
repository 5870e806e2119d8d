/*
 * Turns a reply about work points into one summary, whether it lists departments or agents, and
 * turns counts into cells for display. `summaryOf` settles which of the two it has, counts who
 * reached the standard, and leaves the rate to `complianceOf`, so that both kinds get it in the
 * same way. `cellsOf` then takes the total or a single department's row, as both are a
 * `Compliance`.
 */
import { answered } from '@/controls/figures/answered'
import type { FigureCell } from '@/controls/figures/FigureCells.vue'
import { open } from '@/runtime/navigation/stack'
import { rateText } from '@/runtime/text/rates'
import type { Gaps } from '@/runtime/text/values'
import { totalOf, type Member } from '../figures'

/** A week needs so many points. */
const standard = 15

/**
 * The standard itself is enough: 15 qualifies, 14.5 doesn't. Missing points count as 0.
 */
export const qualifies = (points: number | null | undefined): boolean => (points ?? 0) >= standard

export type WorkPointEmployeeRow = Member & Gaps<{ fractionScore: number; phoneNumber: string }>
export type StarChangeRecord = Member & Gaps<{ employeeName: string; score: number; beforStar: number; nowStar: number; date: string }>

export type Compliance = Gaps<{ qualified: number; disqualification: number; yield: string | number }>
export type WorkPointDeptRow = Compliance & Gaps<{ deptId: number; deptName: string }>

/** The departments below; of one that has none, its agents. */
export type PointsReply =
  | WorkPointDeptRow[]
  | Gaps<{ employeeFractionRecord: WorkPointEmployeeRow[]; fractionMessage: StarChangeRecord[] }>
  | null

/**
 * Either `departments` is set, or `agents` and `starChanges` are; which one tells what kind of
 * list to show.
 */
interface Summary {
  total: Compliance
  departments?: WorkPointDeptRow[]
  /** The best first. */
  agents?: WorkPointEmployeeRow[]
  starChanges?: StarChangeRecord[]
}

const complianceOf = (qualified: number, disqualification: number): Compliance => ({
  qualified,
  disqualification,
  yield: rateText(qualified, disqualification),
})

/**
 * Departments bring their counts, which are added up; the rate comes from the sums and isn't a
 * mean of the rows' rates. With 1 and null qualified against 2 and 1 that aren't, it is 1 of 4,
 * "25.00%". A null reply takes the path of the agents and ends in zeros with empty lists.
 */
export function summaryOf(reply: PointsReply): Summary {
  if (Array.isArray(reply)) {
    const [qualified, others] = [totalOf(reply, (row) => row.qualified), totalOf(reply, (row) => row.disqualification)]
    return { total: complianceOf(qualified, others), departments: reply }
  }
  // `toSorted` leaves the reply untouched and keeps the order of equals: agents 0, 1 and 2 with
  // 14.5, 15 and 14.5 come out as 1, 0, 2.
  const agents = (reply?.employeeFractionRecord ?? []).toSorted((one, other) => (other.fractionScore ?? 0) - (one.fractionScore ?? 0))
  const qualified = agents.filter(({ fractionScore }) => qualifies(fractionScore)).length
  return { total: complianceOf(qualified, agents.length - qualified), agents, starChanges: reply?.fractionMessage ?? [] }
}

export const cellsOf = (counts: Compliance | null | undefined): FigureCell[] => [
  { label: '已达标', value: answered(counts, 'qualified') },
  { label: '未达标', value: answered(counts, 'disqualification') },
  { label: '达标率', value: answered(counts, 'yield'), still: true },
]

export const openAgent = (emId: number, name: string | null | undefined): void => open('personalDetais', { emId, name })
