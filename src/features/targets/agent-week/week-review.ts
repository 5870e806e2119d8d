import { reactive, watch, type Ref } from 'vue'
import { api } from '@/api'
import { asDates, type Days } from '@/controls/figures/periods'
import { check } from '@/controls/forms/check'
import { askIfUnsaved } from '@/controls/forms/edits'
import { sendOnce } from '@/controls/forms/send-once'
import { submit, type Submission } from '@/controls/forms/submit'
import { addressesOf, allUploaded, storedIds, type Tile } from '@/controls/media/tiles'
import { usePeriodLoad } from '../period-load'

export interface ReviewReply {
  punish?: string | null
  summary?: string | null
  fileList?: { url: string | null }[] | null
}

/** What the user has handed in for a week, and what he is about to. Texts belong to their week; pictures wait for any. */
export function useWeekReview(week: Ref<Days>) {
  const given = usePeriodLoad(week, async () => {
    const { data } = await api.getTargetPunish(asDates(week.value))
    return { punish: data?.punish, summary: data?.summary, pictures: addressesOf(data?.fileList) }
  })

  const nothing = { punish: '', summary: '' }
  const draft = reactive({ ...nothing, evidence: [] as Tile[], pictures: [] as Tile[], hasSentEvidence: false })
  /** What was typed for other weeks, by their first day. */
  const others = new Map<string, typeof nothing>()
  watch(week, ({ startTime }, before) => {
    others.set(before.startTime, { punish: draft.punish, summary: draft.summary })
    Object.assign(draft, others.get(startTime) ?? nothing)
    others.delete(startTime)
  })
  const isTyped = ({ punish, summary }: typeof nothing) => (punish + summary).trim() !== ''
  askIfUnsaved(() => [draft, ...others.values()].some(isTyped) || draft.evidence.length + draft.pictures.length > 0)

  const idsOf = (tiles: Tile[]) => storedIds(tiles).join(',')

  const fileEvidence = sendOnce(() => ({ fileId: idsOf(draft.evidence), ...asDates(week.value) }), api.uploadTiktokTask, {
    form: {},
    list: ({ startDate, endDate }) => api.getTiktokTaskListForAgent({ startDate, endDate }),
    by: 'own',
    name: ({ url }) => url,
    is: () => true,
  })

  const handIn = (send: () => Promise<unknown>, options: Submission<unknown> = {}) =>
    submit(send, { ...options, done: '保存成功', reloads: given.reload })

  return {
    given,
    draft,
    sendEvidence: handIn(
      async () => {
        await fileEvidence()
        Object.assign(draft, { evidence: [], hasSentEvidence: true })
      },
      { check: () => check(allUploaded(draft.evidence)) },
    ),
    sendPunish: handIn(() => api.saveWeekTargetPunish({ punish: draft.punish, ...week.value }), { then: () => (draft.punish = '') }),
    sendPictures: handIn(
      async () => {
        await api.updatePunishFile({ fileId: idsOf(draft.pictures), startDate: week.value.startTime })
        draft.pictures = []
      },
      { check: () => check(allUploaded(draft.pictures)) },
    ),
    sendSummary: handIn(() => api.saveSummary({ summary: draft.summary, startTime: week.value.startTime }), {
      then: () => (draft.summary = ''),
    }),
  }
}

export type WeekReview = ReturnType<typeof useWeekReview>
