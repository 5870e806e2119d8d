import type { PageReply } from '@/controls/lists/load'
import type { TakeLook } from './detail/viewing'
import type { HouseKey, KeyRecord } from './keys/key'
import type { Owner } from './vr/tasks'

declare module '@/api/replies' {
  interface Replies {
    getCodedLock: string | null
    getKeyList: PageReply<HouseKey>
    getKeyRecord: PageReply<KeyRecord>
    getLandlords: Owner[] | null
    getMineKeyRecord: PageReply<KeyRecord>
    saveKey: number | string
    getKeyDetail: HouseKey
    getTakeLookDetail: TakeLook | null
  }
}
