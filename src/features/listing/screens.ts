import { screens } from '@/runtime/navigation/declared'

const sale = '/pages/house/secondHouseDetailNew'

export default screens({
  [`${sale}/secondHouseDetailNew`]: { view: () => import('./sale/SaleDetail.vue'), title: '房源详情' },
  [`${sale}/pages/followDetail/followDetail`]: { view: () => import('./records/FollowDetail.vue'), title: '跟进记录' },
  [`${sale}/pages/takeLookDetail/index`]: { view: () => import('./records/TakeLookDetail.vue'), title: '看房记录' },
  [`${sale}/pages/houseStatusDetail/houseStatusDetail`]: { view: () => import('./records/HouseStatusDetail.vue'), title: '房源动态' },
  [`${sale}/pages/surveyUpload/surveyUpload`]: { view: () => import('./media/SurveyUpload.vue'), title: '实勘信息' },
  [`${sale}/pages/scanImagesForSurvey/scanImagesForSurvey`]: { view: () => import('./media/ScanImagesForSurvey.vue'), title: '导入图片' },
  [`${sale}/pages/houseAnalyzeReport/houseAnalyzeReport`]: {
    view: () => import('./reports/HouseAnalyzeReport.vue'),
    title: '房屋价值分析报告',
  },
  [`${sale}/pages/houseCaseDetail/houseCaseDetail`]: { view: () => import('./reports/HouseCaseDetail.vue'), title: '服务案例' },
  '/pages/house/openHouseRecord/openHouseRecord': { view: () => import('./records/OpenHouseRecord.vue'), title: 'OPEN HOUSE记录' },
  '/pages/house/rent-house/index': { view: () => import('./rental/RentalDetail.vue'), title: '房源详情' },
  '/pages/myHouseForSecond/myHouseForSecond': { view: () => import('./mine/MyHouses.vue'), title: '我的房源' },
  '/pages/myCollectionHouse/myCollectionHouse': { view: () => import('./mine/MyCollection.vue'), title: '我的收藏' },
  '/pages/houseLoanCalculator/houseLoanCalculator': { view: () => import('./loan/LoanCalculator.vue'), title: '房贷计算' },
  '/pages/houseLoanCalculator/result': { view: () => import('./loan/LoanResult.vue'), title: '还款计划' },
})
