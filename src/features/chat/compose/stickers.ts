import { ref } from 'vue'
import { request } from '@/api'
import { sharedStickers } from '@/api/codes/chat'
import type { DataFor } from '@/api/requests'
import { report } from '@/runtime/report'

export interface Sticker {
  id: number
  url: string
}

/** The user's own stickers, and those that everybody has. A list that can't be loaded stays as it was. */
export const faceEmjList = ref<Sticker[]>([])
export const faceEmjLists = ref<Sticker[]>([])

/** A sticker without a picture is none. */
async function fetchStickers(query: DataFor<'getMyEmoji'> = {}): Promise<Sticker[]> {
  const { data } = await request.getMyEmoji(query)
  return (data ?? []).flatMap(({ id, url }) => (url ? { id, url } : []))
}

export function loadStickers(): void {
  fetchStickers().then((own) => (faceEmjList.value = own), report)
  fetchStickers({ type: sharedStickers }).then((shared) => (faceEmjLists.value = shared.reverse()), report)
}
