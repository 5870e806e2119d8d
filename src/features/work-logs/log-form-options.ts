import dayjs from 'dayjs'
import { repeats, taskLevels } from '@/api/codes/work-logs'
import { agencyNow } from '@/runtime/text/agency-time'
import { dateText } from '@/runtime/text/values'

/** An entry of a wheel; that of a weekday or a day of the month carries its number. */
export interface Entry {
  value: string
  label: string
  extra?: number
}

export type Kind = '会议' | '活动' | '经营会' | '培训会'

export const typeList: { text: string; value: Kind }[] = [
  { text: '会议', value: '会议' },
  { text: '活动', value: '活动' },
  { text: '门店经营会', value: '经营会' },
  { text: '培训会', value: '培训会' },
]

export const importanceList = [
  { text: '重要紧急', value: 'A' },
  { text: '重要不紧急', value: 'B' },
  { text: '不重要不紧急', value: 'C' },
] as const

/** Levels of the parts of a task. */
export const importanceList2 = [
  { text: '非常紧急', value: taskLevels.veryUrgent },
  { text: '紧急', value: taskLevels.urgent },
  { text: '普通', value: taskLevels.normal },
] as const

export const repeatList = [
  { text: '单次', value: repeats.once },
  { text: '每周', value: repeats.weekly },
  { text: '每月', value: repeats.monthly },
] as const

export const planRepeatList = [
  { text: '不循环', value: repeats.once },
  { text: '每天', value: repeats.daily },
  { text: '每周', value: repeats.weekly },
  { text: '每月', value: repeats.monthly },
] as const

export const planRemindList = [
  { text: '开始时', value: 1 },
  { text: '前五分钟', value: 2 },
  { text: '前半小时', value: 3 },
  { text: '前两小时', value: 4 },
  { text: '前一天', value: 5 },
] as const

/** The text of a value in one of these lists; "" when it isn't there. */
export const textOf = (list: readonly { text: string; value: unknown }[], value: unknown): string =>
  list.find((one) => one.value === value)?.text ?? ''

/** "一" to "天" for 1 to 7. */
export const getWeekday = (day: number | null | undefined, sunday = '天'): string => [...'一二三四五六', sunday][(day ?? 0) - 1] ?? ''

const two = (value: number) => String(value).padStart(2, '0')
const downFrom = (high: number, low: number) => Array.from({ length: high - low + 1 }, (_, index) => high - index)
const entry = (text: string, extra?: number): Entry => ({ value: text, label: text, extra })

export const weekTimeList = downFrom(7, 1).map((day) => entry(`每周${getWeekday(day)}`, day))
const dayList = downFrom(31, 1).map((day) => entry(`每月${two(day)}日`, day))
export const hourList: Entry[] = downFrom(23, 0).map((hour) => ({ value: two(hour), label: `${two(hour)}时` }))
export const minuteList: Entry[] = downFrom(59, 0).map((minute) => ({ value: two(minute), label: `${two(minute)}分` }))

/** 180 days, the latest first and today last. */
export const getDates = (now = agencyNow()): Entry[] =>
  downFrom(179, 0).map((days) => {
    const day = dayjs(now).add(days, 'day')
    return { value: day.format('YYYY/MM/DD'), label: day.format('YYYY-MM-DD') }
  })

/** The first wheel for a kind of time. */
export function daysOfKind(kind: number | null | undefined): Entry[] {
  return kind === repeats.weekly ? weekTimeList : kind === repeats.monthly ? dayList : kind === repeats.daily ? [entry('每天')] : getDates()
}

/** "2026/05/31" */
export const dataFilter = (moment: string | null | undefined): string => dateText(moment, 'YYYY/MM/DD')

/** Independent agents lose work points, store managers and above pay. Those for lateness may stay empty. */
export const deductionRows = [
  { field: 'aloneRoleVacation', label: '独立经纪人请假扣分', placeholder: '请输入需扣工分', unit: '分', required: true },
  { field: 'shopRoleVacation', label: '店长及以上请假扣款', placeholder: '请输入金额，单位：元', unit: '元', required: true },
  { field: 'aloneLate', label: '独立经纪人迟到扣分', placeholder: '请输入迟到扣分，单位：分/每分钟', unit: '分/每分钟', required: false },
  { field: 'shopLate', label: '店长及以上迟到扣款', placeholder: '请输入迟到扣款，单位：元/每分钟', unit: '元/每分钟', required: false },
  { field: 'aloneRoleAbsent', label: '独立经纪人缺席扣分', placeholder: '请输入需扣工分', unit: '分', required: true },
  { field: 'shopRoleAbsent', label: '店长及以上缺席扣款', placeholder: '请输入金额，单位：元', unit: '元', required: true },
] as const
