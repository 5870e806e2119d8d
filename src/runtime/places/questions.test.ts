/*
 * Plays the choosing and showing of a place on a started phone, from the call to the answer that
 * its promise brings. Most cases begin with `startChoosing`, then tap, search or go back, and
 * compare what is handed back.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'
import { addressAt } from './map'
import { choosePlace, showPlace } from './questions'

const estate = { longitude: '104.08', latitude: '30.67' }
const lookup = '/map/v3/geocode/regeo'

/**
 * Waits until the start has its address, so that its lookup is over before a test holds, fails or
 * counts any.
 */
async function startChoosing() {
  const phone = await startPhone({ as: '1005' })
  const chosen = choosePlace(estate)
  await phone.sees('当前位置：四川省')
  await phone.sees('四川省...')
  const tapMap = async (clientX: number) => {
    document.querySelector('.still-map')!.dispatchEvent(new MouseEvent('click', { clientX, clientY: 0, bubbles: true }))
    await phone.settle()
  }
  return { phone, chosen, tapMap }
}

test('a tapped point is handed back with its own address, however late the one before is answered', async () => {
  const { phone, chosen, tapMap } = await startChoosing()
  const release = phone.hold(lookup)
  await tapMap(300)
  // The first of the two requests was for the start.
  await phone.until(() => phone.requests(lookup).length === 2, 'the first tap is looked up')
  expect(phone.shows('.place-chooser .van-button--primary[disabled]')).toBe(true)
  phone.mend(lookup)
  await tapMap(-1500)
  await phone.sees('当前位置：四川省')
  // The first tap's answer comes only now, after the second point is settled. `mark` drops it,
  // since `asking` no longer holds that tap's point.
  release()
  await phone.idle()
  await phone.tap('确定')
  const place = (await chosen)!
  expect(place.longitude).toBeCloseTo(104.048, 2)
  expect(place.address).toBe((await addressAt(place)).address)
})

// The failed lookup leaves `known` as it was, so confirming still answers with the start.
test('when an address cannot be had, the marker stays at the record', async () => {
  const { phone, chosen, tapMap } = await startChoosing()
  phone.fail(lookup)
  await tapMap(300)
  await phone.sees('获取地址失败，请重试')
  await phone.tap('确定')
  expect(await chosen).toMatchObject({ longitude: 104.08, latitude: 30.67 })
})

test('a place of any kind is found by its name', async () => {
  const { phone, chosen } = await startChoosing()
  await phone.type('搜索附近地点', '小学')
  await phone.idle()
  await phone.tapOn('.places button')
  await phone.tap('确定')
  expect(await chosen).toMatchObject({ name: expect.stringContaining('小学'), address: expect.stringContaining('号') })
})

// "0" becomes the number 0, which `pointIn` takes for no position.
test('a record without a position starts where the phone is, and back chooses nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  const chosen = choosePlace({ longitude: '0', latitude: '0' })
  await phone.sees(/当前位置：.*春熙阁/)
  phone.back()
  expect(await chosen).toBeUndefined()
})

// Read as markup, the name would become an image element, and the text content would be empty.
test('the label of a marker is never read as markup', async () => {
  const phone = await startPhone({ as: '1005' })
  void showPlace({ longitude: 104.08, latitude: 30.67, name: '<img src=x>' })
  await phone.until(() => phone.shows('.map-marker'), 'the marker is drawn')
  expect(document.querySelector('.map-marker')!.textContent).toBe('<img src=x>')
})
