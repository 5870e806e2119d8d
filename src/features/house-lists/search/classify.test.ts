/*
 * Checks how a found item becomes a list query, how the history grows, and that found items lead
 * to listings. The first two tests call the functions directly; the last asks a test server and
 * feeds what it finds back through queryOf into a listing search.
 */
import { expect, test } from 'vitest'
import { mainCity } from '@/api/codes/places'
import { houseSearch } from '@/store/search'
import { freshServer } from '../../../../test/ask'
import { categories, queryOf, remember, type FoundItem, type SearchChoice } from './classify'

test.each<[SearchChoice, object]>([
  [
    { type: '区域', item: { areaId: 3, areaName: '锦江区' } },
    { cityAreaId: 3, searchText: '锦江区' },
  ],
  [
    { type: '小区', item: { estateId: 5, estateName: '锦里院子' } },
    { estateId: 5, searchText: '锦里院子' },
  ],
  [
    { type: '业主电话', item: { phone: '13800000000' } },
    { landlordPhone: '13800000000', searchText: '13800000000' },
  ],
  [
    { type: '维护人', item: { id: 7, employeeName: '李思琪' } },
    { maintainers: 7, searchText: '李思琪' },
  ],
  [
    { type: '录入人', item: { id: 7, employeeName: '李思琪' } },
    { input: 7, searchText: '李思琪' },
  ],
  [
    { type: '房源编号', item: { houseId: 9, propertyNo: 'CD9' } },
    { propertyNo: 'CD9', searchText: 'CD9' },
  ],
])('%j searches a list for %j', (choice, query) => expect(queryOf(choice)).toEqual(query))

test('the history holds the ten newest choices, and a known one neither moves nor doubles', () => {
  const person = (id: number, type: SearchChoice['type'] = '维护人'): SearchChoice => ({ type, item: { id, employeeName: `${id}` } })
  let history: SearchChoice[] = []
  // Eleven choices go in, one more than the history holds, so the first drops out.
  for (let id = 1; id <= 11; id++) history = remember(history, person(id))
  expect(history.map(({ item }) => item.id)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2])
  expect(remember(history, person(5))).toEqual(history)
  // The same id under another kind is a different choice, so it is added in front.
  expect(remember(history, person(5, '录入人'))[0]!.type).toBe('录入人')
})

test('whatever is found leads to a listing', async () => {
  const { ask } = await freshServer().login('1005')
  const asked = { index: 1, pageSize: 999, tradeType: '出售' }
  // Leaves out the first two categories, districts and estates.
  for (const { kind, key } of categories.slice(2)) {
    // Phone and listing numbers need words of their own; the two kinds of people are searched by
    // 李.
    const words = { landlordPhone: '1', propertyNo: 'CD' }[key as string] ?? '李'
    const found = (await ask<Record<string, FoundItem[]>>('getHouseResourceOfClassify', { ...asked, type: key, searchText: words })).data[
      key
    ]!
    expect(found.length, kind).toBeGreaterThan(0)
    for (const item of found) {
      // What the choice sets must come after the defaults of houseSearch, or they would overwrite
      // it.
      const query = { ...houseSearch('出售'), ...queryOf({ item, type: kind }), cityId: mainCity }
      expect((await ask<{ total: number }>('request.searchHouseNew', query)).data.total, JSON.stringify(item)).toBeGreaterThan(0)
    }
  }
})
