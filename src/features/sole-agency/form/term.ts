import dayjs from 'dayjs'

/** Days from the first to the last, both included; "" until both are known. */
export const getSumMonth = (startTime: string, endTime: string): number | '' =>
  startTime && endTime ? dayjs(endTime).diff(startTime, 'day') + 1 : ''

const tooShort = '时间设置错误，合同期限需大于10天！'

/** What speaks against a term, if anything does. */
export function termFault(startTime: string, endTime: string): string | undefined {
  const days = getSumMonth(startTime, endTime)
  if (days === '' || days > 10) return undefined
  return days < 0 ? `代理结束时间不能在代理开始时间之前！${tooShort}` : tooShort
}
