import type { Code } from '@/api/codes/code'
import { flags } from '@/api/codes/flags'
import { repeats, ruleTypes } from '@/api/codes/work-logs'
import type { EmployeeChoice } from '@/controls/pickers/people/employees'
import { agencyNow } from '@/runtime/text/agency-time'
import { joined, momentText } from '@/runtime/text/values'
import { repeatList, type Kind } from './log-form-options'
import { dayOf, kindOf, type Deductions, type LogFields, type Occurrence, type WorkLog } from './occurrence'
import { allDepartments, isAllDepartments, rulesOfLog, type Role, type Rule, type ScopeDept } from './participants'
import { editedTime, reminderText, seriesTime, singleReminders, singleTime, slashedMoment, timesOfDay } from './time-texts'

/** A row of reminders; `moment` is what a single one is sent as. */
interface Reminder {
  text: string
  moment?: string
}

/** A meeting or an activity while it is filled in. */
export interface LogDraft {
  kind: Kind | ''
  log: LogFields
  /** The kind of a meeting's time and reminder alike, and of an activity's reminders. */
  repeat: Exclude<Code<typeof repeats>, typeof repeats.daily> | undefined
  /** One date of a series is edited: it stays single. */
  locked: boolean
  /** The time and the heads, as their rows show them. */
  logsTime: string
  managerList: string
  heads: EmployeeChoice[]
  /** Only an activity has more than one row. */
  reminders: Reminder[]
  rules: Rule[]
  deductions: Deductions
  depts: ScopeDept[]
  roles: Role[]
}

export const emptyDraft = (kind: Kind | ''): LogDraft => ({
  kind,
  log: { logRemindTimeSingle: '', meetingHeadIds: [], logSignState: false, isOnWorkAddress: flags.no, isNoNeedClock: flags.no },
  repeat: undefined,
  locked: false,
  logsTime: '',
  managerList: '',
  heads: [],
  reminders: [{ text: '' }],
  rules: [],
  deductions: {},
  depts: [],
  roles: [],
})

export const headNames = (heads: WorkLog['meetingHeads'], between = ';') =>
  joined(
    (heads ?? []).map((head) => head.name),
    between,
  )

const headsOf = ({ meetingHeads }: WorkLog): EmployeeChoice[] =>
  (meetingHeads ?? []).flatMap(({ id, name = null, avatarUrl }) => (id ? { id, name, photoUrl: avatarUrl } : []))

/** The draft has a log of its own, so that what the screen shows stays as it was loaded. */
function draftFrom(kind: Kind, log: WorkLog): LogDraft {
  const repeat = repeatList.map(({ value }) => value).find((one) => one === (kind === '活动' ? log.logRemindTimeType : log.logTimeType))
  return {
    ...emptyDraft(kind),
    log: { ...log, meetingHeadIds: (log.meetingHeads ?? []).flatMap((head) => head.id ?? []) },
    repeat,
    managerList: headNames(log.meetingHeads),
    heads: headsOf(log),
  }
}

/** Nobody could come any more: a single meeting has begun, or an activity is over. */
export function isTooLate({ kind, repeat, logsTime, log }: LogDraft): boolean {
  const last = kind === '活动' ? log.logTimeSingleEnd : repeat === repeats.once && log.logTimeSingleStart
  return logsTime !== '' && Boolean(last) && momentText(last || '') < momentText(agencyNow())
}

/**
 * A log to be published again: without its participants, deductions and scope, and without a time that is over. A business
 * meeting stays one, for it names nobody: the heads of the stores come by its kind.
 */
export function copiedDraft(log: WorkLog): LogDraft {
  const kind = kindOf(log)
  const draft = draftFrom(kind === '培训会' ? '会议' : kind, log)
  const reminder = log.logRemindTimeType === repeats.once ? slashedMoment(log.logRemindTimeSingle) : reminderText(log, '日')
  const ofMeeting = { text: log.logRemindTimeType === draft.repeat ? reminder : '', moment: log.logRemindTimeSingle ?? undefined }
  const copy: LogDraft = {
    ...draft,
    log: { ...draft.log, meetingHeads: [], employeeTodoLogDonate: undefined },
    logsTime: log.logTimeType === repeats.once ? singleTime(log) : seriesTime(log, '日'),
    reminders: draft.kind === '活动' ? remindersOf(log, draft) : [ofMeeting],
  }
  if (!isTooLate(copy)) return copy
  return { ...copy, log: { ...copy.log, logRemindTimeSingle: '' }, logsTime: '', reminders: [{ text: '' }] }
}

function remindersOf(log: WorkLog, { repeat }: LogDraft): Reminder[] {
  if (log.logRemindTimeType !== repeat) return [{ text: '' }]
  const rows = repeat === repeats.once ? singleReminders(log).map((moment) => ({ text: momentText(moment), moment })) : []
  return rows.length ? rows : [{ text: reminderText(log) }]
}

export const isForAllDepartments = ({ deptIds }: Occurrence) => String(deptIds).split(',').includes('-1')

function scopeOf(occurrence: Occurrence, rules: Rule[]): Pick<LogDraft, 'depts' | 'roles'> {
  const named = (occurrence.deptDtos ?? []).filter((dept) => !isAllDepartments(dept))
  return {
    depts: isForAllDepartments(occurrence) ? [allDepartments, ...named] : named,
    roles: rules
      .filter((rule) => rule.type === ruleTypes.role)
      .map(({ roleId, roleName = null, customOrHousing }) => ({ id: roleId!, name: roleName, customOrHousing })),
  }
}

/** A published log to be edited. Without `asSeries`, one date of a series becomes a single meeting. */
export function editedDraft(occurrence: Occurrence, asSeries: boolean): LogDraft {
  const { actualTime, employeeTodoLog: log } = occurrence
  const draft = draftFrom(kindOf(log), log)
  const rules = rulesOfLog(log)
  Object.assign(draft, { logsTime: editedTime(log), reminders: remindersOf(log, draft) })
  if (draft.kind === '活动') return { ...draft, ...scopeOf(occurrence, rules) }

  Object.assign(draft, { rules, deductions: { ...log.employeeTodoLogDonate } })
  if (asSeries || log.logTimeType === repeats.once) return draft
  const day = dayOf(actualTime)
  return {
    ...draft,
    log: { ...draft.log, logTimeSingleStart: actualTime, logTimeSingleEnd: joined([day, log.logTimeNoSingleEnd], ' ') },
    repeat: repeats.once,
    locked: true,
    logsTime: `${day} ${timesOfDay(log)}`,
    reminders: [{ text: '' }],
  }
}
