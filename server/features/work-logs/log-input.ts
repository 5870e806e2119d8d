/*
 * Turns the forms for work logs into checked values that can be stored. `contentOf` settles the
 * kind of time first, reads the times that belong to it, and then adds what a plan, an activity or
 * a meeting has besides; `rulesOf` reads the invitation rules apart from that. The small readers
 * either return a value in its stored form or end the call through `refuse`. Storing is left to
 * the caller.
 */
import { flags } from '../../../src/api/codes/flags'
import { logTypes, repeats, ruleTypes, everyDepartment } from '../../../src/api/codes/work-logs'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { refuse, timeText, toDate, type Call } from '../../core'
import type { NamedRule } from './members'
import { deductionFields, type Deductions, type WorkLog } from './work-logs'

/**
 * Returns whatever `toDate` can read in the one format of `timeText`, so that moments can be
 * compared as text.
 */
function moment(text: string, missing: string): string {
  const date = toDate(text.trim())
  return Number.isNaN(date.getTime()) ? refuse(missing) : timeText(date)
}

/**
 * Keeps only hours and minutes: "09:30:00" gives "09:30", while "9:30" and "24:00" are refused.
 */
const timeOfDay = (text: string, missing: string) => (/^([01]\d|2[0-3]):[0-5]\d/.exec(text) ?? refuse(missing))[0]

/**
 * Takes whole numbers from 1 to `last`, both included; 0, fractions and NaN are refused.
 */
function between(value: number, last: number, missing: string): number {
  return Number.isInteger(value) && value >= 1 && value <= last ? value : refuse(missing)
}

const flag = (form: Call, name: string) => (form.number(name) === flags.yes ? flags.yes : flags.no)

/** Only the times of the log's own kind: forms also send what an earlier choice left. */
function timesOf(form: Call, logTimeType: WorkLog['logTimeType']) {
  const single = logTimeType === repeats.once
  const read = (edge: string) =>
    single ? moment(form.text(`logTimeSingle${edge}`), '请选择时间') : timeOfDay(form.text(`logTimeNoSingle${edge}`), '请选择时间')
  const [start, end] = [read('Start'), read('End')]
  // Both are text of the same format, so comparing them follows the time. Equal ones pass; a
  // repeating log can't run past midnight, as 22:00 to 01:00 is refused.
  if (end < start) refuse('结束时间不能早于开始时间')
  // The times of the other kinds are written as undefined, not left out: an edit spreads this over
  // the old log, and a single log that becomes weekly would otherwise keep its old date.
  return {
    logTimeType,
    logTimeSingleStart: single ? start : undefined,
    logTimeSingleEnd: single ? end : undefined,
    logTimeNoSingleStart: single ? undefined : start,
    logTimeNoSingleEnd: single ? undefined : end,
    logTimeWeek: logTimeType === repeats.weekly ? between(form.number('logTimeWeek'), 7, '请选择星期') : undefined,
    logTimeMonth: logTimeType === repeats.monthly ? between(form.number('logTimeMonth'), 31, '请选择日期') : undefined,
  }
}

function remindersOf(form: Call, kind: number) {
  // The day of the week or month is checked only if a time of day was sent; without one a
  // repeating reminder stays empty.
  const time = kind === repeats.once ? '' : form.text('logRemindTimeNoSingle')
  const moments = kind === repeats.once ? form.list('logRemindTimeSingle') : []
  return {
    logRemindTimeType: kind,
    logRemindTimeSingle: moments.map((one) => moment(one, '提醒时间格式错误').slice(0, 16)).join(',') || undefined,
    logRemindTimeNoSingle: time ? timeOfDay(time, '提醒时间格式错误') : undefined,
    logRemindTimeWeek: time && kind === repeats.weekly ? between(form.number('logRemindTimeWeek'), 7, '请选择提醒时间') : undefined,
    logRemindTimeMonth: time && kind === repeats.monthly ? between(form.number('logRemindTimeMonth'), 31, '请选择提醒时间') : undefined,
  }
}

function deductionsOf(typed: Call): Deductions | undefined {
  // An empty field is left out, while a typed 0 is kept. Negative numbers and words both fail the
  // `>= 0` test, the latter as NaN.
  const given = deductionFields.filter((field) => typed.text(field) !== '')
  const amount = (field: string) => (Number(typed.text(field)) >= 0 ? Number(typed.text(field)) : refuse('扣款和扣分须为不小于0的数字'))
  return given.length ? Object.fromEntries(given.map((field) => [field, amount(field)])) : undefined
}

/** What a form may say of a log. With `once` it is a single one, whatever its own kind of time says. */
export function contentOf(call: Call, form: Call, logType: WorkLog['logType'], once: boolean) {
  const timeKind =
    once || logType === logTypes.activity
      ? repeats.once
      : between(form.number('logTimeType'), logType === logTypes.plan ? repeats.daily : repeats.monthly, '请选择时间类型')
  // The last three are defaults: a meeting writes its own over them, so `common` has to be spread
  // first.
  const common = {
    logName: form.need('logName', '请输入名称'),
    logContent: form.text('logContent'),
    ...timesOf(form, timeKind as WorkLog['logTimeType']),
    logLocation: '',
    logSignState: flags.no,
    heads: [call.me.id],
  } satisfies Partial<WorkLog>

  if (logType === logTypes.plan)
    return {
      ...common,
      logRemindTimeType: timeKind,
      importantLevel: (['A', 'B', 'C'] as const).find((level) => level === form.text('importantLevel')) ?? refuse('请选择重要级别'),
      remindAdvance: between(form.number('remindAdvance'), 5, '请选择提醒时间'),
    } satisfies Partial<WorkLog>

  // An activity is single but its reminder may repeat, so the kind of reminder comes from a field
  // of its own.
  if (logType === logTypes.activity)
    return {
      ...common,
      ...remindersOf(form, between(form.number('logRemindTimeType'), 3, '请选择提醒时间')),
      isNoNeedClock: flag(form, 'isNoNeedClock'),
      activityTemplate: form.text('activityTemplate') || undefined,
      activityHorseRaceLamp: form.text('activityHorseRaceLamp'),
      deptIds: call
        .records('deptDtos')
        .map((dept) => dept.number('deptId'))
        .filter((id) => id === everyDepartment || departments.get(id)),
    } satisfies Partial<WorkLog>

  // Ids without an employee drop out silently; the meeting is refused only if no head is left.
  const heads = form.list('meetingHeadIds').flatMap((id) => employees.get(id)?.id ?? [])
  if (!heads.length) refuse('请选择会议负责人')
  if (flag(form, 'isOnWorkAddress') && flag(form, 'isNoNeedClock')) refuse('不能同时开启打卡点和会议免打卡')
  return {
    ...common,
    ...remindersOf(form, timeKind),
    heads,
    logLocation: form.text('logLocation'),
    longitude: form.number('longitude') || undefined,
    latitude: form.number('latitude') || undefined,
    logSignState: flag(form, 'logSignState'),
    isOnWorkAddress: flag(form, 'isOnWorkAddress'),
    isNoNeedClock: flag(form, 'isNoNeedClock'),
    deductions: deductionsOf(call.inner(call.data.employeeTodoLogDonate)),
  } satisfies Partial<WorkLog>
}

/** A post comes in as `postid`, and goes out as `postId`. */
export const rulesOf = (call: Call): NamedRule[] =>
  call.records('employeeTodoLogParticipant').map((rule): NamedRule => {
    const need = (name: string) => Number(rule.need(name))
    switch (rule.number('type')) {
      case ruleTypes.post:
        return { type: ruleTypes.post, postId: need('postid'), deptId: need('deptId') }
      case ruleTypes.role:
        return {
          type: ruleTypes.role,
          roleId: need('roleId'),
          roleName: rule.text('roleName') || rule.text('name'),
          customOrHousing: rule.number('customOrHousing') || undefined,
        }
      case ruleTypes.store:
        return { type: ruleTypes.store, storeDeptId: need('storeDeptId') }
      case ruleTypes.newcomers:
        return { type: ruleTypes.newcomers, joinWeeks: between(rule.number('joinWeeks'), 3, '入职时间须在三周内') }
      case ruleTypes.businessStore:
        // No store is read here: `completed` drops this rule and puts in those that name one.
        return { type: ruleTypes.businessStore }
      case ruleTypes.colleague:
        return { type: ruleTypes.colleague, employeeId: need('employeeId') }
      default:
        return refuse('参会名单格式错误')
    }
  })
