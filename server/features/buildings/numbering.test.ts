/*
 * Pins the room and building numbers by small tables of cases, and the refusals by a part of their
 * message.
 */
import { expect, test } from 'vitest'
import { roomNumberings, runNumbers } from '../../../src/api/codes/buildings'
import type { Code } from '../../../src/api/codes/code'
import { buildingNumbers, roomNumbers } from './numbering'

const { floors, floorsToo, unit, unitBehindFloor } = roomNumberings

// With two rooms to a floor, counting through from floor 3 starts at 5, as four rooms lie below.
// From -1 to 1 there is no floor 0.
test.each<[Code<typeof roomNumberings>, number, number, number[]]>([
  [floors, 1, 2, [101, 102, 201, 202]],
  [floorsToo, 1, 2, [101, 102, 201, 202]],
  [unit, 1, 2, [1, 2, 3, 4]],
  [unitBehindFloor, 1, 2, [101, 102, 203, 204]],
  [unit, 3, 4, [5, 6, 7, 8]],
  [floors, -1, 1, [-101, -102, 101, 102]],
])('rule %i numbers the floors %i to %i', (generateType, start, end, numbers) => {
  expect(roomNumbers({ generateType, start, end, houseCount: 2 }).map((room) => room.houseNumber)).toEqual(numbers)
})

// Letters ignore the odd and even types, so A to C stays whole.
test.each([
  ['2', '5', runNumbers.all, '2345'],
  ['2', '5', runNumbers.odd, '35'],
  ['2', '5', runNumbers.even, '24'],
  ['A', 'C', runNumbers.odd, 'ABC'],
])('buildings from %s to %s of type %i', (start, end, type, names) => {
  expect(buildingNumbers(start, end, type).join('')).toBe(names)
})

// The last case has valid numbers in the right order, so only the batch limit can stop it.
test.each([
  ['C', 'A', '开始编号不能大于结束编号'],
  ['1', 'C', '请输入正确编号'],
  ['1', '99999', '一次最多'],
])('buildings from %s to %s are refused', (start, end, message) => {
  expect(() => buildingNumbers(start, end, runNumbers.all)).toThrow(message)
})
