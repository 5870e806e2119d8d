import { Capacitor } from '@capacitor/core'
import type { FileInfo } from '@capacitor/filesystem'
import { tell } from '@/runtime/questions'
import { storage } from '@/runtime/storage/storage'

/*
 * On Android the camera writes its photos into a folder of the app, where nothing else clears them. A phone with little memory
 * ends the app behind the camera: the photo then lies there, and nobody has taken it.
 */

const askedAt = 'photoAskedAt'
/** The photo that was found again, until somebody takes it: the phone may end the app once more. */
const found = 'lostPhoto'
const recent = 3_600_000
const lasting = 7 * 86_400_000

async function folder() {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const place = { path: 'Pictures', directory: Directory.External }
  // There is none before the first photo.
  const { files } = await Filesystem.readdir(place).catch(() => ({ files: [] as FileInfo[] }))
  return {
    files,
    remove: ({ name }: FileInfo) => Filesystem.deleteFile({ ...place, path: `${place.path}/${name}` }),
  }
}

/** Remembers that the camera was asked for a photo, until the returned function says that the photo is there, or none. */
export function expectPhoto(): () => void {
  const now = Date.now()
  storage.set(askedAt, now)
  return () => forgetAsking(now)
}

/** It may have been asked again meanwhile. */
function forgetAsking(since: number) {
  if (storage.get(askedAt) === since) storage.remove(askedAt)
}

const lostPhoto = () => storage.get<FileInfo>(found)

/** At the start: says so when the camera has left a photo that the app was no longer there to take. */
export async function findLostPhoto(): Promise<void> {
  const since = storage.get<number>(askedAt)
  if (since) {
    // Times of files may be whole seconds. One that the user didn't take is empty.
    const taken = (await folder()).files.filter(({ mtime, size }) => size > 0 && mtime > since - 1000)
    const [last] = taken.sort((a, b) => b.mtime - a.mtime)
    if (last) storage.set(found, last)
    forgetAsking(since)
  }
  const photo = lostPhoto()
  if (!photo) return
  if (Date.now() - photo.mtime > recent) return forgetLostPhoto()
  await tell({ title: '照片已找回', text: '手机内存不足，拍照时应用被关闭了。请再次添加照片，选择“刚才拍的照片”。' })
}

export const hasLostPhoto = (): boolean => lostPhoto() !== undefined

export async function readLostPhoto(): Promise<File[]> {
  const { uri, name } = lostPhoto()!
  const content = await (await fetch(Capacitor.convertFileSrc(uri))).blob()
  return [new File([content], name, { type: 'image/jpeg' })]
}

export const forgetLostPhoto = (): void => storage.remove(found)

/** Deletes the photos that are older than a week. */
export async function expirePhotos(): Promise<void> {
  const { files, remove } = await folder()
  for (const file of files) if (Date.now() - file.mtime > lasting) await remove(file)
}
