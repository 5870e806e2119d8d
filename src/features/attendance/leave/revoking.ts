/*
 * Sends revocations of leaves and takes waiting ones back. `revoke` picks between a plain question
 * and a box for a reason by the length of the leave, then goes through `send`, which adds the
 * reviewers loaded at the start. `withdraw` needs neither question nor reviewers. The reasons
 * typed so far are kept by leave id for the life of the composable.
 */
import { api } from '@/api'
import { leaveProcesses, revocations } from '@/api/codes/attendance'
import { useLoad } from '@/controls/lists/load'
import { submit } from '@/controls/saving/submit'
import { confirm } from '@/runtime/questions'
import { ask } from '@/runtime/questions/ask'
import { dayCount, longLeave, type LeaveListItem, type Span } from './leaves'
import ReasonBox from './ReasonBox.vue'

export const confirmRevocation = (): Promise<boolean> => confirm({ title: '提示', text: '确定要撤销申请吗?' })

type Entry = Span & Pick<LeaveListItem, 'status'> & { id: number }

/** `revoke` asks first, for a reason where the leave is long; `withdraw` takes back a revocation that waits. */
export function useRevoking({ keepsReason = false } = {}): Record<'revoke' | 'withdraw', (leave: Entry) => Promise<unknown>> {
  const reviewers = useLoad(async () => {
    const { data } = await api.getProcessStepByTypeToApply({
      type: '休假',
      id: leaveProcesses.revocation,
      needCityId: true,
    })
    return (data ?? []).map((step) => step.approveEmployeeId)
  })
  const options = { done: '提交成功', changes: ['attendance' as const, 'approvals' as const, 'todos' as const] }

  const send = submit(async (leave: Entry, more: { processId?: number; remarks?: string } = {}) => {
    // A tap can come before the reviewers have arrived. A process without steps gives an empty
    // array, which is truthy and isn't loaded again.
    if (!reviewers.data) await reviewers.reload()
    return api.revokeLeave({ ...leave, type: revocations.revoke, approveIdList: reviewers.data ?? [], ...more })
  }, options)

  /** What was typed for a leave and could not be sent. */
  const reasons = new Map<number, string>()
  async function revoke(leave: Entry) {
    // The 10th to the 12th counts 3 days and takes this short way; the 10th to the 13th counts 4
    // and needs a reason.
    if (dayCount(leave) <= longLeave) return (await confirmRevocation()) && send(leave)
    const agreed = await ask<boolean>(ReasonBox, { text: reasons.get(leave.id), onTyped: (text: string) => reasons.set(leave.id, text) })
    const sent = agreed && (await send(leave, { processId: leaveProcesses.revocation, remarks: reasons.get(leave.id) || undefined }))
    // After a "yes" whose sending gave nothing truthy, the text stays, so the box opens with it
    // next time.
    if (!keepsReason && (sent || !agreed)) reasons.delete(leave.id)
    return sent
  }

  return { revoke, withdraw: submit((leave: Entry) => api.revokeLeave({ ...leave, type: revocations.withdraw }), options) }
}
