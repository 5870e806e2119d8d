/** How much of a gauge a score fills: in tenths, a debt as much as a credit, and never all of it. */
export const gaugeFill = (score: number | null | undefined, target = 15): number =>
  target ? Math.min(0.9, Math.round(Math.abs(((score ?? 0) * 10) / target)) / 10) : 0
