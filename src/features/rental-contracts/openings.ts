import { mainCity } from '@/api/codes/places'
import { settings } from '@/settings'
import { contracts, viewAddress } from '../../../server/common/signing/contracts'
import { here } from '../../../server/core/pictures'
import { leases } from '../../../server/features/rental-contracts/leases/lease-form'
import { paymentOrders, receiptAddress } from '../../../server/features/rental-contracts/payments/orders'
import type { Openings } from '../../../test/openings'

const served = (address = '') => address.replace(`${here}/`, settings.baseUrl)
const lease = (contractType: number) => leases().find((one) => one.contractType === contractType)
const collecting = (type: number) => ({ params: () => ({ contractId: lease(2)?.id, fddRecordId: lease(2)?.id, cityId: mainCity, type }) })

/** As the detail of a rental viewing hands its listing over. */
function viewed() {
  const { houseId, houseName, houseNum, area, phoneB } = lease(3)?.form ?? {}
  return { houseId, houseName: `${houseName}-${houseNum}`, houseNum, squre: area, customerPhone: phoneB, tradeType: '出租', signType: 1 }
}

export default {
  '/pages/myContract/components/toContractDetail/toContractDetail': {
    store: () => ({ webUrl: served(contracts.all().map(viewAddress)[0]) }),
  },
  '/pages/myContract/rentContract/rentContract': [
    { params: viewed },
    { params: () => ({ contractId: lease(0)?.id, reShow: 1, isCompleted: 1 }) },
  ],
  '/pages/myContract/rentContract/contractDetail/contractDetail': { params: () => ({ contractId: lease(2)?.id }) },
  '/pages/myContract/myContract': {},
  '/pages/myContract/contractDetail/contractDetail': { params: () => ({ contractId: lease(2)?.id }) },
  '/pages/myContract/alipayView/alipayView': [collecting(1), collecting(2)],
  '/pages/myContract/receiptDetail/receiptDetail': {
    store: () => ({ receiptUrl: served(paymentOrders.where((one) => one.payTime !== '').map(receiptAddress)[0]) }),
  },
} satisfies Openings
