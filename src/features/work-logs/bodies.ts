/*
 * Decides whether a draft of a work log is complete and builds the bodies that create or change
 * it. The kind of the draft steers everything: an activity is described by departments and roles,
 * a meeting by rules and deductions. The builders copy the draft by spreading and never write to
 * it. In these copies the order matters, since what is spread later overrides what came before.
 */
import type { Code } from '@/api/codes/code'
import { flags } from '@/api/codes/flags'
import { extents, logTypes, meetingTypes, repeats, ruleTypes, seriesStates } from '@/api/codes/work-logs'
import { isGiven } from '@/runtime/text/values'
import type { LogDraft } from './log-draft'
import { deductionRows } from './log-form-options'
import { timeOf, type Occurrence } from './occurrence'

export const hasReminder = ({ reminders }: LogDraft) => reminders.some(({ text }) => text !== '')

/** A business meeting takes place in the stores, with all who work there. */
export function couldSubmit(draft: LogDraft): boolean {
  const { kind, log, repeat, logsTime, managerList, rules, deductions } = draft
  // Asked of every kind; a name of mere spaces counts as none.
  if (!kind || !log.logName?.trim() || !logsTime || !repeat) return false
  // An activity is done here: place, people, deductions and reminders are asked of meetings only.
  if (kind === '活动') return true
  // Deductions matter only with sign-in switched on, and then only the required rows must be
  // filled.
  const priced = log.logSignState !== flags.yes || deductionRows.every(({ field, required }) => !required || isGiven(deductions[field]))
  const invited = kind === '经营会' || (Boolean(log.logLocation) && rules.length > 0)
  return priced && invited && managerList !== '' && hasReminder(draft)
}

/**
 * A role's own `id` stays and is repeated as `roleId`. Each entry is marked as checked, because
 * the draft holds just the chosen ones.
 */
const scopeOf = ({ depts, roles }: LogDraft) => ({
  deptDtos: depts.map((dept) => ({ ...dept, isChecked: true })),
  employeeTodoLogParticipant: roles.map((role) => ({ ...role, type: ruleTypes.role, roleId: role.id, isChecked: true })),
})

/**
 * The name is overwritten with undefined, a value that JSON leaves out.
 */
const rulesOf = ({ rules }: LogDraft) => rules.map((rule) => ({ ...rule, deptName: undefined }))

const noPlace = { logLocation: undefined, latitude: undefined, longitude: undefined }

/** For `addTodoLog`. The draft stays as it is, so a second try sends what the first did. */
export function creationBody(draft: LogDraft, publisher: { createBy: number | ''; cityId: number }) {
  const log = { ...draft.log, ...publisher, logStatus: seriesStates.running }
  if (draft.kind === '活动') {
    // The last reminder that has a moment, and only for an activity that happens once: `flatMap`
    // drops those without, so of A, none, B it is B. Otherwise the draft's own time is kept.
    const lastReminder = draft.repeat === repeats.once && draft.reminders.flatMap(({ moment }) => moment ?? []).at(-1)
    const logRemindTimeNoSingle = lastReminder ? timeOf(lastReminder) : log.logRemindTimeNoSingle
    return {
      employeeTodoLog: { ...log, logType: logTypes.activity, logTimeType: repeats.once, logRemindTimeNoSingle },
      ...scopeOf(draft),
    }
  }
  const business = draft.kind === '经营会'
  // Only two kinds have a fixed type. Any other meeting keeps the one in the draft.
  const customMeetingType = business ? meetingTypes.business : draft.kind === '培训会' ? meetingTypes.training : log.customMeetingType
  // `noPlace` comes after the log, so a place left over from another kind doesn't go along. For
  // other kinds false is spread, which adds nothing.
  return {
    employeeTodoLog: { ...log, logType: logTypes.meeting, customMeetingType, ...(business && noPlace) },
    employeeTodoLogParticipant: business ? [...rulesOf(draft), { type: ruleTypes.businessStore }] : rulesOf(draft),
    employeeTodoLogDonate: draft.deductions,
  }
}

/** For `updateTodoLog`, which changes this date or its series. */
export function updateBody(draft: LogDraft, occurrence: Occurrence, status: Code<typeof extents>) {
  // A locked draft is sent as a single date: both fields become `once`, overriding those of the
  // occurrence they are spread over.
  const single = draft.locked && { logTimeType: repeats.once, logRemindTimeType: repeats.once }
  // For a meeting the deductions go twice, inside the log and beside it. An activity has them only
  // beside it.
  const employeeTodoLog = { ...draft.log, ...(draft.kind !== '活动' && { employeeTodoLogDonate: draft.deductions }) }
  return {
    employeeTodoLogActual: { ...occurrence, ...single, employeeTodoLog },
    employeeTodoLogDonate: draft.deductions,
    ...(draft.kind === '活动' ? scopeOf(draft) : { employeeTodoLogParticipant: rulesOf(draft), deptDtos: [] }),
    status,
  }
}
