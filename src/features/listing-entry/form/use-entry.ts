import { onScopeDispose, reactive, ref, shallowRef, toRefs, watch } from 'vue'
import { api, messageOf, Refusal, type Data } from '@/api'
import { useNote } from '@/controls/lists/told'
import { clearedFrom } from '@/controls/pickers/places/place'
import { useDraft } from '@/controls/saving/draft'
import { itself } from '@/controls/saving/track'
import { keptRef } from '@/runtime/navigation/keeping'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { confirm } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { isGiven, joined, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { findDuplicates, type Offer } from '../duplicates/duplicates'
import { emptyFacts, emptyForm, fromRecord, fromRoomRow, fromShare, type ListingForm } from './listing-form'
import type { SavedEntry, SavedListing } from './saved-listing'

type Change = Partial<ListingForm>

async function loadListing(id: Value): Promise<Change> {
  const { data } = await api.getHouseDetailInfoById({ houseId: id, isUpdate: 1 })
  if (!data) throw new Refusal('该房源不存在或已被删除', 0)
  return fromRecord(id, data)
}

function masked<T>(work: Promise<T>): Promise<T> {
  return work.finally(mask())
}

export type Entry = ReturnType<typeof useEntry>

/**
 * The listing that an entry screen holds: a new one, the one it was opened to edit, or a closed one that was taken over
 * with its room. Every room that gets into the form is checked for the listings it has.
 */
export function useEntry({ checkFailed }: { checkFailed: string }) {
  const { options } = useScreen()
  const editedId = options.id ?? ''
  const tell = useNote()
  const prefill = fromRoomRow(options)
  const form = reactive<ListingForm>({ ...emptyForm(), ...prefill })
  const put = (change: Change): void => void Object.assign(form, change)
  /** The share code that the form was filled from: after a restart, its pictures are fetched once more. */
  const shareLink = ref('')
  /** The marks of those that the user has removed. */
  const removedPictures = ref<string[]>([])
  // What was begun for one room is nothing to go on with for another.
  const draft = useDraft(
    editedId ? undefined : joined(['listing-entry', prefill?.houseId], ':'),
    reactive({ ...toRefs(form), shareLink, removedPictures }),
    {
      omit: ['id', 'propertyUuid', 'employeeId', 'panorama'],
      rows: { tags: itself, owners: ({ houseLandlordId }) => houseLandlordId },
      async fromPart() {
        const id = form.id || editedId
        if (!id) return undefined
        const listing = await loadListing(id)
        stored.value = listing
        loadedStatus = listing.tradeStatus ?? ''
        return listing
      },
    },
  )

  /** The listing once it is saved. The screen shows it in place of its form from then on, also after a restart of the app. */
  const saved = keptRef<SavedEntry | undefined>('saved', undefined)

  /** An edit has nothing to show or to save before its listing is there. */
  const ready = ref(!editedId)
  let loadedStatus = ''
  /** The listing as it is stored. */
  const stored = shallowRef<Change>({})
  /** All that a share code told. */
  const shared = ref<Data>()
  /** The trade type that the user had chosen when a listing was taken over. */
  let typeBeforeTakeOver = ''
  /** Counts the checks: only the answers to the last one matter, and none once the screen is closed. */
  let checks = 0
  onScopeDispose(() => checks++)

  onLoad(async () => {
    if (saved.value) return
    if (!editedId) return void checkRoom()
    await draft.load()
    ready.value = true
  })
  watch(
    () => draft.restored,
    () => checkRoom(),
  )

  const isTakenOver = () => !editedId && form.id !== ''
  const clearRoom = () => change(clearedFrom({}, 'room'))

  /** Any change of place or kind ends a take-over, so that saving overwrites no other listing. What the user has typed stays. */
  function change(placeOrKind: Change) {
    checks++
    if (isTakenOver()) {
      draft.fill({ ...emptyFacts(), tradeType: typeBeforeTakeOver })
      tell('')
    }
    put(placeOrKind)
  }

  function changeKind(kind: Pick<Change, 'tradeType' | 'rentType'>) {
    const room = form.houseId
    if (isTakenOver()) clearRoom()
    change(kind)
    void checkRoom(room)
  }

  function transcribe(link: string, facts: Data) {
    change(fromShare(facts))
    shareLink.value = link
    shared.value = facts
    void checkRoom()
  }

  async function checkRoom(room: Value = form.houseId) {
    if (!isGiven(room)) return
    const mine = ++checks
    const counts = () => mine === checks
    const offer = { dictionariesHouseId: room, houseId: editedId, tradeType: form.tradeType, rentWay: form.rentType }
    try {
      const duplicates = await masked(findDuplicates(offer))
      if (!counts()) return
      void duplicates?.show()
      if (duplicates?.block) clearRoom()
      // An edit stays the edit of its own listing, whichever room it moves to.
      else if (!editedId) await takeOverClosed(offer, counts)
    } catch (error) {
      report(error)
      if (counts()) toast(checkFailed)
    }
  }

  /** What the user has typed counts for more than the listing that its room brings along. */
  async function takeOverClosed({ houseId: _none, ...query }: Offer, counts: () => boolean) {
    const id = (await masked(api.getHouseIdByDictionariesHouseId(query)).catch(report))?.data
    if (!id) return
    while (counts()) {
      try {
        const listing = await masked(loadListing(id))
        if (!counts()) return
        typeBeforeTakeOver = form.tradeType
        stored.value = listing
        draft.fill(listing)
        return tell('已存在相关信息，为您填写部分信息，请仔细检查信息是否正确')
      } catch (error) {
        report(error)
        const question = { title: '该房间已有房源信息，但未能加载', text: messageOf(error), ok: '重新加载' }
        if (counts() && !(await confirm(question))) clearRoom()
      }
    }
  }

  /** Only its maintainer changes the status of a listing: anybody else asks him to. */
  const asksMaintainer = () =>
    Number(form.employeeId) > 0 && Number(form.employeeId) !== Number(store.employeeId) && form.tradeStatus !== stored.value.tradeStatus

  return reactive({
    form,
    editing: editedId !== '',
    ready,
    stored,
    shared,
    change,
    changeKind,
    checkRoom,
    transcribe,
    statusChanged: () => form.tradeStatus !== loadedStatus,
    saved,
    showSaved: (listing: SavedListing) => (saved.value = { ...listing, waits: asksMaintainer() }),
    shareLink,
    removedPictures,
    draft,
  })
}
