/*
 * Registers the screens of this feature by address, each with its title, the component that shows
 * it and, for most, a short name to open it by. Components are given as functions around a dynamic
 * import, so the code of a screen is loaded when it is needed and not with this table.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Two addresses, for new-house and customer data, share this component and differ here only in
 * title and name.
 */
const departmentData = () => import('./departments/DepartmentData.vue')

/**
 * Addresses and names are matched as text, so their uneven spelling has to stay: companydata and
 * companydetailList stand beside companyDetail. The second-hand overview has no short name and is
 * listed by its address alone.
 */
export default screens({
  '/pages/newHouseData/index': { view: () => import('./centre/DataCentre.vue'), title: '管理看板', names: ['newHouseData'] },

  '/pages/data/secondData/index': { view: () => import('./second-hand/SecondHandData.vue'), title: '二手业务数据' },
  '/pages/data/secondData/detail': {
    // Serves all three kinds of record; the kind comes in as the names parameter of the opening.
    view: () => import('./second-hand/SecondHandRecords.vue'),
    title: '数据明细',
    names: ['secondDataDetail'],
  },

  '/pages/newHouseData/newDataDetail': { view: departmentData, title: '新房数据', names: ['newDataDetail'] },
  '/pages/newHouseData/customerDate': { view: departmentData, title: '客源数据', names: ['customerDate'] },
  '/pages/newHouseData/peopleDate': { view: () => import('./departments/NewHouseRecords.vue'), title: '新房明细', names: ['peopleDate'] },
  '/pages/newHouseData/personalDate': {
    view: () => import('./departments/CustomerRecords.vue'),
    title: '客源明细',
    names: ['personalDate'],
  },

  '/pages/newHouseData/performanceRanking': {
    view: () => import('./rankings/PerformanceRanking.vue'),
    title: '业绩排行',
    names: ['performanceRanking'],
  },
  '/pages/data/benchmarkingList/benchmarkingList': {
    view: () => import('./rankings/BenchmarkList.vue'),
    title: '标杆榜单',
    names: ['benchmarkingList'],
  },
  '/pages/data/benchmarkingList/benchmarkingDetail/benchmarkingDetail': {
    // The full ranking of one kind, which takes its type and label from the parameters, unlike the
    // list of leaders above it.
    view: () => import('./rankings/BenchmarkRanking.vue'),
    bar: 'white',
    title: '标杆排行榜',
    names: ['benchmarkingDetail'],
  },
  '/pages/data/housingCategoryRankings/housingCategoryRankings': {
    view: () => import('./rankings/CategoryRanking.vue'),
    title: '房源排行',
    names: ['housingCategoryRankings'],
  },

  '/pages/data/company/list': { view: () => import('./finance/CompanyList.vue'), bar: 'search', title: '股东数据', names: ['companydata'] },
  '/pages/data/company/detail': { view: () => import('./finance/FinanceOverview.vue'), title: '公司财务', names: ['companyDetail'] },
  '/pages/data/company/detailList': { view: () => import('./finance/MonthBreakdown.vue'), title: '财务明细', names: ['companydetailList'] },
  '/pages/data/company/financeList': { view: () => import('./finance/FinanceRecords.vue'), title: '财务记录', names: ['financeList'] },
})
