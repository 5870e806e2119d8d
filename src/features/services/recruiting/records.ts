/*
 * Turns promotion figures into the short texts shown for them: a period, a share in percent, and
 * what became of one invitation. The functions share no state and can be called in any order.
 */
import { invitationStates } from '@/api/codes/services'
import { dateText, fixedText, type Value } from '@/runtime/text/values'

/** "2026-05-06 至 05-20": the last day has its year only when that is another one. */
export const periodText = ([first, last]: [string, string]): string =>
  `${dateText(first)} 至 ${dateText(last, first.slice(0, 4) === last.slice(0, 4) ? 'MM-DD' : 'YYYY-MM-DD')}`

/** In whole percent, which may pass 100; 0% of nothing. */
export const shareText = (part: Value, whole: Value): string =>
  `${Number(whole) ? Math.round((Number(part ?? 0) * 100) / Number(whole)) : 0}%`

export interface Invitation {
  plerInvitedState: number | null
  userPhone: string | null
  plerAmount: number | null
  plerAddTime: string | null
}

export function outcomeOf({ plerInvitedState, plerAmount }: Pick<Invitation, 'plerInvitedState' | 'plerAmount'>) {
  // A null state becomes 0, which reads as a new user with neither tag nor reward. State 1 with an
  // amount of 8.8 gives ￥8.80, and state 4 gets the tag for the wrong city.
  const state = Number(plerInvitedState)
  return {
    name: state === invitationStates.hadAccount ? '老用户' : '新用户',
    tag: state === invitationStates.hadAccount ? '老用户' : state >= invitationStates.otherCity ? '城市不符合' : '',
    reward: state === invitationStates.rewarded ? `￥${fixedText(plerAmount ?? 0, 2)}` : '',
  }
}
