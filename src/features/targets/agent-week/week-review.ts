import { reactive, watch, type Ref } from 'vue'
import { api } from '@/api'
import { asDates, type Days } from '@/controls/figures/periods'
import { check } from '@/controls/forms/check'
import { addressesOf, allUploaded, storedIds, type Tile } from '@/controls/media/tiles'
import { askIfUnsaved, useEdits } from '@/controls/saving/edits'
import { sendOnce } from '@/controls/saving/send-once'
import { submit, type Submission } from '@/controls/saving/submit'
import { keepWithScreen } from '@/runtime/navigation/keeping'
import { usePeriodLoad } from '../period-load'

export interface ReviewReply {
  punish?: string | null
  summary?: string | null
  fileList?: { url: string | null }[] | null
}

/** What is left at another week: texts, and evidence that was sent for it without an answer. */
interface Left {
  punish: string
  summary: string
  evidence?: Tile[]
  tried?: unknown
}

interface Kept {
  week: Days
  others: [string, Left][]
  sentEvidence: { tried?: unknown }
}

/** What the user has handed in for a week, and what he is about to. Texts belong to their week; pictures wait for any until they are sent. */
export function useWeekReview(week: Ref<Days>) {
  const given = usePeriodLoad(week, async () => {
    const { data } = await api.getTargetPunish(asDates(week.value))
    return { punish: data?.punish, summary: data?.summary, pictures: addressesOf(data?.fileList) }
  })

  const nothing: Left = { punish: '', summary: '' }
  const draft = reactive({ punish: '', summary: '', evidence: [] as Tile[], pictures: [] as Tile[], hasSentEvidence: false })
  useEdits(draft, { omit: ['hasSentEvidence'] })
  // What is filled in belongs to its week.
  const kept = keepWithScreen('weeks', () => ({ week: week.value, others: [...others], sentEvidence })) as Kept | undefined
  if (kept) week.value = kept.week
  /** The evidence as it went out without an answer. */
  const sentEvidence: { tried?: unknown } = { ...kept?.sentEvidence }
  /** By the first day of the week. */
  const others = new Map<string, Left>(kept?.others)
  watch(week, ({ startTime }, before) => {
    const { punish, summary, evidence } = draft
    const { tried } = sentEvidence
    const next = others.get(startTime) ?? nothing
    const stays = Boolean(tried || next.evidence)
    others.set(before.startTime, { punish, summary, ...(stays && { evidence, tried }) })
    others.delete(startTime)
    Object.assign(draft, { punish: next.punish, summary: next.summary, ...(stays && { evidence: next.evidence ?? [] }) })
    sentEvidence.tried = next.tried
  })
  const isTyped = ({ punish, summary, evidence = [] }: Left) => (punish + summary).trim() !== '' || evidence.length > 0
  askIfUnsaved(() => [...others.values()].some(isTyped))

  const idsOf = (tiles: Tile[]) => storedIds(tiles).join(',')

  const fileEvidence = sendOnce(() => ({ fileId: idsOf(draft.evidence), ...asDates(week.value) }), api.uploadTiktokTask, {
    form: sentEvidence,
    list: async ({ startDate, endDate }) => ({ all: (await api.getTiktokTaskListForAgent({ startDate, endDate })).data ?? [] }),
    by: 'own',
    name: ({ url }) => url,
    is: () => true,
  })

  /** What got no answer may have arrived all the same: the week shows it then, and nothing waits any more. */
  async function reload(part?: 'punish' | 'summary' | 'pictures') {
    await given.reload()
    if (part && given.data?.[part]?.length) Object.assign(draft, { [part]: part === 'pictures' ? [] : '' })
  }
  const handIn = (send: () => Promise<unknown>, part?: 'punish' | 'summary' | 'pictures', options: Submission<unknown> = {}) =>
    // Each part of the form is handed in by itself.
    submit(send, { ...options, saves: [], done: '保存成功', reloads: () => reload(part) })

  return {
    given,
    draft,
    sendEvidence: handIn(
      async () => {
        await fileEvidence()
        Object.assign(draft, { evidence: [], hasSentEvidence: true })
      },
      undefined,
      { check: () => check(allUploaded(draft.evidence)) },
    ),
    sendPunish: handIn(() => api.saveWeekTargetPunish({ punish: draft.punish, ...week.value }), 'punish'),
    sendPictures: handIn(() => api.updatePunishFile({ fileId: idsOf(draft.pictures), startDate: week.value.startTime }), 'pictures', {
      check: () => check(allUploaded(draft.pictures)),
    }),
    sendSummary: handIn(() => api.saveSummary({ summary: draft.summary, startTime: week.value.startTime }), 'summary'),
  }
}

export type WeekReview = ReturnType<typeof useWeekReview>
