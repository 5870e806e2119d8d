import { api } from '@/api'
import { placeKinds } from '@/api/codes/attendance'
import type { DataFor } from '@/api/requests'
import { store } from '@/store/fields'

export interface GroupPlace {
  site: string | null
  longitude: number | null
  latitude: number | null
  /** Metres. */
  range: number | null
  /** A temporary one lasts up to the day `overdueTime`. */
  addressType?: number | null
  overdueTime?: string | null
}

/** What else the server tells of it goes back with a save. */
export interface AttendanceGroup {
  id: number | string
  name?: string | null
  deptNameList?: string | null
  address?: GroupPlace[] | null
  workDay?: unknown
}

export async function findGroups(query: DataFor<'findWorkAttendance'>): Promise<AttendanceGroup[]> {
  const { data } = await api.findWorkAttendance({
    city: store.userCityId,
    addressType: placeKinds.temporary,
    ...query,
  })
  return data?.list ?? []
}

const textOf = ({ site, longitude, latitude, range, overdueTime }: GroupPlace) => [site, longitude, latitude, range, overdueTime].join()
export const placeOf = (wanted: GroupPlace, places: GroupPlace[]) => places.findIndex((one) => textOf(one) === textOf(wanted))

/** By the place in the list; undefined where it is new. */
type Known = (GroupPlace | undefined)[]

/** What the places here are to be told from: as they were `loaded`, or as they were `sent` since, where that has arrived. */
export const knownPlaces = (now: GroupPlace[], loaded: GroupPlace[], sent: GroupPlace[]): Known =>
  sent.length ? sent.map((place, index) => (placeOf(place, now) >= 0 ? place : loaded[index])) : loaded

/** The places as a colleague may have left them `now`, with what was `edited` here since they were `known`. */
export function withEdits(now: GroupPlace[], known: Known, edited: GroupPlace[]): GroupPlace[] {
  const all = [...now]
  for (const [index, place] of edited.entries()) {
    const before = known[index]
    // It is as it was, or has arrived with an earlier try.
    if ((before && textOf(before) === textOf(place)) || placeOf(place, all) >= 0) continue
    if (!before) all.push(place)
    else {
      const same = placeOf(before, all)
      all[same < 0 ? index : same] = place
    }
  }
  return all
}
