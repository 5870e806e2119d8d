import { api, callApi, type Data } from '@/api'
import { ascriptions } from '@/api/codes/listings'
import type { Replies } from '@/api/replies'
import { everyRow } from '@/controls/saving/found'
import { isSame } from '@/controls/saving/same'
import { sendOnce } from '@/controls/saving/send-once'
import { searchListings, type HouseListRow } from '@/features/house-lists'
import { report } from '@/runtime/report'
import { listIn } from '@/runtime/text/lists'
import { joined, type Value } from '@/runtime/text/values'
import type { ShareImport } from '../share-code/share-import'
import { bodyOf } from './listing-form'
import type { SavedListing } from './saved-listing'
import type { Entry } from './use-entry'

async function store(body: Data): Promise<SavedListing> {
  const { data } = await callApi<Replies['saveHouseResource']>('saveHouseResource', body)
  const { propertyNo = null, checkReal = null, checkRealTime = null } = data ?? {}
  return { id: data?.id ?? (body.id as Value), propertyNo, checkReal, checkRealTime, tradeType: String(body.tradeType), known: false }
}

/** Rooms of a shared flat have the number of the flat. */
const placeOf = ({ houseId, tradeType, newRoomName }: Data) => [houseId, tradeType, newRoomName]

/** Not all of them have names: then only what they are like tells them apart. */
const isRoom = ({ roomName, square, rentPrice }: HouseListRow, sent: Data) =>
  isSame([roomName, square, rentPrice], [sent.newRoomName, Number(sent.square), Number(sent.rentPrice)])

/** A new listing that is there from an earlier try is changed to what the form says by now. */
export function savingListing(form: { tried?: unknown }): (body: Data) => Promise<SavedListing> {
  const enter = sendOnce((body: Data) => body, store, {
    form,
    list: ({ tradeType, estateName }) =>
      everyRow(async (page) => ({
        data: await searchListings({ ...page, ascription: ascriptions.entered, tradeType, myHouseSearchText: estateName }),
      })),
    by: 'own',
    is: (row, sent) => isSame(row.DHouseId, sent.houseId) && (sent.tradeType !== '出租' || isRoom(row, sent)),
    amend: ({ id }, body, sent) => (isSame(placeOf(sent), placeOf(body)) ? store({ ...body, id }) : undefined),
  }) as (body: Data) => Promise<SavedListing>
  return async (body) => (body.id ? { ...(await store(body)), known: true } : enter(body))
}

/** The form with its texts, tags and panoramas. Without the list of all tags, the listing keeps those it has. */
export function fullBody({ form, shared }: Entry, share: ShareImport, allTags: number[] | undefined): Data {
  return {
    ...shared,
    ...bodyOf(form),
    title: form.title,
    content: form.content,
    tags: allTags?.length ? allTags.filter((id) => form.tags.includes(id)) : form.tags,
    inputType: form.id ? '' : shared ? '扫码录入' : '手动录入',
    panorama: share.panorama.length ? JSON.stringify([...listIn(form.panorama), ...share.panorama]) : form.panorama,
  }
}

const fails = (work: Promise<unknown>) =>
  work.then(
    () => false,
    (error: unknown) => {
      report(error)
      return true
    },
  )

/** Sends what follows a saved listing, and names what of it was not stored; "" when everything was. */
export async function storeRest(entry: Entry, share: ShareImport, body: Data, id: Value): Promise<string> {
  const status = entry.editing && fails(api.modifyHouseResource({ ...body, operationType: 'tradeStatus' }))
  const panorama = await fails(share.storePanorama(id))
  const pictures = await fails(share.storePictures(id))
  return joined(
    [(await status) && entry.statusChanged() && '房源状态', panorama && '全景图', pictures && `${share.unstoredPictures().length}张图片`],
    '、',
  )
}
