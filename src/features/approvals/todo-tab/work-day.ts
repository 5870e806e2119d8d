/*
 * Loads what the to-do tab shows for a span of days and sorts it into meetings and activities.
 * Both loaders show a failure as a toast and then throw it on, so that the caller can show its own
 * error state and offer another try.
 */
import { api, messageOf } from '@/api'
import type { Code } from '@/api/codes/code'
import { logTypes, planLists, repeats } from '@/api/codes/work-logs'
import { dayOf, whole, type Occurrence } from '@/features/work-logs'
import { toast } from '@/runtime/questions/notices'

/** Meetings and activities between two days, both included. */
export async function loadLogs(from: string, to = from): Promise<Occurrence[]> {
  try {
    // Without `to`, the span is one day, from its first second to its last.
    return whole((await api.getTodoLog({ logType: '', start: `${from} 00:00:00`, end: `${to} 23:59:59` })).data)
  } catch (error) {
    toast(`请求日志失败${messageOf(error, '')}`)
    throw error
  }
}

/** Plans between two days: the open ones first, then those that are done. */
export async function loadPlans(from: string, to = from): Promise<Occurrence[]> {
  const load = async (status: Code<typeof planLists>) => (await api.getPlans({ status, start: from, end: to })).data ?? []
  try {
    // Both lists are asked for at once, and one failure fails the whole load, so half a list never
    // passes for a complete one.
    const [open, done] = await Promise.all([load(planLists.open), load(planLists.done)])
    // The answer is grouped by day; this flattens it into one list of plans.
    return [...open, ...done].flatMap((day) => whole(day.employeeTodoLogActualList))
  } catch (error) {
    toast(messageOf(error))
    throw error
  }
}

export const meetingsOf = (logs: Occurrence[]) => logs.filter((one) => one.employeeTodoLog.logType === logTypes.meeting)
export const activitiesOf = (logs: Occurrence[]) => logs.filter((one) => one.employeeTodoLog.logType === logTypes.activity)

/** The first and the last. */
export const daysOfActivity = ({ actualTime, employeeTodoLog: log }: Occurrence): [first: string, last: string] =>
  log.logTimeType === repeats.once ? [dayOf(log.logTimeSingleStart), dayOf(log.logTimeSingleEnd)] : [dayOf(actualTime), dayOf(actualTime)]
