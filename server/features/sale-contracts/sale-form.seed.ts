/*
 * Makes up the form of a sale contract from a listing, a customer, his agent and the way of
 * paying. It fills the same record that the signing page edits, starting from an empty contract,
 * and lets tidyUpData turn it into the form that is sent, so seeded contracts have the shape of
 * real ones. Parties come from seededParty, and all dates are counted from the given time.
 */
import { newTaxRules, taxBearers } from '../../../src/api/codes/contracts'
import { tidyUpData } from '../../../src/features/sale-contracts/contract/flatten'
import { agentOf, houseOf } from '../../../src/features/sale-contracts/contract/house-info'
import { emptyContract, type SaleContract } from '../../../src/features/sale-contracts/contract/record'
import type { CustomerRecord } from '../../common/records/customers'
import { landlordsOf, type HouseListing } from '../../common/records/listings'
import { addDays, dayText, toDate } from '../../core'
import { certificateRows, customerAgentOf, houseFacts, maintainerOf } from './house-info'
import { seededParty } from './persons.seed'
import type { SaleForm } from './sale-terms'

export interface Sale {
  listing: HouseListing
  customer: CustomerRecord
  /** The customer's. */
  agentId: number
  /**
   * Chooses between a down payment with a loan and a single payment within 30 days.
   */
  byLoan: boolean
}

const { seller, buyer } = taxBearers
/** Of the taxes and fees in their order. */
const bearers = [seller, seller, undefined, undefined, buyer, buyer]

/** The form as a signer would have filled it in at `time`. */
export function seededForm({ listing, customer, agentId, byLoan }: Sale, time: string): SaleForm {
  const today = toDate(time)
  // Days are written with slashes here: 15 days after 2026-10-10 is 2026/10/25.
  const inDays = (days: number) => dayText(addDays(today, days)).replaceAll('-', '/')
  // The listing's price counts in units of 10,000 yuan and the contract's in yuan: 150 becomes
  // 1500000. Rounding removes what floating point leaves behind.
  const price = Math.round(listing.sellPrice * 10_000)
  // In whole yuan: 30 percent of 1500000 is "450000", and a commission of 1 percent is "15000".
  const percent = (share: number) => String(Math.round((price * share) / 100))
  const fresh = emptyContract()
  const payment: Partial<SaleContract> = byLoan
    ? {
        deliveryWay: '按揭付款',
        firstPayTimeForShow: inDays(15),
        firstPayMoney: percent(30),
        loanType: '商业贷',
        loanChooseNewForShow: inDays(45),
        secondLoanService: '2000',
      }
    : { paymentDeadlineForShow: inDays(30) }
  // Whatever isn't set here keeps its value from the empty contract. The first three pieces of
  // furniture get the counts 1, 2 and 3, and every fourth appliance, from the first on, gets 1.
  // Taxes without an entry in `bearers`, or past its end, are borne by nobody.
  const contract: SaleContract = {
    ...fresh,
    house: houseOf(listing.id, { ...houseFacts(listing), ...maintainerOf(listing) }),
    agent: agentOf(customerAgentOf(agentId) ?? {}),
    propertyList: certificateRows(listing),
    isMortgage: '否',
    isRent: '否',
    isReside: '否',
    isRetain: '',
    furnitureList: fresh.furnitureList.map((row, index) => ({ ...row, count: index < 3 ? index + 1 : 0 })),
    appliancesList: fresh.appliancesList.map((row, index) => ({ ...row, count: index % 4 ? 0 : 1 })),
    sellerList: landlordsOf(listing.houseId).map(({ landlordName, phone }) => seededParty(landlordName, phone)),
    buyerList: [seededParty(customer.name, customer.phoneNumber)],
    makePrice: String(price),
    downPayment: '50000',
    propertyDeposit: '5000',
    ...payment,
    transferForShow: inDays(60),
    commitmentList: fresh.commitmentList.map((item, index) => ({ ...item, choose: bearers[index] ?? taxBearers.nobody })),
    taxLiabilityType: '卖方',
    newTaxLiability: newTaxRules.byLaw,
    deliveryBuildType: '交付条件',
    deliveryBuild: '卖方收到全部房款之日起十五日内',
    firstPay: percent(1),
    secondPay: percent(1),
    firstTransferService: '0',
    secondTransferService: '1000',
    disputeGroup: '诉讼',
  }
  // Takes the same day as the dates above, so that the form doesn't depend on when the seed runs.
  return tidyUpData(contract, { today })
}
