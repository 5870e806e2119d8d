type Id = number | string

/** A node of a tree that was laid out as a list: each is followed by everything below it. */
export interface TreeEntry<Node = unknown> {
  id: Id
  name: string
  source: Node
  /** Its ancestors, the top level first. */
  parents: TreeEntry<Node>[]
  /** Nothing lies below it. */
  lastRank: boolean
  checked: boolean
  /** Was left expanded, whether or not an ancestor hides it. */
  open: boolean
}

export interface TreeNode {
  children?: TreeNode[] | null
  checked?: boolean
}

/** The way to whatever comes ticked is open. */
export function flatten<Node extends TreeNode>(
  range: Node[],
  idKey = 'id',
  rangeKey = 'label',
  parents: TreeEntry<Node>[] = [],
): TreeEntry<Node>[] {
  return range.flatMap((source) => {
    const fields = source as Record<string, unknown>
    const children = (source.children ?? []) as Node[]
    const entry = {
      id: fields[idKey] as Id,
      name: String(fields[rangeKey] ?? ''),
      source,
      parents,
      lastRank: !children.length,
      checked: !!source.checked,
      open: false,
    }
    const below = flatten(children, idKey, rangeKey, [...parents, entry])
    entry.open = below.some((one) => one.checked)
    return [entry, ...below]
  })
}

const isBelow = (entry: TreeEntry, { id }: TreeEntry) => entry.parents.some((one) => one.id === id)

export const isShown = ({ parents }: TreeEntry): boolean => parents.every((one) => one.open)

/** A branch that is opened again looks as it did, unless `foldAll` closed everything in it. */
export function toggle(treeList: TreeEntry[], entry: TreeEntry, foldAll = false): void {
  if (entry.lastRank) return
  entry.open = !entry.open
  if (foldAll && !entry.open) for (const one of treeList) if (isBelow(one, entry)) one.open = false
}

/**
 * A tap on a box, which counts for everything below it. Ticks stay only within the entry's parent, and on the `firstLevel`
 * that has boxes only within the entry itself. A parent is ticked when everything below it is.
 */
export function tick(treeList: TreeEntry[], entry: TreeEntry, firstLevel: number): void {
  const checked = !entry.checked
  const branch = entry.parents.length > firstLevel ? entry.parents.at(-1)! : entry
  for (const one of treeList) {
    if (one.id === entry.id || isBelow(one, entry)) one.checked = checked
    else if (!isBelow(one, branch)) one.checked = false
  }
  for (const parent of entry.parents.toReversed()) parent.checked = treeList.every((one) => one.checked || !isBelow(one, parent))
}

export function tickOnly(treeList: TreeEntry[], entry: TreeEntry): void {
  for (const one of treeList) one.checked = one.id === entry.id
}

/** The name of the top-level entry that the last of them lies in, or is. */
export function titleOf(ticked: TreeEntry[]): string {
  const last = ticked.at(-1)
  return (last?.parents[0] ?? last)?.name ?? ''
}
