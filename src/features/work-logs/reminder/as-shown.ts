import { api } from '@/api'
import { check } from '@/controls/forms/check'
import { whole, type Occurrence } from '../occurrence'

const termsOf = ({ actualTime, employeeTodoLog: { logTimeSingleStart, logLocation } }: Occurrence) =>
  [actualTime, logTimeSingleStart, logLocation].map((text) => text?.replace('T', ' ') ?? '').join()

/** Nobody answers for an hour or a place that he hasn't seen: what was moved meanwhile comes into sight first. */
export async function isAsShown(meeting: Occurrence, show: (moved: Occurrence) => void): Promise<boolean> {
  const { data } = await api.getTodoLogById({ actualId: meeting.id })
  const [now] = whole<Occurrence>(data ? [data] : [])
  if (!now || termsOf(now) === termsOf(meeting)) return true
  show(now)
  return check('会议时间或地点已变更，请核对后再确认')
}
