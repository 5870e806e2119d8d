import { api, request, type Data } from '@/api'
import { decisions } from '@/api/codes/approvals'
import { leaveTreats } from '@/api/codes/attendance'
import type { Code } from '@/api/codes/code'
import { own } from '@/runtime/own'

/** How the decision on one kind of application is sent, and what follows. */
export interface DecisionKind {
  screen: 'Pending' | 'approving'
  send: (decision: Data) => Promise<unknown>
  /** How it says an agreement. */
  yes: Exclude<Code<typeof decisions>, typeof decisions.refused>
  done: string
  /** How many screens close afterwards: 1 leads back to the detail, 2 past it. */
  back: 1 | 2
  /** One operation may serve several of these: they name their kind again, and a refusal may be a notice. */
  named?: true
  /** Its operation takes no attachments. */
  bare?: true
  /** A refusal has to say why. */
  reasoned?: true
  /** What to say of a failure that comes without words. */
  otherwise?: string
}

const { passed, agreed } = decisions

type Send = DecisionKind['send']
const personnel = (send: Send, back: 1 | 2): DecisionKind => ({ screen: 'Pending', send, yes: passed, done: '提交成功', back })
const named = (send: Send, yes: DecisionKind['yes']): DecisionKind => ({
  screen: 'approving',
  send,
  yes,
  done: '提交成功',
  back: 2,
  named: true,
})
const review = (send: Send, yes: DecisionKind['yes']): DecisionKind => ({ screen: 'approving', send, yes, done: '审批成功', back: 2 })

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

  Brevan行动补贴审批: named(api.signSubsidyForBrevanLeave, passed),
  分成人比例变更审批: named(api.examineRatioByAgentApprove, passed),
  加盟商待办延期: named(api.approvingEmployeeTodo, agreed),
  综合补卡: named(api.approvingTakeLookMarkCard, agreed),
  加盟商解约开票审批: named(api.toExamineRescindApprovalDetails, passed),
  品质金退还: named(api.approvalOfQualityDepositRefund, passed),
  openHouse带看审批: named(api.approveCommonApplication, passed),
  openHouse空看审批: { ...named(api.openHouseEmptyLookApplyPassOrProject, passed), reasoned: true },
  成交报告业绩异议审批: named(api.toExaminePerformanceObjection, passed),

  transtionharvest: review(api.collectionAndPaymentApprovalLeave, agreed),
  initialAmount: review(api.companyCollectionAndPaymentApprovalLeave, agreed),
  tikTokApprove: review(api.reviewAndApproval, agreed),
  reviewAndApprove: review(api.reviewAndApprove, agreed),
  specifyRealEstateApply: review(api.maintainPlateApplyProcessOrReject, passed),
}

const leave = personnel(api.approvalLeave, 2)
/** By `treat`. Business trips (2, 4 and 6) have no operation. */
const leaves: Record<string, DecisionKind> = {
  [leaveTreats.request]: leave,
  [leaveTreats.change]: personnel(api.modifyingLeaveApproval, 2),
}

const expenses: DecisionKind = { screen: 'approving', send: request.approveReimbursement, yes: passed, done: '提交成功', back: 1 }
const vouchers: DecisionKind = { ...expenses, send: request.addProcessApplyRemark, done: '补充成功' }

/** The kind that a form was opened for. Expenses go by an `id` of their own, so nothing is taken for one without it. */
export function decisionKind({ type = '', treat, id, supplement }: Data): DecisionKind | undefined {
  if (supplement) return vouchers
  if (Number(treat) === leaveTreats.revocation) return leave
  if (type === '休假') return own(leaves, String(treat))
  return own(kinds, String(type)) ?? (id ? expenses : undefined)
}

export const undecidable = '该审批暂不支持在此处理'
