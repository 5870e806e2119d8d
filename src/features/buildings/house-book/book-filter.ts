/*
 * Holds what the house book is searched by and the choices that write to it. wholeBook makes a
 * filter that narrows nothing, and each choice carries the fields it sets. areaTitle goes the
 * other way and words the bounds through the same areaChoice, so a title reads like the choice it
 * came from.
 */
import { withListing } from '@/api/codes/buildings'
import type { Condition } from '@/controls/filters/conditions'
import { roomCountText } from '@/runtime/text/numerals'

/** What the house book is searched by. */
export const wholeBook = () => ({
  condition: '',
  ifRelation: '' as typeof withListing | '',
  firstAreaId: '' as number | '',
  secondAreaId: [] as number[],
  minSquare: '',
  maxSquare: '',
  bedRoom: '' as number | '',
  parentId: '',
})
export type BookFilter = ReturnType<typeof wholeBook>

/**
 * Each bound opens a range that ends at the next one. After 210 there is no next, which makes it
 * 210平以上.
 */
const bounds = [0, 50, 70, 90, 120, 150, 180, 210]

/**
 * A `from` of 0 is decided first and needs a `to`: 0 and 50 give 50平以下, with minSquare '0'.
 */
const areaChoice = (from: number, to?: number) => ({
  label: !from ? `${to}平以下` : to ? `${from}-${to}平` : `${from}平以上`,
  set: { minSquare: String(from), maxSquare: String(to ?? '') },
})

export const conditions = {
  relation: {
    title: '关联性',
    firm: true,
    choices: [
      { label: '已关联房源', set: { ifRelation: withListing } },
      { label: '所有房源', set: { ifRelation: '' } },
    ],
  },
  area: {
    title: '面积区间（㎡）',
    firm: true,
    choices: bounds.map((from, index) => areaChoice(from, bounds[index + 1])),
    range: { min: 'minSquare', max: 'maxSquare', hints: ['请输入最小面积', '请输入最大面积'] },
  },
  layout: { title: '户型', firm: true, choices: [1, 2, 3, 4, 5].map((bedRoom) => ({ label: roomCountText(bedRoom), set: { bedRoom } })) },
} satisfies Record<string, Condition<BookFilter>>

/** "90-120平"; "" without bounds. */
export function areaTitle({ minSquare, maxSquare }: BookFilter): string {
  // Empty text, 0 and what is no number all count as no bound: '' and '90' become 0 and 90, so the
  // title is 90平以下.
  const [from, to] = [Number(minSquare) || 0, Number(maxSquare) || undefined]
  return from || to ? areaChoice(from, to).label : ''
}
