/*
 * Lets the user pick pictures or a video for an estate, and holds the fields that go with their
 * upload. Both pickers ask for a source first and give an empty list when none is chosen.
 */
import { estateFiles } from '@/api/codes/estates'
import { choosePhotos, chooseSource, chooseVideo, warnOfLarge } from '@/runtime/media/choose'

/** The general upload's fields for the files of an estate. */
export const estateFileForm = { type: estateFiles, needNoWatermark: false }

export async function pickPictures(count: number): Promise<File[]> {
  const from = await chooseSource()
  return from ? choosePhotos({ ...from, count }) : []
}

export async function pickVideo(): Promise<File[]> {
  const from = await chooseSource()
  const video = from && (await chooseVideo(from))
  if (!video) return []
  // Only a warning: the video is handed on whatever its size.
  warnOfLarge(video)
  return [video]
}
