/*
 * Flattens the form's contract into the single object that is sent. `tidyUpData` first empties
 * hidden answers, then hands that copy to one builder per section and merges what they return.
 * `older` runs through the builders because the older form differs in its deposit, loan date,
 * inventory rows and certificates. The given form is not written to.
 */
import { saleForm } from '@/api/codes/contracts'
import { deliveryMethods, taxBearers, tenantHandlers } from '@/api/codes/contracts'
import { saleTypes } from '@/api/codes/deals'
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText, isGiven, textsOf } from '@/runtime/text/values'
import { withoutHidden } from './choices'
import { derivedAmounts, locationOf, paysAtOnce, wordsOf, writtenAmount } from './derived'
import type { Party } from './party'
import {
  amounts,
  choices,
  fitmentList,
  loanWays,
  plainDates,
  typedTexts,
  yesOrNo,
  type AmountName,
  type SaleContract,
  type TaxItem,
} from './record'
import { clause, getReTime } from './texts'

/** `needCityId`: the contract carries the house's city, not the user's. */
const fixed = {
  needCityId: true,
  contractType: saleForm,
  contractWay: 'AppMessage',
  contractCustomerId: -1,
  unit: '元',
  contractId: '',
  saleType: saleTypes.sale,
}

/** A sale contract as it is sent, stored and read back. */
export type SentContract = ReturnType<typeof tidyUpData>

export function tidyUpData(form: SaleContract, { older = false, today = agencyNow() } = {}) {
  // Everything below must read this copy and not `form`, or answers that the form hides would be
  // sent.
  const contract = withoutHidden(form)
  // A name in `plainDates` is read from its field ending in `ForShow` and sent without that
  // ending: "2026/06/01" in `pledgerDeadlineForShow` becomes "2026年06月01日" in `pledgerDeadline`.
  const dates = plainDates.map((name) => [name, getReTime(contract[`${name}ForShow`])])
  // Order matters, as later spreads win. `stored` comes after the fixed values and before the
  // rest, so unknown fields of a reopened contract are kept while current answers replace old
  // ones.
  return {
    ...fixed,
    ...contract.stored,
    saleDate: dateText(today),
    ...contract.house,
    ...contract.agent,
    ...textsOf(contract, typedTexts),
    ...(Object.fromEntries(dates) as Record<(typeof plainDates)[number], string>),
    ...houseClauses(contract, older),
    ...parties(contract),
    ...money(older ? withShownDeposit(contract) : contract, older),
    ...terms(contract, older),
  }
}

function houseClauses(contract: SaleContract, older: boolean) {
  const { tenantType, resideDeadlineForShow: term } = contract
  // Without tenant type "(2)" or without a day the text is empty, so a mark never stands alone.
  // "2026/07/01" with "之后" gives "2026年07月01日之后".
  const belongs = (day: string, mark: string) => (tenantType === '(2)' && day ? getReTime(day) + mark : '')
  const certificates = contract.propertyList.map(({ propertyCertificateId, certificateNumber, url }) => ({
    propertyCertificateId,
    certificateNumber,
    url,
  }))
  // "永久" is no date, so it is sent through the `resideTime` clause and the deadline stays empty.
  // An unanswered tenant type leaves `rentHandling` as "".
  return {
    location: locationOf(contract),
    ...(!older && { propertyCertificateDtos: certificates }),
    ...clause('pledgeCondition', yesOrNo, contract.isMortgage),
    ...clause('rentCondition', yesOrNo, contract.isRent),
    rentMoney: writtenAmount(contract.rentMoney),
    cashPledge: writtenAmount(contract.cashPledge),
    rentHandling: tenantType && tenantHandlers[tenantType === '(1)' ? 'seller' : 'buyer'],
    rentBelongFirst: belongs(contract.rentBelongFirstForShow, contract.rentBelongFirstType),
    rentBelongSecond: belongs(contract.rentBelongSecondForShow, contract.rentBelongSecondType),
    abandonRentUrl: JSON.stringify(contract.imagesList),
    ...clause('fitment', fitmentList, contract.fitmentType),
    furniture: inventory(contract.furnitureList, older),
    homeAppliances: inventory(contract.appliancesList, older),
    ...clause('resideCondition', yesOrNo, contract.isReside),
    ...clause('resideTime', [false, true], term && term === '永久'),
    resideDeadline: term === '永久' ? '' : getReTime(term),
    ...clause('retain', yesOrNo, contract.isRetain),
  }
}

/** The older form also sends the rows of which nothing stays in the house. */
function inventory(rows: InventoryRow[], older: boolean): string {
  // A count that was not given stays "", since `Number('')` would make it a 0 that nobody entered.
  const counted = rows.map((row) => ({ ...row, count: isGiven(row.count) ? Number(row.count) : '' }))
  return JSON.stringify(counted.filter(({ count }) => older || count))
}

/** A comma of its own would make two parties of one. */
const column = (side: Party[], field: 'name' | 'tel' | 'idCard' | 'addr') =>
  side.map((party) => party[field].replaceAll(',', '，')).join(',')

/**
 * The texts and pictures follow the order of the lists, so the same position belongs to the same
 * person in each of them.
 */
const parties = ({ sellerList, buyerList, accompanyingSignature }: SaleContract) => ({
  firstName: column(sellerList, 'name'),
  partyAPhone: column(sellerList, 'tel'),
  firstIdCard: column(sellerList, 'idCard'),
  firstAddress: column(sellerList, 'addr'),
  landlordIdCardUrl: JSON.stringify(sellerList.map(({ urls }) => urls)),
  secondName: column(buyerList, 'name'),
  partyBPhone: column(buyerList, 'tel'),
  secondIdCard: column(buyerList, 'idCard'),
  secondAddress: column(buyerList, 'addr'),
  customerIdCardUrl: JSON.stringify(buyerList.map(({ urls }) => urls)),
  accompanyingSignature,
})

/**
 * Has to run before the amounts are written. Otherwise a hidden deposit of 50000 would be sent
 * beside a remainder worked out from the shown 20000.
 */
const withShownDeposit = (contract: SaleContract): SaleContract => ({
  ...contract,
  ...(contract.isSigned === '签订后' ? { downPayment: '' } : { downDay: '', downPaymentAfter: '' }),
})

function money(contract: SaleContract, older: boolean) {
  // Makes two entries for an amount, the figure and its words: ".5" in `secondLoanService` gives
  // "0.5" there and "伍角" in `upSecondLoanService`.
  const twins = amounts.flatMap((name) => [
    [name, writtenAmount(contract[name])],
    [`up${name[0]!.toUpperCase()}${name.slice(1)}`, wordsOf(contract[name])],
  ])
  return {
    ...(Object.fromEntries(twins) as Record<AmountName | `up${Capitalize<AmountName>}`, string>),
    downDay: contract.downDay,
    ...derivedAmounts(contract, older),
  }
}

/**
 * The empty list drops items of another bearer altogether, so no stray commas are left between the
 * marks.
 */
const marks = (items: TaxItem[], party: TaxItem['choose']) =>
  items.flatMap(({ value, choose }) => (choose === party ? value : [])).join(',')

/**
 * The form's longer texts are cut to their first character, "卖方" to "卖", and an empty one stays
 * empty. `transfer` and `deliveryBuild` carry either a date or a typed condition, depending on
 * their type field. Without a dispute group both of its fields are sent empty, so that neither
 * option reads as answered.
 */
const terms = (contract: SaleContract, older: boolean) => ({
  deliveryMethod: deliveryMethods[paysAtOnce(contract) ? 'atOnce' : 'byLoan'],
  ...clause('loanWay', loanWays, contract.loanType),
  loanTime: getReTime(older ? contract.loanTimeForShow : contract.loanChooseNewForShow),
  transfer: contract.transferType === '办理时间' ? getReTime(contract.transferForShow) : contract.transfer,
  firstPromise: marks(contract.commitmentList, taxBearers.seller),
  secondPromise: marks(contract.commitmentList, taxBearers.buyer),
  taxLiability: contract.taxLiabilityType.slice(0, 1),
  newTaxLiability: contract.newTaxLiability,
  blank1: contract.blankType.slice(0, 1),
  sellerPromiseOne: contract.sellerPromiseOne,
  sellerPromiseTwo: contract.sellerPromiseTwo,
  deliveryBuild: contract.deliveryBuildType === '交付时间' ? getReTime(contract.deliveryBuildForShow) : contract.deliveryBuild,
  ...clause('leak', yesOrNo, contract.leakType),
  ...clause('die', yesOrNo, contract.isDie),
  ...(contract.disputeGroup
    ? clause('agreementConflict', choices.disputeGroup, contract.disputeGroup)
    : { agreementConflictOne: '', agreementConflictTwo: '' }),
})
