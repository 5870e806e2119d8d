/*
 * Declares the feature's pages by address, each with a loader for its view, a title and the names
 * it can be opened by. `toDetail`, for one, opens the contract form as `unilateralContract`, so a
 * name changed here has to change with its callers.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/unilateralAgentList/unilateralAgentList': {
    // The import sits inside a function, so the view's module is loaded when that is called, not
    // together with this table.
    view: () => import('./lists/MyContracts.vue'),
    title: '合同设置',
    names: ['unilateralAgentList'],
  },
  '/pages/unilateralAgentList/unilateralHistoryList/unilateralHistoryList': {
    view: () => import('./lists/ContractHistory.vue'),
    title: '历史',
    names: ['unilateralHistoryList'],
  },
  '/pages/unilateralAgentList/unilateralContract/unilateralContract': {
    view: () => import('./form/ContractScreen.vue'),
    title: '代理',
    names: ['unilateralContract'],
  },
  '/pages/unilateralAgentList/unilaterAgentForManager/unilaterAgentForManager': {
    view: () => import('./departments/ManagerEntry.vue'),
    title: '单边代理',
    names: ['unilaterAgentForManager'],
  },
  '/pages/unilateralAgentList/unilaterAgentListForManager/unilaterAgentListForManager': {
    view: () => import('./departments/DepartmentContracts.vue'),
    title: '部门单边',
    names: ['unilaterAgentListForManager'],
  },
  '/pages/unilateralAgentList/posterCard/posterCard': {
    view: () => import('./poster/PosterScreen.vue'),
    title: '房源海报',
    names: ['posterCard'],
  },
})
