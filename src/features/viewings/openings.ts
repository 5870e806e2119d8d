/*
 * Supplies the parameters with which each page of this feature can be opened, keyed by the page's
 * address. An entry is one opening or an array of them, and the parameters come from functions, so
 * the seeded records are looked up when an opening is used and not when the module loads. The
 * helpers start from the main agent's own viewings and keys, which keeps listing, estate and
 * customer consistent with each other.
 */
import type { Code } from '@/api/codes/code'
import { keyChecks, keyForms, keyStates, reportsFalseKeys } from '@/api/codes/keys'
import { viewingStates, type ViewingState } from '@/api/codes/viewings'
import { customers } from '../../../server/common/records/customers'
import { houseKeys } from '../../../server/common/records/keys'
import { listings } from '../../../server/common/records/listings'
import { takeLooks } from '../../../server/common/records/viewings'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { estates } from '../../../server/features/estates/estates'
import type { Openings } from '../../../test/openings'

const viewing = (status: ViewingState) => takeLooks.find((one) => one.employeeId === mainAgent && one.STATUS === status)!
const detail = (status: ViewingState) => ({ takeLookId: viewing(status).id, status })

/**
 * Starts from the first house of the agent's first viewing to do, so the customer and the viewing
 * number added by the entries below belong to the same viewing.
 */
function listing() {
  const { id, propertyNo, estateId, employeeUuid } = listings.the(viewing(viewingStates.toDo).houseIds[0])
  const { name, longitude, latitude } = estates.the(estateId)
  // The listing's number goes out twice, as `id` and as `houseId`.
  return { id, houseId: id, propertyNo, estateName: name, longitude, latitude, empId: employeeUuid }
}

/**
 * Returned keys are passed over. With no such key seeded, reading `id` throws at once.
 */
function key(checkTrue: Code<typeof keyChecks>, mold = '住宅') {
  const { id } = houseKeys.find(
    (one) => one.employeeUuid === mainAgent && one.checkTrue === checkTrue && one.mold === mold && one.status !== keyStates.returned,
  )!
  return { id, mold }
}

export default {
  '/pages/takeLookAt/takeLookAt': [0, 2, 3, 4].map((current1) => ({ params: () => ({ current1 }) })),
  '/pages/takeLookAt/addLookList': {
    params: () => ({ ...listing(), houseInfoFormDetail: 1, customerInfo: customers.get(viewing(viewingStates.toDo).customerId) }),
  },
  '/pages/takeLookAt/lookDetail': [
    { params: () => detail(viewingStates.toDo) },
    { params: () => ({ ...detail(viewingStates.done), houseId: viewing(viewingStates.done).houseIds[0] }) },
  ],
  '/pages/takeLookAt/comformlook': { params: () => ({ ...listing(), takeLookId: viewing(viewingStates.toDo).id }) },
  '/pages/takeLookAt/openHouse': { params: listing },
  '/pages/emptyLook/addEmpty': { params: () => ({ ...listing(), isOpenHouse: true }) },
  '/pages/vrManage/vrTaskList': {},
  '/pages/keyManage/keyList': {},
  '/pages/keyManage/keyEdit': [
    { params: () => ({ keyName: keyForms.newOfListing, item: listing() }) },
    { params: () => ({ ...key(keyChecks.done, '商铺'), keyName: keyForms.change }) },
  ],
  '/pages/keyManage/keyDtail': [
    { params: () => ({ ...key(keyChecks.done), key: reportsFalseKeys }) },
    { params: () => key(keyChecks.awaited) },
  ],
} satisfies Openings
