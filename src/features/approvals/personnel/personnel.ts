import type { Fact } from '@/controls/records/facts'
import { useScreen } from '@/runtime/navigation/screen'
import { factsOf } from '../applications/applications'
import { openDecision, type WaitingStep } from '../decision/decisions'
import { pairsOf, type ProcessApplyDetail } from '../frame/application'

/** 拒绝 and 同意 lead on to the screen of the decision, with the kind that this one was opened for. */
export function useDecisionScreen(): (agreed: boolean, detail: WaitingStep) => void {
  const { type } = useScreen().options
  return (agreed, detail) => openDecision(detail, agreed, { type })
}

/** What is asked for, where a screen's own rows tell only who asks and when. */
export const askedFor = ({ showData }: ProcessApplyDetail): Fact[] =>
  factsOf({ showData: pairsOf(showData) }).filter(([label]) => !['申请人', '申请时间'].includes(label))
