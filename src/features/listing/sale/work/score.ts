/** One item of a listing's maintenance score. It is open while its score differs from the total. */
export interface HouseScoreItem {
  name: string | null
  score: number | null
  totalScore: number | null
  children: { name: string | null; updateTimeStr: string | null; complete: number | null; score: number | null }[] | null
}

/** Of five: one for every 20 points, and a half for what is left over. */
export function starsOf(score: number): number {
  const points = Math.min(100, Math.max(0, score))
  return Math.floor(points / 20) + (points % 20 ? 0.5 : 0)
}
