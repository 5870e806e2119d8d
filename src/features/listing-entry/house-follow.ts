import { api } from '@/api'
import { sendOnce } from '@/controls/forms/send-once'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

/** Sends a follow-up on a listing. */
export const savingHouseFollow = (write: () => { houseId: Value; content: string; type?: number; contentType?: string }) =>
  sendOnce(write, api.addHouseFollow, {
    list: ({ houseId }) => api.getHouseFollowList({ houseId, index: 1, pageSize: 20 }),
    is: ({ content, employeeName }, sent) => content === sent.content.trim() && employeeName === store.name,
    writtenAt: ({ followTime }) => followTime,
  })
