import type { Slide } from '@/controls/media/slides'
import { playVideo } from '@/controls/media/video'
import { showVrPage } from '@/features/buildings'
import { showPictures } from '@/runtime/questions'
import { addressesOf, type EstateDetail, type EstatePicture } from '../estate'

/** Panoramas, then videos, then photos. */
export const mediaSlides = ({ aerialPhotography, videoUrl, photoUrl }: EstateDetail): Slide[] => [
  ...(aerialPhotography ?? []).map(({ picture, url }) => ({ kind: '全景图', picture, open: () => showVrPage(url ?? '') })),
  ...(videoUrl ?? []).map(({ coverUrl, url }) => ({ kind: '视频', picture: coverUrl, video: url, open: () => playVideo(url, coverUrl) })),
  ...(photoUrl ?? []).map(({ url }) => ({ kind: '图片', picture: url })),
]

/** An entry may hold several pictures: the first is its slide, a tap shows them all. */
export function pictureSlide(picture: EstatePicture, caption: string | null): Slide {
  const addresses = addressesOf(picture)
  return { picture: addresses[0], caption, open: addresses.length > 1 ? () => showPictures(addresses) : undefined }
}
