/*
 * Turns a stored contract back into what the form holds, undoing the sentences, 是/否 pairs and
 * comma-separated columns in which it travels. The entry function lays the parts for house,
 * parties and terms over an empty contract, so what the stored one doesn't say falls back to a
 * default or to "". A field that serves for either a date or a condition is told apart by trying
 * to read it as a date. The stored record itself is kept by reference and isn't changed here.
 */
import { deliveryMethods, taxBearers, tenantHandlers } from '@/api/codes/contracts'
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import { emptyCertificate } from '@/controls/papers/certificates'
import { slotsIn } from '@/runtime/text/json'
import { textsOf, type Gaps } from '@/runtime/text/values'
import type { SentContract } from './flatten'
import { cardPictures, type Party } from './party'
import {
  agentFacts,
  amounts,
  choices,
  emptyContract,
  fitmentList,
  houseFacts,
  loanWays,
  maintainerFacts,
  plainDates,
  typedTexts,
  type SaleContract,
} from './record'
import { answerOf, getReTimeBack, yesNo } from './texts'

export type StoredContract = Gaps<SentContract>
type Text = string | null | undefined

/** The form as it was when the contract was sent. */
export function reopened(stored: StoredContract): SaleContract {
  const fresh = emptyContract()
  // Later spreads win, so the order counts: the house's part has to follow the typed texts,
  // because it may empty `propertyUrl` and `certificateNumber` again after they were copied there.
  return {
    ...fresh,
    stored,
    ...textsOf(stored, [...amounts, ...typedTexts]),
    ...Object.fromEntries(plainDates.map((name) => [`${name}ForShow`, getReTimeBack(stored[name])])),
    ...houseOf(stored, fresh),
    ...partiesOf(stored),
    ...termsOf(stored, fresh),
  }
}

/**
 * Compares strictly and gives "" for what isn't on offer: a missing `taxLiability` becomes
 * "undefined方" and so no choice. Numbers have to be converted before they come here.
 */
const oneOf = <Value>(offered: readonly Value[], value: unknown) => offered.find((one) => one === value) ?? ''

function houseOf(stored: StoredContract, fresh: SaleContract): Partial<SaleContract> {
  // The two rent texts end in their choice: "2026年05月09日之前" is cut into "2026/05/09" and "之前".
  // From an empty text both halves are "".
  const { location, rentBelongFirst, rentBelongSecond } = textsOf(stored, ['location', 'rentBelongFirst', 'rentBelongSecond'])
  // The contract has one location for all its certificates, so each copy gets it.
  const certificates = stored.propertyCertificateDtos?.map((one) => ({ ...one, location })) ?? []
  // The older form has one certificate, in fields of their own and without its id.
  const { propertyUrl: url, certificateNumber } = textsOf(stored, ['propertyUrl', 'certificateNumber'])
  // The list goes first: the single fields count when it is empty and at least one of them is
  // filled.
  const single = !certificates.length && Boolean(url || certificateNumber)
  if (single) certificates.push({ propertyCertificateId: '', certificateNumber, url, location })
  // A certificate made from the single fields empties them, so that it isn't held twice. Without
  // one, the location is kept as a typed one. The pairs for pledge, rent and residence read 是 just
  // for 是 with 否; any other combination, a missing one too, is 否.
  return {
    ...(single && { propertyUrl: '', certificateNumber: '' }),
    house: {
      ...textsOf(stored, [...houseFacts, ...maintainerFacts]),
      houseId: Number(stored.houseId) || '',
      cityId: Number(stored.cityId) || '',
    },
    propertyList: certificates.length ? certificates : [emptyCertificate()],
    typedLocation: certificates.length ? null : { text: location, over: '' },
    isMortgage: yesNo(stored.pledgeConditionOne === '是' && stored.pledgeConditionTwo === '否'),
    isRent: yesNo(stored.rentConditionOne === '是' && stored.rentConditionTwo === '否'),
    tenantType: stored.rentHandling ? (Number(stored.rentHandling) === tenantHandlers.seller ? '(1)' : '(2)') : '',
    rentBelongFirstForShow: getReTimeBack(rentBelongFirst.slice(0, -2)),
    rentBelongFirstType: oneOf(choices.rentBelongFirstType, rentBelongFirst.slice(-2)),
    rentBelongSecondForShow: getReTimeBack(rentBelongSecond.slice(0, -2)),
    rentBelongSecondType: oneOf(choices.rentBelongSecondType, rentBelongSecond.slice(-2)),
    imagesList: slotsIn(stored.abandonRentUrl),
    fitmentType: answerOf(stored, 'fitment', fitmentList) || fresh.fitmentType,
    furnitureList: inventoryOf(stored.furniture, fresh.furnitureList),
    appliancesList: inventoryOf(stored.homeAppliances, fresh.appliancesList),
    isReside: yesNo(stored.resideConditionOne === '是' && stored.resideConditionTwo === '否'),
    resideDeadlineForShow: stored.resideTimeTwo === '是' ? '永久' : getReTimeBack(stored.resideDeadline),
    isRetain: answerOf(stored, 'retain', choices.isRetain),
  }
}

/** The default rows that were not sent come back, before those that were. */
function inventoryOf(text: Text, defaults: InventoryRow[]): InventoryRow[] {
  const sent = slotsIn<InventoryRow>(text).map((row) => ({ ...row, count: Number(row.count) || 0 }))
  // Rows are matched by name. If 餐桌 and 钢琴 were sent, the result is 沙发, 床, 窗帘, 桌椅 and 衣柜 with a
  // count of 0, then 餐桌 and 钢琴 as sent.
  return [...defaults.filter(({ name }) => !sent.some((row) => row.name === name)), ...sent]
}

/**
 * The columns belong together by position, and the names decide how many parties there are: "甲,乙"
 * with one phone gives 乙 an empty one. Missing names still split into one "", so a side has at
 * least one party to fill in.
 */
function sideOf(pictures: Text, ...columns: [names: Text, phones: Text, idCards: Text, addresses: Text]): Party[] {
  const [names = [], phones, idCards, addresses] = columns.map((column) => String(column ?? '').split(','))
  const urls = slotsIn(pictures)
  return names.map((name, index) => ({
    name,
    tel: phones![index] ?? '',
    idCard: idCards![index] ?? '',
    urls: cardPictures(urls[index]),
    addr: addresses![index] ?? '',
  }))
}

/**
 * Whether there is an agent isn't read from an answer of its own: one filled field of the three is
 * enough.
 */
const partiesOf = (stored: StoredContract): Partial<SaleContract> => ({
  sellerList: sideOf(stored.landlordIdCardUrl, stored.firstName, stored.partyAPhone, stored.firstIdCard, stored.firstAddress),
  buyerList: sideOf(stored.customerIdCardUrl, stored.secondName, stored.partyBPhone, stored.secondIdCard, stored.secondAddress),
  isFirstAgent: yesNo(Boolean(stored.firstAgent || stored.firstAgentPhone || stored.firstAgentUrl)),
  isSecondAgent: yesNo(Boolean(stored.secondAgent || stored.secondAgentPhone || stored.secondAgentUrl)),
  accompanyingSignature: yesNo(stored.accompanyingSignature === '是'),
  agent: textsOf(stored, agentFacts),
})

function termsOf(stored: StoredContract, fresh: SaleContract): Partial<SaleContract> {
  const said = textsOf(stored, [
    'downPayment',
    'downPaymentAfter',
    'loanTime',
    'transfer',
    'deliveryBuild',
    'firstPromise',
    'secondPromise',
  ])
  // "" here means that the text is no date. "2026年05月09日" in `transfer` gives 办理时间 with the date
  // and an empty condition; any other text gives 办理条件 and stays as typed.
  const [loanDay, transferDay, deliveryDay] = [
    getReTimeBack(said.loanTime),
    getReTimeBack(said.transfer),
    getReTimeBack(said.deliveryBuild),
  ]
  // Each mark is a single character, so "⑴" isn't found in "⑾". A text with "⑸" on the buyer's
  // side gives him 契税; a mark that stands on both sides goes to the buyer, who is asked first.
  const bearer = (mark: string) =>
    said.secondPromise.includes(mark) ? taxBearers.buyer : said.firstPromise.includes(mark) ? taxBearers.seller : taxBearers.nobody
  // 签订后 needs an empty `downPayment` beside a filled `downPaymentAfter`. `loanType` is looked up
  // in `loanWays`, since `loanWayTwo` means 商业贷 whatever the order on offer. `leakType` and
  // `isDie` lean the other way from the pairs of the house: they are 否 just for 否 with 是, and 是
  // for anything else, even for missing fields.
  return {
    isSigned: !said.downPayment && said.downPaymentAfter ? '签订后' : '签订时',
    deliveryWay: Number(stored.deliveryMethod) === deliveryMethods.atOnce ? '一次性付款' : '按揭付款',
    loanType: answerOf(stored, 'loanWay', loanWays),
    loansType: loanDay ? '贷款时间' : '贷款条件',
    loanChooseNewForShow: loanDay || said.loanTime,
    transferType: transferDay ? '办理时间' : '办理条件',
    transferForShow: transferDay,
    transfer: transferDay ? '' : said.transfer,
    commitmentList: fresh.commitmentList.map((item) => ({ ...item, choose: bearer(item.value) })),
    taxLiabilityType: oneOf(choices.taxLiabilityType, `${stored.taxLiability}方`),
    newTaxLiability: oneOf(choices.newTaxLiability, Number(stored.newTaxLiability)),
    blankType: oneOf(choices.blankType, `${stored.blank1}方`),
    sellerPromiseOne: yesNo(stored.sellerPromiseOne === '是'),
    sellerPromiseTwo: yesNo(stored.sellerPromiseTwo === '是'),
    deliveryBuildType: deliveryDay ? '交付时间' : '交付条件',
    deliveryBuildForShow: deliveryDay,
    deliveryBuild: deliveryDay ? '' : said.deliveryBuild,
    leakType: yesNo(stored.leakOne !== '否' || stored.leakTwo !== '是'),
    isDie: yesNo(stored.dieOne !== '否' || stored.dieTwo !== '是'),
    disputeGroup: answerOf(stored, 'agreementConflict', choices.disputeGroup),
  }
}
