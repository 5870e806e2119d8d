import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/toDo/index': { view: () => import('./todo-tab/TodoTab.vue'), title: '待办', tab: 0 },
  '/pages/submitAccount/submitAccountList': { view: () => import('./applications/ApplicationList.vue'), title: '审批列表' },
  '/pages/submitAccount/applicationDetail': {
    view: () => import('./applications/ApplicationDetail.vue'),
    title: '审批详情',
    names: ['applicationDetail'],
  },
  '/pages/submitAccount/Pending': { view: () => import('./decision/DecisionForm.vue'), title: '待处理' },
  '/pages/submitAccount/approving': { view: () => import('./decision/DecisionForm.vue'), title: '待处理' },
})
