/*
 * Turns a stored date of a work log into what the client reads, always as seen by the caller.
 * `view` gives the short form, with his own answer and what he can do now; `detailView` builds on
 * it and adds the rules, the members with their answers, the store heads and the departments.
 * Nothing is stored here: whether a date is over or open for signing in is worked out from the
 * moment of the call.
 */
import { flags } from '../../../src/api/codes/flags'
import { arrivals, endStates, joinAnswers, logTypes, ruleTypes, seriesStates, everyDepartment } from '../../../src/api/codes/work-logs'
import { deptName } from '../../common/departments/organisation'
import { employees, headOf, nameOf } from '../../common/people/people'
import type { Call } from '../../core'
import { postsOf } from './posts'
import { answerOf, endOf, logOf, signFromOf, type Occurrence, type Rule } from './work-logs'

/** Times of work logs travel with a "T". */
export const withT = (text: string | undefined) => text?.replace(' ', 'T')

export function view(occurrence: Occurrence, call: Call) {
  const log = logOf(occurrence)
  // Whatever is not taken out here goes to the client within `shown`, so a new internal field of a
  // log must be named in this line.
  const { heads, members, invitation, activityUrl, deductions, pausedAt, rules: _, deptIds: __, retired: ___, ...shown } = log
  // An invited member who has not answered gets null for `isJoin` below; for others no answer
  // means that they come.
  const mine = answerOf(occurrence, call.me.id)
  // A plan is over only once it is closed, however late it is. The rest ends by the clock: a
  // series ending at 16:00 is over on 20 May once "2026-05-20 16:00:00" is past.
  const ended = log.logType === logTypes.plan ? occurrence.endState === endStates.over : endOf(log, occurrence) < call.moment
  const signFrom = signFromOf(occurrence)
  return {
    id: occurrence.id,
    actualTime: withT(occurrence.actualTime),
    startSignTime: withT(signFrom),
    endState: ended ? endStates.over : endStates.open,
    isSign: mine.isSign ?? flags.no,
    isAbleSign: log.logSignState === flags.yes && !ended && signFrom <= call.moment ? flags.yes : flags.no,
    isJoin: mine.isJoin ?? (invitation && members.includes(call.me.id) ? null : joinAnswers.comes),
    activityUrl: activityUrl ?? '',
    activityTemplate: log.activityTemplate ?? null,
    employeeTodoLog: {
      ...shown,
      logStatus: pausedAt ? seriesStates.paused : seriesStates.running,
      logTimeSingleStart: withT(log.logTimeSingleStart),
      logTimeSingleEnd: withT(log.logTimeSingleEnd),
      logRemindTimeSingle: withT(log.logRemindTimeSingle),
      employeeTodoLogDonate: deductions ?? null,
      totalMembersNum: members.length,
      meetingHeads: heads.map((id) => ({ id, name: employees.get(id)?.name, avatarUrl: employees.get(id)?.photoUrl })),
    },
  }
}

/**
 * `members` is set to undefined so that JSON leaves it out; the names appear only where the rule
 * has the id for them.
 */
const ruleView = (rule: Rule) => ({
  ...rule,
  members: undefined,
  name: rule.employeeId ? nameOf(rule.employeeId) : undefined,
  postName: postsOf(rule.deptId).find((post) => post.id === rule.postId)?.name,
  deptName: deptName(rule.deptId) || undefined,
  storeDeptName: deptName(rule.storeDeptId) || undefined,
})

/**
 * `isLate` stays null for whoever has not signed in, so absence is not mistaken for being on time.
 * A member without a rule gets null for it.
 */
function memberView(id: number, rule: Rule | undefined, occurrence: Occurrence) {
  const employee = employees.get(id)
  const { isSign, minutesLate, isJoin, reason } = answerOf(occurrence, id)
  return {
    id,
    name: employee?.name,
    phone: employee?.phoneNumber,
    avatar: employee?.photoUrl,
    signState: isSign ?? flags.no,
    isLate: isSign ? (minutesLate ? arrivals.late : arrivals.onTime) : null,
    isVocation: isJoin === joinAnswers.onLeave ? flags.yes : flags.no,
    rejectReason: reason ?? null,
    employeeTodoLogParticipant: rule
      ? { ...ruleView(rule), joinDate: rule.type === ruleTypes.newcomers ? employee?.joinDate : undefined }
      : null,
  }
}

/**
 * A store without a head still gets its entry, with the name of the store only.
 */
function storeHeadView(rule: Rule) {
  const head = headOf(rule.storeDeptId)
  return {
    employeeId: head?.id,
    name: head?.name,
    avatar: head?.photoUrl,
    deptName: deptName(rule.storeDeptId),
    employeeTodoLogParticipant: ruleView(rule),
  }
}

/** With everybody who takes part, and the scope of an activity. */
export function detailView(occurrence: Occurrence, call: Call) {
  const { rules = [], members, deptIds } = logOf(occurrence)
  const listed = view(occurrence, call)
  // Turns the rules round, from member to rule. A second rule with the same member would replace
  // the first, but nobody stands under two.
  const ruleOf = new Map(rules.flatMap((rule) => rule.members.map((id) => [id, rule] as const)))
  return {
    ...listed,
    deptIds: deptIds?.map(String) ?? null,
    deptDtos: deptIds?.map((deptId) => ({ deptId, name: deptId === everyDepartment ? '所有部门' : deptName(deptId) })) ?? null,
    employeeTodoLog: {
      ...listed.employeeTodoLog,
      employeeTodoLogParticipant: rules.map(ruleView),
      headDtos: rules.filter((rule) => rule.type === ruleTypes.businessStore).map(storeHeadView),
      employeeTodoLogMembersList: members.map((id) => memberView(id, ruleOf.get(id), occurrence)),
    },
  }
}
