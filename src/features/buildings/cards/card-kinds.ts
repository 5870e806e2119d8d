/*
 * Describes the three management lists, for buildings, units and rooms, as data: which request
 * fills a list, which search boxes it has, how a row becomes a card and which form and removal
 * belong to it. A row from `list` goes through the `card` function of the same entry, which turns
 * it into a uniform `Card`. The card's `ids` then carry what its form needs to open that record.
 */
import type { Answering, CatalogueName } from '@/api'
import { completeness } from '@/api/codes/estates'
import type { Page } from '@/api/replies'
import type { RouteName } from '@/runtime/navigation/names'
import type { Params } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { joined, withUnit, type Value } from '@/runtime/text/values'
import { isYes, type BuildingUnit, type DictionaryHouse, type Ridgepole } from '../dictionary'

/** What a card shows. Lines without a text are left out. */
export interface Card {
  title: string
  badge: string
  lines: string[]
  /** Whether all its facts are there, where the server tells. */
  complete?: boolean
  /** Addresses joined by ",". */
  pictures: string | null | undefined
  /** What its form is opened with, besides the estate. */
  ids: Params & { id: number }
}

export interface CardKind {
  title: string
  /** `card` knows what its rows are. */
  list: Answering<Page<never>>
  failed: string
  /** The search boxes: the field that each fills, and its hint. */
  searches: Record<string, string>
  /** The last box has a button. */
  searchButton: boolean
  /**
   * The `never` parameter lets functions for different row types share one interface. The compiler
   * therefore can't tell whether `card` fits the rows of `list`; each entry has to pair them
   * correctly.
   */
  card: (row: never) => Card
  form: RouteName
  add: string
  remove: CatalogueName
  question: string
}

/**
 * Drops the surrounding words together with a missing value: 12 between 共 and 户 gives 共12户, while
 * null, '' or the number 0 gives ''. Without this a card would show a lone 共户.
 */
const around = (before: string, value: Value, after = '') => (value ? `${before}${value}${after}` : '')

/**
 * A trailing 结构 is cut off before it is added again, so 砖混 and 砖混结构 both read 砖混结构.
 */
const buildingCard = (row: Ridgepole): Card => ({
  title: joined([row.name, around('/', row.ridgepole)], ' '),
  badge: around('共', row.houseSum, '户'),
  lines: [
    withUnit(row.purpose, '-') + (row.architectureType ?? ''),
    joined([around('', row.duration, '年产权'), row.architecture && `${row.architecture.replace(/结构$/, '')}结构`], ' '),
  ],
  complete: own({ [completeness.complete]: true, [completeness.lacking]: false }, String(row.write)),
  pictures: row.photoUrl1,
  ids: { id: row.id },
})

const unitCard = (row: BuildingUnit): Card => ({
  title: joined([row.ridgepole, row.unitNumber], ''),
  badge: around('共', row.totalTier, '层'),
  lines: [
    `地上层数-${row.floorUp ?? ''} /地下层数-${row.floorDown ?? ''}`,
    `电梯数-${row.elevator ?? ''}`,
    isYes(row.entranceGuard) ? '有门禁' : '无门禁',
  ],
  pictures: row.photoUrl,
  ids: { id: row.id },
})

/**
 * A part without a value disappears along with its dash: 3 bedrooms, 2 halls, 1 toilet and no
 * balcony give 3室-2厅-1卫. The form also gets the building and the unit, not just the room's id.
 */
const roomCard = (row: DictionaryHouse): Card => ({
  title: joined([row.ridgepole, row.unitNumber, row.floorHeight, row.houseNumber], '/'),
  badge: around('第', row.floorHeight, '层'),
  lines: [around('', row.bedroom, '室') + around('-', row.hall, '厅') + around('-', row.toilet, '卫') + around('-', row.balcony, '阳')],
  pictures: row.photoUrl,
  ids: { id: row.id, ridgeId: row.ridgeId, unitId: row.unitId },
})

/**
 * The keys of `searches` are the field names that the search boxes fill, so they have to match
 * what the request in `list` understands.
 */
export const cardKinds: CardKind[] = [
  {
    title: '栋座管理',
    list: 'getDictionariesRidgepoleByPage',
    failed: '获取栋座列表失败',
    searches: { name: '请输入栋座名字进行搜索' },
    searchButton: true,
    card: buildingCard,
    form: 'biulding',
    add: '新增栋座',
    remove: 'removeDictionariesRidgepoleById',
    question: '确认删除此栋座吗',
  },
  {
    title: '单元管理',
    list: 'getAllUnitByPage',
    failed: '获取单元列表失败',
    searches: { ridgeName: '请输入楼栋号查询', unitName: '请输入单元查询' },
    searchButton: true,
    card: unitCard,
    form: 'unit',
    add: '新增单元',
    remove: 'removeUnitById',
    question: '确认删除此单元吗',
  },
  {
    title: '房屋管理',
    list: 'getHouseAllByPage',
    failed: '获取房号列表失败',
    searches: { ridgeName: '栋座查询', unitName: '单元查询', houseId: '房号查询' },
    searchButton: false,
    card: roomCard,
    form: 'house',
    add: '新增房号',
    remove: 'removeDictionariesHouseById',
    question: '确认删除此房屋吗',
  },
]
