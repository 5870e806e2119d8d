/*
 * Fills the contracts with sole agencies that fit the seeded customers. Customers already under an
 * agency get a signed contract, and valid customers of the main agent who are not get open or
 * voided ones, all drawn up by the same buyerAgency that real requests use.
 */
import { contractStates } from '../../../src/api/codes/contracts'
import { customerStates } from '../../../src/api/codes/customers'
import { agencies } from '../../../src/api/codes/listings'
import { areaName } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { customers, type CustomerRecord } from '../../common/records/customers'
import { mainAgent } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import { contractOf } from '../../common/signing/contract-work'
import { contracts } from '../../common/signing/contracts'
import { dayText, toDate } from '../../core'
import { buyerAgency, type BuyerAgencyForm } from './buyer-agency-terms'

function formOf(customer: CustomerRecord, time: string): BuyerAgencyForm {
  // setMonth carries over the end of a year, and of a short month too: six months from 2026-08-31
  // end on 2027-03-03. The 6 has to agree with termMonth below.
  const end = toDate(time)
  end.setMonth(end.getMonth() + 6)
  return {
    userName: customer.name,
    employeeName: nameOf(customer.employeeId),
    bayAddress: areaName(customer.intentionCityAreaId),
    lowPrice: customer.intentionPriceMin,
    heightPrice: customer.intentionPriceMax,
    termMonth: '6',
    startTime: time.slice(0, 10),
    endTime: dayText(end),
    beforeDay: '15',
    delayMonth: '3',
  }
}

/** Customers under a sole agency have signed it; some others of the main agent were sent one. */
contracts.seedMore('buyerAgency', ({ random, now }) => {
  // A signed contract is finished at the very moment it was made; otherwise it stays open. Each
  // call draws a moment of its own.
  const draw = (customer: CustomerRecord, signed = false) => {
    const time = later(customer.enterTime, now, random)
    return contractOf(buyerAgency(customer, formOf(customer, time)), time, signed ? time : '')
  }
  // An employeeId of 0 is left out, as the contract needs an agent.
  const signed = customers.where((one) => one.employeeId > 0 && one.unilateralFlag === agencies.sole)
  const asked = customers.where(
    (one) => one.employeeId === mainAgent && one.unilateralFlag !== agencies.sole && one.status === customerStates.valid,
  )
  // Every second customer asked has two contracts, one open and one voided: three customers give
  // 1, 2 and 1.
  return [
    ...signed.map((one) => draw(one, true)),
    ...asked.flatMap((one, index) => (index % 2 ? [draw(one), { ...draw(one), contractType: contractStates.voided }] : [draw(one)])),
  ]
})
