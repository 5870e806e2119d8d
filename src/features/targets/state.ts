export type TargetState = '已完成' | '未完成' | '未设置'

export interface Progress {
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

/** How much of a bar is filled, from 0 to 100. A target of 0 is reached by whatever isn't below it. */
export function percentDone({ done, aim }: Progress): number {
  const share = aim ? (done ?? 0) / aim : Number((done ?? -1) >= 0)
  return Math.min(100, Math.max(0, Math.round(share * 100)))
}

/** What a bar looks like, for `van-progress`. */
export const barOf = (progress: Progress) => ({
  percentage: percentDone(progress),
  color: (progress.done ?? 0) >= (progress.aim ?? 0) ? 'var(--good)' : 'var(--accent)',
  showPivot: false,
})

/** "66.67 %" */
export const rateText = (part: number | null | undefined, whole: number | null | undefined): string =>
  `${(whole ? ((part ?? 0) / whole) * 100 : 0).toFixed(2)} %`
