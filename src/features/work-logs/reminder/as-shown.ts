import { api } from '@/api'
import { repeats } from '@/api/codes/work-logs'
import { check } from '@/controls/forms/check'
import { momentText } from '@/runtime/text/values'
import { whole, type Occurrence, type WorkLog } from '../occurrence'
import { timesOfDay } from '../time-texts'

/** Of a meeting that repeats, the hours alone. */
export const shownTime = (log: WorkLog): string => (log.logTimeType === repeats.once ? momentText(log.logTimeSingleStart) : timesOfDay(log))

const termsOf = ({ employeeTodoLog: log }: Occurrence) => [shownTime(log), log.logLocation].join()

/** Nobody answers for an hour or a place that he hasn't seen: what was moved meanwhile comes into sight first. */
export async function isAsShown(meeting: Occurrence, show: (moved: Occurrence) => void): Promise<boolean> {
  const { data } = await api.getTodoLogById({ actualId: meeting.id })
  const [now] = whole<Occurrence>(data ? [data] : [])
  if (!now || termsOf(now) === termsOf(meeting)) return true
  show(now)
  return check('会议时间或地点已变更，请核对后再确认')
}
