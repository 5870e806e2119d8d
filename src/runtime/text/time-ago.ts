import dayjs from 'dayjs'

const steps: [seconds: number, unit: string, most: number][] = [
  [7 * 86_400, '周前', 4],
  [86_400, '天前', 6],
  [3600, '小时前', 23],
  [60, '分钟前', 59],
]

/** "刚刚", "5分钟前", "3天前", after five weeks the date; "" for the future. Times are in seconds since 1970. */
export function timeAgo(seconds: number, now = Date.now() / 1000): string {
  const age = now - seconds
  if (age < 0) return ''
  if (age < 60) return '刚刚'
  const step = steps.find(([length]) => age >= length)!
  const count = Math.floor(age / step[0])
  return count <= step[2] ? `${count}${step[1]}` : dayjs(seconds * 1000).format('YYYY-MM-DD')
}
