/*
 * Seeds sale contracts, the sign applications behind them and the to-dos they leave. `applied`
 * builds one list of sales at various stages, and three seeders call it afresh: one turns those
 * far enough along into contracts, one writes the application rows, and one uses it to avoid
 * houses already spoken for. The application seeder finds its contract by house and start time, so
 * the calls must yield equal lists and the 'sale' contracts must exist first. For the heads it
 * runs the other way: the contract comes first and its application is derived from it.
 */
import { contractKinds, contractStates, signStages } from '../../../src/api/codes/contracts'
import { customerStates, customerTrades } from '../../../src/api/codes/customers'
import { dealStates, dealTypes } from '../../../src/api/codes/deals'
import { mainCity } from '../../../src/api/codes/places'
import { viewingTrades } from '../../../src/api/codes/viewings'
import { expandInfoOf, newAnswers, secondInfoOf } from '../../../src/features/sale-contracts/application/record'
import { todoKinds, todos } from '../../common/approvals/todos'
import { customers } from '../../common/records/customers'
import { transactionReports } from '../../common/records/deals'
import { forSale, houseSideOf, listings, type HouseListing } from '../../common/records/listings'
import { accountIds, accounts, mainAgent } from '../../common/seeding/accounts'
import { later, momentOn } from '../../common/seeding/moments'
import { contractOf } from '../../common/signing/contract-work'
import { contracts } from '../../common/signing/contracts'
import { addDays, dayText, newest, onceSeeded, Random, timeText, toDate } from '../../core'
import { certificatesOf } from '../listing/listing-certificates'
import { matchesOf } from '../viewings/matches'
import { ownApplication } from './application-work'
import { ownerPhones } from './house-info'
import { hasShownCard } from './persons.seed'
import { seededForm, type Sale } from './sale-form.seed'
import { isSale, saleTerms } from './sale-terms'
import { saleTodo, todosOf } from './sale-todos'
import { signApplications, type SignApplication } from './sign-applications'

const { generalManager, office: signer, deputy, director } = accounts

/**
 * `answered` is not stored on the row; it decides whether `expandInfo` is filled in. It stands
 * apart from `respondStatus` because the house side can answer while the application is still
 * merely filed.
 */
type Stage = Pick<SignApplication, 'respondStatus' | 'cancelled'> & { answered: boolean }

/**
 * The order matters, because `afterViewings` deals the stages out by position. `filed` and
 * `answered` share a status and differ in the house side's answer; `archived` and `voided` are
 * both closed and differ in `cancelled`.
 */
const stages = {
  filed: { respondStatus: signStages.filed, cancelled: false, answered: false },
  answered: { respondStatus: signStages.filed, cancelled: false, answered: true },
  responded: { respondStatus: signStages.responded, cancelled: false, answered: true },
  started: { respondStatus: signStages.beingSigned, cancelled: false, answered: true },
  archived: { respondStatus: signStages.closed, cancelled: false, answered: true },
  voided: { respondStatus: signStages.closed, cancelled: true, answered: true },
} satisfies Record<string, Stage>

/**
 * A sale before `applied` has added its payment and later times. `byLoan` is left out because it
 * depends on the place in the joined list.
 */
type Applied = Omit<Sale, 'byLoan'> & Stage & { createTime: string; takeLookId?: number; transactionReportId?: number }

/** A contract can be written for it as it is. */
const isReady = (listing: HouseListing) => forSale(listing) && listing.internalSquare > 0 && certificatesOf(listing.id).length > 0

/** The main agent's last sale viewings, the stages in turn. His very last ones are left for him to apply from. */
function afterViewings(now: Date, random: Random): Applied[] {
  // There are six stages, so the sale at index 7 takes turns[1], `answered`. The slice lets
  // through up to 24 viewings, and a full set gives each stage four sales.
  const turns = Object.values(stages)
  return matchesOf(mainAgent, viewingTrades.buy)
    .filter(({ listing }) => isReady(listing))
    .slice(2, 26)
    .map(({ look, listing, customer }) => ({
      listing,
      customer,
      agentId: mainAgent,
      takeLookId: look.id,
      createTime: later(look.finishTime, now, random, 2),
    }))
    .sort(newest('createTime'))
    .map((one, index) => {
      const stage = turns[index % turns.length]!
      // None has been open for months.
      const lately = stage.respondStatus !== signStages.closed ? momentOn(now, index % 5, random) : ''
      // The times are compared as text, so they must share one format that sorts by date. A closed
      // sale has '' in `lately`, which is never greater, and keeps the time taken from its
      // viewing; an open one can only move forward.
      return { ...one, ...stage, createTime: lately > one.createTime ? lately : one.createTime }
    })
}

const onOffer = () => listings.where((one) => one.tradeStatus === '有效' && one.cityId === mainCity && !one.hidden && isReady(one))
/**
 * Customers without an agent are left out because `employeeId` becomes the applicant, and the main
 * agent's because his sales come from `afterViewings`.
 */
const otherBuyers = () =>
  customers.where(
    (one) => one.trade === customerTrades.buy && one.status === customerStates.valid && one.employeeId > 0 && one.employeeId !== mainAgent,
  )

/** Other agents keep the signer busy; the house side of some has not answered yet. */
function ofColleagues(now: Date, random: Random): Applied[] {
  const buyers = otherBuyers()
  // Without buyers the pick is made from an empty list, so the callback never runs and `index % 0`
  // cannot lead to a missing customer.
  return random.some(buyers.length ? onOffer() : [], 22).map((listing, index) => {
    // Buyers are reused in turn when there are fewer of them than houses: with 5 buyers, the house
    // at index 7 gets buyers[2].
    const customer = buyers[index % buyers.length]!
    // `answered` has to come after the spread to override the stage's own true. Indexes 4, 9, 14
    // and 19 are the ones still waiting for the house side.
    return {
      listing,
      customer,
      agentId: customer.employeeId,
      createTime: momentOn(now, index + 1, random),
      ...stages.responded,
      answered: index % 5 !== 4,
    }
  })
}

/** Some sales that were reported have their contracts. */
const reported = (): Applied[] =>
  transactionReports
    .where((deal) => deal.dealType === dealTypes.secondHand && deal.status !== dealStates.voided)
    .flatMap(({ id, houseId, customerId, employeeId, signingTime }) => {
      // Deals whose house or customer cannot be found, or whose house is not ready, drop out here,
      // before the cut to three, so they do not use up a place.
      const [listing, customer] = [listings.get(houseId), customers.get(customerId)]
      if (!listing || !customer || !isReady(listing)) return []
      return { listing, customer, agentId: employeeId, createTime: signingTime, transactionReportId: id, ...stages.archived }
    })
    .slice(0, 3)

function applied(now: Date) {
  // A new generator with a fixed name on each call is what makes the lists repeat. A draw added or
  // moved in one of the helpers shifts the draws after it, so keep them free of anything that
  // differs between calls.
  const random = new Random('sign applications')
  return [...afterViewings(now, random), ...ofColleagues(now, random), ...reported()].map((one, index) => {
    const respondTime = later(one.createTime, now, random, 1)
    const startTime = later(respondTime, now, random, 1)
    const finishTime = later(startTime, now, random, 3)
    // The first three of each five sales are paid by loan. `finishTime` is worked out for open
    // sales as well and then blanked.
    return { ...one, byLoan: index % 5 < 3, respondTime, startTime, finishTime: one.respondStatus === signStages.closed ? finishTime : '' }
  })
}

contracts.seedMore('sale', ({ now }) =>
  applied(now)
    .filter((one) => one.respondStatus >= signStages.beingSigned)
    .map((one) => {
      // `startTime` goes in as the contract's time of creation, which the application seeder
      // matches on. `finishTime` is '' for a sale that is still being signed.
      const { startTime, finishTime, cancelled, transactionReportId } = one
      const terms = saleTerms(seededForm(one, startTime), one.customer.id)
      const contract = contractOf(
        { kind: 'sale', contractTypeSelection: contractKinds.house, employeeId: signer, ...terms },
        startTime,
        finishTime,
      )
      // Spreading false adds nothing, so the contract type from `contractOf` is replaced only for
      // a cancelled sale.
      return { ...contract, transactionReportId, ...(cancelled && { contractType: contractStates.voided }) }
    }),
)

// Completes the link from the report back to its contract. This has to wait until the contracts
// are seeded, since their ids are not known before.
onceSeeded(() => {
  for (const { id, transactionReportId } of contracts.all())
    if (transactionReportId) transactionReports.the(transactionReportId).contractId = String(id)
})

signApplications.seed(({ now }) =>
  applied(now).map(({ listing, customer, agentId, byLoan, answered, respondStatus, cancelled, takeLookId = 0, ...times }, index) => {
    const { createTime, respondTime, startTime, finishTime } = times
    const answers = { ...newAnswers(), delivery: byLoan ? '按揭付款' : '一次性付款', fitment: index % 2 ? '有装修有家电' : '有装修无家电' }
    // Earlier stages find nothing here, and `contract!` is not read for them. From `beingSigned`
    // on a miss would throw, so house and start time must equal what the 'sale' seeder wrote.
    const contract = contracts.find((one) => one.kind === 'sale' && one.houseId === listing.id && one.createTime === startTime)
    // `updateTime` is the time of the latest step, picked by status: 1 gives `createTime`, 2
    // `respondTime`, 3 `startTime` and 4 `finishTime`. The stage codes must therefore run from 1
    // in this order.
    return {
      takeLookId,
      houseId: listing.id,
      employeeId: agentId,
      contractHandler: signer,
      houseEmpId: houseSideOf(listing),
      customerName: customer.name,
      customerPhone: customer.phoneNumber,
      customerGender: customer.gender,
      price: String(listing.sellPrice),
      signDate: dayText(addDays(toDate(createTime), 3)),
      remark: index % 3 ? '' : '客户希望在周末签约',
      secondInfo: secondInfoOf(answers, [customer.phoneNumber]),
      expandInfo: answered ? expandInfoOf(answers, ownerPhones(listing), listing.coverUrl ? [listing.coverUrl] : []) : '',
      respondStatus,
      cancelled,
      contractId: respondStatus >= signStages.beingSigned ? contract!.id : 0,
      createTime,
      respondTime: respondStatus >= signStages.responded ? respondTime : '',
      updateTime: [createTime, respondTime, startTime, finishTime][respondStatus - 1]!,
      finishTime,
    }
  }),
)

/** Each head has drawn up one contract that nobody applied for; its parties have yet to sign. */
contracts.seedMore('sale of heads', ({ random, now }) => {
  const applications = applied(now)
  // Houses are compared as objects, not by id, which relies on the table handing out the same row
  // each time. Skipping those in the list keeps a house from getting a second contract here.
  const houses = onOffer().filter((one) => one.employeeUuid > accountIds.at(-1)! && !applications.some(({ listing }) => listing === one))
  const buyers = otherBuyers()
  return [generalManager, deputy, director].flatMap((employeeId, index) => {
    const [listing, customer] = [houses[index], buyers[index]]
    // Each head takes the house and buyer at his own index; if either list is too short, he gets
    // no contract.
    if (!listing || !customer) return []
    const time = momentOn(now, index + 1, random)
    const form = seededForm({ listing, customer, agentId: customer.employeeId, byLoan: index !== 1 }, time)
    return contractOf({ kind: 'sale', contractTypeSelection: contractKinds.house, employeeId, ...saleTerms(form, customer.id) }, time)
  })
})

// Contracts from the 'sale' seeder carry the signer's id and already have applications, so they
// are filtered out here.
signApplications.seedMore('of heads', () =>
  contracts
    .all()
    .filter(isSale)
    .filter(({ employeeId }) => employeeId !== signer)
    .map(ownApplication),
)

/** The deputy general manager draws one contract up himself, in the older form. */
function drawUpTodo(now: Date) {
  // `every` is true for an empty list, so a house without owner phones would pass as well.
  const listing = onOffer().findLast((one) => ownerPhones(one).every(hasShownCard))
  const customer = otherBuyers().findLast(({ phoneNumber }) => hasShownCard(phoneNumber))
  if (!listing || !customer) return []
  const pagePath = `/pages/myContract/sellContract/sellContract?houseId=${listing.id}&delEmpId=${customer.employeeId}&customerPhone=${customer.phoneNumber}`
  return [{ ...saleTodo(deputy, todoKinds.signingDrawUp, `起草买卖合同${listing.propertyNo}`, pagePath, timeText(now)), about: listing.id }]
}

// The `filed` status covers two stages, so applications the house side has already answered are
// included too.
todos.seedMore('sale', ({ now }) => [
  ...signApplications.where((one) => one.respondStatus === signStages.filed).flatMap(todosOf),
  ...drawUpTodo(now),
])
