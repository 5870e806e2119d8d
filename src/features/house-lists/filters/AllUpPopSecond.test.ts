/*
 * Checks the popup of filters by what reaches the server: taps in the gallery example have to show
 * up in the search requests. A second test looks at the conditions directly.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { popupConditions } from '../house-conditions'

test('whose and which listings are wanted reaches the list with "确定", and so does a reset', async () => {
  const phone = await startPhone({ as: '1005' })
  // Waits until the phone is idle, then gives each search so far as ascription/dealType.
  const asked = async () => (
    await phone.idle(),
    phone.requests('request.searchHouseNew').map(({ data }) => `${data.ascription}/${data.dealType ?? ''}`)
  )
  phone.open('gallery', { example: 'AllUpPopSecond' })
  for (const text of ['筛选', '我的维护盘', '房改房', '确定', '筛选', '重置']) await phone.tap(text)
  // The bare slash is the search on opening. Resetting alone has sent nothing yet; the third
  // search follows the tap on 完成.
  expect(await asked()).toEqual(['/', '3/房改房'])
  await phone.tap('完成')
  expect(await asked()).toEqual(['/', '3/房改房', '/'])
})

test('rentals have no maintained listings to choose', () => {
  const belonging = popupConditions('出租', () => []).find(({ title }) => title === '归属')
  expect(belonging?.choices.map(({ label }) => label)).toEqual(['我的房源'])
})
