import { customers } from '../../../server/common/records/customers'
import { houseKeys } from '../../../server/common/records/keys'
import { listings } from '../../../server/common/records/listings'
import { takeLooks } from '../../../server/common/records/viewings'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { estates } from '../../../server/features/estates/estates'
import type { Openings } from '../../../test/openings'

const viewing = (status: number) => takeLooks.find((one) => one.employeeId === mainAgent && one.STATUS === status)!
const detail = (status: number) => ({ takeLookId: viewing(status).id, status })

function listing() {
  const { id, propertyNo, estateId, employeeUuid } = listings.the(viewing(1).houseIds[0])
  const { name, longitude, latitude } = estates.the(estateId)
  return { id, houseId: id, propertyNo, estateName: name, longitude, latitude, empId: employeeUuid }
}

function key(checkTrue: number, mold = '住宅') {
  const { id } = houseKeys.find(
    (one) => one.employeeUuid === mainAgent && one.checkTrue === checkTrue && one.mold === mold && one.status !== 3,
  )!
  return { id, mold }
}

export default {
  '/pages/takeLookAt/takeLookAt': [0, 2, 3, 4].map((current1) => ({ params: () => ({ current1 }) })),
  '/pages/takeLookAt/addLookList': {
    params: () => ({ ...listing(), houseInfoFormDetail: 1, customerInfo: customers.get(viewing(1).customerId) }),
  },
  '/pages/takeLookAt/lookDetail': [{ params: () => detail(1) }, { params: () => ({ ...detail(21), houseId: viewing(21).houseIds[0] }) }],
  '/pages/takeLookAt/comformlook': { params: () => ({ ...listing(), takeLookId: viewing(1).id }) },
  '/pages/takeLookAt/openHouse': { params: listing },
  '/pages/emptyLook/addEmpty': { params: () => ({ ...listing(), isOpenHouse: true }) },
  '/pages/vrManage/vrTaskList': {},
  '/pages/keyManage/keyList': {},
  '/pages/keyManage/keyEdit': [{ params: () => ({ keyName: 1, item: listing() }) }, { params: () => ({ ...key(2, '商铺'), keyName: 2 }) }],
  '/pages/keyManage/keyDtail': [{ params: () => ({ ...key(2), key: 2 }) }, { params: () => key(1) }],
} satisfies Openings
