import { choosePhotos, chooseSource, chooseVideo } from '@/runtime/media/files'
import { toast } from '@/runtime/questions/notices'

/** The general upload's fields for the files of an estate. */
export const estateFileForm = { type: 3, needNoWatermark: false }

const largestVideo = 560_920_508

export async function pickPictures(count: number): Promise<File[]> {
  const from = await chooseSource()
  return from ? choosePhotos({ ...from, count }) : []
}

export async function pickVideo(): Promise<File[]> {
  const from = await chooseSource()
  const video = from && (await chooseVideo(from))
  if (video && video.size <= largestVideo) return [video]
  if (video) toast('文件超过500M')
  return []
}
