/*
 * Tests a list of customers in two ways: on the gallery screen of a simulated phone, where the
 * recorded `getCustomerList` requests tell which pages and words were asked for, and mounted by
 * hand, where reactive props are changed and the DOM is looked at after each change. The answers
 * come asynchronously, so the phone tests wait for a text or a request before they take the next
 * step.
 */
import { expect, test } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import { startPhone } from '../../../test/phone'
import KvList from './KvList.vue'

test('the screen asks with its own page size, ticks rows, and another search forgets the old rows at once', async () => {
  const phone = await startPhone({ as: '1005' })
  const asked = () => phone.requests('getCustomerList').map(({ data }) => [data.index, data.pageSize, data.searchText])
  phone.open('gallery', { example: 'KvList' })
  await phone.sees('已选0位')
  await phone.idle()
  const total = Number(/共(\d+)位/.exec(phone.text)![1])
  // More than 20 rows at 10 a page make at least three pages, so both scrolls to the end below
  // have a page left to ask for.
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
  // The new search has to be answered while page 3 is still held back. Only then do the late rows
  // arrive when the empty result is already on show, and could wrongly fill it.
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

test('the page goes under further keys where the operation wants them; a long list has room for an insert', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'KvList' })
  await phone.sees(/共[1-9]\d*位/)
  expect(phone.text).not.toContain('插入这一段')
  await phone.scrollToEnd()
  await phone.sees('插入这一段')
  expect(phone.text.match(/插入这一段/g)).toHaveLength(1)
  expect(phone.requests('getCustomerList').map(({ data }) => data.pageNum)).toEqual(['1', '2'])
})

test('the screen decides how it is pulled, scrolls and waits', async () => {
  await startPhone({ as: '1005' })
  const beyond: boolean[] = []
  const props = reactive({ height: '500', fixedHeight: -100, autoBackTop: true, backtopThreshold: '200' })
  const list = { api: 'getCustomerList' as const, modelValue: [], onFixedHeight: (is: boolean) => beyond.push(is) }
  const root = document.createElement('div')
  const app = createApp(() => h(KvList, { ...list, ...props }, { item: () => h('p', '一位客户') }))
  app.mount(root)
  const has = (selector: string) => root.querySelector(selector) !== null
  const set = (more: object) => (Object.assign(props, more), nextTick())
  await expect.poll(() => root.textContent).toContain('一位客户')

  const scroller = root.querySelector<HTMLElement>('.scroller')!
  const buttons: boolean[] = []
  // 50 px is under both limits, 150 px is beyond the 100 alone, and 250 px is beyond the 200 as
  // well. Hence false, true, true for `beyond` and false, false, true for the button.
  for (const top of [50, 150, 250]) {
    scroller.scrollTop = top
    scroller.dispatchEvent(new Event('scroll'))
    await nextTick()
    buttons.push(has('[aria-label=回到顶部]'))
  }
  expect([scroller.style.height, beyond, buttons]).toEqual(['500px', [false, true, true], [false, false, true]])

  expect(has('.van-pull-refresh')).toBe(true)
  await set({ refresheEnabled: true, loading: true })
  expect([has('.van-pull-refresh'), root.textContent.includes('一位客户')]).toEqual([false, false])
  await set({ loading: false, userPageScroll: true, autoBackTop: false })
  expect([has('.scroller'), root.textContent.includes('一位客户')]).toEqual([false, true])
  app.unmount()
})
