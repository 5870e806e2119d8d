/*
 * Loads one page of the user's own listings, whichever of four kinds is asked for, and supplies
 * the statuses and search hints that go with a kind. Homes come through `searchListings`, shops
 * and offices through two calls of their own, so the result is a union of two row shapes. Each row
 * is tagged with `rental` or `isShop`, and callers tell the shapes apart by `listing` or
 * `premises`.
 */
import { api } from '@/api'
import { ascriptions } from '@/api/codes/listings'
import type { PageQuery } from '@/controls/lists/load'
import { rowsOf, searchListings, type HouseListRow } from '@/features/house-lists'
import type { Value } from '@/runtime/text/values'

/**
 * `as const` keeps the literal names, from which `Kind` is derived; a new kind then also needs an
 * entry in `hints` before the types agree.
 */
export const kinds = ['二手房', '租房', '商铺', '写字楼'] as const
export type Kind = (typeof kinds)[number]

export interface MyHousesQuery {
  kind: Kind
  /** 0 maintained by me, 1 entered by me. */
  tab: number
  tradeStatus: string
}

/** A shop or an office. */
export interface MyPremises {
  id: number
  coverUrl: string | null
  isHot?: number | null
  propertyNo: string | null
  tradeType: string | null
  square: Value
  areaName: string | null
  sellPrice: Value
  sellPriceUnit: string | null
  rentPrice: Value
  rentPriceUnit: string | null
  enterDate: string | null
  shopName?: string | null
  buildingName?: string | null
  ridgepoleName?: string | null
  unitName?: string | null
  roomName?: string | null
}

/** A row knows what it was loaded as: it stays in sight while the next kind loads. */
type MyHouse = { listing: HouseListRow; rental: boolean } | { premises: MyPremises; isShop: boolean }

/**
 * The empty status comes first and means no restriction; it is labelled 全部状态, while the others are
 * their own labels. 商铺 has 已租 and 已售 where the other kinds have 他售 and 我售.
 */
export function statusesOf(kind: Kind): { label: string; value: string }[] {
  const statuses = kind === '商铺' ? ['有效', '暂缓', '他租', '我租', '已租', '已售'] : ['有效', '暂缓', '他租', '他售', '我租', '我售']
  return ['', ...statuses].map((value) => ({ label: value || '全部状态', value }))
}

export const hints: Record<Kind, string> = {
  二手房: '请输入房源编号或房源名称开始搜索',
  租房: '请输入房源编号或房源名称开始搜索',
  商铺: '请输入房源编号或商铺名称开始搜索',
  写字楼: '请输入房源编号或写字楼名称开始搜索',
}

export async function loadMyHouses(
  { kind, tab, tradeStatus }: MyHousesQuery,
  myHouseSearchText: string,
  page: PageQuery,
): Promise<MyHouse[]> {
  // Any tab other than 0 counts as entered by me.
  const mine = { ...page, myHouseSearchText, ascription: tab ? ascriptions.entered : ascriptions.maintained }
  if (kind === '二手房' || kind === '租房') {
    // Both kinds of home use the same search and differ only in the trade type sent.
    const rental = kind === '租房'
    return (await searchListings({ ...mine, tradeStatus, tradeType: rental ? '出租' : '出售' })).map((listing) => ({ listing, rental }))
  }
  const isShop = kind === '商铺'
  const query = { ...mine, searchName: '', myMaintainUuid: '我的房源' }
  const reply = isShop ? api.getAllShopResourceNew({ ...query, tradeStatus }) : api.getAllBuildingResourceNew(query)
  return rowsOf(await reply).map((premises) => ({ premises, isShop }))
}
