/*
 * Describes two businesses, new houses and customers, in one shape, so that the same screens and
 * `useRecords` can serve both. A screen is handed one of them and takes its titles, routes,
 * operations and figures from there.
 */
import type { RouteName } from '@/runtime/navigation/names'

/** The new-house data and the customer data are one screen; this is what they differ in. */
export interface Business {
  title: string
  screen: RouteName
  /**
   * The route of the detailed records, which a tapped figure opens on its own tab.
   */
  records: RouteName
  /**
   * Literal names instead of `string`, so that a misspelt operation fails to compile.
   */
  operations: {
    totals: 'getNewHouseData' | 'getCustomerData'
    chart: 'getNewHouseDataChart' | 'getCustomerChart'
    people: 'getNewHouseEmployeeDetails' | 'getCustomerEmployeeDetails'
  }
  /** Three, in the order in which charts and record lists number them. */
  figures: { field: string; label: string; tab: string; list: string; unit: string }[]
}

/**
 * `label` names the number and `tab` the heading of its records, so they may differ, as 带看量 and
 * 新房带看 do. `list` is the field of the people's reply that holds those who contributed.
 */
export const newHouses: Business = {
  title: '新房数据',
  screen: 'newDataDetail',
  records: 'peopleDate',
  operations: { totals: 'getNewHouseData', chart: 'getNewHouseDataChart', people: 'getNewHouseEmployeeDetails' },
  figures: [
    { field: 'total', label: '有效报备', tab: '有效报备', list: 'validReportList', unit: '组' },
    { field: 'visitTotal', label: '带看量', tab: '新房带看', list: 'visitReportList', unit: '组' },
    { field: 'dealTotal', label: '成交量', tab: '新房成交', list: 'dealReportList', unit: '套' },
  ],
}

/**
 * The order matters: 兼职推客 stands at index 1, so its records are asked for with `type` 2. Moving a
 * figure would fetch another kind under its heading.
 */
export const customers: Business = {
  title: '客源数据',
  screen: 'customerDate',
  records: 'personalDate',
  operations: { totals: 'getCustomerData', chart: 'getCustomerChart', people: 'getCustomerEmployeeDetails' },
  figures: [
    { field: 'addTotal', label: '新增客户', tab: '新增客户', list: 'employeeAddList', unit: '个' },
    { field: 'partTimeJobTotal', label: '兼职推客', tab: '兼职推客', list: 'partTimeJobList', unit: '个' },
    { field: 'followTotal', label: '客源跟进', tab: '客源跟进', list: 'followList', unit: '条' },
  ],
}

export const noRecords = '还没有任何记录喔'
