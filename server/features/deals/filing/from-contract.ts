import { contractStates } from '../../../../src/api/codes/contracts'
import { saleTypes } from '../../../../src/api/codes/deals'
import { groupStates } from '../../../../src/api/codes/estates'
import { agencies } from '../../../../src/api/codes/listings'
import { percentOf, product, rounded, sum } from '../../../../src/runtime/text/money'
import { nameOf } from '../../../common/people/people'
import { customers } from '../../../common/records/customers'
import { revenuesOf } from '../../../common/records/deals'
import { listings, type HouseListing } from '../../../common/records/listings'
import { contractNumbers, type Contract } from '../../../common/signing/contracts'
import { askedContract } from '../../../common/signing/signing'
import { refuse, type Call } from '../../../core'
import { ridgepolePlates } from '../../estates/estates'
import { isLease } from '../../rental-contracts/leases/lease-form'
import { isSale } from '../../sale-contracts/sale-terms'
import { isOwnerAgency } from '../../sole-agency/agencies'
import { houseSideOnPaper, placeOnPaper } from '../deal-work'

/** A group of buildings that a franchise store cares for holds it. */
export const isInGroupPlate = ({ ridgeId }: HouseListing) =>
  ridgepolePlates.all().some((one) => one.status === groupStates.kept && one.ridgeIds.includes(ridgeId))

/** Whose deal it is: a sale contract is drawn up by a signer, for the customer's agent. */
export const agentOfContract = (contract: Contract) => (isSale(contract) && Number(contract.form.delPeople)) || contract.employeeId

/** Whoever takes the house over later has no part in it. */
const houseAgentOf = (contract: Contract) => (isSale(contract) && Number(contract.form.housePeople)) || contract.houseAgentId

const noFees = { firstPay: 0, secondPay: 0, agencyFee: 0 }

/** By the contract, for the house has another owner since. */
const sellerOnPaper = (names: string, phones: string) => ({
  propertyOwnerName: names.split(',')[0]!,
  propertyOwnerPhone: phones.split(',')[0]!,
})

/** What each kind of contract says of its deal. */
function termsOf(contract: Contract) {
  if (isLease(contract)) {
    const { sumMoney, agencyFee, leasee, phoneB } = contract.form
    return {
      ...noFees,
      saleType: saleTypes.rental,
      transactionPrice: sum(sumMoney),
      agencyFee: sum(agencyFee),
      customerName: leasee,
      customerPhoneNumber: phoneB,
      unilateral: agencies.open,
    } as const
  }
  if (isSale(contract)) {
    const { makePrice, firstPay, secondPay, firstName, partyAPhone, secondName, partyBPhone } = contract.form
    const fees = { ...noFees, firstPay: sum(firstPay), secondPay: sum(secondPay) }
    return {
      ...fees,
      ...sellerOnPaper(firstName, partyAPhone),
      saleType: saleTypes.sale,
      transactionPrice: sum(makePrice),
      customerName: secondName,
      customerPhoneNumber: partyBPhone,
      contractHandler: contract.employeeId,
    } as const
  }
  if (!isOwnerAgency(contract)) refuse('该合同不能生成成交报告')
  const transactionPrice = product(contract.form.price, 10_000)
  const firstPay = rounded(percentOf(transactionPrice, contract.form.ratioOfThis))
  return {
    ...noFees,
    ...sellerOnPaper(contract.form.firstParty, contract.form.firstPartyPhone),
    saleType: saleTypes.sale,
    transactionPrice,
    firstPay,
    customerName: '',
    customerPhoneNumber: '',
    unilateral: agencies.sole,
  } as const
}

/** A sole agency is signed before its house is sold; one that isn't marked as sold is by its report. */
const closedOn = (contract: Contract, moment: string) => (isOwnerAgency(contract) ? (contract.soldTime ?? moment) : contract.finishTime)

/** The report as far as the contract tells it. */
export function prefilled(contract: Contract, moment: string) {
  const terms = termsOf(contract)
  const listing = listings.get(contract.houseId) ?? refuse('该房源不存在')
  const customer = customers.get(contract.customerId)
  const employeeId = agentOfContract(contract)
  return {
    fddContractId: contractNumbers.fddContractId.of(contract.id),
    employeeId,
    employeeName: nameOf(employeeId),
    customerId: customer?.id ?? 0,
    customerSource: customer?.source ?? '',
    contractHandler: 0,
    signingTime: closedOn(contract, moment),
    ...placeOnPaper(listing),
    ...houseSideOnPaper(listing, houseAgentOf(contract)),
    ...terms,
  }
}

/** A signed contract that still needs its report. One whose receivables never arrived is not done with. */
export function contractToReport(call: Call): Contract {
  const contract = askedContract(call, call.number('fddContractId') > 0 ? 'fddContractId' : 'fddUnilateralRecordId')
  if (contract.contractType !== contractStates.archived)
    refuse(contract.contractType === contractStates.voided ? '该合同已作废' : '该合同尚未签署完成')
  if (contract.transactionReportId && revenuesOf(contract.transactionReportId, '应收').length) refuse('该合同已生成成交报告')
  return contract
}
