export type TargetState = '已完成' | '未完成' | '未设置'

interface Progress {
  done?: number | null
  aim?: number | null
}

/** 人增 in persons, 业绩 in 万. */
export type Measures = Record<'people' | 'commission', Progress>

/** Nothing where the achieved values that would decide it are missing. */
export function stateOf(measures: Measures | undefined): TargetState | undefined {
  if (!measures) return '未设置'
  const reached = Object.values(measures).map(({ done, aim }) => (done === null || done === undefined ? undefined : done >= (aim ?? 0)))
  if (reached.includes(false)) return '未完成'
  return reached.every(Boolean) ? '已完成' : undefined
}

/** "66.67 %" */
export const percentText = (part: number | null | undefined, whole: number | null | undefined): string =>
  `${(whole ? ((part ?? 0) / whole) * 100 : 0).toFixed(2)} %`
