import { api } from '@/api'
import { open } from '@/runtime/navigation/stack'
import { ask } from '@/runtime/questions/ask'
import type { Value } from '@/runtime/text/values'
import RentalDuplicates from './RentalDuplicates.vue'
import SaleDuplicateBox from './SaleDuplicateBox.vue'

export interface Offer {
  /** The room. */
  dictionariesHouseId: Value
  /** The listing that is being edited; "" for a new one. */
  houseId: string
  tradeType: string
  rentWay: string
}

interface Duplicates {
  /** The room can't be listed again. */
  block: boolean
  show: () => Promise<unknown>
}

/** The listings that a room has already; nothing when it has none of this kind. */
export async function findDuplicates({ tradeType, rentWay, ...query }: Offer): Promise<Duplicates | undefined> {
  if (tradeType === '出租') {
    const { data } = await api.houseRentGetRepeatHouse({
      ...query,
      rentWay,
    })
    return data?.list?.length ? { block: !data.flag, show: () => ask(RentalDuplicates, { list: data.list }) } : undefined
  }
  const { data: listing } = await api.getRepeatHouse(query)
  if (!listing) return undefined
  return { block: true, show: async () => (await ask(SaleDuplicateBox, { listing })) && open('secondDetailNew', { id: listing.id }) }
}
