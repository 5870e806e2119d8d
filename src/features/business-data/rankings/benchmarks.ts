import { api, messageOf } from '@/api'
import { allBenchmarks, benchmarks } from '@/api/codes/dashboards'
import type { Days } from '@/controls/figures/periods'
import type { PageQuery } from '@/controls/lists/load'
import { toast } from '@/runtime/questions/notices'
import { isGiven, type Value } from '@/runtime/text/values'

export interface BenchmarkKind {
  /** Its key in the reply. */
  label: string
  title: string
  type: number
  unit: string
}

export const benchmarkKinds: BenchmarkKind[] = [
  { label: 'house', title: '房增', type: benchmarks.house, unit: '(套)' },
  { label: 'key', title: '钥匙', type: benchmarks.key, unit: '(套)' },
  { label: 'takeLook', title: '带看', type: benchmarks.takeLook, unit: '(组)' },
  { label: 'HousePoints', title: '工分', type: benchmarks.HousePoints, unit: '(分)' },
  { label: 'accompany', title: '陪看', type: benchmarks.accompany, unit: '(组)' },
  { label: 'vrAndPicture', title: '实勘', type: benchmarks.vrAndPicture, unit: '(套)' },
]

export interface Benchmark {
  employeeName: string | null
  deptName: string | null
  url: string | null
  totalCount: Value
}

type Rankings = Record<string, Benchmark[] | null>
type Query = Days & { cityId: number }

export const benchmarksFailed = '标杆排行榜获取失败！'

/** Asks for rankings and reads the reply; whichever of the two fails, the user is told. */
async function loadRankings<T>(query: Query & PageQuery & { type: number }, read: (rankings: Rankings) => T): Promise<T> {
  try {
    return read((await api.secondRankings({ ...query, needCityId: true })).data ?? {})
  } catch (error) {
    toast(messageOf(error, benchmarksFailed))
    throw error
  }
}

interface Leader {
  kind: BenchmarkKind
  first?: Benchmark
}

function leaderOf([label, rows]: [string, Benchmark[] | null]): Leader {
  const kind = benchmarkKinds.find((one) => one.label === label)
  if (!kind) throw new Error(`No benchmark is called ${label}`)
  return { kind, first: rows?.[0] }
}

/** The best of each kind, in the order of the reply. */
export const loadLeaders = (query: Query): Promise<Leader[]> =>
  loadRankings({ type: allBenchmarks, index: 1, pageSize: 1, ...query }, (rankings) => Object.entries(rankings).map(leaderOf))

export const loadRanking = ({ type, label }: Pick<BenchmarkKind, 'type' | 'label'>, query: Query & PageQuery): Promise<Benchmark[]> =>
  loadRankings({ type, ...query }, (rankings) => (Object.hasOwn(rankings, label) && rankings[label]) || [])

/** Work points have at least two decimals; nothing is ever rounded. */
export function scoreText(totalCount: Value, label: string): string {
  const score = isGiven(totalCount) ? String(totalCount) : '0'
  if (label !== 'HousePoints') return score
  const [whole, decimals = ''] = score.split('.')
  return `${whole}.${decimals.padEnd(2, '0')}`
}
