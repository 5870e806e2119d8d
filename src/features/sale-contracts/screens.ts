/*
 * Declares the pages of the sale contracts by path, each with its component, title and names. Each
 * component sits behind a dynamic import, so its code is fetched when `view` is called and not
 * when this table loads.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/myContract/sellContract/sellContractNew': {
    view: () => import('./form/MainForm.vue'),
    title: '签约',
    names: ['sellContractNew'],
  },
  '/pages/myContract/sellContract/sellContract': { view: () => import('./form/OlderForm.vue'), title: '签约', names: ['sellContract'] },
  '/pages/myContract/sellContract/sellContractList': {
    view: () => import('./lists/SellContractList.vue'),
    title: '买卖合同',
    names: ['sellContractList'],
  },
  '/pages/myContract/sellContractFiles/pages/signView': {
    view: () => import('./application/SignView.vue'),
    title: '签约申请',
    names: ['signView'],
  },
  '/pages/signerForSellContract/pages/contractsList': {
    view: () => import('./lists/ContractsList.vue'),
    title: '合同列表',
    names: ['contractsList'],
  },
  '/pages/signerForSellContract/pages/contractDetail/contractDetail': {
    // The name differs from the last part of the path here, while the other pages use that part
    // unchanged.
    view: () => import('./detail/ApplicationDetail.vue'),
    title: '签约申请详情',
    names: ['contractDetailForSigner'],
  },
})
