import { escaped } from '@/runtime/network/escaped'
import { onPhone, platform } from '@/runtime/phone/platform'
import { fileOf, putOnPhone, saveInBrowser } from '@/runtime/phone/transfer'
import { base64Of } from '@/runtime/text/base64'

const albumName = 'Domvio'

/** Puts a picture or video, or the one at an address, into the phone's album; a browser downloads it. Throws when that fails. */
export async function saveToAlbum(what: string | Blob, kind: 'photo' | 'video' = 'photo'): Promise<void> {
  if (!onPhone) return saveInBrowser(await fileOf(what))
  const { Media } = await import('@capacitor-community/media')
  const path = await placeOf(what, kind)
  const albumIdentifier = platform === 'android' ? await album(Media) : undefined
  await (kind === 'photo' ? Media.savePhoto({ path, albumIdentifier }) : Media.saveVideo({ path, albumIdentifier }))
}

/** Android saves into albums only; the app has one of its own. */
async function album(Media: typeof import('@capacitor-community/media').Media): Promise<string | undefined> {
  const find = async () => (await Media.getAlbums()).albums.find(({ name }) => name === albumName)?.identifier
  const known = await find()
  if (known) return known
  await Media.createAlbum({ name: albumName })
  return find()
}

/**
 * From where the album can take it. It could load an address itself; but meanwhile no request leaves an Android phone, and on iOS the
 * app ends when a video doesn't come.
 */
async function placeOf(what: string | Blob, kind: 'photo' | 'video'): Promise<string> {
  if (kind === 'video' || platform === 'android') return putOnPhone(await fileOf(what))
  return typeof what === 'string' ? escaped(what) : dataAddress(what)
}

const dataAddress = async (blob: Blob) => `data:${blob.type};base64,${base64Of(new Uint8Array(await blob.arrayBuffer()))}`
