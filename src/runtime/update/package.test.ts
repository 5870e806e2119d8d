import { ed25519 } from '@noble/curves/ed25519.js'
import { zipSync } from 'fflate'
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { install } from './package'

const { disk, started, kept, opened, served } = vi.hoisted(() => ({
  disk: new Map<string, Uint8Array>(),
  started: vi.fn(),
  kept: vi.fn(),
  opened: vi.fn(),
  served: new Map<string, Uint8Array>(),
}))
vi.mock('@capacitor/core', async (original) => ({
  ...(await original()),
  WebView: { setServerBasePath: started, persistServerBasePath: kept },
}))
vi.mock('@capacitor-community/file-opener', () => ({ FileOpener: { open: opened } }))
vi.mock('@capacitor/filesystem', async (original) => {
  const { Directory } = await original<typeof import('@capacitor/filesystem')>()
  type Place = { path: string; directory: string }
  const uri = ({ path, directory }: Place) => `file:///${directory}/${path}`
  return {
    Directory,
    Filesystem: {
      addListener: async () => ({ remove: async () => {} }),
      // It knows fewer folders than the other calls, and makes none.
      async downloadFile({ url, ...place }: Place & { url: string }) {
        if (!['CACHE', 'DATA'].includes(place.directory) || place.path.includes('/')) throw new Error('No such folder')
        disk.set(uri(place), served.get(url)!)
      },
      getUri: async (place: Place) => ({ uri: uri(place) }),
      deleteFile: async (place: Place) => disk.delete(uri(place)),
      writeFile: async ({ data, ...place }: Place & { data: string }) => disk.set(uri(place), Buffer.from(data, 'base64')),
    },
  }
})

const { secretKey, publicKey } = ed25519.keygen()
const base64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64')
const address = 'https://a.cn/9.1.0'

beforeEach(() => {
  for (const one of [disk, served]) one.clear()
  for (const one of [started, opened]) one.mockClear()
  settings.updateKey = base64(publicKey)
  vi.stubGlobal('fetch', async (url: string) => new Response(Buffer.from(served.get(url) ?? disk.get(url)!)))
  return () => {
    vi.unstubAllGlobals()
    settings.updateKey = ''
  }
})

/** Puts a package on the maker's server, signed for a version. */
function publish(content: Uint8Array, version: string) {
  served.set(address, content)
  const signed = Buffer.concat([Buffer.from(`${version}\n`), content])
  served.set(`${address}.sig`, Buffer.from(base64(ed25519.sign(signed, secretKey))))
}

test('the app tries the screens of a package, whose file is gone, and doesn’t keep them before they have started', async () => {
  publish(zipSync({ 'index.html': Buffer.from('<p>'), 'assets/a.js': Buffer.from('1') }), '9.1.0')
  await install({ version: '9.1.0', type: 2, wgtUrl: address }, () => {})
  const folder = '/LIBRARY_NO_CLOUD/ionic_built_snapshots/9.1.0'
  expect([...disk.keys()]).toEqual([`file://${folder}/index.html`, `file://${folder}/assets/a.js`])
  expect(started).toHaveBeenCalledWith({ path: folder })
  expect(kept).not.toHaveBeenCalled()
})

test.each([
  ['9.1.0', 1],
  ['9.0.0', 0],
])('a whole app that was signed for %s is opened %i times as 9.1.0', async (signedFor, times) => {
  publish(Buffer.from('PK'), signedFor)
  await install({ version: '9.1.0', url: address }, () => {}).catch(() => {})
  expect(opened).toHaveBeenCalledTimes(times)
  expect(disk.size).toBe(times)
})
