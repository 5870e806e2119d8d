/*
 * Fills the tables of collection accounts and payment orders for a fresh server. The orders are
 * built from the archived leases of the main city and take their company's name from the accounts,
 * so those must be available first. Numbers are given in a last step, once it is known how many
 * orders there are.
 */
import { collectionServices, contractStates } from '../../../../src/api/codes/contracts'
import { mainCity, secondCity } from '../../../../src/api/codes/places'
import { companies } from '../../../common/departments/companies'
import { later } from '../../../common/seeding/moments'
import { newKey } from '../../../common/signing/papers'
import { leases } from '../leases/lease-form'
import { accountOf, cityOf, collectionAccounts, orderNumber, payersOf, paymentOrders } from './orders'

/** 西昌 has not finished setting its accounts up. */
collectionAccounts.seed(() => {
  const companyName = companies.find((one) => one.cityId === mainCity)?.companyName
  return [
    { cityId: mainCity, type: collectionServices.alipay, companyName },
    { cityId: mainCity, type: collectionServices.wechat, companyName },
    { cityId: secondCity, type: collectionServices.alipay },
  ]
})

/** For every other archived lease the tenant was asked for the fee; now and then he let a first code run out. */
paymentOrders.seed(({ random, now }) =>
  leases()
    .filter((one) => one.contractType === contractStates.archived && cityOf(one) === mainCity)
    .flatMap((lease, index) => {
      // The skipped leases have no orders at all, which leaves contracts on which a collection can
      // start from nothing.
      if (index % 2) return []
      // The landlord is the first of the outside parties and the tenant the second.
      const tenant = payersOf(lease)[1]!
      const paid = later(lease.finishTime, now, random, 1)
      const order = (createTime: string, payTime: string) => ({
        type: collectionServices.alipay,
        contractId: lease.id,
        userId: tenant.userId,
        payerName: tenant.name,
        companyName: accountOf(mainCity, 1)?.companyName ?? '',
        amount: Number(lease.form.agencyFee).toFixed(2),
        moneyType: '客户佣金',
        employeeId: lease.employeeId,
        createTime,
        payTime,
        key: newKey(),
      })
      // Only even indexes get here. Leases 0, 4 and 8 have one paid order; 2 and 6 have an unpaid
      // one from the day of signing and then a paid one.
      return index % 4 ? [order(lease.finishTime, ''), order(paid, paid)] : [order(paid, paid)]
    })
    .map((order, index) => ({ ...order, orderNo: orderNumber(order.createTime, index + 1) })),
)
