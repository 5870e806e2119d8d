/*
 * Maps the page paths of the rental contract screens to their views, titles and names, and exports
 * what `screens` makes of that table. Each `view` is a function around a dynamic import, so a
 * component is loaded when its function is called and not along with the table. The paths and
 * names are plain texts, so the compiler won't notice a link that still uses an old one.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/myContract/components/toContractDetail/toContractDetail': {
    view: () => import('./papers/SigningScreen.vue'),
    title: '在线签约',
    names: ['toContractDetail'],
  },
  '/pages/myContract/rentContract/rentContract': { view: () => import('./lease/LeaseScreen.vue'), title: '签约', names: ['rentContract'] },
  '/pages/myContract/rentContract/contractDetail/contractDetail': {
    view: () => import('./lease/LeaseDetail.vue'),
    title: '租赁合同详情',
    names: ['rentContractDetail'],
  },
  '/pages/myContract/myContract': { view: () => import('./mine/MyContracts.vue'), title: '我的合同', names: ['myContract'] },
  '/pages/myContract/contractDetail/contractDetail': {
    view: () => import('./mine/ContractDetail.vue'),
    title: '合同详情',
    names: ['contractDetail'],
  },
  '/pages/myContract/alipayView/alipayView': { view: () => import('./payment/CollectPayment.vue'), title: '收款', names: ['alipayView'] },
  '/pages/myContract/receiptDetail/receiptDetail': {
    view: () => import('./payment/ReceiptScreen.vue'),
    bar: 'white',
    title: '收款证明',
    names: ['receiptDetail'],
  },
})
