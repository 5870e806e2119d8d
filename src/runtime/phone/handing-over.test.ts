/*
 * Runs downloads, shares and the start of an outside app against a faked Android phone. What
 * `fetch` is made to serve lands in `disk`, a map from place to content, and the places given to
 * `sheet` and `viewer` are looked up there again, so a wrong path fails as surely as wrong
 * content. `disk`, the notices and `inFront` are shared by the tests and set back before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clearNotices, notices } from '@/runtime/questions/notices'
import { downloadFile } from './download'
import { inFront } from './front'
import { startOutsideApp } from './outside-app'
import { share, shareFile, shareMiniProgram } from './share'

/**
 * `vi.mock` factories are lifted above the imports, so what they share with the tests must be
 * lifted too.
 */
const { disk, sheet, viewer, browser } = vi.hoisted(() => ({
  disk: new Map<string, string>(),
  sheet: vi.fn(),
  viewer: vi.fn(),
  browser: vi.fn(),
}))
vi.mock('./platform', () => ({ onPhone: true, platform: 'android' }))
vi.mock('./outside', () => ({ openOutside: browser }))
vi.mock('@capacitor/share', () => ({ Share: { canShare: async () => ({ value: true }), share: sheet } }))
vi.mock('@capacitor-community/file-opener', () => ({ FileOpener: { open: viewer } }))
vi.mock('@capacitor/filesystem', () => {
  type Writing = { directory: string; path: string; data: string }
  return {
    Directory: { Cache: 'cache', ExternalStorage: 'public' },
    Filesystem: {
      async writeFile({ directory, path, data }: Writing) {
        // Kept decoded, one character for each byte, so plain ASCII content can be compared as it
        // was served.
        disk.set(`${directory}/${path}`, atob(data))
        return { uri: `${directory}/${path}` }
      },
      appendFile: async ({ directory, path, data }: Writing) =>
        disk.set(`${directory}/${path}`, disk.get(`${directory}/${path}`) + atob(data)),
      // The folder is there already, as on a second download; the copy must be made all the same.
      mkdir: () => Promise.reject(new Error('Directory exists')),
      copy: async ({ from, to, toDirectory }: Record<string, string>) => disk.set(`${toDirectory}/${to}`, disk.get(from!)!),
    },
  }
})

const serve = (content: string, status = 200, headers = {}) =>
  vi.stubGlobal('fetch', async () => new Response(content, { status, headers }))
beforeEach(() => {
  disk.clear()
  notices.text = ''
  inFront.value = true
  // A reset also drops the promise to resolve, and `view` needs one: it calls `catch` on what
  // `open` returns.
  for (const outside of [sheet, viewer, browser]) outside.mockReset().mockResolvedValue(undefined)
})
afterEach(() => {
  clearNotices()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a large video reaches the other app whole', async () => {
  // 7,000,000 bytes against pieces of 3,145,728: one `writeFile`, then two `appendFile` calls, the
  // last with 708,544 bytes.
  const video = '0123456'.repeat(1_000_000)
  serve(video)
  expect(await shareFile('https://f.test/tour.mp4', { title: '云栖苑' })).toBe(true)
  const [{ title, files }] = sheet.mock.lastCall!
  expect(title).toBe('云栖苑')
  expect(disk.get(files[0]) === video).toBe(true)
})

// An error that speaks of cancelling means that the user closed the sheet, so he is told nothing;
// another one is told.
test.each([
  ['Share canceled', ''],
  ['No activity found', '分享失败'],
])('a share that ends with "%s" is no success', async (message, told) => {
  sheet.mockRejectedValue(new Error(message))
  expect(await share({ title: '云栖苑', url: 'https://f.test/' })).toBe(false)
  expect(notices.text).toBe(told)
})

// The path has a query of its own. Unless its `&` is escaped, `tradeType` and `empId` would become
// parameters of the link.
test('the link of a card keeps the whole path of its page', async () => {
  const path = 'mainPackage/second/secondDetail?id=7&tradeType=出售&empId=5'
  await shareMiniProgram({ title: '云栖苑', path, picture: null })
  expect(Object.fromEntries(new URL(sheet.mock.lastCall![0].url).searchParams)).toEqual({ path, title: '云栖苑' })
})

test('a download is opened, and a copy stays in the public folder', async () => {
  serve('signed')
  expect(await downloadFile('https://f.test/7.pdf', { folder: 'contracts' })).toBe(true)
  expect(disk.get('public/Download/contracts/7.pdf')).toBe('signed')
  // `downloadFile` answers without waiting for `view`, so the viewer may be called a little later.
  await vi.waitFor(() => expect(disk.get(viewer.mock.lastCall![0].filePath)).toBe('signed'))
})

// The given name has no ending and takes one from the served name, else from the address: the
// second row becomes `购房合同.APK`, which isn't viewable. Case doesn't matter, so `.PDF` opens.
test.each([
  ['https://f.test/docs/setup.apk', undefined, false],
  ['https://f.test/7.pdf', 'setup.APK', false],
  ['https://f.test/7.pdf', undefined, true],
  ['https://f.test/SCAN0002.PDF', undefined, true],
])('of what others send only documents are opened, whatever they are called: %s, served as %s', async (address, served, isOpened) => {
  serve('content', 200, served && { 'content-disposition': `attachment; filename="${served}"` })
  await downloadFile(address, { name: '购房合同' })
  await vi.waitFor(() => expect([viewer.mock.calls.length, notices.text]).toEqual(isOpened ? [1, ''] : [0, '没有可以打开该文件的应用']))
})

test.each([
  [downloadFile, '下载失败'],
  [shareFile, '分享失败'],
])('a file that is gone is told, and leaves no mask: %#', async (hand, told) => {
  serve('not found', 404)
  expect(await hand('https://f.test/7.pdf')).toBe(false)
  expect([notices.text, notices.masks.length, disk.size]).toEqual([told, 0, 0])
})

test.each([
  [true, []],
  [false, [['https://vr.test/get']]],
])('an outside app that is there (%s) needs no download page', async (there, opened) => {
  // Three seconds outlast the 2500 ms of `patience`. When `inFront` turns false before that, the
  // wait has already ended with true, and no question is asked.
  vi.useFakeTimers()
  const starting = startOutsideApp({ link: '#vr', downloadPage: 'https://vr.test/get' })
  if (there) inFront.value = false
  await vi.advanceTimersByTimeAsync(3000)
  notices.questions[0]?.answer(true)
  await starting
  expect(browser.mock.calls).toEqual(opened)
})
