/*
 * Ranks departments and people by the commission they earned, and sums up a department's earnings
 * and deals by trade. Each request settles on a department through rankedDepartment and on a span
 * of days, then fetches the earnings of the people below that department. byTrade splits these for
 * the totals and the chart, while departmentRows and personRows group them for the rankings.
 */
import { performanceRankings } from '../../../src/api/codes/dashboards'
import { dealTypes } from '../../../src/api/codes/deals'
import { departmentTypes, type DepartmentType } from '../../../src/api/codes/people'
import { sum } from '../../../src/runtime/text/money'
import { departments, deptName, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { countedIn, departmentAt, employees, everBelow } from '../../common/people/people'
import { amountOf, tradeOf, type Earning, type TransactionReport } from '../../common/records/deals'
import { answer, counted, groupBy, own, refuse, type Call, type Range } from '../../core'
import { askedDays, trendOf } from './asked'

/** The home tab shows a city's rankings to its people, so each of them may look into any of its departments. */
function rankedDepartment(call: Call): Department {
  // A department of another city, or none named, is left to askedDepartment to decide.
  const named = departments.get(call.number('deptId'))
  return named?.cityId === call.me.cityId ? named : askedDepartment(call)
}

const earningsOf = (department: Department, { from, to }: Range) =>
  counted<Earning>('performance', { from, to, who: everBelow(department.id) })

const commissionOf = (earnings: Earning[]) => sum(...earnings.map(amountOf))

/**
 * Gives three lists in a fixed order: new houses, second-hand, rentals. Callers take them apart by
 * position, and the chart draws its values in the same order.
 */
const byTrade = (earnings: Earning[]) =>
  [dealTypes.newHouse, dealTypes.secondHand, dealTypes.rental].map((trade) => earnings.filter(({ deal }) => tradeOf(deal) === trade))

/**
 * How many houses were sold and let, each once for every department whose people share it. What came with them, such as a
 * loan, is no further deal, but part of theirs. A new house is one from its signing on, before its deal report.
 */
function numbersOf(earnings: Earning[], { who, ...days }: Range) {
  const [newHouses, sold, let_] = byTrade(earnings).map((its) => its.map(({ deal }) => deal))
  // Joins the new houses these people signed with those their earnings point to. A house found
  // both ways has one id and so counts once.
  const reports = new Set([...counted('newHouseDeal', { ...days, who }).map(({ id }) => id), ...newHouses!.map(({ reportId }) => reportId)])
  // Fetched without `who`, so that a sale is found even if it is not one of these people's own.
  const sales = counted<TransactionReport>('saleDeal', days)
  // Leads a deal that came with a sale back to that sale, by its house. If none was made in these
  // days, the empty list makes flatMap drop it. A sale and its loan thus end up as one entry in
  // the Set.
  const saleOf = (deal: TransactionReport) =>
    deal.dealType === dealTypes.secondHand ? deal : (sales.find(({ houseId }) => houseId === deal.houseId) ?? [])
  // Counting from the deals of these days leaves out a report that was earned on now but signed at
  // another time.
  return {
    newHouseNumber: counted('newHouseDeal', days).filter(({ id }) => reports.has(id)).length,
    secondNumber: new Set(sold!.flatMap(saleOf)).size,
    leaseNumber: new Set(let_).size,
  }
}

/** The level that a ranking ranks; that of people has none. */
const levels: Record<string, DepartmentType> = {
  [performanceRankings.stores]: departmentTypes.store,
  [performanceRankings.teams]: departmentTypes.team,
  [performanceRankings.franchiseStores]: departmentTypes.franchiseStore,
}

/**
 * Credits each earning to the department its earner counted in when the deal was signed, not to
 * the present one.
 */
function departmentRows(earnings: Earning[], within: Department, level: Department['deptType']) {
  // Cuts the list of departments off after `within`, so nothing above it is ranked: found at index
  // 1, it leaves the first two. If `within` is not in the list, indexOf gives -1, the slice is
  // empty and the earning gets no row.
  const grouped = groupBy(earnings, ({ employeeId, deal }) => {
    const above = countedIn(employeeId, deal.signingTime)
    return above.slice(0, above.indexOf(within) + 1).find((dept) => dept.deptType === level)
  })
  return [...grouped].flatMap(([one, its]) => (one ? { id: one.id, deptName: one.deptName, commission: commissionOf(its) } : []))
}

/**
 * One row for each person with earnings. The department shown is the one on the given day, which
 * the caller sets to the last day asked for.
 */
const personRows = (earnings: Earning[], day: string) =>
  [...groupBy(earnings, ({ employeeId }) => employees.the(employeeId))].map(([one, his]) => ({
    name: one.name,
    deptName: deptName(departmentAt(one.id, day)),
    url: one.photoUrl,
    commission: commissionOf(his),
  }))

answer({
  selectDeptNewCommissionRanking(call) {
    const [department, days] = [rankedDepartment(call), askedDays(call)]
    const earnings = earningsOf(department, days)
    const [newHouseTotal, secondTotal, leaseTotal] = byTrade(earnings).map(commissionOf)
    // Overrides nothing in the days but adds the people, whom numbersOf needs for the new houses
    // they signed.
    const numbers = numbersOf(earnings, { ...days, who: everBelow(department.id) })
    const totalNumber = Object.values(numbers).reduce((one, other) => one + other, 0)
    return { total: commissionOf(earnings), totalNumber, newHouseTotal, secondTotal, leaseTotal, ...numbers }
  },

  getTotalCommissionRanking(call) {
    const department = rankedDepartment(call)
    const days = askedDays(call)
    const earnings = earningsOf(department, days)
    const type = call.number('type')
    // Just the ranking of people has no level; a type that levels doesn't know is refused.
    const rows =
      type === performanceRankings.people
        ? personRows(earnings, days.to)
        : departmentRows(earnings, department, own(levels, String(type)) ?? refuse('没有这种排行'))
    return rows.sort((one, other) => other.commission - one.commission)
  },

  getCommissionChart(call) {
    const department = rankedDepartment(call)
    // Earnings are fetched anew for each period, so people are matched to the department by that
    // period's days.
    return trendOf(call, (period) => byTrade(earningsOf(department, period)).map(commissionOf))
  },
})
