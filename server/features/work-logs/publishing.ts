/*
 * Answers the calls with which logs are published, edited, deleted, paused and listed. Adding and
 * editing go the same way: `contentOf` reads the form, `completed` adds the people, and `begin`,
 * `changeDate` or `changeSeries` puts the result into the calendar. Rights are checked before
 * anything is changed, by role for a new log and by `mustHavePublished` for an existing one. A
 * repeating log is edited and deleted either by the date or as a series, and the lists show it in
 * the same two ways.
 */
import { generalManagerRole } from '../../../src/api/codes/people'
import {
  endStates,
  extents,
  logTypes,
  meetingTypes,
  pasts,
  publisherRoles,
  repeats,
  ruleTypes,
  seriesStates,
} from '../../../src/api/codes/work-logs'
import { answer, refuse, toDate, type Call } from '../../core'
import { contentOf, rulesOf } from './log-input'
import { audienceOf, gather, storeRules, type NamedRule } from './members'
import { begin, changeDate, changeSeries, deleteDate, deleteSeries, isSeries, nextDate, repeatsOn, resume } from './series'
import { byTime, endOf, existing, logOf, mustHavePublished, occurrences, takesPlace, workLogs, type WorkLog } from './work-logs'
import { view } from './work-logs.view'

type Kind = Pick<WorkLog, 'logType' | 'customMeetingType'>

const always = [generalManagerRole, publisherRoles.deputy]

/** The roles that may publish it; everybody keeps plans. */
function publishersOf({ logType, customMeetingType }: Kind): number[] | undefined {
  // Undefined means that no role is asked for; an empty list would let nobody publish.
  if (logType === logTypes.plan) return undefined
  if (logType === logTypes.activity) return [...always, publisherRoles.activityManager]
  if (customMeetingType === meetingTypes.business) return [generalManagerRole]
  return [...always, customMeetingType === meetingTypes.training ? publisherRoles.trainer : publisherRoles.director]
}

/**
 * A log with its people. `stores` are those of a business meeting. An edit that asks for the same people as `before` keeps
 * those who were invited then: a newcomer of that day may be none any more.
 */
function completed(log: Omit<WorkLog, 'id' | 'members'>, call: Call, stores: NamedRule[], before?: WorkLog): Omit<WorkLog, 'id'> {
  if (log.logType === logTypes.plan) return { ...log, members: [log.createBy] }
  // A business store rule from the form names no store and is only a sign; those in `stores` take
  // its place.
  const rules = [...rulesOf(call).filter((rule) => rule.type !== ruleTypes.businessStore), ...stores]
  // On an edit `log` still carries the old rules with their ids, so only `members` has to be put
  // back.
  if (before && audienceOf(before, before.rules) === audienceOf(log, rules)) return { ...log, members: before.members }
  const people = gather(rules, log, call.now)
  if (log.logType === logTypes.meeting && !people.members.length) refuse('参会名单中没有在职员工')
  return { ...log, ...people }
}

/**
 * A row is the date that stands for its series, and is reported as open even if that date has
 * ended.
 */
function publishedSeries(call: Call, mine: (log: WorkLog) => boolean) {
  const day = call.day('start')
  return workLogs
    .where((log) => mine(log) && isSeries(log) && (!day || repeatsOn(log, toDate(day))))
    .flatMap((log) => nextDate(log, call.now) ?? [])
    .sort(byTime)
    .map((date) => ({ ...view(date, call), endState: endStates.open }))
}

/**
 * With a day given, what overlaps it is kept: a log from 2026-05-03 to 2026-05-05 is found for
 * 2026-05-04. An end on the day itself counts too, since "2026-05-04 10:00:00" sorts after
 * "2026-05-04".
 */
function publishedDates(call: Call, mine: (log: WorkLog) => boolean) {
  const day = call.day('start')
  return occurrences
    .where((one) => mine(logOf(one)) && takesPlace(one))
    .filter((one) => !day || (one.actualTime.slice(0, 10) <= day && endOf(logOf(one), one) >= day))
    .sort(byTime)
    .map((one) => view(one, call))
}

answer({
  /** A copy brings the `id` of its original, which is not read. */
  addTodoLog(call) {
    const form = call.inner(call.data.employeeTodoLog)
    const logType = Object.values(logTypes).find((type) => type === form.number('logType')) ?? refuse('请选择日志类型')
    const customMeetingType = Object.values(meetingTypes).find(
      (type) => logType === logTypes.meeting && type === form.number('customMeetingType'),
    )
    const publishers = publishersOf({ logType, customMeetingType })
    if (publishers && !publishers.some((role) => call.me.roleList.includes(role))) refuse('您没有发布此类日志的权限')
    const { cityId } = form
    const stores = rulesOf(call).some((rule) => rule.type === ruleTypes.businessStore) ? storeRules(cityId) : []
    const fixed = {
      logType,
      customMeetingType,
      cityId,
      createBy: call.me.id,
      invitation: logType === logTypes.meeting || undefined,
    } as const
    const log = workLogs.add(completed({ ...contentOf(call, form, logType, false), ...fixed }, call, stores))
    const first = begin(log, call.now)
    // Nobody pays for a meeting that was over before he could know of it.
    if (endOf(log, first) < call.moment) first.settled = true
  },

  /** Changes one date, or its series from now on. */
  updateTodoLog(call) {
    const sent = call.inner(call.data.employeeTodoLogActual)
    const occurrence = existing(sent.number('id'))
    const form = call.inner(sent.data.employeeTodoLog)
    const series = workLogs.get(occurrence.seriesId)
    // A single log has no series, so `once` is false for it and `log` becomes the date's own.
    const once = Boolean(series) && call.number('status') !== extents.series
    const log = series && !once ? series : logOf(occurrence)
    mustHavePublished(log, call)
    if (log.retired) refuse('已结束的日志不能修改')

    const content = contentOf(call, form, log.logType, once)
    // The stores stay those that the log already has; an edit doesn't look for new ones.
    const stores = log.rules?.filter((rule) => rule.type === ruleTypes.businessStore) ?? []
    const changed = completed({ ...log, ...content, cityId: form.number('cityId') || log.cityId }, call, stores, log)
    // A single log that stays single has its one date changed; one that begins to repeat goes to
    // `changeSeries`, like an edit of a whole series.
    if (once || (!series && changed.logTimeType === repeats.once)) changeDate(occurrence, changed, call.now)
    else changeSeries(log, changed, occurrence, call.now)
  },

  /** Dates, or series with their past or without. */
  delTodoLog(call) {
    const ids = call.list('logIds')
    if (!ids.length) refuse('请选择要删除的日志')
    if (call.number('status') === extents.series) {
      const logs = ids.map((id) => workLogs.get(id) ?? refuse('日志不存在或已删除'))
      // All are checked before the first is deleted, so that a refusal leaves every one of them in
      // place.
      for (const log of logs) mustHavePublished(log, call)
      for (const log of logs) deleteSeries(log, call.number('deleteHistory') === pasts.deleted, call.now)
    } else {
      const dates = ids.map(existing)
      for (const date of dates) mustHavePublished(logOf(date), call)
      for (const date of dates) deleteDate(date, call.now)
    }
  },

  changeTodoLogStatus(call) {
    const series = workLogs.get(existing(call.number('actualId')).seriesId)
    if (!series || !isSeries(series)) refuse('只有循环日志可以暂停或开启')
    mustHavePublished(series, call)
    // Pausing a paused series keeps the moment of the first pause. Resuming drops the dates that
    // fell into the pause and makes new ones.
    if (call.number('logStatus') === seriesStates.running) resume(series, call.now)
    else series.pausedAt ??= call.moment
  },

  /** The latest first: every date, or one row for each series. */
  getAllTodoLog(call) {
    const mine = (log: WorkLog) => log.createBy === call.me.id && log.logType === call.number('logType')
    const rows = call.number('meetingType') === extents.series ? publishedSeries(call, mine) : publishedDates(call, mine)
    return rows.filter((one) => call.text('endState') === '' || one.endState === call.number('endState')).reverse()
  },
})
