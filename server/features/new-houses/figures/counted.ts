/*
 * Answers four requests for new-house figures, drawn from two separate sources. The first two add
 * up the daily platform rows: they are gathered by project and date range, shared out among the
 * city's platforms and then totalled. The last two count customer reports themselves, by whether
 * the time stamp of a step begins with the asked day. Nothing is stored here, so each reply is
 * worked out anew from the tables.
 */
import { reportStates } from '../../../../src/api/codes/new-houses'
import { sum } from '../../../../src/runtime/text/money'
import { nameOf } from '../../../common/people/people'
import { answer, groupBy, newest, type Call } from '../../../core'
import {
  askedProject,
  newHouses,
  platformDaysOf,
  reports,
  subscriptionsOf,
  type NewHouse,
  type PlatformDay,
  type Report,
} from '../new-houses'
import { commissionTotal, companyOf } from '../reports/reports.view'
import { platformsOf } from './entered'

/**
 * Dates compare as text, both bounds included, which works only because they are padded:
 * '2026-05-09' sorts before '2026-05-21'. Without an end day '9999' stands in, which sorts after
 * them all.
 */
function daysOf(projects: NewHouse[], call: Call): PlatformDay[] {
  const [from, to] = [call.day('startDate'), call.day('endDate') || '9999']
  return projects.flatMap(({ id }) => platformDaysOf(id).filter(({ date }) => date >= from && date <= to))
}

/**
 * The empty default lets a caller pass the result of a failed lookup and get zeros back.
 */
const totals = (days: PlatformDay[] = []) => ({
  visitCount: days.reduce((total, one) => total + one.visitCount, 0),
  dealCount: days.reduce((total, one) => total + one.dealCount, 0),
})

/**
 * Starts from the city's platforms, not from the rows, so a platform without figures still
 * appears, with an empty `own`.
 */
const byPlatform = (cityId: number, days: PlatformDay[]) =>
  platformsOf(cityId).map(({ id, name }) => ({ id, platformName: name, own: days.filter((one) => one.newHousePlatformId === id) }))

/** When a report took each of the steps that today's sheet counts. */
const moments = {
  report: (one: Report) => one.submitTime,
  // An empty string starts with no day, so a report that ended as invalid drops out of the count
  // although it may carry a feedback time. The next two steps leave out their own negative outcome
  // in the same way.
  effective: (one: Report) => (one.status === reportStates.invalid ? '' : one.feedbackTime),
  visit: (one: Report) => (one.status === reportStates.notVisited ? '' : one.confirmVisitTime),
  deal: (one: Report) => (one.status === reportStates.notInterested ? '' : one.confirmIntentionTime),
}

/**
 * The day is a prefix of the stamp: '2026-05-21' matches '2026-05-21 10:00:00'. `all` spans the
 * project's whole city and `own` is the part of it that belongs to the project.
 */
function ofTheDay(step: keyof typeof moments, call: Call) {
  const { id, cityId } = askedProject(call)
  const day = call.day('date') || call.today
  const all = reports.where((one) => !one.hidden && one.cityId === cityId && moments[step](one).startsWith(day))
  return { all, own: all.filter((one) => one.newHouseId === id) }
}

/**
 * One report can hold several subscriptions, so the price is the sum over them.
 */
const todayRow = (report: Report) => ({
  reportId: report.id,
  agentName: nameOf(report.employeeId),
  newHouseName: newHouses.get(report.newHouseId)?.name,
  company: companyOf(report.employeeId),
  visitTime: report.confirmVisitTime,
  totalPrice: sum(...subscriptionsOf(report.id).map(({ totalPrice }) => totalPrice)),
  commissionTotal: commissionTotal(report),
})

answer({
  getNewHousePlatFormData(call) {
    const project = askedProject(call)
    const days = daysOf([project], call)
    return {
      platformData: byPlatform(project.cityId, days).map(({ platformName, own }) => {
        const { visitCount, dealCount } = totals(own)
        return { platformName, visisCountTotal: visitCount, dealCountTotal: dealCount }
      }),
      dayData: [...groupBy(days, (one) => one.date)]
        .map(([date, rows]) => ({ date, updateTime: rows[0]!.submitTime, name: nameOf(rows[0]!.employeeId), ...totals(rows) }))
        .sort(newest('date')),
    }
  },

  getVisualDataForLine(call) {
    // Without a project id the chart covers all projects of the caller's city.
    const projects = call.number('newHouseId') ? [askedProject(call)] : newHouses.where((one) => one.cityId === call.cityId)
    const days = daysOf(projects, call)
    // One sorted list of dates is shared by all platforms, so that their lines have the same
    // points.
    const dates = [...new Set(days.map(({ date }) => date))].sort()
    const all = byPlatform(call.cityId, days)
    return {
      platformName: all.map(({ platformName }) => platformName),
      pieData: all.map(({ platformName, own }) => ({ platformName, ...totals(own) })),
      lineData: all.map(({ platformName, own }) => {
        const byDate = groupBy(own, (one) => one.date)
        // A date on which this platform has no rows becomes a point with zeros, not a gap.
        return dates.map((date) => ({ platformName, date, ...totals(byDate.get(date)) }))
      }),
      groupList: all.map(({ id, own }) =>
        [...groupBy(own, (one) => one.newHouseId)].map(([newHouseId, rows]) => ({
          name: newHouses.get(newHouseId)?.name,
          newHousePlatformId: id,
          ...totals(rows),
        })),
      ),
    }
  },

  /** `visitCount1` is the project's, `visitCount` the whole city's. */
  getTodayNewHouseData(call) {
    const [report, effective, visit, deal] = [
      ofTheDay('report', call),
      ofTheDay('effective', call),
      ofTheDay('visit', call),
      ofTheDay('deal', call),
    ]
    return {
      reportCount1: report.own.length,
      reportCount: report.all.length,
      effectiveCount1: effective.own.length,
      effectiveCount: effective.all.length,
      visitCount1: visit.own.length,
      visitCount: visit.all.length,
      dealCount1: deal.own.length,
      dealCount: deal.all.length,
    }
  },

  getTodayNewHouseDataDetailList(call) {
    const [visits, deals] = [ofTheDay('visit', call), ofTheDay('deal', call)]
    return {
      newHouseId40: visits.own.map(todayRow),
      allNewHouse40: visits.all.map(todayRow),
      newHouseId50: deals.own.map(todayRow),
      allNewHouse50: deals.all.map(todayRow),
    }
  },
})
