/*
 * Seeds the main agent's leaves in three stages, each reading what the one before has made. The
 * stories become applications, the leaves are rebuilt from the applications of the kind, and the
 * waiting leaves get a to-do. States are not written by hand: `follow` derives them just as it
 * does for real calls, so a new story needs nothing but its outcomes.
 */
import { applicationStates, stepStates, todoStates } from '../../../../src/api/codes/approvals'
import { leaveStates, leaveTreats } from '../../../../src/api/codes/attendance'
import { applications, applicationsOf, draftOf } from '../../../common/approvals/applications'
import { decided, type Draft } from '../../../common/approvals/examples'
import { todoKinds, todos } from '../../../common/approvals/todos'
import { employees } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { addDays, dayText, timeText } from '../../../core'
import { follow, leaveAskedBy, leaveFiling, leaves, leavesOf, type Leave, type LeaveTerms, type Treat } from './leaves'

/**
 * Each entry brings a fresh draft to one outcome. One step state is enough for a decision, as the
 * kind 休假 has a single step.
 */
const outcomes = {
  waits: (draft: Draft) => draft,
  passed: (draft: Draft) => decided(draft, [stepStates.passed]),
  refused: (draft: Draft) => decided(draft, [stepStates.refused]),
  cancelled: (draft: Draft): Draft => ({ ...draft, status: applicationStates.cancelled }),
}
type Outcome = keyof typeof outcomes

/** The main agent's leaves, one in each state. `from` is counted from today; the next ten days stay free. */
const stories: { from: number; days: number; remarks: string; request: Outcome; later?: [Treat, Outcome] }[] = [
  { from: -70, days: 2, remarks: '感冒发烧', request: 'passed', later: [leaveTreats.change, 'refused'] },
  { from: -60, days: 4, remarks: '陪父母旅行', request: 'passed', later: [leaveTreats.revocation, 'passed'] },
  { from: -50, days: 4, remarks: '回老家探亲', request: 'passed', later: [leaveTreats.revocation, 'cancelled'] },
  { from: -40, days: 1, remarks: '办理证件', request: 'cancelled' },
  { from: -30, days: 2, remarks: '朋友婚礼', request: 'refused' },
  { from: -16, days: 3, remarks: '搬家', request: 'passed', later: [leaveTreats.change, 'passed'] },
  { from: 42, days: 3, remarks: '参加培训', request: 'passed', later: [leaveTreats.change, 'waits'] },
  { from: 33, days: 4, remarks: '家中装修', request: 'passed', later: [leaveTreats.revocation, 'waits'] },
  { from: 21, days: 5, remarks: '带孩子出游', request: 'passed' },
  { from: 14, days: 2, remarks: '体检', request: 'passed' },
  { from: 28, days: 1, remarks: '家长会', request: 'waits' },
]

applications.seedMore('attendance', ({ now, empty }) =>
  (empty ? [] : stories).flatMap(({ from, days, remarks, request, later }, index) => {
    // Counts from the first day of the leave: with `from` -70, `day(0)` is 70 days ago and
    // `day(1)` 69.
    const day = (add: number) => dayText(addDays(now, from + add))
    // The types go round through 1 to 4, so index 5 gets type 2. `days - 1` makes the last day
    // part of the leave.
    const terms = { leaveType: (index % 4) + 1, startTime: day(0), endTime: day(days - 1), remarks, files: [] }
    // At least five days before the leave starts, and in the past even for a coming one: `from` 42
    // at index 6 gives min(37, -7), so it was asked 7 days ago.
    const asked = Math.min(from - 5, index - 13)
    const filed = (treat: Treat, about: LeaveTerms, ago: number) =>
      draftOf('休假', employees.the(mainAgent), leaveFiling(treat, about), timeText(addDays(now, ago)))
    const first = outcomes[request](filed(leaveTreats.request, terms, asked))
    if (!later) return [first]
    const [treat, outcome] = later
    // A change gives up the last day: 3 days from -16 end at -15 instead of -14. A story with a
    // change therefore needs at least 2 days.
    const wanted = treat === leaveTreats.change ? { ...terms, endTime: day(days - 2) } : { ...terms, remarks: '行程有变' }
    // What follows is filed a day after the request, with the same first day, by which the leaves
    // below are matched.
    return [first, outcomes[outcome](filed(treat, wanted, asked + 1))]
  }),
)

/** Every application of the kind has its leave. */
leaves.seed(() => {
  const made: Omit<Leave, 'id'>[] = []
  for (const one of applicationsOf<LeaveTerms>('休假')) {
    // Applications carry no id of a leave, so the applicant and the first day have to identify it.
    // A change that moved the first day would not be matched.
    const asked = made.find(({ employeeId, startTime }) => employeeId === one.applyEmployeeId && startTime === one.about.startTime)
    // The request has to come before its change or revocation; one that finds no leave would be
    // turned into a leave of its own.
    if (asked && one.treat !== leaveTreats.request) follow(asked, one)
    else made.push(leaveAskedBy(one))
  }
  return made
})

todos.seedMore('leaves', () =>
  leavesOf(mainAgent)
    .filter((one) => one.status === leaveStates.waiting)
    .map(({ id, startTime }) => ({
      employeeId: mainAgent,
      type: todoKinds.leave,
      content: '查看请假审批进度',
      pagePath: `/pages/index/components/leave/leaveInfo?id=${id}`,
      importance: 'C',
      timeLimitDate: startTime,
      timeLimit: '00:00',
      complete: todoStates.open,
      about: id,
    })),
)
