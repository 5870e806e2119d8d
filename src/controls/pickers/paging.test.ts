/*
 * Checks the pickers that load page by page, and the form fields they fill. Before each test a new
 * phone opens the example; scrolling to the end asks for the next page, and the recorded requests
 * show which pages and words were sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'PagedPickers' })
})

const rows = () => document.querySelectorAll('.found').length
/**
 * Counts only fields directly inside a cell group, so the picker's own search box is left out.
 */
const field = (index: number) => document.querySelectorAll<HTMLInputElement>('.van-cell-group > .van-field input')[index]!.value

test('further pages count on, a new search starts at the first, and the choice can be taken back', async () => {
  await phone.tap('招募人')
  await phone.sees('20.')
  await phone.scrollToEnd()
  await phone.sees('21.')
  await phone.type('请输入姓名', '1003')
  await phone.until(() => rows() === 1, 'one colleague is found')
  // Page 2 still belongs to the empty search; the new words begin again at page 1.
  expect(phone.requests('getEmployee').map(({ data }) => `${String(data.index)} ${String(data.searchText)}`)).toEqual([
    '1 ',
    '2 ',
    '1 1003',
  ])
  await phone.tapOn('.found')
  expect(field(2)).not.toBe('')
  await phone.tap('招募人')
  await phone.tap('取消选择')
  expect(field(2)).toBe('')
})

test('a full page that calls itself the last one is', async () => {
  const list = Array.from({ length: 20 }, (_, id) => ({ id, name: `同事${id}` }))
  phone.answerWith('getEmployee', { list, isLastPage: true })
  await phone.tap('招募人')
  await phone.sees('20.')
  // Another request would get the same 20 rows again, so a list that ignored `isLastPage` would
  // grow.
  await phone.scrollToEnd()
  await phone.idle()
  expect(rows()).toBe(20)
})

test('a customer is typed, or chosen among the own valid ones', async () => {
  await phone.type('到访客户', '路人甲')
  expect(field(1)).toBe('路人甲')
  await phone.tap('选择客户')
  await phone.sees(/客户需求：[^]*客户来源：.*录入/)
  expect(phone.requests('getCustomerList').at(-1)!.data).toMatchObject({ status: '1', isBelongTo: '1', searchText: '' })
  const name = document.querySelector('.customer-choice b')!.textContent
  await phone.tapOn('.found')
  expect(field(1)).toBe(name)
})

test('searching and choosing do not submit the form around the picker', async () => {
  await phone.tap('招募人')
  const submitted = vi.fn()
  // Listens on the form around the picker, where a button that submits by default would be
  // noticed.
  document.querySelector('.search-picker')!.closest('form')!.addEventListener('submit', submitted)
  await phone.tap('搜索')
  await phone.tapOn('.found')
  expect(submitted).not.toHaveBeenCalled()
})
