/*
 * Checks the rules of punching: the distance to a place, the reason a tap is turned down, the
 * label of the button and the fields that are sent. Times and positions are passed in, so no phone
 * or clock is involved.
 */
import { expect, test } from 'vitest'
import { isInRange, labelOf, obstacle, punchForm, type WorkAttendanceMessage } from './punch-rules'

/**
 * Degrees per metre along a great circle, with the same earth radius that the rules use.
 */
const metre = 180 / Math.PI / 6_371_229
const office = { lng: '104', lat: '60', range: 100 }

// At 60° a degree of longitude is half as long as at the equator: 200.8 metres become 100.4, which
// rounds to 100 and is in range, while 201.2 become 100.6 and round to 101.
test.each([
  [0, 100.4, true],
  [0, -100.6, false],
  [200.8, 0, true],
  [-201.2, 0, false],
])('%d equator metres east and %d north of a place at 60° is in range: %s', (east, north, expected) => {
  expect(isInRange({ longitude: 104 + east * metre, latitude: 60 + north * metre }, [office])).toBe(expected)
})

const shift = { workShift: '09:00:00', closingTime: '17:30:00', address: [office] }

// Being out of range is looked at first, so a finished day reads differently there. With only one
// of the shift's two times nobody may leave; with neither, the clock-out is open at any hour.
test.each<[WorkAttendanceMessage, boolean, string, string | undefined]>([
  [{ clockType: 2 }, false, '08:00:00', '获取考勤位置失败'],
  [{ ...shift, clockType: 2 }, false, '08:00:00', '超出管理员打卡范围'],
  [{ ...shift, clockType: 0 }, false, '19:00:00', '已完成今日考勤'],
  [{ ...shift, clockType: 0 }, true, '19:00:00', '您完成今日的考勤'],
  [{ ...shift, clockType: 2, CannotClockIn: 1 }, true, '08:00:00', '已完成今日考勤'],
  [{ ...shift, clockType: 5 }, true, '14:00:00', undefined],
  [{ ...shift, clockType: 3 }, true, '17:29:59', '未到打卡时间'],
  [{ ...shift, clockType: 3 }, true, '17:30:00', undefined],
  [{ clockType: 3, closingTime: '17:30:00' }, true, '18:00:00', '未到打卡时间'],
  [{ clockType: 3 }, true, '03:00:00', undefined],
  [{ ...shift, clockType: 3, babyMom: 1 }, false, '10:00:00', undefined],
  [{ clockType: 9, babyMom: 1 }, false, '10:00:00', ''],
  [{ clockType: 9 }, true, '10:00:00', '未到打卡时间'],
])('%j, in range %s, at %s: %s', (state, inRange, time, expected) => {
  expect(obstacle(state, inRange, time)).toBe(expected)
})

test('a state that is not known has a label of its own under the baby-mom rule', () => {
  expect([{}, { clockType: 9, babyMom: 1 }, { clockType: 0 }].map(labelOf)).toEqual(['超出打卡范围', '打卡成功', '已完成今日考勤'])
})

/**
 * The month has two digits but the day has none added, as `punchForm` takes it from `getDate()`.
 */
const now = '2026-03-5 09:02:07'
// On a rest day, state 1, the punch goes out as 2 with both times set to now. A shift of "1"
// leaves the times as they came, and so does a missing half.
test.each<[WorkAttendanceMessage, object]>([
  [
    { ...shift, clockType: 4 },
    { workShift: '2026-03-5 09:00:00', closingTime: '2026-03-5 17:30:00', clockType: 4, address: JSON.stringify([office]) },
  ],
  [
    { ...shift, address: undefined, clockType: 1 },
    { workShift: now, closingTime: now, clockType: 2 },
  ],
  [{ clockType: 3 }, { workShift: now, closingTime: now, clockType: 3 }],
  [
    { workShift: '1', closingTime: '17:30:00' },
    { workShift: '1', closingTime: '17:30:00' },
  ],
  [{ closingTime: '17:30:00' }, { closingTime: '17:30:00' }],
])('%j is punched as %j', (state, expected) => {
  // A date and time without an offset is read as local time, so the day is the 5th in whichever
  // zone this runs.
  const form = punchForm(state, { longitude: 104, latitude: 30 }, new Date('2026-03-05T09:02:07'))
  expect(form).toEqual({ ...expected, punchTheClockTime: '09:02:07', lng: 104, lat: 30 })
})
