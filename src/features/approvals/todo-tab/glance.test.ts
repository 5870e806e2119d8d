/*
 * Checks the word for a day's activities against a fixed day, the 20th, so the results don't
 * depend on the clock.
 */
import { expect, test } from 'vitest'
import { endStates, logTypes, repeats } from '@/api/codes/work-logs'
import type { Occurrence } from '@/features/work-logs'
import { activityState } from './glance'

const activity = (from: string, to: string, endState: number = endStates.open): Occurrence => ({
  id: 1,
  actualTime: `${from}T00:00:00`,
  endState,
  employeeTodoLog: {
    id: 2,
    logType: logTypes.activity,
    logName: '推广周',
    logTimeType: repeats.once,
    logTimeSingleStart: `${from}T00:00:00`,
    logTimeSingleEnd: `${to}T23:59:59`,
  },
})

// The first row ends on the 20th itself and still counts as running. In the last row the end state
// outweighs dates that reach to the 24th.
test.each([
  ['进行中', [activity('2026-05-18', '2026-05-20')]],
  ['进行中', [activity('2026-05-21', '2026-05-22'), activity('2026-05-20', '2026-05-24')]],
  ['未开始', [activity('2026-05-18', '2026-05-19'), activity('2026-05-21', '2026-05-22')]],
  ['已结束', [activity('2026-05-18', '2026-05-19'), activity('2026-05-18', '2026-05-24', endStates.over)]],
])('on the 20th it says %s', (word, activities) => {
  expect(activityState(activities, '2026-05-20')).toBe(word)
})
