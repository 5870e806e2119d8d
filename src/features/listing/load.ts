import { computed, shallowRef, type ComputedRef, type ShallowRef } from 'vue'
import { api, Refusal } from '@/api'
import { reasonOr, tellFailure, told, useLoad, type Loaded } from '@/controls/lists/load'
import { onChanged, onLoad, useScreen } from '@/runtime/navigation/screen'
import { report } from '@/runtime/report'
import { isMine, type HouseListing } from './listing'

type Operation = (data: { houseId: number }) => Promise<{ data: HouseListing | null }>

/** Whether the user maintains a listing by now: a step whose answer got lost may have done it. */
export async function isMineByNow({ id, tradeType }: HouseListing, has: (now: HouseListing) => boolean = () => true): Promise<boolean> {
  const read: Operation = tradeType === '出租' ? api.getSecondHouseDetailInfoById : api.getHouseDetailInfoById
  const { data } = await read({ houseId: id })
  return data !== null && isMine(data) && has(data)
}

const unloaded = '房源信息获取失败'

/**
 * The listing that a screen was opened with. It is loaded again on every return and after every write; a failure then
 * leaves what is shown.
 */
export function useListing(operation: Operation): { houseId: number; listing: ShallowRef<HouseListing | undefined> } {
  const { options } = useScreen()
  const houseId = Number(options.id) || Number(options.houseId) || 0
  const listing = shallowRef<HouseListing>()
  let newest = 0

  async function load() {
    if (!houseId) return
    const mine = ++newest
    const { data } = await operation({ houseId })
    if (!data) throw new Refusal(unloaded, 200)
    if (mine === newest || !listing.value) listing.value = data
  }

  onLoad(load)
  onChanged('listings', () => listing.value && told(load(), reasonOr(unloaded)).catch(report), true)
  return { houseId, listing }
}

/**
 * A list that belongs to a listing, and is asked for whenever the listing has been loaded. With `otherwise`, a failure is
 * told: by the server's message, else by this one.
 */
export function useAlongside<T>(
  listing: () => HouseListing | undefined,
  load: (listing: HouseListing) => Promise<T[] | null | undefined>,
  otherwise?: string,
): { rows: ComputedRef<T[]>; state: Loaded<T[]> } {
  const state = useLoad(async () => (listing() && (await load(listing()!))) ?? [], { after: listing, now: listing() !== undefined })
  if (otherwise) tellFailure(state, reasonOr(otherwise))
  return { rows: computed(() => state.data ?? []), state }
}
