/*
 * Describes the tabs of the second-hand figures as data: how totals and rows are loaded, how a row
 * becomes cells, and which chart and records belong to them. A caller takes an entry of
 * `secondHandTabs`, awaits `load`, shows the totals and hands the rows to `cellsOf`, or to
 * `loadEntered` where that is absent. Replies pass through `rowsOf` or `countsOf`, which replace
 * missing data by something empty, and then through `cells`, which makes numbers of them. Errors
 * are not caught here, so when one of two parallel calls fails, the whole `load` rejects.
 */
import { type Answering, callApi } from '@/api'
import { secondHandCharts, secondHandCounts } from '@/api/codes/dashboards'
import type { DataFor } from '@/api/requests'
import type { FigureCell } from '@/controls/figures/FigureCells.vue'
import { asDates, type Days } from '@/controls/figures/periods'
import { sum } from '@/runtime/text/money'
import type { Value } from '@/runtime/text/values'
import type { RecordKind } from './records'

/** Figures by the names that the server gives them. */
type Counts = Record<string, Value>

/** A department below the one shown, with the figures of a tab. Operations differ in what they call its id, name and flag. */
export interface DepartmentRow {
  departmentId?: number | null
  deptId?: number | null
  departmentName?: string | null
  deptName?: string | null
  show?: unknown
  nextExist?: unknown
}
type CountedRow = DepartmentRow & Counts

/**
 * `??` keeps an id of 0, while the name below uses `||` so that an empty name gives way to the
 * other field.
 */
export const idOf = (row: DepartmentRow) => row.departmentId ?? row.deptId
export const nameOf = (row: DepartmentRow) => row.departmentName || row.deptName || ''
export const hasLevelBelow = (row: DepartmentRow) => Boolean(row.show || row.nextExist)

export interface SecondHandTab {
  title: string
  /**
   * Totals and rows come in one promise, so they never belong to different periods.
   */
  load: (departmentId: number, days: Days) => Promise<{ totals: FigureCell[]; rows: CountedRow[] }>
  /** The figures of a row; without it, each row loads its own. */
  cellsOf?: (row: Counts) => FigureCell[]
  rowsCountUp?: boolean
  /**
   * The names are those of the chart and may differ from the labels of the cells: 带看 has 二手 here
   * but 二手房 in its totals.
   */
  chart?: { tab: number; names: string[] }
  /** Its totals are only those of the rows: where there are none, the chart stands alone. */
  addsRows?: boolean
  /** The records that its cards open. */
  names?: RecordKind
}

/**
 * Cells stand in the order in which the labels are written. "4" becomes 4; null, undefined and
 * unreadable text become 0.
 */
const cells = (values: Counts): FigureCell[] => Object.entries(values).map(([label, value]) => ({ label, value: Number(value) || 0 }))

const rowsOf = async <Name extends Answering<CountedRow[] | null>>(operation: Name, data: DataFor<Name>) =>
  (await callApi<CountedRow[] | null>(operation, data)).data ?? []

/** Where there is nothing, the server answers no data or the text "null". */
async function countsOf<Name extends Answering<Counts | string | null>>(operation: Name, data: DataFor<Name>): Promise<Counts> {
  const { data: counts } = await callApi<Counts | string | null>(operation, data)
  // Both checks are needed: the text "null" is truthy, and null itself has the type "object".
  return counts && typeof counts === 'object' ? counts : {}
}

/**
 * Adds rows field by field and keeps the field names, so the result can go wherever a single row
 * can. Two rows of { sellCount: 3, rentCount: '2' } give { sellCount: 6, rentCount: 4 }.
 */
const added = (rows: Counts[], fields: string[]): Counts =>
  Object.fromEntries(fields.map((field) => [field, sum(...rows.map((row) => row[field]))]))

const byKind = (sale: Value, rental: Value, shops: Value, offices: Value) =>
  cells({ 二手房: sale, 租房: rental, 商业: shops, 写字楼: offices })
const stockCells = (of: Counts) => byKind(of.sellCount, of.rentCount, of.businessShopCount, of.buildingCount)

/**
 * Serves the totals of 房源增量 and, since that tab has no `cellsOf`, a single row as well. The sum is
 * left out; `withTotal` adds it.
 */
export async function loadEntered(departmentId: Value, days: Days): Promise<FigureCell[]> {
  const of = await countsOf('houseResourceOperationData', { departmentId, ...asDates(days) })
  return byKind(of.sellNumber, of.rentNumber, of.shopNumber, of.buildingNumber)
}

/**
 * Puts the sum in front: 4, 2, 1, 0 become 7, 4, 2, 1, 0. Apply it once, as a second pass would
 * count the sum itself.
 */
export const withTotal = (kinds: FigureCell[]): FigureCell[] => [
  { label: '总录入', value: sum(...kinds.map(({ value }) => value)) },
  ...kinds,
]

/** Cells before their figures are known. */
export const unanswered = (known: FigureCell[]): FigureCell[] =>
  known.map(({ label, parts }) => ({ label, value: undefined, parts: parts && unanswered(parts) }))

/**
 * The zeros merely produce the labels; `unanswered` turns them into undefined, which can be told
 * from a real 0.
 */
export const unknownEntered = unanswered(withTotal(byKind(0, 0, 0, 0)))

/**
 * The value is the sum of its two parts: 6 and 4 show as 10.
 */
const careCell = (label: string, sale: Value, rental: Value) => ({
  label,
  value: sum(sale, rental),
  parts: cells({ 二手房: sale, 租房: rental }),
})
const careCells = (of: Counts) => [
  careCell('店对盘', of.sellCount, of.rentCount),
  careCell('组对盘', of.sellCountOfLand, of.rentCountOfLand),
]

const maintenanceCells = (follows: Value, keys: Value, surveys: Value) => cells({ 房源跟进: follows, 钥匙收取: keys, 实勘预约: surveys })

export const secondHandTabs: SecondHandTab[] = [
  {
    title: '房源增量',
    async load(departmentId, days) {
      // The list takes no days because it brings departments without figures. Both calls run at
      // the same time.
      const [rows, totals] = await Promise.all([rowsOf('getDepartmentIdList', { departmentId }), loadEntered(departmentId, days)])
      return { rows, totals }
    },
    chart: { tab: secondHandCharts.entered, names: ['二手房', '租房', '商业', '写字楼'] },
    names: 'ost',
  },
  {
    title: '房源总量',
    addsRows: true,
    async load(departmentId, days) {
      const rows = await rowsOf('allHouseResourceOperationData', { departmentId, ...days })
      // The server sends no totals for this tab; they are the sums over its rows, and 0 when there
      // are none.
      return { rows, totals: stockCells(added(rows, ['sellCount', 'rentCount', 'businessShopCount', 'buildingCount'])) }
    },
    cellsOf: (row) => withTotal(stockCells(row)),
  },
  {
    title: '带看',
    async load(departmentId, days) {
      // Shared by both calls so that they can't drift apart; the count adds a `type`, since 维护
      // uses the same operation.
      const query: DataFor<'getTakeLookDate'> = { departmentId, ...days }
      const [of, rows] = await Promise.all([
        countsOf('getTakeLookDateCount', { ...query, type: secondHandCounts.viewings }),
        rowsOf('getTakeLookDate', query),
      ])
      // What `one` to `four` mean depends on the `type` asked for: here `one` is the total, in 维护
      // it is 房源跟进.
      return { rows, totals: cells({ 总带看: of.one, 二手房: of.two, 租房: of.three, 陪看: of.four }) }
    },
    // A row brings no total, so sales and rentals are added; 陪看 stays outside that sum.
    cellsOf: (row) => cells({ 总带看: sum(row.sellCount, row.rentCount), 二手: row.sellCount, 租房: row.rentCount, 陪看: row.acomCount }),
    chart: { tab: secondHandCharts.viewings, names: ['二手', '租房', '陪看'] },
    names: 'tarv1',
  },
  {
    title: '维护',
    async load(departmentId, days) {
      const query: DataFor<'getMaintainDate'> = { departmentId, ...days }
      const [of, rows] = await Promise.all([
        countsOf('getTakeLookDateCount', { ...query, type: secondHandCounts.maintenance }),
        rowsOf('getMaintainDate', query),
      ])
      return { rows, totals: maintenanceCells(of.one, of.two, of.three) }
    },
    cellsOf: (row) => maintenanceCells(row.follow, row.key, row.vr),
    chart: { tab: secondHandCharts.maintenance, names: ['跟进', '钥匙', '实勘'] },
    names: 'tarv2',
  },
  {
    title: '对盘',
    async load(departmentId, days) {
      // This operation takes the days in the form of `asDates`, unlike the other lists, which get
      // them unchanged.
      const rows = await rowsOf('allMaintenanceHouseResourceOperationData', { departmentId, ...asDates(days) })
      // The sums keep the names of the row fields, which lets `careCells` build both totals and
      // rows.
      return { rows, totals: careCells(added(rows, ['sellCount', 'rentCount', 'sellCountOfLand', 'rentCountOfLand'])) }
    },
    cellsOf: careCells,
    rowsCountUp: true,
    addsRows: true,
    chart: { tab: secondHandCharts.inCare, names: ['店对盘二手房', '店对盘租房', '组对盘二手房', '组对盘租房'] },
  },
]
