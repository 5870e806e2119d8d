/*
 * Seeds the keys, the log of what happened to each key, and the VR tasks. The keys come from
 * listings, shops and offices, and the log is worked out from the stored keys, so that these have
 * to be there first. Kind, state and verification hang on a key's index, while positions, codes
 * and borrowers are drawn at random. The tasks depend on listings and colleagues, not on the keys.
 */
import { keyChecks, keyStates } from '../../../src/api/codes/keys'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { mainCity } from '../../../src/api/codes/places'
import { vrCompany, vrTaskStates } from '../../../src/api/codes/viewings'
import { levelOf } from '../../common/departments/organisation'
import { colleagues, employees, isFieldStaff, nameOf } from '../../common/people/people'
import { keyRecords, vrTasks, houseKeys, type HouseKey, type KeyRecord, type VrTask } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { later, momentOn, spread } from '../../common/seeding/moments'
import { addDays, picture, timeText, toDate, type Seeding } from '../../core'
import { limits } from '../../limits'
import { offices, shops } from '../commercial/commercial'

const { inStore, lent, returned } = keyStates

/** Fifty keys of houses, five of shops and five of offices; every second was taken in by the main agent. */
function seedHouseKeys({ random, now }: Seeding): Omit<HouseKey, 'id'>[] {
  const houses = listings.where((one) => one.cityId === mainCity && one.tradeStatus === '有效' && one.employeeUuid > 0)
  // The order counts, since the index decides kind, state and verification below: with fewer than
  // 25 houses in a group, what follows moves up and changes its state.
  const opened = [
    ...houses.filter((one) => one.employeeUuid === mainAgent).slice(0, 25),
    ...houses.filter((one) => one.employeeUuid !== mainAgent).slice(0, 25),
    ...shops.all().slice(0, 5),
    ...offices.all().slice(0, 5),
  ]
  return opened.map((what, index) => {
    // Of the three, listings are those with an `employeeUuid`; the keys of shops and offices count
    // as taken in by the main agent on the day the premises were entered.
    const { mold, by, since } =
      'employeeUuid' in what
        ? { mold: '住宅' as const, by: what.employeeUuid, since: what.createTime }
        : { mold: 'businessId' in what ? ('商铺' as const) : ('写字楼' as const), by: mainAgent, since: what.enterDate }
    const uploadTime = spread(index, now, random, since)
    // Every fourth key is a coded lock. It has a code but no position or store, and can't be out:
    // index 7 would be lent by 7 % 5 = 2, but as a coded lock it stays in store.
    const coded = index % 4 === 3
    // Every third key awaits verification, except a coded one of a shop. With both groups of
    // houses full, that is index 51: 51 % 4 = 3 makes it coded, and 51 % 3 = 0 would have left it
    // unverified.
    const checked = index % 3 > 0 || (coded && mold === '商铺')
    return {
      mold,
      houseId: what.id,
      type: coded ? '密码锁' : '机械锁',
      codedLock: coded ? String(random.between(100_000, 999_999)) : '',
      keyPosition: coded ? '' : `${random.pick(['A', 'B', 'C'])}${random.between(1, 48)}`,
      storefront: coded ? '' : (levelOf(employees.get(by)?.employeeDept, departmentTypes.store)?.deptName ?? ''),
      keyNo: `K${String(index + 1).padStart(4, '0')}`,
      status: [inStore, inStore, coded ? inStore : lent, inStore, returned][index % 5]!,
      remark: index % 6 ? '' : '单元门禁卡一张',
      photoUrl: [picture('room', `k${index}`, '钥匙')],
      employeeUuid: by,
      uploadTime,
      checkTrue: checked ? keyChecks.done : keyChecks.awaited,
      checkTime: checked ? later(uploadTime, now, random) : '',
    }
  })
}

/** A key that is out isn't overdue yet; the main agent has two of these. */
function seedKeyRecords({ random, now }: Seeding): Omit<KeyRecord, 'id'>[] {
  const lately = timeText(addDays(now, -limits.keyDays))
  const agents = colleagues(mainCity).filter(isFieldStaff)
  // The index here must be the one the key was seeded with, as both functions count on the same
  // steps of five.
  return houseKeys.all().flatMap(({ id, employeeUuid, uploadTime, type, status, storefront, checkTrue, checkTime }, index) => {
    // By index % 5, a mechanical key was lent and brought back at 0 and 1, is out at 2, was never
    // lent at 3, and went back to its owner at 4.
    const wasLent = type === '机械锁' && index % 5 !== 3
    const isOut = status === lent
    // Even indexes go to the main agent, but of the keys that are out just 2 and 12; 22, 32, 42
    // and 52 are even too and go to a field agent drawn at random.
    const borrower = index % 2 || (isOut && index > 12) ? random.pick(agents).id : mainAgent
    // The loan of a key that is out is timed from the start of the permitted days, even if the key
    // was taken in long before.
    const since = isOut && uploadTime < lately ? lately : uploadTime
    // Drawn in any order and then sorted, so that a return never comes before its loan.
    const moments = [later(since, now, random), later(since, now, random)].sort()
    const record = (type: KeyRecord['type'], employeeId: number, recordTime: string, text: string) => ({
      keyId: id,
      type,
      employeeId,
      recordTime,
      record: text,
    })
    // An empty storefront drops the clause about the store. A key that went back to its owner gets
    // that entry in place of the return to the store.
    return [
      record('收取', employeeUuid, uploadTime, `${nameOf(employeeUuid)}收取了钥匙${storefront && `，存放在${storefront}`}`),
      ...(checkTrue === keyChecks.done ? [record('验真', employeeUuid, checkTime, '业主已确认钥匙')] : []),
      ...(wasLent ? [record('借出', borrower, moments[0]!, `${nameOf(borrower)}借出了钥匙`)] : []),
      ...(status === inStore && wasLent ? [record('归还', borrower, moments[1]!, `${nameOf(borrower)}归还了钥匙`)] : []),
      ...(status === returned ? [record('归还业主', employeeUuid, moments[1]!, '钥匙已归还业主')] : []),
    ]
  })
}

/** Twenty-one public tasks, twelve taken and twelve done. */
function seedVrTasks({ random, now }: Seeding): Omit<VrTask, 'id'>[] {
  const houses = listings.where((one) => one.cityId === mainCity && one.tradeStatus === '有效' && !one.vrDataUrl && one.employeeUuid > 0)
  const photographers = colleagues(mainCity).filter((one) => one.type === employeeTypes.office)
  return houses.slice(0, 45).map(({ id, employeeUuid }, index) => {
    // Index 0 to 20 is public, 21 to 32 taken, 33 to 44 done; if there are fewer than 45 houses,
    // the done ones are the first to go short.
    const status = index < 21 ? vrTaskStates.public : index < 33 ? vrTaskStates.taken : vrTaskStates.done
    const finished = status === vrTaskStates.done ? spread(index - 33, now, random) : ''
    // A finished task was created the day before it was finished, which puts the appointment, a
    // day after creation, on the day of finishing.
    const createTime = finished ? timeText(addDays(toDate(finished), -1)) : momentOn(now, index % 6, random)
    const start = addDays(toDate(createTime), 1)
    // Full hours from 10 to 16: index 20 gives 10 + 6, an appointment from 16:00 to 17:00.
    start.setHours(10 + (index % 7), 0, 0)
    return {
      houseId: id,
      appointEmployeeId: employeeUuid,
      employeeId:
        status === vrTaskStates.public ? 0 : index % 2 ? mainAgent : (photographers[index % photographers.length]?.id ?? mainAgent),
      status,
      createTime,
      appointStartTime: timeText(start),
      appointEndTime: timeText(new Date(start.getTime() + 3_600_000)),
      finishTime: finished,
      isAccompany: status !== vrTaskStates.done ? vrCompany.unknown : index % 3 ? vrCompany.came : vrCompany.missed,
    }
  })
}

houseKeys.seed(seedHouseKeys)
keyRecords.seed(seedKeyRecords)
vrTasks.seed(seedVrTasks)
