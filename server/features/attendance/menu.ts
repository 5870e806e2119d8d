/*
 * Adds attendance and leave to the personal centre, with a shortcut to a request of the first
 * leave type, whose name and id go into the page's address.
 */
import { leaveProcesses } from '../../../src/api/codes/attendance'
import { menuEntries } from '../../common/menus/entries'
import { leaveTypes } from './leave/leaves'

const { id, name } = leaveTypes[0]

menuEntries([
  { desc: '考勤打卡', icon: 'map-pin-check', opens: 'attendanceStatistics', places: { personalCenter: 20 } },
  { desc: '请假申请', icon: 'calendar-off', opens: 'apply', places: { personalCenter: 30 } },
  {
    desc: '事假申请',
    icon: 'calendar-off',
    opens: `/pages/index/components/leave/leaveManagement?name=${name}&id=${id}&processId=${leaveProcesses.request}`,
    places: { personalCenter: 31 },
  },
])
