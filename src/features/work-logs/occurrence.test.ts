/*
 * Checks when an employee is asked about a meeting and how a plan's delay is worded. `occurrence`
 * builds each case, and the clock is passed in, so no result depends on the day of the run.
 * Date-times come with "T" or a space, as both forms must compare alike.
 */
import { expect, test } from 'vitest'
import { joinAnswers, logTypes, repeats } from '@/api/codes/work-logs'
import { isReminderDue, overdue, type Occurrence, type WorkLog } from './occurrence'

/** A Wednesday. */
const now = new Date('2026-05-20T09:00:30')
/**
 * Without overrides this is an open, unanswered meeting held once; `log` replaces fields of the
 * log, `more` those of the date.
 */
const occurrence = (log: Partial<WorkLog>, more: Partial<Occurrence> = {}): Occurrence => ({
  id: 1,
  actualTime: '2026-05-20T10:00:00',
  endState: 1,
  isJoin: null,
  employeeTodoLog: { id: 2, logType: logTypes.meeting, logName: '启动会', logTimeType: repeats.once, ...log },
  ...more,
})

const start = { logTimeSingleStart: '2026-05-20T10:00:00' }
/**
 * `now` is weekday 3 at 09:00. A weekly reminder is due only after its minute has passed, a
 * monthly one already within it.
 */
const weekly = { logTimeType: 2, logRemindTimeWeek: 3, logRemindTimeNoSingle: '08:59', logTimeNoSingleStart: '10:00' } as const
const monthly = { logTimeType: 3, logRemindTimeMonth: 20, logRemindTimeNoSingle: '09:00', logTimeNoSingleStart: '10:00' } as const
const invited = occurrence({ ...start, logRemindTimeSingle: '2026-05-20 08:00:00' })

test.each<[string, Occurrence, boolean]>([
  ['a single meeting after its reminder', invited, true],
  ['before its reminder', occurrence({ ...start, logRemindTimeSingle: '2026-05-20T09:30:00' }), false],
  ['after the first of two reminders', occurrence({ ...start, logRemindTimeSingle: '2026-05-20 08:00:00,2026-05-20 09:30:00' }), true],
  [
    'once it has begun',
    occurrence({ ...start, logTimeSingleStart: '2026-05-20 09:00:00', logRemindTimeSingle: '2026-05-20 08:00:00' }),
    false,
  ],
  ['a weekly one after its minute', occurrence(weekly), true],
  ['a weekly one in its minute', occurrence({ ...weekly, logRemindTimeNoSingle: '09:00' }), false],
  ['a weekly one on another day', occurrence({ ...weekly, logRemindTimeWeek: 4 }), false],
  ['a monthly one in its minute', occurrence(monthly), true],
  ['what was answered', { ...invited, isJoin: joinAnswers.onLeave }, false],
  ['what has ended', { ...invited, endState: 0 }, false],
  ['an activity', occurrence({ ...invited.employeeTodoLog, logType: logTypes.activity }), false],
])('asks whether one comes: %s', (_, one, due) => {
  expect(isReminderDue(one, now)).toBe(due)
})

test('Sunday is 0 or 7', () => {
  const sunday = new Date('2026-05-24T09:30:00')
  // 0 % 7 and 7 % 7 both give the 0 of `getDay()`, 1 doesn't.
  expect([0, 7, 1].map((logRemindTimeWeek) => isReminderDue(occurrence({ ...weekly, logRemindTimeWeek }), sunday))).toEqual([
    true,
    true,
    false,
  ])
})

// Hours are floored: 30 seconds before the end gives -1 and no text, 30.5 minutes after it gives
// 0, and 26 hours give 1 day and 2 hours.
test.each([
  ['2026-05-20T09:01:00', ''],
  ['2026-05-20T08:30:00', '已超时：0天0小时'],
  ['2026-05-19 07:00:00', '已超时：1天2小时'],
])('a plan until %s', (logTimeSingleEnd, text) => {
  expect(overdue(occurrence({ logType: logTypes.plan, logTimeSingleEnd }), now)).toBe(text)
  // The same end split up as for a weekly plan: 07:00 stays in the log, its day comes from
  // `actualTime`.
  const repeated = { logType: 3, logTimeType: 2, logTimeNoSingleEnd: logTimeSingleEnd.slice(11, 16) } as const
  expect(overdue(occurrence(repeated, { actualTime: logTimeSingleEnd }), now)).toBe(text)
})
