/*
 * Registers the entries of the data centre, each with its label, icon and the page it opens. The
 * numbers under `dataCenter` rise in the order of the list and leave gaps, so an entry can go
 * between two others without renumbering. 找同事 and 我的数据 name no `types`; the others name a group of
 * them.
 */
import { fieldStaff, heads, management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '经营数据', icon: 'chart-column', opens: 'operationalData', places: { dataCenter: 20 }, types: heads },
  { desc: '人员数据', icon: 'users-round', opens: 'managementData', places: { dataCenter: 70 }, types: heads },
  { desc: '人事异动', icon: 'arrow-left-right', opens: 'personnelTurnover', places: { dataCenter: 80 }, types: management },
  { desc: '找同事', icon: 'user-search', opens: 'peopleSearch', places: { dataCenter: 90 } },
  { desc: '我的数据', icon: 'chart-pie', opens: 'mineData', places: { dataCenter: 100 } },
  { desc: '工分统计', icon: 'list-checks', opens: 'pointsStatistics', places: { dataCenter: 120 }, types: heads },
  { desc: '考勤数据', icon: 'clock', opens: 'totalAttendance', places: { dataCenter: 130 }, types: heads },
  { desc: '团队分', icon: 'award', opens: 'teamScore', places: { dataCenter: 140 }, types: heads },
  { desc: '工分查询', icon: 'calendar-search', opens: 'workpointDetails', places: { dataCenter: 150 }, types: fieldStaff },
])
