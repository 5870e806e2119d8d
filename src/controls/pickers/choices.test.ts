/*
 * Checks the questions with a closed set of answers: value lists, districts, months, a card of
 * choices and people in groups. Each test starts its own phone, opens a gallery example, and reads
 * the chosen value from the page. Some replace the lists in `store` or the clock, so the order of
 * those steps and of opening the example matters.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { store } from '@/store/fields'
import { startPhone } from '../../../test/phone'

// Gives the real clock back even if the test with the faked date fails.
afterEach(() => void vi.useRealTimers())

test('a value list may come late; the field holds the value of the entry that was confirmed, also once the list lacks it', async () => {
  const phone = await startPhone({ as: '1005' })
  // The lists have to be loaded before they are copied; the copy is what later steps put back.
  await phone.idle()
  const lists = store.allParameter
  // Keeps a new request for the lists from filling the store again while it is meant to be empty.
  phone.hold('request.getAllParameter')
  store.allParameter = {}
  phone.open('gallery', { example: 'SearchPicker' })
  await phone.tap('房屋朝向')
  await phone.sees('没有可选的内容')
  await phone.tap('确定')
  await phone.misses('没有可选的内容')
  store.allParameter = { ...lists, biulding_direction_house: [{ label: '朝南', value: '3', parameterValueId: 1 }] }
  await phone.tap('房屋朝向')
  await phone.sees('朝南')
  await phone.tap('确定')
  await phone.misses('朝南')
  // The field shows the value '3', not the label '朝南'.
  await phone.sees(/^3$/m)

  // Neither entry has the value '3', yet the field must keep it until something else is chosen.
  const few = ['东', '西'].map((value, parameterValueId) => ({ label: value, value, parameterValueId }))
  store.allParameter = { ...lists, biulding_direction_house: few }
  await phone.settle()
  expect(phone.text).toMatch(/^3$/m)
  await phone.tap('房屋朝向')
  await phone.tap('确定')
  await phone.tap('西')
  expect(document.querySelector('.chip.on')?.textContent).toBe('西')
})

test('a long value list can be searched, and opens at what was chosen', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'SearchPicker' })
  await phone.tap('交易权属')
  await phone.type('输入店铺名', '改')
  await phone.misses('集资房')
  // Confirms '房改房', the entry left by the search. On the second opening the whole list is back,
  // and confirming without turning the wheel must give the same entry, not the first.
  await phone.tap('确定')
  await phone.misses('取消')
  await phone.tap('交易权属')
  await phone.sees('集资房')
  await phone.tap('确定')
  await phone.misses('取消')
  expect(phone.text).toContain('房改房')
})

test('a field of another kind takes a typed value as well as one of the list', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'SearchPicker' })
  await phone.type('输入或选择', '画室')
  await phone.sees('画室')
  await phone.tap('从列表选择')
  // Confirmed untouched, the wheel gives its first entry, which replaces the typed words.
  await phone.tap('确定')
  await phone.misses('取消')
  await phone.misses('画室')
  expect(phone.text).toContain(store.allParameter.add_biulding_purpose![0]!.value)
})

// The login decides which operation is asked: one answers plain districts, the other puts the city
// in front. Both must offer a retry after a failure.
test.each([
  ['1005', 'getAllAreaByCityForSelect', /^锦江区$/m],
  ['1000', 'getAllCityAndAreaForSelect', /^成都-\S+区$/m],
] as const)('%s chooses a district by %s', async (as, operation, choice) => {
  const phone = await startPhone({ as })
  phone.open('gallery', { example: 'Choices' })
  phone.fail(operation)
  await phone.tap('区域')
  await phone.sees('重新加载')
  phone.mend(operation)
  await phone.tap('重新加载')
  await phone.tap('确定')
  await phone.sees(choice)
  expect(phone.requests(operation).at(-1)!.data.flag).toBe('不需要全部')
})

test('a month still to come is not chosen, also when the year changes last', async () => {
  // Only `Date` is faked, so timers that the page waits for keep running. Months count from 0:
  // this is 15 March 2026, and April must not be offered.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 15) })
  const phone = await startPhone({ as: '1005', now: new Date() })
  phone.open('gallery', { example: 'Choices' })
  await phone.tap('月份')
  await phone.misses('4月')
  await phone.tap('2025年')
  await phone.tap('11月')
  // November was chosen in 2025 and would lie ahead in 2026, so the choice falls back to March,
  // the latest month allowed.
  await phone.tap('2026年')
  await phone.tap('确定')
  await phone.sees('2026-03')
})

test('a card of choices marks the current one and hands over the value of the one tapped', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'Choices' })
  await phone.tap('客户状态')
  expect(document.querySelector('.choice-list [aria-current=true]')!.textContent).toBe('暂缓')
  await phone.tap('无效')
  await phone.misses('修改状态')
  expect(phone.text).toContain('无效')
})

test('people are ticked in the list and among what was found, and come back in the order of the list', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'Choices' })
  await phone.tap('人员')
  await phone.tap('赵雅婷')
  await phone.tap('搜索')
  await phone.sees('请输入关键词')
  await phone.type('请输入关键词', '周')
  await phone.tap('搜索')
  await phone.misses('赵雅婷')
  await phone.tap('周明远')
  await phone.tap('关闭')
  await phone.tap('李思琪')
  // 林晓燕 is never tapped here but is in the result, so she was chosen beforehand. With 赵雅婷 and 周明远
  // that makes three, and a fourth is turned down.
  await phone.sees('最大选中数为3')
  await phone.tap('确认')
  await phone.sees('周明远、林晓燕、赵雅婷')
})
