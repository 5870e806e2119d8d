/*
 * Decides which entries the create menu offers for a set of roles. The entries are a fixed table,
 * and `creatable` filters it and gathers the matching roles, which go to the create screen as an
 * option.
 */
import type { Component } from 'vue'
import IconBusiness from '~icons/lucide/chart-no-axes-combined'
import IconTraining from '~icons/lucide/graduation-cap'
import IconPlan from '~icons/lucide/list-checks'
import IconActivity from '~icons/lucide/party-popper'
import IconMeeting from '~icons/lucide/users-round'
import { generalManagerRole } from '@/api/codes/people'
import { publisherRoles } from '@/api/codes/work-logs'

export interface CreateEntry {
  title: string
  icon: Component
  /** Route name. */
  path: 'logsCreate' | 'planCreate'
  /** Who may use it; everybody with a role when missing. */
  roleIds?: number[]
}

const always = [generalManagerRole, publisherRoles.deputy]

const entries: CreateEntry[] = [
  { title: '会议', icon: IconMeeting, path: 'logsCreate', roleIds: [...always, publisherRoles.director] },
  { title: '活动', icon: IconActivity, path: 'logsCreate', roleIds: [...always, publisherRoles.activityManager] },
  { title: '经营会', icon: IconBusiness, path: 'logsCreate', roleIds: [generalManagerRole] },
  { title: '培训会', icon: IconTraining, path: 'logsCreate', roleIds: [...always, publisherRoles.trainer] },
  { title: '计划', icon: IconPlan, path: 'planCreate' },
]

/** What somebody with these roles can create, and the roles that allow it, entry by entry. */
export function creatable(roles: number[]): { entries: CreateEntry[]; roleIdList: number[] } {
  // An entry without `roleIds` still needs somebody with at least one role, so an empty list of
  // roles is offered nothing.
  const offered = entries.filter(({ roleIds }) => (roleIds ? roles.some((role) => roleIds.includes(role)) : roles.length > 0))
  // Roles are not made unique: one role that allows three entries is listed three times. Entries
  // without `roleIds` add none.
  return { entries: offered, roleIdList: offered.flatMap(({ roleIds = [] }) => roles.filter((role) => roleIds.includes(role))) }
}
