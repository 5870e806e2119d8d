import { expect, test } from 'vitest'
import { buildingNumbers, roomNumbers } from './numbering'

test.each([
  [1, 1, 2, [101, 102, 201, 202]],
  [4, 1, 2, [101, 102, 201, 202]],
  [2, 1, 2, [1, 2, 3, 4]],
  [3, 1, 2, [101, 102, 203, 204]],
  [2, 3, 4, [5, 6, 7, 8]],
  [1, -1, 1, [-101, -102, 101, 102]],
])('rule %i numbers the floors %i to %i', (generateType, start, end, numbers) => {
  expect(roomNumbers({ generateType, start, end, houseCount: 2 }).map((room) => room.houseNumber)).toEqual(numbers)
})

test.each([
  ['2', '5', 0, '2345'],
  ['2', '5', 1, '35'],
  ['2', '5', 2, '24'],
  ['A', 'C', 1, 'ABC'],
])('buildings from %s to %s of type %i', (start, end, type, names) => {
  expect(buildingNumbers(start, end, type).join('')).toBe(names)
})

test.each([
  ['C', 'A', '开始编号不能大于结束编号'],
  ['1', 'C', '请输入正确编号'],
  ['1', '99999', '一次最多'],
])('buildings from %s to %s are refused', (start, end, message) => {
  expect(() => buildingNumbers(start, end, 0)).toThrow(message)
})
