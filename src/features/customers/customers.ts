import { ref, type Ref } from 'vue'
import { api } from '@/api'
import { flags } from '@/api/codes/flags'
import { usePages } from '@/controls/lists/load'
import { onChanged } from '@/runtime/navigation/screen'
import { store } from '@/store/fields'
import type { Customer } from './customer'
import type { CustomerFilter } from './list/filters'

/** The customers that the agent keeps, or with `share` 1 those that colleagues share with him. What is `told` is for a `FoundNote`. */
export function useCustomers(filter: Ref<CustomerFilter>, searchText: Ref<string>, share = 0) {
  const told = ref('')
  const whose = { isBelongTo: share ? flags.no : flags.yes, sharedEmployeeId: share ? store.employeeId : undefined }
  let asked = 0
  const pages = usePages<Customer>(
    async (page) => {
      const mine = ++asked
      const query = { needCityId: true, type: null, searchText: searchText.value, ...filter.value, ...whose, ...page }
      const { data } = await api.getCustomerList(query)
      // The answer to an earlier search may come last.
      if (mine === asked) told.value = data?.total ? `已返回${data.total}条数据` : ''
      return data
    },
    { watch: [filter, searchText] },
  )
  onChanged('customers', pages.refresh, true)
  return { pages, told }
}

/** What a `PagedList` of customers says at its end, and when it is empty. */
export const listEnds = ({ rows }: { rows: unknown[] }) => ({ quiet: rows.length < 3, empty: '~ 空空如也 ~', end: '--没有更多了--' })

/** The departments above the agent, each of which is a public pool. */
export const loadPools = async () => (await api.getEmployeeDeptHierarchy({ employeeId: store.employeeId })).data ?? []

/** The districts of the user's city. */
export async function loadDistricts() {
  return (await api.getCityInfoByCityId({ index: 1, pageSize: 999 })).data?.list ?? []
}
