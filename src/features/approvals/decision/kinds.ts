import { api, request, type Data } from '@/api'
import { own } from '@/runtime/own'

/** How the decision on one kind of application is sent, and what follows. */
export interface DecisionKind {
  form: 'Pending' | 'approving'
  send: (decision: Data) => Promise<unknown>
  /** The code of an agreement; 2 is always the refusal. */
  yes: 1 | 3
  done: string
  /** How many screens close afterwards: 1 leads back to the detail, 2 past it. */
  back: 1 | 2
  /** One operation may serve several of these: they name their kind again, and code 600 is a notice, not a refusal. */
  named?: true
  /** Its operation takes no attachments. */
  bare?: true
  /** A refusal has to say why. */
  reasoned?: true
  /** What to say of a failure that comes without words. */
  otherwise?: string
}

type Send = DecisionKind['send']
const personnel = (send: Send, back: 1 | 2): DecisionKind => ({ form: 'Pending', send, yes: 1, done: '提交成功', back })
const named = (send: Send, yes: 1 | 3): DecisionKind => ({ form: 'approving', send, yes, done: '提交成功', back: 2, named: true })
const review = (send: Send, yes: 1 | 3): DecisionKind => ({ form: 'approving', send, yes, done: '审批成功', back: 2 })

const kinds: Record<string, DecisionKind> = {
  补卡: personnel(api.approvalMakeUpCard, 1),
  人脸审批: personnel(api.approvalFace, 1),
  个人异动: personnel(api.demotion, 1),
  升降: { ...personnel(api.approvePromoted, 1), otherwise: '失败' },
  宝妈申请: personnel(api.approveBabyMom, 1),
  招募人变更: personnel(api.approveRecruitChange, 1),
  加盟商团队变更: personnel(api.teamChangeAudit, 1),
  招募奖励: personnel(api.recruitmentIncentiveApplicationAudit, 1),
  团队门店变更: personnel(api.storeChangeAudit, 1),
  渠道经纪人入职: personnel(api.processAudit, 1),
  退库申请: personnel(api.approveStockReturn, 2),
  物资借用: personnel(api.approveBorrowApprove, 2),
  租售中心认证: personnel(api.easeAndSaleCertificationAudit, 2),
  解约加盟: personnel(api.getChangeApprovalResult, 2),
  职位顶替: { ...personnel(api.positionReplacementApproval, 2), bare: true },

  Brevan行动补贴审批: named(api.signSubsidyForBrevanLeave, 1),
  分成人比例变更审批: named(api.examineRatioByAgentApprove, 1),
  加盟商待办延期: named(api.approvingEmployeeTodo, 3),
  综合补卡: named(api.approvingTakeLookMarkCard, 3),
  加盟商解约开票审批: named(api.toExamineRescindApprovalDetails, 1),
  品质金退还: named(api.approvalOfQualityDepositRefund, 1),
  openHouse带看审批: named(api.approveCommonApplication, 1),
  openHouse空看审批: { ...named(api.openHouseEmptyLookApplyPassOrProject, 1), reasoned: true },
  成交报告业绩异议审批: named(api.toExaminePerformanceObjection, 1),

  transtionharvest: review(api.collectionAndPaymentApprovalLeave, 3),
  initialAmount: review(api.companyCollectionAndPaymentApprovalLeave, 3),
  tikTokApprove: review(api.reviewAndApproval, 3),
  reviewAndApprove: review(api.reviewAndApprove, 3),
  specifyRealEstateApply: review(api.maintainPlateApplyProcessOrReject, 1),
}

const leave = personnel(api.approvalLeave, 2)
/** By `treat`. Business trips (2, 4 and 6) have no operation. */
const leaves: Record<string, DecisionKind> = { 1: leave, 5: personnel(api.modifyingLeaveApproval, 2) }

const expenses: DecisionKind = { form: 'approving', send: request.approveReimbursement, yes: 1, done: '提交成功', back: 1 }
const vouchers: DecisionKind = { ...expenses, send: request.addProcessApplyRemark, done: '补充成功' }

/** The kind that a form was opened for. Expenses go by an `id` of their own, so nothing is taken for one without it. */
export function decisionKind({ type = '', treat, id, supplement }: Data): DecisionKind | undefined {
  if (supplement) return vouchers
  if (Number(treat) === 3) return leave
  if (type === '休假') return own(leaves, String(treat))
  return own(kinds, String(type)) ?? (id ? expenses : undefined)
}

export const undecidable = '该审批暂不支持在此处理'
