/*
 * Seeds sole agency contracts straight as rows, matched to the customers' flags: archived ones for
 * customers under an agency, open or voided ones for others of the main agent.
 */
import { mainAgent } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import type { Seeding } from '../../core'
import { customers, type CustomerRecord } from '../customers/customers'
import { contracts, type Contract } from './contracts'

/** Customers under a sole agency have signed it; some others of the main agent were sent one. */
function seedContracts({ random, now }: Seeding): Omit<Contract, 'id'>[] {
  // Each call draws its own moment after the customer was entered.
  const draw = ({ id, employeeId, enterTime, name }: CustomerRecord, contractType: Contract['contractType']) => ({
    docTitle: `${name}购房独家委托代理合同`,
    contractTypeSelection: 5 as const,
    contractType,
    customerId: id,
    employeeId,
    createTime: later(enterTime, now, random),
  })
  const signed = customers.where((one) => one.employeeId > 0 && one.unilateralFlag === 2)
  const asked = customers.where((one) => one.employeeId === mainAgent && one.unilateralFlag !== 2 && one.status === 1)
  // At odd positions a customer gets an open and a voided contract, at even ones just the open
  // one.
  return [
    ...signed.map((one) => draw(one, 2)),
    ...asked.flatMap((one, index) => (index % 2 ? [draw(one, 0), draw(one, 3)] : [draw(one, 0)])),
  ]
}

contracts.seed(seedContracts)
