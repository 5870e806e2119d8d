import { api } from '@/api'
import { sendOnce } from '@/controls/forms/send-once'
import { pairsOf } from '../frame/application'

/** An application as it is found again: its kind, and labels with their texts. */
interface Filed {
  type: string | null
  facts: Record<string, string>
}

/** Files an application. Before the same goes out again after a try without an answer, it is looked for among the user's own. */
export const fileOnce = <Args extends unknown[], Body, Answer>(
  write: (...args: Args) => Body,
  send: (body: Body) => Promise<Answer>,
  is: (filed: Filed, body: Body) => boolean,
) =>
  sendOnce(write, send, {
    list: () => api.getApproveProcessApplyList({ searchText: '', type: 'myLunch', status: '', isOwner: '1', index: 1, pageSize: 10 }),
    is: ({ type, showData }, body) => is({ type, facts: pairsOf(showData) }, body),
    writtenAt: ({ showData }) => pairsOf(showData).申请时间,
  })

/** The same for money, which is known by its amount. */
export const claimOnce = <Args extends unknown[], Body, Answer>(
  kind: string,
  write: (...args: Args) => Body,
  send: (body: Body) => Promise<Answer>,
  amountOf: (body: Body) => number,
) =>
  fileOnce(write, send, ({ type, facts }, body) => {
    const [, amount = ''] = Object.entries(facts).find(([label]) => label.endsWith('金额')) ?? []
    return type === kind && Number.parseFloat(amount) === amountOf(body)
  })
