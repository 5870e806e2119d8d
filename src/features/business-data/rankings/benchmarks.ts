/*
 * Fetches benchmark rankings, the best employees by kind of work, and writes their scores. Both
 * loaders go through one request whose reply is keyed by the label of the kind. The leaders ask
 * for all kinds with a single row each and pair every key with its kind, whereas a full ranking
 * asks for one type and takes the rows under its label.
 */
import { api } from '@/api'
import { allBenchmarks, benchmarks } from '@/api/codes/dashboards'
import type { Days } from '@/controls/figures/periods'
import type { PageQuery } from '@/controls/lists/load'
import { own } from '@/runtime/own'
import { isGiven, type Value } from '@/runtime/text/values'

export interface BenchmarkKind {
  /** Its key in the reply. */
  label: string
  title: string
  type: number
  unit: string
}

/**
 * The labels must equal the keys of the reply, since leaders and rankings are both found by them.
 */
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

/**
 * A reply without data becomes an empty object, which gives no leaders and an empty ranking.
 */
const loadRankings = async (query: Query & PageQuery & { type: number }): Promise<Rankings> =>
  (await api.secondRankings({ ...query, needCityId: true })).data ?? {}

interface Leader {
  kind: BenchmarkKind
  first?: Benchmark
}

/**
 * An unknown key throws, and that rejects the whole list of leaders and not just this one. A known
 * kind with null or no rows is kept with first undefined, so it can still be shown as vacant.
 */
function leaderOf([label, rows]: [string, Benchmark[] | null]): Leader {
  const kind = benchmarkKinds.find((one) => one.label === label)
  if (!kind) throw new Error(`No benchmark is called ${label}`)
  return { kind, first: rows?.[0] }
}

/** The best of each kind, in the order of the reply. */
export const loadLeaders = async (query: Query): Promise<Leader[]> =>
  Object.entries(await loadRankings({ type: allBenchmarks, index: 1, pageSize: 1, ...query })).map(leaderOf)

export async function loadRanking({ type, label }: Pick<BenchmarkKind, 'type' | 'label'>, query: Query & PageQuery): Promise<Benchmark[]> {
  return own(await loadRankings({ type, ...query }), label) ?? []
}

/** Work points have at least two decimals; nothing is ever rounded. */
export function scoreText(totalCount: Value, label: string): string {
  const score = isGiven(totalCount) ? String(totalCount) : '0'
  if (label !== 'HousePoints') return score
  // 12 has no decimals and becomes 12.00, and 12.5 becomes 12.50. Padding never shortens, so
  // 12.255 stays as it is; a score not given starts as 0 and becomes 0.00.
  const [whole, decimals = ''] = score.split('.')
  return `${whole}.${decimals.padEnd(2, '0')}`
}
