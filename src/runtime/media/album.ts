import { onPhone, platform } from '@/runtime/phone/platform'

const albumName = 'Domvio'

/** Puts a picture or video, or the one at an address, into the phone's album; a browser downloads it. Throws when that fails. */
export async function saveToAlbum(what: string | Blob, kind: 'photo' | 'video' = 'photo'): Promise<void> {
  if (!onPhone) return download(typeof what === 'string' ? await fetched(what) : what)
  const { Media } = await import('@capacitor-community/media')
  const path = typeof what === 'string' ? what : await dataAddress(what)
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

async function fetched(address: string): Promise<Blob> {
  const reply = await fetch(address)
  if (!reply.ok) throw new Error(`${address} answered ${reply.status}`)
  return reply.blob()
}

function download(blob: Blob) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(blob)
  link.download = `${Date.now()}.${blob.type.split(/[/+]/)[1] ?? 'jpg'}`
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

const dataAddress = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })
