import { showPictures, type PictureActions } from '@/runtime/questions'
import { playVideo } from './video'

/** A page of a `MediaCarousel`. */
export interface Slide {
  /** The photo, or the still of a video or panorama. */
  picture: string | null | undefined
  /** Slides of one kind share a tag, which leads to the first of them. */
  kind?: string | null
  /** The address that makes it a video. */
  video?: string | null
  /** Stands before the counter. */
  caption?: string | null
  /** What a tap does in place of showing it large: opening a panorama, say. */
  open?: () => unknown
}

const isPhoto = (slide: Slide) => Boolean(slide.picture) && !slide.video && !slide.open

/** A video plays; a photo is shown large, among the other photos. */
export function openSlide(slides: Slide[], index: number, actions?: PictureActions): unknown {
  const slide = slides[index]!
  if (slide.open) return slide.open()
  if (slide.video) return playVideo(slide.video, slide.picture)
  const photos = slides.filter(isPhoto)
  const addresses = photos.map(({ picture }) => picture!)
  return isPhoto(slide) && showPictures(addresses, photos.indexOf(slide), actions)
}
