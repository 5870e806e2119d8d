/*
 * Drives the FilterBar example of the gallery through a started phone and reads the results from
 * the document. A choice in a panel is a draft: the list of houses shows whether it has reached
 * the query, the ticks show whether it is still remembered. Each test starts its own phone, so no
 * choices carry over.
 */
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
  // All 40 houses are still there, so the tick on 青羊 has not touched the query.
  expect(houses()).toBe(40)

  await phone.tap('区域')
  // 青羊 isn't tapped again: the draft outlived the closing by back, and confirming it is enough.
  await phone.tap('确定')
  await phone.until(() => houses() === 10, 'only those of one district are left')
  // Another title takes the place of the panel that is open.
  await phone.tap('青羊', 0)
  await phone.tap('排序')
  await phone.misses('重置')
  await phone.tap('价格从高到低')
  await phone.until(() => prices().every((price, place, all) => !place || price <= all[place - 1]!), 'the dearest comes first')
  // Sorting adds to the query and leaves the district in place.
  expect(houses()).toBe(10)
})

test('Escape closes a panel, and the focus that was in it goes back to its title', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'FilterBar' })
  await phone.tap('区域')
  const confirm = [...document.querySelectorAll<HTMLElement>('.filter-drop button')].find((one) => one.textContent.trim() === '确定')!
  confirm.focus()
  // The event has to bubble, or a listener above the button would not hear it.
  confirm.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
  await phone.misses('重置')
  expect(document.activeElement?.textContent).toBe('区域')
})

/**
 * A panel that is still fading out is left out, since its chips would be counted along with those
 * of the open one.
 */
const ticked = () => [...document.querySelectorAll('.filter-drop:not(.drop-leave-active) .on')].map((chip) => chip.textContent.trim())

test('a panel that its mask closed keeps its ticks, to itself and until the query changes', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'FilterBar' })
  await phone.tap('区域')
  await phone.tap('青羊', 0)
  await phone.tapOn('.filter-cover')
  await phone.tap('区域')
  expect(ticked()).toEqual(['青羊'])

  await phone.tap('排序')
  await phone.tap('价格从高到低')
  await phone.tap('区域')
  // Sorting changed the query, so the unconfirmed 青羊 is dropped and the panel shows what the query
  // holds.
  expect(ticked()).toEqual(['全部'])
})

test('a tap on a disabled title only closes the bar', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'FilterBar' })
  await phone.tap('区域')
  for (const area of ['高新西', '青羊', '成华', '确定']) await phone.tap(area)
  await phone.tap('高新西、青羊、成华')
  await phone.tap('排序')
  // Neither the area panel nor the one for 排序 may be open.
  expect(phone.shows('.filter-bar [aria-expanded=true]')).toBe(false)
})
