/*
 * Counts second-hand work by department: what was entered, what is on offer, viewings, upkeep and
 * listings in care. The tables at the top tie each field of an answer to the name of a measure,
 * and countAll or valuesOf look the measures up. askedRows finds the rows of a table, and rowsOf
 * fills each with the figures of its people. Figures of stock pass through byItsEnd first, since
 * they describe a moment and not a span.
 */
import { secondHandCharts, secondHandCounts } from '../../../src/api/codes/dashboards'
import { statesIn } from '../../common/departments/history'
import { childrenIn, directRow, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { employees, type Employee } from '../../common/people/people'
import { forRent, forSale, type HouseListing } from '../../common/records/listings'
import { answer, count, counted, measure, own, refuse, type Call, type Range } from '../../core'
import { offices, shops, type CommercialListing } from '../commercial/commercial'
import { askedDays, askedRange, countAll, peopleOfRow, trendOf } from './asked'

/**
 * Tells the measures when a shop or office counts, for whom, and whether it does at all: it has to
 * be in force and not hidden.
 */
const held = {
  at: (one: CommercialListing) => one.enterDate,
  who: (one: CommercialListing) => one.maintainUuid,
  when: (one: CommercialListing) => one.tradeStatus === '有效' && !one.hidden,
}
// Has to run before anything counts `stock`, which refers to both of these by name.
measure('shopHeld', { of: shops, ...held })
measure('officeHeld', { of: offices, ...held })

/**
 * The keys are the fields of the answer. Their order matters too, as valuesOf turns such a table
 * into a bare list for the charts.
 */
const entered = { sellNumber: 'saleIn', rentNumber: 'rentIn', shopNumber: 'shopIn', buildingNumber: 'officeIn' }
const stock = { sellCount: 'saleHeld', rentCount: 'rentHeld', businessShopCount: 'shopHeld', buildingCount: 'officeHeld' }
const viewings = { sellCount: 'saleViewing', rentCount: 'rentViewing', acomCount: 'accompanied' }
const maintenance = { follow: 'houseFollow', key: 'keyIn', vr: 'vrBooked' }

/** What is held has no first day: it is what had been entered by the last one, and is still on offer. It goes where its keeper goes. */
const byItsEnd = ({ to, who }: Range): Range => ({ to, who: typeof who === 'object' ? { has: (id) => who.has(id, '9999') } : who })

/**
 * Through byItsEnd the first day is dropped, and people are looked up as of '9999', which sorts
 * after any ordinary date. The order of the fields is that of the values in the chart.
 */
function underCare(range: Range) {
  const byStore = counted<HouseListing>('storeCare', byItsEnd(range))
  const byTeam = counted<HouseListing>('teamCare', byItsEnd(range))
  return {
    sellCount: byStore.filter(forSale).length,
    rentCount: byStore.filter(forRent).length,
    sellCountOfLand: byTeam.filter(forSale).length,
    rentCountOfLand: byTeam.filter(forRent).length,
  }
}

/** The departments directly below the one asked for, and those who sat in it, so that the rows add up to the whole. */
function askedRows(call: Call) {
  const { from, to } = askedDays(call)
  const asked = askedDepartment(call, 'departmentId', to).id
  const below = (deptId: number) => childrenIn(deptId, from, to)
  // `show` is there just when the department has others below it; otherwise the field is missing,
  // not false.
  const rowOf = ({ id, deptName }: Department) => ({ deptId: id, deptName, ...(below(id).length > 0 && { show: true }) })
  const rows: ReturnType<typeof rowOf>[] = below(asked).map(rowOf)
  // Looks at each state within the days, so someone who has since moved on still brings in the
  // department's own row.
  const sat = (one: Employee) => statesIn(one, from, to).some(({ employeeDept }) => employeeDept === asked)
  // A department with nothing below it gives no rows at all, not even its own.
  if (rows.length && employees.find(sat)) rows.push(directRow(asked))
  return { asked, rows }
}

function rowsOf(figuresOf: (range: Range) => object) {
  return (call: Call<'departmentId'>) => {
    const { asked, rows } = askedRows(call)
    // The row's department and the one asked for both go to peopleOfRow, so that the department's
    // own row can be told from those below it.
    return rows.map((row) => ({ ...row, ...figuresOf({ ...askedDays(call), who: peopleOfRow(row.deptId, asked) }) }))
  }
}

const valuesOf = (measures: Record<string, string>) => (range: Range) => Object.values(measures).map((figure) => count(figure, range))

const charts: Record<string, (range: Range) => number[]> = {
  [secondHandCharts.entered]: valuesOf(entered),
  [secondHandCharts.viewings]: valuesOf(viewings),
  [secondHandCharts.maintenance]: valuesOf(maintenance),
  [secondHandCharts.inCare]: (range) => Object.values(underCare(range)),
}

answer({
  // Renames two fields and passes on the rest, such as `show`.
  getDepartmentIdList: (call) =>
    askedRows(call).rows.map(({ deptId: departmentId, deptName: departmentName, ...rest }) => ({ departmentId, departmentName, ...rest })),
  houseResourceOperationData: (call) => countAll(entered, askedRange(call, 'departmentId')),
  allHouseResourceOperationData: rowsOf((range) => countAll(stock, byItsEnd(range))),
  getTakeLookDate: rowsOf((range) => countAll(viewings, range)),
  getMaintainDate: rowsOf((range) => countAll(maintenance, range)),
  allMaintenanceHouseResourceOperationData: rowsOf(underCare),

  // The fields mean different things by type. For maintenance they are follow-ups, keys and VR
  // bookings. For viewings the first is the total: 3 for sale and 2 for rent give one = 5, while
  // accompanied ones stand apart in `four`.
  getTakeLookDateCount(call) {
    const range = askedRange(call, 'departmentId')
    if (call.number('type') === secondHandCounts.maintenance)
      return countAll({ one: maintenance.follow, two: maintenance.key, three: maintenance.vr }, range)
    const { sellCount, rentCount, acomCount } = countAll(viewings, range)
    return { one: sellCount + rentCount, two: sellCount, three: rentCount, four: acomCount }
  },

  getCharts(call) {
    // The people come from the whole range asked for, and each period then replaces just the days.
    const { who } = askedRange(call, 'departmentId')
    const valuesIn = own(charts, call.text('tab')) ?? refuse('没有这种图表')
    return trendOf(call, ({ from, to }) => valuesIn({ from, to, who }))
  },
})
