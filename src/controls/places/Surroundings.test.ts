/*
 * Opens `Surroundings` in a question on a started phone and follows which requests it makes and
 * which rows it lists. `show` hands back the record as a `shallowRef`, so a test can replace it
 * while the list is open, and `rows` reads the page anew at each call. Answers are held, failed
 * and released by hand to fix their order.
 */
import { expect, test } from 'vitest'
import { h, shallowRef } from 'vue'
import { topScreen } from '@/runtime/navigation/stack'
import type { Positioned } from '@/runtime/places/points'
import { ask } from '@/runtime/questions/ask'
import { startPhone } from '../../../test/phone'
import { fromMap, fromServer, type Source } from './sources'
import Surroundings from './Surroundings.vue'

const estate = { longitude: '104.0712', latitude: '30.6521' }
const search = '/map/v3/place/around'

async function show(from: Source, first: Positioned = estate) {
  const phone = await startPhone({ as: '1005' })
  const record = shallowRef(first)
  void ask({ render: () => h(Surroundings, { of: record.value, name: '云栖苑', from }) })
  await phone.idle()
  const rows = () => [...document.querySelectorAll('.nearest .row')].map(({ textContent }) => textContent)
  return { phone, record, rows }
}

test('nothing is asked for before there is a position, nor again when the record is reloaded', async () => {
  // A latitude of "0" counts as no position.
  const { phone, record, rows } = await show(fromMap('公交'), { longitude: '104.07', latitude: '0' })
  await phone.sees('暂无房源周边信息哦~')
  expect(phone.requests(search)).toEqual([])
  record.value = estate
  await phone.sees('公交站')
  // A new object with equal coordinates must not cause a second request.
  record.value = { ...estate }
  await phone.idle()
  expect(rows()).toEqual(Array.from({ length: 3 }, () => expect.stringMatching(/公交站\d+米/)))
  expect(phone.requests(search)).toHaveLength(1)
  await phone.tap('查看更多')
  expect(topScreen.value!.options).toMatchObject({ ...estate, title: '云栖苑' })
})

test('a late answer stays with its kind, and a failed one can be asked for again', async () => {
  const { phone, rows } = await show(fromMap())
  // The answer for 教育 is held until 医疗 has failed; arriving late, it must not fill the rows of 医疗.
  const release = phone.hold(search)
  await phone.tap('教育')
  phone.fail(search)
  await phone.tap('医疗')
  release()
  await phone.idle()
  expect(rows()).toEqual([])
  phone.mend(search)
  await phone.tap('加载失败，点击重试')
  await phone.sees(/医院|药店|诊所/)
})

test('the server’s kinds are counted at once, and show four places without asking again', async () => {
  const { phone, rows } = await show(fromServer)
  await phone.sees(/休闲\(\d\d\)/)
  // Counted from 0: 交通, 教育, 医疗, then 银行.
  await phone.tapOn('.kinds .chip', 3)
  expect(rows()).toEqual(Array.from({ length: 4 }, () => expect.stringMatching(/银行.*\d+m/)))
  // One request for each kind; an eighth would mean that the tap asked again.
  expect(phone.requests('getNewHouseAround')).toHaveLength(7)
})
