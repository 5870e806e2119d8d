/*
 * Lists, by path, the parameters with which each customer screen of screens.ts can be opened. The
 * parameters are functions, so records are looked up when they are called and not when the module
 * loads. The helpers build on one another: all of them start from the first customer of the main
 * agent.
 */
import { customers, plansOfCustomer } from '../../../server/common/records/customers'
import { mainAgent } from '../../../server/common/seeding/accounts'
import type { Openings } from '../../../test/openings'

const customer = () => customers.find((one) => one.employeeId === mainAgent)!
const own = () => ({ customerId: customer().id })
const named = () => ({ ...own(), customerName: customer().name })
/**
 * Needs that customer to have at least one plan; without one, reading `id` throws.
 */
const plan = () => ({ id: plansOfCustomer(customer().id)[0]!.id })

/**
 * An array holds several openings of one screen: the detail has six, one for each `current` from 0
 * to 5. `satisfies` checks the entries without widening their type.
 */
export default {
  '/pages/index/customer1': {},
  '/pages/customer/customerSea/private': [{}, { params: () => ({ share: 1 }) }, { params: () => ({ type: 1 }) }],
  '/pages/customer/customerSea/maleGuest': {},
  '/pages/customer/addCustomer': [{}, { params: own }],
  '/pages/customer/customerSea/importCustomer': { params: () => ({ type: 'add' }) },
  '/pages/customer/customerSea/customerDtail': [0, 1, 2, 3, 4, 5].map((current) => ({ params: () => ({ ...own(), current }) })),
  '/pages/customer/customerSea/colleagues': { params: () => ({ customer: customer().id }) },
  '/pages/customer/customerSea/customersWrite': { params: () => ({ ...named(), delta: 1 }) },
  '/pages/customer/customerSea/followRecords': {},
  '/pages/followPlan/followPlan': [{}, { params: () => ({ type: 39 }) }],
  '/pages/customer/customerSea/followUpPlan': {},
  '/pages/customer/customerSea/planDetails': { params: plan },
  '/pages/customer/customerSea/addFollowPlan': [{}, { params: named }, { params: () => ({ ...plan(), ...own() }) }],
  '/pages/customer/customerSea/matchCustomerHouse/matchCustomerHouse': { params: own },
  '/pages/customer/customerSea/hopeHouse/hopeHouse': { params: own },
  '/pages/customer/singleSource': { params: () => ({ customerInfo: customer() }) },
} satisfies Openings
