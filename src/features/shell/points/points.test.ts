/*
 * Tests the screen with the list of points: how it pages, how it changes over to the points of
 * houses and what it shows without records. The tests open it on a simulated phone, replace
 * replies where they need certain records, and count the requests that were sent.
 */
import { expect, test } from 'vitest'
import { store } from '@/store/fields'
import { startPhone } from '../../../../test/phone'

test('the list stops at a short page, and a failed page can be asked for again', async () => {
  const phone = await startPhone({ as: '1005' })
  const record = (id: number) => ({ id, fraction: id, startTime: '2026-05-20 10:00:00', message: '完成带看', fractionName: '带看' })
  phone.answer('findFractionSituation', async (request) => {
    const index = Number(new URL(request.url).searchParams.get('index'))
    // Page 1 is full with ten records, 100 to 109. Page 2 has three, 200 to 202, fewer than
    // `pageSize`, and that ends the list.
    const list = Array.from({ length: index === 1 ? 10 : 3 }, (_, at) => record(index * 100 + at))
    return Response.json({ responseCode: 200, data: { list } })
  })
  phone.open('detailsCenter')
  await phone.sees('+100')
  await phone.misses('暂无更多了')
  await phone.scrollToEnd()
  await phone.sees('带看202')
  await phone.sees('暂无更多了')
  await phone.scrollToEnd()
  // The second scroll to the end must not ask for a page 3, so exactly two requests are expected.
  const asked = phone.requests('findFractionSituation').map(({ data }) => data)
  expect(asked).toEqual(
    ['1', '2'].map((index) => ({ index, pageSize: '10', month: '', startTime: '', overTime: '', fractionId: '', cityId: '35' })),
  )
})

test('people who look after buildings see the points of houses, even when that turns out late', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('detailsCenter')
  await phone.sees(/\n\+\d/)
  // Set while the first list is already on the screen, which then has to load the other one
  // without being opened again.
  store.isCounterdishManager = { isGroupPlateEmployee: 1, salaryScoreForWeek: 0, salaryScoreForMonth: 0 }
  await phone.sees(/\(系统记分\)/)
  expect(phone.requests('getHousePointsRecordList')).toHaveLength(1)
})

test('without records it says so', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  phone.open('detailsCenter')
  await phone.sees('tips：啊哦，记录')
})
