/*
 * Provides made-up business trips around the current day, with the texts of their states and the
 * check for which of them still stand. The dates are worked out anew at each call, so they move
 * along with the calendar.
 */
import dayjs from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'

/** The server keeps no business trips for the app: these are samples. */
export interface Trip {
  id: number
  title: string
  reason: string
  /**
   * Month and day without leading zeros, such as 5.8.
   */
  dateLabel: string
  startTime: string
  endTime: string
  status: number
}

export const tripStates = { waiting: 1, approved: 2, refused: 3, revocationWaiting: 4, revoked: 5 } as const
const { waiting, approved, refused, revocationWaiting, revoked } = tripStates

/**
 * `from` counts days from today and `span` the days from start to end, so 1 and 3 run from
 * tomorrow to the fourth day from now. The label lies two days before today, or before the start
 * of a past trip: -9 gives -11. Ids follow the order here, from 1.
 */
const samples = [
  { reason: '西昌门店培训', from: 1, span: 3, status: waiting },
  { reason: '外地项目考察', from: 7, span: 4, status: approved },
  { reason: '参加房交会', from: -9, span: 1, status: refused },
  { reason: '陪客户异地看房', from: 14, span: 5, status: revocationWaiting },
  { reason: '总部述职', from: -20, span: 2, status: revoked },
]

/** One of each status, on days around today. */
export const sampleTrips = (): Trip[] =>
  samples.map(({ reason, from, span, status }, index) => ({
    id: index + 1,
    status,
    title: '我提交的出差（示例）',
    reason,
    dateLabel: dayjs(agencyNow())
      .add(Math.min(from, 0) - 2, 'day')
      .format('M.D'),
    startTime: dayjs(agencyNow()).add(from, 'day').format('YYYY-MM-DD'),
    endTime: dayjs(agencyNow())
      .add(from + span, 'day')
      .format('YYYY-MM-DD'),
  }))

const statusTexts: Record<number, string> = {
  [waiting]: '处理中',
  [approved]: '审批通过',
  [refused]: '审批拒绝',
  [revocationWaiting]: '撤销审批中',
  [revoked]: '已撤销',
}
/**
 * The `!` holds as long as each state in `tripStates` has its text above.
 */
export const tripStatus = ({ status }: Trip): string => statusTexts[status]!

/** It can still be changed or taken back. */
export const isStanding = ({ status }: Trip): boolean => status === waiting || status === approved

export const unchangeable = '示例记录不能修改'
