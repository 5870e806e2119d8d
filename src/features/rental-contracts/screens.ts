import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/myContract/components/toContractDetail/toContractDetail': { view: () => import('./papers/SigningScreen.vue'), title: '在线签约' },
  '/pages/myContract/rentContract/rentContract': { view: () => import('./lease/LeaseScreen.vue'), title: '签约' },
  '/pages/myContract/rentContract/contractDetail/contractDetail': { view: () => import('./lease/LeaseDetail.vue'), title: '租赁合同详情' },
  '/pages/myContract/myContract': { view: () => import('./mine/MyContracts.vue'), title: '我的合同' },
  '/pages/myContract/contractDetail/contractDetail': { view: () => import('./mine/ContractDetail.vue'), title: '合同详情' },
  '/pages/myContract/alipayView/alipayView': { view: () => import('./payment/CollectPayment.vue'), title: '收款' },
  '/pages/myContract/receiptDetail/receiptDetail': { view: () => import('./payment/ReceiptScreen.vue'), title: '收款证明' },
})
