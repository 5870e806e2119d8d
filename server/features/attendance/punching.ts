/*
 * Takes the clock-in and the clock-out, tells the app which of them is due, and settles the day
 * before at midnight. `clockTypeOf` decides what is due both for the message shown and for the
 * punch itself, so the two agree. Results go into the attendance days through `markDay`, while
 * faults and their removal are announced as events. The outside action takes back today's records.
 */
import { html } from 'hono/html'
import { clockTypes, closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { keepFile } from '../../common/files/files'
import { colleagues, nameOf, type Employee } from '../../common/people/people'
import { metres } from '../../common/places/surroundings'
import { accounts } from '../../common/seeding/accounts'
import { addDays, answer, answerPath, dayText, emit, outside, outsideButton, passing, refuse, timeText, type Call } from '../../core'
import { limits } from '../../limits'
import { attendanceDays, attendanceOn, markDay } from './attendance-days'
import { dayOf } from './days.view'
import { dueAt, groupOf, lateness, ownGroup, placesOn, worksOn } from './groups'
import { leaveOn } from './leave/leaves'

/** The clock-in, or the clock-out. */
export type Side = 'shift' | 'closing'

export const sideNames: Record<Side, string> = { shift: '上班', closing: '下班' }

/**
 * Identifies one punch of one person; both events carry it, so whoever listens can match a mended
 * punch to its fault.
 */
export interface Punch {
  employeeId: number
  date: string
  side: Side
}

/**
 * Adds the two events to the shared list of types, so that `emit` is checked against them.
 */
declare module '../../core/events' {
  interface Events {
    /** A punch came late, so late that it counts as an absence, or not at all. */
    'attendance.irregular': Punch & { fault: keyof typeof limits.punchPenalty; now: Date }
    /** What was wrong with a punch counts no more: it was made up, or taken back. */
    'attendance.mended': Punch & { now: Date }
  }
}

/**
 * Cuts the date off, leaving a time such as 08:59:30. With two digits for each part such times
 * compare correctly as text.
 */
const timeOf = (now: Date) => timeText(now).slice(11)

/** The times that bind somebody on a day: none on a rest day, nor in a group without them. */
function shiftOf(employee: Employee, date: string): { workShift?: string; closingTime?: string } {
  const group = ownGroup(employee)
  return worksOn(group, date) ? { workShift: group.workShift, closingTime: group.closingTime } : {}
}

function clockTypeOf(employee: Employee, now: Date) {
  const date = dayText(now)
  const day = attendanceOn(employee.id, date)
  // The record comes before the calendar: whoever has clocked in on a rest day is still asked to
  // clock out.
  if (day?.shiftStatus) return day.closingStatus ? clockTypes.done : clockTypes.clockOut
  if (!worksOn(ownGroup(employee), date)) return clockTypes.restDay
  // The name of a fault is also a key of `clockTypes`, and in `clockIn` one of `shiftStates`, so
  // the names have to match in all three places.
  return clockTypes[faultNow(employee, now) ?? 'clockIn']
}

function faultNow(employee: Employee, now: Date) {
  // Without a time that is due nobody can be late, and the clock-in counts as normal.
  const workShift = dueAt(employee, dayText(now))
  return workShift ? lateness(workShift, timeOf(now)) : undefined
}

function needFace({ faceTime }: Employee): void {
  if (!faceTime) refuse('您还未录入人脸，请先录制', 100)
}

function needPlace(call: Call): void {
  const here = { longitude: call.number('lng'), latitude: call.number('lat') }
  // One place within range is enough. Distances are rounded to whole metres: with a range of 100,
  // 100.4 passes and 100.6 does not.
  const inRange = placesOn(ownGroup(call.me), call.today).some((place) => Math.round(metres(here, place)) <= place.range)
  if (!inRange && !call.me.babyMom) refuse('不在考勤范围内')
}

function clockIn({ me, today, now }: Call, photo: string): void {
  const fault = faultNow(me, now)
  markDay(me.id, today, { shiftStatus: shiftStates[fault ?? 'normal'], shiftTime: timeOf(now), shiftPhoto: photo })
  // The event goes out after the day is marked, so a listener finds the record in place.
  if (fault) emit('attendance.irregular', { employeeId: me.id, date: today, side: 'shift', fault, now })
}

function clockOut({ me, today, now }: Call, photo: string): void {
  // For a closing time of 17:30, 17:29:59 is early and 17:30:00 is not. Without a closing time the
  // comparison is with an empty text, which no time precedes, so nobody is early.
  const early = !me.babyMom && timeOf(now) < (shiftOf(me, today).closingTime ?? '')
  markDay(me.id, today, { closingStatus: closingStates[early ? 'early' : 'normal'], closingTime: timeOf(now), closingPhoto: photo })
}

/** Of the times that are sent none counts: the server's clock decides. */
answerPath('POST /user/workAttendance/punchTheClock', (call) => {
  needFace(call.me)
  if (leaveOn(call.me.id, call.today)) refuse('今日休假，无需打卡')
  const due = clockTypeOf(call.me, call.now)
  const leaving = call.number('clockType') === clockTypes.clockOut
  // When the clock-out is due, another clock-in would overwrite the first, so it is refused. On a
  // rest day a clock-in passes both checks.
  if (due === clockTypes.done || (due === clockTypes.clockOut && !leaving)) refuse('请勿重复打卡')
  if (leaving && due !== clockTypes.clockOut) refuse('请先打上班卡')
  needPlace(call)
  // The name of the file brings about a failed recognition: a picture called Blurred.jpg is
  // refused, whatever its case.
  if (/blurred/i.test(call.files[0]?.name ?? '')) refuse('人脸识别失败，请重新拍摄')
  const punch = leaving ? clockOut : clockIn
  // The picture is kept last, so a punch refused above leaves no file behind.
  punch(call, keepFile(call).url)
})

const remindedAccount = accounts.office

answer({
  findWorkAttendanceMessage({ me, today, now }) {
    needFace(me)
    const day = attendanceOn(me.id, today)
    // A leave is shown as a rest day and also sets `CannotClockIn`, in line with the refusal of a
    // punch on such a day.
    const onLeave = leaveOn(me.id, today) !== undefined
    const workAttendanceMessage = {
      clockType: onLeave ? clockTypes.restDay : clockTypeOf(me, now),
      ...shiftOf(me, today),
      top: day?.shiftTime,
      down: day?.closingTime,
      shiftStatus: day?.shiftStatus,
      address: placesOn(ownGroup(me), today).map(({ longitude, latitude, range }) => ({ lng: longitude, lat: latitude, range })),
      babyMom: me.babyMom,
      CannotClockIn: onLeave ? 1 : undefined,
    }
    return { workAttendanceMessage }
  },

  /** The to-do tab reminds one account, so that the others log in undisturbed. */
  getEmployeeWorkTime({ me, today, now }) {
    const group = groupOf(me)
    const day = attendanceOn(me.id, today)
    // Leave counts as a day off here. The clock-out is due once there is a clock-in and the
    // closing time is reached; without a closing time any hour will do.
    const working = worksOn(group, today) && !leaveOn(me.id, today)
    return {
      isLocation: me.id === remindedAccount ? 0 : 1,
      isInOn: working,
      isInOff: working && !!day?.shiftStatus && timeOf(now) >= (group?.closingTime ?? ''),
      onNum: day?.shiftStatus ? 1 : 0,
      offNum: day?.closingStatus ? 1 : 0,
    }
  },
})

/**
 * Takes a moment, not a day: midnight passes one of the day before.
 */
const recordsOf = (now: Date) => attendanceDays.where((one) => one.date === dayText(now))

/** Whoever was due and never came has been absent. */
function markAbsent(date: string, now: Date): void {
  for (const employee of colleagues()) {
    // Who has a record is left to the loop at midnight. For the others `dayOf` tells whether they
    // were due, so rest days do not become absences unless it says so.
    if (attendanceOn(employee.id, date) || dayOf(employee, date, timeText(now))?.shiftStatus !== shiftStates.absent) continue
    markDay(employee.id, date, { shiftStatus: shiftStates.absent })
    emit('attendance.irregular', { employeeId: employee.id, date, side: 'shift', fault: 'absent', now })
  }
}

passing('midnight', (now) => {
  // Runs before the loop, which therefore meets the new absences too: they have a state for the
  // clock-in, so just their clock-out is reported there.
  markAbsent(dayText(addDays(now, -1)), now)
  for (const { employeeId, date, shiftStatus, closingStatus } of recordsOf(addDays(now, -1))) {
    if (!closingStatus) emit('attendance.irregular', { employeeId, date, side: 'closing', fault: 'noPunch', now })
    // A record can lack the clock-in, for instance when just the clock-out was made up that day.
    // It is marked as missing now.
    if (shiftStatus) continue
    markDay(employeeId, date, { shiftStatus: shiftStates.missing })
    emit('attendance.irregular', { employeeId, date, side: 'shift', fault: 'noPunch', now })
  }
})

outside({
  title: '考勤',
  show(now) {
    const names = recordsOf(now).map((one) => nameOf(one.employeeId))
    return names.length
      ? html`<p>今天已打卡：${names.join('、')}</p>
          ${outsideButton('takeBackPunches', '撤回今天的打卡')}`
      : html`<p class="soft">今天还没有人打卡。</p>`
  },
  actions: {
    takeBackPunches(_, now) {
      // Emits for the clock-in alone: `clockOut` announces no fault, and a missing clock-out is
      // not reported before midnight, so today's has nothing to take back.
      for (const { id, employeeId, date } of recordsOf(now)) {
        attendanceDays.remove(id)
        emit('attendance.mended', { employeeId, date, side: 'shift', now })
      }
      return '今天的打卡已撤回'
    },
  },
})
