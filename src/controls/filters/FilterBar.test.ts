import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'

test('a panel writes its draft only when that is confirmed, and back closes the panel before the screen', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'FilterBar' })
  const houses = () => document.querySelectorAll('.sample-house').length
  const prices = () => [...document.querySelectorAll('.sample-house .price')].map((price) => parseInt(price.textContent!))
  await phone.tap('区域')
  await phone.tap('青羊', 0)
  expect(phone.back()).toBe(true)
  await phone.misses('重置')
  expect(phone.screen).toBe('/pages/gallery')
  expect(houses()).toBe(40)

  await phone.tap('区域')
  expect(document.querySelector('.filter-panel .on')!.textContent).toBe('全部')
  await phone.tap('青羊', 0)
  await phone.tap('确定')
  await phone.until(() => houses() === 10, 'only those of one district are left')
  // Another title takes the place of the panel that is open.
  await phone.tap('青羊', 0)
  await phone.tap('排序')
  await phone.misses('重置')
  await phone.tap('价格从高到低')
  await phone.until(() => prices().every((price, place, all) => !place || price <= all[place - 1]!), 'the dearest comes first')
  expect(houses()).toBe(10)
})
