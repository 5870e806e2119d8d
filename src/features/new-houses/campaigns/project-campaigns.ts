/*
 * Loads a project's campaigns for the user's city, along with whether he has checked in. It
 * listens for 'new-houses', the same key that `checkInSender` names as changed.
 */
import { api } from '@/api'
import { useLoad, type Loaded } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import type { MiningDisc } from './campaign'

export interface Campaigns {
  list: MiningDisc[]
  /** The user has checked in already. */
  done: boolean
}

export const useCampaigns = (newHouseId: Value): Loaded<Campaigns> =>
  useLoad(
    async () => {
      const { data } = await api.getMiningDiscList({ index: 1, pageSize: 100, cityId: store.userCityId, needCityId: true, newHouseId })
      // A missing `num` becomes NaN, which is not above 0, so `done` is false.
      return { list: data?.list?.list ?? [], done: Number(data?.num) > 0 }
    },
    { changed: 'new-houses' },
  )
