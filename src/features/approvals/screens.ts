import { screens } from '@/runtime/declared'

export default screens({
  '/pages/toDo/index': { view: () => import('@/controls/StandIn.vue'), title: '待办', tab: 0 },
})
