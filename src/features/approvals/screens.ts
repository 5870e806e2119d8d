/*
 * Maps the addresses of the approval and to-do screens to the component each one shows, its title
 * and the names it goes by. Code elsewhere, such as `openTodo` and the reminders of the to-do tab,
 * opens screens by these names rather than by address, so a renamed entry breaks its callers.
 * Several addresses may share one component or one title; the address is what tells entries apart.
 */
import { screens } from '@/runtime/navigation/declared'

/**
 * The keys have to stay unique, since a repeated key in an object literal replaces the earlier
 * entry. Titles may repeat: 审批详情 stands on four screens.
 */
export default screens({
  '/pages/toDo/index': { view: () => import('./todo-tab/TodoTab.vue'), title: '待办', tab: 0, names: ['toDoList'] },
  '/pages/submitAccount/submitAccountList': {
    // The import sits inside a function, so the component is fetched when that function is called,
    // not when this table is read. A static import would load the screen together with the table.
    view: () => import('./applications/ApplicationList.vue'),
    title: '审批列表',
    names: ['submitAccountList'],
  },
  '/pages/submitAccount/applicationDetail': {
    view: () => import('./applications/ApplicationDetail.vue'),
    title: '审批详情',
    names: ['applicationDetail'],
  },
  '/pages/submitAccount/Pending': { view: () => import('./decision/DecisionScreen.vue'), title: '待处理', names: ['Pending'] },
  '/pages/submitAccount/approving': { view: () => import('./decision/DecisionScreen.vue'), title: '待处理', names: ['approving'] },
  '/pages/toDo/toDo': { view: () => import('./todos/TodoList.vue'), title: '我的待办', names: ['toDo'] },
  '/pages/toDo/todoTotal': { view: () => import('./todos/TodoTotal.vue'), title: '待办统计', names: ['todoTotal'] },
  '/pages/submitAccount/submitAccount': { view: () => import('./expenses/ExpenseScreen.vue'), title: '提交报销', names: ['submitAccount'] },
  '/pages/submitAccount/liftDetails': { view: () => import('./personnel/LiftDetails.vue'), title: '审批详情', names: ['liftDetails'] },
  '/pages/submitAccount/Relationship': { view: () => import('./personnel/Relationship.vue'), title: '审批详情', names: ['Relationship'] },
  '/pages/submitAccount/clockingDays': { view: () => import('./personnel/ClockingDays.vue'), title: '打卡天数', names: ['clockingDays'] },
  '/pages/submitAccount/Mom': { view: () => import('./personnel/BabyMom.vue'), title: '宝妈申请审批', names: ['Mom'] },
  '/pages/submitAccount/changeDept': {
    // `channelBroker` below shows the same component under another title and without names, so a
    // change to that component affects both addresses.
    view: () => import('./personnel/DepartmentEntry.vue'),
    title: '部门变更审批',
    names: ['changeDept'],
  },
  '/pages/submitAccount/channelBroker': { view: () => import('./personnel/DepartmentEntry.vue'), title: '渠道经纪人入职审批' },
  '/pages/submitAccount/downgradedStore': {
    view: () => import('./personnel/DowngradedStore.vue'),
    title: '解约加盟审批',
    names: ['downgradedStore'],
  },
  '/pages/submitAccount/recruitApproval': {
    view: () => import('./personnel/RecruitApproval.vue'),
    title: '招募奖励申请',
    names: ['recruitApproval'],
  },
  '/pages/submitAccount/houseQualityApply/houseQualityApply': {
    view: () => import('./listings/FalseListing.vue'),
    title: '虚假房源信息处罚',
    names: ['houseQualityApply'],
  },
  '/pages/submitAccount/choicenessApply/choicenessApply': {
    view: () => import('./listings/ChoiceListing.vue'),
    title: '精选好房审批',
    names: ['choicenessApply'],
  },
  '/pages/submitAccount/salaryForScoreApply/salaryForScoreApply': {
    // `openTodo` lists this address in `salaryPages` and opens the screen by its name, handing
    // over the fields of the to-do as options. Keep the address and that list in step.
    view: () => import('./salary/SalaryPayment.vue'),
    title: '薪酬付款审批',
    names: ['salaryForScoreApply'],
  },
  '/pages/submitAccount/logVacationApproving/logVacationApproving': {
    view: () => import('./work/MeetingLeave.vue'),
    title: '会议请假审批',
    names: ['logVacationApproving'],
  },
  '/pages/submitAccount/taskApply/taskApply': { view: () => import('./work/TaskApply.vue'), title: '任务申请', names: ['taskApply'] },
  '/pages/submitAccount/taskApply/taskApproval': {
    view: () => import('./work/TaskApproval.vue'),
    title: '任务审批',
    names: ['taskApproval'],
  },
  '/pages/index/target/tikTokApprove': { view: () => import('./items/ProcessItem.vue'), title: '审批详情', names: ['tikTokApprove'] },
})
