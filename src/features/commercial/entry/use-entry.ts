import { ref, type Ref } from 'vue'
import { api, isServerRefusal, messageOf, Refusal } from '@/api'
import { commercialTypes, entryModes, type CommercialType } from '@/api/codes/commercial'
import { ascriptions } from '@/api/codes/listings'
import { useEdits } from '@/controls/saving/edits'
import { everyRow } from '@/controls/saving/found'
import { isSame } from '@/controls/saving/same'
import { sendOnce } from '@/controls/saving/send-once'
import { submit } from '@/controls/saving/submit'
import { changed } from '@/runtime/changes'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { tell } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import type { Value } from '@/runtime/text/values'
import { store as session } from '@/store/fields'
import { asRecord, type ListingRecord } from './records'

interface EntryKind<R> {
  type: CommercialType
  blank: R
  load: 'getShopResourceById' | 'getBuildingResourceById'
  save: 'saveShopResource' | 'saveBuildingResource'
  /** What tells its place from others. */
  place: (record: R) => Value[]
  /** What of a loaded listing is only told to be shown stays as the form has it. */
  known?: (loaded: R, form: R) => R
  /** Leads on from a new listing, in place of going back. */
  entered?: (id: number) => void
}

/** What lists tell of a listing, by which one is known. What was typed before the trade type changed isn't stored. */
const offerOf = ({ tradeType, square, sellPrice, rentPrice }: Record<'tradeType' | 'square' | 'sellPrice' | 'rentPrice', Value>) => [
  tradeType,
  Number(square),
  tradeType !== '出租' && Number(sellPrice),
  tradeType !== '出售' && Number(rentPrice),
]

/** The listing of an entry form and its saving: a new one, an edit, or a public one that is then taken over. */
export function useEntry<R extends ListingRecord>(kind: EntryKind<R>) {
  const { id, type } = useScreen().options
  const blank = { ...kind.blank, cityId: String(session.userCityId) }
  const record = ref(id ? undefined : blank) as Ref<R | undefined>
  const edits = useEdits(record, {
    async fromPart() {
      if (!id) return undefined
      const { data } = await api[kind.load]({ id })
      if (!data) throw new Refusal('该房源不存在或已被删除', 404)
      const loaded = asRecord(blank, { ...data, id, cityId: data.cityId || blank.cityId })
      return (record.value && kind.known?.(loaded, record.value)) ?? loaded
    },
  })
  onLoad(edits.load)

  const store = async (body: R & { id: Value }) => ({ id: (await api[kind.save](body)).data?.id ?? Number(body.id) })
  const mine = {
    ascription: ascriptions.entered,
    myMaintainUuid: '我的房源',
    searchName: '',
    myHouseSearchText: '',
  }
  const enter = sendOnce(() => ({ ...record.value!, id: '' as Value }), store, {
    form: edits,
    list: () =>
      everyRow((page) =>
        kind.type === commercialTypes.shop
          ? api.getAllShopResourceNew({ ...mine, ...page, tradeStatus: '' })
          : api.getAllBuildingResourceNew({ ...mine, ...page }),
      ),
    by: 'own',
    is: (row, sent) => isSame(offerOf(row), offerOf(sent)),
    amend: (row, body, sent) => (isSame(kind.place(sent), kind.place(body)) ? store({ ...body, id: row.id }) : undefined),
  })
  const send = () => (id ? store({ ...record.value!, id }) : enter()) as Promise<{ id: number }>
  const sending = { saves: edits, changes: 'listings' } as const
  const { entered } = kind
  const save =
    id && Number(type) === entryModes.grab
      ? submit(send, { ...sending, then: () => grab(id, kind), back: 1 })
      : submit(send, { ...sending, done: '操作成功', ...(!id && entered ? { next: (saved) => entered(saved.id) } : { back: 1 }) })

  return { record, save }
}

/** Asks for the saved listing and tells the answer. Without one it throws, so that the form stays for another try. */
async function grab(id: string, { type, load }: Pick<EntryKind<never>, 'type' | 'load'>): Promise<void> {
  toast('操作成功')
  const uncover = mask('提交中')
  let answer = '恭喜你，抢盘成功，您已成为维护人'
  try {
    await api.grabPublicShop({ id, type })
    changed('listings')
  } catch (error) {
    if (!isServerRefusal(error)) throw error
    // By a try whose answer got lost, he may be the maintainer already.
    const { data } = await api[load]({ id })
    if (String(data?.maintainUuid) !== String(session.employeeId)) answer = messageOf(error, '每天只能抢5个房源哦，你今天的次数已经耗尽了~')
  } finally {
    uncover()
  }
  // The word of the save would lie over the answer.
  toast('')
  await tell(answer)
}
