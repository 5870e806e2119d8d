import { ref } from 'vue'
import { request } from '@/api'
import { report } from '@/runtime/report'

export interface Sticker {
  id: number
  url: string
}

/** The user's own stickers, and those that everybody has. A list that can't be loaded stays as it was. */
export const faceEmjList = ref<Sticker[]>([])
export const faceEmjLists = ref<Sticker[]>([])

export function loadStickers(): void {
  request.getMyEmoji<Sticker[] | null>().then(({ data }) => (faceEmjList.value = data ?? []), report)
  request.getMyEmoji<Sticker[] | null>({ type: -1 }).then(({ data }) => (faceEmjLists.value = [...(data ?? [])].reverse()), report)
}
