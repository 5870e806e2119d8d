import { endStates, joinAnswers, repeats } from '../../../src/api/codes/work-logs'
import { notify } from '../../common/chat/chat'
import { addDays, dayText, emit, passing, timeText } from '../../core'
import { limits } from '../../limits'
import { byTime, endOf, isPausedAway, logOf, occurrences, workLogs, type Occurrence, type WorkLog } from './work-logs'

export const isSeries = (log: WorkLog) => log.logTimeType !== repeats.once && !log.retired

/** A month without the day has none. */
export const repeatsOn = ({ logTimeType, logTimeWeek, logTimeMonth }: WorkLog, day: Date) =>
  logTimeType === repeats.daily ||
  (logTimeType === repeats.weekly && logTimeWeek! % 7 === day.getDay()) ||
  (logTimeType === repeats.monthly && logTimeMonth === day.getDate())

export const dateOn = (log: WorkLog, day: string): Omit<Occurrence, 'id'> => ({
  logId: log.id,
  seriesId: log.id,
  actualTime: `${day} ${log.logTimeNoSingleStart}:00`,
  endState: endStates.open,
  answers: {},
})

/** Those that were deleted or edited by themselves included. */
const datesOf = occurrences.by((one) => one.seriesId)

/** The dates that show the series as it is now. */
const ownDates = ({ id }: WorkLog) =>
  datesOf(id)
    .filter((one) => one.logId === id && !one.deleted)
    .sort(byTime)

/** The date that stands for its series in lists; after a long pause none is still to come. */
export function nextDate(log: WorkLog, now: Date): Occurrence | undefined {
  const dates = ownDates(log)
  return dates.find((one) => one.actualTime > timeText(now)) ?? dates.at(-1)
}

/** Makes what is missing as far as the calendar reaches, and further if that leaves no date to come. */
function makeDates(log: WorkLog, now: Date): void {
  const moment = timeText(now)
  const known = new Set(datesOf(log.id).map((one) => one.seriesDay ?? one.actualTime.slice(0, 10)))
  const lacksNext = () => !ownDates(log).some((one) => one.actualTime > moment)
  for (let ahead = 0; ahead <= limits.calendarDays || lacksNext(); ahead++) {
    const day = addDays(now, ahead)
    const date = dateOn(log, dayText(day))
    if (repeatsOn(log, day) && !known.has(dayText(day)) && endOf(log, date) >= moment) occurrences.add(date)
  }
}

passing('day', (now) => {
  for (const log of workLogs.where((one) => isSeries(one) && !one.pausedAt)) makeDates(log, now)
})

/** Whoever has said that he comes to a date hears what became of it. */
function tellThoseWhoCome(occurrence: Occurrence, what: string, now: Date): void {
  const [moment, { logName, createBy }] = [timeText(now), logOf(occurrence)]
  if (occurrence.actualTime <= moment) return
  const text = `您确认参加的“${logName}”（${occurrence.actualTime.slice(0, 16)}）${what}。`
  for (const [id, { isJoin }] of Object.entries(occurrence.answers))
    if (isJoin === joinAnswers.comes && Number(id) !== createBy) notify(Number(id), { title: '会议变更', text }, moment)
}

function removeDate(occurrence: Occurrence, now: Date): void {
  tellThoseWhoCome(occurrence, '已取消或改期', now)
  occurrences.remove(occurrence.id)
  emit('log.dateGone', { occurrence, now })
}

function markDeleted(occurrence: Occurrence, now: Date): void {
  tellThoseWhoCome(occurrence, '已取消', now)
  occurrence.deleted = true
  emit('log.dateGone', { occurrence, now })
}

/** What fell into a pause has not taken place. */
function dropMissed({ id }: WorkLog, now: Date): void {
  for (const one of datesOf(id).filter((date) => isPausedAway(date) && date.actualTime <= timeText(now))) removeDate(one, now)
}

export function resume(log: WorkLog, now: Date): void {
  dropMissed(log, now)
  log.pausedAt = undefined
  makeDates(log, now)
}

/** Gives one date a single log of its own. */
export function changeDate(occurrence: Occurrence, changed: Omit<WorkLog, 'id'>, now: Date): void {
  if (changed.logTimeSingleStart !== occurrence.actualTime)
    tellThoseWhoCome(occurrence, `已改到${changed.logTimeSingleStart!.slice(0, 16)}`, now)
  if (occurrence.logId === occurrence.seriesId) {
    occurrence.seriesDay = occurrence.actualTime.slice(0, 10)
    occurrence.logId = workLogs.add({ ...changed, id: undefined }).id
  } else Object.assign(workLogs.the(occurrence.logId), changed)
  const start = changed.logTimeSingleStart!
  // Who agreed to one day hasn't agreed to another.
  if (start.slice(0, 10) !== occurrence.actualTime.slice(0, 10)) {
    occurrence.answers = {}
    emit('log.dateGone', { occurrence, now })
  }
  occurrence.actualTime = start
}

/**
 * Changes a log from now on. What has begun stays as it was, and so does a date that was edited by itself. The date that
 * the editor looks at remains one of the log's, on whichever day that now falls.
 */
export function changeSeries(log: WorkLog, changed: Omit<WorkLog, 'id'>, lookedAt: Occurrence, now: Date): void {
  dropMissed(log, now)
  const moment = timeText(now)
  const dates = occurrences.where((one) => one.logId === log.id && !one.deleted)
  const begun = dates.filter((one) => one.seriesId && one.actualTime <= moment)
  if (begun.length) {
    const before = workLogs.add({ ...log, id: undefined, retired: true })
    for (const one of begun) one.logId = before.id
  }
  Object.assign(log, changed)

  for (const one of dates.filter((date) => date.logId === log.id)) {
    const { actualTime } = dateOn(log, one.actualTime.slice(0, 10))
    if (one.seriesId && repeatsOn(log, new Date(actualTime.replace(' ', 'T'))) && actualTime > moment) {
      if (actualTime !== one.actualTime) tellThoseWhoCome(one, `已改到${actualTime.slice(0, 16)}`, now)
      one.actualTime = actualTime
    } else removeDate(one, now)
  }
  if (log.logTimeType === repeats.once) log.pausedAt = undefined
  const first = begin(log, now)
  if (occurrences.get(lookedAt.id)) return
  occurrences.remove(first.id)
  occurrences.add({ ...first, id: lookedAt.id })
}

/** Puts a log into the calendar, and answers its first date. */
export function begin(log: WorkLog, now: Date): Occurrence {
  if (log.logTimeType === repeats.once)
    return occurrences.add({ logId: log.id, actualTime: log.logTimeSingleStart!, endState: endStates.open, answers: {} })
  makeDates(log, now)
  return nextDate(log, now)!
}

export function deleteDate(occurrence: Occurrence, now: Date): void {
  markDeleted(occurrence, now)
  const series = workLogs.get(occurrence.seriesId)
  if (series && isSeries(series) && !series.pausedAt) makeDates(series, now)
}

/** A plan that was done ahead of its time belongs to the past. */
export function deleteSeries(log: WorkLog, withPast: boolean, now: Date): void {
  log.retired = true
  for (const one of occurrences.where(({ logId, seriesId }) => logId === log.id || seriesId === log.id))
    if (withPast || (one.actualTime > timeText(now) && one.endState === endStates.open)) markDeleted(one, now)
}
