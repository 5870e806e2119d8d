/*
 * Says with which parameters and stored values each screen of the contracts can be opened, taking
 * them from the test server's records. The entries hold functions, so a record is looked up when
 * an opening is asked for and not when the module loads. A screen with several ways in has a list,
 * such as the lease form, which opens for a viewing or for a stored lease.
 */
import type { Code } from '@/api/codes/code'
import { collectionServices, contractStates, signSides, type CollectionService } from '@/api/codes/contracts'
import { mainCity } from '@/api/codes/places'
import { settings } from '@/settings'
import { contractNumbers, contracts, viewAddress } from '../../../server/common/signing/contracts'
import { here } from '../../../server/core/pictures'
import { leases } from '../../../server/features/rental-contracts/leases/lease-form'
import { paymentOrders, receiptAddress } from '../../../server/features/rental-contracts/payments/orders'
import type { Openings } from '../../../test/openings'

/**
 * The server's records carry addresses under `here`; the app reaches the same pages under
 * `settings.baseUrl`. The slash is part of what is replaced, as the base already ends in one.
 */
const served = (address = '') => address.replace(`${here}/`, settings.baseUrl)
const { beingSigned, archived, voided } = contractStates
/**
 * The first lease in that state, or undefined when there is none.
 */
const lease = (contractType: Code<typeof contractStates>) => leases().find((one) => one.contractType === contractType)
/**
 * The record number is derived from the lease's own id, so both parameters name the same contract.
 */
const collecting = (type: CollectionService) => ({
  params() {
    const { id } = lease(archived)!
    return { contractId: id, fddRecordId: contractNumbers.fddRecordId.of(id), cityId: mainCity, type }
  },
})

/** As the detail of a rental viewing hands its listing over. */
function viewed() {
  // The names on the right are those that the form's screen reads: the tenant's `phoneB` travels
  // as `customerPhone`, and `area` as `squre`.
  const { houseId, houseName, houseNum, area, phoneB } = lease(voided)?.form ?? {}
  return {
    houseId,
    houseName: `${houseName}-${houseNum}`,
    houseNum,
    squre: area,
    customerPhone: phoneB,
    tradeType: '出租',
    signType: signSides.customer,
  }
}

export default {
  '/pages/myContract/components/toContractDetail/toContractDetail': {
    store: () => ({ webUrl: served(contracts.all().map(viewAddress)[0]) }),
  },
  '/pages/myContract/rentContract/rentContract': [
    { params: viewed },
    { params: () => ({ contractId: lease(beingSigned)?.id, reShow: 1, isCompleted: 1 }) },
  ],
  '/pages/myContract/rentContract/contractDetail/contractDetail': { params: () => ({ contractId: lease(archived)?.id }) },
  '/pages/myContract/myContract': {},
  '/pages/myContract/contractDetail/contractDetail': { params: () => ({ contractId: lease(archived)?.id }) },
  '/pages/myContract/alipayView/alipayView': [collecting(collectionServices.alipay), collecting(collectionServices.wechat)],
  '/pages/myContract/receiptDetail/receiptDetail': {
    // Takes the first order that has a time of payment.
    store: () => ({ receiptUrl: served(paymentOrders.where((one) => one.payTime !== '').map(receiptAddress)[0]) }),
  },
} satisfies Openings
