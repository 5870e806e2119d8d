import dayjs from 'dayjs'
import type { Code } from '@/api/codes/code'
import { departmentTypes } from '@/api/codes/people'
import { newTarget } from '@/api/codes/targets'
import { targetPeriods } from '@/api/codes/targets'
import { pickMonth } from '@/runtime/questions'
import { agencyNow } from '@/runtime/text/agency-time'
import { quartersOf, type Quarter } from '@/runtime/text/calendar'
import { pickQuarter, targetYears } from '../calendar'

/** One month of a team, or of a store's quarter. A stored one has more fields, and goes back with them all. */
export interface DepartmentTarget {
  id?: number | ''
  type?: number | null
  peopleTarget?: number | null
  commissionTarget?: number | null
  startTime: string | null
  endTime: string | null
}

interface TargetPeriod {
  text: string
  startDate: string
  endDate: string
  /** Of a quarter: its number. */
  num?: number
  /** What the form begins with where nothing is stored. */
  unset: DepartmentTarget[]
}

/** What the lists of quarters and of months differ in. */
interface PeriodKind {
  type: Code<typeof targetPeriods>
  /** The departments that have such targets, and the parameter that names the one whose targets the user sets. */
  level: number
  managed: 'jidu' | 'yue'
  today: () => TargetPeriod
  pick: (shown: TargetPeriod) => Promise<TargetPeriod | undefined>
}

const quarterPeriod = ({ value: num, name, startTime, endTime, date }: Quarter): TargetPeriod => ({
  text: startTime.slice(0, 4) + name,
  startDate: startTime,
  endDate: endTime,
  num,
  unset: date,
})

function monthPeriod(day: dayjs.Dayjs): TargetPeriod {
  const [startTime, endTime] = [day.startOf('month').format('YYYY-MM-DD'), day.endOf('month').format('YYYY-MM-DD')]
  const target = {
    peopleTarget: 0,
    commissionTarget: 0,
    startTime,
    endTime,
    type: targetPeriods.month,
    flag: newTarget,
    scheduleCommission: 0,
    schedulePeople: 0,
  }
  return { text: `${startTime} 至 ${endTime}`, startDate: startTime, endDate: endTime, unset: [target] }
}

export const quarterly: PeriodKind = {
  type: targetPeriods.quarter,
  level: departmentTypes.store,
  managed: 'jidu',
  today() {
    const now = agencyNow()
    return quarterPeriod(quartersOf(String(now.getFullYear()))[Math.floor(now.getMonth() / 3)]!)
  },
  async pick() {
    const quarter = await pickQuarter()
    return quarter && quarterPeriod(quarter)
  },
}

export const monthly: PeriodKind = {
  type: targetPeriods.month,
  level: departmentTypes.team,
  managed: 'yue',
  today: () => monthPeriod(dayjs(agencyNow())),
  async pick({ startDate }) {
    const month = await pickMonth({ ...targetYears, value: startDate })
    return month ? monthPeriod(dayjs(month)) : undefined
  },
}
