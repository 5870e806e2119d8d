/*
 * Tests the recruiting texts by tables, the repeated asking on fake time, and the screens through
 * a simulated phone whose server answers can be held back, refused and mended. Whatever would
 * leave the page, such as saving to the album or sharing, is mocked once at the top, and the tests
 * read from the recorded calls what was handed over. Those records are emptied after each test, so
 * that counts and orders start afresh.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import * as album from '@/runtime/media/album'
import * as albumPermission from '@/runtime/media/album-permission'
import * as snapshot from '@/runtime/media/snapshot'
import * as sharing from '@/runtime/phone/share'
import { startPhone } from '../../../../test/phone'
import { keepAsking } from './keep-asking'
import { outcomeOf, periodText, shareText } from './records'

const saveToAlbum = vi.spyOn(album, 'saveToAlbum').mockResolvedValue()
const askForAlbum = vi.spyOn(albumPermission, 'askForAlbum').mockResolvedValue()
const shareFile = vi.spyOn(sharing, 'shareFile').mockResolvedValue(true)
const shareMiniProgram = vi.spyOn(sharing, 'shareMiniProgram').mockResolvedValue(true)
// Only a real browser draws. The file is named after the background that it would show.
vi.spyOn(snapshot, 'takeSnapshot').mockImplementation(async (element) => new File([], element.querySelector('img')!.src.split('/').at(-1)!))

afterEach(() => {
  // Put back here and not in the test that fakes them, so that a failure there does not leave
  // later tests on a clock that stands still.
  vi.useRealTimers()
  vi.clearAllMocks()
})
/**
 * Names of the files handed to the album, oldest first; they tell which poster was saved.
 */
const saved = () => saveToAlbum.mock.calls.map(([file]) => (file as File).name)

test.each([
  ['2023-12-28', '2024-01-03', '2023-12-28 至 2024-01-03'],
  ['2024-05-06', '2024-05-06', '2024-05-06 至 05-06'],
])('%s to %s reads %s', (first, last, text) => expect(periodText([first, last])).toBe(text))

test.each([
  [30, 120, '25%'],
  [150, 100, '150%'],
  [5, 0, '0%'],
  [null, null, '0%'],
])('%s of %s reads %s', (part, whole, text) => expect(shareText(part, whole)).toBe(text))

// The amount is 8.8 in each row, so an empty reward comes from the state alone.
test.each([
  [0, '新用户', '', ''],
  [1, '新用户', '', '￥8.80'],
  [2, '老用户', '老用户', ''],
  [4, '新用户', '城市不符合', ''],
])('an invitation in state %d', (plerInvitedState, name, tag, reward) =>
  expect(outcomeOf({ plerInvitedState, plerAmount: 8.8 })).toEqual({ name, tag, reward }),
)

test('a code is asked for every second until it comes, or its screen has closed', async () => {
  vi.useFakeTimers()
  // A failure and an empty text both count as "not yet": asked at 0, 1000 and 2000 ms, and the
  // third answer ends it.
  const slow = vi.fn<() => Promise<string>>().mockRejectedValueOnce(new Error()).mockResolvedValueOnce('').mockResolvedValue('KT1')
  const slowness = 1000
  // Each answer takes a second and is empty, so the asking falls at 0, 2000 and 4000 ms.
  const never = vi.fn<() => Promise<string>>(() => new Promise((resolve) => setTimeout(resolve, slowness, '')))
  const scope = effectScope()
  const [code] = scope.run(() => [keepAsking(slow), keepAsking(never)])!
  await vi.advanceTimersByTimeAsync(1999)
  expect(code!.value).toBe('')
  await vi.advanceTimersByTimeAsync(2500)
  // Stopped at 4499 ms, while the third slow question is under way. Its empty answer at 5000 ms
  // must not set a new timer, which clearing the old one could not prevent.
  scope.stop()
  await vi.advanceTimersByTimeAsync(9000)
  expect([code!.value, slow.mock.calls.length, never.mock.calls.length]).toEqual(['KT1', 3, 3])
})

test('nothing is saved before the code is there; then it is the poster in the middle', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold('generateInvitationCodeForEmployeeImg')
  phone.open('pellow')
  await phone.tap('保存')
  await phone.sees('分享码绘制中请稍等')
  release()
  await phone.idle()
  // The tap made during the wait is dropped, not made up for once the code arrives.
  expect(saved()).toEqual([])

  await phone.tap('保存')
  // The names expected below fit a ring. From 1, 2, 3 with 2 in the middle, place 0 turns it to 3,
  // 1, 2, place 0 again to 2, 3, 1, and place 2 brings 1 back.
  for (const place of [0, 0, 2]) {
    await phone.tapOn('.thumbnails button', place)
    await phone.tap('关闭海报')
    await phone.tap('保存')
  }
  expect(saved()).toEqual(['poster-2.png', 'poster-1.png', 'poster-3.png', 'poster-1.png'])
})

test('a chat gets the invitation code, the moments the card once the album has taken it', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('pellow')
  await phone.idle()
  // The first try for the moments fails at the album: it leads to the one request for permission
  // and shares no card. The second try gets through.
  saveToAlbum.mockRejectedValueOnce({ code: 'accessDenied' })
  for (const way of ['分享到微信', '微信朋友圈', '微信朋友圈']) {
    await phone.tap('立即分享推广')
    await phone.tap(way)
  }
  expect(shareMiniProgram.mock.calls).toMatchObject([[{ path: expect.stringMatching(/^pages\/home\/index\?invitationCode=KT\w+$/) }]])
  expect(askForAlbum).toHaveBeenCalledOnce()
  expect(shareFile.mock.calls.map(([file]) => (file as File).name)).toEqual(['share-card.png'])
})

test('statistics that could not be loaded are no zeros', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.refuse('generalManagerStatistic', '系统维护中')
  phone.open('tuirecord')
  await phone.sees('重新加载')
  expect(phone.text).not.toMatch(/0人|￥0|0%/)
  phone.mend('generalManagerStatistic')
  await phone.tap('重新加载')
  await phone.sees(/总人数\n[1-9]\d*人/)
})

test.each([
  ['1000', '费用详情', 'countOneEmpRewardByDay'],
  ['1005', '合计金额', 'generalManagerStatistic'],
] as const)('%s sees %s and never asks for %s', async (as, text, other) => {
  const phone = await startPhone({ as })
  phone.open('tuirecord')
  await phone.sees(text)
  await phone.idle()
  expect(phone.requests(other)).toEqual([])
})
