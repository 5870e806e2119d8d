/*
 * Puts the two kinds of houses behind one table, so that a list can load, show, add, remove and
 * mark them without asking which kind it has. A source of `houseKinds` pairs a request with the
 * `face` that knows in which fields its rows carry title, place and cover. `useHouses` picks a
 * kind by the index of the tab, loads a page from the source of its list and gives each row its
 * kind and face. Later steps go through the kind that the row kept, not through the tab.
 */
import { api } from '@/api'
import { agencies } from '@/api/codes/listings'
import type { DataFor } from '@/api/requests'
import { openProject } from '@/features/house-lists'
import { open } from '@/runtime/navigation/stack'
import { amountText } from '@/runtime/text/values'

/** A listing or a project as the lists of matches and of intentions answer it; each has only some of the fields. */
export interface HouseRow {
  id: number
  coverUrl?: string | null
  coverImageUrl?: string | null
  is_hot?: number | null
  unilateralStatus?: number | null
  /** 1 to 4 for A to D */
  grade?: number | null
  tradeType?: string | null
  status?: string | null
  estateName?: string | null
  name?: string | null
  address?: string | null
  adress?: string | null
  areaName?: string | null
  secondAreaName?: string | null
  unitPrice?: number | null
  price?: number | null
  /** Joined by ",". */
  tag?: string | null
  employeeName?: string | null
  /** From 0 to 1. */
  matchPercentage?: number | null
  isIntentioned?: number | null
  /** The intention, and whether the house was shown to the customer. */
  cishId?: number
  cishStatus?: number | null
  cinhId?: number
  cinhStatus?: number | null
}

/** What a card shows of a house. */
export interface HouseFace {
  cover: string | null | undefined
  isHot: boolean
  /** Stands on the cover. */
  mark: string
  label: string | null | undefined
  title: string | null | undefined
  place: string | null | undefined
  /** Yuan for a ㎡; "" when it has none. */
  price: string
  tags: string[]
  open: () => void
}

/**
 * Null becomes 0 and undefined NaN under `Number`, so both give "" just as a price of 0 does.
 */
const priceText = (price: number | null | undefined) => (Number(price) ? amountText(price) : '')
/**
 * The match comes first and is tested by type, not by truth: 0.856 gives "匹配 86%", and 0 still
 * gives "匹配 0%". Empty pieces of the tag text are dropped, so "a,,b" gives two tags.
 */
const tagsOf = ({ tag, matchPercentage }: HouseRow) => [
  ...(typeof matchPercentage === 'number' ? [`匹配 ${Math.round(matchPercentage * 100)}%`] : []),
  ...(tag?.split(',').filter(Boolean) ?? []),
]

/**
 * Title and place are handed in because matches and intentions carry them in different fields.
 */
const listingFace = (row: HouseRow, title: HouseFace['title'], place: string): HouseFace => ({
  cover: row.coverUrl,
  isHot: Boolean(row.is_hot),
  mark: row.unilateralStatus === agencies.sole ? '单边' : '',
  label: row.tradeType,
  title,
  place,
  price: priceText(row.unitPrice),
  tags: tagsOf(row),
  open: () => open('secondDetailNew', { id: row.id, name: row.employeeName }),
})

/**
 * Grade 1 reads index 0, "A级". Null or 0 reads index -1 and 5 reads index 4; neither exists, so
 * the mark is "".
 */
const projectFace = (row: HouseRow, cover: HouseFace['cover']): HouseFace => ({
  cover,
  isHot: Boolean(row.is_hot),
  mark: ['A级', 'B级', 'C级', 'D级'][Number(row.grade) - 1] ?? '',
  label: row.status,
  title: row.name,
  place: row.adress || '暂无地址信息',
  price: priceText(row.price),
  tags: tagsOf(row),
  // The cover that the card shows goes along as `coverImageUrl`, because a match has it in
  // `coverUrl`.
  open: () => openProject({ ...row, coverImageUrl: cover }),
})

export type HousePage = { list: HouseRow[] | null; hasNextPage: boolean | null } | null

/**
 * `load` and `face` belong together: a face reads the fields that its own request fills.
 */
interface HouseSource<Query> {
  load: (query: Query) => Promise<{ data: HousePage }>
  face: (row: HouseRow) => HouseFace
}

/** All in which second-hand and new houses differ. */
export interface HouseKind {
  name: string
  matches: HouseSource<DataFor<'selectAllHouseResourceNewCustomer'>>
  intentions: HouseSource<DataFor<'selectSecondHouseInfo'>>
  add: (customerId: string, houseId: number) => Promise<unknown>
  remove: HouseKind['add']
  /** The field that says whether the house was shown. */
  shown: 'cishStatus' | 'cinhStatus'
  /**
   * Sends the status that the row has now: in matching.test.ts a 0 goes out, and the record stands
   * at 1 afterwards.
   */
  markShown: (row: HouseRow) => Promise<unknown>
}

/**
 * The order is that of the tabs, since `useHouses` reads this by index and starts at 0, with
 * second-hand houses.
 */
export const houseKinds: HouseKind[] = [
  {
    name: '二手房',
    matches: {
      load: (query) => api.selectAllHouseResourceNewCustomer(query),
      face: (row) => listingFace(row, row.estateName, row.areaName || '暂无地址信息'),
    },
    intentions: {
      load: (query) => api.selectSecondHouseInfo(query),
      face: (row) => listingFace(row, row.address, row.name || '—'),
    },
    add: (cishCustomerId, cishSecondHouseId) => api.insertSecondSelective({ cishCustomerId, cishSecondHouseId }),
    remove: (cishCustomerId, cishSecondHouseId) => api.deleteSecondByPrimaryKey({ cishCustomerId, cishSecondHouseId }),
    shown: 'cishStatus',
    markShown: ({ cishId, cishStatus }) => api.updateSelectSelective({ cishId, cishStatus }),
  },
  {
    name: '新房',
    matches: { load: (query) => api.getHouseByCustomerldAndRequires(query), face: (row) => projectFace(row, row.coverUrl) },
    intentions: {
      load: (query) => api.selectCustomerIntentionNewHouseInfo(query),
      face: (row) => projectFace(row, row.coverImageUrl),
    },
    add: (cinhCustomerId, cinhNewHouseId) => api.insertNewSelective({ cinhCustomerId, cinhNewHouseId }),
    // Here the customer goes under `customerId`, while `add` sends him as `cinhCustomerId`.
    remove: (customerId, cinhNewHouseId) => api.deleteNewByPrimaryKey({ customerId, cinhNewHouseId }),
    shown: 'cinhStatus',
    markShown: ({ cinhId, cinhStatus }) => api.updateNewSelective({ cinhId, cinhStatus }),
  },
]
