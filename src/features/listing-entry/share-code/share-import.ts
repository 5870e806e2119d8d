import { onScopeDispose, ref, shallowReactive, type Ref } from 'vue'
import { api, isUnanswered, messageOf, type Data } from '@/api'
import { intoList, noneLost, type LostPhotos } from '@/controls/saving/into-list'
import { keepWithScreen } from '@/runtime/navigation/keeping'
import { confirm } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { listIn } from '@/runtime/text/lists'
import type { Value } from '@/runtime/text/values'
import { pollPictures } from './poll'
import type { Panorama, TranscribedImage } from './transcribed'

export interface SharedListing extends Data {
  hsId: Value
  /** JSON text. */
  panorama?: string | null
  imgInfo?: TranscribedImage[] | null
}

export interface ShareImport {
  /** The link that was read; "" until one was. */
  link: string
  state: 'idle' | 'fetching' | 'fetched' | 'failed'
  pictures: TranscribedImage[]
  panorama: Panorama[]
  /** Has the server read a share link, and goes on to fetch its pictures. Answers the listing's facts, or nothing after a failure. */
  read: (link: string, busy?: string) => Promise<Data | undefined>
  /** Asks, and drops every picture of this content. */
  remove: (imgBase64: string) => Promise<void>
  /** Both send only what is not stored yet, and throw the first refusal once everything is answered. */
  storePanorama: (houseId: Value) => Promise<void>
  storePictures: (houseId: Value) => Promise<void>
  unstoredPictures: () => TranscribedImage[]
}

interface Options {
  emptyIsPending?: boolean
  /** The marks of the pictures that the user has removed. They don't come back when all is read once more. */
  removed?: Ref<string[]>
}

/** The pictures and panoramas behind a share code, on their way into a listing. Whatever runs ends with the screen. */
export function useShareImport({ emptyIsPending = false, removed = ref([]) }: Options = {}): ShareImport {
  const kept = keepWithScreen('imported', () => ({ stored: [...stored], lost })) as { stored: string[]; lost: LostPhotos } | undefined
  /** The marks of what the listing has already, also after a restart, when all is read once more. */
  const stored = new Set<string>(kept?.stored)
  const lost = kept?.lost ?? noneLost()
  let stopPolling = () => {}
  let left = false
  onScopeDispose(() => {
    left = true
    stopPolling()
  })

  const share: ShareImport = shallowReactive<ShareImport>({
    link: '',
    state: 'idle',
    pictures: [],
    panorama: [],
    read,
    remove,
    storePanorama,
    storePictures,
    unstoredPictures: () => share.pictures.filter((picture) => !stored.has(marks.get(picture)!)),
  })

  async function read(link: string, busy = '请稍等...'): Promise<Data | undefined> {
    const uncover = mask(busy)
    try {
      const { hsId, panorama, imgInfo, ...facts } = (await api.getHouseInfoByShareUrl({ url: link })).data
      if (left) return undefined
      Object.assign(share, { link, panorama: listIn(panorama), state: 'fetching' })
      stopPolling()
      if (imgInfo) ready(imgInfo)
      else stopPolling = pollPictures(hsId, { ready, gaveUp }, emptyIsPending)
      return facts
    } catch (error) {
      report(error)
      share.state = 'failed'
      toast(messageOf(error, '转录失败'))
      return undefined
    } finally {
      uncover()
    }
  }

  const marks = new WeakMap<TranscribedImage, string>()
  function ready(pictures: TranscribedImage[]) {
    pictures.forEach((one, place) => marks.set(one, `${place} ${one.imgBase64?.length} ${one.imgBase64?.slice(-30)}`))
    Object.assign(share, { state: 'fetched', pictures: pictures.filter((one) => one.imgBase64 && isWanted(one)) })
  }
  const isWanted = (picture: TranscribedImage) => !removed.value.includes(marks.get(picture)!)

  function gaveUp(message: string) {
    share.state = 'failed'
    toast(message || '图片信息获取失败')
  }

  async function remove(imgBase64: string) {
    if (!(await confirm('删除后不可恢复，确认删除当前图片信息吗？'))) return
    removed.value.push(...share.pictures.filter((one) => one.imgBase64 === imgBase64).map((one) => marks.get(one)!))
    share.pictures = share.pictures.filter(isWanted)
  }

  async function storePanorama(houseId: Value) {
    const mark = share.panorama.map(({ front }) => front).join()
    if (!share.panorama.length || stored.has(mark)) return
    try {
      await api.savePanorama({ houseId, panorama: JSON.stringify(share.panorama) })
    } catch (error) {
      if (!isUnanswered(error) || !(await hasPanorama(houseId))) throw error
    }
    stored.add(mark)
  }
  async function hasPanorama(houseId: Value) {
    const there = listIn<Panorama>((await api.getHouseDetailInfoById({ houseId }).catch(report))?.data?.panorama)
    return share.panorama.every(({ front }) => there.some((one) => one.front === front))
  }

  let houseOf: Value
  /** How many pictures the listing had when it was asked last. */
  let count = 0
  async function idsOfPictures() {
    const ids = (await api.getHouseImage({ houseId: houseOf })).data?.map(({ id }) => id) ?? []
    count = ids.length
    return ids
  }
  const into = intoList<string>(idsOfPictures, lost)

  async function storePictures(houseId: Value) {
    houseOf = houseId
    const pictures = new Map(share.unstoredPictures().map((picture) => [marks.get(picture)!, picture]))
    const tries = await into.sendAll([...pictures.keys()], (mark) => {
      const { imgBase64, type } = pictures.get(mark)!
      return api.uploadHouseNoWatermarkImage({ imgBase64, houseId, type })
    })
    const failed = tries.length ? await withoutArrived(tries, pictures.size) : tries
    for (const mark of pictures.keys()) if (!failed.some(({ item }) => item === mark)) stored.add(mark)
    if (failed[0]) throw failed[0].error
  }

  /** Where the listing has grown by those without an answer, too, only their answers were lost. */
  async function withoutArrived<Failed extends { error: unknown }>(failed: Failed[], sent: number): Promise<Failed[]> {
    const refused = failed.filter(({ error }) => !isUnanswered(error))
    const before = count
    await idsOfPictures().catch(report)
    return count - before >= sent - refused.length ? refused : failed
  }

  return share
}
