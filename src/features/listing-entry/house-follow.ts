import { api } from '@/api'
import { sendOnce } from '@/controls/forms/send-once'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

/** What the agent has written on a listing tells what has arrived. */
const traces = {
  list: async ({ houseId }: { houseId: Value }) => {
    const { data } = await api.getHouseFollowList({ houseId, index: 1, pageSize: 20 })
    return { data: data?.list?.filter(({ employeeName }) => employeeName === store.name) ?? [] }
  },
  writtenAt: ({ followTime }: { followTime: string | null }) => followTime,
}

/** Sends a follow-up on a listing. */
export const savingHouseFollow = (write: () => { houseId: Value; content: string; type?: number; contentType?: string }) =>
  sendOnce(write, api.addHouseFollow, { ...traces, is: ({ content }, sent) => content === sent.content.trim() })

/** Sends the price that an owner would settle for, of which the server writes a follow-up in words of its own. */
export const savingBargain = (write: () => { houseId: Value; price: number }) =>
  sendOnce(write, api.saveFollowRecordAndAddDepositRecord, {
    ...traces,
    is: ({ content }, { price }) =>
      Boolean(
        content?.includes('议价') &&
        content
          .match(/\d+(\.\d+)?/g)
          ?.map(Number)
          .includes(price),
      ),
  })
