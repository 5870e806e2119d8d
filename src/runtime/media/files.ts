import { platform } from '@/runtime/phone/platform'
import { choose } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { shelf } from '@/runtime/storage/shelf'
import { shrink } from './shrink'

interface PhotoOptions {
  /** How many at most. */
  count?: number
  /** Only a photo taken now will do. */
  camera?: boolean
  /** Only the album; otherwise the user decides. */
  album?: boolean
  /** Takes them as they are; otherwise large ones are made smaller, since they go over the phone's network. */
  original?: boolean
}

/**
 * Photos from the album or the camera; an empty list when the user takes none. Some phones don't tell when he cancels,
 * so nothing may cover the screen before this has answered.
 */
export async function choosePhotos({ count = 9, camera = false, album = false, original = false }: PhotoOptions = {}): Promise<File[]> {
  const source = await sourceOf('拍照', camera, album)
  if (!source) return []
  const photos = await fromPhone({ accept: 'image/*', multiple: count > 1, camera: source === 'camera' })
  // Browsers let him choose any number.
  if (photos.length > count) toast('超出最大允许的文件个数')
  return original ? photos.slice(0, count) : shrinkAll(photos.slice(0, count))
}

/** One after another: a drawn photo takes as much memory as fifty small ones. */
async function shrinkAll(photos: File[]): Promise<File[]> {
  const uncover = photos.length ? mask() : () => {}
  const smaller: File[] = []
  for (const photo of photos) smaller.push(await shrink(photo))
  uncover()
  return smaller
}

/** A video from the album or the camera; see `choosePhotos` for what happens when he takes none. */
export async function chooseVideo({ camera = false, album = false } = {}): Promise<File | undefined> {
  const source = await sourceOf('拍摄', camera, album)
  return source && (await fromPhone({ accept: 'video/*', camera: source === 'camera' }))[0]
}

const largeVideo = 560_920_508

/** A large one takes its time, and is sent all the same. */
export function warnOfLarge(video: File): void {
  if (video.size > largeVideo) toast('文件超过500M')
}

/** A document. `types` are endings (".pdf") or kinds ("application/pdf"); any file when missing. */
export async function chooseFile({ types = [] }: { types?: string[] } = {}): Promise<File | undefined> {
  return (await fromPhone({ accept: types.join() }))[0]
}

export type PickSource = { camera: true } | { album: true }

/** Asks on every phone where a photo or video is to come from; the answer goes to `choosePhotos` or `chooseVideo`. */
export const chooseSource = (): Promise<PickSource | undefined> =>
  choose<PickSource>([
    { text: '拍摄', value: { camera: true } },
    { text: '相册', value: { album: true } },
  ])

/** Other phones ask this by themselves. */
async function sourceOf(take: string, camera: boolean, album: boolean): Promise<'camera' | 'album' | undefined> {
  if (camera) return 'camera'
  if (album || (platform !== 'android' && !/Android/.test(navigator.userAgent))) return 'album'
  return choose([
    { text: take, value: 'camera' },
    { text: '从相册选择', value: 'album' },
  ])
}

/** Ends a choice that was cancelled without a word. */
let giveUp = () => {}

function fromPhone({
  accept,
  multiple = false,
  camera = false,
}: {
  accept: string
  multiple?: boolean
  camera?: boolean
}): Promise<File[]> {
  giveUp()
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple })
  if (camera) input.setAttribute('capture', 'environment')
  return new Promise((resolve) => {
    giveUp = () => resolve([])
    input.onchange = () => resolve([...(input.files ?? [])])
    input.oncancel = giveUp
    input.click()
  })
}

const prefix = 'file:'
const lasting = 7 * 86_400_000
const timeOf = (text: string) => Number(text.slice(prefix.length).split('-')[0])

/** Photos and documents on their way from one screen to another, or waiting to be sent. */
export const files = {
  /** Keeps a file for a week. The short text stands for it in options and in the storage. */
  async keep(file: File): Promise<string> {
    const text = `${prefix}${Date.now()}-${Math.random().toString(36).slice(2, 8)}`
    await shelf.put(text, file)
    return text
  },

  /** The file behind such a text; undefined when it is gone. */
  kept: (text: string): Promise<File | undefined> => shelf.get<File>(text),

  /** Deletes the files whose text passes `test`. */
  async remove(test: (text: string) => boolean): Promise<void> {
    for (const name of await shelf.names()) if (name.startsWith(prefix) && test(name)) await shelf.remove(name)
  },

  /** Deletes the files whose week is over. */
  expire: (): Promise<void> => files.remove((text) => Date.now() - timeOf(text) > lasting),
}
