/*
 * Registers the menu entries about customers and follow-ups in one call when the module is loaded.
 * Each entry names its label, its icon, what it opens and its number in each menu listed under
 * `places`.
 */
import { fieldStaff } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

// `opens` holds either a bare name or a page path with its query. The entries with `share=1` and
// `type=1` open the same page and differ only in that query.
menuEntries([
  { desc: '跟进提醒', icon: 'bell-ring', opens: 'followPlan', places: { second: 90, customers: 30 }, types: fieldStaff },
  { desc: '房源跟进', icon: 'house', opens: '/pages/followPlan/followPlan?type=39', places: { second: 92 }, types: fieldStaff },
  { desc: '我的客户', icon: 'users', opens: 'private', places: { customers: 10, second: 210, rent: 70, new: 60 }, types: fieldStaff },
  {
    desc: '共享客户',
    icon: 'share-2',
    opens: '/pages/customer/customerSea/private?share=1',
    places: { second: 212, rent: 72 },
    types: fieldStaff,
  },
  {
    desc: '兼职客户',
    icon: 'briefcase',
    opens: '/pages/customer/customerSea/private?type=1',
    places: { second: 214, rent: 74 },
    types: fieldStaff,
  },
  { desc: '跟进计划', icon: 'calendar-check', opens: 'followUpPlan', places: { customers: 20, second: 220, rent: 80 }, types: fieldStaff },
  { desc: '导入客户', icon: 'import', opens: 'importCustomer', places: { customers: 40, second: 230, rent: 90 }, types: fieldStaff },
])
