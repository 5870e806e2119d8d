/*
 * Turns the head counts per period and role into the labels and lines of a growth chart. `rolesOf`
 * chooses the roles, and the line builders look up their keys in the reply's counts, so a role's
 * `key` must match the reply exactly.
 */
import { growthSteps } from '@/api/codes/dashboards'
import type { ChartSeries } from '@/controls/figures/chart/options'
import { periodsIn, totalOf, type Periods } from '../figures'

interface Role {
  key: string
  title: string
  partTime?: true
}

/**
 * The part-time roles stand last, so leaving them out doesn't shift the position of the other five
 * against `roleColours`.
 */
const roles: Role[] = [
  { key: 'generalManager', title: '总经理' },
  { key: 'deputyGeneralManager', title: '副总' },
  { key: 'director', title: '总监' },
  { key: 'franchiseOwner', title: '加盟店东' },
  { key: 'independentBroker', title: '独立经纪人' },
  { key: 'freeAgent', title: '自由经纪人', partTime: true },
  { key: 'universalBroker', title: '全民经纪人', partTime: true },
]

/** In the order of the roles. */
export const roleColours = ['#4e89f6', '#fc9c5b', '#91cb74', '#fac858', '#ee6666', '#73c0de', '#3ca272']

export const rolesOf = (fullTime: boolean): Role[] => roles.filter(({ partTime }) => !(fullTime && partTime))

export type Growth = Periods<Record<string, number | null>>

/**
 * From "2026-05-31" a monthly chart shows "2026-05", another one "05-31".
 */
export const growthLabels = (reply: Growth, type: number): string[] =>
  periodsIn(reply).map(([date]) => (type === growthSteps.month ? date.slice(0, 7) : date.slice(5, 10)))

/** A period that lacks a role leaves a gap in its line. Where some roles changed, the others are switched off at first. */
export function lineForEach(reply: Growth, shown: Role[]): ChartSeries[] {
  const lines = shown.map(({ key, title }) => ({ name: title, data: periodsIn(reply).map(([, counts]) => counts?.[key] ?? null) }))
  // A gap counts as a value of its own: 3, 3, 3 is unchanged, while 3, null, 3 is changed.
  const changed = lines.filter(({ data }) => new Set(data).size > 1)
  return lines.map((line) => ({ ...line, hidden: changed.length > 0 && !changed.includes(line) }))
}

export const lineOfSum = (reply: Growth, ticked: Role[]): ChartSeries[] => [
  { name: '所选角色人数', data: periodsIn(reply).map(([, counts]) => totalOf(ticked, ({ key }) => counts?.[key])) },
]
