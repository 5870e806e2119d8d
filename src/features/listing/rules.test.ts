/*
 * Pins down the rules of the listing screens that work without a screen: gallery, prices, open
 * days, history filter, facts, shared cards and the conditions of a search. Most are tables of
 * cases fed to one function, with the edge values side by side. Times are passed in as fixed
 * dates, so the results don't depend on the day the tests run.
 */
import { describe, expect, test } from 'vitest'
import { listIn } from '@/runtime/text/lists'
import { type HouseListing } from './listing'
import { galleryOf } from './media/gallery'
import { conditionsOf } from './mine/collection'
import { nthTime } from './ordinal'
import { historyPages, kindsAfter } from './records/history'
import { priceOf } from './rental/facts'
import { averagePrice, maintenancePages } from './sale/facts/facts'
import { controlsOf, nextTime, type OpenDay } from './sale/service/open-days'
import { starsOf } from './sale/work/score'
import { chatCard, miniProgramCard } from './sharing/cards'

/**
 * The cast lets a case name just the fields its rule reads; the compiler doesn't notice when one
 * that is needed is left out.
 */
const listing = (fields: object) => fields as HouseListing

test.each([
  [
    'VR and a panorama',
    { vrDataUrl: 'vr', panorama: '[{"front":"a.jpg"},{"front":"b.jpg"}]' },
    ['VR', '全景图', '视频', '室内图', '户型图'],
  ],
  ['neither, so without its cover', { vrDataUrl: null, panorama: 'broken' }, ['视频', '室内图', '户型图']],
])('the gallery of a listing with %s', (_, fields, kinds) => {
  // The pictures are given in another order than the one expected, so the test also covers the
  // sorting into kinds. 客厅 has to turn up under 室内图.
  const media = ['户型图', '客厅', '视频', '封面图'].map((subCategoryCnName, id) => ({ id, photoUrl: `${id}.jpg`, subCategoryCnName }))
  expect(galleryOf(fields, media).map(({ kind }) => kind)).toEqual(kinds)
})

test.each(['*', '', null, '{"a":1}', '[null]'])('papers answered as %j are none', (text) => expect(listIn(text)).toEqual([]))

// The same listing carries both prices, so only the trade type can decide which is told.
test.each([
  ['出租', ['12,000', '元/月']],
  ['出售', ['180', '万']],
])('the rental detail tells the price of a house that is %s', (tradeType, price) =>
  expect(priceOf(listing({ tradeType, sellPrice: 180, rentPrice: 12_000, rentPriceUnit: '元/月' }))).toEqual(price),
)

describe('open days', () => {
  const day = (lookTime: string, more = {}): OpenDay => ({ id: 1, houseId: 1, lookTime, count: 0, isCancel: 1, isClose: 1, ...more })

  // Limits are tested in pairs a minute apart. The holder may change the date of day 0 until
  // midnight before it. A visitor gets in from 10:00 on day 0 and still does in June, but on day 1
  // only from 13:00 until 16:00.
  test.each([
    ['holder', 0, 1, '05-19T23:59', ['修改日期']],
    ['holder', 0, 1, '05-20T00:00', []],
    ['holder', 1, 1, '05-19T23:59', ['服务跟进', '取消本次']],
    ['holder', 1, -1, '05-19T23:59', ['服务跟进', '开启本次']],
    ['holder', 1, 1, '05-20T15:59', ['服务跟进']],
    ['holder', 1, -1, '05-20T16:00', []],
    ['visitor', 0, 1, '05-20T09:59', []],
    ['visitor', 0, 1, '05-20T10:00', ['Open House']],
    ['visitor', 0, 1, '06-01T08:00', ['Open House']],
    ['visitor', 1, 1, '05-20T12:59', []],
    ['visitor', 1, 1, '05-20T13:00', ['Open House']],
    ['visitor', 1, 1, '05-20T16:00', []],
    ['visitor', 1, 1, '05-21T14:00', []],
  ])('to a %s, day %i (isCancel %i) on 05-20 offers at %s: %j', (who, index, isCancel, now, controls) => {
    // A date with a time but no zone is read as local time.
    expect(controlsOf(day('2026-05-20', { isCancel }), index, who === 'holder', new Date(`2026-${now}`))).toEqual(controls)
  })

  // At 18:00 on 20 May that day is still named. In the second case the 13th is past and the 23rd
  // has `isCancel` -1, which leaves the 30th. In the third, `isClose` -1 on the first day silences
  // the later one too.
  test.each([
    [[day('2026-05-20')], '2026-05-20 10:00 至 12:00'],
    [[day('2026-05-13'), day('2026-05-23', { isCancel: -1 }), day('2026-05-30')], '2026-05-30 13:00 至 16:00'],
    [[day('2026-05-13', { isClose: -1 }), day('2026-05-23')], ''],
    [[day('2026-05-13')], ''],
  ])('the posters name the next day that takes place (%#)', (days, time) => expect(nextTime(days, new Date('2026-05-20T18:00'))).toBe(time))

  test('are counted past ten', () =>
    expect([1, 10, 11, 20, 23].map(nthTime)).toEqual(['第一次', '第十次', '第十一次', '第二十次', '第二十三次']))
})

// Twenty points make a star and any remainder a half: 99 is four stars and a half. Scores outside
// 0 to 100 stop at 0 and 5.
test('a half star stands for whatever is left over', () =>
  expect([-5, 0, 19, 20, 50, 99, 140].map(starsOf)).toEqual([0, 0, 0.5, 1, 2.5, 4.5, 5]))

// The text "0" is truthy and reaches the comparison that gives 不满, whereas the number 0 counts as
// not filled in and gives "".
test.each([
  ['是否唯一：', { onlyHouse: '1' }, '是'],
  ['是否唯一：', { onlyHouse: 0 }, '否'],
  ['是否唯一：', { onlyHouse: null }, ''],
  ['有无车位：', { parkingPlace: -1 }, '无'],
  ['满N年：', { fullYearDesc: -1 }, '不满'],
  ['满N年：', { fullYearDesc: '0' }, '不满'],
  ['满N年：', { fullYearDesc: 0 }, ''],
  ['满N年：', { fullYearDesc: 5 }, '满5年'],
  ['钥匙状态：', { keyStatus: 1, storefront: '天府店' }, '在店-天府店'],
  ['钥匙状态：', { keyStatus: '' }, '暂无钥匙'],
])('%s of %j is %j', (label, fields, shown) => {
  // Looks through all tabs for the label, colon included, so renaming a label breaks its cases
  // here. Index 1 of a fact is its value.
  expect(
    Object.values(maintenancePages(listing(fields)))
      .flat()
      .find((fact) => fact[0] === label)![1],
  ).toBe(shown)
})

// 0.1万 is 1000 yuan, and 1000 / 0.3 is 3333.33. An area of 0 or null gives "" instead of a
// division by zero.
test('the price of a square metre needs an area', () => {
  expect([0.3, 0, null].map((square) => averagePrice({ sellPrice: 0.1, square }))).toEqual(['3333.33', '', ''])
})

describe('history', () => {
  // The filter's own order, in which 11 stands before 6, with 全部类型 as -1 in front.
  const all = [-1, 1, 2, 3, 4, 5, 7, 10, 11, 6, 8, 9]

  // `all.slice(2)` lacks -1 and 1: tapping 1 completes the set and brings -1 back, and tapping 1
  // again removes both. Tapping 11 after 6 gives [11, 6], the filter's order and not that of the
  // taps.
  test.each([
    [[-1], 1, [1]],
    [[6], 11, [11, 6]],
    [[-1], -1, []],
    [[3], -1, all],
    [all.slice(2), 1, all],
    [all, 1, all.slice(2)],
  ])('kinds %j after a tap on %i', (types, tapped, chosen) => expect(kindsAfter(types, tapped)).toEqual(chosen))

  // 14 has no label and gets no tab; 5 is null and still gets one, with no records.
  test('has a tab for each known kind, in the order of the codes', () => {
    expect(historyPages({ 14: [], 11: [], 5: null, 1: [] }).map(({ label }) => label)).toEqual(['录入', '钥匙', '房源实勘'])
  })
})

describe('what is shared', () => {
  const both = listing({
    id: 7,
    tradeType: '租售',
    estateName: '云栖苑',
    countRoom: 3,
    countHall: 0,
    countToilet: 1,
    square: 89,
    rentPrice: null,
    landlordArray: [{ phone: '13612345678' }],
  })

  // Matching on the JSON text catches field names as well as values, so even a `rentPrice` of null
  // would fail.
  test.each([false, true])('a chat card tells nothing of the owners (rental: %s)', (rental) => {
    expect(JSON.stringify(chatCard(both, rental))).not.toMatch(/landlord|13612345678|rentPrice/)
  })

  // A hall count of 0 is left out of the title.
  test('a listing for sale and for rent goes out as a sale', () => {
    expect(miniProgramCard(both, false)).toMatchObject({
      title: '云栖苑 3室1卫(89㎡)',
      path: expect.stringContaining('second/secondDetail?id=7&tradeType=出售&'),
    })
  })
})

// The empty period is the state after a reset, where both bounds must be sent empty.
test.each([
  ['七天内', '2024-3-5 00:00:00', ''],
  ['半年前', '', '2023-9-14 00:00:00'],
  ['', '', ''],
])('collected %j', (period, collectionStartTime, collectionEndTime) => {
  const query = { searchText: '', collectionTradeType: '', order: 1, period }
  expect(conditionsOf(query, '', new Date('2024-03-12T12:00'))).toMatchObject({ collectionStartTime, collectionEndTime })
})
