/*
 * Answers the business figures of the home page: totals over a span of days, the same figures as a
 * trend, head counts, and the busiest new projects. Apart from the projects, which go by city,
 * each answer first settles the department asked for and takes everyone below it. Small tables map
 * the field names of an answer to the names of the figures counted.
 */
import { reportStates } from '../../../src/api/codes/new-houses'
import { departmentTypes } from '../../../src/api/codes/people'
import { areaName, departments } from '../../common/departments/organisation'
import { dayOf, periods, trend } from '../../common/figures/figures'
import { headCounts } from '../../common/figures/head-counts'
import { everBelow } from '../../common/people/people'
import { addDays, answer, count, dayText, toDate, type Call, type Range } from '../../core'
import { newHouses, reportsOfProject } from '../new-houses/new-houses'

/** Figures are those of a department and everything below it; without one, of the city. */
const asked = (call: Call) =>
  call.number('deptId') || departments.find((one) => one.deptType === departmentTypes.city && one.cityId === call.cityId)?.id

/**
 * Keeps the field names and swaps each figure's name for its count: { rent: 'rentDeal' } becomes {
 * rent: 4 } when four were counted in the range.
 */
const figures = <Name extends string>(names: Record<Name, string>, range: Range) =>
  Object.fromEntries(Object.entries<string>(names).map(([name, figure]) => [name, count(figure, range)])) as Record<Name, number>

const newHouse = { successfulFiling: 'report', visitNumber: 'newHouseVisit', clinchADealNumber: 'newHouseDeal' }
const secondHand = {
  secondHandIncrease: 'saleIn',
  secondHandLook: 'saleViewing',
  secondHandClinchADeal: 'saleDeal',
  rentIncrease: 'rentIn',
  rentLook: 'rentViewing',
  rentClinchADeal: 'rentDeal',
}
const deals = { newHouse: 'newHouseDeal', secondHand: 'saleDeal', rent: 'rentDeal' }

/**
 * Without an end the range runs up to today.
 */
const inDays = (call: Call): Range => ({ who: everBelow(asked(call)), from: call.day('startTime'), to: call.day('endTime') || call.today })

const trendOf = (names: Record<string, string>) => (call: Call) => {
  // Settled once, outside the callback, so that every period of the trend counts the same people.
  const who = everBelow(asked(call))
  return trend(call, ({ from, to }) => figures(names, { from, to, who }))
}

answer({
  newHomeReportingData: (call) => figures(newHouse, inDays(call)),
  findUsedAndRented: (call) => figures(secondHand, inDays(call)),
  findPersonnelData(call) {
    const who = everBelow(asked(call))
    // The count before the first day is the base, so changes on that day are included: asking for
    // the 10th to the 20th compares the 9th with the 20th.
    const before = addDays(toDate(call.day('startTime') || call.today), -1)
    const startData = headCounts(who, dayText(before))
    const endData = headCounts(who, call.day('endTime') || call.today)
    // Each role's change is end minus start, so 12 and then 15 gives 3, and a loss is negative.
    // Both counts must have the same roles, or the result is NaN.
    const statisticData = Object.fromEntries(Object.keys(endData).map((role) => [role, endData[role]! - startData[role]!]))
    return [{ statisticData, startData, endData }]
  },

  secondHandTransactionVolume: trendOf(deals),
  newHomeReportingDataPicture: trendOf(newHouse),
  findUsedAndRentedPicture: trendOf(secondHand),
  findEmployeeData(call) {
    const who = everBelow(asked(call))
    // Each period becomes an object with its label as the only key. A label in the form yyyy-mm-dd
    // is cut to mm-dd, while yyyy-mm, at seven characters, stays whole.
    return periods(call.number('type'), call.now).map(({ label, to }) => ({
      [label.length > 7 ? label.slice(-5) : label]: headCounts(who, to),
    }))
  },

  /** Projects by what happened there in the last thirty days: a deal counts as ten reports, a visit as three. */
  findNewHousingData(call) {
    const { from } = dayOf(call.now, 30)
    const heat = newHouses
      .where((one) => one.cityId === call.cityId)
      .map((project) => {
        // Moments are compared as text, which follows time as long as both are written year first.
        // An empty moment sorts before any date and is not counted.
        const since = (moment: string) => moment >= from
        const reports = reportsOfProject(project.id)
        // One report can count in all three: submitted, visited and signed within the span, it
        // adds 1 + 3 + 10 = 14 to the heat. A visit also needs a status other than notVisited.
        const [reportNum, lookNum, successNum] = [
          reports.filter((one) => since(one.submitTime)).length,
          reports.filter((one) => one.status !== reportStates.notVisited && since(one.confirmVisitTime)).length,
          reports.filter((one) => since(one.signTime)).length,
        ]
        const { id, name, coverImageUrl, areaId } = project
        return {
          id,
          name,
          coverUrl: coverImageUrl,
          areaName: areaName(areaId),
          reportNum,
          lookNum,
          successNum,
          heat: reportNum + lookNum * 3 + successNum * 10,
        }
      })
    // Projects where nothing happened are dropped before the cut, so fewer than ten may come back.
    return heat
      .filter((one) => one.heat > 0)
      .sort((one, other) => other.heat - one.heat)
      .slice(0, 10)
  },
})
