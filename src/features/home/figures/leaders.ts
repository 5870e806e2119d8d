/*
 * Collects this month's leaders from two requests that are sent together with the same query. The
 * leaders from `secondRankings` come first, then those from `findBenchmarkingData`, each turned
 * into one flat entry with a title.
 */
import dayjs from 'dayjs'
import { api } from '@/api'
import { allBenchmarks } from '@/api/codes/dashboards'
import { report } from '@/runtime/report'
import { agencyNow } from '@/runtime/text/agency-time'
import { store } from '@/store/fields'

/** Who leads the month in one kind of work. */
interface Leader {
  /**
   * Empty for a kind that `titles` doesn't list; such a leader is still returned.
   */
  title: string
  url?: string | null
  name: string
  deptName: string | null
}

const titles: Record<string, string> = {
  house: '售房增',
  key: '钥匙',
  takeLook: '带看',
  accompany: '陪看',
  vrAndPicture: '实勘',
  rentalHousingIncreaseBenchmark: '租房增',
  newHousesComeWithBenchmarking: '新房带看',
  incrementBenchmark: '客增',
  workMark: '工分排名',
}
/**
 * A kind with this key is dropped from either reply.
 */
const hidden = 'HousePoints'

/**
 * The name may come in either field; `employeeName` goes first, and without both the name is
 * empty.
 */
export interface Entry {
  url?: string | null
  employeeName?: string | null
  empName?: string | null
  deptName: string | null
}

/** This month's leaders: of the work on listings first, then of everything else. */
export async function monthLeaders(today = dayjs(agencyNow())): Promise<Leader[]> {
  const query = {
    type: allBenchmarks,
    index: 1,
    pageSize: 1,
    startTime: today.format('YYYY-MM-01'),
    endTime: today.format('YYYY-MM-DD'),
    strDate: today.format('YYYY-MM'),
    cityId: store.userCityId,
    needCityId: true,
  }
  // A failure of the second request is reported and leaves its leaders out, while a failure of the
  // first rejects the whole call.
  const [listings, others] = await Promise.all([api.secondRankings(query), api.findBenchmarkingData(query).catch(report)])
  // Here a kind holds a list, of which the first entry leads; an empty or null list gives
  // undefined and is skipped below. The other reply holds one leader for each kind.
  const first = Object.entries(listings.data ?? {}).map(([kind, list]): [string, Entry | undefined] => [kind, list?.[0]])
  return [...first, ...Object.entries(others?.data ?? {})].flatMap(([kind, leader]) =>
    !leader || kind === hidden
      ? []
      : { title: titles[kind] ?? '', url: leader.url, name: leader.employeeName ?? leader.empName ?? '', deptName: leader.deptName },
  )
}
