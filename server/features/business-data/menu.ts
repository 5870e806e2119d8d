/*
 * Adds four entries to the dataCenter menu, each with the page it opens; the first is for heads
 * and the last for field staff.
 */
import { fieldStaff, heads } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '管理看板', icon: 'layout-dashboard', opens: 'newHouseData', places: { dataCenter: 30 }, types: heads },
  { desc: '业绩排行', icon: 'trophy', opens: 'performanceRanking', places: { dataCenter: 50 } },
  { desc: '房源排行', icon: 'medal', opens: 'housingCategoryRankings', places: { dataCenter: 60 } },
  { desc: '客户数据', icon: 'contact', opens: 'custemerData', places: { dataCenter: 110 }, types: fieldStaff },
])
