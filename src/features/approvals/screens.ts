import { screens } from '@/runtime/declared'

export default screens({
  '/pages/toDo/index': { view: () => import('./TodoTab.vue'), title: '待办', tab: 0 },
  '/pages/submitAccount/submitAccountList': { view: () => import('./ApplicationList.vue') },
  '/pages/submitAccount/applicationDetail': { view: () => import('./ApplicationDetail.vue'), title: '审批详情', names: ['applicationDetail'] },
})
