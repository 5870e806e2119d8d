import { clockTypes, shiftAsItCame } from '@/api/codes/attendance'
import { own } from '@/runtime/own'
import type { Point } from '@/runtime/places/points'
import { isRough, roughText } from '@/runtime/places/rough'
import { dateText } from '@/runtime/text/values'

interface PunchPlace {
  lng: number | string | null
  lat: number | string | null
  /** Metres. */
  range: number | string | null
}

/** Today's state. What else the server puts in goes back to it with the punch. */
export interface WorkAttendanceMessage {
  clockType?: number | null
  /** Times of day. */
  workShift?: string | number | null
  closingTime?: string | null
  /** When the clock-in and the clock-out were punched. */
  top?: string | null
  down?: string | null
  shiftStatus?: number | null
  address?: PunchPlace[] | null
  /** May punch anywhere, and leave at any time. */
  babyMom?: unknown
  CannotClockIn?: unknown
}

const { done, restDay, clockIn, clockOut, late, absent } = clockTypes
const labels = {
  [done]: '已完成今日考勤',
  [restDay]: '今日休息',
  [clockIn]: '上班打卡',
  [clockOut]: '下班打卡',
  [late]: '迟到',
  [absent]: '旷工',
}
const knownLabel = ({ clockType }: WorkAttendanceMessage) => own(labels, String(clockType))

export const labelOf = (state: WorkAttendanceMessage): string => knownLabel(state) ?? (state.babyMom ? '打卡成功' : '超出打卡范围')

const metresPerDegree = (Math.PI * 6_371_229) / 180

/** Whole metres on a flat map, as the server measures. */
function distance({ longitude, latitude }: Point, place: PunchPlace): number {
  const [lng, lat] = [Number(place.lng), Number(place.lat)]
  const east = (longitude - lng) * Math.cos((((latitude + lat) / 2) * Math.PI) / 180)
  return Math.round(Math.hypot(east, lat - latitude) * metresPerDegree)
}

export const isInRange = (phone: Point, places: PunchPlace[]): boolean =>
  places.some((place) => distance(phone, place) <= Number(place.range))

/** Why a tap doesn't punch at this time of day; "" where there is nothing to say, undefined when it does punch. */
export function obstacle(
  state: WorkAttendanceMessage,
  inRange: boolean,
  time: string,
  phone: { accuracy?: number } = {},
): string | undefined {
  const { clockType, workShift, closingTime, babyMom, address } = state
  if (!inRange && !babyMom) {
    if (!address?.length) return '获取考勤位置失败'
    return clockType === done ? '已完成今日考勤' : isRough(phone) ? roughText : '超出管理员打卡范围'
  }
  if (state.CannotClockIn) return '已完成今日考勤'
  if (clockType === done) return '您完成今日的考勤'
  if (!knownLabel(state)) return babyMom ? '' : '未到打卡时间'
  if (clockType !== clockOut || babyMom) return undefined
  const mayLeave = workShift && closingTime ? time >= closingTime : !workShift && !closingTime
  return mayLeave ? undefined : '未到打卡时间'
}

export const timeOfDay = (moment: Date): string => dateText(moment, 'HH:mm:ss')

/** The fields of a punch: the whole state, with the shift's times on today's date. */
export function punchForm(state: WorkAttendanceMessage, phone: Point | undefined, now: Date): Record<string, unknown> {
  const { workShift, closingTime, clockType } = state
  const time = timeOfDay(now)
  const today = `${dateText(now, 'YYYY-MM')}-${now.getDate()}`
  const shift = (from: unknown, to: unknown) => ({ workShift: `${today} ${from}`, closingTime: `${today} ${to}` })
  const form = {
    ...state,
    ...(workShift && closingTime && Number(workShift) !== shiftAsItCame ? shift(workShift, closingTime) : {}),
    ...(!workShift && !closingTime && shift(time, time)),
    ...(clockType === restDay && { clockType: clockIn, ...shift(time, time) }),
    punchTheClockTime: time,
    lng: phone?.longitude ?? 0,
    lat: phone?.latitude ?? 0,
  }
  return Object.fromEntries(
    Object.entries(form).map(([name, value]) => [name, value && typeof value === 'object' ? JSON.stringify(value) : value]),
  )
}
