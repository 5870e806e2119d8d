/*
 * Runs `meetingAction` through a table of cases at fixed moments of one day. Each case changes a
 * few fields of a meeting that can be signed from 09:30 and lasts from 10:00 to 11:00.
 */
import { expect, test } from 'vitest'
import { flags } from '@/api/codes/flags'
import { joinAnswers } from '@/api/codes/work-logs'
import type { Occurrence, WorkLog } from '@/features/work-logs'
import { meetingAction } from './meetings'

/** A Wednesday. */
const today = '2026-05-20'
/**
 * The base case takes place once; the repeating ones below are derived from it.
 */
const log = {
  id: 2,
  logType: 1,
  logName: '复盘会',
  logTimeType: 1,
  logTimeSingleStart: `${today}T10:00:00`,
  logTimeSingleEnd: `${today}T11:00:00`,
  logSignState: 1,
} as const
/**
 * Week day 3 matches the Wednesday above, and the repeating meeting takes its hours from the
 * fields without a date.
 */
const weekly = { ...log, logTimeType: 2, logTimeWeek: 3, logTimeNoSingleStart: '10:00', logTimeNoSingleEnd: '11:00' } as const
/**
 * Day 20 matches the date; the week day inherited from `weekly` plays no part here.
 */
const monthly = { ...weekly, logTimeType: 3, logTimeMonth: 20 } as const

interface Case {
  at?: string
  past?: boolean
  meeting?: Partial<Occurrence>
  is?: WorkLog
  shows: ReturnType<typeof meetingAction>
}

// Both ends of the signing time belong to it, hence the pairs one second apart. Cases without `at`
// run at 08:00, before signing opens, so that something other than the hour decides.
test.each<Case>([
  { at: '09:29:59', shows: 'askLeave' },
  { at: '09:30:00', shows: 'sign' },
  { at: '11:00:00', shows: 'sign' },
  { at: '11:00:01', shows: 'askLeave' },
  { at: '10:30:00', is: weekly, shows: 'sign' },
  { at: '10:30:00', is: { ...weekly, logTimeWeek: 4 }, shows: 'askLeave' },
  { at: '10:30:00', is: weekly, meeting: { actualTime: '2026-05-27T10:00:00', startSignTime: '2026-05-27T09:30:00' }, shows: 'askLeave' },
  { at: '10:30:00', is: monthly, shows: 'sign' },
  { at: '10:30:00', is: { ...monthly, logTimeMonth: 21 }, shows: 'askLeave' },
  { meeting: { isAbleSign: 1 }, shows: 'sign' },
  // Who has asked for leave can still come.
  { at: '09:45:00', meeting: { isJoin: joinAnswers.leaveAsked }, shows: 'sign' },
  { meeting: { isJoin: joinAnswers.leaveAsked }, shows: 'leaveAsked' },
  { meeting: { isJoin: joinAnswers.onLeave }, shows: 'onLeave' },
  { at: '09:45:00', meeting: { isSign: 1, isJoin: joinAnswers.leaveAsked }, shows: 'signed' },
  { at: '09:45:00', is: { ...log, logSignState: flags.no }, shows: 'none' },
  { at: '09:45:00', past: true, shows: 'ended' },
  { at: '09:45:00', meeting: { endState: 0 }, shows: 'ended' },
])('$at $meeting → $shows', ({ at = '08:00:00', past = false, meeting, is = log, shows }) => {
  // `meeting` is spread last, so a case can override any default above it.
  const occurrence: Occurrence = {
    id: 1,
    actualTime: `${today}T10:00:00`,
    startSignTime: `${today}T09:30:00`,
    endState: 1,
    isJoin: null,
    employeeTodoLog: is,
    ...meeting,
  }
  expect(meetingAction(occurrence, past, new Date(`${today}T${at}`))).toBe(shows)
})
