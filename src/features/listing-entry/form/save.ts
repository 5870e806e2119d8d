import { api, type Data } from '@/api'
import { ascriptions } from '@/api/codes/listings'
import { enterOnce } from '@/controls/forms/send-once'
import { searchListings } from '@/features/house-lists'
import { report } from '@/runtime/report'
import { listIn } from '@/runtime/text/lists'
import { joined, type Value } from '@/runtime/text/values'
import type { ShareImport } from '../share-code/share-import'
import { bodyOf } from './listing-form'
import type { Entry } from './use-entry'

export interface SavedListing {
  id: Value
  propertyNo: string | null
  /** One of `verifications`; until it is done, it is due by `checkRealTime`. */
  checkReal: number | null
  checkRealTime: string | null
  tradeType: string
  /** It was there before: edited, or taken over. */
  known: boolean
}

/** The user's own listing of a room. */
async function findEntered({ houseId, tradeType, estateName }: Data): Promise<Value> {
  const query = { index: 1, pageSize: 20, ascription: ascriptions.entered, tradeType, myHouseSearchText: estateName }
  return (await searchListings(query)).find(({ DHouseId }) => String(DHouseId) === String(houseId))?.id
}

/** A new listing that is there from an earlier try is changed to what the form says by now. */
export function savingListing(): (body: Data) => Promise<SavedListing> {
  const once = enterOnce(findEntered)
  return (body) =>
    once(body, async (found) => {
      const id = (body.id as Value) || found || ''
      const { data } = await api.saveHouseResource({ ...body, id })
      const { propertyNo = null, checkReal = null, checkRealTime = null } = data ?? {}
      return { id: data?.id ?? id, propertyNo, checkReal, checkRealTime, tradeType: String(body.tradeType), known: Boolean(body.id) }
    })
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
