export const houseKinds = ['住宅', '高层', '洋房', 'loft', '公寓', '别墅', '商业', '商铺', '商品房']

/** The ticked kinds in the order of their boxes, and after them those of the estate that have no box. */
export const withTicked = (held: string[], boxes: string[], ticked: string[]): string[] => [
  ...boxes.filter((kind) => ticked.includes(kind)),
  ...held.filter((kind) => !boxes.includes(kind)),
]
