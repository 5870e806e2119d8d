import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/myContract/sellContract/sellContractNew': { view: () => import('./form/MainForm.vue'), title: '签约' },
  '/pages/myContract/sellContract/sellContract': { view: () => import('./form/OlderForm.vue'), title: '签约' },
  '/pages/myContract/sellContract/sellContractList': { view: () => import('./lists/SellContractList.vue'), title: '买卖合同' },
  '/pages/myContract/sellContractFiles/pages/signView': { view: () => import('./application/SignView.vue'), title: '签约申请' },
  '/pages/signerForSellContract/pages/contractsList': { view: () => import('./lists/ContractsList.vue'), title: '合同列表' },
  '/pages/signerForSellContract/pages/contractDetail/contractDetail': {
    view: () => import('./detail/ApplicationDetail.vue'),
    title: '签约申请详情',
  },
})
