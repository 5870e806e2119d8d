type Id = number | string

export interface GroupItem {
  id: Id
  name: string
  /** It can't be chosen. */
  disabled?: boolean
}

export interface Group<T extends GroupItem = GroupItem> {
  children: T[]
  /** Its items are not found by a search. */
  disabled?: boolean
  /** A group that has this field gets the number of its chosen items here. */
  badge?: number
  /** A group that has this field gets here whether any of its items is chosen. */
  dot?: boolean
}

const isIn = (ids: Id[]) => (item: GroupItem) => ids.includes(item.id)
const enabled = (group: Group) => group.children.filter((item) => !item.disabled)

/** The ids after a tap on an item; nothing when `max` (0 for any number) allows no more. */
export function tapped(item: GroupItem, ids: Id[], max: number): Id[] | undefined {
  if (max === 1) return [item.id]
  if (ids.includes(item.id)) return ids.filter((id) => id !== item.id)
  return max > 0 && ids.length >= max ? undefined : [...ids, item.id]
}

export const allChosen = (group: Group, ids: Id[]) => enabled(group).length > 0 && enabled(group).every(isIn(ids))

/** The ids after a tap on "all": every item of the group that can be chosen, or none of the group. */
export const tappedAll = (group: Group, ids: Id[]): Id[] =>
  allChosen(group, ids)
    ? ids.filter((id) => !group.children.some((item) => item.id === id))
    : [...new Set([...ids, ...enabled(group).map((item) => item.id)])]

export const chosenOf = <T extends GroupItem>(groups: Group<T>[], ids: Id[]): T[] =>
  groups.flatMap((group) => group.children.filter(isIn(ids)))

export const found = <T extends GroupItem>(groups: Group<T>[], words: string): T[] =>
  groups.filter((group) => !group.disabled).flatMap((group) => group.children.filter((item) => item.name.includes(words)))

/** Writes the counters into the groups that have them. */
export function count(groups: Group[], ids: Id[]): void {
  for (const group of groups) {
    const chosen = group.children.filter(isIn(ids)).length
    if ('badge' in group) group.badge = chosen
    if ('dot' in group) group.dot = chosen > 0
  }
}
