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
