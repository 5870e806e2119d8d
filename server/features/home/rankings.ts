/*
 * Answers the rankings and benchmark leaders of the home tab. A figure's name, a range of days and
 * the caller's city go into `rankPeople` or `rankDepartments`; the places that come back are
 * turned into display fields by `leader` or `deptName`. Two requests share `pages` and differ in
 * figure and field names, while the other two take their days from `asked`. Nothing is kept
 * between calls.
 */
import { allBenchmarks, benchmarks } from '../../../src/api/codes/dashboards'
import { departmentTypes } from '../../../src/api/codes/people'
import { deptName } from '../../common/departments/organisation'
import { leader, monthOf, rankDepartments, rankPeople, weekOf, type Place } from '../../common/figures/figures'
import { answer, answerRequest, page, type Call } from '../../core'

const five = 5

/** The six pages of the home tab's rankings: this week, last week, this month, last month, teams, franchise stores. */
function pages({ now, cityId }: Call, figure: string): { type: string; places: Place[]; people: boolean }[] {
  // The order of these ranges must match the four names below: the cast there would hide a swap
  // from the type check. The argument 1 goes back one week or month.
  const people = [weekOf(now), weekOf(now, 1), monthOf(now), monthOf(now, 1)].map((range) => rankPeople(figure, range, cityId))
  const [thisWeek, lastWeek, thisMonth, lastMonth] = people as [Place[], Place[], Place[], Place[]]
  // `people` tells the callers whether a place's id is that of an employee or of a department.
  // Both department pages cover the current month.
  return [
    { type: '本周五虎', places: thisWeek, people: true },
    { type: '上周五虎', places: lastWeek, people: true },
    { type: '本月五虎', places: thisMonth, people: true },
    { type: '上月五虎', places: lastMonth, people: true },
    { type: '团队前五', places: rankDepartments(figure, monthOf(now), cityId, departmentTypes.team), people: false },
    { type: '加盟店前五', places: rankDepartments(figure, monthOf(now), cityId, departmentTypes.franchiseStore), people: false },
  ].map((one) => ({ ...one, places: one.places.slice(0, five) }))
}

answerRequest({
  // Department rows carry the same keys as those of people, with empty texts for photo and name.
  getCommissionRank: (call) =>
    pages(call, 'commission').map(({ type, places, people }) => ({
      type,
      data: places.map((place) => {
        const commission = Math.round(place.amount)
        if (!people) return { photoUrl: '', employeeName: '', deptName: deptName(place.id), commission }
        const { url, ...agent } = leader(place)
        return { ...agent, photoUrl: url, commission }
      }),
    })),
})

/** The figure behind each of the monthly benchmarks. */
const figures: Record<keyof typeof benchmarks, string> = {
  house: 'saleIn',
  key: 'keyIn',
  takeLook: 'viewing',
  HousePoints: 'points',
  accompany: 'accompanied',
  vrAndPicture: 'survey',
}

/**
 * Each end falls back by itself: on 20 May a request with only a start of 1 April runs from there
 * to the end of the range for May.
 */
const asked = (call: Call) => ({ from: call.day('startTime') || monthOf(call.now).from, to: call.day('endTime') || monthOf(call.now).to })

answer({
  findAchievementData(call) {
    const named = pages(call, 'performance').map(({ type, places, people }) => [
      type,
      places.map((place) => {
        const totalReceive = Math.round(place.amount)
        // The department's name goes out under both spellings, here and for people.
        if (!people) return { url: '', name: '', dept_name: deptName(place.id), deptName: deptName(place.id), totalReceive }
        const one = leader(place)
        return { url: one.url, name: one.employeeName, dept_name: one.deptName, deptName: one.deptName, totalReceive }
      }),
    ])
    return Object.fromEntries(named)
  },

  secondRankings(call) {
    const type = call.number('type')
    const names = Object.keys(figures) as (keyof typeof figures)[]
    const rows = names.flatMap((name) => {
      if (type !== allBenchmarks && type !== benchmarks[name]) return []
      const places = page(rankPeople(figures[name], asked(call), call.cityId), call.data).list
      // `flatMap` removes one level of brackets, so the outer pair is needed to leave a name with
      // its rows. Kinds not asked for return an empty list and vanish from the answer. Paging
      // applies to each kind separately, before leaders are looked up.
      return [[name, places.map((place) => ({ ...leader(place), totalCount: place.amount }))]]
    })
    return Object.fromEntries(rows)
  },

  findBenchmarkingData(call) {
    const kinds = {
      rentalHousingIncreaseBenchmark: 'rentIn',
      newHousesComeWithBenchmarking: 'newHouseVisit',
      incrementBenchmark: 'customerIn',
      workMark: 'points',
    }
    const leaders = Object.entries(kinds).map(([key, figure]) => {
      const [first] = rankPeople(figure, asked(call), call.cityId)
      // The key stays, with null, when nobody has a place.
      if (!first) return [key, null]
      const { employeeName, ...agent } = leader(first)
      return [key, { ...agent, empName: employeeName }]
    })
    return Object.fromEntries(leaders)
  },
})
