import { ref, type Ref } from 'vue'
import { api, isServerRefusal, messageOf, Refusal } from '@/api'
import { entryModes, type CommercialType } from '@/api/codes/commercial'
import { useEdits } from '@/controls/forms/edits'
import { enterOnce } from '@/controls/forms/send-once'
import { submit } from '@/controls/forms/submit'
import { changed } from '@/runtime/changes'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { tell } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { asRecord, type ListingRecord } from './records'

interface EntryKind<R> {
  type: CommercialType
  blank: R
  load: 'getShopResourceById' | 'getBuildingResourceById'
  save: 'saveShopResource' | 'saveBuildingResource'
  /** The user's own listing of the same place. */
  find: (record: R) => Promise<Value>
  /** Leads on from a new listing, in place of going back. */
  entered?: (id: number) => void
}

/** The listing of an entry form and its saving: a new one, an edit, or a public one that is then taken over. */
export function useEntry<R extends ListingRecord>(kind: EntryKind<R>) {
  const { id, type } = useScreen().options
  const blank = { ...kind.blank, cityId: String(store.userCityId) }
  const record = ref(id ? undefined : blank) as Ref<R | undefined>
  const edits = useEdits(record, {
    async from() {
      if (!id) return undefined
      const { data } = await api[kind.load]({ id })
      if (!data) throw new Refusal('该房源不存在或已被删除', 404)
      return asRecord(blank, { ...data, id, cityId: data.cityId || blank.cityId })
    },
  })
  onLoad(edits.load)

  const once = enterOnce(kind.find)
  const send = () =>
    once(record.value!, async (found) => {
      const entered = (await api[kind.save]({ ...record.value, id: id || found || '' })).data
      return { id: entered?.id ?? Number(found) }
    })
  const sending = { saves: edits, changes: 'listings' } as const
  const { entered } = kind
  const save =
    id && Number(type) === entryModes.grab
      ? submit(send, { ...sending, then: () => grab(id, kind.type), back: 1 })
      : submit(send, { ...sending, done: '操作成功', ...(!id && entered ? { next: (saved) => entered(saved.id) } : { back: 1 }) })

  return { record, save }
}

/** Asks for the saved listing and tells the answer. Without one it throws, so that the form stays for another try. */
async function grab(id: string, type: CommercialType): Promise<void> {
  toast('操作成功')
  const uncover = mask('提交中')
  let answer = '恭喜你，抢盘成功，您已成为维护人'
  try {
    await api.grabPublicShop({ id, type })
    changed('listings')
  } catch (error) {
    if (!isServerRefusal(error)) throw error
    answer = messageOf(error, '每天只能抢5个房源哦，你今天的次数已经耗尽了~')
  } finally {
    uncover()
  }
  // The word of the save would lie over the answer.
  toast('')
  await tell(answer)
}
