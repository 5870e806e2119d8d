import { api, messageOf, Refusal } from '@/api'
import { estateFiles } from '@/api/codes/estates'
import { isWaiting, type Tile } from '@/controls/media/tiles'
import { loadDetail, type EstateDetail, type EstateFile } from '../estate'

/** A picture or video of the editor. Its `id` is that of its file. */
export interface MediaTile extends Tile {
  categoryCnName?: string | null
  coverUrl?: string | null
  /** The file of a cover that was set in this visit. */
  newCoverId?: number
}

/** Where files are kept, and the category that one gets which is added there. */
export const shelves = { gate: '正门', surroundings: '环境', videos: '视频' } as const
type Shelf = keyof typeof shelves

export interface MediaDraft extends Record<Shelf, MediaTile[]> {
  /** Ids of the files that the user has removed. */
  removed: number[]
  /** The panorama's cover, if it has one. It has an id once a new one was uploaded. */
  panoramaCover: MediaTile[]
  link: string
}

type Media = Pick<EstateDetail, 'photoUrl' | 'videoUrl' | 'aerialPhotography'>

const filesOf = ({ photoUrl, videoUrl }: Media): Record<Shelf, EstateFile[]> => ({
  gate: photoUrl?.filter(({ categoryCnName }) => categoryCnName !== shelves.surroundings) ?? [],
  surroundings: photoUrl?.filter(({ categoryCnName }) => categoryCnName === shelves.surroundings) ?? [],
  videos: videoUrl ?? [],
})

const tileOf = ({ fileId, url, categoryCnName, coverUrl }: EstateFile): MediaTile => ({
  id: fileId,
  url: url ?? '',
  categoryCnName,
  coverUrl,
})

export function draftOf(media: Media): MediaDraft {
  const { gate, surroundings, videos } = filesOf(media)
  const panorama = media.aerialPhotography?.[0]
  return {
    gate: gate.map(tileOf),
    surroundings: surroundings.map(tileOf),
    videos: videos.map(tileOf),
    removed: [],
    panoramaCover: panorama?.picture ? [{ url: panorama.picture }] : [],
    link: panorama?.url ?? '',
  }
}

/** The whole set: what the estate has by now, with this user's changes. So what a colleague did meanwhile stays. */
function imagesToSave(draft: MediaDraft, current: Media, estateId: number) {
  return (Object.keys(shelves) as Shelf[]).flatMap((shelf) => {
    const stored = filesOf(current)[shelf].filter(({ fileId }) => !draft.removed.includes(fileId))
    const added = draft[shelf]
      .filter((tile) => tile.file && !isWaiting(tile) && !stored.some(({ fileId }) => fileId === tile.id))
      .map(({ id }) => ({ fileId: id, categoryCnName: shelves[shelf], coverUrlId: null }))
    return [...stored, ...added].map(({ categoryCnName, fileId, coverUrlId }) => {
      const coverUrl = draft[shelf].find(({ id }) => id === fileId)?.newCoverId ?? coverUrlId ?? null
      return { categoryCnName, fileId, estateId, coverUrl }
    })
  })
}

/** Why a panorama can't be saved as it stands. */
export const panoramaFlaws = {
  incomplete: '请完善全景图信息！',
  oldCover: '更换全景图链接时，请重新上传全景封面',
  removed: '全景图不能删除，只能更换',
}

/** A panorama is saved with its link and a new cover; the file of the old cover isn't known. */
export function panoramaState(
  { panoramaCover: [cover], link }: MediaDraft,
  loaded: Media,
): 'untouched' | 'changed' | keyof typeof panoramaFlaws {
  const before = draftOf(loaded)
  if (link.trim() === before.link.trim() && cover?.url === before.panoramaCover[0]?.url) return 'untouched'
  if (cover?.id) return link.trim() ? 'changed' : 'incomplete'
  if (!link.trim()) return 'removed'
  return cover ? 'oldCover' : 'incomplete'
}

async function savePanorama({ link, panoramaCover: [cover] }: MediaDraft, current: Media, typeId: number): Promise<void> {
  try {
    await api.saveAerialPhotographyRecord({
      id: current.aerialPhotography?.[0]?.id,
      type: estateFiles,
      url: link.trim(),
      fileId: cover!.id,
      typeId,
    })
  } catch (error) {
    throw new Refusal(messageOf(error, '全景图信息保存失败！'), 0)
  }
}

/** Works only when both halves did, and can be tried again after either has failed. */
export async function saveMedia(draft: MediaDraft, loaded: Media, estateId: number): Promise<void> {
  const current = await loadDetail(estateId)
  const halves = await Promise.allSettled([
    api.uploadEstateFile({ estateId, images: imagesToSave(draft, current, estateId) }),
    panoramaState(draft, loaded) === 'changed' && savePanorama(draft, current, estateId),
  ])
  for (const half of halves) if (half.status === 'rejected') throw half.reason
}
