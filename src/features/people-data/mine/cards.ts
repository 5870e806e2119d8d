/*
 * Builds a table of cards, each pairing Chinese labels with field names and knowing how to load a
 * flat record of numbers for some days. The values of `figures` are the keys to look up in what
 * `load` gives back, so the two have to agree. Four cards hand on a reply as it came, through
 * `from`; recruits and points are first reshaped into that same kind of record.
 */
import { type Answering, api, callApi } from '@/api'
import { recruitKinds } from '@/api/codes/dashboards'
import type { Days } from '@/controls/figures/periods'
import type { Topic } from '@/runtime/changes'
import type { RouteName } from '@/runtime/navigation/names'
import type { Gaps } from '@/runtime/text/values'
import { totalOf } from '../figures'

export type Figures = Record<string, number | null | undefined>

interface Card {
  title: string
  note?: string
  /** Lists the records, with a tab for each figure. */
  path: RouteName
  /** The field of each figure by its label, in the order of those tabs. */
  figures: Record<string, string>
  /** They are amounts. */
  yuan?: boolean
  /**
   * Null when the reply held no data, which differs from a record whose numbers are zero.
   */
  load: (days: Days) => Promise<Figures | null>
  changed: Topic[]
}

/**
 * The days are spread into a fresh object, so the call never holds the caller's own. A failure
 * isn't caught here and reaches whoever called `load`.
 */
const from = (operation: Answering<Figures | null>) => async (days: Days) => (await callApi<Figures | null>(operation, { ...days })).data

export type Recruited = Gaps<{ type: number; count: number }>

/** Independent agents may come in several rows. */
export function recruitCounts(rows: Recruited[]): Figures {
  // `Object.fromEntries` keeps only the last row of a type, so this kind is summed apart and
  // written after the spread, where it replaces the entry made there. Two rows of 1 and 3 give 4,
  // not 3. Without rows it is 0, while another kind is then simply absent.
  const independent = rows.filter(({ type }) => type === recruitKinds.independentAgents)
  return {
    ...Object.fromEntries(rows.map(({ type, count }) => [type, count])),
    [recruitKinds.independentAgents]: totalOf(independent, ({ count }) => count),
  }
}

export const cards: Card[] = [
  {
    title: '业绩',
    note: '我的分成',
    path: 'achievementDetails',
    figures: { 新房: 'newHouseCommission', 二手: 'secondCommission', 租房: 'leaseCommission' },
    yuan: true,
    load: from('selectPersonalCommission'),
    changed: ['deals'],
  },
  {
    title: '招募',
    path: 'totalRecruitment',
    figures: {
      全民经纪人: `${recruitKinds.channelAgents}`,
      自由经纪人: `${recruitKinds.freeAgents}`,
      独立经纪人: `${recruitKinds.independentAgents}`,
      加盟商: `${recruitKinds.franchiseStores}`,
      团队: `${recruitKinds.teams}`,
    },
    // An empty reply counts as no rows, so this card gets a record even then, with 0 for
    // independent agents.
    load: async (days) => recruitCounts((await api.queryRecruitment({ ...days })).data ?? []),
    changed: [],
  },
  {
    title: '二手业务',
    path: 'businessDetails',
    figures: { 房源录入: 'houseNumber', 带看: 'takeLookNumber', 房源跟进: 'followNumber', 钥匙收取: 'keyNumber', 实勘预约: 'taskNumber' },
    load: from('employeeOperationData'),
    changed: ['listings', 'viewings', 'keys'],
  },
  {
    title: '新房业务',
    path: 'newHouseDetails',
    figures: { 有效报备: 'validReportNum', 带看: 'visitReportNum' },
    load: from('getEmployeeReportNum'),
    changed: ['new-houses'],
  },
  {
    title: '客户',
    path: 'customerDetails',
    figures: { 新增: 'customerNumber', 客源跟进: 'customerFollowNumber' },
    load: from('getCustomerByEmployee'),
    changed: ['customers'],
  },
  {
    title: '工分',
    path: 'personalWorkPoints',
    figures: { 工分获得: 'fractionScore' },
    // The reply brings a page of records as well; only the total beside it is passed on.
    async load(days) {
      const { data } = await api.getAgentFractionMessage({ ...days, index: 1, pageSize: 20 })
      return data && { fractionScore: data.fractionScore }
    },
    changed: ['customers', 'viewings', 'new-houses', 'deals'],
  },
]
