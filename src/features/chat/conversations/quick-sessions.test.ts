/*
 * Checks the grouping of colleagues by post and the wording of a post, on plain entries without a
 * phone.
 */
import { expect, test } from 'vitest'
import { byPost, postText } from './quick-sessions'

const entry = (employeeName: string, positionName: string, areaNames: string[] = []) => ({
  userId: '',
  avatar: '',
  employeeName,
  positionName,
  areaNames,
})

test('colleagues stand below their posts, in the order in which the posts come up', () => {
  // 丙 joins 甲 although 乙 stands between them, and 总监 stays in front because it came up first.
  const sections = byPost([entry('甲', '总监'), entry('乙', '职能'), entry('丙', '总监')])
  expect(sections.map(({ letter, data }) => [letter, ...data.map((one) => one.employeeName)])).toEqual([
    ['总监', '甲', '丙'],
    ['职能', '乙'],
  ])
  expect([postText(entry('甲', '总监')), postText(entry('乙', '职能', ['高新区', '武侯区']))]).toEqual(['总监', '职能[高新区,武侯区]'])
})
