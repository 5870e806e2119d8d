import { leaveStates } from '@/api/codes/attendance'
import type { Filter } from '@/controls/filters/FilterBar.vue'

export interface Choice {
  label: string
  /** "" for all. */
  value: number | ''
}

/** A filter that is titled by its choice; the first one stands for all. */
export const choiceFilter = <Name extends string>(name: Name, choices: () => Choice[]): Filter<Record<Name, Choice['value']>> => ({
  name,
  title: (query) => (choices().find(({ value }) => value === query[name]) ?? choices()[0]!).label,
  on: (query) => query[name] !== '',
})

/** A tap on the choice in force takes it back. */
export const chosenAfter = (current: Choice['value'], tapped: Choice['value']): Choice['value'] => (current === tapped ? '' : tapped)

export const statusChoices: Choice[] = [
  { label: '全部状态', value: '' },
  { label: '处理中', value: leaveStates.waiting },
  { label: '已通过', value: leaveStates.approved },
  { label: '已拒绝', value: leaveStates.refused },
  { label: '已撤销', value: leaveStates.revoked },
]
