/*
 * Works out the numbers for batches of buildings and rooms without touching any table. Both kinds
 * start from `range`; wrong input is refused by throwing, before anything is returned.
 */
import { roomNumberings, runNumbers } from '../../../src/api/codes/buildings'
import type { Code } from '../../../src/api/codes/code'
import { refuse } from '../../core'
import { limits } from '../../limits'

/**
 * Both ends are included; a `from` above `to` gives an empty list.
 */
export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

export function withinBatch(count: number, kind: keyof typeof limits.batch): void {
  if (count > limits.batch[kind]) refuse(`一次最多新增${limits.batch[kind]}个，请分批提交`)
}

/** The numbers or capital letters of a run of buildings. `type` is one of the `runNumbers`. */
export function buildingNumbers(start: string, end: string, type: number): string[] {
  // Both ends must be of one kind: A to 9 is neither letters nor numbers and is refused.
  const letters = [start, end].every((one) => /^[A-Z]$/.test(one))
  if (!letters && ![start, end].every((one) => /^\d{1,6}$/.test(one))) refuse('请输入正确编号')
  const [from, to] = letters ? [start.charCodeAt(0), end.charCodeAt(0)] : [Number(start), Number(end)]
  if (from > to) refuse('开始编号不能大于结束编号')
  // Letters return before the odd and even filter and the batch check; there are 26 at most.
  if (letters) return range(from, to).map((code) => String.fromCharCode(code))
  // From 2 to 5, odd leaves 3 and 5.
  const numbers = range(from, to).filter((number) => type === runNumbers.all || (number % 2 === 1) === (type === runNumbers.odd))
  if (!numbers.length) refuse('该范围内没有符合的编号')
  withinBatch(numbers.length, 'buildings')
  return numbers.map(String)
}

interface RoomPlan {
  start: number
  end: number
  houseCount: number
  generateType: Code<typeof roomNumberings>
}

/** The rooms of one unit. Counting through begins at the first floor, so a later batch of higher floors goes on from it. */
export function roomNumbers({ start, end, houseCount, generateType }: RoomPlan): { floorHeight: number; houseNumber: number }[] {
  const floors = range(start, end).filter((floor) => floor !== 0)
  return floors.flatMap((floorHeight) =>
    range(1, houseCount).map((onFloor) => {
      // Floor 3 with two rooms each: (3 - 1) * 2 + 1 = 5 for its first room.
      const inUnit = (Math.abs(floorHeight) - 1) * houseCount + onFloor
      // Joined as text, so that floor -1 and room 1 give -101, where adding 1 to -100 would give
      // -99.
      const afterFloor = Number(floorHeight + String(generateType === roomNumberings.unitBehindFloor ? inUnit : onFloor).padStart(2, '0'))
      return { floorHeight, houseNumber: generateType === roomNumberings.unit ? Math.sign(floorHeight) * inUnit : afterFloor }
    }),
  )
}
