/*
 * Puts the form's draft through its changes without a screen. Apart from one test on the list of
 * dates, a draft is built empty, from a copied log or from a published occurrence, altered as a
 * user would, and then read back as draft, warning text or body to be sent. The changes work on
 * the draft in place, so the order of calls within a test matters. Agency time counts too: the
 * expectations hold while it stands after 09:59 on 20 May 2026 and no later than 14:00 on 21 May.
 */
import { expect, test } from 'vitest'
import { mainCity } from '@/api/codes/places'
import { logTypes, repeats, ruleTypes } from '@/api/codes/work-logs'
import { couldSubmit, creationBody, updateBody } from '../bodies'
import { copiedDraft, editedDraft, emptyDraft, type LogDraft } from '../log-draft'
import { getDates, weekTimeList, type Kind } from '../log-form-options'
import type { Occurrence, WorkLog } from '../occurrence'
import type { Member, MemberRule } from '../participants'
import * as change from './changes'

const date = (value: string, time: string) => ({ day: { value, label: value }, time })
/**
 * The week wheel runs from 7 down to 1, so its first entry is Sunday and carries 7 as its extra.
 */
const sunday = (time: string) => ({ day: weekTimeList[0]!, time })
const publisher = { createBy: 7, cityId: mainCity }

function filled(kind: Kind): LogDraft {
  const draft = emptyDraft(kind)
  Object.assign(draft.log, { logName: '例会', logLocation: '锦江店' })
  // The kind of time has to come first, because choosing it empties both the time and the
  // reminder.
  change.logTimeTypeChange(draft, 2)
  // An end equal to the start passes, since timeConfirm refuses an earlier one alone.
  change.timeConfirm(draft, { ...sunday('12:30'), end: '12:30' })
  change.warnTimeConfirm(draft, sunday('13:00'))
  change.setHeads(draft, [{ id: 7, name: '周明远' }])
  draft.rules = kind === '经营会' ? [] : [{ type: ruleTypes.newcomers, joinWeeks: 1 }]
  return draft
}

const weekly: WorkLog = {
  id: 2,
  logType: logTypes.meeting,
  logName: '例会',
  logTimeType: repeats.weekly,
  logTimeWeek: 7,
  logTimeNoSingleStart: '09:30',
  logTimeNoSingleEnd: '10:00',
  logRemindTimeType: 2,
  logRemindTimeWeek: 7,
  logRemindTimeNoSingle: '09:00',
}
/**
 * Each call lays the given fields over a new copy of the weekly log, so a used occurrence can be
 * compared with a freshly built one.
 */
const occurrenceOf = (log: Partial<WorkLog>): Occurrence => ({
  id: 1,
  actualTime: '2026-05-24T09:30:00',
  endState: 1,
  employeeTodoLog: { ...weekly, ...log },
})
const member = (rule: Partial<MemberRule>) => ({ name: '李思琪', employeeTodoLogParticipant: rule }) as Member

test('the dates run down to today without a gap at the end of a month', () => {
  // Days are counted from the 31st itself: +179 comes first, +1 gives 1 February and +0 stays on
  // 31 January, which makes 180 entries.
  const dates = getDates(new Date('2026-01-31T00:00:05')).map(({ value }) => value)
  expect([dates.length, ...dates.slice(-2)]).toEqual([180, '2026/02/01', '2026/01/31'])
})

test('the day’s number goes into all four fields, and a second try sends one rule for the stores', () => {
  const draft = filled('经营会')
  // The first body is thrown away. If building it left the stores' rule in the draft, the second
  // would carry two and fail on the array's length.
  creationBody(draft, publisher)
  expect(creationBody(draft, publisher)).toMatchObject({
    employeeTodoLog: { customMeetingType: 1, logTimeWeek: 7, logTimeMonth: 7, logRemindTimeWeek: 7, logRemindTimeMonth: 7 },
    employeeTodoLogParticipant: [{ type: 5 }],
  })
  // A change between two kinds of meeting keeps the log, so this fails if the earlier bodies left
  // their customMeetingType behind in it.
  change.logTypeChange(draft, '会议')
  expect(creationBody(draft, publisher).employeeTodoLog.customMeetingType).toBeUndefined()
})

/**
 * These are the four amounts that deductionRows marks as required, and "0" counts as filled in.
 */
const amounts = { aloneRoleVacation: '1', shopRoleVacation: '0', aloneRoleAbsent: '3', shopRoleAbsent: '9' }
const signing = (deductions: LogDraft['deductions']) => (draft: LogDraft) =>
  Object.assign(draft, { deductions, log: { ...draft.log, logSignState: 1 } })

// A filled meeting can be published as it stands, as the row with the same kind shows. Another
// kind of meeting empties the rules, while an activity starts from a fresh draft that keeps the
// name, content and heads but no time.
test.each<[string, Kind, (draft: LogDraft) => unknown, boolean]>([
  ['a business meeting without a place', '经营会', (draft) => (draft.log.logLocation = ''), true],
  ['a training without a place', '培训会', (draft) => (draft.log.logLocation = ''), false],
  ['sign-in with the four amounts', '会议', signing(amounts), true],
  ['sign-in with those for lateness alone', '会议', signing({ aloneLate: '1', shopLate: '1' }), false],
  ['the same kind chosen again', '会议', (draft) => change.logTypeChange(draft, '会议'), true],
  ['another kind, whose participants are gone', '会议', (draft) => change.logTypeChange(draft, '培训会'), false],
  ['a weekly time on what has become an activity', '会议', (draft) => change.logTypeChange(draft, '活动'), false],
])('can be published: %s', (_, kind, alter, possible) => {
  const draft = filled(kind)
  alter(draft)
  expect(couldSubmit(draft)).toBe(possible)
})

test('another kind of reminder empties a meeting’s time, but not an activity’s days', () => {
  const meeting = filled('会议')
  // The draft is weekly already, so choosing 2 again keeps the time; 3 differs and empties it, and
  // the meeting's logTimeType follows.
  change.logsRemindTimeTypeChange(meeting, 2)
  expect(meeting.logsTime).toBe('每周天  12:30 至 12:30')
  change.logsRemindTimeTypeChange(meeting, 3)
  expect(meeting).toMatchObject({ logsTime: '', log: { logTimeType: 3, logRemindTimeType: 3 } })

  const activity = emptyDraft('活动')
  // An activity's days are always dates, so its logTimeType stays 1 while the reminder alone
  // becomes weekly.
  change.logsRemindTimeTypeChange(activity, 2)
  // The days are compared as text, which works because the year comes first and month and day have
  // two digits.
  expect(change.activityTimeConfirm(activity, ['2026/06/02', '2026/06/01'])).toBe('结束时间不能早于开始时间')
  change.activityTimeConfirm(activity, ['2026/06/01', '2026/06/02'])
  expect(creationBody(activity, publisher)).toEqual({
    employeeTodoLog: expect.objectContaining({
      logTimeType: 1,
      logRemindTimeType: 2,
      logTimeSingleStart: '2026-06-01 00:00:00',
      logTimeSingleEnd: '2026-06-02 23:59:59',
    }),
    deptDtos: [],
    employeeTodoLogParticipant: [],
  })
})

test('a late single reminder warns and is taken; an end before the start is not', () => {
  const draft = emptyDraft('会议')
  // The end is checked before anything is written, so the refused time leaves logsTime empty.
  expect(change.timeConfirm(draft, { ...date('2026/06/01', '12:30'), end: '12:29' })).toBe('结束时间不能早于开始时间')
  expect(draft.logsTime).toBe('')
  change.timeConfirm(draft, { ...date('2026/06/01', '12:30'), end: '13:00' })
  // A reminder at the very minute of the start counts as late, yet it is stored before the warning
  // is returned. Moving the start to 12:31 then settles it.
  expect(change.warnTimeConfirm(draft, date('2026/06/01', '12:30'))).toBe('日志提醒时间不得晚于日志开始时间')
  expect(draft.log.logRemindTimeSingle).toBe('2026-06-01 12:30')
  expect(change.timeConfirm(draft, { ...date('2026/06/01', '12:31'), end: '13:00' })).toBeUndefined()
  // Weekly times aren't compared, so 18:00 passes although the meeting starts at 12:30.
  expect(change.warnTimeConfirm(filled('会议'), sunday('18:00'))).toBeUndefined()
})

test('a copied business meeting is one for the stores again, and carries no old deductions', () => {
  const copy = copiedDraft({ ...weekly, customMeetingType: 1, employeeTodoLogDonate: { aloneLate: 5 } })
  copy.deductions = { aloneLate: 7 }
  const body = creationBody(copy, publisher)
  expect(body).toMatchObject({ employeeTodoLogParticipant: [{ type: 5 }], employeeTodoLogDonate: { aloneLate: 7 } })
  // The old amounts came inside the log itself, so the log that is sent must be searched as well
  // as the deductions beside it.
  expect(JSON.stringify(body.employeeTodoLog)).not.toContain('aloneLate')
})

test('a single reminder of an activity goes out with its time of day, too', () => {
  const draft = emptyDraft('活动')
  // With no kind chosen yet, the pick makes the reminder single. That branch leaves
  // logRemindTimeNoSingle unset, so the 08:45 expected below has to be added by creationBody.
  change.warnTimeConfirm(draft, date('2026/06/01', '08:45'))
  expect(creationBody(draft, publisher).employeeTodoLog).toMatchObject({
    logRemindTimeSingle: '2026-06-01 08:45',
    logRemindTimeNoSingle: '08:45',
  })
})

test('a copy of a meeting that is over has no time, and a new one can’t lie in the past', () => {
  const single = (day: string): WorkLog => ({
    ...weekly,
    logTimeType: repeats.once,
    logTimeSingleStart: `${day}T14:00:00`,
    logTimeSingleEnd: `${day}T15:00:00`,
    logRemindTimeType: 1,
    logRemindTimeSingle: `${day}T09:30:00`,
  })
  expect(copiedDraft(single('2026-05-19'))).toMatchObject({ logsTime: '', reminders: [{ text: '' }], log: { logRemindTimeSingle: '' } })
  const draft = copiedDraft(single('2026-05-21'))
  expect(draft.logsTime).toContain('2026-05-21 14:00')
  // The refusal comes before any write, so the time copied from the log is still there afterwards.
  expect(change.timeConfirm(draft, { ...date('2026/05/20', '09:59'), end: '11:00' })).toBe('会议时间不能早于当前时间')
  expect(draft.logsTime).toContain('2026-05-21 14:00')
})

test('a punch point and no punch exclude one another', () => {
  const draft = emptyDraft('会议')
  change.punchChange(draft, 'isNoNeedClock', true)
  expect(change.punchChange(draft, 'isOnWorkAddress', true)).toBe('不能同时开启打卡点和会议免打卡')
  expect(draft.log.isOnWorkAddress).toBe(0)
  // Switching off is never refused, and it is what frees the other switch.
  change.punchChange(draft, 'isNoNeedClock', false)
  change.punchChange(draft, 'isOnWorkAddress', true)
  expect(draft.log).toMatchObject({ isOnWorkAddress: 1, isNoNeedClock: 0 })
})

test('one date of a series is edited as a single meeting, on a copy', () => {
  const occurrence = occurrenceOf({})
  const draft = editedDraft(occurrence, false)
  expect(draft).toMatchObject({ locked: true, repeat: 1, logsTime: '2026-05-24 09:30 至 10:00', reminders: [{ text: '' }] })
  // Picking a reminder doesn't touch logTimeType, so the inner log still says 2 for its series
  // while the single date around it is sent as 1.
  change.warnTimeConfirm(draft, date('2026/05/23', '18:00'))
  expect(updateBody(draft, occurrence, 1).employeeTodoLogActual).toMatchObject({
    logTimeType: 1,
    employeeTodoLog: { logTimeType: 2, logTimeSingleStart: '2026-05-24T09:30:00', logTimeSingleEnd: '2026-05-24 10:00' },
  })
  // Neither the draft nor the body may write into the loaded occurrence.
  expect(occurrence).toEqual(occurrenceOf({}))
  expect(editedDraft(occurrence, true)).toMatchObject({ logsTime: '每周天 09:30 至 10:00', reminders: [{ text: '每周天 09:00' }] })
})

test('rules that are read back are told apart by their ids', () => {
  // Both posts have the same name and both directors the same roleId, so deptId with postId, and
  // customOrHousing, must keep them apart. The repeated post(1) is dropped, and the businessStore
  // member yields no rule.
  const post = (deptId: number) => member({ type: ruleTypes.post, deptId, postId: deptId * 10, postName: '店长' })
  const director = (customOrHousing: number) => member({ type: ruleTypes.role, roleId: 54, roleName: '总监', customOrHousing })
  const members = [
    post(1),
    post(2),
    post(1),
    director(1),
    director(2),
    member({ type: ruleTypes.businessStore }),
    member({ type: ruleTypes.colleague, employeeId: 9 }),
  ]
  expect(editedDraft(occurrenceOf({ employeeTodoLogMembersList: members }), true).rules).toMatchObject([
    { postid: 10 },
    { postid: 20 },
    { roleName: '房源总监' },
    { roleName: '客源总监' },
    { employeeId: 9, name: '李思琪' },
  ])
})

test('an activity’s reminder that is chosen again keeps its place', () => {
  const log = { logType: 2, logRemindTimeType: 1, logRemindTimeSingle: '2026-05-23T09:00,2026-05-24 09:00' } as const
  const draft = editedDraft({ ...occurrenceOf(log), deptIds: ['-1', '3'], deptDtos: [{ deptId: 3, name: '锦江店' }] }, false)
  change.warnTimeConfirm(draft, date('2026/05/25', '10:00'), 0)
  // The moments are joined in row order, not sorted, so the 25th stays ahead of the 24th.
  expect(draft.log.logRemindTimeSingle).toBe('2026-05-25 10:00,2026-05-24 09:00')
  // The "-1" among deptIds puts the entry for all departments in front of the named ones.
  expect(draft.depts.map(({ deptId }) => deptId)).toEqual([-1, 3])
})

test('a copy is a plain meeting to fill in, and is sent as the kind it was', () => {
  const draft = copiedDraft({ ...weekly, customMeetingType: 2, employeeTodoLogDonate: amounts, meetingHeads: [{ id: 7, name: '周明远' }] })
  // A copy writes Sunday as 日, where an edited series has 天.
  expect(draft).toMatchObject({ kind: '会议', logsTime: '每周日 09:30 至 10:00', reminders: [{ text: '每周日 09:00' }] })
  // The training's customMeetingType travels along in the copied log although the draft's kind is
  // now 会议. The heads stay, but participants and deductions start empty.
  expect(creationBody(draft, publisher)).toEqual({
    employeeTodoLog: expect.objectContaining({ customMeetingType: 2, meetingHeadIds: [7] }),
    employeeTodoLogParticipant: [],
    employeeTodoLogDonate: {},
  })
})
