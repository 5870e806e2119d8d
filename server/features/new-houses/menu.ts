/*
 * Registers five menu entries for the new-house pages as soon as the module is loaded; four of
 * them name the employee types they are meant for, while 踩盘活动 names none.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { fieldStaff, management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '报备列表', icon: 'clipboard-list', opens: 'reportList', places: { new: 10 }, types: fieldStaff },
  { desc: '报备处理', icon: 'clipboard-pen', opens: 'dealReport', places: { new: 20 }, types: [employeeTypes.office] },
  { desc: '踩盘活动', icon: 'flag', opens: 'onDisk', places: { new: 30 } },
  { desc: '新房数据', icon: 'chart-column', opens: 'newHouseListForData', places: { new: 40 }, types: management },
  { desc: '数据统计', icon: 'chart-line', opens: 'charts', places: { new: 50 }, types: management },
])
