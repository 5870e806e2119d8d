import { collectionWays, dealSides, dealStates, groupPlates, saleTypes } from '../../../../src/api/codes/deals'
import { agencies } from '../../../../src/api/codes/listings'
import { sentAmount } from '../../../common/figures/fen'
import { employees, type Employee } from '../../../common/people/people'
import { customers } from '../../../common/records/customers'
import { transactionReports, type Sharer, type TransactionReport } from '../../../common/records/deals'
import { isGone, listings, type HouseListing } from '../../../common/records/listings'
import { closesDeal, signedFor, type Contract } from '../../../common/signing/contracts'
import { refuse, type Call } from '../../../core'
import { isOwnerAgency } from '../../sole-agency/agencies'
import { closeDeal, fileDeal, newReport, splitAnew, withPartners, type DealDraft } from '../deal-work'
import { ratioSum, sentSharers } from '../sharers'
import { agentOfContract, contractToReport, isInGroupPlate, prefilled } from './from-contract'

/**
 * Where each side stands for itself, the customer side makes 1, unless a sole agency was sold by others and has none. Otherwise
 * whoever the contract names for the customer shares it.
 */
function checkSplit(
  sharers: Sharer[],
  { houseEmployeeUuid, unilateral }: ReturnType<typeof prefilled>,
  { sidesApart, agent }: { sidesApart: boolean; agent: Employee | undefined },
): void {
  const [customerSide, houseSide] = [dealSides.customer, dealSides.house].map((tenant) =>
    sharers.filter((one) => one.tenant === tenant),
  ) as [Sharer[], Sharer[]]
  if (houseSide.length !== 1 || houseSide[0]!.employeeId !== houseEmployeeUuid) refuse('不能修改房源方信息')
  const soldByOthers = unilateral === agencies.sole && !customerSide.length
  if (ratioSum(sidesApart && !soldByOthers ? customerSide : sharers) !== 1) refuse('请填写正确的分成比例')
  if (agent && !soldByOthers && !customerSide.some(({ employeeId, ratio }) => employeeId === agent.id && ratio > 0))
    refuse(`合同的客源方经纪人是${agent.name}，请将其加入客源方分成人`)
}

/** An owner's sole agency knows none, and who has left can't be chosen. */
function customersAgentIn(contract: Contract): Employee | undefined {
  const agent = isOwnerAgency(contract) ? undefined : employees.get(agentOfContract(contract))
  return agent?.status === '在职' ? agent : undefined
}

/** An owner's sole agency knows no customer: he was typed, or picked among the agent's. */
function sentCustomer(call: Call, agentId: number) {
  const [customerName, customerPhone] = [call.text('customerName'), call.text('customerPhoneNumber')]
  const picked = customers.get(call.number('customerId'))
  return { customerId: picked?.employeeId === agentId && picked.phoneNumber === customerPhone ? picked.id : 0, customerName, customerPhone }
}

/** Until it is on offer again, a house is sold or let once, and reported by the contract that did so. */
function refuseSecondDeal(listing: HouseListing, { dealType }: DealDraft, contract: Contract): void {
  const signed = signedFor(listing.id)
  if (signed && !closesDeal(contract)) refuse(`请由《${signed.docTitle}》提交成交报告`)
  const first = transactionReports.find(
    (deal) =>
      deal.houseId === listing.id &&
      deal.dealType === dealType &&
      deal.status !== dealStates.voided &&
      deal.submitTime >= contract.finishTime,
  )
  if (first && isGone(listing)) refuse(`该房源已有成交报告${first.transactionNo}`)
}

/** The request decides the commission, how it is collected and how it is shared; the contract decides the rest. */
export function fileContractDeal(call: Call): TransactionReport {
  const contract = contractToReport(call)
  const facts = prefilled(contract, call.moment)
  const { fddContractId: _number, agencyFee, customerPhoneNumber, customerSource: _source, ...told } = facts
  const listing = listings.the(facts.houseId)
  const inGroupPlate = facts.saleType === saleTypes.sale && isInGroupPlate(listing)
  const sent = sentSharers(call, 'commissionMessage')
  checkSplit(sent, facts, { sidesApart: inGroupPlate || facts.unilateral === agencies.sole, agent: customersAgentIn(contract) })

  const draft: DealDraft = {
    ...told,
    dealType: facts.saleType,
    cityId: listing.cityId,
    contractId: String(contract.id),
    secondPay: facts.secondPay || agencyFee,
    isGroupPlate: inGroupPlate ? groupPlates.yes : groupPlates.no,
    onlineCollection: call.number('onlineCollection') === collectionWays.alipay ? collectionWays.alipay : collectionWays.company,
    totalCommission: sentAmount(call.text('totalCommission'), '请填写应收信息') || refuse('请填写应收信息'),
    commissionMessage: withPartners(sent, facts),
    customerPhone: customerPhoneNumber,
    ...(isOwnerAgency(contract) && sentCustomer(call, facts.employeeId)),
  }

  const begun = transactionReports.get(contract.transactionReportId)
  if (begun) {
    splitAnew(Object.assign(begun, newReport(draft, call.moment)))
    return begun
  }
  refuseSecondDeal(listing, draft, contract)
  const doing = { by: call.me.id, now: call.now }
  const deal = fileDeal(draft, doing)
  contract.transactionReportId = deal.id
  closeDeal(deal, doing)
  return deal
}
