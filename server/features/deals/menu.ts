/*
 * Registers the menu entries for deal reports, deductions and tax rebate invoices. `types` says
 * which employees an entry is meant for, and `places` names the menus it belongs to, with a number
 * for each; management and field staff have separate entries for deductions.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { fieldStaff, management, storeOwners } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  {
    desc: '成交报告',
    icon: 'file-chart-column',
    opens: 'transactionList',
    places: { contracts: 10, personalCenter: 250, second: 240, rent: 100, new: 70 },
    // The general manager and the staff function have no share in any deal.
    types: [employeeTypes.deputy, employeeTypes.director, ...fieldStaff],
  },
  { desc: '扣款管理', icon: 'receipt', opens: 'deductMoney', places: { contracts: 60, personalCenter: 300 }, types: management },
  { desc: '我的扣款', icon: 'receipt-text', opens: 'deductMoneyMine', places: { contracts: 70, personalCenter: 310 }, types: fieldStaff },
  { desc: '退税开票', icon: 'ticket-percent', opens: 'taxList', places: { contracts: 80, personalCenter: 320 }, types: storeOwners },
])
