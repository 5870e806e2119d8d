import { api, type Data } from '@/api'
import { placeKinds } from '@/api/codes/attendance'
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

export async function findGroups(query: Data): Promise<AttendanceGroup[]> {
  const { data } = await api.findWorkAttendance({
    city: store.userCityId,
    addressType: placeKinds.temporary,
    ...query,
  })
  return data?.list ?? []
}

const textOf = ({ site, longitude, latitude, range, overdueTime }: GroupPlace) => [site, longitude, latitude, range, overdueTime].join()
const placeOf = (wanted: GroupPlace, places: GroupPlace[]) => places.findIndex((one) => textOf(one) === textOf(wanted))

/** The places as a colleague may have left them `now`, with what was `edited` here since they were `known`. */
export function withEdits(now: GroupPlace[], known: GroupPlace[], edited: GroupPlace[]): GroupPlace[] {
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
