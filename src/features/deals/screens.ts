/*
 * Maps the paths of the deal screens to their components, titles and names, and hands the map to
 * `screens`. Each view is a function around a dynamic import, so a component is loaded when its
 * view is called for, not along with the map. Code such as `openReport` goes to a screen by its
 * name, which here equals the last segment of the path, spelling included.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Shared by three paths that differ in their names alone, so a change of view or title reaches all
 * three. `openReport` uses two of them: `secondReportDetail` by sides, `newReportDtail` otherwise.
 */
const detail = { view: () => import('./detail/DealDetail.vue'), title: '成交报告详情' }

export default screens({
  '/pages/transactionReport/transactionList': {
    view: () => import('./list/DealList.vue'),
    bar: 'search',
    title: '成交报告',
    names: ['transactionList'],
  },
  '/pages/signerForSellContract/pages/addTransactionReport/addTransactionReport': {
    view: () => import('./filing/AddReport.vue'),
    title: '新增成交报告',
    names: ['addTransactionReport'],
  },
  '/pages/transactionReport/newHouseList/newReportDtail': { ...detail, names: ['newReportDtail'] },
  '/pages/transactionReport/transactionDetail': { ...detail, names: ['transactionDetail'] },
  '/pages/transactionReport/newHouseList/secondReportDetail/secondReportDetail': { ...detail, names: ['secondReportDetail'] },
  '/pages/transactionReport/transactionDetailNew': {
    // A component of its own, not the shared `detail`.
    view: () => import('./detail/AllFacts.vue'),
    title: '成交信息',
    names: ['transactionDetailNew'],
  },
  '/pages/tax/taxList': { view: () => import('./invoices/TaxList.vue'), title: '返税开票', names: ['taxList'] },
  '/pages/tax/taxDetail': { view: () => import('./invoices/TaxDetail.vue'), title: '开票详情', names: ['taxDetail'] },
  '/pages/tax/rescindContract': { view: () => import('./invoices/NotInvoiced.vue'), title: '未开票信息', names: ['rescindContract'] },
  '/pages/finance/deductMoney': {
    view: () => import('./deductions/CityDeductions.vue'),
    bar: 'search',
    title: '扣款管理',
    names: ['deductMoney'],
  },
  '/pages/finance/deductMoneyMine': { view: () => import('./deductions/OwnDeductions.vue'), title: '我的扣款', names: ['deductMoneyMine'] },
  '/pages/finance/aeductMoneyDetail': {
    view: () => import('./deductions/DeductionDetail.vue'),
    title: '扣款详情',
    names: ['aeductMoneyDetail'],
  },
  '/pages/finance/deductionsRecord': {
    view: () => import('./deductions/DeductionRecords.vue'),
    title: '扣款记录',
    names: ['deductionsRecord'],
  },
  '/pages/finance/addAeductMoney': { view: () => import('./deductions/DeductionForm.vue'), title: '新增扣款', names: ['addAeductMoney'] },
})
