/*
 * Builds the tabs that list second-hand work: listings entered, viewings and maintenance. Each tab
 * joins a loader for pages of records with a function that turns a record into a deed, meaning who
 * did what to which estate, with lines of detail. The loaders close over one department and
 * period, so a change of either calls for new tabs. All kinds share one record type with optional
 * fields, and each deed function reads those its kind fills.
 */
import { type Answering, api, callApi } from '@/api'
import type { DataFor } from '@/api/requests'
import { asDates, type Days } from '@/controls/figures/periods'
import type { RangeTab } from '@/controls/figures/RangeTabs.vue'
import type { PageQuery, PageReply } from '@/controls/lists/load'
import { joined, momentText } from '@/runtime/text/values'
import type { Deed } from '../DeedCard.vue'

/** Listings entered, viewings, maintenance. */
export type RecordKind = 'ost' | 'tarv1' | 'tarv2'

type Texts<Name extends string> = Partial<Record<Name, string | null>>
type Place = Texts<'estateName' | 'propertyNo' | 'building' | 'unitName' | 'unit' | 'roomNumber' | 'ridgepole'>
type Work = Texts<'employeeName' | 'createTime' | 'tradeType' | 'content'>
/**
 * The keys are read from the reply as spelt, accpmpanyName included, so correcting one here alone
 * would lose its value.
 */
type Viewing = Texts<'takeName' | 'customerName' | 'customerPhone' | 'accpmpanyName' | 'takeTime'> & {
  takeLookId?: number
  houseId?: number
}

/** Each kind of record has its own among these fields. */
export type SecondHandRecord = Place & Work & Viewing

/**
 * Adds the conversion to a card, so a list can show any tab without knowing its kind of record.
 */
interface RecordTab extends RangeTab<SecondHandRecord> {
  deedOf: (row: SecondHandRecord) => Deed
}

/** Whatever its length, a number loses its fourth to seventh character. */
const masked = (phone?: string | null) => (phone ? `${phone.slice(0, 3)}****${phone.slice(7)}` : '')

const entry = (row: SecondHandRecord): Deed => ({
  who: row.employeeName,
  did: '录入的',
  what: row.estateName,
  lines: [['房源编号：', row.propertyNo, { time: momentText(row.createTime) }]],
})

/**
 * Takes the wording first and returns the function for a row. The label of the other person varies
 * because the roles swap: under 陪看 the row's takeName is the one who accompanied, and the other is
 * the one who led the viewing.
 */
const viewing =
  (did: string, other: string) =>
  (row: SecondHandRecord): Deed => ({
    who: row.takeName,
    did,
    what: row.estateName,
    lines: [
      ['房号：', row.ridgepole],
      ['客户：', joined([row.customerName, masked(row.customerPhone)], ' ')],
      [`${other}：`, row.accpmpanyName || '—', { time: momentText(row.takeTime) }],
    ],
  })

/**
 * With roomIsTimed the creation time stands on the room line as well as on the number line;
 * otherwise the room line gets an empty time.
 */
const maintenance =
  (did: string, { roomIsTimed = false } = {}) =>
  (row: SecondHandRecord): Deed => ({
    who: row.employeeName,
    did,
    what: row.estateName || '—',
    lines: [
      [
        '房号：',
        joined([row.building, row.unitName, row.unit, row.roomNumber], ''),
        { time: roomIsTimed ? momentText(row.createTime) : '' },
      ],
      ['房源编号:', row.propertyNo, { time: momentText(row.createTime) }],
    ],
  })

function followUp(row: SecondHandRecord): Deed {
  const deed = maintenance('跟进了')(row)
  // Copies the maintenance deed and adds the remark as a third line. An empty remark becomes a
  // dash, and cut marks the line as one that may be shortened.
  return { ...deed, lines: [...deed.lines, ['跟进内容：', row.content || '—', { cut: true }]] }
}

/** The tabs of each kind, for one department and period. */
export function recordTabs(departmentId: string | undefined, days: Days): Record<RecordKind, RecordTab[]> {
  // The operation varies by tab, so the call goes through callApi with the reply type stated by
  // hand. One query type covers them all because these operations take the same parameters.
  const pagesOf = (operation: Answering<PageReply<SecondHandRecord>>) => async (page: PageQuery) => {
    const query: DataFor<'houseResourceDetailOperationData'> = { departmentId, ...asDates(days), ...page }
    return (await callApi<PageReply<SecondHandRecord>>(operation, query)).data
  }
  // Viewings come from a single operation, told apart by type, and take the days unconverted as
  // startTime and endTime.
  const viewings = (type: number) => async (page: PageQuery) =>
    (await api.getTakeLookDateInfo({ departmentId, ...days, type, ...page })).data
  // Shared by the sale and rental tabs, since one operation returns both. Each tab keeps the rows
  // of its own trade type, so a fetched page may add few rows or none to a tab, and a row with
  // another trade type shows in neither.
  const listings = pagesOf('houseResourceDetailOperationData')
  return {
    ost: [
      { title: '二手房', load: listings, keep: ({ tradeType }) => tradeType === '出售', deedOf: entry },
      { title: '租房', load: listings, keep: ({ tradeType }) => tradeType === '出租', deedOf: entry },
      { title: '商铺', load: pagesOf('shopDetailOperationData'), deedOf: entry },
      { title: '写字楼', load: pagesOf('buildingDetailOperationData'), deedOf: entry },
    ],
    tarv1: [
      { title: '二手房', load: viewings(1), deedOf: viewing('带看了', '陪看人') },
      { title: '租房', load: viewings(2), deedOf: viewing('带看了', '陪看人') },
      { title: '陪看', load: viewings(3), deedOf: viewing('陪看了', '带看人') },
    ],
    tarv2: [
      { title: '房源跟进', load: pagesOf('employeeCommentDetailOperationData'), deedOf: followUp },
      { title: '钥匙收取', load: pagesOf('keyDetailOperationData'), deedOf: maintenance('收取了') },
      { title: '实勘预约', load: pagesOf('taskDetailOperationData'), deedOf: maintenance('预约了', { roomIsTimed: true }) },
    ],
  }
}
