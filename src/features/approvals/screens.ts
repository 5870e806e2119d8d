import { screens } from '@/runtime/declared'

export default screens({
  '/pages/toDo/index': { view: () => import('./TodoTab.vue'), title: '待办', tab: 0 },
})
