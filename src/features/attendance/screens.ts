/*
 * Declares the attendance screens: each path is tied to the component that draws it, a title and
 * the short names by which other code opens it. `open('faceManagement')`, for one, leads to the
 * path that lists that name. Components are imported when they are needed, so this table can be
 * loaded without them.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * The keys are the full paths that the tests compare with `phone.screen`, so changing one affects
 * more than this table.
 */
export default screens({
  '/pages/index/components/attendanceStatistics': {
    view: () => import('./AttendanceHome.vue'),
    title: '考勤打卡',
    names: ['attendanceStatistics'],
  },
  '/pages/index/components/apply/apply': { view: () => import('./ApplyScreen.vue'), title: '申请', names: ['apply'] },

  '/pages/index/pages/PunchSuccessfully': {
    // Opened by name after a successful punch, provided the punch screen is still visible.
    view: () => import('./punch/PunchResult.vue'),
    title: '打卡结果',
    names: ['PunchSuccessfully'],
  },
  '/pages/index/pages/attendanceRules': {
    view: () => import('./punch/AttendanceRules.vue'),
    title: '考勤规则',
    names: ['attendanceRules'],
  },
  '/pages/index/components/checkWorkAttendance/faceManagement': {
    // Reached from the punch screen by whoever has no face recorded, and given the new photo in
    // `faceimg`.
    view: () => import('./punch/FaceManagement.vue'),
    title: '人脸管理',
    names: ['faceManagement'],
  },

  '/pages/index/components/checkWorkAttendance/LocationLists': {
    view: () => import('./places/GroupList.vue'),
    title: '临时考勤点',
    names: ['LocationLists'],
  },
  '/pages/index/components/checkWorkAttendance/locationManagements': {
    // Needs the `id` of an attendance group among its parameters.
    view: () => import('./places/GroupPlaces.vue'),
    title: '考勤地点',
    names: ['locationManagements'],
  },

  '/pages/index/pages/PunchStatistics': {
    view: () => import('./statistics/PunchStatistics.vue'),
    title: '月度汇总',
    names: ['PunchStatistics'],
  },
  '/pages/index/components/TeamAttendance': {
    view: () => import('./statistics/TeamAttendance.vue'),
    title: '成员考勤',
    names: ['TeamAttendance'],
  },

  '/pages/index/components/apply/askforleave': { view: () => import('./leave/AskForLeave.vue'), title: '请假', names: ['askforleave'] },
  '/pages/index/components/apply/askforleaveRecord': {
    // Shares its title with the older list further down; the path and the name tell them apart.
    view: () => import('./leave/LeaveRecords.vue'),
    title: '请假记录',
    names: ['askforleaveRecord'],
  },
  '/pages/index/components/apply/applyFix': { view: () => import('./leave/LeaveDetail.vue'), title: '请假详情', names: ['applyFix'] },

  '/pages/index/components/leave/leaveManagement': {
    // Sends the same `askForLeave` request as the newer form, so a change to that request concerns
    // both.
    view: () => import('./older-leave/OneTypeForm.vue'),
    title: '请假申请',
    names: ['leaveManagement'],
  },
  '/pages/index/components/leave/leaveInfo': { view: () => import('./older-leave/LeaveCard.vue'), title: '请假详情', names: ['leaveInfo'] },
  '/pages/index/components/apply/LeaveRecord': {
    view: () => import('./older-leave/TripList.vue'),
    title: '请假记录',
    names: ['LeaveRecord'],
  },
  '/pages/index/components/apply/beaway': { view: () => import('./older-leave/TripCard.vue'), title: '出差详情', names: ['beaway'] },

  '/pages/index/pages/MakeUpCard': { view: () => import('./make-up/MakeUpCard.vue'), title: '补卡申请', names: ['MakeUpCard'] },
  '/pages/index/components/apply/takeLookAprove': {
    // One screen serves several kinds of field work, told apart by the `type` parameter, such as 4
    // for viewings and 5 for after-sales work.
    view: () => import('./make-up/FieldMakeUp.vue'),
    title: '补卡',
    names: ['takeLookAprove'],
  },
})
