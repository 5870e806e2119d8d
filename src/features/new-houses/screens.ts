import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/house/newDetail': { view: () => import('./project/ProjectDetail.vue'), title: '楼盘详情' },
  '/pages/house/doorModel': { view: () => import('./project/DoorModel.vue'), title: '户型介绍' },
  '/pages/house/comment/comment': { view: () => import('./project/ProjectNews.vue'), title: '项目动态' },
  '/pages/house/previewPdf/index': { view: () => import('./sharing/PreviewPdf.vue'), title: '文件预览' },

  '/pages/report/addReport': { view: () => import('./entry/AddReport.vue'), title: '客户报备' },
  '/pages/report/reportList': { view: () => import('./reports/ReportList.vue'), title: '报备列表' },
  '/pages/report/reportDetail': { view: () => import('./reports/ReportDetail.vue'), title: '报备详情' },
  '/pages/report/feedback/feedback': { view: () => import('./steps/Feedback.vue'), title: '报备详情' },
  '/pages/report/signing/signing': { view: () => import('./steps/Signing.vue'), title: '签约' },
  '/pages/report/mattersNeedingAttention/mattersNeedingAttention': {
    view: () => import('./steps/MattersNeedingAttention.vue'),
    title: '注意事项',
  },
  '/pages/report/dividedPerformance/dividedPerformance': { view: () => import('./steps/DividedPerformance.vue'), title: '业绩分成' },
  '/pages/report/generateTransactionReport': {
    view: () => import('./steps/GenerateDeal.vue'),
    title: '生成成交报告',
    names: ['generateTransactionReport'],
  },

  '/pages/onDisk/index': { view: () => import('./campaigns/OnDisk.vue'), title: '踩盘活动' },
  '/pages/onDisk/diskDetail': { view: () => import('./campaigns/DiskDetail.vue'), title: '踩盘详情' },

  '/pages/spoter/newHouseListForData': { view: () => import('./figures/ProjectChooser.vue'), title: '选择楼盘' },
  '/pages/spoter/newHouseDataList': { view: () => import('./figures/Dashboard.vue'), title: '新房数据' },
  '/pages/spoter/fillingData': { view: () => import('./figures/FillingData.vue'), title: '每日数据录入' },
  '/pages/spoter/charts': { view: () => import('./figures/Charts.vue'), title: '数据统计' },
  '/pages/spoter/chartsOptions': { view: () => import('./figures/ChartsOptions.vue'), title: '数据筛选' },
})
