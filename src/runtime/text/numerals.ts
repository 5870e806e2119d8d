/**
 * Writes a count in everyday numerals by splitting it at 万 and spelling both halves with the same
 * function.
 */
const digits = '零一二三四五六七八九'
const places = ['', '十', '百', '千']

/** Up to 9999; a run of inner zeros is one 零. */
const belowMyriad = (count: number) =>
  [...String(count)]
    .map((digit, at, all) => digits[Number(digit)] + (digit === '0' ? '' : places[all.length - 1 - at]!))
    .join('')
    .replace(/零+/g, '零')
    .replace(/零$/, '')

/** "三", "十一", "一百零一" */
export function convertToChineseNumeral(count: number): string {
  // `belowMyriad` drops trailing zeros and would leave nothing of 0.
  if (count === 0) return '零'
  const [myriads, rest] = [Math.floor(count / 10_000), count % 10_000]
  // 100020 splits into 10 and 20; the rest is under 1000, so 零 marks the gap: 十万零二十.
  const head = myriads ? `${belowMyriad(myriads)}万${rest && rest < 1000 ? '零' : ''}` : ''
  // Only at the start: 11 is 十一, but 110 stays 一百一十.
  return (head + belowMyriad(rest)).replace(/^一十/, '十')
}

/** "三室" */
export const roomCountText = (count: number): string => `${convertToChineseNumeral(Number(count))}室`
