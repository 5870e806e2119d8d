import { screens } from '@/runtime/declared'

export default screens({
  '/pages/index/customer1': { view: () => import('@/controls/StandIn.vue'), title: '客户', tab: 3 },
})
