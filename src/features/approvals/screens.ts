import { screens } from '@/runtime/navigation/declared'

export default screens({
  '/pages/toDo/index': { view: () => import('./todo-tab/TodoTab.vue'), title: '待办', tab: 0 },
  '/pages/submitAccount/submitAccountList': { view: () => import('./applications/ApplicationList.vue'), title: '审批列表' },
  '/pages/submitAccount/applicationDetail': {
    view: () => import('./applications/ApplicationDetail.vue'),
    title: '审批详情',
    names: ['applicationDetail'],
  },
  '/pages/submitAccount/Pending': { view: () => import('./decision/DecisionForm.vue'), title: '待处理' },
  '/pages/submitAccount/approving': { view: () => import('./decision/DecisionForm.vue'), title: '待处理' },
  '/pages/toDo/toDo': { view: () => import('./todos/TodoList.vue'), title: '我的待办' },
  '/pages/toDo/todoTotal': { view: () => import('./todos/TodoTotal.vue'), title: '待办统计' },
  '/pages/submitAccount/submitAccount': { view: () => import('./expenses/ExpenseScreen.vue'), title: '提交报销' },
  '/pages/submitAccount/liftDetails': { view: () => import('./personnel/LiftDetails.vue'), title: '审批详情' },
  '/pages/submitAccount/Relationship': { view: () => import('./personnel/Relationship.vue'), title: '审批详情' },
  '/pages/submitAccount/clockingDays': { view: () => import('./personnel/ClockingDays.vue'), title: '打卡天数' },
  '/pages/submitAccount/Mom': { view: () => import('./personnel/BabyMom.vue'), title: '宝妈申请审批' },
  '/pages/submitAccount/changeDept': { view: () => import('./personnel/DepartmentEntry.vue'), title: '部门变更审批' },
  '/pages/submitAccount/channelBroker': { view: () => import('./personnel/DepartmentEntry.vue'), title: '渠道经纪人入职审批' },
  '/pages/submitAccount/downgradedStore': { view: () => import('./personnel/DowngradedStore.vue'), title: '解约加盟审批' },
  '/pages/submitAccount/recruitApproval': { view: () => import('./personnel/RecruitApproval.vue'), title: '招募奖励申请' },
  '/pages/submitAccount/houseQualityApply/houseQualityApply': {
    view: () => import('./listings/FalseListing.vue'),
    title: '虚假房源信息处罚',
  },
  '/pages/submitAccount/choicenessApply/choicenessApply': { view: () => import('./listings/ChoiceListing.vue'), title: '精选好房审批' },
  '/pages/submitAccount/salaryForScoreApply/salaryForScoreApply': {
    view: () => import('./salary/SalaryPayment.vue'),
    title: '薪酬付款审批',
  },
  '/pages/submitAccount/logVacationApproving/logVacationApproving': {
    view: () => import('./work/MeetingLeave.vue'),
    title: '会议请假审批',
  },
  '/pages/submitAccount/taskApply/taskApply': { view: () => import('./work/TaskApply.vue'), title: '任务申请' },
  '/pages/submitAccount/taskApply/taskApproval': { view: () => import('./work/TaskApproval.vue'), title: '任务审批' },
  '/pages/index/target/tikTokApprove': { view: () => import('./items/ProcessItem.vue'), title: '审批详情' },
})
