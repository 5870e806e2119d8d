import { keyChecks, keyStates } from '@/api/codes/keys'
import { asOptions } from '@/runtime/text/lists'
import { store } from '@/store/fields'

export const molds = ['住宅', '商铺', '写字楼']
export const moldOptions = asOptions(molds)

export const keyStateOptions = [
  { label: '在店', value: keyStates.inStore },
  { label: '外借', value: keyStates.lent },
  { label: '已归还业主', value: keyStates.returned },
]

/** What a key opens, under the name of its kind. */
export interface Links {
  houseId?: number | null
  shopId?: number | null
  buildingId?: number | null
}

/** What a key opens, and who owns that. */
export interface OwnersOfKey extends Links {
  list: { name: string | null; phone: string | null }[] | null
}

interface Whereabouts {
  estateName?: string | null
  ridgepole?: string | null
  unitName?: string | null
  roomNumber?: string | null
}

export interface HouseKey extends Links, Whereabouts {
  id: number
  mold: string | null
  house_uuid?: string | null
  propertyNo: string | null
  /** "机械锁" or "密码锁" */
  type: string | null
  /** Only for whoever took it in. */
  codedLock?: string | null
  keyPosition: string | null
  storefront: string | null
  keyNo: string | null
  status: number | null
  remark: string | null
  /** JSON text of addresses. */
  photoUrl: string | null
  firstPhotoUrl?: string | null
  /** Who took it in. */
  employeeUuid?: number | null
  employeeDept: string | null
  employeeName: string | null
  uploadTime: string | null
  checkTrue: number | null
  checkTime: string | null
  /** Who maintains what it opens. */
  houseEmp?: number | null
}

export interface KeyRecord extends Partial<Whereabouts> {
  id: number
  type: string | null
  record: string | null
  recordTime: string | null
  employeeDept?: string | null
  employeeName?: string | null
}

export const photosIn = (text?: string | null): string[] =>
  (text ?? '')
    .replace(/[[\]"]/g, '')
    .split(',')
    .map((address) => address.trim())
    .filter(Boolean)

export const linkOf = ({ houseId, shopId, buildingId }: Links, mold?: string | null) =>
  (mold === '商铺' ? shopId : mold === '写字楼' ? buildingId : houseId) || houseId

export const isTaker = ({ employeeUuid }: HouseKey) => employeeUuid === store.id

/** Before the owner has confirmed it, a key is for the maintainer and for whoever took it in, who alone can have it confirmed. */
export const mayOpen = (key: HouseKey) => key.checkTrue !== keyChecks.awaited || key.houseEmp === store.id || isTaker(key)
