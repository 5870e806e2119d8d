/*
 * Checks how contacts are grouped by initial, and how the page for importing customers shows them
 * or says why it can't. The phone's address book is replaced by a property on `navigator`, which
 * has to be removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { startPhone } from '../../../../test/phone'
import { grouped } from './groups'

const giveAddressBook = (select: () => Promise<unknown>) => Object.assign(navigator, { contacts: { select } })
afterEach(() => {
  // `restoreAllMocks` undoes spies only, not a property that was assigned.
  Reflect.deleteProperty(navigator, 'contacts')
  vi.restoreAllMocks()
})

test('names stand under their initial in pinyin, family names as they are spoken, and the rest last', () => {
  // 曾 and 单 have other readings outside family names; the empty name and the one with a digit have
  // no letter and go under "#".
  const names = ['', '张三', '4S店', '曾小满', 'amy', '单文博', '陈思', '曹华', '艾文']
  const groups = grouped(names.map((name) => ({ name, phoneNumber: '1' })))
  expect(groups.map(({ letter, entries }) => [letter, ...entries.map(({ name }) => name)])).toEqual([
    ['A', '艾文', 'amy'],
    ['C', '曹华', '陈思'],
    ['S', '单文博'],
    ['Z', '曾小满', '张三'],
    ['#', '', '4S店'],
  ])
})

test('every number of a contact can be imported into the form', async () => {
  // The name loses its spaces, the second number its prefix and dashes, and a contact without a
  // number is left out.
  giveAddressBook(async () => [{ name: [' 陈晓东 '], tel: ['13612340001', '+86 136-1234-0002'] }, { name: ['没有号码'] }])
  const phone = await startPhone({ as: '1005' })
  phone.open('importCustomer')
  await phone.sees('13612340001')
  expect(phone.text).not.toContain('没有号码')
  await phone.tap('导入', 1)
  await phone.sees(/姓名\n陈晓东\n联系电话\n13612340002/)
})

test.each([
  ['通讯录对象获取失败:当前浏览器不支持读取通讯录', () => vi.spyOn(settings, 'besidePractice', 'get').mockReturnValue(false)],
  ['联系人获取失败', () => giveAddressBook(() => Promise.reject(new Error('broken')))],
])('says %s', async (message, arrange) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  arrange()
  const phone = await startPhone({ as: '1005' })
  phone.open('importCustomer')
  await phone.sees(message)
})
