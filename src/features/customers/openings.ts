import { mainAgent } from '../../../server/common/seeding/accounts'
import { customers } from '../../../server/features/customers/customers'
import type { Openings } from '../../../test/openings'

const own = () => ({ customerId: customers.find((one) => one.employeeId === mainAgent)!.id })

export default {
  '/pages/index/customer1': {},
  '/pages/customer/addCustomer': [{}, { params: own }],
  '/pages/customer/customerSea/customerDtail': [0, 1, 2, 3, 4, 5].map((current) => ({ params: () => ({ ...own(), current }) })),
} satisfies Openings
