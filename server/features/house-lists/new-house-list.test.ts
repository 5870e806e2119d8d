/*
 * Checks the new-house list through the server, as a logged-in employee sees it. Each filter is
 * compared with the same condition applied in the test to the unfiltered list, and each order with
 * a sort of the values that came back. Nothing relies on fixed project names or ids, only on the
 * seeded projects having a match for each query.
 */
import { expect, test } from 'vitest'
import { projectGrades } from '../../../src/api/codes/new-houses'
import { mainCity } from '../../../src/api/codes/places'
import { freshServer } from '../../../test/ask'
import type { Page } from '../../core'
import type { NewHouseRow } from '../new-houses/new-house.view'
import { newHouses } from '../new-houses/new-houses'

const { ask } = await freshServer().login('1005')
/**
 * Asks for one page of 99 and takes it for the whole list, so the seeded projects must stay below
 * that number. Fields in `query` replace the open defaults.
 */
const rowsOf = async (query: object) =>
  (
    await ask<Page<NewHouseRow>>('request.getNewHouseByPageNew', {
      cityId: mainCity,
      index: 1,
      pageSize: 99,
      buildType: '',
      characteristic: '',
      ...query,
    })
  ).data.list

/**
 * Areas and features are taken from the first project, so the queries built on them have at least
 * that one to find.
 */
const [{ areaId, citySecondAreaId, characteristicTag }] = newHouses.all() as [ReturnType<typeof newHouses.all>[number]]

test.each<[string, object, (row: NewHouseRow) => boolean]>([
  ['nothing but open ends', { minSellPrice: 0, maxSellPrice: 0, minSquare: 0, maxSquare: 0, houseModel: '' }, () => true],
  ['district', { areaId }, (row) => row.areaId === areaId],
  ['sub-area', { areaId, citySecondAreaId }, (row) => row.citySecondAreaId === citySecondAreaId],
  ['any of the layouts', { houseModel: '套一|跃层' }, (row) => /套一|跃层/.test(row.houseModel)],
  ['building type', { buildType: 2 }, (row) => row.buildTypeList.some((one) => one.buildType === '公寓')],
  [
    'every feature',
    { characteristic: characteristicTag.join('|') },
    (row) => characteristicTag.every((tag) => row.characteristicTag.split(',').includes(tag)),
  ],
  ['unit price', { minSellPrice: 15000, maxSellPrice: 20000 }, (row) => row.price >= 15000 && row.price <= 20000],
  ['areas that overlap', { minSquare: 50, maxSquare: 70 }, (row) => row.minSquare <= 70 && row.maxSquare >= 50],
  [
    'grade, state and decoration',
    { grade: 2, status: '在售', decoration: '精装房' },
    (row) => row.grade === projectGrades.b && row.status === '在售' && row.decoration === '精装房',
  ],
])('projects are found by %s', async (_, query, holds) => {
  const rows = await rowsOf(query)
  const all = await rowsOf({})
  // Without this check a filter that finds nothing would pass whenever the expected list is empty
  // too.
  expect(rows.length).toBeGreaterThan(0)
  // Ids are compared in sequence, so a filter must also leave the default order alone.
  expect(rows.map((row) => row.id)).toEqual(all.filter(holds).map((row) => row.id))
})

test('every order of the sort menu sorts', async () => {
  const orders: [string, (row: NewHouseRow) => number | string, boolean][] = [
    ['sellDateDesc', (row) => row.sellDate, true],
    ['price', (row) => row.price, false],
    ['priceDesc', (row) => row.price, true],
    ['measure', (row) => row.minSquare, false],
    ['maxSquareDesc', (row) => row.maxSquare, true],
  ]
  for (const [order, value, falling] of orders) {
    const values = (await rowsOf({ order })).map(value)
    const rising = values.toSorted((one, other) => (one < other ? -1 : 1))
    // Values are compared and not rows, so projects with an equal value may stand in either order.
    expect(values, order).toEqual(falling ? rising.toReversed() : rising)
  }
})
