/*
 * Checks the filters of the house lists, from the words on the bar to the listings that the server
 * finds. The first groups work on plain query objects: titles, toggling, swapped bounds and
 * resets. Tables then cover sub-areas, date chips and the query for new houses. The last test
 * sends each choice to a fresh server and compares the ids it finds, so it ties the conditions to
 * the server's search.
 */
import { describe, expect, test } from 'vitest'
import { mainCity } from '@/api/codes/places'
import { cleared, countOf, inOrder, isChosen, toggle } from '@/controls/filters/conditions'
import { houseSearch, type HouseSearchQuery } from '@/store/search'
import { valuesOf } from '../../../server/common/values/values'
import { freshServer } from '../../../test/ask'
import { tickSubArea } from './areas'
import { chipOf, datesOf } from './dates'
import { houseConditions } from './house-conditions'
import { houseFilters, layouts, ownership } from './house-filters'
import { newHouseConditions, newHouseSearch, sentNewHouseQuery } from './new-house-filters'

/**
 * Uses the server's own lists of values, so conditions such as the grade have their real choices
 * here.
 */
const conditionsOf = (tradeType: '出售' | '出租') => houseConditions(tradeType, valuesOf)
const choiceOf = (tradeType: '出售' | '出租', title: string, label: string) => {
  // The condition from ownership has no title, so it gets one here to be found like the others.
  const condition = [...conditionsOf(tradeType), { ...ownership(tradeType), title: '归属' }].find((one) => one.title === title)!
  return { condition, choice: condition.choices.find((one) => one.label === label)! }
}

describe('the bar says what is in force', () => {
  const titlesOf = (change: Partial<HouseSearchQuery>) => {
    // Each row changes a fresh query for sales, so whatever a title shows comes from that change
    // alone.
    const query = { ...houseSearch('出售'), ...change }
    return houseFilters(query)
      .map(({ title }) => title(query))
      .join(' ')
  }

  // Each bound of a range counts by itself: two prices and the lift make 3. A floor of "0" counts,
  // while an area of 0 or an empty text doesn't. The two keys of 满五唯一 count once, so with the
  // grade they make 2. The usual status isn't counted, and neither is an empty one.
  test.each<[string, Partial<HouseSearchQuery>]>([
    ['归属 区域 户型 排序 更多', {}],
    ['我录... 区域 户型 排序 更多', { ascription: 4 }],
    ['我收... 区域 户型 排序 更多', { isCollection: 1 }],
    ['归属 锦江... 户型 排序 更多', { areaName: '锦江区', areaList: [] }],
    ['归属 眉山 户型 排序 更多', { areaName: '眉山', areaList: [7] }],
    ['归属 楼栋 户型 排序 更多', { estateId: 12, areaName: '锦江区' }],
    ['归属 区域 一室 排序 更多', { roomCout: [1] }],
    ['归属 区域 五室... 排序 更多', { roomCout: [6] }],
    ['归属 区域 一室... 排序 更多', { roomCout: [3, 1] }],
    ['归属 区域 户型 面积... 更多', { order: 4 }],
    ['归属 区域 户型 排序 更多(3)', { minSellPrice: '100', maxSellPrice: '200', elevator: 1 }],
    ['归属 区域 户型 排序 更多(1)', { tradeStatus: '暂缓' }],
    ['归属 区域 户型 排序 更多(1)', { minFloor: '0' }],
    ['归属 区域 户型 排序 更多(2)', { fullYearDesc: '5', onlyHouse: 1, level: 'A级' }],
    ['归属 区域 户型 排序 更多', { tradeStatus: '', minSellPrice: '', maxSellPrice: '', minSquare: 0, maxSquare: '' }],
  ])('%s', (titles, change) => expect(titlesOf(change)).toBe(titles))

  test('the titles of the rental bar never change, its marks do', () => {
    const query = {
      ...houseSearch('出租'),
      ascription: 3,
      areaName: '锦江区',
      roomCout: [1],
      order: 2,
      withKey: 1,
    } satisfies HouseSearchQuery
    const bar = houseFilters(query)
    expect(bar.map(({ title }) => title(query))).toEqual(['归属', '区域', '户型', '排序', '更多'])
    // The marks are worked out from the titles that a sale would show, so they light up although
    // the rental titles stay the same.
    expect(bar.every(({ on }) => on!(query))).toBe(true)
    expect(bar.some(({ on }) => on!(houseSearch('出租')))).toBe(false)
  })
})

describe('conditions', () => {
  test('one of a group is on, and a second tap takes it back', () => {
    const query = houseSearch('出售')
    const tap = (title: string, label: string) => {
      const { condition, choice } = choiceOf('出售', title, label)
      toggle(query, condition, choice)
    }
    tap('满几年', '满五唯一')
    expect(query).toMatchObject({ fullYearDesc: '5', onlyHouse: 1 })
    // This choice shares the 5 with the one before but differs in onlyHouse, so the tap replaces
    // that choice instead of taking it back.
    tap('满几年', '满五')
    expect(query).toMatchObject({ fullYearDesc: '5', onlyHouse: 0 })
    // A new query starts with this status on, so the first tap already takes it back.
    tap('状态', '有效')
    expect(query.tradeStatus).toBe('')
    tap('归属', '我维护的')
    // Both choices write both keys, so choosing the favourites also empties ascription.
    tap('归属', '我收藏的')
    expect(query).toMatchObject({ ascription: '', isCollection: 1 })
    tap('其他筛选', '双卫')
    tap('其他筛选', '有钥匙')
    // Conditions of this group are independent: taking back the second bathroom sets its key to 0
    // and leaves the key filter on.
    tap('其他筛选', '双卫')
    expect(query).toMatchObject({ countToilet: 0, withKey: 1 })
  })

  test.each<[string, Partial<HouseSearchQuery>, Partial<HouseSearchQuery>]>([
    ['the wrong way round', { minSellPrice: '500', maxSellPrice: '100' }, { minSellPrice: '100', maxSellPrice: '500' }],
    ['in order, though not as texts', { minSellPrice: '90', maxSellPrice: '100' }, {}],
    ['without an end', { minSellPrice: '500' }, {}],
  ])('bounds %s', (_, typed, swapped) => {
    // inOrder returns only what has to change, so an empty object means that the bounds stay. They
    // are compared as numbers; as texts, "90" would come after "100".
    expect(inOrder({ ...houseSearch('出售'), ...typed }, conditionsOf('出售'))).toEqual(swapped)
  })

  test('resetting a panel touches nothing of the others', () => {
    const query: HouseSearchQuery = {
      ...houseSearch('出售'),
      tradeStatus: '暂缓',
      minSellPrice: '80',
      tags: [3],
      isHot: 2,
      areaName: '锦江区',
      order: 2,
    }
    // cleared gives the starting values of just the keys that the panel's conditions use. Spread
    // over the query, they leave the district and the order as they were.
    const reset = { ...query, ...cleared(houseSearch('出售'), conditionsOf('出售')) }
    expect(reset).toEqual({ ...houseSearch('出售'), areaName: '锦江区', order: 2 })
  })

  test('rentals have no grades and tags, and no care of groups', () => {
    const titles = conditionsOf('出租').map(({ title }) => title)
    expect(titles).not.toContain('房源级别')
    expect(titles).not.toContain('房源标签')
    expect(ownership('出租').choices.map(({ label }) => label)).toEqual(['我录入的', '我维护的', '我收藏的'])
  })
})

// The -1 is wholeDistrict: tapping it drops the single sub-areas, and tapping a single one drops
// it.
test.each<[number[], number, number[]]>([
  [[], 4, [4]],
  [[4], 5, [4, 5]],
  [[4, 5], 4, [5]],
  [[4, 5], -1, [-1]],
  [[-1], 4, [4]],
])('of the sub-areas %j a tap on %i leaves %j', (chosen, tapped, left) => expect(tickSubArea(chosen, tapped)).toEqual(left))

// Months and days carry no leading zeros. In the last row a month before March 31 would be
// February 31, which the Date constructor rolls on to March 3, as that February has 28 days.
test.each([
  ['今日房源', '2026-05-20', '2026-5-20'],
  ['近三天', '2026-05-02', '2026-4-29'],
  ['近七天', '2026-01-03', '2025-12-27'],
  ['近一月', '2026-01-15', '2025-12-15'],
  ['近一月', '2026-03-31', '2026-3-3'],
])('%s on %s begins on %s, and stays chosen after midnight', (chip, today, start) => {
  const dates = datesOf(chip, new Date(`${today}T22:30:00`))
  expect(dates.startDate).toBe(`${start} 00:00:00`)
  expect(dates.endDate).toMatch(/ 23:59:59$/)
  // chipOf gets no clock. It takes the day from the end date of the query, so the chip stays the
  // same however late it is asked.
  expect(chipOf(dates)).toBe(chip)
})

describe('new houses', () => {
  // A lower price alone gets a very high upper bound, and an upper price alone gets 0 below. With
  // both areas empty, both travel as 0. Typed texts become numbers on the way.
  test.each<[Partial<ReturnType<typeof newHouseSearch>>, object]>([
    [{ minSellPrice: '8000' }, { minSellPrice: 8000, maxSellPrice: 999_999 }],
    [
      { maxSellPrice: '9000', minSellPrice: '' },
      { minSellPrice: 0, maxSellPrice: 9000 },
    ],
    [
      { minSquare: '', maxSquare: '' },
      { minSquare: 0, maxSquare: 0 },
    ],
    [{ grade: 2 }, { grade: 2 }],
  ])('%j travels as %j', (change, sent) => expect(sentNewHouseQuery({ ...newHouseSearch(), ...change })).toMatchObject(sent))

  // Needs a test of its own, because toMatchObject in the table above overlooks surplus keys.
  test('any grade leaves the key out', () => expect(sentNewHouseQuery(newHouseSearch())).not.toHaveProperty('grade'))

  test('typed bounds that make up a band choose it', () => {
    const price = newHouseConditions[0]!
    const band = price.choices.find(({ label }) => label === '5000-7000元')!
    const typed = { ...newHouseSearch(), minSellPrice: '5000', maxSellPrice: '7000' }
    // The typed bounds are texts, and the band is recognised all the same.
    expect(isChosen(typed, band.set)).toBe(true)
    expect(countOf(typed, newHouseConditions)).toBe(1)
    // From 5000 to 6000 is no band, so the two bounds count one by one, where the band counted
    // once.
    expect(countOf({ ...typed, maxSellPrice: '6000' }, newHouseConditions)).toBe(2)
  })
})

/** What can be chosen, by itself and together with the choice before it. */
test.each(['出售', '出租'] as const)('every choice of the %s list finds what it says, also beside another one', async (tradeType) => {
  const { ask } = await freshServer().login('1005')
  const found = async (change: Partial<HouseSearchQuery>) => {
    // The empty status lifts the usual one, so listings of each status can be found, and the large
    // page is meant to hold them all. Sorting the ids makes results comparable whatever order the
    // server chose.
    const query = { ...houseSearch(tradeType), tradeStatus: '', cityId: mainCity, pageSize: 999, ...change }
    return (await ask<{ list: { id: number }[] }>('request.searchHouseNew', query)).data.list.map(({ id }) => id).toSorted()
  }
  const all = await found({})
  // Ranges have no choices and so take no part here; room counts are added below, since they live
  // outside the conditions.
  const choices = [ownership(tradeType), ...conditionsOf(tradeType)].flatMap((condition) => condition.choices)
  choices.push(...layouts.map(({ label, value }) => ({ label, set: { roomCout: [value] } })))
  const idle: string[] = []
  // Starts with all listings and an empty change, so the first choice is compared with its own
  // result.
  let last = { set: {}, ids: all }
  for (const { label, set } of choices) {
    const ids = await found(set)
    // A choice that finds nothing or everything can't show that its filter works, so its label is
    // noted.
    if (!ids.length || ids.length === all.length) idle.push(label)
    const together = ids.filter((id) => last.ids.includes(id))
    // Two choices together have to find just what both find alone. Pairs that share a key are
    // skipped, because the later one would overwrite the earlier: 满二 and 满五 both set fullYearDesc.
    if (!Object.keys(set).some((key) => key in last.set)) expect(await found({ ...last.set, ...set }), label).toEqual(together)
    last = { set, ids }
  }
  const notInThePracticeData = ['他租', '我售', '联排', '独栋', '别墅', '商铺', '写字楼', '两年内']
  // Only the labels listed above may be idle; a new choice that filters nothing makes this fail.
  expect(idle.filter((label) => !notInThePracticeData.includes(label))).toEqual([])
})
