import { chartSteps } from '@/api/codes/dashboards'
import type { ChartSeries } from '@/controls/figures/chart/options'
import type { Department } from '@/controls/figures/department'
import { open } from '@/runtime/navigation/stack'
import { periodsIn, type Periods } from '../figures'

export const steps = [
  { label: '月', type: chartSteps.month },
  { label: '周', type: chartSteps.week },
  { label: '日', type: chartSteps.day },
] as const

export type Step = (typeof steps)[number]

/** What stands below a period: "03-05" of a day, what comes before the colon of a week, "2024-03" of a month. */
export function periodLabel(key: string, { label }: Step): string {
  const colon = key.indexOf(':')
  if (label === '日') return key.slice(5, 10)
  if (label === '周') return colon < 0 ? '' : key.slice(0, colon)
  return key.slice(colon + 1, colon + 8)
}

/** A period holds one number, or one for each business. */
export type Trend = Periods<number | Record<string, number | null>>

/** `lines` gives each series its field, or "" for the period's own number. A period that lacks the field leaves a gap. */
export function chartOf(trend: Trend, step: Step, lines: Record<string, string>): { labels: string[]; series: ChartSeries[] } {
  const periods = periodsIn(trend)
  return {
    labels: periods.map(([key]) => periodLabel(key, step)),
    series: Object.entries(lines).map(([name, field]) => ({
      name,
      data: periods.map(([, value]) => (typeof value === 'number' ? value : (value?.[field] ?? null))),
    })),
  }
}

/** The data screens of a department. The hub has a 更多 for each but the team scores and the targets. */
export const dataMenuTable = {
  secondHand: { title: '二手业务数据', path: '/pages/data/secondData/index' },
  newHouse: { title: '新房业务数据', path: 'newDataDetail' },
  customer: { title: '客源数据', path: 'customerDate' },
  workpoints: { title: '工分数据', path: 'pointsStatistics' },
  checkingIn: { title: '考勤数据', path: 'totalAttendance' },
  teamScore: { title: '团队分', path: 'teamScore' },
  leDonation: { title: '乐捐数据', path: 'giving' },
  targets: { title: '目标数据', path: 'targetDate' },
} as const

export type Area = keyof typeof dataMenuTable

export const openArea = (area: Area, { deptName, deptId, deptType }: Department): void =>
  open(dataMenuTable[area].path, { deptName, deptId, deptType })
