/*
 * Holds the range of buildings that a batch asks for, the choices of its numbering, and the checks
 * on its two ends.
 */
import { runNumbers } from '@/api/codes/buildings'
import type { Code } from '@/api/codes/code'
import { about, type Rule } from '@/controls/forms/check'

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

/**
 * Both messages belong to the one field `run`. In letter mode 'a' to 'C' passes the first rule and
 * fails the second; in number mode '01' is accepted.
 */
export function runRules({ mode, start, end }: BuildingRun): Rule[] {
  const bothAre = (pattern: RegExp) => pattern.test(start) && pattern.test(end)
  if (mode === 'number') return [about('run', bothAre(/^\d+$/) || '请输入正确编号')]
  return [about('run', bothAre(/./) || '请输入开始和结束编号'), about('run', bothAre(/^[A-Z]$/) || '开始结束编号是一个大写字母')]
}
