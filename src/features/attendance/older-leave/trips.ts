import dayjs from 'dayjs'

/** The server keeps no business trips for the app: these are samples. */
export interface Trip {
  id: number
  title: string
  reason: string
  dateLabel: string
  startTime: string
  endTime: string
  /** 1 waiting, 2 approved, 3 refused, 4 revocation waiting, 5 revoked */
  status: number
}

const samples = [
  { reason: '西昌门店培训', from: 1, span: 3 },
  { reason: '外地项目考察', from: 7, span: 4 },
  { reason: '参加房交会', from: -9, span: 1 },
  { reason: '陪客户异地看房', from: 14, span: 5 },
  { reason: '总部述职', from: -20, span: 2 },
]

/** One of each status, on days around today. */
export const sampleTrips = (): Trip[] =>
  samples.map(({ reason, from, span }, index) => ({
    id: index + 1,
    status: index + 1,
    title: '我提交的出差（示例）',
    reason,
    dateLabel: dayjs()
      .add(Math.min(from, 0) - 2, 'day')
      .format('M.D'),
    startTime: dayjs().add(from, 'day').format('YYYY-MM-DD'),
    endTime: dayjs()
      .add(from + span, 'day')
      .format('YYYY-MM-DD'),
  }))

export const tripStatus = ({ status }: Trip): string => ['处理中', '审批通过', '审批拒绝', '撤销审批中'][status - 1] ?? '已撤销'

export const unchangeable = '示例记录不能修改'
