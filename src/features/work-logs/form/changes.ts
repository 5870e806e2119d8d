import { flags } from '@/api/codes/flags'
import { repeats } from '@/api/codes/work-logs'
import type { EmployeeChoice } from '@/controls/pickers/people/employees'
import { agencyNow } from '@/runtime/text/agency-time'
import { momentText } from '@/runtime/text/values'
import { emptyDraft, headNames, type LogDraft } from '../log-draft'
import type { Kind } from '../log-form-options'
import { endsTooEarly, pickedMoment, pickedText, standingReminder, startsTooEarly } from '../time-texts'
import type { DayAndTime, Standing } from '../wheels'

/** What the rows of the form do to its draft. Where a change answers a text, the user is to be told it. */
type Told = string | undefined

type Repeat = NonNullable<LogDraft['repeat']>

/** Between a meeting and an activity only name, content and heads make sense on both sides. */
export function logTypeChange(draft: LogDraft, kind: Kind): void {
  if (kind === draft.kind) return
  if (kind !== '活动' && draft.kind !== '活动') return void Object.assign(draft, { kind, rules: [] })
  const { logName, logContent, meetingHeadIds } = draft.log
  const fresh = emptyDraft(kind)
  const { heads, managerList } = draft
  Object.assign(draft, { ...fresh, heads, managerList, log: { ...fresh.log, logName, logContent, meetingHeadIds } })
}

/** A meeting's time and reminder are of one kind: another kind for either empties the time. */
export function logsRemindTimeTypeChange(draft: LogDraft, repeat: Repeat): void {
  const isActivity = draft.kind === '活动'
  if (!isActivity && repeat !== (draft.repeat ?? repeats.once)) draft.logsTime = ''
  Object.assign(draft, { repeat, reminders: [{ text: '' }] })
  Object.assign(draft.log, {
    logTimeType: isActivity ? repeats.once : repeat,
    logRemindTimeType: repeat,
    logRemindTimeSingle: '',
    logRemindTimeNoSingle: undefined,
  })
}

export function logTimeTypeChange(draft: LogDraft, repeat: Repeat): void {
  logsRemindTimeTypeChange(draft, repeat)
  draft.logsTime = ''
}

/** Until a kind is chosen the wheels offer dates, so what is picked there is single. */
function isSingle(draft: LogDraft): boolean {
  if (!draft.repeat) logsRemindTimeTypeChange(draft, repeats.once)
  return draft.repeat === repeats.once
}

function lateReminder({ log, logsTime, repeat, reminders: [reminder] }: LogDraft): Told {
  const late =
    repeat === repeats.once && logsTime && reminder?.text && momentText(log.logRemindTimeSingle) >= momentText(log.logTimeSingleStart)
  return late ? '日志提醒时间不得晚于日志开始时间' : undefined
}

export function timeConfirm(draft: LogDraft, picked: DayAndTime & { end: string }): Told {
  const { day, time, end } = picked
  if (end < time) return endsTooEarly
  if ((draft.repeat ?? repeats.once) === repeats.once && pickedMoment(picked) < momentText(agencyNow())) return startsTooEarly
  const times = isSingle(draft)
    ? { logTimeSingleStart: pickedMoment(picked), logTimeSingleEnd: pickedMoment({ day, time: end }) }
    : { logTimeNoSingleStart: time, logTimeNoSingleEnd: end }
  Object.assign(draft.log, times, { logTimeWeek: day.extra, logTimeMonth: day.extra })
  draft.logsTime = `${pickedText(picked)} 至 ${end}`
  return lateReminder(draft)
}

export function activityTimeConfirm(draft: LogDraft, [first, last]: [string, string]): Told {
  if (last < first) return endsTooEarly
  draft.logsTime = `${first} 至 ${last}`
  draft.log.logTimeSingleStart = `${first.replaceAll('/', '-')} 00:00:00`
  draft.log.logTimeSingleEnd = `${last.replaceAll('/', '-')} 23:59:59`
  return undefined
}

/** Where the wheels of a reminder stand. */
export function standingOfReminder({ repeat, log, reminders }: LogDraft, row = 0): Standing {
  const { text, moment } = reminders[row]!
  return text ? standingReminder(repeat, log, moment) : {}
}

/** Sets a row of the reminders; a meeting has only the first. */
export function warnTimeConfirm(draft: LogDraft, picked: DayAndTime, row = 0): Told {
  const single = isSingle(draft)
  draft.reminders[row] = { text: pickedText(picked), moment: single ? pickedMoment(picked) : undefined }
  if (single) draft.log.logRemindTimeSingle = draft.reminders.flatMap(({ moment }) => moment ?? []).join(',')
  else draft.log.logRemindTimeNoSingle = picked.time
  Object.assign(draft.log, { logRemindTimeWeek: picked.day.extra, logRemindTimeMonth: picked.day.extra })
  return draft.kind === '活动' ? undefined : lateReminder(draft)
}

export function setHeads(draft: LogDraft, heads: EmployeeChoice[], between?: string): void {
  draft.heads = heads
  draft.log.meetingHeadIds = heads.map(({ id }) => id)
  draft.managerList = headNames(heads, between)
}

/** A punch point at the meeting, and no punch at all, exclude one another. */
export function punchChange({ log }: LogDraft, field: 'isOnWorkAddress' | 'isNoNeedClock', on: boolean): Told {
  if (on && log[field === 'isOnWorkAddress' ? 'isNoNeedClock' : 'isOnWorkAddress'] === flags.yes) return '不能同时开启打卡点和会议免打卡'
  log[field] = on ? flags.yes : flags.no
  return undefined
}
