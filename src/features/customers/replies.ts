import type { CustomerChoice } from '@/controls/pickers/customers/customers'
import type { Customer, Wishes } from './customer'

declare module '@/api/replies' {
  interface Replies {
    getCustomerList: Page<Customer & CustomerChoice>
    getCustomerDetail: Customer
    selectByCustomerId: Wishes
  }
}
