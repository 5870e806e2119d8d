/*
 * Arranges a listing's media into labelled entries and turns these into slides that can be tapped.
 * `galleryOf` fixes the order and the kind of each entry, and `slidesOf` picks the action for a
 * tap by that kind.
 */
import type { Slide } from '@/controls/media/slides'
import { playVideo } from '@/controls/media/video'
import { navigateToWeb } from '@/features/shell'
import { open } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'
import { listIn } from '@/runtime/text/lists'
import { type HouseListing } from '../listing'
import { isCover, isFloorPlan, isVideo, preview, type HouseMedia } from './media'

export interface GalleryEntry extends Pick<HouseMedia, 'photoUrl' | 'noWatermark' | 'videoUrl'> {
  kind: 'VR' | '全景图' | '视频' | '室内图' | '户型图'
}

/**
 * Whatever is no cover, video or floor plan counts as interior, so a photo of an unfamiliar type
 * is still shown.
 */
const isInterior = (one: HouseMedia) => !isCover(one) && !isVideo(one) && !isFloorPlan(one)
/**
 * The extension may stand anywhere in the address, so a query after it does no harm; null counts
 * as no image.
 */
const isImage = (address: string | null) => /\.(jpeg|jpg|png|svg|webp|jfif|bmp|dpg)/i.test(address ?? '')

/** What stands at the top of the sale detail, in its order. The cover is there only as the door to the VR view. */
export function galleryOf({ vrDataUrl, panorama }: Pick<HouseListing, 'vrDataUrl' | 'panorama'>, media: HouseMedia[]): GalleryEntry[] {
  const all = (kind: GalleryEntry['kind'], entries: Omit<GalleryEntry, 'kind'>[]) => entries.map((one) => ({ ...one, kind }))
  const views = listIn<{ front?: string }>(panorama).map(({ front }) => ({ photoUrl: front ?? null }))
  // VR needs both its address and a cover photo, and of several panoramas only the first gets an
  // entry.
  return [
    ...all('VR', vrDataUrl ? media.filter(isCover) : []),
    ...all('全景图', views.slice(0, 1)),
    ...all('视频', media.filter(isVideo)),
    ...all('室内图', media.filter(isInterior)),
    ...all('户型图', media.filter(isFloorPlan)),
  ]
}

/** Interior photos, then floor plans. */
export const surveyOf = (gallery: GalleryEntry[]): GalleryEntry[] => gallery.filter(({ kind }) => kind === '室内图' || kind === '户型图')

export function slidesOf({ id, propertyNo }: HouseListing, gallery: GalleryEntry[]): Slide[] {
  function tap(entry: GalleryEntry) {
    if (entry.kind === 'VR') return open('vrHouseViewing', { propertyNo })
    if (entry.kind === '全景图') return navigateToWeb('/globalSceneWebView', { title: '全景图', id: String(id), index: 1 })
    if (entry.kind === '视频') return entry.videoUrl ? playVideo(entry.videoUrl, entry.photoUrl) : toast('暂无视频信息')
    // The tapped entry stays in even when its address has no known extension. It is matched by
    // identity, so it must come from this same gallery.
    const pictures = gallery.filter((one) => one === entry || isImage(one.photoUrl))
    return preview(pictures, entry)
  }
  // One slide for each entry in the same order, so positions in both lists agree.
  return gallery.map((entry) => ({ picture: entry.photoUrl, kind: entry.kind, video: entry.videoUrl, open: () => tap(entry) }))
}
