import type { Ref } from 'vue'
import { api } from '@/api'
import { usePages, type Pages } from '@/controls/load'
import { toast } from '@/runtime/notices'
import { store } from '@/store/fields'
import type { Customer } from './customer'
import type { CustomerFilter } from './filters'

/** The customers that the agent keeps, or with `share` those that colleagues share with him. */
export function useCustomers(filter: Ref<CustomerFilter>, searchText: Ref<string>, share = false): Pages<Customer> {
  const belonging = share ? { isBelongTo: 0, sharedEmployeeId: store.employeeId } : { isBelongTo: 1 }
  return usePages<Customer>(
    async (page, quiet) => {
      const query = { needCityId: true, type: null, searchText: searchText.value, ...filter.value, ...belonging, ...page }
      const { data } = await api.getCustomerList<{ list: Customer[]; total: number; hasNextPage: boolean }>(query)
      if (!quiet) toast(`已返回${data.total}条数据`)
      return data
    },
    { watch: [filter, searchText], changed: 'customers' },
  )
}
