/*
 * Fills the attendance table with irregular days out of the last 90 and derives an open task for
 * the main agent from them. Days without marks get no record, as a past working day without one
 * counts as normal. The task is looked up among the stored days, so it comes out empty unless they
 * are there before it.
 */
import { todoStates } from '../../../src/api/codes/approvals'
import { closingStates, madeUp, punchFaults, shiftStates } from '../../../src/api/codes/attendance'
import { todoKinds, todos } from '../../common/approvals/todos'
import { colleagues, employees, type Employee } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { addDays, dayText, picture } from '../../core'
import { attendanceDays, attendanceDaysOf, type AttendanceDay } from './attendance-days'
import { groupOf, worksOn } from './groups'

type Marks = Omit<AttendanceDay, 'id' | 'employeeId' | 'date'>

const came: Marks = { shiftStatus: shiftStates.normal, shiftTime: '08:52:10' }
const left: Marks = { closingStatus: closingStates.normal, closingTime: '18:06:41' }
const irregular: Marks[] = [
  { shiftStatus: shiftStates.late, shiftTime: '09:17:25', ...left },
  { shiftStatus: shiftStates.missing, ...left },
  { ...came, closingStatus: closingStates.early, closingTime: '16:45:03' },
  { shiftStatus: shiftStates.absent, shiftTime: '13:40:18', ...left },
  { shiftStatus: shiftStates.late, shiftTime: '09:04:52', ...left },
  came,
]
/** The main agent's last working days show every mark of the calendar. */
const showcase: Marks[] = [...irregular, { ...came, ...left, trip: true }, { ...came, ...left, makeUpStatus: madeUp }]

function workingDaysBefore(employee: Employee, now: Date): string[] {
  const group = groupOf(employee)
  // Counts back from yesterday, newest first, so today starts without a record and the caller's
  // index 0 is the last working day.
  const dates = Array.from({ length: 90 }, (_, ago) => dayText(addDays(now, -ago - 1)))
  return dates.filter((date) => date >= employee.joinDate && worksOn(group, date))
}

attendanceDays.seed(({ random, now, empty }) =>
  (empty ? [] : colleagues()).flatMap((employee) => {
    const photo = picture('portrait', `${employee.id}${employee.gender === '女' ? 'f' : 'm'}`)
    return workingDaysBefore(employee, now).flatMap((date, index) => {
      // For the main agent index 0 to 7 take the showcase in order; from 8 on the lookup is
      // undefined and he has the same 8 percent chance as his colleagues.
      const marks = (employee.id === mainAgent && showcase[index]) || (random.chance(0.08) && random.pick(irregular))
      if (!marks) return []
      // A punch without a time, such as a missing clock-in, gets no photo either.
      return { employeeId: employee.id, date, ...marks, shiftPhoto: marks.shiftTime && photo, closingPhoto: marks.closingTime && photo }
    })
  }),
)

todos.seedMore('attendance', ({ now }) => {
  const missed = attendanceDaysOf(mainAgent).find((one) => one.shiftStatus === shiftStates.missing)
  if (!missed) return []
  // With a shift from nine this reads '2026-05-18 09:00:00', whose space and colons have to be
  // encoded for the page path.
  const makeupTime = `${missed.date} ${groupOf(employees.the(mainAgent))!.workShift}`
  return [
    {
      employeeId: mainAgent,
      type: todoKinds.makeUp,
      content: `${missed.date}上班未打卡，请补卡`,
      pagePath: `/pages/index/pages/MakeUpCard?makeupTime=${encodeURIComponent(makeupTime)}&abnormalType=${punchFaults.missing}`,
      importance: 'C',
      timeLimitDate: dayText(addDays(now, 3)),
      timeLimit: '18:00',
      complete: todoStates.open,
      about: missed.id,
    },
  ]
})
