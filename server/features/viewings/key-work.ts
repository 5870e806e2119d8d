import { keyChecks, keyStates } from '../../../src/api/codes/keys'
import { nameOf } from '../../common/people/people'
import { houseKeys, keyRecords, type HouseKey, type KeyRecord } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { refuse, timeText, type Doing } from '../../core'
import { record } from '../listing/listing-work'

/** Every change stands in the key's records, and in the history of its listing. */
function note(key: HouseKey, type: KeyRecord['type'], doing: Doing, text: string, lenderUuid?: number): void {
  keyRecords.add({ keyId: key.id, type, employeeId: doing.by, lenderUuid, recordTime: timeText(doing.now), record: text })
  if (listings.get(key.houseId)) record(key.houseId, 'key', doing, text)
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
    status: keyStates.inStore,
    remark: '',
    photoUrl: [],
    ...taken,
    employeeUuid: doing.by,
    uploadTime: time,
    checkTrue: keyChecks.awaited,
    checkTime: '',
  })
  note(key, '收取', doing, `${nameOf(doing.by)}收取了钥匙${key.storefront && `，存放在${key.storefront}`}`)
  return key
}

export function checkHeld({ status }: HouseKey): void {
  if (status === keyStates.returned) refuse('该钥匙已归还业主')
}

/** A key that now opens something else has another owner, who has not confirmed it. */
export function changeKey(key: HouseKey, changes: Taken, doing: Doing): void {
  checkHeld(key)
  const relinked = changes.houseId !== key.houseId
  Object.assign(key, changes)
  if (relinked) {
    // Keys are looked up by what they open.
    houseKeys.remove(key.id)
    houseKeys.add({ ...key, checkTrue: keyChecks.awaited, checkTime: '', codeSentTo: undefined })
  }
  note(key, '修改', doing, `${nameOf(doing.by)}修改了钥匙信息`)
}

export function verifyKey(key: HouseKey, doing: Doing): void {
  Object.assign(key, { checkTrue: keyChecks.done, checkTime: timeText(doing.now), codeSentTo: undefined })
  note(key, '验真', doing, '业主已确认钥匙')
}

/** Who takes a key away or brings it back; an outsider has no `id`. */
export interface Bearer {
  id?: number
  described: string
}

export function lendKey(key: HouseKey, { id, described }: Bearer, doing: Doing): void {
  checkHeld(key)
  if (key.type === '密码锁') refuse('密码锁无需借出')
  if (key.status === keyStates.lent) refuse('该钥匙已借出')
  key.status = keyStates.lent
  note(key, '借出', doing, `${described}借出了钥匙`, id)
}

export function returnKey(key: HouseKey, { id, described }: Bearer, doing: Doing): void {
  checkHeld(key)
  if (key.status === keyStates.inStore) refuse('该钥匙已在店')
  key.status = keyStates.inStore
  note(key, '归还', doing, `${described}归还了钥匙`, id)
}

export function handBack(key: HouseKey, reason: string, doing: Doing): void {
  checkHeld(key)
  key.status = keyStates.returned
  note(key, '归还业主', doing, `钥匙已归还业主，原因：${reason}`)
}
