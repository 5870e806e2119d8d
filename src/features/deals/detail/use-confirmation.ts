/*
 * Lets the user confirm his own shares after one or two questions and a last comparison with the
 * server. His shares are loaded beside the split, mainly to learn whether a row of his still
 * awaits him; what is compared is the text of the cards in sight.
 */
import { computed, shallowRef } from 'vue'
import { api } from '@/api'
import { confirmations } from '@/api/codes/deals'
import { submit } from '@/controls/saving/submit'
import { confirm } from '@/runtime/questions'
import { store } from '@/store/fields'
import { isStillAsSeen } from '../still-as-seen'
import { usePart } from '../use-part'
import type { Face } from './face'
import { shownOf } from './split-cards'
import type { SplitPart } from './use-split'

const liability = '"点击确认"即代表你已确认该笔交易分成无误，由此所产生的任何责任由你个人承担。'
const lastWarning = '请再三确认认购及分配信息，一旦提交不可变更，请谨慎操作！'

/** The user's confirmation of his own shares of a report, whose `split` is in sight. */
export function useConfirmation(transactionReportId: number, { bySides }: Face, beside: () => unknown, split: SplitPart[]) {
  const shares = usePart(() => api.getCommissionDistributionListForAgent({ transactionReportId }), {
    failed: '获取业绩分成失败',
    beside,
  })
  const shown = () => split.map(({ data }) => shownOf(data?.cards ?? []))
  /** The rows as they were when he confirmed: they say nothing any more. */
  const confirmed = shallowRef<typeof shares.data>()

  const send = submit(
    async () => {
      // Marked before the request, so that the button goes at once and rows loaded meanwhile count
      // as new. A failure takes the mark back.
      confirmed.value = shares.data
      try {
        await api.stakeholderCheck({ transactionReportId })
      } catch (error) {
        confirmed.value = undefined
        throw error
      }
    },
    {
      // A refused question ends the chain, so the comparison runs last, right before sending.
      check: async () =>
        (await confirm(liability)) && (bySides || (await confirm(lastWarning))) && isStillAsSeen('分成', shown, shares, ...split),
      changes: 'deals',
    },
  )
  const allowed = computed(
    () =>
      shares.data !== confirmed.value &&
      !!shares.data?.some(({ employeeId, confirmFlag }) => employeeId === store.employeeId && confirmFlag === confirmations.awaited),
  )
  return { allowed, send }
}
