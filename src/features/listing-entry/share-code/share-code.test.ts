/*
 * Tests the way from a share code to stored pictures: first the two pure helpers, then the screens
 * on a test phone. The scan tests share `scanned` and `phone`; `scan` sets both and fakes the
 * interval functions, and `ticks` then moves the polling on, so `scan` has to come first.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import * as scanner from '@/runtime/scan'
import { outsideListings, shareLinkOf } from '../../../../server/features/listing-entry/share-codes/outside-listings'
import { mediaOf } from '../../../../server/features/listing/listing-records'
import { ownListing } from '../../../../test/listing-samples'
import { startPhone, type Phone } from '../../../../test/phone'
import { shareLinkIn } from './share-link'
import { byCategory } from './transcribed'

let scanned = ''
vi.spyOn(scanner, 'scanCode').mockImplementation(async () => scanned)
afterEach(() => vi.useRealTimers())

test.each([
  ['https://m.site.example/house/1', 'https://m.site.example/house/1'],
  ['看看这套房：https://m.site.example/house/1?a=b 点击打开', 'https://m.site.example/house/1?a=b'],
  ['https://evil.example/?https://m.site.example/', undefined],
  ['https://m.site.example.evil.example/house/1', undefined],
])('the share link in "%s" is %s', (text, link) => {
  // A link ends at the first character outside printable ASCII, so the third text is one link that
  // begins with the wrong host. The prefix is compared with a slash added, which rules out the
  // fourth.
  expect(shareLinkIn(text, 'https://m.site.example')).toBe(link)
})

test('numbered categories come first, the others as they appear', () => {
  // 10 and '2' are ranked as numbers, hence 2 before 10. Both bedrooms land in one group, with
  // their places 0 and 4 in the whole list.
  const groups = byCategory(['卧室', 10, '客厅', '2', '卧室'].map((type) => ({ type, imgBase64: '' })))
  expect(groups.map(({ key, arr }) => `${key} ${arr.map(({ idx }) => idx).join()}`)).toEqual(['2 3', '10 1', '卧室 0,4', '客厅 2'])
})

let phone: Phone
async function scan(readyAt: number) {
  phone = await startPhone({ as: '1005' })
  const listing = ownListing('出售', ({ panorama }) => panorama.length)
  scanned = shareLinkOf(outsideListings.find((one) => one.readyAt === readyAt)!)
  phone.open('uploadSolids', { id: listing.id })
  await phone.tap('扫码')
  await phone.sees('请对准')
  // The interval has to be faked before the second tap starts it; the other timers stay real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  await phone.tap('扫码')
  await phone.sees('图片信息获取中...')
  return listing
}

async function ticks(count: number) {
  for (let tick = 0; tick < count; tick++) {
    await vi.advanceTimersByTimeAsync(2000)
    await phone.idle()
  }
}

test('fifteen refusals end the wait with the last of them', async () => {
  await scan(-1)
  // Ticks 1 to 15 ask; the sixteenth asks no more and gives up.
  await ticks(15)
  await phone.sees('获取图片中...')
  await ticks(2)
  await phone.sees('外网图片暂时无法获取')
  await phone.sees('图片信息获取失败')
  expect(phone.requests('getNoWatermarkImgList')).toHaveLength(15)
})

test('a code that can’t be read leaves nothing to save', async () => {
  phone = await startPhone({ as: '1005' })
  phone.refuse('getHouseInfoByShareUrl', '')
  phone.open('scanImagesForSurvey', { houseId: ownListing('出售').id, url: shareLinkOf(outsideListings.all()[0]!) })
  await phone.sees('转录失败')
  await phone.tap('保存')
  await phone.idle()
  await phone.sees('图片信息获取失败')
  expect(phone.screen).toMatch(/scanImagesForSurvey$/)
})

test('an empty list ends the wait', async () => {
  await scan(3)
  phone.answerWith('getNoWatermarkImgList', [])
  // The first tick takes the empty list as an answer; the second shows that nothing is asked after
  // it.
  await ticks(2)
  await phone.sees('暂无图片信息')
  expect(phone.requests('getNoWatermarkImgList')).toHaveLength(1)
})

test.each([false, true])('after a refusal a second save sends only the rest, also after a restart of the app: %s', async (restarts) => {
  const listing = await scan(3)
  const had = mediaOf(listing.id).length
  await ticks(3)
  let uploads = 0
  const refusal = Response.json({ responseCode: 500, responseMessage: '存储繁忙' })
  phone.answer('uploadHouseNoWatermarkImage', async (request) => (++uploads === 2 ? refusal : phone.server.fetch(request)))
  await phone.tap('保存')
  await phone.sees('存储繁忙')
  if (restarts) {
    // The marks of the stored pictures survive this; the pictures themselves have to be scanned
    // again.
    restoreStack(saveStack())
    await phone.sees('请对准')
    await phone.tap('扫码')
    await ticks(3)
  }
  await phone.tap('保存')
  await phone.sees('客厅(3)')
  // Five pictures and one repeat make six uploads, while the panorama is sent once over both
  // saves.
  expect([uploads, phone.requests('savePanorama').length]).toEqual([6, 1])
  expect([mediaOf(listing.id).length, listing.panorama.length]).toEqual([had + 5, 3])
})
