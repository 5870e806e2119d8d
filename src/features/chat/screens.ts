import { screens } from '@/runtime/declared'

export default screens({
  '/pages/index/chat': { view: () => import('@/controls/StandIn.vue'), title: '微聊', tab: 1 },
})
