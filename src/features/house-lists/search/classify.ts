import type { HouseSearchQuery } from '@/store/search'

/** What the search finds. Each kind of item has its own fields. */
export interface FoundItem {
  areaId?: number
  areaName?: string | null
  estateId?: number
  estateName?: string | null
  address?: string | null
  phone?: string | null
  /** An agent. */
  id?: number
  employeeName?: string | null
  deptName?: string | null
  url?: string | null
  propertyNo?: string | null
  houseId?: number
}

export type Kind = '区域' | '小区' | '业主电话' | '维护人' | '录入人' | '房源编号'

export interface SearchChoice {
  item: FoundItem
  type: Kind
}

interface Category {
  kind: Kind
  /** How the server calls it, in questions and answers. */
  key: 'area' | 'estate' | 'landlordPhone' | 'maintainers' | 'input' | 'propertyNo'
  /** What a row says, and what the list is then searched for. */
  title: keyof FoundItem
  /** What tells two items apart. */
  id: keyof FoundItem
  /** What a choice sets in the query of the list. */
  set: (item: FoundItem) => Partial<HouseSearchQuery>
}

export const categories: Category[] = [
  { kind: '区域', key: 'area', title: 'areaName', id: 'areaId', set: ({ areaId }) => ({ cityAreaId: areaId }) },
  { kind: '小区', key: 'estate', title: 'estateName', id: 'estateId', set: ({ estateId }) => ({ estateId }) },
  { kind: '业主电话', key: 'landlordPhone', title: 'phone', id: 'phone', set: ({ phone }) => ({ landlordPhone: phone ?? '' }) },
  { kind: '维护人', key: 'maintainers', title: 'employeeName', id: 'id', set: ({ id }) => ({ maintainers: id }) },
  { kind: '录入人', key: 'input', title: 'employeeName', id: 'id', set: ({ id }) => ({ input: id }) },
  { kind: '房源编号', key: 'propertyNo', title: 'propertyNo', id: 'houseId', set: ({ propertyNo }) => ({ propertyNo: propertyNo ?? '' }) },
]

const categoryOf = (kind: Kind) => categories.find((one) => one.kind === kind)!

export const titleOf = ({ item, type }: SearchChoice): string => String(item[categoryOf(type).title] ?? '')

/** The second line of a row. */
export const noteOf = ({ item, type }: SearchChoice): string =>
  type === '小区' ? `${item.areaName ?? ''} ${item.address ?? ''}`.trim() : (item.deptName ?? '')

export const queryOf = (choice: SearchChoice): Partial<HouseSearchQuery> => ({
  ...categoryOf(choice.type).set(choice.item),
  searchText: titleOf(choice),
})

const remembered = 10

/** The history with another choice: newest first. One that is known already changes nothing. */
export function remember(history: SearchChoice[], choice: SearchChoice): SearchChoice[] {
  const { id } = categoryOf(choice.type)
  const known = history.some(({ item, type }) => type === choice.type && item[id] === choice.item[id])
  return known ? history : [choice, ...history].slice(0, remembered)
}
