import type { Ref } from 'vue'
import { api } from '@/api'
import { usePages, type Pages } from '@/controls/load'
import { toast } from '@/runtime/notices'
import { useScreen } from '@/runtime/screen'
import type { Customer } from './customer'
import type { CustomerFilter } from './filters'

/** The customers that the agent keeps. */
export function useCustomers(filter: Ref<CustomerFilter>, searchText: Ref<string>): Pages<Customer> {
  const { visible } = useScreen()
  return usePages<Customer>(
    async (page, quiet) => {
      const query = { needCityId: true, type: null, searchText: searchText.value, ...filter.value, isBelongTo: 1, ...page }
      const { data } = await api.getCustomerList<{ list: Customer[]; total: number; hasNextPage: boolean }>(query)
      if (!quiet && visible.value) toast(`已返回${data.total}条数据`)
      return data
    },
    { watch: [filter, searchText], changed: 'customers' },
  )
}
