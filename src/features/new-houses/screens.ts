/*
 * Declares the screens around new houses: projects, reports and their steps, campaigns and
 * figures. Each path is tied to a title and to a view behind a dynamic import, so a view's code is
 * loaded only when it is asked for. Other code opens a screen by one of its `names`, as `reSubmit`
 * does with `open('addRport', …)`, so a name has to stay spelled just as its callers write it.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * One screen can answer to several names: `dealReport` and `reportList` both lead to the list of
 * reports. Renaming an entry means changing the `open` calls as well, since these pass plain
 * strings.
 */
export default screens({
  '/pages/house/newDetail': { view: () => import('./project/ProjectDetail.vue'), bar: 'picture', title: '楼盘详情', names: ['newDetail'] },
  '/pages/house/doorModel': { view: () => import('./project/UnitTypeDetail.vue'), title: '户型介绍', names: ['doorModel'] },
  '/pages/house/comment/comment': { view: () => import('./project/ProjectNews.vue'), title: '项目动态', names: ['comment'] },
  '/pages/house/previewPdf/index': { view: () => import('./sharing/PreviewPdf.vue'), title: '文件预览', names: ['previewPdf'] },

  '/pages/report/addReport': { view: () => import('./entry/AddReport.vue'), title: '客户报备', names: ['addRport'] },
  '/pages/report/reportList': { view: () => import('./reports/ReportList.vue'), title: '报备记录', names: ['dealReport', 'reportList'] },
  '/pages/report/reportDetail': { view: () => import('./reports/ReportDetail.vue'), title: '报备详情', names: ['reportDetail'] },
  '/pages/report/feedback/feedback': { view: () => import('./steps/Feedback.vue'), title: '报备详情', names: ['feedback'] },
  '/pages/report/signing/signing': { view: () => import('./steps/Signing.vue'), title: '签约', names: ['signing'] },
  '/pages/report/mattersNeedingAttention/mattersNeedingAttention': {
    view: () => import('./steps/MattersNeedingAttention.vue'),
    title: '注意事项',
    names: ['mattersNeedingAttention'],
  },
  '/pages/report/dividedPerformance/dividedPerformance': {
    // Opened with the report's `id`, `isEdit` and `nextStatus` when a stored split is edited.
    view: () => import('./steps/DividedPerformance.vue'),
    title: '业绩分成',
    names: ['dividedPerformance'],
  },
  '/pages/report/generateTransactionReport': {
    // Reached from the detail of a signed report.
    view: () => import('./steps/GenerateDeal.vue'),
    title: '生成成交报告',
    names: ['generateTransactionReport'],
  },

  '/pages/onDisk/index': { view: () => import('./campaigns/CampaignList.vue'), title: '踩盘活动', names: ['onDisk'] },
  '/pages/onDisk/diskDetail': { view: () => import('./campaigns/CampaignDetail.vue'), title: '踩盘详情', names: ['diskDetail'] },

  '/pages/spoter/newHouseListForData': {
    view: () => import('./figures/ProjectChooser.vue'),
    title: '选择楼盘',
    names: ['newHouseListForData'],
  },
  '/pages/spoter/newHouseDataList': { view: () => import('./figures/Dashboard.vue'), title: '新房数据', names: ['newHouseDataList'] },
  '/pages/spoter/fillingData': { view: () => import('./figures/FillingData.vue'), title: '每日数据录入', names: ['fillingData'] },
  '/pages/spoter/charts': { view: () => import('./figures/Charts.vue'), title: '数据统计', names: ['charts'] },
  '/pages/spoter/chartsOptions': { view: () => import('./figures/ChartsOptions.vue'), title: '数据筛选', names: ['chartsOptions'] },
})
