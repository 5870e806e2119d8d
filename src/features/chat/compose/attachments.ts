/*
 * Turns picked pictures or a video, a finished voice recording or a chosen place into a message
 * and hands it to `thread.send`. Where there is a file, it goes along as the second argument with
 * an object URL of it, and the same URL stands in the payload. A place has no file: its message
 * carries the coordinates, the names and a map image. Nothing here waits for the sending itself,
 * so a function is done once its message is handed over.
 */
import type { Content } from '@/runtime/chat'
import { choosePhotos, chooseVideo } from '@/runtime/media/choose'
import type { Recording } from '@/runtime/media/recorder'
import { stillMap } from '@/runtime/places/map'
import { choosePlace, type ChosenPlace } from '@/runtime/places/questions'
import type { Thread } from '../thread'

/** Sends pictures from the album or the camera, each as a message of its own. */
export async function sendPictures(thread: Thread, from: { album: true } | { camera: true }): Promise<void> {
  for (const file of await choosePhotos(from)) {
    const url = URL.createObjectURL(file)
    // Measured one after another, so the pictures are handed over in the order in which they were
    // chosen.
    const { width, height } = await sizeOf(url)
    void thread.send(
      { type: 'TIMImageElem', payload: { uuid: crypto.randomUUID(), imageInfoArray: [{ url, width, height }] } },
      { file, copy: url },
    )
  }
}

/** Width and height of a picture; 0 when it can't be shown. */
async function sizeOf(url: string): Promise<{ width: number; height: number }> {
  const picture = new Image()
  picture.src = url
  // `decode` rejects for a picture that can't be decoded. Swallowing that lets the picture still
  // be sent, with a size of 0.
  await picture.decode?.().catch(() => {})
  return { width: picture.naturalWidth, height: picture.naturalHeight }
}

export async function sendVideo(thread: Thread): Promise<void> {
  const file = await chooseVideo({ album: true })
  if (!file) return
  const copy = URL.createObjectURL(file)
  const videoSecond = await lengthOf(copy)
  void thread.send({ type: 'TIMVideoFileElem', payload: { remoteVideoUrl: copy, videoSecond } }, { file, copy })
}

/** Seconds of a video; 0 when the phone doesn't tell them at once. */
function lengthOf(url: string): Promise<number> {
  const video = Object.assign(document.createElement('video'), { preload: 'metadata', src: url })
  return new Promise((resolve) => {
    // A duration can be `Infinity` or `NaN`, which no message should carry, so it becomes 0; 12.4
    // becomes 12.
    video.onloadedmetadata = () => resolve(Number.isFinite(video.duration) ? Math.round(video.duration) : 0)
    // The third argument is what `resolve` gets. Whichever comes first settles the promise, so a
    // video whose metadata takes over a second, or fails to load, counts as 0.
    setTimeout(resolve, 1000, 0)
  })
}

export function sendVoice(thread: Thread, { file, duration }: Recording): void {
  const copy = URL.createObjectURL(file)
  // The recording counts milliseconds and the message whole seconds: 3400 becomes 3.
  void thread.send({ type: 'TIMSoundElem', payload: { url: copy, second: Math.round(duration / 1000) } }, { file, copy })
}

export async function sendPlace(thread: Thread): Promise<void> {
  const place = await choosePlace()
  if (place) void thread.send(placeMessage(place))
}

function placeMessage({ latitude, longitude, name, address }: ChosenPlace): Content {
  const coverImageUrl = stillMap({ latitude, longitude })
  const description = JSON.stringify([address, name])
  return { type: 'TIMLocationElem', payload: { latitude, longitude, name, address, coverImageUrl, description } }
}
