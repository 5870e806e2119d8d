import { platform } from '@/runtime/phone/platform'
import { choose, type Choice } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { expectPhoto, forgetLostPhoto, hasLostPhoto, readLostPhoto } from './camera-folder'
import { showable, shrink } from './shrink'

interface From {
  /** Only what is taken now will do. */
  camera?: boolean
  /** Only the album; otherwise the user decides. */
  album?: boolean
}

interface PhotoOptions extends From {
  /** How many at most. */
  count?: number
  /** Takes them as they are; otherwise large ones are made smaller, since they go over the phone's network. */
  original?: boolean
}

/**
 * Photos from the album or the camera; an empty list when the user takes none. Some phones don't tell when he cancels,
 * so nothing may cover the screen before this has answered.
 */
export async function choosePhotos({ count = 9, original = false, ...from }: PhotoOptions = {}): Promise<File[]> {
  const source = await sourceOf('拍照', from, hasLostPhoto())
  if (!source) return []
  const camera = source === 'camera'
  // Making a photo ready takes memory, too: until then the phone may end the app.
  const arrived = source === 'lost' ? forgetLostPhoto : camera && platform === 'android' ? expectPhoto() : () => {}
  try {
    const photos = source === 'lost' ? await readLostPhoto() : await fromPhone({ accept: 'image/*', multiple: count > 1, camera })
    // Browsers let him choose any number.
    if (photos.length > count) toast('超出最大允许的文件个数')
    return await readyToSend(photos.slice(0, count), original)
  } finally {
    arrived()
  }
}

/** One after another: a drawn photo takes as much memory as fifty small ones. */
async function readyToSend(photos: File[], original: boolean): Promise<File[]> {
  const uncover = photos.length ? mask() : () => {}
  const ready: File[] = []
  for (const photo of photos) {
    const shown = await showable(photo)
    if (shown) ready.push(original ? shown : await shrink(shown))
    else toast('该图片格式不支持，请重新拍照', 3000)
  }
  uncover()
  return ready
}

/** A video from the album or the camera; see `choosePhotos` for what happens when he takes none. */
export async function chooseVideo(from: From = {}): Promise<File | undefined> {
  const source = await sourceOf('拍摄', from)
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

type Source = 'camera' | 'album' | 'lost'

/** Where it is to come from; nothing when the user doesn't say, or has refused the camera. */
async function sourceOf(take: string, { camera = false, album = false }: From, lost = false): Promise<Source | undefined> {
  const source = camera && !lost ? 'camera' : album ? 'album' : await askForSource(take, camera, lost)
  if (source !== 'camera' || platform !== 'android') return source
  const { mayOpenCamera } = await import('./camera-permission')
  return (await mayOpenCamera()) ? source : undefined
}

async function askForSource(take: string, camera: boolean, lost: boolean): Promise<Source | undefined> {
  // Other phones ask this by themselves.
  if (platform !== 'android' && !/Android/.test(navigator.userAgent)) return 'album'
  const sources: Choice<Source>[] = [{ text: take, value: 'camera' }]
  if (lost) sources.unshift({ text: '刚才拍的照片', value: 'lost' })
  if (!camera) sources.push({ text: '从相册选择', value: 'album' })
  return choose(sources)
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
