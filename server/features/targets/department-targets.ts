/*
 * Reads and saves what departments aim at in people and commission: cities by quarter with a
 * slogan, stores and teams by month. Saving looks up the department through headedDepartment and
 * overwrites the record of the same department and period if there is one. Reading adds the aims
 * up with total and puts the achieved figures beside them. selectDepartmentTarget does the most
 * work: it picks the months of a period, assigns them to departments and decides which departments
 * to list.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { targetPeriods } from '../../../src/api/codes/targets'
import { sum } from '../../../src/runtime/text/money'
import { childrenAt, departments, hierarchyOf, levelOf, type Department } from '../../common/departments/organisation'
import { answer, dayText, refuse } from '../../core'
import { dateIn, daysOfMonth, daysOfQuarter, quarterOf } from './periods'
import { achievedBy } from './progress'
import { departmentRow, headedDepartment, readDepartment } from './rights'
import { sentAim, sentRows } from './sent'
import { cityTargets, monthTargets, type Aim, type CityTarget, type MonthTarget } from './targets'

/** A store's targets are for a quarter, a team's for a month. */
const levelFor = (type: unknown) => (Number(type) === targetPeriods.quarter ? departmentTypes.store : departmentTypes.team)

const total = (aims: Aim[]): Aim => ({
  people: sum(...aims.map(({ people }) => people)),
  commission: sum(...aims.map(({ commission }) => commission)),
})

/**
 * An undefined deptId, as when no city is found, matches no record, so callers can pass `?.id`
 * straight in.
 */
const cityTargetOf = (deptId: number | undefined, year: number, quarter: number) =>
  cityTargets.find((one) => one.deptId === deptId && one.year === year && one.quarter === quarter)

/** What was reached counts the people and months that something was aimed at for; without any target, everybody's. */
const reachedFor = (targets: MonthTarget[], deptId: number, days: { from: string; to: string }): Aim =>
  targets.length ? total(targets.map((one) => achievedBy(one.deptId, daysOfMonth(one.month)))) : achievedBy(deptId, days)

/**
 * `type` holds the quarter itself, 1 to 4, and not a targetPeriods code as it does in monthRow.
 */
function quarterRow({ id, deptId, year, quarter, people, commission, slogan }: CityTarget) {
  const days = daysOfQuarter(year, quarter)
  const achieved = achievedBy(deptId, days)
  return {
    id,
    deptId,
    type: quarter,
    peopleNum: people,
    commissionNum: commission,
    slogan,
    startDate: days.from,
    endDate: days.to,
    sunPeopleNum: achieved.people,
    sunCommissionNum: achieved.commission,
  }
}

/**
 * A store's quarter is made of single months: the records for April, May and June each give num 2,
 * but their own first and last day. A team's month has num null.
 */
function monthRow({ id, deptId, month, people, commission }: MonthTarget) {
  const { from, to } = daysOfMonth(month)
  const kind =
    departments.get(deptId)?.deptType === departmentTypes.store
      ? { type: targetPeriods.quarter, num: quarterOf(dateIn(from)) }
      : { type: targetPeriods.month, num: null }
  return { id, deptId, ...kind, peopleTarget: people, commissionTarget: commission, startTime: from, endTime: to }
}

answer({
  getDepartmentCityTarget(call) {
    const city = levelOf(readDepartment(call).id, departmentTypes.city)
    const year = call.number('date') || call.now.getFullYear()
    const quarters = cityTargets.where((one) => one.deptId === city?.id && one.year === year)
    const { people, commission } = total(quarters)
    return { peopleNum: people, commissionNum: commission, list: quarters.map(quarterRow) }
  },

  saveDepartmentCityTarget(call) {
    // One target is saved per call. The first row is taken, and the default refuses when there is
    // none.
    const [sent = refuse('请填写目标')] = sentRows(call, 'departmentCityTarget')
    const { id: deptId } = headedDepartment(call.me, sent.deptId, departmentTypes.city)
    // Any day of the quarter will do as startDate: one in August has month index 7, and floor(7 /
    // 3) + 1 is quarter 3.
    const start = dateIn(sent.startDate)
    const [year, quarter] = [start.getFullYear(), quarterOf(start)]
    const target = { ...sentAim(sent.peopleNum, sent.commissionNum), slogan: String(sent.slogan ?? '').trim() }
    const stored = cityTargetOf(deptId, year, quarter)
    if (stored) Object.assign(stored, target)
    else cityTargets.add({ deptId, year, quarter, ...target })
  },

  /** A store's quarter or a team's month lists that department itself: that is where its head sets it. */
  selectDepartmentTarget(call) {
    const asked = readDepartment(call)
    const level = levelFor(call.text('type'))
    const start = dateIn(call.text('startDate'))
    const days = { from: dayText(start), to: dayText(dateIn(call.text('endDate'))) }
    // Months and days are compared as text, which works because both are written year first with
    // fixed widths. A month counts by its first day: a period from 2 April to 30 June takes in May
    // and June, but not April.
    const inPeriod = monthTargets
      .where(({ deptId, month }) => departments.get(deptId)?.deptType === level && `${month}-01` >= days.from && `${month}-01` <= days.to)
      .sort((one, other) => one.month.localeCompare(other.month))
    /** Each month counts where its department stood then. */
    const targetsIn = ({ id }: Department, among = inPeriod) =>
      among.filter(({ deptId, month }) => hierarchyOf(deptId, daysOfMonth(month).to).some((one) => one.id === id))
    // Rows filter this list and not inPeriod, so a month shows under a listed department only if
    // it belonged to the asked one at that time too.
    const aimed = targetsIn(asked)

    function row(department: Department) {
      const targets = targetsIn(department, aimed)
      // Without a target in the period a row carries no sunMap at all, rather than one full of
      // zeros.
      if (!targets.length) return departmentRow(department)
      const [aim, achieved] = [total(targets), reachedFor(targets, department.id, days)]
      return {
        ...departmentRow(department),
        sunMap: {
          peopleTarget: aim.people,
          commissionTarget: aim.commission,
          sunPeopleTotal: achieved.people,
          sunCommissionTotal: achieved.commission,
        },
        ...(department.deptType === level && { targetMap: targets.map(monthRow) }),
      }
    }

    const holder = levelOf(asked.id, level)
    // At store level, a city has no store over it and lists its children as of the last day, a
    // store lists itself, and a team inside a store lists nothing. The comparison is by identity,
    // so it relies on levelOf and readDepartment handing out the same object.
    const listed = !holder ? childrenAt(asked.id, days.to) : holder === asked ? [asked] : []
    const [aim, achieved] = [total(aimed), reachedFor(aimed, asked.id, days)]
    const slogan = cityTargetOf(levelOf(asked.id, departmentTypes.city)?.id, start.getFullYear(), quarterOf(start))?.slogan
    return {
      hashMapList: listed.map(row),
      totalMap: {
        peopleTarget: aim.people,
        commissionTarget: aim.commission,
        peopleTotal: achieved.people,
        commissionTotal: achieved.commission,
        ...(level === departmentTypes.store && { totalTargetMap: { slogan } }),
      },
    }
  },

  setDepartmentTarget(call) {
    // All rows are converted before the first is stored, so a refusal at a later row leaves no
    // earlier one saved. A startTime anywhere in a month is cut down to that month.
    const targets = sentRows(call, 'departmentTargetList').map((sent) => ({
      deptId: headedDepartment(call.me, sent.deptId, levelFor(sent.type)).id,
      month: dayText(dateIn(sent.startTime)).slice(0, 7),
      ...sentAim(sent.peopleTarget, sent.commissionTarget),
    }))
    if (!targets.length) refuse('请填写目标')
    for (const target of targets) {
      const stored = monthTargets.find(({ deptId, month }) => deptId === target.deptId && month === target.month)
      if (stored) Object.assign(stored, target)
      else monthTargets.add(target)
    }
  },
})
