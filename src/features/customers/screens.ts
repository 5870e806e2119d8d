import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/index/customer1': { view: () => import('./list/CustomerTab.vue'), title: '客户', names: ['customers'], tab: 3 },
  '/pages/customer/addCustomer': { view: () => import('./entry/AddCustomer.vue'), title: '新增客户' },
  '/pages/customer/customerSea/customerDtail': { view: () => import('./detail/CustomerDetail.vue'), title: '客户详情' },
})
