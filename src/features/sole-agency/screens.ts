import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/unilateralAgentList/unilateralAgentList': { view: () => import('./lists/MyContracts.vue'), title: '合同设置' },
  '/pages/unilateralAgentList/unilateralHistoryList/unilateralHistoryList': {
    view: () => import('./lists/ContractHistory.vue'),
    title: '历史',
  },
  '/pages/unilateralAgentList/unilateralContract/unilateralContract': { view: () => import('./form/ContractScreen.vue'), title: '代理' },
  '/pages/unilateralAgentList/unilaterAgentForManager/unilaterAgentForManager': {
    view: () => import('./departments/ManagerEntry.vue'),
    title: '单边代理',
  },
  '/pages/unilateralAgentList/unilaterAgentListForManager/unilaterAgentListForManager': {
    view: () => import('./departments/DepartmentContracts.vue'),
    title: '部门单边',
  },
  '/pages/unilateralAgentList/posterCard/posterCard': { view: () => import('./poster/PosterScreen.vue'), title: '房源海报' },
})
