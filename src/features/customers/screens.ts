/*
 * Declares the customer screens: for each path the component, the title and the names by which
 * other code opens it. Each view is a function around a dynamic import, so a component is loaded
 * when its function is called and not with this table. Paths and names are used as plain strings
 * elsewhere, in openings.ts and in the tests for example, so a rename has to reach those too.
 */
import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/index/customer1': { view: () => import('./list/CustomerTab.vue'), bar: 'search', title: '客户', names: ['customers'], tab: 3 },
  '/pages/customer/customerSea/private': {
    view: () => import('./list/PrivateList.vue'),
    bar: 'search',
    title: '我的客户',
    names: ['private'],
  },
  '/pages/customer/customerSea/maleGuest': {
    // `phone.open('maleGuest')` in the pool tests relies on this name.
    view: () => import('./pool/PublicPool.vue'),
    bar: 'search',
    title: '公客池',
    names: ['maleGuest'],
  },
  '/pages/customer/addCustomer': { view: () => import('./entry/AddCustomer.vue'), title: '新增客户', names: ['addCustomer'] },
  '/pages/customer/customerSea/importCustomer': {
    view: () => import('./address-book/ImportCustomer.vue'),
    title: '导入客户',
    names: ['importCustomer'],
  },
  '/pages/customer/customerSea/customerDtail': {
    // The spelling `customerDtail` is part of both path and name; callers use it exactly so.
    view: () => import('./detail/CustomerDetail.vue'),
    title: '客户详情',
    names: ['customerDtail'],
  },
  '/pages/customer/customerSea/colleagues': { view: () => import('./detail/Colleagues.vue'), title: '转给同事', names: ['colleagues'] },
  '/pages/customer/customerSea/customersWrite': {
    view: () => import('./follow/WriteFollowUp.vue'),
    title: '写跟进',
    names: ['customersWrite'],
  },
  '/pages/customer/customerSea/followRecords': {
    view: () => import('./follow/FollowRecords.vue'),
    title: '客户跟进记录',
    names: ['followRecords'],
  },
  '/pages/followPlan/followPlan': { view: () => import('./follow/FollowPlan.vue'), title: '跟进计划', names: ['followPlan'] },
  '/pages/customer/customerSea/followUpPlan': {
    // Not to be confused with `followPlan` above, which is another screen with its own component.
    view: () => import('./plans/FollowUpPlan.vue'),
    title: '客户跟进计划',
    names: ['followUpPlan'],
  },
  '/pages/customer/customerSea/planDetails': { view: () => import('./plans/PlanDetails.vue'), title: '计划详情', names: ['planDetails'] },
  '/pages/customer/customerSea/addFollowPlan': {
    // Serves more than new plans: openings.ts also opens it with the `id` of an existing plan.
    view: () => import('./plans/AddFollowPlan.vue'),
    title: '新增跟进计划',
    names: ['addFollowPlan'],
  },
  '/pages/customer/customerSea/matchCustomerHouse/matchCustomerHouse': {
    // The last part of the path occurs twice, as it does for `hopeHouse`; the name has it once.
    view: () => import('./matching/MatchCustomerHouse.vue'),
    title: '匹配房源',
    names: ['matchCustomerHouse'],
  },
  '/pages/customer/customerSea/hopeHouse/hopeHouse': {
    view: () => import('./matching/WishedHouses.vue'),
    title: '意向房源',
    names: ['hopeHouse'],
  },
  '/pages/customer/singleSource': { view: () => import('./agency/SingleSource.vue'), title: '单边代理', names: ['singleSource'] },
})
