import { customerTrades } from '../../../src/api/codes/customers'
import {
  changingSplit,
  collectionWays,
  confirmations,
  dealStages,
  dealStates,
  dealTypes,
  groupPlates,
  invoiceStates,
} from '../../../src/api/codes/deals'
import { agencies } from '../../../src/api/codes/listings'
import { reportStates } from '../../../src/api/codes/new-houses'
import { mainCity } from '../../../src/api/codes/places'
import { storeOwners } from '../../../src/api/codes/type-groups'
import { product, rounded } from '../../../src/runtime/text/money'
import { companies } from '../../common/departments/companies'
import { departments } from '../../common/departments/organisation'
import { colleagues, employees, isFieldStaff } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import {
  beginsAt,
  dealSteps,
  distributions,
  isCollected,
  revenues,
  stepIndex,
  transactionReports,
  type Distribution,
  type Revenue,
  type ShareInvoice,
  type TransactionReport,
} from '../../common/records/deals'
import { listings, monthlyRent } from '../../common/records/listings'
import { accounts, mainAgent, otherAgents } from '../../common/seeding/accounts'
import { later, momentOn, spread } from '../../common/seeding/moments'
import { addDays, dayText, groupBy, picture, Random, timeText, toDate, type Seeding } from '../../core'
import { reports, subscriptionsOf, type Report } from '../new-houses/new-houses'
import { splitOf, type Share } from './commission'
import { customerOnPaper, dues, newReport, placeOnPaper, projectOnPaper, revenueRows, usualSharers } from './deal-work'
import { paidAmounts } from './payout'

type Kind = TransactionReport['dealType']
interface Draft {
  dealType: Kind
  step: number
  /** A rental on the short table of steps. */
  short?: boolean
  /** The main agent's. */
  own?: boolean
  /** Of another account. */
  agent?: number
  /** Shared with a store that has bound no Alipay account. */
  unbound?: boolean
  /** Which of the collecting companies. They also hold all money that waits for its payout; the rest goes through the stores' own. */
  collector?: number
  facts?: Partial<TransactionReport>
}

const { newHouse, secondHand, rental, finance, decoration, reward } = dealTypes

/** Every step of every kind once, one voided report, and some more that are settled. */
const everyStep: Draft[] = [
  ...[secondHand, newHouse, rental, finance, decoration, reward].flatMap((dealType) =>
    Array.from({ length: dealType === rental ? 9 : 10 }, (_, step) => ({ dealType, step })),
  ),
  { dealType: rental, step: 0, short: true },
  { dealType: rental, step: 1, short: true },
  { dealType: secondHand, step: 4, facts: { status: dealStates.voided } },
  ...Array.from({ length: 28 }, (_, index) => ({ dealType: index % 5 < 2 ? secondHand : newHouse, step: 9 - (index % 3) })),
]

/** What the main agent needs beside them, and his store for two pages of companies to invoice. */
const ofMainAgent: Draft[] = [
  { dealType: secondHand, step: 4, unbound: true },
  { dealType: rental, step: 4 },
  { dealType: newHouse, step: 3 },
  { dealType: newHouse, step: 2, facts: { auditStatus: changingSplit } },
  { dealType: reward, step: 5, facts: { costStatus: 0 } },
  { dealType: secondHand, step: 5, facts: { costStatus: 0 } },
  { dealType: newHouse, step: 6, facts: { costStatus: 3 } },
  { dealType: reward, step: 6, facts: { costStatus: 4, channelInvoices: [picture('paper', 'channel', '增值税发票')] } },
  { dealType: decoration, step: 6, facts: { costStatus: 5 } },
  ...Array.from({ length: 12 }, (_, collector) => ({ dealType: collector % 3 ? rental : finance, step: 9, collector })),
].map((draft) => ({ ...draft, own: true }) as Draft)

/** Each of the other accounts has let a flat today, and was paid for an earlier deal this month. */
const ofOtherAgents: Draft[] = otherAgents.flatMap((agent) => [
  { dealType: rental, step: 0, agent },
  { dealType: rental, step: 9, agent, collector: 0 },
])

/** Companies that collect commission, and sign for no store. */
const collectors = () => companies.where((one) => !one.deptId)

const rates = { [newHouse]: 0.025, [secondHand]: 0.02, [rental]: 0.8, [finance]: 0.004, [decoration]: 0.006, [reward]: 0.002 }

/** Whether a draft that comes from a new house is paid for. */
const isPaidFor = ({ dealType, step }: Draft): boolean => {
  const [status, detailStatus] = dealSteps({ dealType, totalCommission: 0, rentMoney: 0 })[step]!
  return isCollected({ status, detailStatus })
}

/** Each house that was bought has one deal report, whose money has come in if the report to the project says so. */
function boughtFor(drafts: Draft[]): (Report | undefined)[] {
  const free = new Set(reports.where(({ status }) => status === reportStates.signed || status === reportStates.paid))
  const take = (draft: Draft) => {
    const paid = isPaidFor(draft)
    const found = [...free].find((one) => (one.status === reportStates.paid) === paid && (!draft.own || one.employeeId === mainAgent))
    if (found) free.delete(found)
    return found
  }
  const houses = drafts.map((draft) => (draft.dealType === newHouse ? draft : undefined))
  const own = houses.map((draft) => (draft?.own ? take(draft) : undefined))
  return houses.map((draft, index) => own[index] ?? (draft && take(draft)))
}

/** Newest first within each kind, so that sales, rentals and new houses all have one today. */
function seedTransactionReports({ random, now, scale }: Seeding): Omit<TransactionReport, 'id'>[] {
  const agents = colleagues(mainCity).filter((one) => isFieldStaff(one) && one.id !== mainAgent)
  const sold = listings.where((one) => one.tradeStatus === '我售')
  const let_ = listings.where((one) => one.tradeStatus === '我租')
  const signed = reports.where((one) => one.status >= reportStates.signed)
  const signedOwn = signed.filter((one) => one.employeeId === mainAgent)
  if (sold.length === 0 || let_.length === 0 || signedOwn.length === 0) return []
  const kept = groupBy(customers.all(), (one) => one.employeeId)
  const byPhone = new Map(customers.all().map((one) => [one.phoneNumber, one]))
  const unboundStore = departments.find((one) => one.withoutAlipay === true)!
  const made: Partial<Record<Kind, number>> = {}

  const drafts = [...Array.from({ length: scale }, () => everyStep).flat(), ...ofMainAgent, ...ofOtherAgents]
  const bought = boughtFor(drafts)
  return drafts.map((draft, index) => {
    const { dealType, step, short, own, agent, unbound, collector, facts } = draft
    const nth = (made[dealType] = (made[dealType] ?? 0) + 1) - 1
    const inTurn = <T>(list: T[]) => list[nth % list.length]!
    const isRental = dealType === rental
    const listing = isRental ? inTurn(let_) : dealType === secondHand || dealType === finance ? inTurn(sold) : undefined
    const isAlike = ({ status }: Report) => (status === reportStates.paid) === isPaidFor(draft)
    const report = listing ? undefined : (bought[index] ?? inTurn((own ? signedOwn : signed).filter(isAlike)))
    const house = report && subscriptionsOf(report.id)[0]
    const employeeId = report?.employeeId ?? agent ?? (own || index % 2 === 0 ? mainAgent : random.pick(agents).id)
    const someTime = agent && !step ? momentOn(now, 0, random) : spread(nth, now, random, listing?.createTime ?? report?.signTime)
    const signingTime = bought[index]?.signTime ?? someTime

    const theirs = kept.get(employeeId)?.filter((one) => one.trade === (isRental ? customerTrades.rent : customerTrades.buy)) ?? []
    const customer = byPhone.get(report?.customers[0]?.phone ?? '') ?? random.pick(theirs.length ? theirs : kept.get(mainAgent)!)
    const transactionPrice = listing ? (isRental ? monthlyRent(listing) : listing.sellPrice * 10_000) : (house?.totalPrice ?? 1_200_000)
    const totalCommission = short ? transactionPrice : Math.round(transactionPrice * rates[dealType])
    const firstPay = listing ? Math.round(totalCommission / 2) : totalCommission
    const terms = { dealType, totalCommission, rentMoney: transactionPrice }
    const steps = dealSteps(terms)
    const [status, detailStatus] = steps[Math.min(Math.max(step, beginsAt(terms)), steps.length - 1)]!
    const awaitsPayout = status === dealStates.underWay && isCollected({ status, detailStatus, ...facts })
    const collecting = collector ?? (awaitsPayout ? index % 10 : undefined)
    const houseSide = unbound ? unboundStore.managerId : listing ? listing.employeeUuid || listing.createBy : 0
    const deal = newReport(
      {
        dealType,
        status,
        detailStatus,
        cityId: mainCity,
        employeeId,
        houseEmployeeUuid: houseSide,
        houseEmployeeName: employees.get(houseSide)?.name ?? '',
        houseScore: listing ? 60 + (index % 40) : 0,
        unilateral: listing?.unilateralStatus ?? agencies.open,
        isGroupPlate: index % 4 ? groupPlates.no : groupPlates.yes,
        transactionPrice,
        firstPay,
        secondPay: totalCommission - firstPay,
        totalCommission,
        signingTime,
        subscribeTime: house?.purchaseDate ?? signingTime,
        transferTime: detailStatus > dealStages.transfer && listing && !isRental ? timeText(addDays(toDate(signingTime), 30)) : '',
        onlineCollection: index % 3 === 0 ? collectionWays.alipay : collectionWays.company,
        commissionMessage: usualSharers(employeeId, houseSide),
        ...(collecting !== undefined && { companyId: collectors()[collecting]!.id }),
        ...(listing ? placeOnPaper(listing) : projectOnPaper(report!, house)),
        ...customerOnPaper(customer),
        ...facts,
      },
      signingTime,
    )
    return { ...deal, transactionNo: `CJ${signingTime.slice(0, 10).replaceAll('-', '')}${String(index + 1).padStart(4, '0')}` }
  })
}

const collectionDays = 3

/** What is receivable from each side, and from collection on what came in. */
const seedRevenues = (): Omit<Revenue, 'id'>[] =>
  transactionReports.all().flatMap((deal) => {
    const rows = (kind: '应收' | '实收', days: number) =>
      revenueRows(deal, dues(deal), kind, dayText(addDays(toDate(deal.signingTime), days)))
    return [...rows('应收', 0), ...(isCollected(deal) ? rows('实收', collectionDays) : [])]
  })

const { storeOwner } = accounts

/** A store's company has paid on the day that the money came in; the collecting companies have all paid in this month. */
function payTimeOf({ signingTime, companyId, transactionNo }: TransactionReport, now: Date): string {
  const monthBegan = `${dayText(now).slice(0, 7)}-01 00:00:00`
  if (!companies.get(companyId)?.deptId)
    return later(signingTime > monthBegan ? signingTime : monthBegan, now, new Random(transactionNo), 20)
  const collected = addDays(toDate(signingTime), collectionDays)
  return timeText(collected < now ? collected : now)
}

/** Earlier months are invoiced, but for the last of them in the main agent's store. In this one, one invoice came back. */
function invoiceOf(share: Share, deal: TransactionReport, payTime: string, now: Date): ShareInvoice | undefined {
  const pictures = [picture('paper', `${deal.companyId}-${payTime.slice(0, 7)}`, '增值税发票')]
  const [rejected, handedIn] = collectors().slice(-2)
  if (deal.companyId === rejected?.id) return { status: invoiceStates.open, pictures, reason: '发票抬头与公司名称不符，请重新开具' }
  if (deal.companyId === handedIn?.id) return { status: invoiceStates.handedIn, pictures }
  const lastMonth = dayText(addDays(now, -now.getDate())).slice(0, 7)
  if (payTime.slice(0, 7) > lastMonth) return undefined
  if (payTime.slice(0, 7) < lastMonth) return { status: invoiceStates.rebated, pictures }
  return share.deptId === employees.the(storeOwner).employeeDept ? undefined : { status: invoiceStates.received, pictures }
}

/** The main agent has deductions running, and store owners pay for their deposit. */
function paidShare(share: Share, deal: TransactionReport, now: Date): Partial<Distribution> {
  const owes = share.employeeId === mainAgent || storeOwners.includes(employees.the(share.employeeId).type)
  const payTime = payTimeOf(deal, now)
  const deducted = owes ? rounded(product(share.receiptAmount, 0.05)) : 0
  return { ...paidAmounts(share, deducted, deal.status === dealStates.settled), payTime, invoice: invoiceOf(share, deal, payTime, now) }
}

/** At the step of confirming, its agent and the main agent are the ones who have yet to. */
function isConfirmed({ employeeId }: Share, deal: TransactionReport): boolean {
  const confirming = dealSteps(deal).findIndex(([, detailStatus]) => detailStatus === dealStages.confirming)
  if (confirming < 0) return deal.detailStatus > dealStages.toPay
  return stepIndex(deal) > confirming || (stepIndex(deal) === confirming && employeeId !== deal.employeeId && employeeId !== mainAgent)
}

/** The split, confirmed and paid as far as the report has come. */
const seedDistributions = ({ now }: Seeding): Omit<Distribution, 'id'>[] =>
  transactionReports.all().flatMap((deal) =>
    splitOf(deal).map((share) => ({
      ...share,
      transactionReportId: deal.id,
      ...(isConfirmed(share, deal) && { confirmFlag: confirmations.given }),
      ...(deal.detailStatus === dealStages.paid && share.employeeId > 0 && paidShare(share, deal, now)),
    })),
  )

transactionReports.seed(seedTransactionReports)
revenues.seed(seedRevenues)
distributions.seed(seedDistributions)
