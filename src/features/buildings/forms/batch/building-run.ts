import { runNumbers } from '@/api/codes/buildings'
import type { Code } from '@/api/codes/code'

/** Which buildings a batch asks for: numbers or letters, from one to another. */
export interface BuildingRun {
  mode: 'number' | 'letter'
  start: string
  end: string
  type: Code<typeof runNumbers>
}

export const numberTypes = [
  { text: '全部', value: runNumbers.all },
  { text: '奇数', value: runNumbers.odd },
  { text: '偶数', value: runNumbers.even },
]

/** For `check`. */
export function runRules({ mode, start, end }: BuildingRun): (true | string)[] {
  const bothAre = (pattern: RegExp) => pattern.test(start) && pattern.test(end)
  if (mode === 'number') return [bothAre(/^\d+$/) || '请输入正确编号']
  return [bothAre(/./) || '请输入开始和结束编号', bothAre(/^[A-Z]$/) || '开始结束编号是一个大写字母']
}
