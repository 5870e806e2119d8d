/*
 * Checks on whole screens what becomes of loaded data when queries change, records are added or
 * requests fail. A test replaces or breaks the server's answers, then acts as the user would or
 * calls `changed` as a write elsewhere does, and reads the text on show or the recorded requests.
 * The order matters: what was loaded first has to be on show before something is broken, or its
 * absence later would prove nothing.
 */
import { expect, test } from 'vitest'
import { changed } from '@/runtime/changes'
import { texts } from '../../../test/dashboards'
import { startPhone } from '../../../test/phone'

test('a server that caps its pages neither ends a list early nor cuts it when it refreshes', async () => {
  const phone = await startPhone({ as: '1005' })
  // Where the screen asks for more than five rows, each page looks short. `hasNextPage: true`
  // outweighs that in `isLast`, so the list goes on to page 3.
  const capped = 5
  phone.answer('proposeDonateVoluntarilyList', async (request) => {
    const index = Number(new URL(request.url).searchParams.get('index'))
    const list = Array.from({ length: capped }, (_, at) => ({ id: index * capped + at, name: `第${index}页` }))
    return Response.json({ responseCode: 200, data: { list, hasNextPage: index < 3 } })
  })
  phone.open('manualDonation')
  await phone.sees('第1页')
  await phone.scrollToEnd()
  await phone.scrollToEnd()
  await phone.sees('没有更多了')
  changed('wallet')
  await phone.idle()
  await phone.sees('第3页')
  // After three pages `next` is 4, so the refresh fetches pages 1 to 3 in one go; the rows on show
  // are replaced when the last of them is there.
  expect(phone.requests('proposeDonateVoluntarilyList').map(({ data }) => data.index)).toEqual(['1', '2', '3', '1', '2', '3'])
})

test('a record that is added while somebody scrolls shows no other one twice', async () => {
  const phone = await startPhone({ as: '1005' })
  const records = ['丙', '乙', '甲'].map((name, id) => ({ id, name }))
  phone.answer('proposeDonateVoluntarilyList', async (request) => {
    const start = 2 * (Number(new URL(request.url).searchParams.get('index')) - 1)
    // Each page tells the fields in another order.
    const list = records.slice(start, start + 2).map(({ id, name }) => (start ? { name, id } : { id, name }))
    return Response.json({ responseCode: 200, data: { list, hasNextPage: start + 2 < records.length } })
  })
  phone.open('manualDonation')
  await phone.sees('乙')
  // The new record moves the others down by one: page 2 now holds 乙 and 甲 instead of 甲 alone. 乙 is
  // on show already and is dropped by `newRows`, though its fields come in another order.
  records.unshift({ id: 9, name: '丁' })
  await phone.scrollToEnd()
  await phone.sees('甲')
  expect(phone.text.match(/[甲乙丙丁]$/gm)).toEqual(['丙', '乙', '甲'])
})

test('a refresh that failed is what a retry loads, not the next page', async () => {
  const phone = await startPhone({ as: '1005' })
  const records = ['甲', '乙'].map((name, id) => ({ id, name }))
  let isOnline = true
  phone.answer('proposeDonateVoluntarilyList', async (request) => {
    if (!isOnline) throw new TypeError('offline')
    const index = Number(new URL(request.url).searchParams.get('index'))
    return Response.json({ responseCode: 200, data: { list: records.slice(index - 1, index), hasNextPage: index < records.length } })
  })
  phone.open('manualDonation')
  await phone.sees('甲')
  // The new name is on page 1 alone. If the retry went on with page 2, it would bring 乙 and 丙
  // would never be seen.
  records[0]!.name = '丙'
  isOnline = false
  changed('wallet')
  await phone.sees(/点击重试/)
  isOnline = true
  await phone.tapOn('.list-end')
  await phone.sees('丙')
})

test('words that were not submitted count in the next load, and stay for its further pages', async () => {
  const phone = await startPhone({ as: '1005' })
  const asked = () => phone.requests('request.searchHouseNew').at(-1)!.data
  phone.open('myHouseForSecond')
  await phone.idle()
  await phone.type('请输入房源编号或房源名称开始搜索', '锦')
  // Typing alone asks for nothing, so the newest request is still the one with empty words. The
  // tap then changes the query, and that load takes what stands in the box.
  expect(asked().myHouseSearchText).toBe('')
  await phone.tap('租房')
  expect(asked()).toMatchObject({ tradeType: '出租', myHouseSearchText: '锦' })
})

test.each([
  ['giving', '1000', '本月'],
  ['mineData', '1005', '今天'],
  ['performanceRanking', '1005', '上周'],
] as const)('the amounts of one period in %s never stand under another', async (screen, account, preset) => {
  const phone = await startPhone({ as: account })
  phone.open(screen)
  await phone.until(() => texts('.figure').some((figure) => /\d/.test(figure)), 'there are figures')
  await phone.idle()
  // The figures of the first period are there by now, so the load that fails is the one for the
  // period tapped next.
  phone.breakAll('refused')
  await phone.tap(preset)
  await phone.idle()
  expect(texts('.card .figure').join('')).not.toMatch(/\d/)
})

test('what was loaded for one choice never stands under another whose own can’t be loaded', async () => {
  const phone = await startPhone({ as: '1002' })
  phone.open('changeMainHouseType', { estateId: 15001 })
  await phone.until(() => phone.shows('.estate-plan'), 'the types of the first size are there')
  phone.fail('getHouseModelByEstateId')
  await phone.tapOn('.main-types .chip', 1)
  // Without this wait the plan might be gone merely because the second size is still loading. The
  // failure has to be in before its absence counts.
  await phone.until(() => phone.failedLoads.length > 0, 'it is said that the second size could not be loaded')
  expect(phone.shows('.estate-plan')).toBe(false)
})
