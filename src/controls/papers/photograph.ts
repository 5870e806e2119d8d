import { choosePhotos } from '@/runtime/media/files'
import { choose } from '@/runtime/questions'

/** One picture of a paper, from the camera or the album; undefined when the user takes none. */
export async function photograph(): Promise<File | undefined> {
  const source = await choose(['拍摄', '相册'])
  if (!source) return undefined
  return (await choosePhotos({ count: 1, camera: source === '拍摄', album: source === '相册' }))[0]
}
