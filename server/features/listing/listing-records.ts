import type { Code } from '../../../src/api/codes/code'
import { fileTypes } from '../../../src/api/codes/files'
import { historyKinds, openDayStates } from '../../../src/api/codes/listings'
import { measure, newest, table, type Row } from '../../core'
import { here } from '../../core/pictures'

export interface HouseRecord extends Row {
  /** The listing. */
  houseId: number
  type: Code<typeof historyKinds>
  employeeId: number
  createTime: string
  houseRecord: string
  /** JSON text of the addresses of its pictures. */
  url?: string
  /** The open day that it follows up. */
  openHouseId?: number
}

/** A follow-up on a listing, a shop or an office. */
export interface HouseFollow extends Row {
  houseId: number
  employeeId: number
  followTime: string
  content: string
  /** When it was pinned; empty while it is not. */
  topTime: string
  hidden?: boolean
}

export interface HouseMedia extends Row {
  houseId: number
  /** The room it shows, "户型图", "封面图" or "视频". */
  subCategoryCnName: string
  photoUrl: string
  /** The same picture without a watermark. */
  noWatermark: string
  videoUrl: string
  employeeId: number
  uploadTime: string
}

/** A day on which a listing is open to everybody. */
export interface OpenDay extends Row {
  houseId: number
  lookTime: string
  /** Whether it takes place. */
  isCancel: Code<typeof openDayStates>
  /** Whether its whole series does; read on the first day. */
  isClose: Code<typeof openDayStates>
}

/** A group that an agent brought to an open day. */
export interface OpenHouseVisit extends Row {
  openDayId: number
  employeeId: number
  lookTime: string
  evaluate: string
  url: { url: string; type: Code<typeof fileTypes> }[]
}

/** What every seeded video shows. */
export const film = `${here}/films/room.mp4`

/** An agent looked at the house alone. */
export interface EmptyLook extends Row {
  houseId: number
  emptyLookEmp: number
  /** The colleague who came along; 0 for nobody. */
  accompanyWatchEmp: number
  createTime: string
  evaluate: string
  file: string[]
}

export const houseRecords = table<HouseRecord>('houseRecords', { from: 100_001 })
export const houseFollows = table<HouseFollow>('houseFollows', { from: 200_001 })
export const houseMedia = table<HouseMedia>('houseMedia', { from: 300_001 })
export const openDays = table<OpenDay>('openDays', { from: 450_001 })
export const openHouseVisits = table<OpenHouseVisit>('openHouseVisits', { from: 455_001 })
export const emptyLooks = table<EmptyLook>('emptyLooks', { from: 460_001 })

export const historyOf = houseRecords.by((one) => one.houseId)
export const mediaOf = houseMedia.by((one) => one.houseId)
export const openDaysOf = openDays.by((one) => one.houseId)
export const visitsOf = openHouseVisits.by((one) => one.openDayId)
export const emptyLooksOf = emptyLooks.by((one) => one.houseId)

const followsOfHouse = houseFollows.by((one) => one.houseId)

export const isFollowed = (houseId: number) => followsOfHouse(houseId).some((one) => !one.hidden)

/** The follow-ups that lists show: the pinned one first, then the newest. */
export const followsOf = (houseId: number) =>
  followsOfHouse(houseId)
    .filter((one) => !one.hidden)
    .sort(newest('followTime'))
    .sort((one, other) => Number(other.topTime !== '') - Number(one.topTime !== ''))

/** Only one is pinned. */
export function pinFollow(follow: HouseFollow, moment: string): void {
  for (const other of followsOf(follow.houseId)) other.topTime = ''
  follow.topTime = moment
}

measure('houseFollow', { of: houseFollows, at: (one) => one.followTime, who: (one) => one.employeeId })
measure('survey', {
  of: houseRecords,
  at: (one) => one.createTime,
  who: (one) => one.employeeId,
  when: (one) => one.type === historyKinds.survey,
})
