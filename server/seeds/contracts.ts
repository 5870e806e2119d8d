/*
 * Makes the agency contracts from customers that are already stored, so the customers must be
 * seeded first. Each contract is dated between the customer's entry and now.
 */
import type { Seeding } from '../core'
import type { Contract } from '../features/contracts'
import { customers, type CustomerRecord } from '../features/customers'
import { mainAgent } from './main-agent'
import { later } from './moments'

/** Customers under a sole agency have signed it; some others of the main agent were sent one. */
export function seedContracts({ random, now }: Seeding): Omit<Contract, 'id'>[] {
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
  // Every second one of those asked gets a second contract: three customers give the types 0, then
  // 0 and 3, then 0.
  return [...signed.map((one) => draw(one, 2)), ...asked.flatMap((one, index) => (index % 2 ? [draw(one, 0), draw(one, 3)] : [draw(one, 0)]))]
}
