import { api } from '@/api'
import { sendOnce } from '@/controls/saving/send-once'
import { pairsOf } from '../frame/application'

/** An application as it is found again: its kind, and labels with their texts. */
interface Filed {
  type: string | null
  facts: Record<string, string>
}

/** What the user has filed last. */
export async function filedLast() {
  const { data } = await api.getApproveProcessApplyList({
    searchText: '',
    type: 'myLunch',
    status: '',
    isOwner: '1',
    index: 1,
    pageSize: 10,
  })
  return { all: data?.list ?? [] }
}

/** Files an application. Before the same goes out again after a try without an answer, it is looked for among the user's own. */
export const fileOnce = <Args extends unknown[], Body, Answer>(
  write: (...args: Args) => Body,
  send: (body: Body) => Promise<Answer>,
  form: { tried?: unknown },
  is: (filed: Filed, body: Body) => boolean,
) =>
  sendOnce(write, send, {
    form,
    list: filedLast,
    by: 'own',
    is: ({ type, showData }, body) => is({ type, facts: pairsOf(showData) }, body),
  })
