import { screens } from '@/runtime/declared'

export default screens({
  '/pages/index/home': { view: () => import('@/controls/StandIn.vue'), title: '首页', tab: 2 },
})
