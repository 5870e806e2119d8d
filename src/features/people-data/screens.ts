import { screens } from '@/runtime/navigation/declared'

const records = () => import('./mine/OwnRecords.vue')

export default screens({
  '/pages/data/managementData': { view: () => import('./staff/ManagementData.vue') },
  '/pages/data/peopleSearch/peopleSearch': { view: () => import('./staff/PeopleSearch.vue') },
  '/pages/data/personnelTurnover/personnelTurnover': { view: () => import('./staff/PersonnelTurnover.vue'), title: '人员异动' },

  '/pages/data/operationalData/operationalData': { view: () => import('./hub/OperationalData.vue') },

  '/pages/data/totalAttendance': { view: () => import('./attendance/TotalAttendance.vue'), title: '考勤数据' },
  '/pages/index/target/attendanceDetailsTabs': { view: () => import('./attendance/AttendanceLists.vue'), title: '考勤人员' },
  '/pages/data/attendanceDetails': { view: () => import('./attendance/AttendanceDetails.vue'), title: '考勤详细' },

  '/pages/data/pointsStatistics': { view: () => import('./points/PointsStatistics.vue'), title: '工分统计' },
  '/pages/index/target/personalAttendanceDetails': { view: () => import('./points/PointLists.vue'), title: '工分达标情况' },
  '/pages/data/personalDetais': { view: () => import('./points/AgentPoints.vue'), title: '数据详细' },
  '/pages/data/workpointDetails/workpointDetails': { view: () => import('./points/WorkpointDetails.vue'), title: '工分查询' },

  '/pages/data/mineData': { view: () => import('./mine/MineData.vue'), title: '个人数据' },
  '/pages/data/achievementDetails': { view: records, title: '业绩详情' },
  '/pages/data/businessDetails': { view: records, title: '详细' },
  '/pages/data/customerDetails': { view: records, title: '详细' },
  '/pages/data/newHouseDetails': { view: records, title: '新房业务' },
  '/pages/data/personalWorkPoints': { view: records, title: '工分详细' },
  '/pages/data/totalRecruitment': { view: () => import('./mine/TotalRecruitment.vue'), title: '招募详情' },
  '/pages/data/custemerData': { view: () => import('./mine/CustomerData.vue') },

  '/pages/data/teamScore': { view: () => import('./teams/TeamRanking.vue'), title: '团队分' },
  '/pages/data/Teamdetails': { view: () => import('./teams/TeamDetails.vue'), title: '团队分详情' },
  '/pages/data/Score': { view: () => import('./teams/TeamScoring.vue'), title: '团队打分' },
})
