/*
 * Drives the search pickers of the gallery example through the page: typing, tapping rows,
 * confirming and going back. A fresh phone with the example open is made before each test, and the
 * requests it recorded show what was searched for. Answers are delayed, replaced or failed per
 * operation to reach the less common paths.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'SearchPicker' })
})
// Undoes the faked `clientHeight` even when its test fails half-way.
afterEach(() => void vi.restoreAllMocks())

const employees = 'getEmployeeForSelect'
/**
 * The search words of all employee requests so far, oldest first; opening the picker already sends
 * one with empty words.
 */
const asked = () => phone.requests(employees).map(({ data }) => data.searchText)

test('only the newest words count, however late older answers come', async () => {
  let release = () => {}
  // Only the search for '王' waits; all others go straight to the server. `release` does nothing
  // until that request has come in and replaced it.
  phone.answer(employees, async (request) => {
    if (new URL(request.url).searchParams.get('searchText') === '王') await new Promise<void>((resolve) => (release = resolve))
    return phone.server.fetch(request)
  })
  await phone.tap('维护人')
  await phone.type('请输入姓名或工号', '王')
  await phone.type('请输入姓名或工号', '1003')
  await phone.sees('1003】')
  release()
  await phone.settle()
  // The old answer has arrived by now; had it been taken, names with '王' would have replaced the
  // row of 1003.
  expect(phone.text).not.toContain('王')
  expect(asked()).toEqual(['', '王', '1003'])
})

test('a colleague of any city is found, and his name is what the next search starts from', async () => {
  await phone.tap('维护人')
  await phone.type('请输入姓名或工号', '1003')
  await phone.sees('1003】')
  await phone.tapOn('.found')
  await phone.misses('1003】')
  expect(phone.requests(employees).at(-1)!.data).toMatchObject({ needCityId: 'true', status: '在职', pageSize: '20' })
  expect(phone.requests(employees).at(-1)!.data).not.toHaveProperty('cityId')
  await phone.tap('维护人')
  await phone.sees('1003】')
  // The number 1003 was typed, but the new search contains Chinese characters: it starts from the
  // chosen name.
  expect(asked().at(-1)).toMatch(/\p{Script=Han}+/u)
  // Going back closes the picker and is used up by that, so the screen beneath stays.
  expect(phone.back()).toBe(true)
  await phone.misses('1003】')
  expect(phone.screen).toBe('/pages/gallery')
})

test('nobody is his own companion', async () => {
  await phone.tap('陪看人')
  await phone.type('请输入姓名或工号', '1005')
  await phone.sees('1005】')
  await phone.tapOn('.found')
  await phone.sees('请选择正确陪看人')
  // The user is listed but can't be taken; the picker stays open for another choice.
  expect(phone.text).toContain('1005】')
})

test('a customer is handed over once that is confirmed', async () => {
  await phone.tap('分配')
  await phone.sees('1002】')
  await phone.tapOn('.found')
  await phone.sees('确认分配吗？')
  phone.back()
  await phone.misses('确认分配吗？')
  expect(phone.text).toContain('1002】')
  await phone.tapOn('.found')
  await phone.tap('确定')
  await phone.sees('已分配给')
  await phone.misses('1002】')
})

test('what was ticked stays when another search no longer finds it', async () => {
  await phone.tap('参与人')
  await phone.type('搜索', '1002')
  await phone.until(() => document.querySelectorAll('.found').length === 1, 'one colleague is found')
  await phone.tapOn('.found')
  await phone.type('搜索', '1003')
  await phone.settle()
  // Waits until the ticked row has left the list. Otherwise the next tap could hit it again and
  // untick it, and the button would not count 2.
  await phone.until(() => !document.querySelector('.found[aria-pressed=true]'), 'another one is found')
  await phone.tapOn('.found')
  await phone.tap('确定(2)')
  await phone.sees(/\p{Script=Han}+、\p{Script=Han}+/u)
})

test('estates show up with the first search; clearing the box searches too', async () => {
  // A list with room left asks for more by itself.
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(500)
  await phone.tap('小区名称')
  await phone.sees('请输入小区名称')
  expect(phone.requests('selectEstateByCity')).toEqual([])
  await phone.type('请输入小区名称', '锦江华庭')
  await phone.sees('锦江区')
  await phone.type('请输入小区名称', '')
  await phone.sees('天府新区')
})

test('a report without estates says whom to ask, and a failed search can be repeated', async () => {
  // A list holding nothing but null has to count as no estates. The example is opened anew because
  // the first opening came before this answer was set.
  phone.answer('getEstateByReportId', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: [null] })))
  phone.open('gallery', { example: 'SearchPicker' })
  await phone.sees('请联系客发添加相关房源')
  phone.fail('getHouseForSelectNew')
  await phone.tap('关联房源')
  await phone.sees('重新加载')
  phone.mend('getHouseForSelectNew')
  await phone.tap('重新加载')
  await phone.sees('维护人:')
})
