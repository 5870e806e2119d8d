import { menuEntries } from '../../common/menus/entries'

menuEntries([
  { desc: '考勤打卡', icon: 'map-pin-check', opens: 'attendanceStatistics', places: { personalCenter: 20 } },
  { desc: '请假申请', icon: 'calendar-off', opens: 'apply', places: { personalCenter: 30 } },
])
