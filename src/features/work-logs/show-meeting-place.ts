import { pointIn } from '@/runtime/places/points'
import { showPlace } from '@/runtime/places/questions'
import type { WorkLog } from './occurrence'

/** False for a meeting that has no position. */
export function showMeetingPlace(log: WorkLog): boolean {
  const point = pointIn(log)
  if (point) void showPlace({ ...point, name: log.logLocation ?? '' })
  return point !== undefined
}
