import type { Ref } from 'vue'
import { api } from '@/api'
import { usePages, type Pages } from '@/controls/lists/load'
import { useScreen } from '@/runtime/navigation/screen'
import { toast } from '@/runtime/questions/notices'
import type { Customer } from './customer'
import type { CustomerFilter } from './list/filters'

/** The customers that the agent keeps. */
export function useCustomers(filter: Ref<CustomerFilter>, searchText: Ref<string>): Pages<Customer> {
  const { visible } = useScreen()
  return usePages<Customer>(
    async (page, quiet) => {
      const query = { needCityId: true, type: null, searchText: searchText.value, ...filter.value, isBelongTo: 1, ...page }
      const { data } = await api.getCustomerList<{ list: Customer[]; total: number | null; hasNextPage: boolean }>(query)
      if (!quiet && visible.value && data.total !== null) toast(`已返回${data.total}条数据`)
      return data
    },
    { watch: [filter, searchText], changed: 'customers' },
  )
}
