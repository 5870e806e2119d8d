import { Refusal, type Data } from '@/api'
import { decisions } from '@/api/codes/approvals'
import { refusals } from '@/api/codes/refusals'
import type { Attachment } from '@/controls/reviews/process'
import { submit, type Submission, type Submit } from '@/controls/saving/submit'
import { open, type Options } from '@/runtime/navigation/stack'
import type { Named } from '../replies'
import { decisionKind, type DecisionKind } from './kinds'

/** The step of an application that waits for a decision. */
export interface WaitingStep {
  processApplyId: number
  currentStep: number | null
}

/** Opens the form that decides the kind. What else is given beside its `type` travels with the decision. */
export function openDecision({ processApplyId, currentStep }: WaitingStep, agreed: boolean, given: Data & { type?: string }): void {
  const kind = decisionKind(given)
  const status = !agreed ? decisions.refused : !kind || kind.named ? decisions.agreed : kind.yes
  open(kind?.screen ?? 'Pending', { processApplyId, step: currentStep, status, ...given })
}

export const opinionOf = (agreed: boolean): string => (agreed ? '同意' : '拒绝')

/** The data of a decision that a detail screen takes by itself. The operations expect this very text in place of attachments. */
export const decisionOnTheSpot = ({ processApplyId, currentStep }: WaitingStep, agreed = true): Data => ({
  processApplyId,
  step: currentStep,
  status: agreed ? decisions.passed : decisions.refused,
  opinion: opinionOf(agreed),
  attachment: '[1，2]',
})

/** The handler of a decision that a detail screen sends itself. The screen closes when it worked, and stays when it didn't. */
export const submitDecision = <T, A extends unknown[]>(send: (...args: A) => Promise<T>, options: Submission<T, A> = {}): Submit<A> =>
  submit(send, { busy: '请稍等...', done: '操作成功', otherwise: '操作失败', changes: ['approvals', 'todos'], back: 1, ...options })

/** What the reviewer adds on the form. */
export interface Remarks {
  opinion: string
  attachments: Attachment[]
  paymentAccount?: Named
}

/** Sends what a form was opened with and what was entered there, and answers what to tell the reviewer. */
export async function sendDecision(kind: DecisionKind, given: Options, remarks: Remarks): Promise<string> {
  const { opinion, attachments, paymentAccount } = remarks
  const agreed = given.status !== String(decisions.refused)
  const decision = given.supplement
    ? {}
    : {
        status: agreed ? kind.yes : decisions.refused,
        approvalType: kind.named && given.type,
        transferTypeStr: agreed ? given.transferTypeStr : undefined,
        paymentAccountId: paymentAccount?.id,
      }
  const unsaid = given.supplement ? '补充凭证' : opinionOf(agreed)
  try {
    await kind.send({ ...given, ...decision, opinion: opinion.trim() ? opinion : unsaid, attachment: JSON.stringify(attachments) })
  } catch (error) {
    if (!kind.named || !(error instanceof Refusal) || error.code !== refusals.notice) throw error
    if (!error.wordless) return error.message
  }
  return kind.done
}
