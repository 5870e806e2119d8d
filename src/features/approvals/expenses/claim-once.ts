import { request } from '@/api'
import { sendOnce } from '@/controls/saving/send-once'
import { filedLast } from '../applications/file-once'
import type { ProcessApplyDetail } from '../frame/application'
import { expenseOf, type itemOf, type ReimbursementItem } from './expenses'

/** Two taxis may cost the same: their receipts tell them apart. */
const markOf = (items: Partial<ReimbursementItem>[]) =>
  JSON.stringify(
    items.map(expenseOf).map(({ amount, type, description, invoices, vouchers }) => {
      const papers = [...invoices, ...vouchers].map(({ url }) => url)
      return [Number(amount), type, description.trim(), papers]
    }),
  )

/** Claims expenses. A claim that arrived without an answer is the last that the user has filed. */
export const claimOnce = <Body extends { detailList: ReturnType<typeof itemOf>[] }>(write: () => Body, form: { tried?: unknown }) =>
  sendOnce(write, (body) => request.saveReimbursement({ ...body, detailList: JSON.stringify(body.detailList) }), {
    form,
    by: 'own',
    async list() {
      const last = (await filedLast()).all.find(({ type }) => type === '报销')
      if (!last) return { all: [] }
      const { data } = await request.getReimbursementDetail({ id: last.id, type: last.type })
      return { all: [data as ProcessApplyDetail<ReimbursementItem[]>] }
    },
    is: ({ detailList }, sent) => markOf(detailList ?? []) === markOf(sent.detailList),
  })
