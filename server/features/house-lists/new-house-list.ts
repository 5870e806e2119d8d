/*
 * Serves the paged list of new-house projects and two lookups for reports: the staff of a district
 * and the estates of a project. `search` reads the shared bounds and choices first, then runs each
 * project through a fixed row of tests and sorts what is left. A condition that the query leaves
 * open stays in that row and simply lets each project pass.
 */
import { intakes } from '../../../src/api/codes/new-houses'
import type { FieldOf } from '../../../src/api/requests'
import { areaName } from '../../common/departments/organisation'
import { answer, answerRequest, own, pageOf, refuse, type Call } from '../../core'
import { estateOption } from '../estates/estate-pickers'
import { estates } from '../estates/estates'
import { newHouseRow } from '../new-houses/new-house.view'
import { newHouses, reports, type NewHouse } from '../new-houses/new-houses'

type Field = FieldOf<'getNewHouseByPageNew'>
type Query = Call<Field>
type Test = (project: NewHouse) => boolean

/** Several choices travel joined by "|". */
const choices = (call: Query, name: Field) => call.text(name).split('|').filter(Boolean)

/** Bounds of which 0 and "" are open. */
const bounds = (call: Query, min: Field, max: Field) => [call.number(min), call.number(max) || Infinity] as const

function search(call: Query): NewHouse[] {
  const words = call.text('searchText')
  const [cheapest, dearest] = bounds(call, 'minSellPrice', 'maxSellPrice')
  const [smallest, largest] = bounds(call, 'minSquare', 'maxSquare')
  const models = choices(call, 'houseModel')
  const features = choices(call, 'characteristic')
  // Compared as text, so a grade of 2 meets a sent "2". Only an empty text is open here; "0" is a
  // value like others.
  const equals =
    (name: Field, value: (project: NewHouse) => unknown): Test =>
    (project) =>
      !call.text(name) || String(value(project)) === call.text(name)

  // Square metres are matched by overlap: 50 to 70 finds a project of 60 to 120, since 120 >= 50
  // and 60 <= 70. One of the chosen layouts is enough, while the chosen features must all be
  // there.
  const tests: Test[] = [
    (one) => one.cityId === call.cityId,
    equals('areaId', (one) => one.areaId),
    equals('citySecondAreaId', (one) => one.citySecondAreaId),
    equals('status', (one) => one.status),
    equals('decoration', (one) => one.decoration),
    equals('grade', (one) => one.grade),
    (one) => !call.number('buildType') || one.buildTypes.includes(call.number('buildType')),
    (one) => one.price >= cheapest && one.price <= dearest,
    (one) => one.maxSquare >= smallest && one.minSquare <= largest,
    (one) => !models.length || models.some((model) => one.houseModel.includes(model)),
    (one) => features.every((feature) => one.characteristicTag.includes(feature)),
    (one) => !words || [one.name, one.address, areaName(one.areaId)].some((text) => text.includes(words)),
  ]
  // The order falls back to the grade if the query names none of those in `orders`.
  return newHouses.where((one) => tests.every((test) => test(one))).sort(own(orders, call.text('order')) ?? byGrade)
}

type Order = (one: NewHouse, other: NewHouse) => number

/**
 * The lowest grade number comes first, and the id settles ties so that pages do not shift between
 * calls.
 */
const byGrade: Order = (one, other) => one.grade - other.grade || one.id - other.id
const orders: Record<string, Order> = {
  sellDateDesc: (one, other) => (one.sellDate < other.sellDate ? 1 : -1),
  price: (one, other) => one.price - other.price,
  priceDesc: (one, other) => other.price - one.price,
  measure: (one, other) => one.minSquare - other.minSquare,
  maxSquareDesc: (one, other) => other.maxSquare - one.maxSquare,
}

answerRequest({ getNewHouseByPageNew: (call) => pageOf(search(call), call.data, newHouseRow) })

answer({
  /** Whoever answers reports in a district: the staff of its projects. */
  getReportEmployeeByAreaId(call) {
    const staff = newHouses
      .where((one) => one.areaId === call.number('areaId') && one.enable === intakes.open)
      .flatMap((one) => one.mangerList)
    // One person can manage several projects, so entries are keyed by employee and type: "7 1"
    // twice gives one row, "7 1" and "7 2" give two.
    const types = new Map(staff.map(({ employeeId, type }) => [`${employeeId} ${type}`, { id: employeeId, type }]))
    return [...types.values()]
  },

  /** The estates that belong to the project of a report. */
  getEstateByReportId(call) {
    // An unknown report is refused; a project without estates gives an empty list.
    const report = reports.get(call.number('reportId')) ?? refuse('该报备不存在')
    return estates.where((one) => one.newHouseId === report.newHouseId).map(estateOption)
  },
})
