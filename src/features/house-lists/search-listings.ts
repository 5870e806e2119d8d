/*
 * Searches listings with a complete set of conditions and unpacks the rows, so that callers name
 * just what they narrow.
 */
import { Refusal, request } from '@/api'
import type { DataFor, FieldOf } from '@/api/requests'
import { store } from '@/store/fields'
import type { HouseListRow } from './rows'

type Field = FieldOf<'searchHouseNew'>
/**
 * Gives several fields one value: every(0, 'withVR', 'elevator') is { withVR: 0, elevator: 0 }.
 */
const every = (value: unknown, ...names: Field[]): DataFor<'searchHouseNew'> => Object.fromEntries(names.map((name) => [name, value]))

/** The search wants all its conditions, also those that narrow nothing. */
const unlimited = {
  ...every('', 'tradeType', 'tradeStatus', 'cityAreaId', 'ascription', 'order', 'startDate', 'endDate', 'direction', 'fullYearDesc'),
  ...every('', 'minCountRoom', 'maxCountRoom', 'minHouseScore', 'maxHouseScore', 'minFloor', 'maxFloor', 'minSquare', 'maxSquare'),
  ...every('', 'usageType', 'certificateStatus', 'houseState', 'countToilet'),
  ...every(0, 'minRentPrice', 'minSellPrice', 'onlyHouse', 'withVR', 'elevator', 'withKey', 'withPhoto'),
  ...every(99_999, 'maxRentPrice', 'maxSellPrice'),
  ...every(null, 'houseAge', 'deal', 'architecture', 'decoration'),
}

export type Found<Row> = { list: Row[] | null } | null

/** A reply without data is a failure, not an empty list. */
export function rowsOf<Row>({ data }: { data: Found<Row> }): Row[] {
  // Null data throws, while data whose list is null gives an empty array.
  if (!data) throw new Refusal('数据获取失败！', 200)
  return data.list ?? []
}

/**
 * Later spreads win, so conditions can replace a default and even the user's city. A key passed as
 * undefined replaces its default, too.
 */
export const searchListings = async (conditions: DataFor<'searchHouseNew'>): Promise<HouseListRow[]> =>
  rowsOf(await request.searchHouseNew({ ...unlimited, needCityId: true, cityId: store.userCityId, ...conditions }))
