/*
 * Plays a day's work of the colleagues and the office on the practice data, so that customers,
 * listings, viewings, deals and reports move on without the user. The call of `passing` at the end
 * hands over a callback that builds one `Workday` for the moment it gets and runs it once. The
 * constructor fixes who works and for which customers; `run` then enters new records, shows and
 * closes listings, and moves reports, invoices and deals on. The steps share one seeded generator
 * and the same tables, so their order decides what comes out.
 */
import { contractStates } from '../src/api/codes/contracts'
import { customerStates, customerTrades, type CustomerTrade } from '../src/api/codes/customers'
import { changingSplit, confirmations, dealStages, dealStates } from '../src/api/codes/deals'
import { verifications } from '../src/api/codes/listings'
import { reportStates, intakes } from '../src/api/codes/new-houses'
import { departmentTypes } from '../src/api/codes/people'
import { mainCity } from '../src/api/codes/places'
import { viewingTrades, type ViewingTrade } from '../src/api/codes/viewings'
import { departments, levelOf } from './common/departments/organisation'
import { colleagues, type Employee, isFieldStaff } from './common/people/people'
import { customers, type CustomerRecord } from './common/records/customers'
import { distributionsOf, transactionReports, type TransactionReport } from './common/records/deals'
import { forRent, forSale, listings, listingsOfRoom, type HouseListing, type TradeType } from './common/records/listings'
import { accountIds } from './common/seeding/accounts'
import { mobileNumber, person } from './common/seeding/names'
import { contracts } from './common/signing/contracts'
import { addDays, dayText, passing, picture, Random, timeText } from './core'
import { enterCustomer, followCustomer } from './features/customers/customer-work'
import { wishes } from './features/customers/customers.seed'
import { closeListing, moveDeal } from './features/deals/deal-work'
import { isDisputed } from './features/deals/hold-ups'
import { invoiceMonthsBefore } from './features/deals/invoices/invoices'
import { rooms } from './features/estates/estates'
import { addMedia, enterListing, followUp, verify } from './features/listing/listing-work'
import { describe } from './features/listing/listings.seed'
import { newHouses, reports, subscriptions, subscriptionsOf, type Report, type ReportStatus } from './features/new-houses/new-houses'
import { fileReport, moveReport, signSubscription } from './features/new-houses/report-work'
import { someSubscription } from './features/new-houses/reports.seed'
import { takeKey } from './features/viewings/key-work'
import { finishViewing, planViewing } from './features/viewings/viewing-work'

/** People with an account work for themselves. */
const accounts = new Set<number>(accountIds)

/** What the other colleagues and the office do on a day, so that no day is empty, whoever looks. */
class Workday {
  /**
   * One stream serves the whole day. Each draw moves it on, so an added, dropped or reordered draw
   * changes the picks that come after it.
   */
  private readonly random: Random
  private readonly agents: Employee[]
  private readonly customers: CustomerRecord[]

  constructor(private readonly now: Date) {
    // A day that was skipped to is worked once more when it comes, and has other customers then.
    this.random = new Random(`work ${dayText(now)} ${customers.all().length}`)
    // The agents have to be known before the customers, who are chosen by their ids. Leaving out
    // accounts here also keeps the customers of those people out of the day's work.
    this.agents = colleagues(mainCity).filter((one) => isFieldStaff(one) && !accounts.has(one.id))
    const ids = new Set(this.agents.map((one) => one.id))
    // The list is made once. Customers entered later in the run don't join it, but the records in
    // it are the stored ones, so a changed status shows.
    this.customers = customers.where((one) => ids.has(one.employeeId) && one.status === customerStates.valid)
  }

  run(): void {
    // Sales are named twice, so a day brings two listings for sale and one for rent, as long as
    // free rooms are left.
    for (const tradeType of ['出售', '出售', '出租'] as const) this.enter(tradeType)
    for (let count = 0; count < 3; count++) enterCustomer(wishes(this.random, this.random.between(0, 999)), this.someone(), this.now)
    // `open` is read afresh in each round, so the rental round sees what the sale round has
    // changed. Within a round `show` and `close` work with the same list, taken before either of
    // them ran.
    for (const fits of [forSale, forRent]) {
      const open = listings.where(
        (one) => one.cityId === mainCity && one.tradeStatus === '有效' && one.checkReal === verifications.done && fits(one),
      )
      this.show(open, fits === forSale ? viewingTrades.buy : viewingTrades.rent)
      this.close(open, fits === forSale ? customerTrades.buy : customerTrades.rent)
    }
    this.reportCustomer()
    this.advanceReports()
    // A franchise store whose manager has an account is left to that person.
    for (const { id, managerId } of departments.where((one) => one.deptType === departmentTypes.franchiseStore))
      if (!accounts.has(managerId)) invoiceMonthsBefore(dayText(this.now), id)
    for (const deal of transactionReports.all()) this.advanceDeal(deal)
  }

  /** Money and papers are the office's business; before it pays, each sharer with an account has to agree himself. */
  private advanceDeal(deal: TransactionReport): void {
    const { confirming, paying } = dealStages
    // The comparison relies on the numbers of the states: settled and whatever is numbered above
    // it needs no more work. A deal whose split is being changed waits until that is over.
    if (deal.status >= dealStates.settled || deal.auditStatus === changingSplit) return
    if (deal.detailStatus === confirming || deal.detailStatus === paying) {
      if (isDisputed(deal)) return
      const shares = distributionsOf(deal.id)
      // Sharers without an account agree at once, and their flags stay set even if the deal can't
      // move yet. Of three shares with one held by a person with an account, two get their flag
      // here; the deal then stays where it is, and is tried again on each later day, until the
      // third is given.
      for (const one of shares) if (!accounts.has(one.employeeId)) one.confirmFlag = confirmations.given
      if (shares.some((one) => !one.confirmFlag)) return
    }
    moveDeal(deal, { by: 0, now: this.now })
  }

  /**
   * This field is set up before the constructor's body has filled `random` and `agents`; as an
   * arrow function it reads them only when it is called.
   */
  private someone = () => this.random.pick(this.agents)

  /** A listing with everything: verified, photographed, its key at the store. */
  private enter(tradeType: TradeType): void {
    const agent = this.someone()
    const doing = { by: agent.id, now: this.now }
    // Only a room that has a model and no listing at all counts as free, so this never adds a
    // second listing to a room. Without a free room nothing is entered.
    const free = rooms.where((one) => one.houseModelId > 0 && listingsOfRoom(one.id).length === 0)
    if (!free.length) return
    const owner = { landlordName: person(this.random).name, phone: mobileNumber(this.random), describe: '' }
    // The listing has to come first: the photos, the key and the follow-up all refer to its id.
    const listing = enterListing({ ...describe(this.random.pick(free), tradeType, this.random), tradeType }, [owner], doing)
    verify(listing, doing)
    // The picture's number joins the id, the length of the place's name and the name itself, so
    // the three addresses differ: listing 7 with 客厅 gives `7-2客厅`. The last argument is the text
    // to be written on it.
    for (const place of ['客厅', '卧室', '厨房'])
      addMedia(listing, place, picture('room', `${listing.id}-${place.length}${place}`, place), doing)
    // When no store is found above the agent's department, `storefront` is simply undefined and
    // the key is still taken.
    takeKey({ mold: '住宅', houseId: listing.id, storefront: levelOf(agent.employeeDept, departmentTypes.store)?.deptName }, doing)
    followUp(listing.id, '和业主确认了看房时间和底价', doing)
  }

  private show(open: HouseListing[], trade: ViewingTrade): void {
    const looking = this.customers.filter((one) => one.trade !== trade)
    if (!looking.length) return
    const customer = this.random.pick(looking)
    const doing = { by: customer.employeeId, now: this.now }
    const day = dayText(this.now)
    // The viewing fills the clock hour of `now`: at 08:30 it lasts from 08:00:00 to 08:59:59. The
    // hour is padded because stored moments are compared as texts.
    const hour = String(this.now.getHours()).padStart(2, '0')
    const when = { lookDate: day, startTime: `${day} ${hour}:00:00`, endTime: `${day} ${hour}:59:59` }
    // `some` gives two different listings, or fewer when `open` is shorter than that.
    const houseIds = this.random.some(open, 2).map((one) => one.id)
    const look = planViewing({ ...when, customerId: customer.id, trade, cityId: mainCity, houseIds }, doing)
    // Planned and finished in the same run, so this viewing isn't left among those still to do.
    finishViewing(look, { ...doing, accompanyId: this.someone().id, remark: '客户看得很仔细，约好周末复看。' })
    followCustomer(customer, '看房', '陪同看了两套，客户回去和家人商量', doing)
  }

  /** One of a colleague's own listings finds its customer; a house that is for both is sold. */
  private close(open: HouseListing[], trade: CustomerTrade): void {
    // Houses with a contract being signed are set apart, so that a signing under way doesn't lose
    // its listing to another customer.
    const awaited = new Set(contracts.where((one) => one.contractType === contractStates.beingSigned).map(({ houseId }) => houseId))
    const listing = open.find(
      (one) =>
        !awaited.has(one.id) &&
        one.employeeUuid > 0 &&
        !accounts.has(one.employeeUuid) &&
        (trade === customerTrades.buy || one.tradeType === '出租'),
    )
    // The status is tested again because the list dates from the start of the run and an earlier
    // round may have closed a deal with the same customer. Both searches take the first match, not
    // a random one; if either finds nothing, nothing is closed.
    const customer = this.customers.find((one) => one.trade === trade && one.status === customerStates.valid)
    if (listing && customer) closeListing(listing, customer, { by: customer.employeeId, now: this.now })
  }

  private reportCustomer(): void {
    const { employeeId, name, gender, phoneNumber } = this.random.pick(this.customers)
    const project = this.random.pick(
      newHouses.where((one) => one.cityId === mainCity && one.enable === intakes.open && one.mangerList.length > 0),
    )
    // The visit is set for the same time tomorrow, and the report is filed by the customer's own
    // agent.
    const visitTime = timeText(addDays(this.now, 1))
    const customer = { name, sex: gender, phone: phoneNumber }
    fileReport({ newHouseId: project.id, customers: [customer], visitTime }, { by: employeeId, now: this.now })
  }

  /** The office answers everybody's reports; a colleague's customer visits, another buys, a third signs. */
  private advanceReports(): void {
    // An undefined report is passed over, so a step that finds nobody does nothing. Moves to a
    // status below `visited` are made in the name of `spoterInitialId`, the others in that of the
    // report's employee.
    const move = (report: Report | undefined, status: ReportStatus, remark: string) =>
      report &&
      moveReport(report, status, remark, { by: status < reportStates.visited ? report.spoterInitialId : report.employeeId, now: this.now })
    const nextOf = (status: ReportStatus) => reports.find((one) => one.status === status && !accounts.has(one.employeeId))

    // The steps go from the last stage back to the first, so that a report advances one stage a
    // day. In the opposite order a report just filed could be received, confirmed, visited and
    // subscribed in a single run.
    const signer = reports.find(
      (one) => one.status === reportStates.subscribed && !accounts.has(one.employeeId) && subscriptionsOf(one.id).length > 0,
    )
    if (signer) signSubscription(subscriptionsOf(signer.id)[0]!, timeText(this.now), { by: signer.employeeId, now: this.now })
    const buyer = nextOf(reportStates.visited)
    // Houses that already have a subscription are handed over along with the buyer, so that the
    // choice can avoid them.
    const taken = new Set(subscriptions.all().map(({ houseId }) => houseId))
    // The time of intention goes into a copy and leaves the report itself alone. Without a buyer
    // nothing happens; with a buyer but no subscription the report ends as not interested.
    const bought = buyer && someSubscription({ ...buyer, confirmIntentionTime: timeText(this.now) }, taken, this.random)
    if (bought) subscriptions.add(bought)
    move(buyer, bought ? reportStates.subscribed : reportStates.notInterested, bought ? '客户已认购' : '客户暂不考虑')
    move(nextOf(reportStates.valid), reportStates.visited, '客户已到访')
    for (const report of reports.where((one) => one.status === reportStates.received))
      move(report, reportStates.valid, '报备成功，请按时带看')
    for (const report of reports.where((one) => one.status === reportStates.filed)) move(report, reportStates.received, '已收到，正在确认')
  }
}

// Without any listing, as on a server that was seeded empty, the day passes without work.
passing('day', (now) => {
  if (listings.all().length > 0) new Workday(now).run()
})
