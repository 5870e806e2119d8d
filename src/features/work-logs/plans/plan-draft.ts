/*
 * Holds a plan while its form is filled in and turns it into what is sent. A draft comes from
 * `emptyPlan` or `editedPlan`, is changed in place by `setRepeat` and `setTime`, and leaves
 * through `planToSend`. It keeps each time twice, as the stored field and as the text of its row,
 * so both must change together. The kind of repeat has to be set before a time, since it decides
 * which fields the time goes to.
 */
import type { Code } from '@/api/codes/code'
import { logTypes, repeats, seriesStates } from '@/api/codes/work-logs'
import { joined, momentText } from '@/runtime/text/values'
import { importanceList, planRemindList, planRepeatList, textOf } from '../log-form-options'
import { dayOf, type LogFields, type Occurrence } from '../occurrence'
import { endsTooEarly, pickedMoment, pickedText, planTimes } from '../time-texts'
import type { DayAndTime } from '../wheels'

/** A plan while it is filled in, with its start and end as their rows show them. */
type PlanDraft = LogFields & { startTime: string; endTime: string }

export const emptyPlan = (): PlanDraft => ({
  logType: logTypes.plan,
  logRemindTimeSingle: '',
  logSignState: false,
  startTime: '',
  endTime: '',
})

/** Without `asSeries`, one date becomes a plan that doesn't repeat. */
export function editedPlan(occurrence: Occurrence, asSeries: boolean): PlanDraft {
  const { actualTime, employeeTodoLog: plan } = occurrence
  const [startTime, endTime] = planTimes(occurrence, asSeries)
  if (asSeries) return { ...plan, startTime, endTime }
  // A daily plan's end of 10:00 on 20 May becomes "2026-05-20 10:00"; without an end only the day
  // is left.
  const logTimeSingleEnd =
    plan.logTimeType === repeats.once ? plan.logTimeSingleEnd : joined([dayOf(actualTime), plan.logTimeNoSingleEnd], ' ')
  return { ...plan, startTime, endTime, logTimeType: repeats.once, logTimeSingleStart: actualTime, logTimeSingleEnd }
}

/**
 * A picked day means something else under another kind, so days and rows are emptied. An empty row
 * also keeps `setTime` from comparing with a time left from before.
 */
export function setRepeat(plan: PlanDraft, kind: Code<typeof repeats>): void {
  Object.assign(plan, {
    logTimeType: kind,
    logRemindTimeType: kind,
    startTime: '',
    endTime: '',
    logTimeWeek: undefined,
    logTimeMonth: undefined,
  })
}

/** Answers why the time can't be taken. A plan that repeats has one day, which both rows show. */
export function setTime(plan: PlanDraft, edge: 'Start' | 'End', picked: DayAndTime): string | undefined {
  const single = plan.logTimeType === repeats.once
  const field = single ? 'logTimeSingle' : 'logTimeNoSingle'
  // Brings stored values into the form of `candidate`, as they are compared as text: "T" would
  // sort after a space, and seconds would make 09:00:00 later than 09:00.
  const stored = (of: 'Start' | 'End') => (single ? momentText(plan[`${field}${of}`]) : (plan[`${field}${of}`] ?? '').slice(0, 5))
  const candidate = single ? pickedMoment(picked) : picked.time
  const [row, otherRow, other] =
    edge === 'Start' ? (['startTime', 'endTime', 'End'] as const) : (['endTime', 'startTime', 'Start'] as const)
  // Leaves the plan untouched when refused. Equal start and end are accepted.
  if (plan[otherRow] && (edge === 'Start' ? candidate > stored(other) : candidate < stored(other))) return endsTooEarly

  Object.assign(plan, {
    [`${field}${edge}`]: candidate,
    [row]: pickedText(picked),
    logTimeWeek: picked.day.extra,
    logTimeMonth: picked.day.extra,
  })
  // The day just picked replaces that of the other row, whose time stays.
  if (!single && plan[otherRow]) plan[otherRow] = pickedText({ day: picked.day, time: stored(other) })
  return undefined
}

/** The texts of its rows travel with a plan. */
export const planToSend = (plan: PlanDraft, createBy: number | '') => ({
  ...plan,
  importantance: textOf(importanceList, plan.importantLevel),
  logTimeTypeName: textOf(planRepeatList, plan.logTimeType),
  logsRemindTimeType: textOf(planRemindList, plan.remindAdvance),
  createBy,
  logStatus: seriesStates.running,
})
