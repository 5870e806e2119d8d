import { convertToChineseNumeral } from '@/runtime/text/numerals'

/** "第一次" for 1, "第二十三次" for 23; from 100 on in figures. */
export const nthTime = (count: number): string => `第${count > 99 ? count : convertToChineseNumeral(count)}次`
