/** What the to-do tab says beside the name, by the hour. */
export function greeting(now: Date): string {
  const hour = now.getHours()
  if (hour < 7) return '夜深了,早点休息'
  if (hour < 11) return '元气满满的一天开始啦！'
  return hour < 23 ? '客户至上、诚信为本、求真务实、拼搏创新！' : '早点休息,注意身体！'
}
