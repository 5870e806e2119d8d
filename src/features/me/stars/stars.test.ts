/*
 * Pins the lines of `levelLines` at the edges: five stars, one star of either kind, and none.
 */
import { expect, test } from 'vitest'
import { levelLines } from './stars'

test.each([
  [0, 5, ['当前提成比例75%', '本周工分达12分,下周自动保持5星独立经纪人', '本周工分未达12分,下周自动降至4星独立经纪人']],
  [1, 1, ['当前提成比例30%', '本周工分达12分,下周自动升级至2星自由经纪人', '本周工分未达12分,下周自动保持1星自由经纪人']],
  [0, 1, ['当前提成比例55%', '本周工分达12分,下周自动升级至2星独立经纪人']],
  [1, 0, ['当前提成比例暂无']],
])('status %i with %i stars', (status, star, lines) => {
  expect(levelLines({ name: '', status, star }, 12)).toEqual(lines)
})
