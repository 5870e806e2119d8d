import { api, Refusal, request, type CatalogueName } from '@/api'
import { own } from '@/runtime/own'
import { store } from '@/store/fields'

/** What a reviewer says to the current step of an application. */
export interface ApprovalDecision {
  processApplyId: number
  step: number
  type: string
  treat?: number | null
  agreed: boolean
  opinion?: string
}

/** Which operation decides a kind. A few take 3 for a yes, all others 1; 2 is always the no. */
const operations: Record<string, CatalogueName | [CatalogueName, yes: 3]> = {
  休假: 'approvalLeave',
  补卡: 'approvalMakeUpCard',
  综合补卡: ['approvingTakeLookMarkCard', 3],
  人脸审批: 'approvalFace',
  会议请假: ['processEmployeeLogVacation', 3],
  任务审批: ['approvelTaskApply', 3],
  加盟商待办延期: ['approvingEmployeeTodo', 3],
  抖音任务审批: ['reviewAndApproval', 3],
  个人异动: 'demotion',
  升降: 'approvePromoted',
  职位顶替: 'positionReplacementApproval',
  招募人变更: 'approveRecruitChange',
  招募奖励: 'recruitmentIncentiveApplicationAudit',
  加盟商团队变更: 'teamChangeAudit',
  团队门店变更: 'storeChangeAudit',
  解约加盟: 'getChangeApprovalResult',
  宝妈申请: 'approveBabyMom',
  渠道经纪人入职: 'processAudit',
  租售中心认证: 'easeAndSaleCertificationAudit',
  精选好房审批: 'approveCommonApplication',
  虚假房源信息处罚: 'falseHouseResourceApplyProcessOrReject',
  openHouse带看审批: 'approveCommonApplication',
  openHouse空看审批: 'openHouseEmptyLookApplyPassOrProject',
  付款审批: ['collectionAndPaymentApprovalLeave', 3],
  收款审批: ['collectionAndPaymentApprovalLeave', 3],
  房源经纪人薪酬付款审批: 'houseBrokerSalaryApplyProcessOrReject',
  Brevan行动补贴审批: 'signSubsidyForBrevanLeave',
  品质金退还: 'approvalOfQualityDepositRefund',
  分成人比例变更审批: 'examineRatioByAgentApprove',
  成交报告业绩异议审批: 'toExaminePerformanceObjection',
  加盟商解约开票审批: 'toExamineRescindApprovalDetails',
  物资借用: 'approveBorrowApprove',
  物资出库: ['approvalingOutbound', 3],
  退库申请: 'approveStockReturn',
}

/** Names of their own by which an operation knows its kinds. */
const sentAs: Record<string, string> = { 抖音任务审批: 'tikTokApprove', 付款审批: 'transtionharvest', 收款审批: 'transtionharvest' }

/** With 600 the operations of these kinds have taken the decision, and say something about it. */
const noticed = [
  'Brevan行动补贴审批',
  '分成人比例变更审批',
  '加盟商待办延期',
  '综合补卡',
  '加盟商解约开票审批',
  '品质金退还',
  'openHouse带看审批',
  'openHouse空看审批',
  '成交报告业绩异议审批',
]

const operationFor = ({ type, treat }: ApprovalDecision) =>
  treat === 3 ? 'approvalLeave' : treat === 5 ? 'modifyingLeaveApproval' : own(operations, type)

/** Sends a decision by the operation of its kind, and answers what to tell the reviewer. Kinds without one are decided like expenses. */
export async function sendDecision(decision: ApprovalDecision): Promise<string> {
  const { agreed, processApplyId, step, treat, opinion = '' } = decision
  const [operation, yes = 1] = [operationFor(decision)].flat() as [CatalogueName | undefined, 3?]
  const type = own(sentAs, decision.type) ?? decision.type
  const data = { step, status: agreed ? yes : 2, opinion: opinion || (agreed ? '同意' : '拒绝'), attachment: '[]' }
  try {
    if (!operation) await request.approveReimbursement({ ...data, id: processApplyId })
    else await api[operation]({ ...data, processApplyId, type, approvalType: type, treat, loginEmployeeId: store.employeeId })
  } catch (error) {
    if (!(error instanceof Refusal) || error.code !== 600 || !noticed.includes(decision.type)) throw error
    if (!error.wordless) return error.message
  }
  return '提交成功'
}
