/*
 * Tests the settings screen on a simulated phone: switching the city, logging out and opening the
 * policies. Account '1000' is offered the switch and account '1005' is not. The tests look at the
 * texts on the screen as well as at the store, the storage and the requests behind it.
 */
import { expect, test } from 'vitest'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { startPhone } from '../../../../test/phone'

test('a manager works in another city from now on, and after his next login', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('detailsCenter')
  // The list has to be loaded before the switch, so that the request seen after going back proves
  // that it was loaded again.
  await phone.until(() => phone.requests('findFractionSituation').length === 1, 'a list is open')
  phone.open('mine')
  await phone.tap('切换城市')
  await phone.tap('西昌')
  await phone.tap('确定')
  await phone.until(() => store.cityName === '西昌', 'the city is another one')
  await phone.sees('西昌')
  phone.back()
  await phone.until(() => phone.requests('findFractionSituation').at(-1)!.data.cityId === '1', 'the open list shows that city')
  const { session } = await import('@/store/session')
  // Starts a session once more from the stored login. The chosen city 1 has to survive that
  // instead of falling back to the one from before.
  await session.begin(storage.get('userInfo')!)
  expect(store.userCityId).toBe(1)
})

test('a province without cities changes nothing', async () => {
  const phone = await startPhone({ as: '1000' })
  // With `allSon` null the second wheel is empty, so `cityOf` finds no city. Confirming closes the
  // picker and leaves city 35 in place.
  phone.answerWith('getAllCity', [{ id: 9, cityName: '空省', allSon: null }])
  phone.open('mine')
  await phone.tap('切换城市')
  await phone.sees('空省')
  await phone.tap('确定')
  await phone.misses('空省')
  expect(store.userCityId).toBe(35)
})

test('nobody else can switch the city', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('mine')
  await phone.sees('用户协议')
  await phone.misses('切换城市')
  await phone.misses('开启增强通知')
})

test('logging out asks first, then forgets the login and closes everything', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('mine')
  await phone.tap('退出登录')
  await phone.tap('取消')
  // Cancelling the question must leave the login as it was; the second round confirms it.
  expect(store.loginStatus).toBe(true)
  await phone.tap('退出登录')
  await phone.tap('确认')
  await phone.sees('已退出')
  expect(phone.screen).toBe('/pages/login/login')
  expect(storage.get('userInfo')).toBeUndefined()
  // No screen may be left to go back to, or the former user's pages could be reached from the
  // login.
  expect(phone.back()).toBe(false)
})

test('both policies open as web pages', async () => {
  const phone = await startPhone({ as: '1005' })
  for (const [entry, page] of [
    ['用户协议', 'Treaty'],
    ['隐私政策', 'Privacy'],
  ] as const) {
    phone.open('mine')
    await phone.tap(entry)
    await phone.until(
      () => document.querySelector('iframe')?.src.endsWith(`/exhibition/domvioAgent${page}.html`) === true,
      'the page is shown',
    )
    phone.back()
  }
})
