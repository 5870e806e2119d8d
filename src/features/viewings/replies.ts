/*
 * Adds this feature's answers to the shared `Replies` interface by declaration merging, so it has
 * no effect at runtime. Entries with `null` oblige their callers to handle an answer without data,
 * as `viewingsOn` does for a missing list.
 */
import type { PageReply } from '@/controls/lists/load'
import type { TakeLook } from './detail/viewing'
import type { HouseKey, KeyRecord, OwnersOfKey } from './keys/key'
import type { Lease, ViewingRow } from './list/rows'
import type { Owner, VrTask } from './vr/tasks'

declare module '@/api/replies' {
  interface Replies {
    getCodedLock: string | null
    getEmployeeInitRentContract: Page<Lease> | null
    getHouseByKeyId: OwnersOfKey
    getKeyList: PageReply<HouseKey>
    getKeyRecord: PageReply<KeyRecord>
    getLandlords: Owner[] | null
    getMineKeyRecord: PageReply<KeyRecord>
    saveKey: number | string
    getKeyDetail: HouseKey
    getTakeLookDetail: TakeLook | null
    getTakeLookList: Page<ViewingRow> | null
    getVrTaskList: Page<VrTask> | null
  }
}
