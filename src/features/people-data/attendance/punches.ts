import { own } from '@/runtime/own'
import type { Gaps } from '@/runtime/text/values'

export type DayRecord = Gaps<Record<'url' | 'name' | 'date' | 'shiftStatus' | 'shiftTime' | 'closingStatus' | 'closingTime', string>>

interface Wording {
  text: string
  /** Follows the time of the punch. */
  timed?: true
  wrong?: true
}

const usual: Record<string, Wording> = { 正常: { text: '考勤正常', timed: true }, 休假: { text: '休假' } }
const morning: Record<string, Wording> = {
  ...usual,
  上班未打卡: { text: '上班未打卡', wrong: true },
  迟到: { text: '上班迟到', timed: true, wrong: true },
}
const evening: Record<string, Wording> = { ...usual, 下班未打卡: { text: '下班未打卡', wrong: true } }

function half(wordings: Record<string, Wording>, status?: string | null, time?: string | null) {
  const wording = own(wordings, status ?? '')
  return wording ? [{ text: `${wording.timed ? (time ?? '') : ''}${wording.text}`, wrong: !!wording.wrong }] : []
}

/** The two halves of a day, as far as there is a word for them. */
export const punchesOf = (day: DayRecord) => [
  ...half(morning, day.shiftStatus, day.shiftTime),
  ...half(evening, day.closingStatus, day.closingTime),
]
