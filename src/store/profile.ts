import { flags } from '@/api/codes/flags'
import type { EmployeeType } from '@/api/codes/people'
import { mainCity, headOffice } from '@/api/codes/places'

/** A menu entry given by the server: `routerPath` is the route name that it opens. */
export interface MenuEntry {
  id: number
  icon?: string | null
  desc: string | null
  routerPath: string | number | null
  children?: MenuEntry[] | null
}

export type { EmployeeType }

/** The signed-in employee, as the server answers after a login. */
export interface EmployeeProfile {
  id: number
  userId: number
  employeeId: number
  employeeNo?: string | null
  name: string | null
  nickName?: string | null
  phoneNumber: string | null
  gender?: string | null
  idCard?: string | null
  photoUrl?: string | null
  intro?: string | null
  star?: number | null
  type: EmployeeType | null
  /** 1: may work in other cities. */
  isManager?: number | null
  /** Store owners: 1 "实习店长", 2 "正式店长". */
  internship?: number | null
  babyMom?: number | null
  recruitFree?: number | null
  roleList?: number[] | null
  /** Menus in the groups "2" to "8". */
  roleAccess?: MenuEntry[] | null
  storeId?: number | null
  employeeDept?: number | null
  deptName?: string | null
  deptId2?: number | null
  deptId3?: number | null
  masterId?: number
  masterName?: string | null
  joinDate?: string | null
  cityId?: number
  cityName?: string | null
}

/** One entry of a value list that the server keeps. */
export interface ParameterValue {
  label: string
  value: string
  parameterValueId: number
}

export interface City {
  id: number
  name: string
}

const firstCity: City = { id: mainCity, name: '成都' }

/** The city to work in: what a manager chose in the settings, else the profile's own. */
export function cityOf(profile: Partial<EmployeeProfile>, chosen?: City): City {
  const manages = profile.isManager === flags.yes
  if (manages && chosen?.id) return chosen
  const id = manages && profile.cityId === headOffice ? undefined : profile.cityId
  return { id: id || firstCity.id, name: profile.cityName || firstCity.name }
}
