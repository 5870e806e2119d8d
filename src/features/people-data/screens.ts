/*
 * Declares which view opens under which path for staff, attendance, points, personal figures and
 * team scores. A path leads to an entry with a function that imports the view, its names and, for
 * some, a title or a kind of bar. The imports are dynamic, so a view's code is loaded when its
 * function is called and not when this table is read. In this table the name repeats the last part
 * of the path, odd spellings such as `personalDetais` and `custemerData` included, so both have to
 * change together.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * Four paths below share this view and differ in title and name. One function serves them, so a
 * new location for the view is changed in one place.
 */
const records = () => import('./mine/OwnRecords.vue')

/**
 * Callers reach a screen by the exact text of its key, capitals included, as in `Teamdetails` and
 * `Score`.
 */
export default screens({
  '/pages/data/managementData': { view: () => import('./staff/ManagementData.vue'), title: '人员数据', names: ['managementData'] },
  '/pages/data/peopleSearch/peopleSearch': { view: () => import('./staff/PeopleSearch.vue'), bar: 'search', names: ['peopleSearch'] },
  '/pages/data/personnelTurnover/personnelTurnover': {
    view: () => import('./staff/PersonnelTurnover.vue'),
    title: '人员异动',
    names: ['personnelTurnover'],
  },

  '/pages/data/operationalData/operationalData': { view: () => import('./hub/OperationalData.vue'), names: ['operationalData'] },

  '/pages/data/totalAttendance': { view: () => import('./attendance/TotalAttendance.vue'), title: '考勤数据', names: ['totalAttendance'] },
  '/pages/index/target/attendanceDetailsTabs': {
    // The path lies under `/pages/index/target`, though the view belongs to this feature; the
    // folder of a view says nothing about its path.
    view: () => import('./attendance/AttendanceLists.vue'),
    title: '考勤人员',
    names: ['attendanceDetailsTabs'],
  },
  '/pages/data/attendanceDetails': {
    view: () => import('./attendance/AttendanceDetails.vue'),
    title: '考勤详细',
    names: ['attendanceDetails'],
  },

  '/pages/data/pointsStatistics': { view: () => import('./points/PointsStatistics.vue'), title: '工分统计', names: ['pointsStatistics'] },
  '/pages/index/target/personalAttendanceDetails': {
    view: () => import('./points/PointLists.vue'),
    title: '工分达标情况',
    names: ['personalAttendanceDetails'],
  },
  '/pages/data/personalDetais': { view: () => import('./points/AgentPoints.vue'), title: '数据详细', names: ['personalDetais'] },
  '/pages/data/workpointDetails/workpointDetails': {
    view: () => import('./points/WorkpointDetails.vue'),
    title: '工分查询',
    names: ['workpointDetails'],
  },

  '/pages/data/mineData': { view: () => import('./mine/MineData.vue'), title: '个人数据', names: ['mineData'] },
  '/pages/data/achievementDetails': { view: records, title: '业绩详情', names: ['achievementDetails'] },
  '/pages/data/businessDetails': { view: records, title: '二手业务', names: ['businessDetails'] },
  '/pages/data/customerDetails': { view: records, title: '客户', names: ['customerDetails'] },
  '/pages/data/newHouseDetails': { view: records, title: '新房业务', names: ['newHouseDetails'] },
  '/pages/data/personalWorkPoints': { view: () => import('./mine/OwnPoints.vue'), title: '工分详细', names: ['personalWorkPoints'] },
  '/pages/data/totalRecruitment': { view: () => import('./mine/TotalRecruitment.vue'), title: '招募详情', names: ['totalRecruitment'] },
  '/pages/data/custemerData': { view: () => import('./mine/CustomerData.vue'), names: ['custemerData'] },

  '/pages/data/teamScore': { view: () => import('./teams/TeamRanking.vue'), title: '团队分', names: ['teamScore'] },
  '/pages/data/Teamdetails': { view: () => import('./teams/TeamDetails.vue'), title: '团队分详情', names: ['Teamdetails'] },
  '/pages/data/Score': { view: () => import('./teams/TeamScoring.vue'), title: '团队打分', names: ['Score'] },
})
