import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'

test('the screen asks with its own page size, ticks rows, and another search forgets the old rows at once', async () => {
  const phone = await startPhone({ as: '1005' })
  const asked = () => phone.requests('getCustomerList').map(({ data }) => [data.index, data.pageSize, data.searchText])
  phone.open('gallery', { example: 'KvList' })
  await phone.sees('已选0位')
  const total = Number(/共(\d+)位/.exec(phone.text)![1])
  expect(total).toBeGreaterThan(20)
  expect(asked()).toEqual([['1', '10', '']])
  await phone.scrollToEnd()
  await phone.until(() => asked().length === 2, 'the next page is asked for')
  expect(asked()[1]).toEqual(['2', '10', ''])
  await phone.tapOn('input[type=checkbox]', 11)
  await phone.sees('已选1位')

  // A page of the old search that is still on its way belongs to nobody.
  const answer = phone.hold('getCustomerList')
  await phone.scrollToEnd()
  await phone.until(() => asked().length === 3, 'another page is asked for')
  phone.mend('getCustomerList')
  await phone.type('请输入客户姓名', '没有这个人')
  await phone.search('请输入客户姓名')
  await phone.sees('空空如也QAQ!')
  answer()
  await phone.settle()
  expect(phone.text).toContain('空空如也QAQ!')
  await phone.tap('重新加载')
  expect(asked().at(-1)).toEqual(['1', '10', '没有这个人'])
})
