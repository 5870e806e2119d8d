/*
 * Turns an agent's kind and stars into the sentences shown about his level. `levelLines` combines
 * `kindOf` and `ratioOf`, and takes the week's target from its caller rather than from
 * `weekTarget`.
 */
import { starKinds, starPercents } from '@/api/codes/stars'
import { withUnit } from '@/runtime/text/values'

/** The level of an agent; `status` tells his kind. */
export interface AgentStar {
  name: string | null
  star: number | null
  status: number | null
}

export const weekTarget = 15
export const monthTarget = 300

export const kindOf = (level?: AgentStar | null) =>
  level?.status === starKinds.independent ? '独立经纪人' : level?.status === starKinds.free ? '自由经纪人' : ''

/**
 * Stars count from 1 and the table from 0, so one star reads entry 0, and no stars find nothing.
 */
export const ratioOf = (status: number, star: number) => withUnit(starPercents[status]?.[star - 1], '%') || '暂无'

/** What the agent earns now, and what next week brings. */
export function levelLines(level: AgentStar, target: number): string[] {
  const [star, kind] = [level.star ?? 0, kindOf(level)]
  const ratio = `当前提成比例${ratioOf(level.status ?? -1, star)}`
  if (star < 1 || star > 5) return [ratio]
  const reached = `本周工分达${target}分,下周自动${star === 5 ? '保持5' : `升级至${star + 1}`}星${kind}`
  // An independent agent with one star gets no line about missing the target.
  if (star === 1 && level.status === starKinds.independent) return [ratio, reached]
  return [ratio, reached, `本周工分未达${target}分,下周自动${star === 1 ? '保持1' : `降至${star - 1}`}星${kind}`]
}
