import { isGiven } from '@/runtime/text/values'
import type { LogDraft } from './log-draft'
import { deductionRows } from './log-form-options'
import type { Occurrence } from './occurrence'

export const hasReminder = ({ reminders }: LogDraft) => reminders.some(({ text }) => text !== '')

/** A business meeting takes place in the stores, with all who work there. */
export function couldSubmit(draft: LogDraft): boolean {
  const { kind, log, repeat, logsTime, managerList, rules, deductions } = draft
  if (!kind || !log.logName?.trim() || !logsTime || !repeat) return false
  if (kind === '活动') return true
  const priced = log.logSignState !== 1 || deductionRows.every(({ field, required }) => !required || isGiven(deductions[field]))
  const invited = kind === '经营会' || (Boolean(log.logLocation) && rules.length > 0)
  return priced && invited && managerList !== '' && hasReminder(draft)
}

const scopeOf = ({ depts, roles }: LogDraft) => ({
  deptDtos: depts.map((dept) => ({ ...dept, isChecked: true })),
  employeeTodoLogParticipant: roles.map((role) => ({ ...role, type: 2, roleId: role.id, isChecked: true })),
})

const rulesOf = ({ rules }: LogDraft) => rules.map((rule) => ({ ...rule, deptName: undefined }))

const noPlace = { logLocation: undefined, latitude: undefined, longitude: undefined }

/** For `addTodoLog`. The draft stays as it is, so a second try sends what the first did. */
export function creationBody(draft: LogDraft, publisher: { createBy: number | ''; cityId: number }) {
  const log = { ...draft.log, ...publisher, logStatus: 1 }
  if (draft.kind === '活动') return { employeeTodoLog: { ...log, logType: 2, logTimeType: 1 }, ...scopeOf(draft) }
  const business = draft.kind === '经营会'
  const customMeetingType = business ? 1 : draft.kind === '培训会' ? 2 : log.customMeetingType
  return {
    employeeTodoLog: { ...log, logType: 1, customMeetingType, ...(business && noPlace) },
    employeeTodoLogParticipant: business ? [...rulesOf(draft), { type: 5 }] : rulesOf(draft),
    employeeTodoLogDonate: draft.deductions,
  }
}

/** For `updateTodoLog`: `status` 1 changes this date, 2 its series. */
export function updateBody(draft: LogDraft, occurrence: Occurrence, status: 1 | 2) {
  const single = draft.locked && { logTimeType: 1, logRemindTimeType: 1 }
  const employeeTodoLog = { ...draft.log, ...(draft.kind !== '活动' && { employeeTodoLogDonate: draft.deductions }) }
  return {
    employeeTodoLogActual: { ...occurrence, ...single, employeeTodoLog },
    employeeTodoLogDonate: draft.deductions,
    ...(draft.kind === '活动' ? scopeOf(draft) : { employeeTodoLogParticipant: rulesOf(draft), deptDtos: [] }),
    status,
  }
}
