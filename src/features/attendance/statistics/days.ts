import { closingStates, punchFaults, shiftStates } from '@/api/codes/attendance'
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
  [shiftStates.normal]: { text: '正常' },
  [shiftStates.late]: { text: '迟到', look: 'gold', abnormalType: punchFaults.late },
  [shiftStates.absent]: { text: '旷工', look: 'red', abnormalType: punchFaults.absent },
  [shiftStates.missing]: { text: '未打卡', look: 'gold', abnormalType: punchFaults.missing },
  [shiftStates.leave]: { text: '休假' },
}
const closingTags: Record<string, PunchTag> = {
  [closingStates.normal]: { text: '正常' },
  [closingStates.early]: { text: '早退', look: 'red', abnormalType: punchFaults.clockOut },
}

export const shiftTag = ({ shiftStatus }: AttendanceDayRecord): PunchTag | undefined => own(shiftTags, String(shiftStatus))

export const closingTag = ({ closingStatus, vacationName }: AttendanceDayRecord): PunchTag | undefined =>
  Number(closingStatus) === closingStates.leave ? { text: vacationName || '休假' } : own(closingTags, String(closingStatus))

/** What its tag calls the fault that a make-up mends. */
export const faultText = (abnormalType: number): string =>
  [shiftTags, closingTags].flatMap((tags) => Object.values(tags)).find((tag) => tag.abnormalType === abnormalType)?.text ?? ''

/** Only a day that was worked from its beginning to its end has one. */
export function dotOf(day: AttendanceDayRecord): 'normal' | 'abnormal' | undefined {
  const [shift, closing] = [shiftTag(day), own(closingTags, String(day.closingStatus))]
  if (!shift || !closing || Number(day.shiftStatus) === shiftStates.leave) return undefined
  return shift.abnormalType || closing.abnormalType ? 'abnormal' : 'normal'
}
