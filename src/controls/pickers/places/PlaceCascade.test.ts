/*
 * Walks down the chain from estate to room, where each row depends on the one above. A new phone
 * opens the form before each test, and the helpers choose an estate or take the first entry of a
 * list.
 */
import { beforeEach, expect, test } from 'vitest'
import { startPhone, type Phone } from '../../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'PlaceCascade' })
})

/**
 * Skips the first field; the five values left are estate, building, unit, floor and room.
 */
const filled = () => [...document.querySelectorAll<HTMLInputElement>('.pick-field input')].slice(1).map(({ value }) => value !== '')

async function chooseEstate() {
  await phone.tap('小区名称')
  await phone.type('请输入小区名称', '锦江华庭')
  await phone.tapOn('.found')
}
async function takeFirst(label: string) {
  await phone.tap(label)
  await phone.sees(`选择${label}`)
  await phone.tapOn('.van-picker__confirm')
}

test('no row opens before the one above is chosen', async () => {
  for (const [row, above] of Object.entries({ 栋座: '小区', 单元: '栋座', 楼层: '单元', 房号: '楼层' })) {
    await phone.tap(row)
    await phone.sees(`请先选择${above}！`)
  }
  // A blocked row must not ask the server either.
  expect(phone.requests('getHouseMessage')).toEqual([])
})

test('a choice clears what is below it, even the same one again', async () => {
  await chooseEstate()
  for (const label of ['栋座', '单元', '楼层', '房号']) await takeFirst(label)
  await phone.sees(/房间编号 \d+/)
  expect(filled()).toEqual([true, true, true, true, true])
  // Takes the same building again, and still unit, floor and room are emptied.
  await takeFirst('栋座')
  expect(filled()).toEqual([true, true, false, false, false])
  await chooseEstate()
  expect(filled()).toEqual([true, false, false, false, false])
})

test('a list that fails or is empty says so, and the next tap asks again', async () => {
  await chooseEstate()
  await takeFirst('栋座')
  phone.refuse('getHouseMessage', '字典维护中')
  await phone.tap('单元')
  await phone.sees('字典维护中')
  // The refused answer was not kept, so this tap asks again; null counts as an empty list.
  phone.answerWith('getHouseMessage', { unit: null })
  await phone.tap('单元')
  await phone.sees('暂无可选的单元')
})
