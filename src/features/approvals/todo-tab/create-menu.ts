import type { Component } from 'vue'
import IconBusiness from '~icons/lucide/chart-no-axes-combined'
import IconTraining from '~icons/lucide/graduation-cap'
import IconPlan from '~icons/lucide/list-checks'
import IconActivity from '~icons/lucide/party-popper'
import IconMeeting from '~icons/lucide/users-round'

export interface CreateEntry {
  title: string
  icon: Component
  /** Route name. */
  path: 'logsCreate' | 'planCreate'
  /** Who may use it; everybody with a role when missing. */
  roleIds?: number[]
}

const entries: CreateEntry[] = [
  { title: '会议', icon: IconMeeting, path: 'logsCreate', roleIds: [8, 12, 54] },
  { title: '活动', icon: IconActivity, path: 'logsCreate', roleIds: [8, 12, 11142] },
  { title: '经营会', icon: IconBusiness, path: 'logsCreate', roleIds: [8] },
  { title: '培训会', icon: IconTraining, path: 'logsCreate', roleIds: [8, 12, 11140] },
  { title: '计划', icon: IconPlan, path: 'planCreate' },
]

/** What somebody with these roles can create, and the roles that allow it, entry by entry. */
export function creatable(roles: number[]): { entries: CreateEntry[]; roleIdList: number[] } {
  const offered = entries.filter(({ roleIds }) => (roleIds ? roles.some((role) => roleIds.includes(role)) : roles.length > 0))
  return { entries: offered, roleIdList: offered.flatMap(({ roleIds = [] }) => roles.filter((role) => roleIds.includes(role))) }
}
