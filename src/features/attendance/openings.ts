/*
 * Lists the attendance pages by path, with the parameters to open each one with. Records come from
 * the server's own modules and are looked up inside functions, so nothing is searched for until
 * the parameters are asked for. `satisfies` checks the shape of the whole table.
 */
import { applicationStates } from '@/api/codes/approvals'
import { applications, stepOf } from '../../../server/common/approvals/applications'
import { employees } from '../../../server/common/people/people'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { attendanceGroups } from '../../../server/features/attendance/groups'
import { leavesOf } from '../../../server/features/attendance/leave/leaves'
import type { Openings } from '../../../test/openings'

/**
 * Found by its remark, so the main agent's leaves must include one with exactly this text;
 * otherwise the `!` hides an undefined that fails at the first field read.
 */
const approved = () => leavesOf(mainAgent).find((one) => one.remarks === '带孩子出游')!
/**
 * The first waiting leave application whose step, as `stepOf` gives it, is for employee 2005 to
 * decide.
 */
const waiting = () =>
  applications.find((one) => one.type === '休假' && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === 2005)!

/**
 * An empty object opens a page without parameters, and an array stands for several openings of the
 * same page: the leave form has three, the last path one for each of the types 1 and 5.
 */
export default {
  '/pages/index/components/attendanceStatistics': [{}, { params: () => ({ pages: 1 }) }],
  '/pages/index/components/apply/apply': {},
  '/pages/index/pages/PunchSuccessfully': {},
  '/pages/index/pages/attendanceRules': {},
  '/pages/index/components/checkWorkAttendance/faceManagement': {},
  '/pages/index/components/checkWorkAttendance/LocationLists': { as: '1003' },
  '/pages/index/components/checkWorkAttendance/locationManagements': {
    as: '1003',
    // Takes the second group by position, so the order of the groups matters, and at least two
    // must exist.
    params: () => ({ id: attendanceGroups.all()[1]!.id, name: '春熙加盟店', deptNameList: '春熙加盟店' }),
  },
  '/pages/index/pages/PunchStatistics': {},
  '/pages/index/components/TeamAttendance': {
    as: '1004',
    // Only the photo is looked up; the names and counts are fixed.
    params: () => ({
      employeeId: mainAgent,
      employeeName: '李思琪',
      ava: employees.the(mainAgent).photoUrl,
      deptName: '春熙加盟店',
      normal: 14,
      notCheckedDays: 6,
    }),
  },
  '/pages/index/components/apply/askforleave': [
    {},
    { params: () => ({ page: 4, id: approved().applicationIds[0] }) },
    { as: '1004', params: () => ({ id: waiting().id, type: '休假', status: 1, treat: waiting().treat }) },
  ],
  '/pages/index/components/apply/askforleaveRecord': {},
  '/pages/index/components/apply/applyFix': { params: () => ({ vacationId: approved().id, item: approved() }) },
  '/pages/index/components/leave/leaveManagement': { params: () => ({ name: '事假', id: 1, processId: 1276 }) },
  '/pages/index/components/leave/leaveInfo': { params: () => ({ id: approved().id }) },
  '/pages/index/components/apply/LeaveRecord': {},
  '/pages/index/components/apply/beaway': { params: () => ({ page: 3, id: 1 }) },
  '/pages/index/pages/MakeUpCard': { params: () => ({ makeupTime: '2026-05-18 09:00:00', abnormalType: 4 }) },
  '/pages/index/components/apply/takeLookAprove': [1, 5].map((type) => ({ params: () => ({ type }) })),
} satisfies Openings
