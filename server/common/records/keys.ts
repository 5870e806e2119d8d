import type { Code } from '../../../src/api/codes/code'
import { keyStates, type keyChecks } from '../../../src/api/codes/keys'
import { vrTaskStates, type vrCompany, type VrTaskState } from '../../../src/api/codes/viewings'
import { measure, table, type Row } from '../../core'

/** The key of a listing, a shop or an office, kept by a store. */
export interface HouseKey extends Row {
  mold: '住宅' | '商铺' | '写字楼'
  /** What it opens: a listing, a shop or an office. */
  houseId: number
  type: '机械锁' | '密码锁'
  codedLock: string
  keyPosition: string
  /** Name of the store that keeps it. */
  storefront: string
  keyNo: string
  status: Code<typeof keyStates>
  remark: string
  photoUrl: string[]
  /** Who took it in. */
  employeeUuid: number
  uploadTime: string
  checkTrue: Code<typeof keyChecks>
  checkTime: string
  /** The owner's phone to which a code went last. */
  codeSentTo?: string
}

export interface KeyRecord extends Row {
  keyId: number
  type: '收取' | '借出' | '归还' | '归还业主' | '验真' | '修改'
  record: string
  recordTime: string
  employeeId: number
  /** The colleague who borrowed or returned it, where another one entered that. */
  lenderUuid?: number
}

/** A booked shooting of a listing or of a house type. */
export interface VrTask extends Row {
  houseId: number
  houseModelId?: number
  estateId?: number
  /** Who booked it. */
  appointEmployeeId: number
  /** The photographer; 0 while nobody took it. */
  employeeId: number
  status: VrTaskState
  createTime: string
  appointStartTime: string
  appointEndTime: string
  finishTime: string
  isAccompany: Code<typeof vrCompany>
  hidden?: boolean
}

export const houseKeys = table<HouseKey>('houseKeys', { from: 420_001 })
export const keyRecords = table<KeyRecord>('keyRecords', { from: 430_001 })
export const vrTasks = table<VrTask>('vrTasks', { from: 440_001 })

const keysOf = houseKeys.by((key) => key.houseId)

/** The key that the agency holds of a listing, a shop or an office: the last one taken in. */
export const keyOf = (houseId: number) => keysOf(houseId).at(-1)

const recordsOfKey = keyRecords.by((one) => one.keyId)

/** The record by which a lent key went out. */
export const lendingOf = ({ id, status }: HouseKey) =>
  status === keyStates.lent ? recordsOfKey(id).findLast(({ type }) => type === '借出') : undefined

measure('keyIn', { of: houseKeys, at: (key) => key.uploadTime, who: (key) => key.employeeUuid })
measure('vrBooked', { of: vrTasks, at: (task) => task.createTime, who: (task) => task.appointEmployeeId, when: (task) => !task.hidden })
measure('vrDone', {
  of: vrTasks,
  at: (task) => task.finishTime,
  who: (task) => task.employeeId,
  when: (task) => task.status === vrTaskStates.done,
})
