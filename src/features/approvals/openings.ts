/*
 * Tells for each screen of the feature how it can be opened: under which login and with which
 * parameters. The parameters come from functions that search the seeded server data when they are
 * called, so ids needn't be written down here. A screen with several faces has a list of openings,
 * one for each kind or state.
 */
import { applicationStates, decisions, expenseProcesses } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import { taskPartStates, taskRequests, taskStates } from '@/api/codes/work-logs'
import { applications, stepOf } from '../../../server/common/approvals/applications'
import { todoKinds, todos } from '../../../server/common/approvals/todos'
import { employees } from '../../../server/common/people/people'
import { accounts, mainAgent } from '../../../server/common/seeding/accounts'
import { tasks } from '../../../server/features/work-logs/tasks'
import type { Opening, Openings } from '../../../test/openings'

const { office, storeOwner } = accounts

/**
 * Counts only applications whose current step is the reviewer's; one without a current step falls
 * out through `?.`. A login has to fit the reviewer, or the screen opens on something that is not
 * his to decide.
 */
const waiting = (type: string, reviewer: number = storeOwner) =>
  applications.where((one) => one.type === type && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === reviewer)

/** As the store owner's list opens the first waiting application of a kind, or a later one. */
const listed = (type: string, place = 0): Opening => ({
  as: '1004',
  // The `!` hides a missing place from the type check: with two waiting applications, `place` 2
  // throws here when the parameters are asked for.
  params: () => ({ id: waiting(type)[place]!.id, type, status: applicationStates.waiting, isOwner: false }),
})

/**
 * Both requests start from the same task, the first dispatched one whose first detail is under
 * way; only `status` tells them apart.
 */
const taskRequest = (status: Code<typeof taskRequests>): Opening => ({
  params() {
    const task = tasks.find(
      (one) => one.taskStatus === taskStates.dispatched && one.details[0]?.detailTaskStatus === taskPartStates.underWay,
    )!
    const { id, startTime, endTime, executorId } = task.details[0]!
    // The detail knows its executor by id alone, while the screen is given the name.
    return { status, taskId: task.id, detailsId: id, startTime, endTime, executorName: employees.the(executorId).name }
  },
})

/**
 * Kinds that share one screen. 抖音任务审批 has no rows of its own in `itemFacts` and so shows the
 * common ones with the proof.
 */
const items = [
  '抖音任务审批',
  'openHouse带看审批',
  'openHouse空看审批',
  'Brevan行动补贴审批',
  '分成人比例变更审批',
  '加盟商待办延期',
  '综合补卡',
  '加盟商解约开票审批',
  '品质金退还',
  '成交报告业绩异议审批',
]

export default {
  '/pages/toDo/index': [{}, { as: '1004' }],
  '/pages/toDo/toDo': { as: '1004' },
  '/pages/toDo/todoTotal': {},
  '/pages/submitAccount/submitAccountList': { as: '1004' },
  '/pages/submitAccount/applicationDetail': listed('补卡'),
  '/pages/submitAccount/Pending': {
    as: '1004',
    params: () => ({ processApplyId: waiting('补卡')[0]!.id, step: 1, status: decisions.refused, type: '补卡' }),
  },
  '/pages/submitAccount/approving': {
    as: '1004',
    // Takes `recordId`, the id of the kind's own record, where the opening above passes the
    // application's. The index 1 needs at least two expenses waiting for the office.
    params: () => ({ id: waiting('报销', office)[1]!.recordId, step: 2, status: decisions.passed, transferTypeStr: '银行卡' }),
  },
  '/pages/submitAccount/submitAccount': [
    { params: () => ({ processReviewerId: expenseProcesses.usual, isEcho: true }) },
    {
      // An expense seen by its applicant: `isOwner` is the text '1', as `mayDecide` compares it,
      // and not a boolean.
      params: () => ({
        id: waiting('报销').find((one) => one.applyEmployeeId === mainAgent)!.id,
        type: '报销',
        status: applicationStates.waiting,
        isOwner: '1',
      }),
    },
    listed('报销'),
  ],
  '/pages/submitAccount/liftDetails': [listed('职位顶替'), listed('个人异动')],
  '/pages/submitAccount/Relationship': [listed('招募奖励'), listed('升降'), listed('团队门店变更')],
  '/pages/submitAccount/clockingDays': listed('招募奖励'),
  '/pages/submitAccount/Mom': listed('宝妈申请'),
  '/pages/submitAccount/changeDept': listed('个人异动'),
  '/pages/submitAccount/channelBroker': {
    as: '1008',
    // The reviewer is given because the default is the store owner, whose steps don't include
    // those of this login.
    params: () => ({ id: waiting('渠道经纪人入职', accounts.channelOwner)[0]!.id, type: '渠道经纪人入职' }),
  },
  '/pages/submitAccount/downgradedStore': listed('解约加盟'),
  '/pages/submitAccount/recruitApproval': {
    // Any recruit of the main agent will do, so the first employee with him as master is taken.
    params() {
      const { id, name } = employees.find((one) => one.masterId === mainAgent)!
      return { id, name }
    },
  },
  '/pages/submitAccount/houseQualityApply/houseQualityApply': [0, 1, 2, 3].map((place) => listed('虚假房源信息处罚', place)),
  '/pages/submitAccount/choicenessApply/choicenessApply': listed('精选好房审批'),
  '/pages/submitAccount/salaryForScoreApply/salaryForScoreApply': [
    listed('房源经纪人薪酬付款审批'),
    { as: '1004', params: () => ({ ...todos.find((one) => one.type === todoKinds.salary) }) },
  ],
  '/pages/submitAccount/logVacationApproving/logVacationApproving': listed('会议请假'),
  '/pages/submitAccount/taskApply/taskApply': [taskRequest(taskRequests.completion), taskRequest(taskRequests.delay)],
  '/pages/submitAccount/taskApply/taskApproval': listed('任务审批'),
  '/pages/index/target/tikTokApprove': items.map((type) => listed(type)),
} satisfies Openings
