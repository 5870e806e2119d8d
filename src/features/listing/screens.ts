/*
 * Declares the screens of the listing feature: for each path the component to show, its title and,
 * where given, the names that it can be opened by. The table is handed to `screens` once, when the
 * module loads, and holds no logic of its own. Calls such as `open('surveyUpload', …)` in ways.ts
 * rely on these names, so a name and its callers have to change together.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/house/secondHouseDetailNew/secondHouseDetailNew': {
    // The function around the import puts off loading the component until `view` is first called.
    view: () => import('./sale/SaleDetail.vue'),
    bar: 'picture',
    title: '房源详情',
    names: ['secondDetailNew'],
  },
  '/pages/house/secondHouseDetailNew/pages/followDetail/followDetail': {
    view: () => import('./records/FollowDetail.vue'),
    title: '跟进记录',
    names: ['followDetail'],
  },
  '/pages/house/secondHouseDetailNew/pages/takeLookDetail/index': {
    view: () => import('./records/TakeLookDetail.vue'),
    title: '看房记录',
    names: ['takeLookDetail'],
  },
  '/pages/house/secondHouseDetailNew/pages/houseStatusDetail/houseStatusDetail': {
    view: () => import('./records/HouseStatusDetail.vue'),
    title: '房源动态',
    names: ['houseStatusDetail'],
  },
  '/pages/house/secondHouseDetailNew/pages/surveyUpload/surveyUpload': {
    view: () => import('./media/SurveyUpload.vue'),
    title: '实勘信息',
    names: ['surveyUpload'],
  },
  '/pages/house/secondHouseDetailNew/pages/scanImagesForSurvey/scanImagesForSurvey': {
    view: () => import('./media/ScanImagesForSurvey.vue'),
    title: '导入图片',
    names: ['scanImagesForSurvey'],
  },
  '/pages/house/secondHouseDetailNew/pages/houseAnalyzeReport/houseAnalyzeReport': {
    view: () => import('./reports/HouseAnalyzeReport.vue'),
    title: '房屋价值分析报告',
    names: ['houseAnalyzeReport'],
  },
  '/pages/house/secondHouseDetailNew/pages/houseCaseDetail/houseCaseDetail': {
    view: () => import('./reports/HouseCaseDetail.vue'),
    title: '服务案例',
    names: ['houseCaseDetail'],
  },
  '/pages/house/openHouseRecord/openHouseRecord': { view: () => import('./records/OpenHouseRecord.vue'), title: 'OPEN HOUSE记录' },
  '/pages/house/rent-house/index': {
    // `rentHouse` is also the `path` that `chatCard` puts on the card of a rental, so a new name
    // here has to be matched there.
    view: () => import('./rental/RentalDetail.vue'),
    bar: 'picture',
    title: '房源详情',
    names: ['rentHouse'],
  },
  '/pages/myHouseForSecond/myHouseForSecond': { view: () => import('./mine/MyHouses.vue'), title: '我的房源', names: ['myHouseForSecond'] },
  '/pages/myCollectionHouse/myCollectionHouse': {
    view: () => import('./mine/MyCollection.vue'),
    title: '我的收藏',
    names: ['myCollectionHouse'],
  },
  '/pages/houseLoanCalculator/houseLoanCalculator': {
    // The name differs from the last part of the path: callers say `calculator`, not
    // `houseLoanCalculator`.
    view: () => import('./loan/LoanCalculator.vue'),
    title: '房贷计算',
    names: ['calculator'],
  },
  '/pages/houseLoanCalculator/result': { view: () => import('./loan/LoanResult.vue'), title: '还款计划' },
})
