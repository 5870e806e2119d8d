import { screens } from '@/runtime/declared'

export default screens({
  '/pages/index/customer1': { view: () => import('./CustomerTab.vue'), title: '客户', names: ['customers'], tab: 3 },
  '/pages/customer/addCustomer': { view: () => import('./AddCustomer.vue') },
  '/pages/customer/customerSea/customerDtail': { view: () => import('./CustomerDetail.vue'), title: '客户详情' },
})
