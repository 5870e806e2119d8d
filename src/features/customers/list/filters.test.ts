/*
 * Checks the headings of the filter bar: a chosen value takes the place of the filter's name,
 * while 排序 keeps its own whatever the order.
 */
import { expect, test } from 'vitest'
import { customerFilter, filters, type CustomerFilter } from './filters'

test.each<[Partial<CustomerFilter>, string[]]>([
  [{}, ['有效', '需求', '等级', '来源', '排序']],
  [{ status: '' }, ['状态', '需求', '等级', '来源', '排序']],
  [{ usage: '商铺' }, ['有效', '商铺', '等级', '来源', '排序']],
  [{ trade: '求购', usage: '商铺' }, ['有效', '求购/商铺', '等级', '来源', '排序']],
  [{ status: 9, grade: 'A', source: '58安居客', follow: 3 }, ['无效', '需求', 'A级', '58安居客', '排序']],
])('the filter %o reads %s', (change, titles) => {
  expect(filters.map(({ title }) => title({ ...customerFilter(), ...change }))).toEqual(titles)
})
