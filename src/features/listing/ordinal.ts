const digits = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九']

/** "第一次" for 1, "第二十三次" for 23; from 100 on in figures. */
export function nthTime(count: number): string {
  const tens = Math.floor(count / 10)
  const word = count > 99 ? count : `${tens > 1 ? digits[tens] : ''}${tens ? '十' : ''}${digits[count % 10]}`
  return `第${word}次`
}
