import { reactive } from 'vue'
import { api } from '@/api'
import { usePages } from '@/controls/lists/load'
import { onChanged } from '@/runtime/navigation/screen'
import type { Kind } from '../kinds'
import type { CommercialListRow } from '../listing'

export interface ListQuery {
  searchName: string
  areaId: number | ''
  tradeType: string
  order: string
}

export const orders = [
  { label: '价格高到低', value: 'priceHighFloor' },
  // The server knows this order only with the blank at its end.
  { label: '价格低到高', value: 'priceFloorHigh ' },
  { label: '面积大到小', value: 'squareMaxMin' },
]

/** The list of one kind, with a search and filters of its own. */
export function useTab(kind: Kind) {
  const query: ListQuery = { searchName: '', areaId: '', tradeType: '', order: '' }
  const state = reactive({ typed: '', query })
  const unused = Object.fromEntries(kind.unusedKeys.map((key) => [key, '']))
  const pages = usePages<CommercialListRow>(async (page) => (await api[kind.list]({ ...page, ...unused, ...state.query })).data, {
    watch: () => state.query,
  })
  onChanged('listings', pages.refresh, true)

  /** Puts what stands in the search box into force, and tells whether that was new. */
  function takeTyped(): boolean {
    const searchName = state.typed
    const isNew = searchName !== state.query.searchName
    if (isNew) state.query = { ...state.query, searchName }
    return isNew
  }
  const search = () => takeTyped() || pages.loading || pages.reload()

  return { kind, state, pages, takeTyped, search }
}

export type Tab = ReturnType<typeof useTab>
