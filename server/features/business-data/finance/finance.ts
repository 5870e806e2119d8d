/*
 * Answers the finance requests of a company, for its shareholders. A request first passes
 * askedCompany, whose company yields the bookings; a statement then sorts these into two sides for
 * a month. chartOf draws twelve months of a statement, breakdownOf lists the categories of one
 * month, and recordsOf pages through the single bookings of one account. Since all three work on
 * the same books, their figures agree. createdCommission goes to the deals themselves instead.
 */
import { chartSteps } from '../../../../src/api/codes/dashboards'
import { dealTypes, type DealType } from '../../../../src/api/codes/deals'
import type { FieldOf } from '../../../../src/api/requests'
import { difference } from '../../../../src/runtime/text/money'
import { companies, type Company } from '../../../common/departments/companies'
import { sumOf } from '../../../common/figures/fen'
import { monthOf, periods } from '../../../common/figures/figures'
import { isShareholder } from '../../../common/people/people'
import { tradeOf } from '../../../common/records/deals'
import { answer, newest, pageOf, refuse, toDate, type Call } from '../../../core'
import { booksOf, dealsOf, type Account, type Booking } from './books'
import { balance, bookedOn, realProfit, receivableProfit, type Category, type Statement } from './statements'

/**
 * The one gate to a company's figures: each answer below comes through here, directly or by
 * askedBooks. It relies on refuse not returning, both for the check and for an unknown company.
 */
function askedCompany(call: Call): Company {
  if (!isShareholder(call.me)) refuse('只有股东可以查看公司财务')
  return companies.get(call.number('companyId')) ?? refuse('公司不存在')
}

const askedBooks = (call: Call) => booksOf(askedCompany(call), call.today)

/**
 * Takes a month such as 2026-05 and refuses 2026-13, a full date or an empty value, so that toDate
 * gets a real first day.
 */
function askedMonth(call: Call) {
  const month = call.day('mouthDate')
  return /^\d{4}-(0[1-9]|1[0-2])$/.test(month) ? monthOf(toDate(`${month}-01`)) : refuse('请选择月份')
}

/** Twelve months, each the sum of its breakdown. */
const chartOf = (statement: Statement) => (call: Call<FieldOf<'getCompanyPropertyProfit'>>) => {
  // The books are fetched once and serve all twelve months.
  const books = askedBooks(call)
  const months = periods(chartSteps.month, call.now)
  const sides = months.map((month) => statement(books, month))
  const putAwayAmountList = sides.map(({ propertyList }) => sumOf(propertyList, 'amount'))
  const branchAmountList = sides.map(({ liabilitiesList }) => sumOf(liabilitiesList, 'amount'))
  // Paired by index, so both lists have to keep the order of the months.
  const differenceList = putAwayAmountList.map((amount, index) => difference(amount, branchAmountList[index]))
  return { date: months.map(({ label }) => label), putAwayAmountList, branchAmountList, differenceList }
}

/** A category that has nothing in the month is left out. */
const breakdownOf = (statement: Statement) => (call: Call<FieldOf<'getCompanyPropertyProfitDetails'>>) => {
  const { propertyList, liabilitiesList } = statement(askedBooks(call), askedMonth(call))
  // A negative amount is kept, as just zero counts as false here.
  const rows = (side: Category[]) => side.filter(({ amount }) => amount).map((one) => ({ ...one, companyId: call.number('companyId') }))
  return { propertyList: rows(propertyList), liabilitiesList: rows(liabilitiesList) }
}

function createdCommission(call: Call<FieldOf<'getTotalCreateAServant'>>) {
  // The label serves as a prefix: 2026-05 matches each signingTime within that month.
  const { label: month } = askedMonth(call)
  const signed = dealsOf(askedCompany(call)).filter(({ signingTime }) => signingTime.startsWith(month))
  // Goes by tradeOf rather than by the deal's own dealType, so a deal of another type counts for
  // the trade it belongs to.
  const of = (dealType: DealType) =>
    sumOf(
      signed.filter((one) => tradeOf(one) === dealType),
      'totalCommission',
    )
  return { newAmount: of(dealTypes.newHouse), secondAmount: of(dealTypes.secondHand), leaseAmount: of(dealTypes.rental) }
}

/**
 * A booking yields one of two shapes. One from an application tells its content as JSON text and
 * has no amount field; any other has to carry a deal, which the code takes for granted.
 */
function recordRow({ amount, deal, application }: Booking) {
  if (application)
    return {
      description: application.title,
      type: application.type,
      treat: application.treat,
      showData: JSON.stringify(application.showData),
    }
  const { id, costStatus, dealType, transactionNo, estateName, employeeName, signingTime } = deal!
  return {
    id,
    costStatus: costStatus || null,
    dealType,
    transactionNo,
    amount,
    houseName: estateName,
    employeeName,
    signingTime: signingTime.slice(0, 10),
  }
}

const recordsOf = (account: Account) => (call: Call<FieldOf<'getCompanyPropertyTypeDetails'>>) => {
  // Without an end the list runs to today. An empty start sets no lower bound, since '' sorts
  // before any day.
  const days = { from: call.day('startDate'), to: call.day('endDate') || call.today }
  // Sorting in place leaves the books as they were, because bookedOn hands out a new array. A
  // dealType of 0 means all trades.
  return pageOf(bookedOn(askedBooks(call), account, days, call.number('dealType')).sort(newest('day')), call.data, recordRow)
}

// A chart and its breakdown have to be given the same statement, or the months no longer equal the
// sum of their categories. The names differ in one pair: getCompanyRevenueProfit goes with
// getCompanyReceivableProfitDetails.
answer({
  getCompanyPropertyProfit: chartOf(balance),
  getCompanyRevenueProfit: chartOf(receivableProfit),
  getCompanyRealProfit: chartOf(realProfit),

  getCompanyPropertyProfitDetails: breakdownOf(balance),
  getCompanyReceivableProfitDetails: breakdownOf(receivableProfit),
  getCompanyRealProfitDetails: breakdownOf(realProfit),
  getTotalCreateAServant: createdCommission,

  getCompanyPropertyTypeDetails: recordsOf('expenses'),
  getReceivedCompanyTransactionReport: recordsOf('commissionIn'),
  getNotReceivedTransactionReport: recordsOf('commissionDue'),
  getPaidTransactionReport: recordsOf('sharesPaid'),
  getNotPaidTransactionReport: recordsOf('sharesDue'),
  getDeliveryAmountDetails: recordsOf('handoverDeposit'),
  getCustomerSentimentAmountDetails: recordsOf('customerCare'),
  getServicesAndSharingDetails: recordsOf('services'),
  getReceivedTaxationDetails: recordsOf('taxIn'),
  getNotReceivedTaxationDetails: recordsOf('taxDue'),
})
