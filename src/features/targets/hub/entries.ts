/*
 * Builds two constant lists of hub entries, where an entry pairs its texts, icon and tone with a
 * type code and the name of the route it opens. The pieces that both lists share are spread into
 * them, so a shared kind keeps its code, icon and tone while either list adds its own `path`. The
 * route names are resolved to pages by the declarations in `screens.ts`.
 */
import type { Component } from 'vue'
import IconYear from '~icons/lucide/building-2'
import IconWeek from '~icons/lucide/calendar-check'
import IconCompletion from '~icons/lucide/chart-pie'
import IconMine from '~icons/lucide/flag'
import IconFranchise from '~icons/lucide/house'
import IconOwnYear from '~icons/lucide/mountain'
import IconQuarter from '~icons/lucide/store'
import IconMonth from '~icons/lucide/users'
import type { Code } from '@/api/codes/code'
import type { RouteName } from '@/runtime/navigation/names'

/** The codes that the opened screens get as `type`. */
export const kinds = { personal: 1, month: 2, quarter: 3, completion: 4, agentWeek: 5, year: 6, franchiseWeek: 8 } as const

export interface TargetHubEntry {
  type: Code<typeof kinds>
  title: string
  content: string
  icon: Component
  tone: 'gold' | 'blue' | 'green' | 'red'
  path: RouteName
  /** Passes no `type`: its screen shows the targets of all kinds. */
  general?: true
}

/**
 * `as const` keeps `tone` a literal. Without it the type widens to `string`, and the spread no
 * longer fits the union in `TargetHubEntry`.
 */
const year = { type: kinds.year, title: '城市年度目标', content: '城市年度目标', icon: IconYear, tone: 'gold' } as const
const quarter = { type: kinds.quarter, title: '门店季度目标', content: '门店季度业绩、人增。', icon: IconQuarter, tone: 'blue' } as const
const month = { type: kinds.month, title: '团队月度目标', content: '团队月度业绩、人增。', icon: IconMonth, tone: 'green' } as const
const franchise = {
  type: kinds.franchiseWeek,
  title: '加盟店周目标',
  content: '加盟店周业绩、人增。',
  icon: IconFranchise,
  tone: 'red',
} as const
/**
 * Leaves out `title` and `content`, because the two lists word them differently and must supply
 * them.
 */
const completion = { type: kinds.completion, icon: IconCompletion, tone: 'gold' } as const

export const hubEntries: TargetHubEntry[] = [
  { ...year, path: 'yearTarget' },
  { ...quarter, path: 'quarterTarget' },
  { ...month, path: 'monthTarget' },
  { ...franchise, path: 'departmentWeekTarget' },
  { ...completion, title: '周目标完成情况', content: '完成人数与达标率', path: 'mothGoals' },
  { type: kinds.agentWeek, title: '个人周目标', content: '每周的任务、兑现与总结', icon: IconWeek, tone: 'blue', path: 'personalGoals' },
  { type: kinds.personal, title: '个人年度目标', content: '今年的目标与执行计划', icon: IconOwnYear, tone: 'green', path: 'targetDetail' },
  {
    type: kinds.personal,
    title: '我的目标',
    content: '年、月、周、日的个人目标',
    icon: IconMine,
    tone: 'red',
    path: 'targetDetail',
    general: true,
  },
]

/**
 * Has no personal entries and no agent's week. Its paths lead to the pages under `newHouseData`.
 */
export const dataCentreEntries: TargetHubEntry[] = [
  { ...year, path: 'yearTarget1' },
  { ...quarter, path: 'quarterTarget1' },
  { ...month, path: 'monthTarget1' },
  { ...franchise, path: 'departmentWeekTarget1' },
  { ...completion, title: '周目标数据', content: '客增、房增、全民招募、带看，人增', path: 'weeklyGoals1' },
]
