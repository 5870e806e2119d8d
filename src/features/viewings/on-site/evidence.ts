import { ref } from 'vue'
import { api } from '@/api'
import { check, needed } from '@/controls/forms/check'
import { allUploaded, storedIds, type Tile } from '@/controls/media/tiles'
import { locateOrExplain } from '@/runtime/places/locate-or-explain'
import type { Point } from '@/runtime/places/points'

/** The photos and the position by which a viewing is proved. */
export function useEvidence() {
  const photos = ref<Tile[]>([])
  const here: Point = { longitude: 0, latitude: 0 }
  const measured = { accuracy: 0 }
  const attached = new Set<number>()

  /** Whether the photos are there, and the phone has told `here` anew, and how exactly it has `measured`; the user has been told what is missing. */
  async function gather(): Promise<boolean> {
    if (!check(allUploaded(photos.value))) return false
    const place = await locateOrExplain({ insist: true })
    if (!place) return false
    Object.assign(here, { longitude: place.longitude, latitude: place.latitude })
    measured.accuracy = place.accuracy ?? 0
    return true
  }

  /** Gives the viewing those photos that an earlier try hasn't. */
  async function attachTo(takeLookId: unknown): Promise<void> {
    const imageList = storedIds(photos.value).filter((id) => !attached.has(id))
    if (imageList.length) await api.employeeAddTakeLookImage({ takeLookId, imageList })
    for (const id of imageList) attached.add(id)
  }

  const rules = needed('请上传水印照片', () => photos.value.length > 0)

  return { photos, rules, here, measured, gather, attachTo }
}
