import { own } from '@/runtime/own'
import type { Value } from '@/runtime/text/values'

/** One day of one employee. States come as numbers or as digits. */
export interface AttendanceDayRecord {
  date: string | null
  shiftTime?: string | null
  shiftStatus?: Value
  shiftFaceImage?: string | null
  closingTime?: string | null
  closingStatus?: Value
  closingFaceImage?: string | null
  vacationName?: string | null
  makeUpStatus?: Value
}

interface PunchTag {
  text: string
  look?: 'gold' | 'red'
  /** The kind of make-up that mends it. */
  abnormalType?: number
}

const shiftTags: Record<string, PunchTag> = {
  1: { text: '正常' },
  2: { text: '迟到', look: 'gold', abnormalType: 2 },
  3: { text: '旷工', look: 'red', abnormalType: 3 },
  4: { text: '未打卡', look: 'gold', abnormalType: 4 },
  5: { text: '休假' },
}
const closingTags: Record<string, PunchTag> = { 1: { text: '正常' }, 4: { text: '早退', look: 'red', abnormalType: 5 } }

export const shiftTag = ({ shiftStatus }: AttendanceDayRecord): PunchTag | undefined => own(shiftTags, String(shiftStatus))

export const closingTag = ({ closingStatus, vacationName }: AttendanceDayRecord): PunchTag | undefined =>
  Number(closingStatus) === 5 ? { text: vacationName || '休假' } : own(closingTags, String(closingStatus))

/** Only a day that was worked from its beginning to its end has one. */
export function dotOf(day: AttendanceDayRecord): 'normal' | 'abnormal' | undefined {
  const [shift, closing] = [Number(day.shiftStatus), Number(day.closingStatus)]
  if (![1, 2, 3, 4].includes(shift) || ![1, 4].includes(closing)) return undefined
  return shift === 1 && closing === 1 ? 'normal' : 'abnormal'
}
