import { quartersOf } from '@/runtime/text/calendar'
import type { Measures } from '../state'

export interface CityQuarterTarget {
  id: number | ''
  deptId: number | string
  /** The quarter, 1 to 4. */
  type: number | null
  peopleNum: number | null
  commissionNum: number | null
  slogan: string | null
  startDate: string | null
  endDate: string | null
  sunPeopleNum?: number | null
  sunCommissionNum?: number | null
}

const names = ['一季度', '二季度', '三季度', '四季度']

/** "二季度目标" */
export function quarterTitle(type: unknown): string | undefined {
  const name = names[Number(type) - 1]
  return name && `${name}目标`
}

/** The four quarters of a city's year: those that are stored, and empty ones for the others. */
export const quartersFrom = (stored: CityQuarterTarget[], deptId: string, year: string): CityQuarterTarget[] =>
  quartersOf(year).map(
    ({ value: type, startTime: startDate, endTime: endDate }) =>
      stored.findLast((one) => Number(one.type) === type) ?? {
        id: '',
        deptId,
        type,
        peopleNum: 0,
        commissionNum: 0,
        slogan: '',
        startDate,
        endDate,
      },
  )

/** A quarter is set when one of its two targets is. */
export const measuresOf = ({ peopleNum, commissionNum, sunPeopleNum, sunCommissionNum }: CityQuarterTarget): Measures | undefined =>
  peopleNum || commissionNum
    ? { people: { done: sunPeopleNum, aim: peopleNum }, commission: { done: sunCommissionNum, aim: commissionNum } }
    : undefined
