import { nameOf } from '../../common/people/people'
import { emit, on, timeText } from '../../core'
import { record, type Doing } from '../listing/listing-work'
import { listings } from '../listing/listings'
import { houseKeys, keyRecords, type HouseKey } from './keys'

declare module '../../core/events' {
  interface Events {
    'key.taken': Doing & { key: HouseKey }
  }
}

type Taken = Pick<HouseKey, 'mold' | 'houseId'> & Partial<HouseKey>

/** Takes a key in. The owner has not confirmed it yet. */
export function takeKey(taken: Taken, doing: Doing): HouseKey {
  const time = timeText(doing.now)
  const key = houseKeys.add({
    type: '机械锁',
    codedLock: '',
    keyPosition: '',
    storefront: '',
    keyNo: '',
    status: 1,
    remark: '',
    photoUrl: [],
    ...taken,
    employeeUuid: doing.by,
    uploadTime: time,
    checkTrue: 1,
    checkTime: '',
  })
  keyRecords.add({ keyId: key.id, type: '收取', employeeId: doing.by, recordTime: time, record: `${nameOf(doing.by)}收取了钥匙` })
  emit('key.taken', { ...doing, key })
  return key
}

on('key.taken', ({ key, by, now }) => {
  if (listings.get(key.houseId)) record(key.houseId, 'key', { by, now }, `收取了钥匙${key.storefront && `，存放在${key.storefront}`}`)
})
