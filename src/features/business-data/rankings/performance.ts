import { performanceRankings } from '@/api/codes/dashboards'
import { departmentTypes } from '@/api/codes/people'
import { product, rounded } from '@/runtime/text/money'
import type { Value } from '@/runtime/text/values'

type Trade = 'newHouse' | 'second' | 'lease'

/** Commission and number of deals, in all and by trade. */
export type Performance = Record<'total' | 'totalNumber' | `${Trade}Total` | `${Trade}Number`, Value>

export const trades: { trade: Trade; name: string }[] = [
  { trade: 'newHouse', name: '新房' },
  { trade: 'second', name: '二手房' },
  { trade: 'lease', name: '租房' },
]

/** In whole percent. */
export const shareOf = (part: Value, total: Value): number => (Number(total) > 0 ? rounded(product(part, 100) / Number(total), 0) : 0)

export interface Ranking {
  title: string
  type: number
  /** The level of its rows; people have none. */
  deptType?: number
}

const rankings: Ranking[] = [
  { title: '门店排行', type: performanceRankings.stores, deptType: departmentTypes.store },
  { title: '团队排行', type: performanceRankings.teams, deptType: departmentTypes.team },
  { title: '加盟店排行', type: performanceRankings.franchiseStores, deptType: departmentTypes.franchiseStore },
  { title: '个人排行', type: performanceRankings.people },
]

/** A department ranks everything that lies below its own level. */
export function rankingsOf(deptType: number = departmentTypes.city): Ranking[] {
  const { city, store, team, franchiseStore } = departmentTypes
  const level = [city, store, team, franchiseStore].findIndex((one) => one === deptType)
  return level < 0 ? [] : rankings.slice(level)
}
