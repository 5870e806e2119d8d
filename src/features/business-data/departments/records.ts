/*
 * Prepares what a screen of detailed records needs: the frame and the tabs for `RangeTabs`, built
 * from a business's figures and the options the screen was opened with. The department and period
 * are read once and go into each request, and the tab adds its `type`. Operations that answer in
 * pages and those that answer with a whole list end up in the same tab shape.
 */
import { type Answering, callApi } from '@/api'
import type { DataFor } from '@/api/requests'
import { daysOf } from '@/controls/figures/periods'
import type { RangeTab } from '@/controls/figures/RangeTabs.vue'
import type { PageQuery, PageReply } from '@/controls/lists/load'
import { useScreen } from '@/runtime/navigation/screen'
import { passedDays, wholeDays } from '../days'
import { noRecords, type Business } from './businesses'

export interface OfCustomer {
  employeeName: string | null
  customerName: string | null
  phoneNumber: string | null
}

/**
 * Gives the name with the phone in brackets behind it. Without a phone the brackets are left out,
 * and a missing name counts as empty text.
 */
export const customerText = ({ customerName, phoneNumber }: OfCustomer): string =>
  (customerName ?? '') + (phoneNumber ? `(${phoneNumber})` : '')

/** The department and the period that a screen of records was opened for. */
export function useRecords({ figures }: Business) {
  const { options } = useScreen()
  // Today stands in for whichever end of the period wasn't passed.
  const days = passedDays(options, daysOf('今天'))
  const query: DataFor<'getLookNewHouseTopThree'> = { deptId: options.deptId, ...wholeDays(days) }
  // Tabs count from 0 and `type` from 1, so the second tab asks for `type` 2. `query` is spread
  // after `type` and would override it if it ever held a `type` of its own.
  const tabsOf = <Row>(load: (asked: typeof query, page: PageQuery) => Promise<PageReply<Row>>): RangeTab<Row>[] =>
    figures.map(({ tab }, index) => ({ title: tab, load: (page) => load({ type: index + 1, ...query }, page) }))
  return {
    /** For `RangeTabs`. */
    frame: { scope: options.deptName, ...days, first: options.index, atOnce: true, empty: noRecords },
    // The page's fields join the query here, so each further page is asked for with the same
    // department, period and type.
    pagedTabs: <Row>(operation: Answering<PageReply<Row>>) =>
      tabsOf<Row>(async (asked, page) => (await callApi<PageReply<Row>>(operation, { ...asked, ...page })).data),
    // The reply is a bare list, so it is wrapped as a single page. `hasNextPage: false` keeps the
    // tab from asking again, and a null list is handed on as it is.
    wholeTabs: <Row>(operation: Answering<Row[] | null>) =>
      tabsOf<Row>(async (asked) => ({ list: (await callApi<Row[] | null>(operation, { ...asked })).data, hasNextPage: false })),
  }
}
