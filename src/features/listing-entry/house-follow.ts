import { api } from '@/api'
import { everyRow } from '@/controls/saving/found'
import { sendOnce } from '@/controls/saving/send-once'
import type { Value } from '@/runtime/text/values'

/** What the agent has written on a listing tells what has arrived. */
const traces = {
  list: ({ houseId }: { houseId: Value }) => everyRow((page) => api.getHouseFollowList({ houseId, ...page })),
  by: ({ employeeName }: { employeeName: string | null }) => employeeName,
}

/** Sends a follow-up on a listing. */
export const savingHouseFollow = (
  write: () => { houseId: Value; content: string; type?: number; contentType?: string },
  form: { tried?: unknown },
) => sendOnce(write, api.addHouseFollow, { ...traces, form, is: ({ content }, sent) => content === sent.content.trim() })

/** Sends the price that an owner would settle for, of which the server writes a follow-up in words of its own. */
export const savingBargain = (write: () => { houseId: Value; price: number }, form: { tried?: unknown }) =>
  sendOnce(write, api.saveFollowRecordAndAddDepositRecord, {
    ...traces,
    form,
    is: ({ content }, { price }) =>
      Boolean(
        content?.includes('议价') &&
        content
          .match(/\d+(\.\d+)?/g)
          ?.map(Number)
          .includes(price),
      ),
  })
